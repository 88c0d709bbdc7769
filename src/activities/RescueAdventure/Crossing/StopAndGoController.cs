namespace Mobbi.RescueAdventure;

/// <summary>
/// Controller of the pedestrian crossing sub-scene, where vehicles drive past in an endless queue. Tapping the police officer stops the
/// traffic, so that pedestrians can cross. Another tap starts it again.
/// </summary>
public sealed class StopAndGoController : AbstractSceneController<StopAndGoController>
{
    public enum SceneState { None, TrafficDragging, TrafficStarting, TrafficMoving, TrafficStopping, TrafficStopped, PeopleCrossing }

    /// <summary>Interval between attempts to spawn pedestrians, in seconds.</summary>
    const float TimeToAddPedestrian = 5;

    /// <summary>Vehicles in the queue, from rear to front.</summary>
    public List<StopAndGoVehicle> vehicles = [];

    /// <summary>Spacing of the vehicles in the queue, in units.</summary>
    public float vehicleDistance = 4.25f;

    /// <summary>Normal speed of the traffic, in units per second.</summary>
    public float normalSpeed = 3.2f;

    /// <summary>Speed of vehicles that have already passed the stop line when the traffic stops, in units per second.</summary>
    public float maxVehicleSpeed = 5;

    /// <summary>Marks the X coordinate of the stop line.</summary>
    public Transform crosswalkPoint = null!;

    public PedestrianPathCollection pedestrianPath = null!;

    public PoliceMan policeMan = null!;

    public SoundSource loopingTrafficAudioSource = null!;

    readonly VehicleQueue queue;
    readonly StopLine stopLine;
    readonly TrafficSpeed speed;

    /// <summary>Vehicle that the player is dragging, or null.</summary>
    StopAndGoVehicle? selectedVehicle;

    float addPedestrianTime;

    public StopAndGoController()
    {
        queue = new(this);
        stopLine = new(this, queue);
        speed = new(this);
    }

    public SceneState State { get; private set; }

    /// <summary>Whether the front vehicle sounds its horn in this frame, which startles pedestrians on the road.</summary>
    public bool IsHornBlown { get; private set; }

    /// <summary>First vehicle at the stop line, or null if no vehicle has to stop.</summary>
    public StopAndGoVehicle? FrontVehicle => stopLine.FrontVehicle;

    public bool IsTrafficMoving => State is SceneState.TrafficDragging or SceneState.TrafficStarting or SceneState.TrafficMoving;

    public bool ArePedestriansClear => State != SceneState.PeopleCrossing;

    public bool PedestriansAreWaiting => pedestrianPath.NumWaitingPedestrians > 0;

    float ScreenLeft => Animal.ScreenLeftPosition(crosswalkPoint).X;

    float ScreenRight => Animal.ScreenRightPosition(crosswalkPoint).X;

    public override void HandleTimeOut() { }

