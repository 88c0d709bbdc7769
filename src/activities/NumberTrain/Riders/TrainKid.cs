namespace Mobbi.NumberTrain;

/// <summary>
/// Component for a child who travels on the train and gets off at the stations. Riders react to the player's actions, bring wrong numbers
/// back (<see cref="BrickCarrying"/>), and can hold props at the party (<see cref="HeldProps"/>). A touch interrupts the current task.
/// </summary>
public sealed class TrainKid : HumanBrick, ITrainFigure
{
    /// <summary>Minimum interval between greetings, in seconds. Shared by all riders.</summary>
    const float HelloPause = 1;

    /// <summary>Maximum height above the floor at which a rider still counts as standing on it, in units.</summary>
    const float MaxStandingHeight = .05f;

    /// <summary>Time that the camera takes to come to rest after the train has arrived, in seconds.</summary>
    public const float CameraRestDelay = 2;

    /// <summary>Turning style for an immediate turn without hops.</summary>
    static readonly TurnStyle quickTurn = new(MinAngle: 10, Delay: 0, Hops: false);

    /// <summary>Game time at which a rider last said hello, in seconds. Shared by all riders.</summary>
    static double timeOfLastHelloClip = double.NegativeInfinity;

    /// <summary>Parent of a prop or brick that the rider holds in both hands.</summary>
    public Transform pickUpBrickParent = null!;

    public Transform balloonParentRightHand = null!;
    public Transform balloonParentLeftHand = null!;

    /// <summary>Particle effect for the crumbs of a cake that the rider eats.</summary>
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

    /// <summary>Manages the props in the rider's hands.</summary>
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

    /// <summary>Whether the rider stands on the floor, and is not being dragged.</summary>
    internal bool IsFree => IsOnFloor && !isDragged;

    /// <summary>Seat in a cargo box on which the rider sits, or null.</summary>
    CabinSnapPeg? CabinSeat => SnapPeg as CabinSnapPeg;

    // Whether the rider can react to the player's actions. False in mid-air, during a drag, off the screen, and while the rider brings a
    // number brick back.
    bool CanReact => !isInAir && !isDragged && !BrickCarrying.IsUnloadingBrick && IsVisible;

    /// <summary>Velocity of the rider's body, in units per second.</summary>
    internal Vector3 RiderVelocity => bodyVelocity;

    /// <summary>Whether a screen position in pixels hits the rider or an object that the rider carries.</summary>
    public bool ContainsScreenPoint(Vector2 pixel)
    {
        const float ChestHeight = .6f;
        const float MaxDistance = .13f;
        var chest = Camera.GetCameraOf(this).ToScreen(Transform.Position.Add(y: ChestHeight)).AsVector2();
        return Vector2.Distance(chest, pixel) < MaxDistance * Screen.Height;
    }

    /// <summary>Whether the rider sits on the engine, or on a carriage that is used at the target station.</summary>
    public bool IsConnectedToTrain()
    {
        if (SnapPeg is not { } seat) return false;
        return Train.IsOnEngine(seat)
            || Train.CarriageBricks.Take(Train.TargetStation.noOfCarriages).Any(brick => brick.snapPegsForHuman.Contains(seat));
    }

    /// <summary>Moves the rider to a seat on the train immediately.</summary>
    public void RideOn(BaseSnapPeg seat)
    {
        StopTask();
        SitOn(seat);
        if (SnapPeg == seat) BrickBuilding.Instance.AnchorBrick(this);
    }

    /// <summary>Moves the rider off the screen, until the next arrival at a station.</summary>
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
    /// Called when the train has arrived at a station. Riders on carriages jump off, riders who are too far away walk to their places, and
    /// all others wave.
    /// </summary>
    public void TrainArrivedAtStation(TrainStation station) => greeting.HandleArrival(station);

    /// <summary>
    /// Called when the train has returned to a station after a short absence: makes riders who are off the screen walk in as soon as the
    /// camera is at rest.
    /// </summary>
    public void HandleTrainReturned(TrainStation station) => greeting.HandleReturn(station);

    void ITrainFigure.JumpOffTrain() => JumpOff();

    /// <summary>Makes the rider jump off a carriage. Has no effect if the rider sits on the engine.</summary>
    public void JumpOffCarriage()
    {
        if (!IsConnectedToTrain() || Train.IsOnEngine(SnapPeg)) return;
        StopTask();
        JumpOff();
    }

    /// <summary>Called when the train leaves a station: makes the rider wave.</summary>
    public void TrainDepartedStation() => greeting.HandleDeparture();

    /// <summary>Makes the rider wave at a target. If several riders wave at the same time, only one of them says hello.</summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, timeOut: 3, overrideCurrent: true);
        SetTriggerBriefly("Wave", resetAfter: .2f);
        if (!IsVisible || Time.Now - timeOfLastHelloClip <= HelloPause) return;
        timeOfLastHelloClip = Time.Now;
        PlayOnce(hiClip);
    }

    /// <summary>Called when the player has put a brick in the right place: makes the rider cheer.</summary>
    public void CorrectDrop()
    {
        if (!CanReact) return;
        animator.SetTrigger("Happy");
        Say(successClips);
    }

    /// <summary>
    /// Called when the player has put a brick in a wrong place: makes the rider react disappointedly, or bring a wrong number brick back.
    /// </summary>
    /// <param name="numberBrick">Brick with a number that a rider can bring back, or null for any other brick.</param>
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

    /// <summary>Makes the rider cheer twice in a row.</summary>
    public void Celebration() => RunCoroutine(CheerTwice());

    /// <summary>Makes the rider look at a target, and look amazed after a moment.</summary>
    public void MarvelAt(Transform target) => amazement.MarvelAt(target);

    /// <summary>Makes the rider look towards the player with amazement.</summary>
    public void Marvel() => amazement.Marvel();

    /// <summary>Sets the z coordinate at which the rider is dragged and stands.</summary>
    public void OverrideZDragPos(float z)
    {
        zPos = z;
        draggingPlane = GetDraggingPlane();
    }

    /// <summary>Restores the initial z coordinate at which the rider is dragged and stands.</summary>
    public void ResetZDragPos() => OverrideZDragPos(initZPos);

    /// <summary>Turns the rider towards the player without delay.</summary>
    public void QuickTurnToCamera() => Motions.TurnTo(Camera.GetCameraOf(this).Transform.Position, style: quickTurn);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopTask();
    }

    /// <summary>Called when the player releases the rider. A rider who was touched in mid-air continues to fall or float.</summary>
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
        if (Train.CurrentStation is NumbersStation && IsOnFloor) BrickCarrying.CheckForBricksToUnload();
        base.DragEnd(eventData);
        if (!isInAir) HeldProps.FloatWithTwoBalloons();
        if (IsOnFloor && HeldProps.CelebPropInHands is not null) QuickTurnToCamera();
        CabinSeat?.cabin.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        CabinSeat?.HandleTapOnFigure();
    }

    /// <summary>Makes the rider fall. Balloons slow the fall or carry the rider.</summary>
    public override void Drop()
    {
        if (!HeldProps.TryFallWithBalloons()) base.Drop();
    }

    public override void Land()
    {
        if (Train.CurrentStation is NumbersStation) BrickCarrying.CheckForBricksToUnload();
        if (!BrickCarrying.IsUnloadingBrick) base.Land();
    }

    /// <summary>Plays a random one of the given clips in the rider's voice. Has no effect if there are none.</summary>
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
