namespace Mobbi.OnTheRoad;

/// <summary>
/// A long drive. The child leads the car, turns the radio up to go faster, and looks out for the animals on the bingo card. After a while a
/// stop comes along, where the family get out; as soon as everybody sits in the car again, the drive goes on.
/// </summary>
public sealed class RoadtripSceneController : AbstractSceneController<RoadtripSceneController>
{
    /// <summary>How near a station must come before the car turns in, and before the road slows down.⧉3</summary>
    const float TurnInDistance = 11;
    const float BrakingDistance = 3;
    const float Arrived = .03f;

    const float ParkingTime = 2.8f;
    const float PullOutTime1 = .9f;
    const float PullOutTime2 = 1.4f;
    const float LaneTime = 1.8f;
    const float CardTime = 2.8f;

    /// <summary>Seconds on the road before the next stop is due.</summary>
    public float drivingTime = 30;

    /// <summary>Slower than this the road stands still. The radio says how much faster than the base speed it may go.⧉2</summary>
    public float minSpeed = .1f;
    public float baseSpeed = .5f;

    public List<RoadCar> cars = [];
    public List<RoadNpcCar> npcs = [];
    public List<RoadBackground> backgrounds = [];

    public RoadBingo bingo = null!;
    public CelebrationConfetti celebration = null!;
    public RoadRadio radio = null!;

    /// <summary>Card and radio.</summary>
    public UiRoot overlay = null!;

    /// <summary>Where a station comes to a halt; only the x counts.</summary>
    public Transform stopLine = null!;

    /// <summary>Goes to where a lane was tapped.</summary>
    public Transform laneTarget = null!;

    public RenderTexturePhotoEffect album = null!;
    public RoadSplatter splatter = null!;
    public LightingZone stage = null!;

    Coroutine? trip;
    RoadNpcCar npc = null!;
    Transform? carsParent;
    float panSpeed;
    float maxSpeed;
    float adjSpeed;
    float lastStationX;

    public enum Phase
    {
        /// <summary>The child is elsewhere.</summary>
        Inactive,

        Driving,

        /// <summary>The next stop is shown as soon as its stretch of road comes round.</summary>
        StationRequested,

        StationInSight,
        PullingIn,
        Parked,
        PullingOut,
    }

    public Phase CurrentPhase { get; private set; }

    public RoadCar Car { get; private set; } = null!;

    public RoadBackground Background { get; private set; } = null!;

    public RoadStation Station => Background.station;

    float DistanceToStopLine => Station.Transform.Position.X - stopLine.Position.X;

    /// <summary>Whoever is in sight calls; at a stop it is the car that would like to go on.</summary>
    public override void HandleTimeOut()
    {
        if (CurrentPhase == Phase.Parked)
        {
            Car.Honk(SFX.or_car_horn_02);
            Station.activeStop?.foodStand?.SellerGreets();
            return;
        }
        if (Background.animals.FindAll(IsInSight).RandomElement() is not { } animal) return;
        animal.Signal();
        animal.Call();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        var lanes = Background.lanes;
        Car.SetBounds(float.NegativeInfinity, float.PositiveInfinity, lanes[^1].Position.Z, lanes[0].Position.Z);
        TuneRadio(1, "RadioSelectDown");
        Restart(ref trip, RunTrip());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        trip?.Stop();
        StopCoroutines();
        CurrentPhase = Phase.Inactive;
        panSpeed = 0;
        Car.ComeToStop();
        Car.StopWheels();
        Background.IsActive = false;
        Car.IsActive = false;
        Car.OnCollisionStop -= HandleCarCollisionStop;
        Car.Transform.Parent = carsParent;
        foreach (var owner in Car.owners) owner.OnDragEnd -= HandleFigDragEnd;
        Station.ResetStation();
        album.ClearPhotos();
        Sound.Playlist().Stop(.5f);
        Sound.Stop(Background.ambience);
        overlay.Object.IsActive = false;
    }

    public void DialRadioUp() => TuneRadio(radio.DialUp(), "RadioSelectUp");

    public void DialRadioDown() => TuneRadio(radio.DialDown(), "RadioSelectDown");

    protected override void Prepare()
    {
        SetupBackground(Chance.Pick(backgrounds));
        SetupCar(Chance.Pick(cars));
        ChooseNpc();
        bingo.ResetCard();
        foreach (var animal in Background.animals) animal.ChangeAnimal();
        CurrentPhase = Phase.Driving;
        panSpeed = baseSpeed;
        maxSpeed = baseSpeed;
        adjSpeed = 1;
        overlay.Object.IsActive = true;
    }

