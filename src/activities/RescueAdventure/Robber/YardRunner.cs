namespace Mobbi.RescueAdventure;

/// <summary>
/// Base class for the robber and the police officer in the police station's yard. Both can run around, tease each other, eat doughnuts and
/// be locked up. Both avoid the police car.
/// </summary>
public abstract class YardRunner : Human, IPrisoner
{
    /// <summary>Minimum delay before a new doughnut falls into the character's hand, in seconds.</summary>
    protected const float DonutDelay = 3.2f;

    /// <summary>Time that the character needs to throw away a doughnut before running, in seconds.</summary>
    protected const float DonutThrowTime = .5f;

    /// <summary>Minimum pause between two teasing animations, in seconds.</summary>
    protected const float MinPause = 2.5f;

    /// <summary>Maximum pause between two teasing animations, in seconds.</summary>
    protected const float MaxPause = 4.5f;

    /// <summary>Duration of the character's crouch before hopping out of the jail cell, in seconds.</summary>
    const float CrouchTime = .4f;

    /// <summary>Duration of the character's hop out of the jail cell, in seconds.</summary>
    const float HopTime = .2f;

    const float HopHeight = .165f;

    /// <summary>Speed at which the character gets out of the way of the opening cell door, in units per second.</summary>
    const float DodgeSpeed = 6;

    /// <summary>Centre of the yard, in front of the police station.</summary>
    public Transform midPoint = null!;

    public PoliceCar policeCar = null!;

    public Jail jail = null!;

    public Donut donut = null!;

    public ComedyMusicController music = null!;

    public SoundClip ahClip = null!;
    public SoundClip flyThroughAirClip = null!;
    public SoundClip jumpClip = null!;

    public SoundClip[] angryClips = [];

    readonly BumpFlight bumpFlight;
    readonly Teasing teasing;

    /// <summary>Coroutine of the character's current action. Interrupted by a touch or a new action.</summary>
    protected Coroutine? behaviour;

    /// <summary>Coroutine of the current or last chase, or null before the first one.</summary>
    Coroutine? currentChase;

    bool isBreakingFree;

    protected YardRunner()
    {
        Movement = new(this);
        bumpFlight = new(this);
        teasing = new(this);
    }

    /// <summary>Whether the character is a prisoner. Remains true if the player drags the character out of the cell.</summary>
    public bool IsInJail { get; protected set; }

    /// <summary>
    /// Whether the character is inside the jail cell. Unlike <see cref="IsInJail"/>, false if the player has dragged a prisoner out.
    /// </summary>
    protected bool IsStandingInCell => SnapPeg is JailSnapPeg;

    /// <summary>Whether the character has been hit by the police car, and is still in mid-air or dazed.</summary>
    public bool IsBumped => bumpFlight.IsRunning;

    /// <summary>Whether the character is running in a chase, either as the chaser or as the one being chased.</summary>
    public bool IsInChase => currentChase is { IsRunning: true };

    /// <summary>Whether the character is teasing the other character.</summary>
    public bool IsTeasing => teasing.IsRunning;

    /// <summary>Current running velocity, in units per second.</summary>
    public Vector3 RunVelocity => Movement.Velocity;

    internal YardMovement Movement { get; }

    /// <summary>Opponent of this character: the officer for the robber, and the robber for the officer.</summary>
    internal abstract YardRunner OtherRunner { get; }

    /// <summary>Z coordinate of the character's lane in the yard.</summary>
    internal abstract float LaneZ { get; }

    /// <summary>Home position that the character returns to when the police car has gone.</summary>
    protected abstract Vector3 HomePosition { get; }

    /// <summary>Smoothing time of the character's turns, in seconds.</summary>
    internal abstract float TurnSmoothTime { get; }

    protected abstract float RunSpeed { get; }

    /// <summary>Whether the character can be locked up by being dropped in front of the cell door.</summary>
    protected virtual bool BelongsInJail => IsInJail;

    /// <summary>Whether the character can tease the other one, because one of them is out of reach.</summary>
    internal virtual bool CanTease => this.IsOnPeg() != OtherRunner.IsOnPeg() || OtherRunner.IsHeld();

    /// <summary>Whether one teasing animation is enough, because the other character is in the jail cell.</summary>
    internal virtual bool HasTeasedEnough => OtherRunner.IsStandingInCell;

    /// <summary>
    /// Whether the character is hopping out of jail or has been hit by the police car. Touches are ignored during this time.
    /// </summary>
    bool IsUninterruptible => IsBumped || isBreakingFree;

