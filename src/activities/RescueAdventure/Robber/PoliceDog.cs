namespace Mobbi.RescueAdventure;

/// <summary>
/// Barks at a robber who cannot run, and runs off with its tail between its legs as soon as he can. In the cell it whines and sits.
/// </summary>
public sealed class PoliceDog : Dog, IPrisoner
{
    /// <summary>Seconds of a fright, of whining, and out of sight.⧉3</summary>
    const float FrightTime = .55f;
    const float WhineTime = 1.6f;
    const float HideTime = 2;

    /// <summary>Beyond the edge of the picture and at least inside it, and from the robber.⧉3</summary>
    const float OffscreenMargin = 2;
    const float ScreenMargin = 1;
    const float BarkingDistance = 2.25f;

    /// <summary>Degrees that it may look past him.</summary>
    const float MaxFacingError = 10;

    /// <summary>Of its usual run, when it is afraid.</summary>
    const float ScaredSpeedFactor = 1.3f;

    /// <summary>Out of the cell: seconds to crouch and to fly, units of height, and seconds until it knows what to do.⧉4</summary>
    const float CrouchTime = .15f;
    const float HopTime = .22f;
    const float HopHeight = .12f;
    const float ThinkTime = .2f;

    /// <summary>At a robber behind bars that is enough.</summary>
    const int MaxBarks = 3;

    public Robber robber = null!;

    public PoliceCar policeCar = null!;

    Coroutine? fright;
    Coroutine? whining;
    float turnSpeed;
    bool isHidden;
    bool isBreakingFree;
    bool isRelieved;

    public bool IsInJail { get; private set; }

    // Stopped on its way in, it would stay where only its nose is seen.
    bool IgnoresTouches => policeCar.IsThreat || isBreakingFree
        || CurrentWalkSpeed > 0 && !Camera.For(this).IsInView(Transform.Position);

    public override bool CanBeDragged => !IgnoresTouches;

    public void BarkAtRobber() => Restart(ref behaviour, ComeAndBark());

    /// <summary>The car sets out.</summary>
    public void PoliceCarDriveOff()
    {
        if (this.IsFree()) RunAway(policeCar.Transform);
    }

    public void BreakFree(Jail jail)
    {
        DetachFromBaseSnapPeg(SnapPeg, false);
        IsInJail = false;
        whining?.Stop();
        Stand();
        Restart(ref behaviour, HopOut(jail));
    }

    /// <summary>The view comes back to the yard.</summary>
    public void Return()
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
        if (CurrentWalkSpeed == 0 && fright is not { IsRunning: true }) Startle();
        Restart(ref behaviour, RunOffAndHide(awayFromTransform));
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IgnoresTouches) base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IgnoresTouches) return;
        if (robber.IsFree() && this.IsFree()) RunAway(robber.Transform);
        else base.OnTap(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!this.IsOnPeg())
        {
            if (robber.IsFree() && this.IsFree()) RunAway(robber.Transform);
            return;
        }
        StopBehaviour();
        IsInJail = true;
        PlayOnce(moanClip);
        if (whining is { IsRunning: true }) Sit();
        else
        {
            Trigger("NegativeReact", .3f);
            After(ref whining, WhineTime, Sit);
        }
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

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        whining?.Stop();
    }

    void Startle()
    {
        if (!isRelieved) Trigger("Freak", .3f);
        isRelieved = false;
        PlayOnce(barkClip);
        After(ref fright, FrightTime, static () => { });
    }

    /// <summary>Beside the picture, on that side.</summary>
    Vector3 OffscreenPosition(bool right)
    {
        var centre = new Vector3(Camera.Main?.Transform.Position.X ?? 0, floorLevel, zPos);
        return right ? ScreenRightPosition(centre).Add(x: OffscreenMargin) : ScreenLeftPosition(centre).Add(x: -OffscreenMargin);
    }

    IEnumerator<Wait> RunOffAndHide(Transform danger)
    {
        while (fright is { IsRunning: true }) yield return Wait.Frame;
        var target = OffscreenPosition(Transform.Position.X > danger.Position.X) with { Y = floorLevel };
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        if (direction != default) Transform.Rotation = Angle.LookRotation(direction);
        PlayOnce(moanClip);
        try
        {
            while (Vector3.Dot(direction, target - Transform.Position) > 0)
            {
                CurrentWalkSpeed = 2 * walkMaxSpeed;
                Transform.Position += direction * (CurrentWalkSpeed * ScaredSpeedFactor * Time.Delta);
                yield return Wait.Frame;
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
            Transform.Position = OffscreenPosition(Transform.Position.X > (Camera.Main?.Transform.Position.X ?? 0)) with { Y = floorLevel };
            isHidden = false;
        }
        try
        {
            while (!robber.IsFree() && DirectionToBark() is var side && side != 0)
            {
                CurrentWalkSpeed = 2 * walkMaxSpeed;
                var offset = new Vector3(MathF.Sign(side), 0, 0);
                Transform.Rotation = Angle.LookRotation(offset);
                Transform.Position += offset * (CurrentWalkSpeed * Time.Delta);
                yield return Wait.Frame;
            }
            for (int barks = 0; !robber.IsFree() && !(robber.IsInJail && barks >= MaxBarks);)
            {
                SetTemporaryObjectOfInterest(robber.Transform, barks + 3, false);
                while (!robber.IsFree() && DirectionToRobber() is var direction
                    && Angle.Between(Transform.Forward with { Y = 0 }, direction) > MaxFacingError)
                {
                    CurrentWalkSpeed = walkMaxSpeed;
                    Transform.Rotation =
                        GeometryClasses.SmoothDampRotation(Transform.Rotation, Angle.LookRotation(direction), ref turnSpeed,
                        turnSmoothTime);
                    yield return Wait.Frame;
                }
                CurrentWalkSpeed = 0;
                if (robber.IsFree()) break;
                Trigger("Bark", .3f);
                PlayOnce(barkClip);
                barks++;
                float luck = Chance.Value;
                yield return Wait.Seconds(Math.Clamp((1 - luck * luck) * (barks + 1), .5f, 10));
            }
        }
        finally { CurrentWalkSpeed = 0; }
        PlayOnce(moanClip);
        LookAround();
        TurnToCamera();
    }

    /// <summary>Which way it has to go, more than 0 to the right: into the picture first, and then near to him.</summary>
    float DirectionToBark()
    {
        var camera = Camera.For(this);
        float x = Transform.Position.X;
        if (!camera.IsInView(Transform.Position, ScreenMargin)) return camera.Transform.Position.X - x;
        float way = robber.Transform.Position.X - x;
        return MathF.Abs(way) > BarkingDistance ? way : 0;
    }

    Vector3 DirectionToRobber() => (robber.Transform.Position - Transform.Position).With(y: 0);

    IEnumerator<Wait> HopOut(Jail jail)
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
