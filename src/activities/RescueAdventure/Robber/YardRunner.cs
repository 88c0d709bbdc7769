namespace Mobbi.RescueAdventure;

/// <summary>
/// What the robber and the officer have in common. Both run about, tease each other from afar, love doughnuts, can be locked up, and had
/// better look out for the car.
/// </summary>
public abstract class YardRunner : Human, IPrisoner
{
    /// <summary>From the middle of the yard to its left and right end, to the station, and to the viewer.⧉3</summary>
    const float HalfWidth = 4;
    const float Station = .1f;
    const float Depth = 2.5f;

    /// <summary>At least so far from the edge of the picture.</summary>
    const float ScreenMargin = 1;

    /// <summary>Seconds until a new doughnut comes, when there is peace.</summary>
    protected const float DonutDelay = 3.2f;

    /// <summary>Seconds between two remarks.⧉2</summary>
    protected const float MinPause = 2.5f;
    protected const float MaxPause = 4.5f;

    /// <summary>The leap out of the cell: seconds to crouch and to fly, and units of height.⧉3</summary>
    const float CrouchTime = .4f;
    const float HopTime = .2f;
    const float HopHeight = .165f;

    /// <summary>The flight before the car: seconds, units of height, and seconds until he has got over it.⧉3</summary>
    const float FlyTime = 1;
    const float FlyHeight = 3;
    const float DazedTime = .7f;

    /// <summary>Degrees that he may look past the other one.</summary>
    const float MaxFacingError = 20;

    /// <summary>Seconds from the beginning of the rattling at which he shakes the door, and how hard.</summary>
    static readonly (float After, float Magnitude)[] rattles = [(.3f, 1), (.5f, .7f), (.5f, .85f)];

    /// <summary>Of the line along the front of the station.</summary>
    public Transform midPoint = null!;

    public PoliceCar policeCar = null!;

    public Jail jail = null!;

    public Donut donut = null!;

    public ComedyMusicController music = null!;

    public SoundClip ahClip = null!;
    public SoundClip flyThroughAirClip = null!;
    public SoundClip jumpClip = null!;

    public SoundClip[] angryClips = [];

    /// <summary>What he is about, until a finger or something newer ends that.</summary>
    protected Coroutine? behaviour;

    Coroutine? running;
    float turnSpeed;
    bool isBreakingFree;

    public bool IsInJail { get; protected set; }

    /// <summary>The car has hit him, and he has not got over it yet.</summary>
    public bool IsBumped { get; private set; }

    /// <summary>Away from the other one, or after him.</summary>
    public bool IsInChase => running is { IsRunning: true };

    /// <summary>He shows what he thinks of the other one.</summary>
    public bool IsTeasing { get; private set; }

    public Vector3 RunVelocity { get; private set; }

    protected abstract YardRunner Other { get; }

    /// <summary>From the middle.</summary>
    protected Vector3 LocalPosition => Transform.Position - midPoint.Position;

    protected bool IsOnScreen => MathF.Abs(LocalPosition.X) < HalfWidth;

    protected bool IsTooCloseToStation => LocalPosition.Z > Station;

    /// <summary>The z that he comes back to.</summary>
    protected abstract float Line { get; }

    /// <summary>Where he waits when the car has gone.</summary>
    protected abstract Vector3 Home { get; }

    /// <summary>Seconds that he takes to turn.</summary>
    protected abstract float TurnTime { get; }

    protected abstract float RunSpeed { get; }

    protected virtual bool BelongsInJail => IsInJail;

    /// <summary>One of the two cannot get at the other.</summary>
    protected virtual bool MayTease => this.IsOnPeg() != Other.IsOnPeg() || Other.IsHeld();

    /// <summary>In the middle of a leap or a flight he has no time for fingers.</summary>
    bool IsBusyFlying => IsBumped || isBreakingFree;

    /// <summary>The two of them begin to run, if both can; else each does what fits.</summary>
    public void ContinueChase()
    {
        Resume();
        if (!Other.IsInChase && !Other.IsTeasing) Other.Resume();
    }

    /// <summary>
    /// Makes fun of the other one, or threatens him, for as long as one of them is out of reach. In the middle of a flight he lands first,
    /// and then sees for himself.
    /// </summary>
    public void Tease()
    {
        if (IsBusyFlying) return;
        donut.ThrowAway();
        Restart(ref behaviour, Teasing(CurrentWalkSpeed));
    }

    /// <summary>The cell has shut on him.</summary>
    public virtual void Jailed()
    {
        LookAround();
        IsInJail = true;
        Restart(ref behaviour, RattleNowAndThen());
    }

    public void BreakFree(Jail jail)
    {
        LookAround();
        DetachFromBaseSnapPeg(SnapPeg, false);
        IsInJail = false;
        Restart(ref behaviour, HopOut());
    }

    /// <summary>The car sets out. Whoever runs already looks out for it anyway.</summary>
    public void PoliceCarDriveOff()
    {
        if (!this.IsFree() || IsInChase || IsBusyFlying) return;
        StandUp();
        Restart(ref behaviour, GetOutOfTheWay());
    }

