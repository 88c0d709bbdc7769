namespace Mobbi.HomeSweetHome;

/// <summary>A child in the bedtime scene. In bed the child sleeps, and out of bed it holds, throws and catches toys.</summary>
public sealed class Child_GBTB : Tottle_HH
{
    /// <summary>Probability that a throw misses its target. The first throw never does.</summary>
    const float MissChance = .3f;

    /// <summary>Time after a throw for which the child does not catch any toy, in seconds.</summary>
    const float ThrowPause = 1;

    /// <summary>Point at which the child lies in bed.</summary>
    public AttachPoint bed = null!;

    /// <summary>Letters that rise while the child sleeps.</summary>
    public ParticleSystem snores = null!;

    /// <summary>Height of the mattress, in units.</summary>
    public float mattressHeight;

    bool isFirstThrow = true;
    Coroutine? throwing;

    /// <summary>Whether the child lies, sits or stands in bed.</summary>
    public bool IsInBed { get; private set; }

    /// <summary>Whether the child has just thrown a toy, and must not catch it.</summary>
    public bool IsThrowing => throwing is { IsRunning: true };

    public bool IsAsleep => CurrentState is SleepingState or FallingAsleepState;

    /// <summary>Always true, so that the child can also hug a toy while it sleeps.</summary>
    public override bool IsAvailableToHoldProp => true;

    /// <summary>Toy that the child holds, or null.</summary>
    public FunBall? Toy => HeldProps.OfType<FunBall>().FirstOrDefault();

    /// <summary>Puts the child into bed immediately.</summary>
    public void PutInBed()
    {
        CancelDrag();
        ReadyForMischief(false);
        if (AttachPoint != bed)
        {
            Rest();
            AttachToPoint(bed);
        }
        IsInBed = true;
        // The child can also stand on the mattress.
        SetGroundLevel(mattressHeight);
    }

    /// <summary>Sets whether the player can drag the child. Otherwise, a swipe across the child changes the sub-scene.</summary>
    public void ReadyForMischief(bool value)
    {
        if (value) IsDraggable = true;
        else IsSwipeable = true;
    }

    /// <summary>Throws a toy at a target.</summary>
    public void ThrowBallTo(FunBall toy, Vector3 target) => TrySetState(new ThrowingState(new IdleState(), () =>
    {
        After(ref throwing, ThrowPause, static () => { });
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        toy.ThrowTo(target, isFirstThrow ? 0 : MissChance);
        isFirstThrow = false;
    }));

    /// <summary>Catches a flying toy.</summary>
    public void CatchBall(FunBall toy)
    {
        if (!TrySetState(new CatchBallState())) return;
        Sound.PlayIfIdle(SFX.hh_ball_catch, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        toy.AttachToPoint(GetHoldPointFor(toy, onlyIfAvailable: false));
    }

    /// <summary>Stops the child from running away from the other one. At the wall, it would never stop by itself.</summary>
    public void StopFleeing()
    {
        if (CurrentState is FleeState) TrySetState(new IdleState());
    }

    public void DropBall() => Toy?.Release();

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        IsInBed = false;
        SetGroundLevel(0);
        base.HandleDragBegin(pointer);
    }
}
