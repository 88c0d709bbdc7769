namespace Mobbi;

/// <summary>
/// What a place has the use of while the child is there: the camera, the buttons, swipes, gravity and the pace of time. What it asks for
/// holds for it alone, from the moment the view sets out for it. However it is left, the next place finds everything as usual.
/// </summary>
public sealed class SubSceneSession : Component
{
    TransitionData data = null!;
    ReportingDataCollector? clock;
    Coroutine? pendingMove;
    Vector3 gravity = Toybox.Physics.DefaultGravity;
    PaintMaterial? defaultOverlay;
    bool disablesSwipes;

    /// <summary>That of the place where the child is, or is going.</summary>
    public static SubSceneSession? Current { get; private set; }

    /// <summary>In each frame in which a finger has something of the place, unless that is a <see cref="IdleTimerExempt"/>.</summary>
    internal event Action? Touched;

    public SubSceneCamera Camera { get; private set; } = null!;

    public ButtonOverride LeftArrow { get; } = new();

    public ButtonOverride RightArrow { get; } = new();

    public ButtonOverride Home { get; } = new();

    /// <summary>The view has arrived here, and has not left since.</summary>
    public bool HasArrived { get; private set; }

    /// <summary>No finger moves the view, and arrows that have not been taken over are hidden: for a game that fills the screen.</summary>
    public bool DisablesSwipes
    {
        get => disablesSwipes;
        set
        {
            disablesSwipes = value;
            if (value && IsCurrent) TransitionSystem.Instance.OrNull()?.CancelSwipe();
        }
    }

    /// <summary>It is the same again when the child comes back.</summary>
    public Vector3 Gravity
    {
        get => gravity;
        set
        {
            gravity = value;
            if (IsCurrent) UseGravity(value);
        }
    }

    /// <summary>Slow motion. It ends with the visit, and a place that the child has left cannot set it.</summary>
    public float TimeScale
    {
        get => IsCurrent ? Time.Scale : 1;
        set
        {
            if (IsCurrent) Time.Scale = value;
        }
    }

    // Before the pieces of a place that was opened by itself begin to play.
    protected override int Order => -1000;

    bool IsCurrent => Current == this;

    // A world of its own has its own camera, and whatever it does to that stays with it.
    Camera? SharedCamera => Object.Scene.IsIsolated ? null : Toybox.Camera.Main;

    /// <summary>The visit of the place that a piece belongs to.</summary>
    public static SubSceneSession Of(Component piece) =>
        (piece.Object.Scene as AbstractSubScene)?.Session ?? throw new InvalidOperationException($"{piece.Name} is in no sub-scene.");

    /// <summary>Goes on to a neighbour as soon as the view is free to, unless the child has left by then.</summary>
    /// <param name="direction">1 is to the right, -1 to the left.</param>
    public void GoToNeighbour(int direction = 1)
    {
        if (IsCurrent && pendingMove is not { IsRunning: true }) pendingMove = Run(GoToNeighbourWhenFree(direction));
    }

    /// <summary>From now on play time counts for this lesson: for a place that parents know as two.</summary>
    public void ReportAs(Lesson lesson)
    {
        if (clock?.activitySectionId == lesson.Place) return;
        clock?.Object.Destroy();
        clock = Object.AddChild("Play clock").AddPlayClock(lesson);
        if (HasArrived) clock.StartTiming();
    }

    internal static SubSceneSession AddTo(SceneObject place, TransitionData data, Lesson? lesson)
    {
        var visit = place.Add<SubSceneSession>();
        visit.data = data;
        visit.Camera = place.Add<SubSceneCamera>();
        if (lesson is not null) visit.ReportAs(lesson);
        data.OnTransitionIn += visit.Begin;
        data.OnTransitionComplete += visit.Arrive;
        data.OnTransitionAway += visit.End;
        return visit;
    }

    protected override void OnStarted()
    {
        if (TransitionSystem.Instance.IsAlive()) return;
        Begin();
        Arrive();
    }

    protected override void OnUpdate()
    {
        var fingers = Pointers.Fingers;
        for (int i = 0; i < fingers.Count; i++)
            if (CountsAsPlay(fingers[i].Pressed) || CountsAsPlay(fingers[i].Dragged)) Touched?.Invoke();
    }

    // The child has gone home, which is no transition.
    protected override void OnDestroyed() => End();

    // Setting it wakes every body.
    static void UseGravity(Vector3 gravity)
    {
        if (Toybox.Physics.Gravity != gravity) Toybox.Physics.Gravity = gravity;
    }

    bool CountsAsPlay(SceneObject? held) =>
        held is { IsAlive: true } && held.Scene == Object.Scene && !Pointers.IsBackdrop(held) && held.GetAbove<IdleTimerExempt>() is null;

    void Begin()
    {
        Current = this;
        defaultOverlay = SharedCamera?.Overlay;
        UseGravity(gravity);
    }

    void Arrive()
    {
        HasArrived = true;
        clock?.StartTiming();
    }

    void End()
    {
        if (!IsCurrent) return;
        Current = null;
        HasArrived = false;
        pendingMove?.Stop();
        clock?.StopTiming();
        UseGravity(Toybox.Physics.DefaultGravity);
        Time.Scale = 1;
        if (SharedCamera is not { } camera) return;
        camera.Overlay = defaultOverlay;
        if (CameraEffects.Instance.OrNull() is { IsActiveAndEnabled: true } effects) effects.ResetCameraOffset();
    }

    IEnumerator<Wait> GoToNeighbourWhenFree(int direction)
    {
        // Not within the call, which may come from a handler of the arrival itself.
        do yield return Wait.Frame;
        while (TransitionSystem.Instance.OrNull() is { } busy
            && (busy.transitionInProgress || busy.loadingScenesInProgress || !HasArrived || !data.IsActiveScene));
        TransitionSystem.Instance.OrNull()?.Transition(direction);
    }
}