    protected override void OnStarted()
    {
        carsParent = cars[0].Transform.Parent;
        foreach (var other in npcs) other.OnShouldCrossScreen += HandleNpcShouldCrossScreen;
        foreach (var lane in backgrounds[0].lanes) lane.Require<RoadLane>().OnTap += HandleTouchLane;
        bingo.OnDab += HandleBingoDab;
        radio.up.Clicked += DialRadioUp;
        radio.down.Clicked += DialRadioDown;
        overlay.Object.IsActive = false;
        base.OnStarted();
    }

    protected override void OnUpdate()
    {
        if (CurrentPhase == Phase.Inactive) return;
        if (CurrentPhase == Phase.PullingIn && DistanceToStopLine < BrakingDistance)
            // As a car brakes: the last bit takes longest, and it never overruns the line.
            panSpeed = DistanceToStopLine <= Arrived
                ? 0 : MathF.Min(panSpeed, MathF.Max(maxSpeed * MathF.Sqrt(DistanceToStopLine / BrakingDistance), .06f));
        else if (CurrentPhase != Phase.Parked)
        {
            panSpeed = MathF.Min(panSpeed * adjSpeed, maxSpeed);
            if (panSpeed < minSpeed) panSpeed = 0;
        }
        Background.SetSpeed(panSpeed);

        float x = Station.Transform.Position.X;
        if (x > lastStationX)
        {
            // Its stretch of road has just been laid again, far to the right.
            Station.Hide();
            if (CurrentPhase == Phase.StationRequested)
            {
                Station.Show();
                CurrentPhase = Phase.StationInSight;
            }
        }
        lastStationX = x;
        Car.UpdatePosition();
    }

    IEnumerator<Wait> RunTrip()
    {
        bool isThere = false;
        Car.StartUp();
        Car.Begin(() => isThere = true);
        yield return Wait.Until(() => isThere);
        Sound.PlayIfIdle(SFX.or_car_horn_01, Car.Transform);
        for (int i = 0; i < Car.owners.Count; i++)
        {
            var owner = Car.owners[i];
            After(.6f * (i + 1), () => owner.WaveAt(null));
        }
        while (true)
        {
            yield return Wait.Seconds(drivingTime);
            Station.ResetStation();
            Station.SetupStop();
            // Nobody can be put where the last stop was.
            foreach (var owner in Car.owners)
            {
                owner.ClearAttachPoints();
                Car.RegisterFig(owner);
            }
            CurrentPhase = Phase.StationRequested;
            adjSpeed = 1;
            yield return Wait.Until(() => CurrentPhase == Phase.StationInSight && DistanceToStopLine < TurnInDistance);
            yield return Wait.For(PullIn());
            // Whoever still hangs from a finger over a seat has not sat down.
            yield return Wait.Until(() => Car.IsFull() && !Car.owners.Exists(static owner => owner.IsDragging));
            yield return Wait.For(PullOut());
        }
    }

    IEnumerator<Wait> PullIn()
    {
        CurrentPhase = Phase.PullingIn;
        CancelTimeout();
        Car.ComeToStop();
        npc.LeaveScreen();
        // From here on it goes along with the station.
        Car.Transform.SetParent(Station.Transform, keepWorld: true);
        Car.DriveTo(Station.parkingSpot, ParkingTime);
        yield return Wait.While(() => Car.IsAutoDriving);
        Car.StopWheels();
        yield return Wait.Until(() => panSpeed == 0);
        CurrentPhase = Phase.Parked;
        var spots = (Transform[])[Station.startSpotDriver, Station.startSpotPassenger];
        for (int i = 0; i < Car.owners.Count; i++)
        {
            if (i > 0) yield return Wait.Seconds(.3f);
            Station.RegisterVisitor(Car.owners[i]);
            Car.RemoveFig(Car.owners[i], spots[i]);
        }
        Station.Arrive();
        ResetTimeout();
        yield return Wait.While(Car.IsFull);
    }

    IEnumerator<Wait> PullOut()
    {
        CurrentPhase = Phase.PullingOut;
        Station.ResetStation();
        Car.StartUp();
        Sound.PlayIfIdle(SFX.or_car_engine_rev_01, Car.Transform);
        panSpeed = 0;
        Car.DriveTo(Station.pullOutSpot1, PullOutTime1, clampToRoad: true);
        yield return Wait.While(() => Car.IsAutoDriving);
        Sound.PlayIfIdle(SFX.or_car_engine_rev_02, Car.Transform);
        panSpeed = baseSpeed;
        adjSpeed = 1.01f;
        Car.wheels.SetRelativeTransform(Background.relativeParallaxRef);
        Car.Transform.SetParent(carsParent, keepWorld: true);
        Car.DriveTo(Car.drivingPoint, PullOutTime2);
        yield return Wait.While(() => Car.IsAutoDriving);
        Car.Go();
        CurrentPhase = Phase.Driving;
        npc.Enable(true);
        ResetTimeout();
    }

