namespace Mobbi.SpaceShuttle;

/// <summary>Makes an astronaut respond to the gravity of the current world: float, sink slowly, fall, or crash to the ground.</summary>
public sealed class TottleOrbitalBehaviour : Component
{
    /// <summary>Time that an astronaut takes to fall to the ground under high gravity, in seconds.</summary>
    const float LandingDelay = .3f;

    /// <summary>Minimum distance between two astronauts who land, in units.</summary>
    const float LandingDistance = 1.3f;

    /// <summary>Horizontal speed at which a falling astronaut moves away from another one, in units per second.</summary>
    const float FallDriftSpeed = 2;

    /// <summary>
    /// Minimum distance of a standing astronaut from the edge of the screen, in units. Closer astronauts walk back towards the centre.
    /// </summary>
    const float EdgeMargin = .4f;

    /// <summary>Distance from the edge of the screen at which an astronaut walking back stops, in units.</summary>
    const float WalkInDistance = 1;

    public ParticleSystem dustParticles = null!;

    /// <summary>Destination of an astronaut walking back from the edge of the screen.</summary>
    public Transform walkTarget = null!;

    /// <summary>Movement of the astronaut in zero gravity.</summary>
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
                // The fall is so fast that this looks like a part of it.
                MoveClearOfOthers(LandingDistance);
                tottle.FallOrbitHeavyGravity();
                After(LandingDelay, HandleHeavyLanding);
                break;
        }
    }

    // Moves the astronaut sideways by a limited distance, to avoid a landing inside another one.
    void MoveClearOfOthers(float maxMovement)
    {
        foreach (var other in SceneController_ZGRV.Instance.astronauts)
        {
            float offset = Transform.Position.X - other.Transform.Position.X;
            float missingDistance = LandingDistance - MathF.Abs(offset);
            if (other == this || missingDistance <= 0) continue;
            Transform.Position += new Vector3(MathF.CopySign(MathF.Min(missingDistance, maxMovement), offset), 0, 0);
        }
    }

    void HandleHeavyLanding()
    {
        dustParticles.Transform.Position = Transform.Position;
        dustParticles.Play();
        OnFigHeavyFall?.Invoke();
    }

    /// <summary>Adapts the astronaut's behaviour to the gravity of a world. Airborne astronauts start to float or fall.</summary>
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
        if (tottle.CurrentState is LowGravityFallingState or EarthFallingState) MoveClearOfOthers(FallDriftSpeed * Time.Delta);
        if (tottle.IsDragging) drift.UpdateTracking(Transform.Position);
        else if (tottle.IsIdle && !tottle.IsAttached) ResumeMovement(isFloating);
    }

    /// <summary>
    /// Resumes the movement of an idle astronaut, for instance after waving. The astronaut floats on, falls if the gravity has changed in
    /// the meantime, or walks back on-screen.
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
