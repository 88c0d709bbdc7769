namespace Mobbi;

/// <summary>
/// Brings characters and loose objects back on-screen if resizing the window has left them outside. Characters walk in, and dropped objects
/// hop in. Seated, busy or moving characters return as soon as they are idle.
/// </summary>
sealed class OffscreenRecovery : Component
{
    static readonly Wait pause = Wait.Seconds(.5f);

    readonly OffscreenItemTracker tracker = new();
    Coroutine? returning;

    Vector3 CameraPosition => Camera.GetCameraOf(this).RestPose.Position;

    protected override void OnCreated() => Screen.Resizing += HandleResizing;

    protected override void OnDestroyed() => Screen.Resizing -= HandleResizing;

    void HandleResizing()
    {
        ForgetItemsInOtherSubScenes();
        var scene = Object.Scene;
        var items = scene.FindAll<IRepositionable>().Cast<Component>().Concat(scene.FindAll<ILooseItem>().Cast<Component>());
        // A margin of 0 also includes figures at the very edge of the screen.
        tracker.AddVisibleItems(items.Where(static item => OffscreenItem.IsOnScreen(item, margin: 0)));
        if (returning is not { IsRunning: true }) returning = RunCoroutine(ReturnItems());
    }

    void ForgetItemsInOtherSubScenes() => tracker.ClearIfCameraLeft(CameraPosition.X);

    IEnumerator<Wait> ReturnItems()
    {
        const float MaxCameraMovement = .25f;
        do
        {
            var lastCameraPosition = CameraPosition;
            yield return pause;
            ForgetItemsInOtherSubScenes();
            bool isCameraMoving = Vector3.Distance(lastCameraPosition, CameraPosition) > MaxCameraMovement;
            if (isCameraMoving) continue;
            tracker.FindOffscreenItems();
            yield return Wait.For(ReturnOffscreenItems());
        }
        while (!tracker.IsEmpty);
    }

    IEnumerator<Wait> ReturnOffscreenItems()
    {
        foreach (var offscreenItem in tracker.OffscreenItems.ToArray())
        {
            // The camera may have moved to another sub-scene while the previous figure walked in.
            ForgetItemsInOtherSubScenes();
            if (!tracker.OffscreenItems.Contains(offscreenItem)) continue;
            if (offscreenItem.HasReturnedOrLeft)
            {
                tracker.Remove(offscreenItem);
                continue;
            }
            bool isMoving = offscreenItem.HasMoved;
            offscreenItem.RememberPosition();
            if (!isMoving && BringBack(offscreenItem.Item) is { } walk) yield return Wait.For(walk);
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
