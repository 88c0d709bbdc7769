namespace Mobbi.SpaceShuttle;

/// <summary>Lets an astronaut weigh as much as the place wants it: it floats, sinks, falls, or is down with a thud.</summary>
public sealed class TottleOrbitalBehaviour : Component
{
    /// <summary>Seconds from the fall to the thud.</summary>
    const float DustDelay = .3f;

    /// <summary>Who stands nearer to the edge of the picture than this has come down beside it, and walks in so far.⧉2</summary>
    const float EdgeMargin = .4f;
    const float WalkInDistance = 1;

    public ParticleSystem dustParticles = null!;

    /// <summary>Its own, to be put where it walks to.</summary>
    public Transform walkTarget = null!;

    readonly GravityPropData drift = new() { stopForceTime = 5, driftSpeed = .16f };
    AstronautTottle tottle = null!;
    ScreenWrap wrap = null!;
    bool isTouched;

    /// <summary>A finger has let go of it where everything is heavy, and it has landed.</summary>
    public event Action? OnFigHeavyFall;

    public GravityState Gravity { get; private set; } = GravityState.Zero;

    /// <summary>Holds from now on, also for whoever is in the air.</summary>
    public void SetGravity(GravityState state)
    {
        Gravity = state;
        drift.StartDrifting();
        tottle.StopTask();
        if (tottle.CurrentState is not (OrbitingIdleState or LowGravityFallingState)) return;
        if (state == GravityState.Zero) Float();
        else Fall();
    }

    protected override void OnCreated()
    {
        tottle = this.Require<AstronautTottle>();
        wrap = this.Require<ScreenWrap>();
        // He does not slip away from a finger that is about to take him.
        tottle.OnTouchBegin += (_, _) =>
        {
            isTouched = true;
            wrap.IsWorldWrapping = false;
        };
        tottle.OnTouchEnd += (_, _) => isTouched = false;
        tottle.OnDragBegin += (_, _) => drift.Take(Transform.Position);
        tottle.OnDragEnd += (_, _) => HandleDragEnd();
    }

    protected override void OnUpdate()
    {
        bool floats = tottle.CurrentState is OrbitingIdleState;
        wrap.IsWorldWrapping = floats && !isTouched;
        if (tottle.IsDragging) drift.Follow(Transform.Position);
        if (tottle.IsDragging || !tottle.IsIdle || tottle.IsAttached) return;
        // Whoever has waved or laughed in between goes on floating, or falls if it weighs something by now.
        if (Gravity == GravityState.Zero)
        {
            if (!floats) Float();
        }
        else if (tottle.IsInAir) Fall();
        else if (!tottle.IsBusy && !Camera.For(this).IsInView(Transform.Position, EdgeMargin)) tottle.Do(WalkIn);
    }

    void HandleDragEnd()
    {
        if (tottle.IsAttached) return;
        drift.LetGo();
        if (Gravity == GravityState.Zero) Float();
        else if (tottle.Transform.Position.Y > tottle.groundLevel + tottle.dragHengHeight) Fall();
    }

    IEnumerator<Wait> WalkIn(FigureTask task)
    {
        walkTarget.Position = Camera.For(this).ClampToView(Transform.Position, WalkInDistance);
        yield return task.Seek(walkTarget, 0);
        tottle.TurnToCamera();
    }

    void Float() => tottle.TrySetState(new OrbitingIdleState(drift));

    void Fall()
    {
        switch (Gravity)
        {
            case GravityState.Low: tottle.FallOrbitLightGravity(); break;
            case GravityState.Normal: tottle.TrySetState(new EarthFallingState()); break;
            case GravityState.Heavy:
                tottle.FallOrbitHeavyGravity();
                After(DustDelay, HandleHeavyLanding);
                break;
        }
    }

    void HandleHeavyLanding()
    {
        dustParticles.Transform.Position = Transform.Position;
        dustParticles.Play();
        OnFigHeavyFall?.Invoke();
    }
}
