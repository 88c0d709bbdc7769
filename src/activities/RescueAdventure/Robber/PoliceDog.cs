namespace Mobbi.RescueAdventure;

/// <summary>
/// Police dog, which barks at the robber while he is not free, and runs away from him while he is. In the jail cell, it whines and sits
/// down.
/// </summary>
public sealed class PoliceDog : Dog, IPrisoner
{
    /// <summary>Duration of the frightened animation before the dog runs away, in seconds.</summary>
    const float StartledTime = .55f;

    /// <summary>How long the dog whines in the jail cell before it sits down, in seconds.</summary>
    const float WhineTime = 1.6f;

    /// <summary>Duration of the dog's crouch before it hops out of the jail cell, in seconds.</summary>
    const float CrouchTime = .15f;

    /// <summary>Duration of the dog's hop out of the jail cell, in seconds.</summary>
    const float HopTime = .22f;

    const float HopHeight = .12f;

    /// <summary>Pause between the dog's hop out of the jail cell and its next action, in seconds.</summary>
    const float ThinkTime = .2f;

    public Robber robber = null!;

    public PoliceCar policeCar = null!;

    readonly BarkingAtRobber barking;
    readonly DogHiding hiding;
    Coroutine? startledReaction;
    Coroutine? whining;
    bool isBreakingFree;

    /// <summary>Whether the dog has just escaped from jail, so that it skips its next frightened animation.</summary>
    bool hasJustEscaped;

    public PoliceDog()
    {
        barking = new(this);
        hiding = new(this);
    }

    public bool IsInJail { get; private set; }

    /// <summary>Whether the dog is playing its frightened animation, after which it runs away.</summary>
    public bool IsStartled => startledReaction is { IsRunning: true };

    /// <summary>Running speed of the dog, in units per second.</summary>
    public float RunSpeed => 2 * walkMaxSpeed;

    /// <summary>
    /// Whether the dog ignores touches. Otherwise, the player could stop it at the edge of the screen, where it would be hard to reach.
    /// </summary>
    bool IsIgnoringTouches
    {
        get
        {
            bool isRunningOffscreen = CurrentWalkSpeed > 0 && !Camera.GetCameraOf(this).IsInView(Transform.Position);
            return policeCar.IsThreat || isBreakingFree || isRunningOffscreen;
        }
    }

    /// <summary>Whether the dog has to run away from the robber, because both are free in the yard.</summary>
    bool IsAfraidOfRobber => robber.IsFree() && this.IsFree();

    public override bool CanBeDragged => !IsIgnoringTouches;

    /// <summary>Makes the dog run to the robber and bark at him.</summary>
    public void BarkAtRobber() => Restart(ref behaviour, ComeAndBark());

    /// <summary>Makes the dog run away from the police car when it drives off.</summary>
    public void PoliceCarDriveOff()
    {
        if (this.IsFree()) RunAway(policeCar.Transform);
    }

    public void BreakFree(Jail jail)
    {
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        IsInJail = false;
        whining?.Stop();
        Stand();
        Restart(ref behaviour, BreakOut(jail));
    }

    /// <summary>Resumes the dog's behaviour when the player returns to the sub-scene.</summary>
    public void HandlePlayerReturn()
    {
        if (this.IsOnPeg()) return;
        if (robber.IsFree()) RunAway(robber.Transform);
        else BarkAtRobber();
    }

    public override void RunAway(Transform awayFromTransform)
    {
        if (hiding.isHidden) return;
        base.RunAway(awayFromTransform);
        Stand();
        if (CurrentWalkSpeed == 0 && !IsStartled) Restart(ref startledReaction, BeStartled());
        Restart(ref behaviour, hiding.RunOffscreen(awayFromTransform));
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsIgnoringTouches) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsIgnoringTouches) return;
        if (IsAfraidOfRobber) RunAway(robber.Transform);
        else base.OnTap(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (this.IsOnPeg()) WhineInJail();
        else if (IsAfraidOfRobber) RunAway(robber.Transform);
    }

    public override void Land()
    {
        if (!robber.IsFree())
        {
            base.Land();
            return;
        }
        HandleLandAudio();
        if (this.IsFree()) RunAway(robber.Transform);
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        whining?.Stop();
    }

    /// <summary>Locks up the dog: it whines, and then sits down.</summary>
    void WhineInJail()
    {
        StopBehaviour();
        IsInJail = true;
        PlayOnce(moanClip);
        if (whining is { IsRunning: true })
        {
            Sit();
            return;
        }
        SetTriggerBriefly("NegativeReact", resetAfter: .3f);
        After(ref whining, WhineTime, Sit);
    }

    IEnumerator<Wait> BeStartled()
    {
        if (!hasJustEscaped) SetTriggerBriefly("Freak", resetAfter: .3f);
        hasJustEscaped = false;
        PlayOnce(barkClip);
        yield return Wait.Seconds(StartledTime);
    }

    IEnumerator<Wait> ComeAndBark()
    {
        Stand();
        if (hiding.isHidden)
        {
            yield return Wait.Seconds(DogHiding.HideTime);
            hiding.Reappear();
        }
        try
        {
            yield return Wait.For(barking.RunToRobber());
            yield return Wait.For(barking.BarkRepeatedly());
        }
        finally { CurrentWalkSpeed = 0; }
        PlayOnce(moanClip);
        LookAround();
        TurnToCamera();
    }

    IEnumerator<Wait> BreakOut(Jail jail)
    {
        isBreakingFree = true;
        try
        {
            yield return Wait.Seconds(CrouchTime);
            yield return this.HopOut(HopTime, HopHeight);
            jail.CloseAfterEscape();
            hasJustEscaped = true;
            yield return Wait.Seconds(ThinkTime);
        }
        finally { isBreakingFree = false; }
        if (robber.IsFree()) RunAway(robber.Transform);
        else if (policeCar.IsThreat) RunAway(policeCar.Transform);
        else BarkAtRobber();
    }
}