    /// <summary>Whether both characters are free in the yard, so that a chase is possible.</summary>
    protected bool AreBothFree => this.IsFree() && OtherRunner.IsFree();

    /// <summary>
    /// Resumes the behaviour of both characters: a chase if both are free, and otherwise teasing or avoiding the police car.
    /// </summary>
    public void ResumeBothRunners()
    {
        ResumeBehaviour();
        if (!OtherRunner.IsInChase && !OtherRunner.IsTeasing) OtherRunner.ResumeBehaviour();
    }

    /// <summary>
    /// Makes the character tease the other one for as long as one of them is out of reach. Has no effect while the character cannot be
    /// interrupted.
    /// </summary>
    public void StartTeasing()
    {
        if (IsUninterruptible) return;
        donut.ThrowAway();
        Restart(ref behaviour, teasing.TeaseOtherRunner(CurrentWalkSpeed));
    }

    /// <summary>
    /// Makes the character a prisoner, who rattles the cell door. Called when the character has been put into the jail cell.
    /// </summary>
    public virtual void HandleJailed()
    {
        LookAround();
        IsInJail = true;
        Restart(ref behaviour, this.RattlePeriodically());
    }

    public void BreakFree(Jail jail)
    {
        LookAround();
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        IsInJail = false;
        Restart(ref behaviour, BreakOut());
    }

    /// <summary>
    /// Makes the character run out of the police car's way. Has no effect during a chase, in which characters avoid the car anyway.
    /// </summary>
    public void AvoidPoliceCar()
    {
        if (!this.IsFree() || IsInChase || IsUninterruptible) return;
        StandUp();
        Restart(ref behaviour, GetOutOfTheWay());
    }

    /// <summary>Throws the character through the air after a hit by the police car.</summary>
    public void FlyAway(Vector3 landingPosition)
    {
        donut.ThrowAway();
        dragGeneration.Cancel();
        if (touchEventData is { } pointer) OnPointerUp(pointer);
        Restart(ref behaviour, FlyTo(landingPosition));
    }

    /// <summary>
    /// Resumes the character's behaviour when the player returns to the sub-scene. Puts an airborne character back on the ground.
    /// </summary>
    public void HandlePlayerReturn()
    {
        IsInAir = false;
        if (IsStandingInCell)
        {
            HandleJailed();
            return;
        }
        if (!this.IsOnPeg()) Transform.Position = Transform.Position with { Y = floorLevel };
        ResumeBothRunners();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (IsUninterruptible) return;
        base.OnPointerDown(eventData);
        if (!IsInChase) behaviour?.Stop();
    }

    public override void OnPointerClick(PointerEvent eventData)
    {
        if (!IsUninterruptible) base.OnPointerClick(eventData);
    }

    /// <summary>Reacts to a tap: changes direction in a chase, eats or praises the doughnut, or rattles the cell door.</summary>
    public override void OnTap(PointerEvent eventData)
    {
        if (IsUninterruptible) return;
        base.OnTap(eventData);
        // Starts the rattling again, because the press has stopped the current action.
        if (IsStandingInCell) Restart(ref behaviour, this.RattlePeriodically());
        else if (AreBothFree) StartNextChase();
        else if (!donut.IsPresent) ResumeBehaviour();
        else if (IsIdle()) donut.StartEating();
        else donut.Praise();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (IsUninterruptible) return;
        base.OnBeginDrag(eventData);
        if (!isDragged) return;
        behaviour?.Stop();
        donut.ThrowAway();
        if (OtherRunner.IsInChase && !policeCar.IsThreat) OtherRunner.StartTeasing();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (BelongsInJail && !isInAir && !this.IsOnPeg()) jail.PushIn(this);
        if (IsStandingInCell) HandleJailed();
        else if (!IsBumped && !isInAir) ResumeBothRunners();
    }

    public override void Land()
    {
        HandleLandAudio();
        if (!AreBothFree) PlayOnce(buttDropClip);
        if (!IsBumped) ResumeBothRunners();
    }

    public override bool CanLookAround() => base.CanLookAround() || IsTeasing;

    /// <summary>Makes the character start running in a chase.</summary>
    /// <param name="delay">Delay before the character starts to run, in seconds.</param>
    protected void JoinChase(float delay)
    {
        StandUp();
        donut.ThrowAway();
        Restart(ref behaviour, RunInChase(delay));
        currentChase = behaviour;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (this.IsFree() && !IsUninterruptible && jail.IsDoorSwingingAt(Transform.Position)) DodgeDoor();
    }

