namespace Mobbi;

/// <summary>
/// Returns figures and loose objects to the screen if they are outside after the window has been resized. People and animals walk in, and
/// dropped objects hop in. Figures that are seated, busy or moving return as soon as they are idle.
/// </summary>
sealed class OffscreenRecovery : Component
{
    /// <summary>
    /// How far inside the left and right screen edges the centre of a figure or object must be to count as on screen, in units.
    /// </summary>
    const float ScreenMargin = .25f;

    /// <summary>Distance between the edge of the screen and the position where a returning object lands, in units.</summary>
    const float LandingMargin = 1;

    /// <summary>Distance that an object must have moved between two checks to count as moving, in units.</summary>
    const float MinMovement = .05f;

    /// <summary>
    /// Distance, in units, that an off-screen figure must have moved away to count as having left by itself, or the camera must have moved
    /// to count as showing another part of the scene.
    /// </summary>
    const float LeftByItselfDistance = 2;

    const float HopTime = .5f;
    const float HopHeight = 1.5f;

    static readonly Wait pause = Wait.Seconds(.5f);

    // Figures and objects that were on the screen before the window was resized.
    readonly HashSet<Component> seen = [];

    // Figures and objects that are off the screen.
    readonly Dictionary<Component, Stray> strays = [];
    Coroutine? returning;

    // X coordinate of the camera when the first figure or object off the screen was detected.
    float recordedCameraX;

    Vector3 CameraPosition => Camera.GetCameraOf(this).RestPose.Position;

    protected override void OnCreated() => Screen.Resizing += RecordVisibleItems;

    protected override void OnDestroyed() => Screen.Resizing -= RecordVisibleItems;

    void RecordVisibleItems()
    {
        ClearIfCameraMoved();
        var scene = Object.Scene;
        var camera = Camera.GetCameraOf(this);
        seen.UnionWith(scene.FindAll<IRepositionable>().Cast<Component>().Where(IsSeen));
        seen.UnionWith(scene.FindAll<ILooseItem>().Cast<Component>().Where(IsSeen));
        if (returning is not { IsRunning: true }) returning = RunCoroutine(ReturnAll());

        // Whether a figure or object is on the screen. There is no margin, because figures at the very edge must be included.
        bool IsSeen(Component component) => camera.ClampToView(component.Transform.Position, margin: 0) == component.Transform.Position;
    }

    IEnumerator<Wait> ReturnAll()
    {
        do
        {
            var lastCameraPosition = CameraPosition;
            yield return pause;
            ClearIfCameraMoved();
            bool isCameraMoving = Vector3.Distance(lastCameraPosition, CameraPosition) > ScreenMargin;
            if (isCameraMoving) continue;
            MoveHiddenItemsToStrays();
            yield return Wait.For(ReturnStrays());
        }
        while (seen.Count + strays.Count > 0);
    }

    IEnumerator<Wait> ReturnStrays()
    {
        foreach (var component in strays.Keys.ToArray())
        {
            // The camera may have moved to another part of the scene while the previous figure walked in.
            ClearIfCameraMoved();
            if (IsRestingOffscreen(component) && BringBack(component) is { } walk) yield return Wait.For(walk);
        }
    }

    // Makes a figure walk onto the screen, or an object hop onto it. Returns the coroutine of the walk, or null.
    Coroutine? BringBack(Component component)
    {
        var figure = component as IRepositionable;
        figure?.GetUp();
        if (figure is { CanStepAside: true }) return RunCoroutine(FreeSpaceSearch.MoveToFreeSpace(figure, isReturning: true));
        if (CanHop(component)) HopOntoScreen(component);
        return null;
    }

    void MoveHiddenItemsToStrays()
    {
        foreach (var component in seen)
        {
            if (!component.IsActiveAndEnabled || IsOnScreen(component)) continue;
            var position = component.Transform.Position;
            strays.TryAdd(component, new(position, position));
        }
        seen.Clear();
    }

    // Whether a figure or object is still off the screen, and has not moved since the last check. Forgets those that have returned or left.
    bool IsRestingOffscreen(Component component)
    {
        if (!strays.TryGetValue(component, out var stray)) return false;
        if (HasReturnedOrLeft(component, stray.InitialPosition))
        {
            strays.Remove(component);
            return false;
        }
        var position = component.Transform.Position;
        strays[component] = stray with { LastPosition = position };
        bool isMoving = Vector3.Distance(stray.LastPosition, position) > MinMovement;
        return !isMoving;
    }

    bool HasReturnedOrLeft(Component component, Vector3 initialPosition) =>
        !component.IsActiveAndEnabled || IsOnScreen(component)
        || GetOffscreenDistance(component.Transform.Position) - GetOffscreenDistance(initialPosition) > LeftByItselfDistance;

    // Whether an object returns to the screen by hopping. Figures walk instead, and physics bodies have their own rules for staying on the
    // screen.
    static bool CanHop(Component component) =>
        component is ILooseItem { IsDropped: true } && component.Get<IRepositionable>() is null && component.Get<PhysicsBody>() is null;

    void HopOntoScreen(Component component)
    {
        var landingPosition = Camera.GetCameraOf(this).ClampToView(component.Transform.Position, LandingMargin);
        component.Transform.JumpTo(landingPosition, HopHeight, HopTime);
    }

    // Clears the lists of figures and objects if the camera has moved, because they do not follow it to another part of the scene.
    void ClearIfCameraMoved()
    {
        if (MathF.Abs(CameraPosition.X - recordedCameraX) > LeftByItselfDistance)
        {
            seen.Clear();
            strays.Clear();
        }
        if (seen.Count + strays.Count == 0) recordedCameraX = CameraPosition.X;
    }

    float GetOffscreenDistance(Vector3 position) => MathF.Abs(Camera.GetCameraOf(this).ClampToView(position, ScreenMargin).X - position.X);

    bool IsOnScreen(Component component) => GetOffscreenDistance(component.Transform.Position) == 0;

    /// <summary>Position of a figure or object off the screen: when it was detected there, and at the last check.</summary>
    readonly record struct Stray(Vector3 InitialPosition, Vector3 LastPosition);
}