    void SetupBackground(RoadBackground chosen)
    {
        Background = chosen;
        foreach (var other in backgrounds) other.Object.IsActive = other == chosen;
        stage.Lighting = chosen.lighting;
        bingo.SetAnimals(chosen.animals);
        Station.ResetStation();
        Station.Hide();
        chosen.IsActive = true;
        Sound.PlayIfIdle(chosen.ambience, chosen.Transform);
        lastStationX = float.PositiveInfinity;
    }

    void SetupCar(RoadCar chosen)
    {
        Car = chosen;
        foreach (var car in cars)
        {
            car.Object.IsActive = car == chosen;
            foreach (var owner in car.owners)
            {
                foreach (var prop in owner.HeldProps) (prop as BaseProp)?.Object.Destroy();
                // Nobody of the last visit keeps a place at a stop.
                owner.Rest();
                owner.Object.IsActive = car == chosen;
            }
        }
        foreach (var other in npcs) other.Enable(false);
        chosen.Setup(Background.relativeParallaxRef);
        foreach (var owner in chosen.owners)
        {
            owner.ClearAttachPoints();
            owner.ShouldAllowPropHolding = false;
            chosen.RegisterFig(owner);
            chosen.AddFig(owner);
            owner.OnDragEnd += HandleFigDragEnd;
        }
        chosen.OnCollisionStop += HandleCarCollisionStop;
        chosen.IsActive = true;
    }

    void ChooseNpc()
    {
        npc = Chance.Pick(Car.peers);
        foreach (var peer in Car.peers) peer.Enable(peer == npc);
    }

    void TuneRadio(int newStation, string radioEvent)
    {
        radio.SetStation(newStation);
        Car.SetGear(newStation);
        maxSpeed = Car.GearSpeed * baseSpeed;
        adjSpeed = 1.5f;
        if (BackgroundMusic.IsAllowed) Sound.Fire(radioEvent, Transform);
        ResetTimeout();
    }

    void HandleTouchLane(PointerEvent pointer)
    {
        if (CurrentPhase == Phase.Inactive || Car.IsStopped) return;
        if (GeometryClasses.FindPlaneAndRayIntersectionPoint(new(Vector3.UnitY, 0),
            Camera.For(this).RayThrough(pointer.Position)) is not { } point) return;
        laneTarget.Position = point;
        Car.DriveTo(laneTarget, LaneTime, clampToRoad: true);
        ResetTimeout();
    }

    void HandleNpcShouldCrossScreen(RoadNpcCar car)
    {
        if (car == npc) car.DoNotCross = panSpeed <= 0 || CurrentPhase is not (Phase.Driving or Phase.StationRequested);
    }

    void HandleCarCollisionStop(RoadObstacle obstacle)
    {
        if (obstacle.Get<RoadNpcCar>() is not { } other) return;
        foreach (string sound in (string[])[SFX.or_car_horn_01, SFX.or_car_horn_02, SFX.or_car_engine_rev_01])
            Sound.PlayIfIdle(sound, Car.Transform);
        foreach (var owner in Car.owners) owner.Fret();
        other.LeaveScreen(ChooseNpc, fallsBack: other.Transform.Position.X < Car.Transform.Position.X);
    }

    /// <summary>Whoever sits in the car again takes nothing along.</summary>
    void HandleFigDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable is not RoadFig figure || !Car.HasOccupant(figure)) return;
        figure.AddToCar();
        figure.ShouldAllowPropHolding = false;
        Sound.PlayIfIdle(SFX.default_door_close, Car.Transform);
        figure.WhenIdle(figure.ThrowHeldItems);
        ResetTimeout();
    }

    void HandleBingoDab(RoadAnimal animal)
    {
        Sound.PlayIfIdle(SFX.dd_mini_success);
        ResetTimeout();
        if (!bingo.Bingo()) return;
        After(.6f, () =>
        {
            Sound.PlayIfIdle(SFX.default_kids_cheer);
            Sound.PlayIfIdle(SFX.default_fireworks_mixed);
            celebration.RevealConfetti();
            foreach (var owner in Car.owners) owner.Celebrate();
            After(CardTime, bingo.ResetCard);
        });
    }

    /// <summary>It is in the picture, and not behind the car.</summary>
    bool IsInSight(RoadAnimal animal) => animal.Object.IsActiveInHierarchy && Camera.For(this).IsInView(animal.Transform.Position, 2)
        && MathF.Abs(animal.Transform.Position.X - Car.Transform.Position.X) > 2.5f;
}
