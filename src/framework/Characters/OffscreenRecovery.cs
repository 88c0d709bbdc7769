namespace Mobbi;

/// <summary>
/// Returns figures and loose objects to the screen if they are outside after the window has been resized. People and animals walk in, and
/// dropped objects hop in. Figures that are seated, busy or moving return as soon as they are idle.
/// </summary>
sealed class OffscreenRecovery : Component
{
    static readonly Wait pause = Wait.Seconds(.5f);

    readonly StrayRegister register = new();
    Coroutine? returning;

    Vector3 CameraPosition => Camera.GetCameraOf(this).RestPose.Position;

    protected override void OnCreated() => Screen.Resizing += HandleResizing;

    protected override void OnDestroyed() => Screen.Resizing -= HandleResizing;

    void HandleResizing()
    {
        ForgetItemsElsewhere();
        var scene = Object.Scene;
        var items = scene.FindAll<IRepositionable>().Cast<Component>().Concat(scene.FindAll<ILooseItem>().Cast<Component>());
        // A margin of 0 also includes figures at the very edge of the screen.
        register.AddVisibleItems(items.Where(static item => Stray.IsOnScreen(item, margin: 0)));
        if (returning is not { IsRunning: true }) returning = RunCoroutine(ReturnItems());
    }

    void ForgetItemsElsewhere() => register.ClearIfCameraLeft(CameraPosition.X);

    IEnumerator<Wait> ReturnItems()
    {
        const float MaxCameraMovement = .25f;
        do
        {
            var lastCameraPosition = CameraPosition;
            yield return pause;
            ForgetItemsElsewhere();
            bool isCameraMoving = Vector3.Distance(lastCameraPosition, CameraPosition) > MaxCameraMovement;
            if (isCameraMoving) continue;
            register.FindStrays();
            yield return Wait.For(ReturnStrays());
        }
        while (!register.IsEmpty);
    }

    IEnumerator<Wait> ReturnStrays()
    {
        foreach (var stray in register.Strays.ToArray())
        {
            // The camera may have moved to another part of the scene while the previous figure walked in.
            ForgetItemsElsewhere();
            if (!register.Strays.Contains(stray)) continue;
            if (stray.HasReturnedOrLeft)
            {
                register.Remove(stray);
                continue;
            }
            bool isMoving = stray.HasMoved;
            stray.RememberPosition();
            if (!isMoving && BringBack(stray.Item) is { } walk) yield return Wait.For(walk);
        }
    }

    // Makes a figure walk onto the screen, or an object hop onto it. Returns the coroutine of the walk, or null.
    Coroutine? BringBack(Component item)
    {
        var figure = item as IRepositionable;
        figure?.GetUp();
        if (figure is { CanStepAside: true }) return RunCoroutine(FreeSpaceSearch.MoveToFreeSpace(figure, isReturning: true));
        if (CanHop(item)) HopOntoScreen(item);
        return null;
    }

    // Whether an object returns to the screen by hopping. Figures walk instead, and physics bodies have their own rules for staying on the
    // screen.
    static bool CanHop(Component item) =>
        item is ILooseItem { IsDropped: true } && item.Get<IRepositionable>() is null && item.Get<PhysicsBody>() is null;

    void HopOntoScreen(Component item)
    {
        const float LandingMargin = 1;
        var landingPosition = Camera.GetCameraOf(this).ClampToView(item.Transform.Position, LandingMargin);
        item.Transform.JumpTo(landingPosition, height: 1.5f, seconds: .5f);
    }
}
