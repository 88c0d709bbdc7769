namespace Mobbi.NumberTrain;

/// <summary>
/// Kid who travels on the train and gets off at the stations. Riders react to what the player does, bring back wrong number bricks
/// (<see cref="BrickCarrying"/>), and can hold party props (<see cref="HeldProps"/>). A touch interrupts the current task.
/// </summary>
public sealed class TrainKid : HumanBrick, ITrainFigure
{
    /// <summary>Minimum interval between spoken greetings, in seconds. Shared by all riders.</summary>
    const float HelloPause = 1;

    /// <summary>Maximum height above the floor for a rider to count as standing on it, in units.</summary>
    const float MaxStandingHeight = .05f;

    /// <summary>Time that the camera takes to settle after the train has arrived, in seconds.</summary>
    public const float CameraRestDelay = 2;

    /// <summary>Style for turning immediately and without hops.</summary>
    static readonly TurnStyle quickTurn = new(MinAngle: 10, Delay: 0, Hops: false);

    /// <summary>Game time of the last spoken greeting, in seconds. Shared by all riders.</summary>
    static double timeOfLastHelloClip = double.NegativeInfinity;

    /// <summary>Parent for a prop or brick that the rider is holding in both hands.</summary>
    public Transform pickUpBrickParent = null!;

    public Transform balloonParentRightHand = null!;
    public Transform balloonParentLeftHand = null!;

    /// <summary>Crumbs that fly off while the rider is eating a cake.</summary>
    public EatingParticles donutParticles = null!;

    public SoundClip marvelClip = null!;
    public SoundClip fartClip = null!;

    public SoundClip[] successClips = [];
    public SoundClip[] failClips = [];
    public SoundClip[] o_ohClips = [];
    public SoundClip[] frustratedClips = [];
    public SoundClip[] oofClips = [];
    public SoundClip[] yumyumCLips = [];
    public SoundClip[] burpClips = [];

    readonly StationGreeting greeting;

    readonly Amazement amazement;

    float initZPos;

    static TrainKid() => World.Ended += () => timeOfLastHelloClip = double.NegativeInfinity;

    public TrainKid()
    {
        HeldProps = new(this);
        BrickCarrying = new(this);
        BuildingDemonstration = new(this);
        greeting = new(this);
        amazement = new(this);
    }

    /// <summary>Party props in the rider's hands.</summary>
    public HeldProps HeldProps { get; }

    public BrickCarrying BrickCarrying { get; }

    public BuildingDemonstration BuildingDemonstration { get; }

    /// <summary>Whether the rider responds to touches.</summary>
    public bool Interactable
    {
        get => this.Require<Collider>().IsEnabled;
        set => this.Require<Collider>().IsEnabled = value;
    }

    internal bool IsAboveFloor => Transform.Position.Y > floorLevel + MaxStandingHeight;

    static Train Train => Train.Instance;

    bool IsOnFloor => SnapPeg is null && !isInAir;

    /// <summary>Whether the rider is standing on the floor and not being dragged.</summary>
    internal bool IsFree => IsOnFloor && !isDragged;

    /// <summary>Cargo box seat that the rider is sitting on, or null.</summary>
    CabinSnapPeg? CabinSeat => SnapPeg as CabinSnapPeg;

    // Whether the rider can react to the player's actions. False in mid-air, during a drag, off the screen, and while the rider brings a
    // number brick back.
    bool CanReact => !isInAir && !isDragged && !BrickCarrying.IsUnloadingBrick && IsVisible;

    /// <summary>Current velocity of the rider, in units per second.</summary>
    internal Vector3 RiderVelocity => bodyVelocity;

    /// <summary>Whether a screen position is close enough to the rider to hit the rider or a held object.</summary>
    /// <param name="pixel">Screen position, in pixels.</param>
    public bool ContainsScreenPoint(Vector2 pixel)
    {
        const float ChestHeight = .6f;
        const float MaxDistance = .13f;
        var chest = Camera.GetCameraOf(this).ToScreen(Transform.Position.Add(y: ChestHeight)).AsVector2();
        return Vector2.Distance(chest, pixel) < MaxDistance * Screen.Height;
    }

    /// <summary>Whether the rider is sitting on the engine, or on a carriage that the target station uses.</summary>
    public bool IsConnectedToTrain()
    {
        if (SnapPeg is not { } seat) return false;
        return Train.IsOnEngine(seat)
            || Train.CarriageBricks.Take(Train.TargetStation.noOfCarriages).Any(brick => brick.snapPegsForHuman.Contains(seat));
    }

    /// <summary>Teleports the rider onto a seat.</summary>
    public void RideOn(BaseSnapPeg seat)
    {
        StopTask();
        SitOn(seat);
        if (SnapPeg == seat) BrickBuilding.Instance.AnchorBrick(this);
    }

    /// <summary>Moves the rider off-screen until the train next arrives at a station.</summary>
    public void Hide()
    {
        StopTask();
        jumpOff?.Stop();
        LeaveSeat();
        SetSitPoseActive(false);
        BrickBuilding.Instance.ReleaseBrick(this);
        Transform.SetPose(OffscreenStorage.GetPosition(this), Angle.LookRotation(-Vector3.UnitZ));
        IsInAir = false;
    }

    /// <summary>
    /// Called when the train arrives at a station. Riders on carriages jump off, riders who are too far away walk in, and all others wave.
    /// </summary>
    public void TrainArrivedAtStation(TrainStation station) => greeting.HandleArrival(station);

