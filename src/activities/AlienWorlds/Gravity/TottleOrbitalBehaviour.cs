namespace Mobbi.SpaceShuttle;

/// <summary>
/// Component that makes an astronaut behave according to the gravity of the current world: float, sink slowly, fall, or crash to the
/// ground.
/// </summary>
public sealed class TottleOrbitalBehaviour : Component
{
    /// <summary>Time between the start of the astronaut's fall under high gravity and the landing, in seconds.</summary>
    const float LandingDelay = .3f;

    /// <summary>Distance from the edge of the screen within which the astronaut walks back towards the centre, in units.</summary>
    const float EdgeMargin = .4f;

    /// <summary>Distance from the edge of the screen at which an astronaut who walks back stops, in units.</summary>
    const float WalkInDistance = 1;

    public ParticleSystem dustParticles = null!;

    /// <summary>Transform at the position to which the astronaut walks back from the edge of the screen.</summary>
    public Transform walkTarget = null!;

    /// <summary>Drift of the astronaut in weightlessness.</summary>
    readonly GravityPropData drift = new() { stopForceTime = 5, driftSpeed = .16f };

    AstronautTottle tottle = null!;
    ScreenWrap wrap = null!;

    /// <summary>Whether the player is touching the astronaut.</summary>
    bool isTouched;

    /// <summary>Raised when the astronaut crashes to the ground under high gravity.</summary>
    public event Action? OnFigHeavyFall;

    public GravityState Gravity { get; private set; } = GravityState.Zero;

    protected override void OnCreated()
    {
        tottle = this.Require<AstronautTottle>();
        wrap = this.Require<ScreenWrap>();
        // Disable the screen wrap during a touch, so that the astronaut does not leave the pointer before the drag begins.
        tottle.OnTouchBegin += (_, _) =>
        {
            isTouched = true;
            wrap.IsWorldWrapping = false;
        };
        tottle.OnTouchEnd += (_, _) => isTouched = false;
        tottle.OnDragBegin += (_, _) => drift.StartTracking(Transform.Position);
        tottle.OnDragEnd += (_, _) => HandleDragEnd();
    }

    void HandleDragEnd()
    {
        if (tottle.IsAttached) return;
        drift.Throw();
        bool isAboveGround = tottle.Transform.Position.Y > tottle.groundLevel + tottle.dragHengHeight;
        if (Gravity == GravityState.Zero) Float();
        else if (isAboveGround) Fall();
    }

    void Float() => tottle.TrySetState(new OrbitingIdleState(drift));

    void Fall()
    {
        switch (Gravity)
        {
            case GravityState.Low:
                tottle.FallOrbitLightGravity();
                break;
            case GravityState.Normal:
                tottle.TrySetState(new EarthFallingState());
                break;
            case GravityState.Heavy:
                tottle.FallOrbitHeavyGravity();
                After(LandingDelay, HandleHeavyLanding);
                break;
        }
    }

    void HandleHeavyLanding()
    {
        dustParticles.Transform.Position = Transform.Position;
        dustParticles.Play();
        OnFigHeavyFall?.Invoke();
    }

    /// <summary>Makes the astronaut behave according to the gravity of a world. An astronaut in the air starts to float or fall.</summary>
    public void SetGravity(GravityState state)
    {
        Gravity = state;
        drift.StartDrifting();
        tottle.StopTask();
        if (tottle.CurrentState is not (OrbitingIdleState or LowGravityFallingState)) return;
        if (state == GravityState.Zero) Float();
        else Fall();
    }

    protected override void OnUpdate()
    {
        bool isFloating = tottle.CurrentState is OrbitingIdleState;
        wrap.IsWorldWrapping = isFloating && !isTouched;
        if (tottle.IsDragging) drift.UpdateTracking(Transform.Position);
        else if (tottle.IsIdle && !tottle.IsAttached) ResumeMovement(isFloating);
    }

    /// <summary>
    /// Makes the idle astronaut float on after a gesture such as waving, fall if the gravity has changed in the meantime, or walk back onto
    /// the screen.
    /// </summary>
    void ResumeMovement(bool isFloating)
    {
        if (Gravity == GravityState.Zero)
        {
            if (!isFloating) Float();
            return;
        }
        bool isOffscreen = !Camera.GetCameraOf(this).IsInView(Transform.Position, EdgeMargin);
        if (tottle.IsInAir) Fall();
        else if (isOffscreen && !tottle.IsBusy) tottle.StartTask(WalkIn);
    }

    IEnumerator<Wait> WalkIn(FigureTask task)
    {
        walkTarget.Position = Camera.GetCameraOf(this).ClampToView(Transform.Position, WalkInDistance);
        yield return task.Seek(walkTarget, stoppingDistance: 0);
        tottle.TurnToCamera();
    }
}
