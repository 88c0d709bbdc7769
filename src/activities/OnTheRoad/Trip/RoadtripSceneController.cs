namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the driving sub-scene. The player steers the car, selects its speed with the radio, and taps the animals on the bingo
/// card. From time to time, the car stops at a station. When all travellers are back in the car, the trip continues.
/// </summary>
public sealed class RoadtripSceneController : AbstractSceneController<RoadtripSceneController>
{
    /// <summary>Distance to the station's stop line at which the car begins to turn off the road, in units.</summary>
    const float TurnInDistance = 11;

    /// <summary>Distance between the station and the stop line at which the road begins to slow down, in units.</summary>
    const float BrakingDistance = 3;

    /// <summary>
    /// Distance from the stop line within which the station counts as having arrived, so that the road stops scrolling, in units.
    /// </summary>
    const float ArrivalDistance = .03f;

    /// <summary>Minimum speed multiplier of the scrolling road while the car pulls in at a station.</summary>
    const float MinBrakingSpeed = .06f;

    /// <summary>Duration of the car's drive to its parking place, in seconds.</summary>
    const float ParkingTime = 2.8f;

    /// <summary>Duration of the car's drive from its parking place onto the road, in seconds.</summary>
    const float PullOutTime1 = .9f;

    /// <summary>Duration of the car's drive from the edge of the road to its normal position, in seconds.</summary>
    const float PullOutTime2 = 1.4f;

    /// <summary>Time that the car takes to drive to a tapped point on the road, in seconds.</summary>
    const float LaneTime = 1.8f;

    /// <summary>How long a completed bingo card stays visible, in seconds.</summary>
    const float CompletedCardTime = 2.8f;

    /// <summary>Duration of the car's drive between two stops, in seconds.</summary>
    public float drivingTime = 30;

    /// <summary>Speed multiplier below which the road stops scrolling.</summary>
    public float minSpeed = .1f;

    /// <summary>Speed multiplier of the scrolling road for the first radio station.</summary>
    public float baseSpeed = .5f;

    /// <summary>Cars for the player, each with its own family. A random one is used on each visit.</summary>
    public List<RoadCar> cars = [];

    /// <summary>Other cars that can overtake the family's car.</summary>
    public List<RoadNpcCar> npcs = [];

    /// <summary>Landscapes along the road. A random one is used on each visit.</summary>
    public List<RoadBackground> backgrounds = [];

    public RoadBingo bingo = null!;
    public CelebrationConfetti celebration = null!;
    public RoadRadio radio = null!;

    /// <summary>Canvas with the bingo card and the radio.</summary>
    public UiRoot overlay = null!;

    /// <summary>Marker for the x coordinate at which the station stops.</summary>
    public Transform stopLine = null!;

    /// <summary>Target of the car, which is moved to the point on the road that the player taps.</summary>
    public Transform laneTarget = null!;

    /// <summary>Photo effect that shows the photos taken by the photographer.</summary>
    public RenderTexturePhotoEffect photoEffect = null!;

    public RoadSplatter splatter = null!;

    /// <summary>Lighting of the driving sub-scene.</summary>
    public LightingZone lightingZone = null!;

    Coroutine? trip;

    // Other car that can currently overtake the family's car.
    RoadNpcCar passingCar = null!;

    Transform? carsParent;

    // Current scrolling speed of the road.
    float panSpeed;

    /// <summary>Maximum speed multiplier of the scrolling road, which depends on the radio station.</summary>
    float maxSpeed;

    /// <summary>Growth factor per frame of the scrolling road's speed. 1 for a constant speed.</summary>
    float adjSpeed;

    // X coordinate of the station in the previous frame.
    float lastStationX;

    /// <summary>Phases of the road trip, such as driving or pulling in at a station.</summary>
    public enum Phase
    {
        /// <summary>Phase while the player is in another sub-scene.</summary>
        Inactive,

        Driving,

        /// <summary>Phase in which the next station is due, and appears as soon as its road tile is reused.</summary>
        StationRequested,

        /// <summary>Phase in which the station is visible and approaches.</summary>
        StationInSight,

        /// <summary>Phase in which the car drives to its parking place while the road slows down.</summary>
        PullingIn,

        Parked,

        /// <summary>Phase in which the car returns to the road.</summary>
        PullingOut,
    }

    public Phase CurrentPhase { get; private set; }

    /// <summary>Car that is used on the current trip.</summary>
    public RoadCar Car { get; private set; } = null!;

    /// <summary>Landscape of the current trip.</summary>
    public RoadBackground Background { get; private set; } = null!;

    public RoadStation Station => Background.station;

    float DistanceToStopLine => Station.Transform.Position.X - stopLine.Position.X;

