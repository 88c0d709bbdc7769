namespace Mobbi.NumberTrain;

/// <summary>
/// A child who rides along, gets off at stations, cheers and grumbles, carries wrong numbers back and holds whatever he is given. A touch
/// ends what he is just about.
/// </summary>
public sealed class TrainKid : HumanBrick
{
    /// <summary>Seconds without another "hi", whoever says it.</summary>
    const float HelloPause = 1;

    /// <summary>How far beside a station somebody stands, and how much further for each carriage beyond the first.⧉2</summary>
    const float StationOffset = 3.18f;
    const float OffsetPerCarriage = 1.05f;

    /// <summary>And how far from whoever comes from the same side.</summary>
    const float KidSpacing = .75f;

    /// <summary>Nearer than this to the edge of the picture he is not all there.</summary>
    const float EdgeMargin = .4f;

    /// <summary>Seconds after an arrival.</summary>
    public const float CameraRestDelay = 2;

    /// <summary>Nearer to the viewer than this they come from the left.</summary>
    const float LeftEntryDepth = -1.5f;

    static readonly TurnStyle quickTurn = new(MinAngle: 10, Delay: 0, Hops: false);

    static double timeOfLastHelloClip = double.NegativeInfinity;

    /// <summary>Between the hands, and in each.⧉3</summary>
    public Transform pickUpBrickParent = null!;
    public Transform balloonParentRightHand = null!;
    public Transform balloonParentLeftHand = null!;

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

    Coroutine? marvelling;
    float initZPos;

    static TrainKid() => World.Ended += () => timeOfLastHelloClip = double.NegativeInfinity;

    public TrainKid()
    {
        Hands = new(this);
        Tasks = new(this);
    }

    /// <summary>What he holds, and what he does with it.</summary>
    public PropHands Hands { get; }

    /// <summary>What he does of his own accord.</summary>
    public BrickTasks Tasks { get; }

    /// <summary>Whether a finger finds him.</summary>
    public bool Interactable
    {
        get => this.Require<Collider>().IsEnabled;
        set => this.Require<Collider>().IsEnabled = value;
    }

    static Train Train => Train.Instance;

    int Side => zPos < LeftEntryDepth ? -1 : 1;

    // Nobody cheers in mid-air or with his hands full.
    bool CanReact => !isInAir && !isDragged && !Tasks.IsUnloadingBrick && IsVisible;

    /// <summary>Whether he is seen right there, or what he carries.</summary>
    public bool IsAt(Vector2 pixel)
    {
        const float Chest = .6f, Near = .13f;
        return Vector2.Distance(Camera.For(this).ToScreen(Transform.Position.Add(y: Chest)).AsVector2(), pixel) < Near * Screen.Height;
    }

    /// <summary>He sits on the train, and not on a carriage that is not there.</summary>
    public bool IsConnectedToTrain() => SnapPeg is { } seat && (Train.animalSnapPegsOnTrainEngine.Contains(seat)
        || Train.CarriageBricks.Take(Train.TargetStation.noOfCarriages).Any(brick => brick.snapPegsForHuman.Contains(seat)));

    /// <summary>Takes a seat at once, and goes along with it.</summary>
    public void RideOn(BaseSnapPeg seat)
    {
        StopTask();
        SitOn(seat);
        if (SnapPeg == seat) BrickBuilding.Instance.AnchorBrick(this);
    }

    /// <summary>Waits where nobody sees him, until he walks in at a station.</summary>
    public void Hide()
    {
        StopTask();
        hopOff?.Stop();
        LeaveSeat();
        SetSitPoseActive(false);
        BrickBuilding.Instance.ReleaseBrick(this);
        Transform.SetPose(OffscreenStorage.PositionFor(this), Angle.LookRotation(-Vector3.UnitZ));
        IsInAir = false;
    }

    /// <summary>Whoever sits on a carriage hops off, who is not there walks in, and the others wave.</summary>
    public void TrainArrivedAtStation(TrainStation station)
    {
        bool wasOnGround = SnapPeg is null;
        ClearTheWay();
        if (SnapPeg is null && !isDragged && !isInAir && (!IsVisible || !StandsWell(station)))
            Do(task => GreetUserAtStation(task, station));
        // Who hops off waves when he is down.
        else if (SnapPeg is not null || wasOnGround) WaveAt(Camera.For(this).Transform);
    }

    /// <summary>
    /// It was only away for a moment. Who was just walking in when it left, or was carried off with it, would not be in the picture: he
    /// comes as soon as the camera rests.
    /// </summary>
    public void TrainCameBack(TrainStation station) => After(CameraRestDelay, () =>
    {
        if (Train.CurrentStation != station || SnapPeg is not null || isDragged || isInAir || IsBusy) return;
        if (!Camera.For(this).IsInView(Transform.Position, EdgeMargin)) Do(task => GreetUserAtStation(task, station));
    });

    /// <summary>Hops off a carriage. The engine is a place for good.</summary>
    public void ClearTheWay()
    {
        if (!IsConnectedToTrain() || Train.animalSnapPegsOnTrainEngine.Contains(SnapPeg!)) return;
        StopTask();
        JumpOff();
    }

    public void TrainDepartedStation()
    {
        if (SnapPeg is not null) Trigger("Wave", .5f);
        else if (!isInAir && !isDragged) Do(WaveGoodbye);
    }