    /// <summary>The car has hit him, and throws him there.</summary>
    public void BumpCharacter(Vector3 bumpPos)
    {
        donut.ThrowAway();
        drags.Cancel();
        if (touchEventData is { } pointer) OnPointerUp(pointer);
        Restart(ref behaviour, FlyTo(bumpPos));
    }

    /// <summary>The view comes back to the yard: he is where he was, with his feet on the ground.</summary>
    public void Return()
    {
        IsInAir = false;
        if (SnapPeg is JailSnapPeg) Jailed();
        else
        {
            if (!this.IsOnPeg()) Transform.Position = Transform.Position with { Y = floorLevel };
            ContinueChase();
        }
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (IsBusyFlying) return;
        base.OnPointerDown(eventData);
        if (!IsInChase) behaviour?.Stop();
    }

    public override void OnPointerClick(PointerEvent eventData)
    {
        if (!IsBusyFlying) base.OnPointerClick(eventData);
    }

    /// <summary>Runs another way, has a bite, or shakes the door of his cell.</summary>
    public override void OnTap(PointerEvent eventData)
    {
        if (IsBusyFlying) return;
        base.OnTap(eventData);
        // The press has ended whatever he was about.
        if (SnapPeg is JailSnapPeg) Restart(ref behaviour, RattleNowAndThen());
        else if (this.IsFree() && Other.IsFree()) StartChase();
        else if (!donut.IsPresent) Resume();
        else if (IsIdle()) donut.Eat();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (IsBusyFlying) return;
        base.OnBeginDrag(eventData);
        if (!isDragged) return;
        behaviour?.Stop();
        donut.ThrowAway();
        if (Other.IsInChase && !policeCar.IsThreat) Other.Tease();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (BelongsInJail && !isInAir && !this.IsOnPeg() && !IsClumsyTap(eventData)) jail.PushIn(this);
        if (SnapPeg is JailSnapPeg) Jailed();
        else if (!IsBumped && !isInAir) ContinueChase();
    }

    public override void Land()
    {
        HandleLandAudio();
        if (!this.IsFree() || !Other.IsFree()) PlayOnce(buttDropClip);
        if (!IsBumped) ContinueChase();
    }

    public override bool CanLookAround() => base.CanLookAround() || IsTeasing;

    /// <summary>Both are free: one runs, the other one after him.</summary>
    protected abstract void StartChase();

    /// <summary>What he does when it is up to him.</summary>
    protected virtual void Resume()
    {
        if (this.IsHeld() || IsBusyFlying || SnapPeg is JailSnapPeg) return;
        if (!this.IsFree()) Tease();
        else if (policeCar.IsThreat) PoliceCarDriveOff();
        else if (Other.IsFree()) StartChase();
        else Tease();
    }

    protected abstract void ShowTease();

    /// <summary>The other one is behind bars: one remark about that will do.</summary>
    protected virtual bool HasTeasedEnough => Other.SnapPeg is JailSnapPeg;

    /// <summary>What he does when there is nobody to run from or after.</summary>
    protected abstract IEnumerator<Wait> EnjoyPeace();

    protected virtual float PauseAfterRemarks(int remarks) => HasTeasedEnough ? MinPause : Chance.Range(MinPause, MaxPause);

    /// <summary>Where to, in this frame.</summary>
    protected abstract Vector3 FindDirection();

    /// <summary>He has made another step.</summary>
    protected virtual void HandleStep() { }

    protected virtual void HandleRunOver() { }

    /// <param name="delay">Seconds until he sets out.</param>
    protected void StartRunning(float delay)
    {
        StandUp();
        donut.ThrowAway();
        Restart(ref behaviour, RunAbout(delay));
        running = behaviour;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    void StandUp()
    {
        ResetNeckRotations();
        LookAround();
        Transform.Position = Transform.Position with { Y = floorLevel };
    }

    IEnumerator<Wait> RunAbout(float delay)
    {
        try
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            while (true)
            {
                if (!music.IsPlaying && this.IsFree() && Other.IsFree()) music.Play();
                if (policeCar.IsThreat) RunFromCar();
                else Stride(FindDirection(), RunSpeed, TurnTime);
                HandleStep();
                yield return Wait.Frame;
            }
        }
        finally
        {
            // A step of it may have begun the next one.
            if (!IsInChase)
            {
                Halt();
                music.Pause();
                HandleRunOver();
            }
        }
    }

    IEnumerator<Wait> GetOutOfTheWay()
    {
        if (donut.IsPresent)
        {
            donut.ThrowAway();
            yield return Wait.Seconds(.5f);
        }
        try
        {
            while (policeCar.IsThreat)
            {
                RunFromCar();
                yield return Wait.Frame;
            }
            if (!Other.IsFree()) yield return Wait.For(GoHome(RunSpeed, 1));
        }
        finally { Halt(); }
        ContinueChase();
    }

    /// <param name="near">Units from there at which he has arrived.</param>
    protected IEnumerator<Wait> GoHome(float speed, float near)
    {
        while ((Home - Transform.Position).With(y: 0).Length() is var distance && distance > near)
        {
            // This near, he would only walk round it in a soft turn.
            Stride(Home - Transform.Position, speed, distance > 1 ? TurnTime : 0);
            yield return Wait.Frame;
        }
        Halt();
    }