    /// <summary>Shows the player a hint: a visible animal calls, or the parked car honks.</summary>
    public override void HandleTimeOut()
    {
        if (CurrentPhase == Phase.Parked)
        {
            Car.Honk(SFX.or_car_horn_02);
            Station.activeStop?.foodStand?.SellerGreets();
            return;
        }
        if (Background.animals.FindAll(IsInSight).RandomElement() is not { } animal) return;
        animal.PlaySignal();
        animal.PlayCall();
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
        photoEffect.ClearPhotos();
        Sound.GetPlaylist().Stop(fadeSeconds: .5f);
        Sound.Stop(Background.ambience);
        overlay.Object.IsActive = false;
    }

    /// <summary>Selects the next radio station, which makes the car faster.</summary>
    public void DialRadioUp() => TuneRadio(radio.DialUp(), "RadioSelectUp");

    /// <summary>Selects the previous radio station, which makes the car slower.</summary>
    public void DialRadioDown() => TuneRadio(radio.DialDown(), "RadioSelectDown");

    protected override void Prepare()
    {
        SetupBackground(GameRandom.Pick(backgrounds));
        SetupCar(GameRandom.Pick(cars));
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
        foreach (var npcCar in npcs) npcCar.OnShouldCrossScreen += HandleNpcShouldCrossScreen;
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
        UpdatePanSpeed();
        Background.SetSpeed(panSpeed);
        UpdateStationVisibility();
        Car.UpdatePosition();
    }

    void UpdatePanSpeed()
    {
        bool isBraking = CurrentPhase == Phase.PullingIn && DistanceToStopLine < BrakingDistance;
        if (isBraking)
        {
            Brake();
            return;
        }
        if (CurrentPhase == Phase.Parked) return;
        panSpeed = MathF.Min(panSpeed * adjSpeed, maxSpeed);
        if (panSpeed < minSpeed) panSpeed = 0;
    }

    // Slows the road down so that the station stops exactly at the stop line.
    void Brake()
    {
        if (DistanceToStopLine <= ArrivalDistance)
        {
            panSpeed = 0;
            return;
        }
        float brakingSpeed = maxSpeed * MathF.Sqrt(DistanceToStopLine / BrakingDistance);
        panSpeed = MathF.Min(panSpeed, MathF.Max(brakingSpeed, MinBrakingSpeed));
    }

    // Shows or hides the station when its road tile is reused, which happens off the screen. A jump of the station to the right means that
    // the tile was reused.
    void UpdateStationVisibility()
    {
        float x = Station.Transform.Position.X;
        bool isTileReused = x > lastStationX;
        lastStationX = x;
        if (!isTileReused) return;
        Station.Hide();
        if (CurrentPhase != Phase.StationRequested) return;
        Station.Show();
        CurrentPhase = Phase.StationInSight;
    }

    IEnumerator<Wait> RunTrip()
    {
        bool hasArrived = false;
        Car.StartUp();
        Car.Begin(() => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        Sound.PlayIfIdle(SFX.or_car_horn_01, Car.Transform);
        for (int i = 0; i < Car.owners.Count; i++)
        {
            var owner = Car.owners[i];
            After(.6f * (i + 1), () => owner.WaveAt(null));
        }
        while (true)
        {
            yield return Wait.Seconds(drivingTime);
            PrepareStation();
            yield return Wait.Until(() => CurrentPhase == Phase.StationInSight && DistanceToStopLine < TurnInDistance);
            yield return Wait.For(DriveToStop());
            // A traveller who is dragged over a seat is already attached to it, but does not sit yet.
            yield return Wait.Until(() => Car.IsFull() && !Car.owners.Exists(static owner => owner.IsDragging));
            yield return Wait.For(LeaveStop());
        }
    }

    // Prepares the station's next stop, which appears as soon as its road tile is reused.
    void PrepareStation()
    {
        Station.ResetStation();
        Station.SetupStop();
        // Prevents the travellers from snapping onto the seats of the previous stop.
        foreach (var owner in Car.owners)
        {
            owner.ClearAttachPoints();
            Car.RegisterFig(owner);
        }
        CurrentPhase = Phase.StationRequested;
        adjSpeed = 1;
    }

    // Coroutine that parks the car and lets the travellers out. Ends when the first traveller has left the car.
    IEnumerator<Wait> DriveToStop()
    {
        CurrentPhase = Phase.PullingIn;
        CancelTimeout();
        Car.ComeToStop();
        passingCar.LeaveScreen();
        // From here on, the car moves with the station.
        Car.Transform.SetParent(Station.Transform, keepWorld: true);
        Car.DriveTo(Station.parkingSpot, ParkingTime);
        yield return Wait.While(() => Car.IsAutoDriving);
        Car.StopWheels();
        yield return Wait.Until(() => panSpeed == 0);
        CurrentPhase = Phase.Parked;
        Transform[] exits = [Station.startSpotDriver, Station.startSpotPassenger];
        for (int i = 0; i < Car.owners.Count; i++)
        {
            if (i > 0) yield return Wait.Seconds(.3f);
            Station.RegisterVisitor(Car.owners[i]);
            Car.RemoveFig(Car.owners[i], exits[i]);
        }
        Station.Arrive();
        ResetTimeout();
        yield return Wait.While(Car.IsFull);
    }

    // Coroutine that drives the car back onto the road.
    IEnumerator<Wait> LeaveStop()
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
        passingCar.Enable(true);
        ResetTimeout();
    }

