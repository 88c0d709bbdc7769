namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a police dog, which barks at the robber while he cannot run, and runs away when he can. In the jail cell, it whines and
/// sits down.
/// </summary>
public sealed class PoliceDog : Dog, IPrisoner
{
    /// <summary>Duration of the dog's frightened animation before it runs away, in seconds.</summary>
    const float FrightTime = .55f;

    /// <summary>Time that the dog whines in the jail cell before it sits down, in seconds.</summary>
    const float WhineTime = 1.6f;

    /// <summary>Time that the dog hides off the screen, in seconds.</summary>
    const float HideTime = 2;

    /// <summary>Distance from the edge of the screen at which the dog hides, in units.</summary>
    const float OffscreenMargin = 2;

    /// <summary>Multiplier for the dog's running speed while it is frightened.</summary>
    const float ScaredSpeedFactor = 1.3f;

    /// <summary>Time that the dog crouches before it hops out of the jail cell, in seconds.</summary>
    const float CrouchTime = .15f;

    /// <summary>Duration of the dog's hop out of the jail cell, in seconds.</summary>
    const float HopTime = .22f;

    const float HopHeight = .12f;

    /// <summary>Delay after the dog has hopped out of the jail cell before its next action, in seconds.</summary>
    const float ThinkTime = .2f;

    public Robber robber = null!;

    public PoliceCar policeCar = null!;

    readonly BarkingAtRobber barking;
    Coroutine? fright;
    Coroutine? whining;

    /// <summary>Whether the dog is hiding off the screen.</summary>
    bool isHidden;

    bool isBreakingFree;

    /// <summary>Whether the dog has just escaped from jail. If so, it skips its next frightened animation.</summary>
    bool isRelieved;

    public PoliceDog() => barking = new(this);

    public bool IsInJail { get; private set; }

    /// <summary>Speed at which the dog runs to the robber, in units per second.</summary>
    public float RunSpeed => 2 * walkMaxSpeed;

    /// <summary>Whether the dog is to the right of the middle of the screen.</summary>
    bool IsRightOfCentre => Transform.Position.X > (Camera.Main?.Transform.Position.X ?? 0);

    /// <summary>
    /// Whether the dog ignores touches. The dog could otherwise be stopped at the edge of the screen, where the player could hardly reach
    /// it.
    /// </summary>
    bool IsIgnoringTouches
    {
        get
        {
            bool isRunningOffscreen = CurrentWalkSpeed > 0 && !Camera.GetCameraOf(this).IsInView(Transform.Position);
            return policeCar.IsThreat || isBreakingFree || isRunningOffscreen;
        }
    }

    /// <summary>Whether the robber runs around freely in the yard while the dog is there. He frightens the dog.</summary>
    bool IsAfraidOfRobber => robber.IsFree() && this.IsFree();

    public override bool CanBeDragged => !IsIgnoringTouches;

    /// <summary>Makes the dog run to the robber and bark at him.</summary>
    public void BarkAtRobber() => Restart(ref behaviour, ComeAndBark());

    /// <summary>Makes the dog run away from the police car. Called when the car starts.</summary>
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
        if (isHidden) return;
        base.RunAway(awayFromTransform);
        Stand();
        if (CurrentWalkSpeed == 0 && fright is not { IsRunning: true }) Restart(ref fright, BeStartled());
        Restart(ref behaviour, RunOffAndHide(awayFromTransform));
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

    /// <summary>Makes the dog whine in the jail cell, and then sit down.</summary>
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

    IEnumerator<Wait> BeStartled()
    {
        if (!isRelieved) SetTriggerBriefly("Freak", resetAfter: .3f);
        isRelieved = false;
        PlayOnce(barkClip);
        yield return Wait.Seconds(FrightTime);
    }

    /// <summary>Returns the position off the screen at which the dog hides.</summary>
    /// <param name="isRight">Whether the dog hides to the right of the screen, and not to the left.</param>
    Vector3 GetOffscreenPosition(bool isRight)
    {
        var centre = new Vector3(Camera.Main?.Transform.Position.X ?? 0, floorLevel, zPos);
        var edge = isRight ? ScreenRightPosition(centre).Add(x: OffscreenMargin) : ScreenLeftPosition(centre).Add(x: -OffscreenMargin);
        return edge with { Y = floorLevel };
    }

    IEnumerator<Wait> RunOffAndHide(Transform danger)
    {
        while (fright is { IsRunning: true }) yield return Wait.NextFrame;
        var target = GetOffscreenPosition(isRight: Transform.Position.X > danger.Position.X);
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        if (direction != default) Transform.Rotation = Angle.LookRotation(direction);
        PlayOnce(moanClip);
        try
        {
            while (Vector3.Dot(direction, target - Transform.Position) > 0)
            {
                CurrentWalkSpeed = RunSpeed;
                Transform.Position += direction * (RunSpeed * ScaredSpeedFactor * Time.Delta);
                yield return Wait.NextFrame;
            }
        }
        finally { CurrentWalkSpeed = 0; }
        isHidden = true;
    }

    IEnumerator<Wait> ComeAndBark()
    {
        Stand();
        if (isHidden)
        {
            yield return Wait.Seconds(HideTime);
            Transform.Position = GetOffscreenPosition(IsRightOfCentre);
            isHidden = false;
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
            jail.CloseBehind();
            isRelieved = true;
            yield return Wait.Seconds(ThinkTime);
        }
        finally { isBreakingFree = false; }
        if (robber.IsFree()) RunAway(robber.Transform);
        else if (policeCar.IsThreat) RunAway(policeCar.Transform);
        else BarkAtRobber();
    }
}
