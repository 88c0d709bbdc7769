namespace Mobbi;

/// <summary>
/// The home button and the two arrows. They ask the place where the child is what it wants of them, so no place has to give anything back.
/// </summary>
sealed class ActivityButtons : Component
{
    const float ButtonSize = 104;

    // Seconds within which an arrow that a place has taken over has to be let go.
    const float MaxTapDuration = 1;

    readonly List<(SceneObject Button, Func<SubSceneSession, bool> IsHidden)> buttons = [];

    /// <param name="hasArrows">False if there is nowhere to go.</param>
    public static void AddTo(Scene scene, TransitionSystem transitions, bool hasArrows)
    {
        var root = scene.Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        var all = root.Add<ActivityButtons>();
        var home = root.Rect.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1));
        home.Clicked += () => (SubSceneSession.Current?.Home.TapAction ?? transitions.NavigateHome)();
        all.buttons.Add((home.Object, static visit => visit.Home.IsHidden));
        if (!hasArrows) return;
        all.AddArrow("Left arrow", 0, static visit => visit.LeftArrow,
            transitions.LeftArrowPointerDown, transitions.LeftArrowPointerUp);
        all.AddArrow("Right arrow", 1, static visit => visit.RightArrow,
            transitions.RightArrowPointerDown, transitions.RightArrowPointerUp);
    }

    protected override void OnLateUpdate()
    {
        // They would be seen through the loading scene, alone on an empty page.
        bool isShown = !SceneLoader.CoversScreen;
        foreach (var (button, isHidden) in buttons)
            button.IsActive = isShown && (SubSceneSession.Current is not { } visit || !isHidden(visit));
    }

    // Above the corners where wrists rest.
    void AddArrow(string name, float side, Func<SubSceneSession, ButtonOverride> lent, Action<PointerEvent> down, Action<PointerEvent> up)
    {
        Vector2 position = new(22 - 44 * side, 40);
        Vector2 edge = new(side, .5f);
        var arrow = this.Require<UiRoot>().Rect.AddRoundButton(name, UiTextures.Arrow, Palette.Ocean, ButtonSize, position, edge).Object;
        if (side == 0) arrow.Require("Sign").Transform.LocalScale = new(-1, 1, 1);
        buttons.Add((arrow, IsHidden));
        var relay = arrow.Add<PointerRelay>();
        relay.Down = down;
        relay.Up = pointer =>
        {
            if (SubSceneSession.Current is not { } visit) up(pointer);
            else if (IsHidden(visit)) return;
            else if (lent(visit).TapAction is not { } instead) up(pointer);
            else if (visit.HasArrived && IsTap(pointer)) instead();
        };

        bool IsHidden(SubSceneSession visit) => lent(visit).IsHidden || visit.DisablesSwipes && lent(visit).TapAction is null;

        bool IsTap(PointerEvent pointer) =>
            pointer.CanClick && Time.UnscaledNow - pointer.ClickTime < MaxTapDuration
                && Pointers.ListenerAbove<IPointerUp>(pointer.Target) == arrow;
    }
}