    /// <summary>When several wave, one "hi" is enough.</summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, 3, true);
        Trigger("Wave", .2f);
        if (!IsVisible || Time.Now - timeOfLastHelloClip <= HelloPause) return;
        timeOfLastHelloClip = Time.Now;
        PlayOnce(hiClip);
    }

    public void CorrectDrop()
    {
        if (!CanReact) return;
        animator.SetTrigger("Happy");
        Say(successClips);
    }

    /// <param name="numberBrick">One on the wrong peg; somebody on the ground may bring it back.</param>
    public void IncorrectDrop(NumberBrick? numberBrick)
    {
        if (!CanReact) return;
        if (SnapPeg is null && numberBrick is not null && Train.TargetStation is NumbersStation) Tasks.FreakAndUnload(numberBrick);
        else
        {
            Trigger("NegativeReact", .25f);
            Say(failClips);
        }
    }

    /// <summary>Cheers twice, for a party.</summary>
    public void Celebration() => Run(CheerTwice());

    /// <summary>Looks at something for a while, and then cannot believe it.</summary>
    public void MarvelAt(Transform target)
    {
        SetTemporaryObjectOfInterest(target, 1.5f, true);
        After(ref marvelling, 1.5f, Marvel);
    }

    public void Marvel()
    {
        marvelling?.Stop();
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 3.5f, true);
        ExpressionChange(HumanExpression.Surprised, 2.5f);
        if (IsVisible) PlayOnce(marvelClip);
        After(1.5f, BlinkEyes);
    }

    public void OverrideZDragPos(float z)
    {
        zPos = z;
        draggingPlane = GetDraggingPlane();
    }

    public void ResetZDragPos() => OverrideZDragPos(initZPos);

    public void QuickTurnToCamera() => Motions.TurnTo(Camera.For(this).Transform.Position, style: quickTurn);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopTask();
    }

    /// <summary>Touched in mid-air, he falls on, or floats on.</summary>
    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (isDragged || SnapPeg is not null) return;
        if (Transform.Position.Y <= floorLevel + .05f)
        {
            Hands.FloatIfLifted();
            return;
        }
        hopOff?.Stop();
        Drop();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        var cabin = (SnapPeg as CabinSnapPeg)?.cabin;
        base.OnBeginDrag(eventData);
        cabin?.Open();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (Train.CurrentStation is NumbersStation && SnapPeg is null && !isInAir) Tasks.CheckForBricksToUnload();
        base.DragEnd(eventData);
        if (!isInAir) Hands.FloatIfLifted();
        if (SnapPeg is null && !isInAir && Hands.CelebPropInHands is not null) QuickTurnToCamera();
        (SnapPeg as CabinSnapPeg)?.cabin.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        (SnapPeg as CabinSnapPeg)?.HandleTapOnSitter();
    }

    /// <summary>Two balloons carry him, one lets him down gently.</summary>
    public override void Drop()
    {
        if (!Hands.Fall()) base.Drop();
    }

    public override void Land()
    {
        if (Train.CurrentStation is NumbersStation) Tasks.CheckForBricksToUnload();
        if (!Tasks.IsUnloadingBrick) base.Land();
    }

    // The child has gone on.
    protected override void HandleFootStepAudio()
    {
        if (IsVisible) base.HandleFootStepAudio();
    }

    internal void Say(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(Chance.Pick(clips));
    }

    internal void Say(SoundClip? clip) => PlayOnce(clip);

    internal Vector3 BodySpeed => bodyVelocity;

    protected override void OnCreated()
    {
        base.OnCreated();
        initZPos = zPos;
        Hands.SubscribeToEvents();
        Tasks.SubscribeToEvents();
    }

    // A longer train would be hidden behind those who stood beside a shorter one. And the camera may be about to leave somebody behind.
    bool StandsWell(TrainStation station) => Transform.Position.Y < floorLevel + .05f &&
        MathF.Abs(MathF.Abs(Transform.Position.X - station.Transform.Position.X) - StationOffsetOf(station)) < OffsetPerCarriage / 2;

    // The second on one side stands beyond the first, and before a longer train, which leaves no room there.
    float StationOffsetOf(TrainStation station) => (StationOffset + OffsetPerCarriage * (station.noOfCarriages - 1)) * station.SpacingFactor
        + (station.noOfCarriages == 1 ? KidSpacing : -KidSpacing)
        * Train.trainKids.TakeWhile(kid => kid != this).Count(kid => kid.SnapPeg is null && kid.Side == Side);

    IEnumerator<Wait> GreetUserAtStation(CharacterTask task, TrainStation station)
    {
        var camera = Camera.For(this);
        var position = station.Transform.Position with { Z = zPos };
        if (!IsVisible) Transform.Position = Side < 0 ? camera.LeftEdge(position, .6f) : camera.RightEdge(position, .6f);
        yield return task.GoTo(position.Add(x: Side * StationOffsetOf(station)), walkMaxSpeed);
        SetTemporaryObjectOfInterest(camera.Transform, 3, true);
        yield return task.TurnTo(camera.Transform);
        yield return Wait.Seconds(.5f);
        WaveAt(camera.Transform);
        yield return Wait.Seconds(1);
        if (station is NumbersStation) Tasks.CheckForBricksToUnload();
    }

    IEnumerator<Wait> WaveGoodbye(CharacterTask task)
    {
        var funnel = Train.funnel.Transform;
        SetTemporaryObjectOfInterest(funnel, 3, true);
        yield return task.TurnTo(funnel);
        WaveAt(funnel);
    }

    IEnumerator<Wait> CheerTwice()
    {
        for (int i = 0; i < 2 && CanReact; i++)
        {
            CorrectDrop();
            yield return Wait.Seconds(2);
        }
    }
}
