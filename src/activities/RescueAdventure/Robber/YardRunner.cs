namespace Mobbi.RescueAdventure;

/// <summary>
/// Base class for the robber and the police officer in the police station's yard. Both can run around, tease each other from a distance,
/// eat doughnuts and be locked up, and have to avoid the police car.
/// </summary>
public abstract class YardRunner : Human, IPrisoner
{
    /// <summary>Delay before a new doughnut falls into the character's hand, in seconds.</summary>
    protected const float DonutDelay = 3.2f;

    /// <summary>Time that the character takes to throw away its doughnut, in seconds.</summary>
    protected const float DonutThrowTime = .5f;

    /// <summary>Minimum time between two of the character's teasing animations, in seconds.</summary>
    protected const float MinPause = 2.5f;

    /// <summary>Maximum time between two of the character's teasing animations, in seconds.</summary>
    protected const float MaxPause = 4.5f;

    /// <summary>Time that the character crouches before it hops out of the jail cell, in seconds.</summary>
    const float CrouchTime = .4f;

    /// <summary>Duration of the character's hop out of the jail cell, in seconds.</summary>
    const float HopTime = .2f;

    const float HopHeight = .165f;

    /// <summary>Centre of the yard, on the line along the front of the police station.</summary>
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

    /// <summary>Coroutine of the character's current action. A touch or a new action stops it.</summary>
    protected Coroutine? behaviour;

    /// <summary>Coroutine of the character's current or last run in a chase, or null before the first chase.</summary>
    Coroutine? currentChase;

    bool isBreakingFree;

    protected YardRunner()
    {
        Movement = new(this);
        bumpFlight = new(this);
        teasing = new(this);
    }

    /// <summary>Whether the character belongs in the jail cell, even if the player has dragged the character out.</summary>
    public bool IsInJail { get; protected set; }

    /// <summary>
    /// Whether the character is inside the jail cell. Unlike <see cref="IsInJail"/>, this is false when the player has dragged a prisoner
    /// out.
    /// </summary>
    protected bool IsStandingInCell => SnapPeg is JailSnapPeg;

    /// <summary>Whether the police car has bumped into the character, who is still flying or dazed.</summary>
    public bool IsBumped => bumpFlight.IsRunning;

    /// <summary>Whether the character is chasing the other character or running away from it.</summary>
    public bool IsInChase => currentChase is { IsRunning: true };

    /// <summary>Whether the character is teasing the other character.</summary>
    public bool IsTeasing => teasing.IsRunning;

    /// <summary>Current velocity of the running character, in units per second.</summary>
    public Vector3 RunVelocity => Movement.Velocity;

    internal YardMovement Movement { get; }

    /// <summary>Opponent of this character: the officer for the robber, and the robber for the officer.</summary>
    internal abstract YardRunner OtherRunner { get; }

    /// <summary>Z coordinate of the character's lane in the yard, to which it returns during a chase.</summary>
    internal abstract float LaneZ { get; }

    /// <summary>Home position of the character, to which it returns when the police car has gone.</summary>
    protected abstract Vector3 HomePosition { get; }

    /// <summary>Smoothing time of the character's turns, in seconds.</summary>
    internal abstract float TurnSmoothTime { get; }

    protected abstract float RunSpeed { get; }

    /// <summary>Whether the character enters the jail cell when the player releases it in front of the door.</summary>
    protected virtual bool BelongsInJail => IsInJail;

    /// <summary>Whether the character can tease, because one of the two characters cannot reach the other.</summary>
    internal virtual bool CanTease => this.IsOnPeg() != OtherRunner.IsOnPeg() || OtherRunner.IsHeld();

    /// <summary>Whether the character stops teasing after one animation, because the other character is in the jail cell.</summary>
    internal virtual bool HasTeasedEnough => OtherRunner.IsStandingInCell;

    /// <summary>Whether the character is in the middle of a jump or a flight. During this time, touches are ignored.</summary>
    bool IsUninterruptible => IsBumped || isBreakingFree;

    /// <summary>Whether a chase is possible, because the player holds neither character and both stand on the ground of the yard.</summary>
    bool AreBothFree => this.IsFree() && OtherRunner.IsFree();