    void RunFromCar()
    {
        float side = Transform.Position.X >= policeCar.Transform.Position.X ? 1 : -1;
        Stride(new(side, 0, Line - Transform.Position.Z), RunSpeed, 0);
    }

    /// <param name="speed">That he still has.</param>
    IEnumerator<Wait> Teasing(float speed)
    {
        IsTeasing = true;
        try
        {
            if (!this.IsOnPeg() && !this.IsHeld()) yield return Wait.For(ComeNear(speed));
            for (int remarks = 0; MayTease; remarks++)
            {
                if (remarks > 0 && HasTeasedEnough)
                {
                    LookAround();
                    yield return Wait.For(EnjoyPeace());
                    yield break;
                }
                ObjectOfInterest = Other.HeadTransform;
                while (!this.IsOnPeg() && MayTease && IsTurnedAway())
                {
                    TurnStep(Other.Transform.Position - Transform.Position, 3 * TurnTime);
                    CurrentWalkSpeed = 1;
                    yield return Wait.Frame;
                }
                CurrentWalkSpeed = 0;
                ShowTease();
                yield return Wait.Seconds(PauseAfterRemarks(remarks));
            }
        }
        finally
        {
            IsTeasing = false;
            Halt();
            LookAround();
        }
    }

    /// <summary>
    /// Back into the picture if he is beyond its edge, and to the front if he is far behind. Then he slows down, and if that has taken him
    /// out again, he walks back to where all of him is seen.
    /// </summary>
    IEnumerator<Wait> ComeNear(float speed)
    {
        while (!IsOnScreen || Transform.Position.Z > Line + 2)
        {
            speed = Math.Clamp(speed + acceleration * Time.Delta, 0, 2 * walkMaxSpeed);
            Stride(midPoint.Position with { Z = Line } - Transform.Position, speed, TurnTime);
            yield return Wait.Frame;
        }
        for (; speed > 0; speed -= breakingForce * Time.Delta)
        {
            Stride(Transform.Forward, speed, 0);
            yield return Wait.Frame;
        }
        while (!Camera.For(this).IsInView(Transform.Position, ScreenMargin))
        {
            Stride(midPoint.Position with { Z = Line } - Transform.Position, walkMaxSpeed, TurnTime);
            yield return Wait.Frame;
        }
        Halt();
    }

    bool IsTurnedAway() =>
        Angle.Between(Transform.Forward with { Y = 0 }, (Other.Transform.Position - Transform.Position).With(y: 0)) > MaxFacingError;

    IEnumerator<Wait> RattleNowAndThen()
    {
        while (true)
        {
            Trigger("RattleJailDoor", .3f);
            PlayOnce(Chance.Pick(angryClips));
            foreach (var (after, magnitude) in rattles)
            {
                yield return Wait.Seconds(after);
                jail.RattleDoor(magnitude);
            }
            yield return Wait.Seconds(Chance.Range(3, 6f));
        }
    }

    IEnumerator<Wait> HopOut()
    {
        isBreakingFree = true;
        try
        {
            Trigger("Jump", .3f);
            yield return Wait.Seconds(CrouchTime);
            yield return this.HopOut(HopTime, HopHeight);
        }
        finally { isBreakingFree = false; }
        jail.CloseBehind();
        ContinueChase();
    }

    IEnumerator<Wait> FlyTo(Vector3 position)
    {
        IsBumped = true;
        try
        {
            Trigger("Bumped", .3f);
            PlayOnce(ahClip);
            PlayOnce(flyThroughAirClip);
            IsDragged = false;
            IsInAir = true;
            var from = Transform.Position;
            yield return Over(FlyTime,
                progress => Transform.Position = Curves.Throw(from, position with { Y = floorLevel }, FlyHeight, progress));
            PlayOnce(jumpClip);
            Drop();
            yield return Wait.Seconds(DazedTime);
        }
        finally { IsBumped = false; }
        ContinueChase();
    }

    void Stride(Vector3 direction, float speed, float turnTime)
    {
        TurnStep(direction, turnTime);
        CurrentWalkSpeed = speed;
        RunVelocity = Transform.Forward * speed;
        var position = Transform.Position;
        // Nobody runs into the station, or out of the picture at the viewer's feet.
        var next = position + RunVelocity * Time.Delta;
        float far = MathF.Max(position.Z, midPoint.Position.Z + Station);
        Transform.Position = next with { Z = MathF.Max(MathF.Min(next.Z, far), midPoint.Position.Z - Depth) };
        ResetNeckRotations();
    }

    void TurnStep(Vector3 direction, float seconds)
    {
        direction.Y = 0;
        if (direction == default) return;
        var targetRotation = Angle.LookRotation(direction);
        Transform.Rotation = seconds > 0
            ? GeometryClasses.SmoothDampRotation(Transform.Rotation, targetRotation, ref turnSpeed, seconds) : targetRotation;
    }

    void Halt()
    {
        CurrentWalkSpeed = 0;
        RunVelocity = default;
    }
}
