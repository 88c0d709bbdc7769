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

    static readonly Wait pause = Wait.Seconds(.5f);

    // Figures and objects that were on the screen before the window was resized.
    readonly HashSet<Component> visibleItems = [];
    readonly List<Stray> strays = [];
    Coroutine? returning;

    // X coordinate of the camera when the figures and objects were recorded. Identifies the current part of the scene.
    float cameraX;

    Vector3 CameraPosition => Camera.GetCameraOf(this).RestPose.Position;

    bool HasItems => visibleItems.Count + strays.Count > 0;

    protected override void OnCreated() => Screen.Resizing += HandleResizing;

    protected override void OnDestroyed() => Screen.Resizing -= HandleResizing;

    void HandleResizing()
    {
        ForgetItemsElsewhere();
        var scene = Object.Scene;
        var items = scene.FindAll<IRepositionable>().Cast<Component>().Concat(scene.FindAll<ILooseItem>().Cast<Component>());
        // A margin of 0 also includes figures at the very edge of the screen.
        visibleItems.UnionWith(items.Where(static item => IsOnScreen(item, margin: 0)));
        if (returning is not { IsRunning: true }) returning = RunCoroutine(ReturnItems());
    }

    IEnumerator<Wait> ReturnItems()
    {
        const float MaxCameraMovement = .25f;
        do
        {
            var lastCameraPosition = CameraPosition;
            yield return pause;
            ForgetItemsElsewhere();
            bool isCameraMoving = Vector3.Distance(lastCameraPosition, CameraPosition) > MaxCameraMovement;
            if (!isCameraMoving)
            {
                FindStrays();
                yield return Wait.For(ReturnStrays());
            }
        }
        while (HasItems);
    }

    // Clears all lists if the camera has moved to another part of the scene, because figures and objects do not follow it. While the lists
    // are empty, the camera's current position becomes the reference for the next check.
    void ForgetItemsElsewhere()
    {
        const float MinDistanceBetweenParts = 2;
        if (MathF.Abs(CameraPosition.X - cameraX) > MinDistanceBetweenParts)
        {
            visibleItems.Clear();
            strays.Clear();
        }
        if (!HasItems) cameraX = CameraPosition.X;
    }

    void FindStrays()
    {
        foreach (var item in visibleItems)
        {
            bool isKnown = strays.Exists(stray => stray.Item == item);
            if (!isKnown && item.IsActiveAndEnabled && !IsOnScreen(item)) strays.Add(new(item));
        }
        visibleItems.Clear();
    }

    IEnumerator<Wait> ReturnStrays()
    {
        foreach (var stray in strays.ToArray())
        {
            // The camera may have moved to another part of the scene while the previous figure walked in.
            ForgetItemsElsewhere();
            if (!strays.Contains(stray)) continue;
            if (stray.HasReturnedOrLeft)
            {
                strays.Remove(stray);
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

    static bool IsOnScreen(Component item, float margin = ScreenMargin) =>
        GetOffscreenDistance(item, item.Transform.Position, margin) == 0;

    static float GetOffscreenDistance(Component item, Vector3 position, float margin = ScreenMargin) =>
        MathF.Abs(Camera.GetCameraOf(item).ClampToView(position, margin).X - position.X);

    /// <summary>Figure or object that left the screen because the window was resized.</summary>
    sealed class Stray(Component item)
    {
        /// <summary>Distance that an object must have moved between two checks to count as moving, in units.</summary>
        const float MinMovement = .05f;

        /// <summary>
        /// Minimum distance that a figure must have moved since the screen was resized to count as having walked off the screen by itself,
        /// in units.
        /// </summary>
        const float MinLeavingDistance = 2;

        readonly Vector3 initialPosition = item.Transform.Position;
        Vector3 lastPosition = item.Transform.Position;

        public Component Item => item;

        /// <summary>
        /// Whether the figure or object no longer needs to be brought back: it is visible again, has left the screen by itself, or is
        /// inactive.
        /// </summary>
        public bool HasReturnedOrLeft
        {
            get
            {
                if (!item.IsActiveAndEnabled || IsOnScreen(item)) return true;
                float distanceMovedAway = GetOffscreenDistance(item, item.Transform.Position) - GetOffscreenDistance(item, initialPosition);
                return distanceMovedAway > MinLeavingDistance;
            }
        }

        /// <summary>Whether the item has moved since its position was last remembered.</summary>
        public bool HasMoved => Vector3.Distance(lastPosition, item.Transform.Position) > MinMovement;

        public void RememberPosition() => lastPosition = item.Transform.Position;
    }
}
