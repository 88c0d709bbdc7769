namespace Mobbi;

/// <summary>
/// Gives a sub-scene control over shared features while the player is there: camera, buttons, swipes, gravity and time scale. When the
/// player leaves, they are reset, so that the next sub-scene starts with the defaults.
/// </summary>
public sealed class SubSceneSession : Component
{
    // Start order of the session. Lower than that of all other components.
    const int FirstToStart = -1000;

    TransitionData data = null!;
    LessonTimer lessonTimer = null!;
    SharedCameraReset cameraReset = null!;
    Coroutine? pendingTransition;
    Vector3 gravity = Toybox.Physics.DefaultGravity;
    bool areSwipesDisabled;

    /// <summary>Session of the current sub-scene or, during a transition, of the target sub-scene. Null if there is none.</summary>
    public static SubSceneSession? Current { get; private set; }

    /// <summary>
    /// Raised every frame while the player presses or drags an object of the sub-scene. Objects with an <see cref="IdleTimerExempt"/> do
    /// not count.
    /// </summary>
    internal event Action? Touched;

    public SubSceneCamera Camera { get; private set; } = null!;

    public ButtonOverride LeftArrow { get; } = new();

    public ButtonOverride RightArrow { get; } = new();

    public ButtonOverride Home { get; } = new();

    /// <summary>Whether the view has arrived at the sub-scene and has not begun to leave.</summary>
    public bool HasArrived { get; private set; }

    /// <summary>
    /// Whether swiping to other sub-scenes is disabled, for games that fill the screen. This also hides the arrow buttons, unless their
    /// actions are overridden.
    /// </summary>
    public bool AreSwipesDisabled
    {
        get => areSwipesDisabled;
        set
        {
            areSwipesDisabled = value;
            if (value && IsCurrent) TransitionSystem.Instance.AliveOrNull()?.CancelSwipe();
        }
    }

    /// <summary>Gravity in the sub-scene. Reapplied each time the player returns.</summary>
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
    /// Time scale, for example for slow motion. Reset to 1 when the player leaves. Setting it has no effect while the player is in another
    /// sub-scene.
    /// </summary>
    public float TimeScale
    {
        get => IsCurrent ? Time.Scale : 1;
        set
        {
            if (IsCurrent) Time.Scale = value;
        }
    }

    // If a sub-scene is opened on its own, the session must begin before its other components start.
    protected override int Order => FirstToStart;

    bool IsCurrent => Current == this;

    internal static SubSceneSession AddTo(SceneObject root, TransitionData data, Lesson? lesson)
    {
        var session = root.Add<SubSceneSession>();
        session.data = data;
        session.lessonTimer = new(root);
        session.cameraReset = new(root.Scene);
        session.Camera = root.Add<SubSceneCamera>();
        if (lesson is not null) session.SetReportedLesson(lesson);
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

    void HandleEntering()
    {
        Current = this;
        cameraReset.Remember();
        SetGravity(gravity);
    }

    void HandleArrival()
    {
        HasArrived = true;
        lessonTimer.Start();
    }

    void HandleLeaving()
    {
        if (!IsCurrent) return;
        Current = null;
        HasArrived = false;
        pendingTransition?.Stop();
        lessonTimer.Stop();
        SetGravity(Toybox.Physics.DefaultGravity);
        Time.Scale = 1;
        cameraReset.Restore();
    }

    protected override void OnUpdate()
    {
        if (PlayerTouches.IsAnyIn(Object.Scene)) Touched?.Invoke();
    }

    /// <summary>
    /// Moves the view to a neighbouring sub-scene as soon as no other transition is in progress. Cancelled if the player leaves the
    /// sub-scene first.
    /// </summary>
    /// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
    public void GoToNeighbour(int direction)
    {
        if (IsCurrent && pendingTransition is not { IsRunning: true }) pendingTransition = RunCoroutine(GoToNeighbourWhenFree(direction));
    }

    IEnumerator<Wait> GoToNeighbourWhenFree(int direction)
    {
        // There must be a delay of at least a frame, because the caller may be handling the arrival event.
        do yield return Wait.NextFrame;
        while (TransitionSystem.Instance.AliveOrNull() is { } transitions && !CanLeave(transitions));
        TransitionSystem.Instance.AliveOrNull()?.GoToNeighbour(direction);
    }

    bool CanLeave(TransitionSystem transitions) => !transitions.IsBusy && HasArrived && data.IsActiveScene;

    /// <summary>
    /// Returns the sub-scene's own action for an arrow button, which also replaces the swipe in that direction. Null if there is none, or
    /// if the view has not arrived at the sub-scene.
    /// </summary>
    /// <param name="direction">1 for the right arrow, -1 for the left one.</param>
    internal Action? GetArrowAction(int direction) => HasArrived ? GetArrow(direction).TapAction : null;

    /// <summary>Returns the override for an arrow button.</summary>
    /// <param name="direction">1 for the right arrow, -1 for the left one.</param>
    internal ButtonOverride GetArrow(int direction) => direction < 0 ? LeftArrow : RightArrow;

    /// <summary>Changes the lesson under which play time is reported. Used by sub-scenes with two lessons.</summary>
    public void SetReportedLesson(Lesson lesson) => lessonTimer.SetLesson(lesson);

    // Setting the gravity wakes all rigid bodies, so it is only set if the value changes.
    static void SetGravity(Vector3 gravity)
    {
        if (Toybox.Physics.Gravity != gravity) Toybox.Physics.Gravity = gravity;
    }

    /// <summary>Returns the session of a component's sub-scene. Throws an exception if the component is not in a sub-scene.</summary>
    public static SubSceneSession FindFor(Component component) =>
        (component.Object.Scene as AbstractSubScene)?.Session
            ?? throw new InvalidOperationException($"{component.Name} is in no sub-scene.");

    // Leaving the activity destroys the sub-scene without a transition.
    protected override void OnDestroyed() => HandleLeaving();
}