    void SetupBackground(RoadBackground selectedBackground)
    {
        Background = selectedBackground;
        foreach (var background in backgrounds) background.Object.IsActive = background == selectedBackground;
        lightingZone.Lighting = selectedBackground.lighting;
        bingo.SetAnimals(selectedBackground.animals);
        Station.ResetStation();
        Station.Hide();
        selectedBackground.IsActive = true;
        Sound.PlayIfIdle(selectedBackground.ambience, selectedBackground.Transform);
        lastStationX = float.PositiveInfinity;
    }

    void SetupCar(RoadCar selectedCar)
    {
        Car = selectedCar;
        foreach (var car in cars) ResetCar(car, isActive: car == selectedCar);
        foreach (var npcCar in npcs) npcCar.Enable(false);
        selectedCar.Setup(Background.relativeParallaxRef);
        foreach (var owner in selectedCar.owners)
        {
            owner.ClearAttachPoints();
            owner.ShouldAllowPropHolding = false;
            selectedCar.RegisterFig(owner);
            selectedCar.AddFig(owner);
            owner.OnDragEnd += HandleFigDragEnd;
        }
        selectedCar.OnCollisionStop += HandleCarCollisionStop;
        selectedCar.IsActive = true;
    }

    // Activates or deactivates a car and its travellers.
    static void ResetCar(RoadCar car, bool isActive)
    {
        car.Object.IsActive = isActive;
        foreach (var owner in car.owners)
        {
            foreach (var prop in owner.HeldProps) (prop as BaseProp)?.Object.Destroy();
            // The traveller may still be at a stop from the last visit.
            owner.Rest();
            owner.Object.IsActive = isActive;
        }
    }

    // Selects another car that can overtake the family's car.
    void ChooseNpc()
    {
        passingCar = GameRandom.Pick(Car.peers);
        foreach (var peer in Car.peers) peer.Enable(peer == passingCar);
    }

    // Selects a radio station, which also determines the speed of the car.
    void TuneRadio(int newStation, string radioEvent)
    {
        radio.SetStation(newStation);
        Car.SetGear(newStation);
        maxSpeed = Car.GearSpeed * baseSpeed;
        adjSpeed = 1.5f;
        if (BackgroundMusic.IsAllowed) Sound.RaiseEvent(radioEvent, Transform);
        ResetTimeout();
    }

    void HandleTouchLane(PointerEvent pointer)
    {
        if (CurrentPhase == Phase.Inactive || Car.IsStopped) return;
        var ground = new Plane(Vector3.UnitY, 0);
        var ray = Camera.GetCameraOf(this).RayThrough(pointer.Position);
        if (GeometryClasses.FindPlaneAndRayIntersectionPoint(ground, ray) is not { } point) return;
        laneTarget.Position = point;
        Car.DriveTo(laneTarget, LaneTime, clampToRoad: true);
        ResetTimeout();
    }

    void HandleNpcShouldCrossScreen(RoadNpcCar car)
    {
        if (car != passingCar) return;
        bool isRoadFree = panSpeed > 0 && CurrentPhase is Phase.Driving or Phase.StationRequested;
        car.DoNotCross = !isRoadFree;
    }

    // Called when the car has hit another car: makes the travellers complain, and the other car leave.
    void HandleCarCollisionStop(RoadObstacle obstacle)
    {
        if (obstacle.Get<RoadNpcCar>() is not { } npcCar) return;
        Sound.PlayIfIdle(SFX.or_car_horn_01, Car.Transform);
        Sound.PlayIfIdle(SFX.or_car_horn_02, Car.Transform);
        Sound.PlayIfIdle(SFX.or_car_engine_rev_01, Car.Transform);
        foreach (var owner in Car.owners) owner.Fret();
        bool isBehind = npcCar.Transform.Position.X < Car.Transform.Position.X;
        npcCar.LeaveScreen(ChooseNpc, toTheLeft: isBehind);
    }

    /// <summary>Called when the player drops a traveller: a traveller who is back in the car drops all items.</summary>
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
        bool isCardFull = bingo.TryCelebrateBingo();
        if (isCardFull) After(.6f, CelebrateBingo);
    }

    void CelebrateBingo()
    {
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
        celebration.RevealConfetti();
        foreach (var owner in Car.owners) owner.Celebrate();
        After(CompletedCardTime, bingo.ResetCard);
    }

    // Whether an animal is visible and not covered by the car.
    bool IsInSight(RoadAnimal animal)
    {
        var position = animal.Transform.Position;
        bool isBesideCar = MathF.Abs(position.X - Car.Transform.Position.X) > 2.5f;
        return animal.Object.IsActiveInHierarchy && isBesideCar && Camera.GetCameraOf(this).IsInView(position, margin: 2);
    }
}
