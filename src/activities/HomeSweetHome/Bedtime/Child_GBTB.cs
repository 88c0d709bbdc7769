namespace Mobbi.HomeSweetHome;

/// <summary>Kid in the bedtime sub-scene, who sleeps in bed, and holds, throws and catches toys when out of bed.</summary>
public sealed class Child_GBTB : Tottle_HH
{
    /// <summary>Probability that a throw misses, from 0 to 1. The kid's first throw never misses.</summary>
    const float MissChance = .3f;

    /// <summary>Time after a throw during which the kid cannot catch, in seconds.</summary>
    const float CatchCooldownSeconds = 1;

    /// <summary>Attach point in the kid's bed.</summary>
    public AttachPoint bed = null!;

    /// <summary>Particle system for the "Zzz" letters that rise from the sleeping kid.</summary>
    public ParticleSystem snoreParticles = null!;

    /// <summary>Height of the kid's mattress, in units. Serves as the ground level while the kid is in bed.</summary>
    public float mattressHeight;

    bool isFirstThrow = true;
    Cooldown catchCooldown;

    /// <summary>Whether the kid is in bed, whether lying, sitting or standing.</summary>
    public bool IsInBed { get; private set; }

    /// <summary>Whether the kid can catch a toy. False while the kid is holding one, and for a moment after a throw.</summary>
    public bool CanCatch => !catchCooldown.IsActive && HeldBall is null;

    public bool IsAsleep => CurrentState is SleepingState or FallingAsleepState;

    /// <summary>Always true, so that the kid can hold a toy even while asleep.</summary>
    public override bool IsAvailableToHoldProp => true;

    /// <summary>Toy that the kid is holding, or null.</summary>
    public FunBall? HeldBall => HeldProps.OfType<FunBall>().FirstOrDefault();

    /// <summary>Puts the kid in bed instantly, without an animation.</summary>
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
    /// Sets whether the player can drag the kid. If not, a swipe that starts on the kid switches to another sub-scene instead.
    /// </summary>
    public void ReadyForMischief(bool value)
    {
        // Each of these two properties turns the other one off.
        if (value) IsDraggable = true;
        else IsSwipeable = true;
    }

    /// <summary>Makes the kid throw a toy at a target position.</summary>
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

    /// <summary>Makes the kid catch a toy in mid-air.</summary>
    public void CatchBall(FunBall ball)
    {
        if (!TrySetState(new CatchBallState())) return;
        Sound.PlayIfIdle(SFX.hh_ball_catch, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        ball.AttachToPoint(GetHoldPointFor(ball, onlyIfAvailable: false));
    }

    /// <summary>
    /// Stops the kid from running away from the other kid. Otherwise, a kid who has reached the wall would keep running on the spot.
    /// </summary>
    public void StopFleeing()
    {
        if (CurrentState is FleeState) TrySetState(new IdleState());
    }

    public void DropBall() => HeldBall?.Release();

    /// <summary>Makes the kid fall asleep and start to snore, after a random delay of 1 to 2 seconds.</summary>
    public void PutKidToSleep() => StartTask(_ => FallAsleep());

    /// <summary>
    /// Coroutine that makes the kid turn to a sibling and throw the held toy. The sibling drops any other toy to be able to catch it.
    /// </summary>
    public IEnumerator<Wait> PassTo(FigureTask task, Child_GBTB sibling, FunBall toy)
    {
        yield return task.TurnTo(sibling.Transform);
        if (HeldBall != toy) yield break;
        ThrowBallTo(toy, sibling.Transform.Position);
        sibling.DropBall();
        // The toy has not left the kid's hands yet. Until then, a tap whose finger slips must not interrupt the throw.
        yield return task.WaitUntilReady();
    }

    /// <summary>Coroutine that makes the kid run around in panic and then jump into bed.</summary>
    /// <param name="jumpPoint">Position that the kid jumps from.</param>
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
