namespace Mobbi.HomeSweetHome;

/// <summary>A child who should be asleep: out of bed it holds, throws and catches toys.</summary>
public sealed class Child_GBTB : Tottle_HH
{
    const float MissChance = .3f;
    const float ThrowPause = 1;

    /// <summary>Where it sleeps.</summary>
    public AttachPoint bed = null!;

    /// <summary>The letters above it while it sleeps.</summary>
    public ParticleSystem snores = null!;

    /// <summary>How high the quilt is.</summary>
    public float mattressHeight;

    bool isFirstThrow = true;
    Coroutine? throwing;

    /// <summary>Lying, sitting or standing there.</summary>
    public bool IsInBed { get; private set; }

    /// <summary>What it has thrown just now is not for itself.</summary>
    public bool IsThrowing => throwing is { IsRunning: true };

    public bool IsAsleep => CurrentState is SleepingState or FallingAsleepState;

    /// <summary>Also when it sleeps: it hugs the bear.</summary>
    public override bool IsAvailableToHoldProp => true;

    public FunBall? Toy => HeldProps.OfType<FunBall>().FirstOrDefault();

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
        // It can stand on the mattress.
        SetGroundLevel(mattressHeight);
    }

    /// <summary>Also when nobody can take it, a finger that is drawn from beside it means the child, and not the next place.</summary>
    public void ReadyForMischief(bool value)
    {
        if (value) IsDraggable = true;
        else IsSwipeable = true;
    }

    /// <summary>The first throw of a visit always goes where it should.</summary>
    public void ThrowBallTo(FunBall toy, Vector3 target) => TrySetState(new ThrowingState(new IdleState(), () =>
    {
        After(ref throwing, ThrowPause, static () => { });
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        toy.ThrowTo(target, isFirstThrow ? 0 : MissChance);
        isFirstThrow = false;
    }));

    public void CatchBall(FunBall toy)
    {
        if (!TrySetState(new CatchBallState())) return;
        Sound.PlayIfIdle(SFX.hh_ball_catch, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        toy.AttachToPoint(GetHoldPointFor(toy, onlyIfAvailable: false));
    }

    /// <summary>With its back to the wall it would run from the other for ever.</summary>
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
