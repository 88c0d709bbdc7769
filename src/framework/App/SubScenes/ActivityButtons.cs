namespace Mobbi;

/// <summary>
/// Home button and arrow buttons of an activity. The current sub-scene can hide or override them through its <see cref="SubSceneSession"/>.
/// </summary>
sealed class ActivityButtons : Component
{
    const float ButtonSize = 104;

    readonly List<(SceneObject Button, Func<SubSceneSession, bool> IsHidden)> buttons = [];

    /// <summary>Adds the home button and the arrow buttons to the scene of an activity.</summary>
    /// <param name="hasArrows">Whether to add arrow buttons. Should be false if the activity has a single sub-scene.</param>
    public static void AddTo(Scene scene, TransitionSystem transitionSystem, bool hasArrows)
    {
        var root = scene.Add<UiRoot>(name: "Buttons");
        root.ReferenceSize = new(1280, 720);
        var activityButtons = root.Add<ActivityButtons>();
        activityButtons.AddHomeButton(transitionSystem);
        if (!hasArrows) return;
        activityButtons.AddArrow("Left arrow", direction: -1, transitionSystem.LeftArrowPointerDown, transitionSystem.LeftArrowPointerUp);
        activityButtons.AddArrow("Right arrow", direction: 1, transitionSystem.RightArrowPointerDown, transitionSystem.RightArrowPointerUp);
    }

    protected override void OnLateUpdate()
    {
        // The buttons are hidden while the loading screen covers the scene, because they would be visible through it.
        bool isShown = !SceneLoader.CoversScreen;
        foreach (var (button, isHidden) in buttons)
            button.IsActive = isShown && (SubSceneSession.Current is not { } session || !isHidden(session));
    }

    // Adds a button in the upper left corner of the screen that leaves the activity.
    void AddHomeButton(TransitionSystem transitionSystem)
    {
        var canvas = this.Require<UiRoot>().Rect;
        Vector2 upperLeftCorner = new(0, 1);
        Vector2 offset = new(28, -24);
        var home = canvas.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, offset, upperLeftCorner);
        home.Clicked += HandleHomeTap;
        buttons.Add((home.Object, static session => session.Home.IsHidden));

        void HandleHomeTap()
        {
            var tapAction = SubSceneSession.Current?.Home.TapAction ?? transitionSystem.NavigateHome;
            tapAction();
        }
    }

    // Adds an arrow button at the left or right side of the screen.
    void AddArrow(string name, int direction, Action<PointerEvent> onPointerDown, Action<PointerEvent> onPointerUp)
    {
        const float EdgeDistance = 22;
        // The buttons are above the lower corners of the screen, where players rest their wrists.
        const float HeightAboveCentre = 40;
        bool isLeft = direction < 0;
        Vector2 offset = new(isLeft ? EdgeDistance : -EdgeDistance, HeightAboveCentre);
        Vector2 centreOfEdge = new(isLeft ? 0 : 1, .5f);
        var canvas = this.Require<UiRoot>().Rect;
        var arrow = canvas.AddRoundButton(name, UiTextures.Arrow, Palette.Ocean, ButtonSize, offset, centreOfEdge).Object;
        if (isLeft) arrow.Require("Sign").Transform.LocalScale = new(-1, 1, 1);
        var arrowButton = new ArrowButton(arrow, direction, onPointerUp);
        buttons.Add((arrow, arrowButton.IsHidden));
        var relay = arrow.Add<PointerRelay>();
        relay.Down = onPointerDown;
        relay.Up = arrowButton.HandlePointerUp;
    }
}