    /// <summary>Clears the road and the pavements before the player enters the sub-scene.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        State = SceneState.None;
        speed.StopChanging();
        selectedVehicle = null;
        pedestrianPath.Clear();
        policeMan.ToggleStopSign(shouldShowStopSign: false);
        foreach (var vehicle in vehicles) vehicle.Object.IsActive = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        queue.Reset(screenCentreX: (ScreenLeft + ScreenRight) / 2);
        speed.ResetMultiplier();
        addPedestrianTime = 0;
        loopingTrafficAudioSource.Play();
        pedestrianPath.AddPedestrians(1);
        stopLine.StopAllVehicles();
        StartMovingTraffic();
        policeMan.StartIntroduction();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        loopingTrafficAudioSource.Stop();
        policeMan.HandleTransitionAway();
    }

    /// <inheritdoc cref="TryStartDrag"/>
    public bool VehicleSelected(StopAndGoVehicle vehicle) => TryStartDrag(vehicle);

    /// <summary>Starts to drag a vehicle. The rest of the queue follows it. Only possible while the traffic is moving.</summary>
    /// <returns>Whether the vehicle can be dragged.</returns>
    internal bool TryStartDrag(StopAndGoVehicle vehicle)
    {
        if (State != SceneState.TrafficMoving) return false;
        selectedVehicle = vehicle;
        SetState(SceneState.TrafficDragging);
        return true;
    }

    /// <summary>Resumes the traffic after the player has released the dragged vehicle.</summary>
    public void HandleVehicleReleased(StopAndGoVehicle vehicle)
    {
        if (selectedVehicle != vehicle) return;
        selectedVehicle = null;
        if (State == SceneState.TrafficDragging) StartMovingTraffic();
    }

    /// <summary>Stops or restarts the traffic if this is currently possible. Called when the player taps the police officer.</summary>
    /// <returns>Whether the sign should show "stop".</returns>
    public bool TryToggleTrafficFlow()
    {
        switch (State)
        {
            case SceneState.TrafficMoving:
                pedestrianPath.StoppedTraffic();
                stopLine.DivideQueue();
                SetState(SceneState.TrafficStopping);
                return true;
            case SceneState.TrafficStopped:
                pedestrianPath.StartedTraffic();
                StartMovingTraffic();
                return false;
            case SceneState.PeopleCrossing:
                policeMan.DoNopeAction();
                return true;
            default:
                policeMan.NotifyNonAction();
                return State == SceneState.TrafficStopping;
        }
    }

    public bool IsVehicleInScreenBounds(StopAndGoVehicle vehicle) => vehicle.X > ScreenLeft && vehicle.X < ScreenRight;

    /// <summary>Startles the pedestrians on the road. Called when the front vehicle sounds its horn.</summary>
    public void StartledPedestrian() => IsHornBlown = true;

    protected override void OnStarted()
    {
        pedestrianPath.PedestriansEnteredTraffic += () => SetState(SceneState.PeopleCrossing);
        pedestrianPath.PedestriansExitedTraffic += () => SetState(SceneState.TrafficStopped);
        base.OnStarted();
    }

    protected override void OnUpdate()
    {
        if (State == SceneState.None) return;
        AddPedestriansPeriodically();
        switch (State)
        {
            case SceneState.TrafficDragging: FollowSelected(); break;
            case SceneState.TrafficStarting: UpdateStarting(); break;
            case SceneState.TrafficMoving: UpdateMoving(); break;
            case SceneState.TrafficStopping: UpdateStopping(); break;
            case SceneState.TrafficStopped:
            case SceneState.PeopleCrossing:
                stopLine.MoveContinuingVehicles();
                break;
        }
    }

    // The horn is reset after all pedestrians have checked it in this frame.
    protected override void OnLateUpdate() => IsHornBlown = false;

    void AddPedestriansPeriodically()
    {
        addPedestrianTime += Time.Delta;
        if (addPedestrianTime < TimeToAddPedestrian) return;
        addPedestrianTime = 0;
        pedestrianPath.AddPedestrians(GameRandom.Range(1, 5));
    }

    void SetState(SceneState state)
    {
        speed.StopChanging();
        State = state;
    }

    void StartMovingTraffic()
    {
        pedestrianPath.IsTrafficClear = false;
        // The vehicles that had passed the stop line are part of the queue again, and have to stop with it if a pedestrian is still on the
        // road.
        stopLine.ClearContinuingVehicles();
        SetState(FrontVehicle is null ? SceneState.TrafficMoving : SceneState.TrafficStarting);
        speed.Start();
    }

    /// <summary>Updates the starting traffic: all vehicles drive off together, until those that had stopped are off-screen.</summary>
    void UpdateStarting()
    {
        var lead = vehicles[^1];
        speed.DecreaseMultiplier(frontX: lead.X);
        lead.X += speed.CurrentOnEmptyRoad * Time.Delta;
        queue.PlaceBehindFront(vehicles);
        bool haveStoppedVehiclesLeft = FrontVehicle is null || (FrontVehicle == lead && lead.X > ScreenRight);
        if (haveStoppedVehiclesLeft)
        {
            stopLine.ClearStoppingVehicles();
            SetState(SceneState.TrafficMoving);
            speed.ChangeToNormal();
        }
        queue.MoveFrontToBack(selectedVehicle);
    }

    void UpdateMoving()
    {
        vehicles[^1].X += speed.currentVehicleSpeed * Time.Delta;
        queue.FollowSmoothly(vehicles.Count - 1);
        queue.MoveFrontToBack(selectedVehicle);
    }

    void FollowSelected()
    {
        if (selectedVehicle is null) return;
        queue.FollowSmoothly(vehicles.IndexOf(selectedVehicle));
        queue.MoveFrontToBack(selectedVehicle);
        queue.MoveBackToFront(selectedVehicle);
    }

    /// <summary>
    /// Updates the stopping traffic: the queue moves up to the stop line, and vehicles beyond the line drive on. Once the road is clear,
    /// pedestrians may cross.
    /// </summary>
    void UpdateStopping()
    {
        stopLine.MoveStoppingVehicles(speed.currentVehicleSpeed * Time.Delta);
        stopLine.MoveContinuingVehicles();
        if (stopLine.IsRoadBusy(ScreenRight)) return;
        stopLine.RebuildQueue();
        SetState(SceneState.TrafficStopped);
        pedestrianPath.IsTrafficClear = true;
    }
}
