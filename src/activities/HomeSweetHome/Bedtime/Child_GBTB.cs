namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a child in the bedtime sub-scene. In bed, the child sleeps. Out of bed, the child holds, throws and catches toys.
/// </summary>
public sealed class Child_GBTB : Tottle_HH
{
    /// <summary>Probability that the child's throw misses its target, from 0 to 1. The first throw never misses.</summary>
    const float MissChance = .3f;

    /// <summary>Cooldown after a throw, during which the child does not catch toys, in seconds.</summary>
    const float CatchCooldownSeconds = 1;

    /// <summary>Attach point of the child in bed.</summary>
    public AttachPoint bed = null!;

    /// <summary>Particle system of the "Zzz" letters that rise from the sleeping child.</summary>
    public ParticleSystem snoreParticles = null!;

    /// <summary>Height of the mattress on which the child stands in bed, in units.</summary>
    public float mattressHeight;

    bool isFirstThrow = true;
    Cooldown catchCooldown;

    /// <summary>Whether the child is lying, sitting or standing in bed.</summary>
    public bool IsInBed { get; private set; }

    /// <summary>Whether the child can catch a toy: it is not holding one, and has not just thrown one.</summary>
    public bool CanCatch => !catchCooldown.IsActive && HeldBall is null;

    public bool IsAsleep => CurrentState is SleepingState or FallingAsleepState;

    /// <summary>Always true, so that the child can hold a toy even while sleeping.</summary>
    public override bool IsAvailableToHoldProp => true;

    /// <summary>Toy that the child is holding, or null.</summary>
    public FunBall? HeldBall => HeldProps.OfType<FunBall>().FirstOrDefault();

    /// <summary>Moves the child into bed immediately, without an animation.</summary>
    public void PutInBed()
    {
        CancelDrag();
        ReadyForMischief(false);
        if (AttachPoint != bed)
        {
            ResetToIdle();
            AttachToPoint(bed);
        }
        IsInBed = true;
        // The ground is at the height of the mattress, so that the child can stand on it.
        SetGroundLevel(mattressHeight);
    }

    /// <summary>
    /// Sets whether the player can drag the child. If the child is not draggable, a swipe that begins on the child changes the sub-scene.
    /// </summary>
    public void ReadyForMischief(bool value)
    {
        // Each of these two properties turns the other one off.
        if (value) IsDraggable = true;
        else IsSwipeable = true;
    }

    /// <summary>Makes the child throw a toy at a target.</summary>
    public void ThrowBallTo(FunBall ball, Vector3 target)
    {
        TrySetState(new ThrowingState(new IdleState(), LetGo));

        void LetGo()
        {
            catchCooldown.Start(this, CatchCooldownSeconds);
            Sound.PlayIfIdle(SFX.default_swish_small, Transform);
            ball.ThrowTo(target, isFirstThrow ? 0 : MissChance);
            isFirstThrow = false;
        }
    }

    /// <summary>Makes the child catch a toy that is flying through the air.</summary>
    public void CatchBall(FunBall ball)
    {
        if (!TrySetState(new CatchBallState())) return;
        Sound.PlayIfIdle(SFX.hh_ball_catch, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        ball.AttachToPoint(GetHoldPointFor(ball, onlyIfAvailable: false));
    }

    /// <summary>
    /// Stops the child from running away from the other child. Without this call, a child who has reached the wall would keep running.
    /// </summary>
    public void StopFleeing()
    {
        if (CurrentState is FleeState) TrySetState(new IdleState());
    }

    public void DropBall() => HeldBall?.Release();

    /// <summary>Makes the child fall asleep and snore after a moment.</summary>
    public void PutKidToSleep() => StartTask(_ => FallAsleep());

    /// <summary>Coroutine in which the child throws the toy in its hands to a sibling.</summary>
    public IEnumerator<Wait> PassTo(FigureTask task, Child_GBTB sibling, FunBall toy)
    {
        yield return task.TurnTo(sibling.Transform);
        if (HeldBall != toy) yield break;
        ThrowBallTo(toy, sibling.Transform.Position);
        sibling.DropBall();
    }

    /// <summary>Coroutine in which the child runs around in panic and then jumps into bed.</summary>
    /// <param name="jumpPoint">Position from which the child jumps.</param>
    public IEnumerator<Wait> RunBackToBed(FigureTask task, Transform jumpPoint)
    {
        try
        {
            yield return task.PlayGesture(() => Wander(duration: 3, doRun: true));
            yield return task.Seek(jumpPoint, stoppingDistance: 1, doRun: true);
            yield return task.JumpOnto(bed, duration: .6f);
        }
        finally { PutInBed(); }
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        IsInBed = false;
        SetGroundLevel(0);
        base.HandleDragBegin(pointer);
    }

    IEnumerator<Wait> FallAsleep()
    {
        yield return Wait.Seconds(GameRandom.Range(1, 2f));
        TrySetState(new FallingAsleepState(new UndisturbedSleepState()));
        snoreParticles.Play();
    }
}