    /// <summary>
    /// Starts the chase if both characters are free. Otherwise, each character teases the other or gets out of the way of the police car.
    /// </summary>
    public void ResumeBothRunners()
    {
        ResumeBehaviour();
        if (!OtherRunner.IsInChase && !OtherRunner.IsTeasing) OtherRunner.ResumeBehaviour();
    }

    /// <summary>
    /// Makes the character tease the other character as long as one of them is out of reach. Does nothing during a jump or a flight.
    /// </summary>
    public void StartTeasing()
    {
        if (IsUninterruptible) return;
        donut.ThrowAway();
        Restart(ref behaviour, teasing.TeaseOtherRunner(CurrentWalkSpeed));
    }

    /// <summary>Locks up the character. Called when the door of the jail cell closes.</summary>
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
    /// Makes the character run out of the way. Called when the police car starts. Does not affect characters in a chase, who already avoid
    /// the car.
    /// </summary>
    public void AvoidPoliceCar()
    {
        if (!this.IsFree() || IsInChase || IsUninterruptible) return;
        StandUp();
        Restart(ref behaviour, GetOutOfTheWay());
    }

    /// <summary>Throws the character through the air to a position. Called when the police car has hit the character.</summary>
    public void FlyAway(Vector3 landingPosition)
    {
        donut.ThrowAway();
        dragGeneration.Cancel();
        if (touchEventData is { } pointer) OnPointerUp(pointer);
        Restart(ref behaviour, FlyTo(landingPosition));
    }

    /// <summary>
    /// Resumes the character's behaviour when the player returns to the sub-scene. If the character was in mid-air, moves it to the ground.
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

    /// <summary>
    /// Reacts to a tap: the character changes the direction of a chase, takes a bite of the doughnut, or rattles the door of the jail cell.
    /// </summary>
    public override void OnTap(PointerEvent eventData)
    {
        if (IsUninterruptible) return;
        base.OnTap(eventData);
        // Starts the rattling again, because the press has stopped the current action.
        if (IsStandingInCell) Restart(ref behaviour, this.RattlePeriodically());
        else if (AreBothFree) StartNextChase();
        else if (!donut.IsPresent) ResumeBehaviour();
        else if (IsIdle()) donut.StartEating();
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
        if (BelongsInJail && !isInAir && !this.IsOnPeg() && !IsClumsyTap(eventData)) jail.PushIn(this);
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

    /// <summary>Makes the character run as part of a chase.</summary>
    /// <param name="delay">Delay before the run starts, in seconds.</param>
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

    /// <summary>Starts the chase between the robber and the officer. Called when both are free.</summary>
    protected abstract void StartNextChase();

    /// <summary>Resumes the character's behaviour: starts the action that matches the current situation.</summary>
    protected virtual void ResumeBehaviour()
    {
        if (this.IsHeld() || IsUninterruptible || IsStandingInCell) return;
        if (this.IsFree() && policeCar.IsThreat) AvoidPoliceCar();
        else if (AreBothFree) StartNextChase();
        else StartTeasing();
    }

    /// <summary>Plays the character's teasing animation and sound.</summary>
    internal abstract void ShowTease();

    /// <summary>Coroutine for the idle behaviour of a character who has finished teasing the others and whom nobody can chase.</summary>
    internal abstract IEnumerator<Wait> RelaxAlone();

    /// <summary>Returns how long the character waits after it has teased the player, in seconds.</summary>
    /// <param name="teaseCount">How often the character has teased the player before.</param>
    internal virtual float GetPauseAfterTeases(int teaseCount) => HasTeasedEnough ? MinPause : GameRandom.Range(MinPause, MaxPause);

    /// <summary>Returns the direction in which the character runs in this frame. It does not have to be normalised.</summary>
    protected abstract Vector3 FindDirection();

    /// <summary>Called after each frame in which the character runs. Does nothing by default.</summary>
    protected virtual void HandleChaseStep() { }

    /// <summary>Called when the character stops running. Does nothing by default.</summary>
    protected virtual void HandleChaseEnded() { }

    /// <summary>Makes the character stand up and look ahead.</summary>
    void StandUp()
    {
        ResetNeckRotations();
        LookAround();
        Transform.Position = Transform.Position with { Y = floorLevel };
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

    /// <summary>Makes the character return to <see cref="HomePosition"/>.</summary>
    /// <param name="maxDistance">Distance at which the character counts as having arrived, in units.</param>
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