    /// <summary>
    /// Called when the train returns to a station after a short absence. An off-screen rider walks in once the camera has settled.
    /// </summary>
    public void HandleTrainReturned(TrainStation station) => greeting.HandleReturn(station);

    void ITrainFigure.JumpOffTrain() => JumpOff();

    /// <summary>Makes the rider jump off a carriage. Has no effect if the rider is on the engine.</summary>
    public void JumpOffCarriage()
    {
        if (!IsConnectedToTrain() || Train.IsOnEngine(SnapPeg)) return;
        StopTask();
        JumpOff();
    }

    /// <summary>Makes the rider wave goodbye. Called when the train leaves a station.</summary>
    public void TrainDepartedStation() => greeting.HandleDeparture();

    /// <summary>Makes the rider wave at a target. If several riders wave at once, only one of them says hello.</summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, timeOut: 3, overrideCurrent: true);
        SetTriggerBriefly("Wave", resetAfter: .2f);
        if (!IsVisible || Time.Now - timeOfLastHelloClip <= HelloPause) return;
        timeOfLastHelloClip = Time.Now;
        PlayOnce(hiClip);
    }

    /// <summary>Makes the rider cheer. Called when the player has put a brick in the right place.</summary>
    public void CorrectDrop()
    {
        if (!CanReact) return;
        animator.SetTrigger("Happy");
        Say(successClips);
    }

    /// <summary>
    /// Makes the rider look disappointed, or bring back a wrong number brick. Called when the player has put a brick in the wrong place.
    /// </summary>
    /// <param name="numberBrick">Wrong number brick to bring back, or null for any other brick.</param>
    public void IncorrectDrop(NumberBrick? numberBrick)
    {
        if (!CanReact) return;
        if (numberBrick is not null && SnapPeg is null && Train.TargetStation is NumbersStation)
        {
            BrickCarrying.PanicAndUnloadNumberBrick(numberBrick);
            return;
        }
        SetTriggerBriefly("NegativeReact", resetAfter: .25f);
        Say(failClips);
    }

    /// <summary>Makes the rider cheer twice.</summary>
    public void Celebration() => RunCoroutine(CheerTwice());

    /// <summary>Makes the rider look at a target, and then react with amazement.</summary>
    public void MarvelAt(Transform target) => amazement.MarvelAt(target);

    /// <summary>Makes the rider look at the player in amazement.</summary>
    public void Marvel() => amazement.Marvel();

    /// <summary>Sets the Z coordinate of the rider on the ground and of the rider's drag plane.</summary>
    public void OverrideZDragPos(float z)
    {
        zPos = z;
        draggingPlane = GetDraggingPlane();
    }

    /// <summary>Undoes <see cref="OverrideZDragPos"/>, and restores the initial Z coordinate.</summary>
    public void ResetZDragPos() => OverrideZDragPos(initZPos);

    /// <summary>Turns the rider to face the player without delay.</summary>
    public void QuickTurnToCamera() => Motions.TurnTo(Camera.GetCameraOf(this).Transform.Position, style: quickTurn);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopTask();
    }

    /// <summary>Called when the player releases the rider. An airborne rider falls, or floats if holding two balloons.</summary>
    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (isDragged || SnapPeg is not null) return;
        if (!IsAboveFloor)
        {
            HeldProps.FloatWithTwoBalloons();
            return;
        }
        jumpOff?.Stop();
        Drop();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        var cabin = CabinSeat?.cabin;
        base.OnBeginDrag(eventData);
        cabin?.Open();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        ResumeUnloading();
        base.DragEnd(eventData);
        if (!isInAir) HeldProps.FloatWithTwoBalloons();
        if (IsOnFloor && HeldProps.CelebPropInHands is not null) QuickTurnToCamera();
        CabinSeat?.cabin.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        CabinSeat?.HandleTapOnFigure();
        ResumeUnloading();
    }

    // Makes the rider bring back a wrong number brick after a touch, which interrupts the current task.
    void ResumeUnloading()
    {
        if (Train.CurrentStation is NumbersStation && IsOnFloor) BrickCarrying.CheckForBricksToUnload();
    }

    /// <summary>Makes the rider fall. One balloon slows the fall, and two keep the rider airborne.</summary>
    public override void Drop()
    {
        if (!HeldProps.TryFallWithBalloons()) base.Drop();
    }

    public override void Land()
    {
        if (Train.CurrentStation is NumbersStation) BrickCarrying.CheckForBricksToUnload();
        if (!BrickCarrying.IsUnloadingBrick) base.Land();
    }

    /// <summary>Plays a random voice clip from an array. Has no effect if the array is empty.</summary>
    internal void Say(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(GameRandom.Pick(clips));
    }

    internal void Say(SoundClip? clip) => PlayOnce(clip);

    // Plays the rider's footsteps, except while the rider is off the screen.
    protected override void HandleFootStepAudio()
    {
        if (IsVisible) base.HandleFootStepAudio();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        initZPos = zPos;
        HeldProps.SubscribeToEvents();
        BrickCarrying.SubscribeToEvents();
        BuildingDemonstration.SubscribeToEvents();
    }

    IEnumerator<Wait> CheerTwice()
    {
        const int CheerCount = 2;
        const float CheerSeconds = 2;
        for (int i = 0; i < CheerCount && CanReact; i++)
        {
            CorrectDrop();
            yield return Wait.Seconds(CheerSeconds);
        }
    }
}
