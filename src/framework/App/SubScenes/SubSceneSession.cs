namespace Mobbi;

/// <summary>
/// Gives a sub-scene access to shared features while the player is there: camera, buttons, swipes, gravity and time scale. All settings end
/// when the player leaves, so that the next sub-scene starts with the defaults.
/// </summary>
public sealed class SubSceneSession : Component
{
    TransitionData data = null!;
    ReportingDataCollector? playTimer;
    Coroutine? pendingMove;
    Vector3 gravity = Toybox.Physics.DefaultGravity;
    ShaderMaterial? defaultOverlay;
    bool disablesSwipes;

    /// <summary>The session of the sub-scene that the player is in or moving to, or null.</summary>
    public static SubSceneSession? Current { get; private set; }

    /// <summary>
    /// Raised in each frame in which the player presses or drags an object of the sub-scene, unless the object has an <see
    /// cref="IdleTimerExempt"/>.
    /// </summary>
    internal event Action? Touched;

    public SubSceneCamera Camera { get; private set; } = null!;

    public ButtonOverride LeftArrow { get; } = new();

    public ButtonOverride RightArrow { get; } = new();

    public ButtonOverride Home { get; } = new();

    /// <summary>Whether the view has arrived at the sub-scene, and has not left it since.</summary>
    public bool HasArrived { get; private set; }

    /// <summary>
    /// Whether swipes to other sub-scenes are disabled. The arrow buttons are then hidden unless they are overridden. For games that fill
    /// the screen.
    /// </summary>
    public bool DisablesSwipes
    {
        get => disablesSwipes;
        set
        {
            disablesSwipes = value;
            if (value && IsCurrent) TransitionSystem.Instance.AliveOrNull()?.CancelSwipe();
        }
    }

    /// <summary>Gravity in the sub-scene. It is kept for the next visit.</summary>
    public Vector3 Gravity
    {
        get => gravity;
        set
        {
            gravity = value;
            if (IsCurrent) SetGravity(value);
        }
    }

    /// <summary>
    /// Time scale, for slow motion. Reset to 1 when the player leaves. Setting it has no effect while the player is elsewhere.
    /// </summary>
    public float TimeScale
    {
        get => IsCurrent ? Time.Scale : 1;
        set
        {
            if (IsCurrent) Time.Scale = value;
        }
    }

    // The session has to begin before other components of a sub-scene that was opened on its own start.
    protected override int Order => -1000;

    bool IsCurrent => Current == this;

    // Null for an isolated sub-scene, whose own camera needs no reset.
    Camera? SharedCamera => Object.Scene.IsIsolated ? null : Toybox.Camera.Main;

    /// <summary>Returns the session of the sub-scene that a component belongs to.</summary>
    public static SubSceneSession FindFor(Component piece) =>
        (piece.Object.Scene as AbstractSubScene)?.Session ?? throw new InvalidOperationException($"{piece.Name} is in no sub-scene.");

    /// <summary>
    /// Moves the view to a neighbouring sub-scene as soon as no other transition is running. Cancelled if the player leaves before that.
    /// </summary>
    /// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
    public void GoToNeighbour(int direction = 1)
    {
        if (IsCurrent && pendingMove is not { IsRunning: true }) pendingMove = RunCoroutine(GoToNeighbourWhenFree(direction));
    }

    /// <summary>Reports play time under another lesson from now on. For sub-scenes that have two lessons.</summary>
    public void ReportPlayAs(Lesson lesson)
    {
        if (playTimer?.activitySectionId == lesson.Place) return;
        playTimer?.Object.Destroy();
        playTimer = Object.AddChild("Play clock").AddPlayTimer(lesson);
        if (HasArrived) playTimer.StartTiming();
    }

    internal static SubSceneSession AddTo(SceneObject root, TransitionData data, Lesson? lesson)
    {
        var session = root.Add<SubSceneSession>();
        session.data = data;
        session.Camera = root.Add<SubSceneCamera>();
        if (lesson is not null) session.ReportPlayAs(lesson);
        data.OnTransitionIn += session.HandleEntering;
        data.OnTransitionComplete += session.HandleArrival;
        data.OnTransitionAway += session.HandleLeaving;
        return session;
    }

    protected override void OnStarted()
    {
        if (TransitionSystem.Instance.IsAlive()) return;
        HandleEntering();
        HandleArrival();
    }

    protected override void OnUpdate()
    {
        var fingers = Pointers.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (CountsAsPlay(fingers[i].Pressed) || CountsAsPlay(fingers[i].Dragged)) Touched?.Invoke();
    }

    // Going home destroys the sub-scene without a transition.
    protected override void OnDestroyed() => HandleLeaving();

    // Setting the gravity wakes all rigid bodies, so it is only set if it changes.
    static void SetGravity(Vector3 gravity)
    {
        if (Toybox.Physics.Gravity != gravity) Toybox.Physics.Gravity = gravity;
    }

    bool CountsAsPlay(SceneObject? target) =>
        target is { IsAlive: true } && target.Scene == Object.Scene
            && !Pointers.IsBackdrop(target) && target.GetInParents<IdleTimerExempt>() is null;

    void HandleEntering()
    {
        Current = this;
        defaultOverlay = SharedCamera?.Overlay;
        SetGravity(gravity);
    }

    void HandleArrival()
    {
        HasArrived = true;
        playTimer?.StartTiming();
    }

    void HandleLeaving()
    {
        if (!IsCurrent) return;
        Current = null;
        HasArrived = false;
        pendingMove?.Stop();
        playTimer?.StopTiming();
        SetGravity(Toybox.Physics.DefaultGravity);
        Time.Scale = 1;
        if (SharedCamera is not { } camera) return;
        camera.Overlay = defaultOverlay;
        if (CameraEffects.Instance.AliveOrNull() is { IsActiveAndEnabled: true } effects) effects.ResetCameraOffset();
    }

    IEnumerator<Wait> GoToNeighbourWhenFree(int direction)
    {
        // Wait at least a frame: the caller may be handling the event of the arrival.
        do yield return Wait.NextFrame;
        while (TransitionSystem.Instance.AliveOrNull() is { } transitions && IsBusy(transitions));
        TransitionSystem.Instance.AliveOrNull()?.Transition(direction);
    }

    bool IsBusy(TransitionSystem transitions) =>
        transitions.transitionInProgress || transitions.loadingScenesInProgress || !HasArrived || !data.IsActiveScene;
}