    /// <summary>Starts a chase between the robber and the officer. Called when both are free.</summary>
    protected abstract void StartNextChase();

    /// <summary>Starts the behaviour that fits the current situation, such as a chase or teasing.</summary>
    protected virtual void ResumeBehaviour()
    {
        if (this.IsHeld() || IsUninterruptible || IsStandingInCell) return;
        if (this.IsFree() && policeCar.IsThreat) AvoidPoliceCar();
        else if (AreBothFree) StartNextChase();
        else StartTeasing();
    }

    /// <summary>Plays the character's teasing animation and sound.</summary>
    internal abstract void ShowTease();

    /// <summary>Coroutine for the character's idle behaviour after teasing a jailed opponent.</summary>
    internal abstract IEnumerator<Wait> RelaxAlone();

    /// <summary>Returns the pause after a teasing animation, in seconds.</summary>
    /// <param name="teaseCount">Number of teasing animations before this one.</param>
    internal virtual float GetPauseAfterTeases(int teaseCount) => HasTeasedEnough ? MinPause : GameRandom.Range(MinPause, MaxPause);

    /// <summary>Returns the character's running direction for the current frame. Need not be normalised.</summary>
    protected abstract Vector3 FindDirection();

    /// <summary>Called every frame during a chase, after the character has moved. Does nothing by default.</summary>
    protected virtual void HandleChaseStep() { }

    /// <summary>Called when the character stops running in a chase. Does nothing by default.</summary>
    protected virtual void HandleChaseEnded() { }

    /// <summary>Puts the character on the ground, looking ahead.</summary>
    void StandUp()
    {
        ResetNeckRotations();
        LookAround();
        Transform.Position = Transform.Position with { Y = floorLevel };
    }

    /// <summary>Moves the character away from the hinge of the cell door, out of the door's way. Called once per frame.</summary>
    void DodgeDoor()
    {
        var fromHinge = (Transform.Position - jail.doorTransform.Position).With(y: 0);
        Transform.Position += fromHinge.Normalized() * DodgeSpeed * Time.Delta;
    }

    IEnumerator<Wait> RunInChase(float delay)
    {
        try
        {
            if (delay > 0) yield return Wait.Seconds(delay);
            while (true)
            {
                if (!music.IsPlaying && AreBothFree) music.Play();
                if (policeCar.IsThreat) Movement.RunFrom(policeCar.Transform, LaneZ, RunSpeed);
                else Movement.Run(FindDirection(), RunSpeed, TurnSmoothTime);
                HandleChaseStep();
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            // The run may already have been replaced by the next one.
            if (!IsInChase)
            {
                Movement.Halt();
                music.Pause();
                HandleChaseEnded();
            }
        }
    }

    IEnumerator<Wait> GetOutOfTheWay()
    {
        if (donut.IsPresent)
        {
            donut.ThrowAway();
            yield return Wait.Seconds(DonutThrowTime);
        }
        try
        {
            while (policeCar.IsThreat)
            {
                Movement.RunFrom(policeCar.Transform, LaneZ, RunSpeed);
                yield return Wait.NextFrame;
            }
            if (!OtherRunner.IsFree()) yield return Wait.For(GoHome(RunSpeed, maxDistance: 1));
        }
        finally { Movement.Halt(); }
        ResumeBothRunners();
    }

    /// <summary>Coroutine that makes the character return to <see cref="HomePosition"/>.</summary>
    /// <param name="maxDistance">Arrival distance: how close the character has to get to the home position, in units.</param>
    protected IEnumerator<Wait> GoHome(float speed, float maxDistance) =>
        Movement.RunTo(HomePosition, speed, maxDistance, TurnSmoothTime);

    IEnumerator<Wait> BreakOut()
    {
        isBreakingFree = true;
        try
        {
            SetTriggerBriefly("Jump", resetAfter: .3f);
            yield return Wait.Seconds(CrouchTime);
            yield return this.HopOut(HopTime, HopHeight);
        }
        finally { isBreakingFree = false; }
        jail.CloseAfterEscape();
        ResumeBothRunners();
    }

    IEnumerator<Wait> FlyTo(Vector3 position)
    {
        yield return Wait.For(bumpFlight.FlyTo(position));
        ResumeBothRunners();
    }
}
