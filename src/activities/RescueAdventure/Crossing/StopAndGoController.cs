namespace Mobbi.RescueAdventure;

/// <summary>
/// A line of cars that goes round and round, and people who want to cross. A tap on the policeman stops the cars at the line; those that
/// are past it drive off, and when the road is free the people go. Another tap lets the cars go on.
/// </summary>
public sealed class StopAndGoController : AbstractSceneController<StopAndGoController>
{
    public enum SceneState { None, TrafficDragging, TrafficStarting, TrafficMoving, TrafficStopping, TrafficStopped, PeopleCrossing }

    /// <summary>Seconds from one look for new pedestrians to the next.</summary>
    const float TimeToAddPedestrian = 5;

    /// <summary>
    /// How much faster the line first comes into the picture, the x from which that wears off, and how much of it each second.
    /// ⧉3</summary>
    const float InitialRush = 1.65f;
    const float RushEndX = 7.25f;
    const float RushDecay = .65f;

    /// <summary>From the rear to the front.</summary>
    public List<StopAndGoVehicle> vehicles = [];

    /// <summary>From one car to the next.</summary>
    public float vehicleDistance = 4.25f;

    /// <summary>Units a second: usually, and of those that have the road for themselves.⧉2</summary>
    public float normalSpeed = 3.2f;
    public float maxVehicleSpeed = 5;

    /// <summary>Cars stop at its x.</summary>
    public Transform crosswalkPoint = null!;

    public PedestrianPathCollection pedestrianPath = null!;

    public PoliceMan policeMan = null!;

    public SoundSource loopingTrafficAudioSource = null!;

    readonly List<StopAndGoVehicle> stoppingVehicles = [];
    readonly List<StopAndGoVehicle> continuingVehicles = [];
    StopAndGoVehicle? selectedVehicle;
    Coroutine? ramp;
    float currentVehicleSpeed;
    float addPedestrianTime;
    float speedMultiplier = InitialRush;
    float positionLeft;
    float positionRight;

    public SceneState State { get; private set; }

    /// <summary>Set for the frame in which the horn of the first car in the queue frightens those who cross.</summary>
    public bool IsHornBlown { get; private set; }

    /// <summary>The one at the head of the queue.</summary>
    public StopAndGoVehicle? FrontVehicle => stoppingVehicles.Count > 0 ? stoppingVehicles[^1] : null;

    public bool IsTrafficMoving => State is SceneState.TrafficDragging or SceneState.TrafficStarting or SceneState.TrafficMoving;

    public bool ArePedestriansClear => State != SceneState.PeopleCrossing;

    public bool PedestriansAreWaiting => pedestrianPath.NumWaitingPedestrians > 0;

    float ScreenLeft => Animal.ScreenLeftPosition(crosswalkPoint).X;

    float ScreenRight => Animal.ScreenRightPosition(crosswalkPoint).X;

    public override void HandleTimeOut() { }

    /// <summary>Each visit begins with an empty road.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        State = SceneState.None;
        ramp?.Stop();
        selectedVehicle = null;
        pedestrianPath.Clear();
        policeMan.ToggleStopSign(false);
        foreach (var vehicle in vehicles) vehicle.Object.IsActive = false;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        float middle = (ScreenLeft + ScreenRight) / 2;
        float half = vehicleDistance * vehicles.Count / 2;
        positionLeft = middle - half;
        positionRight = middle + half;
        foreach (var vehicle in vehicles) vehicle.X = positionLeft;
        speedMultiplier = InitialRush;
        addPedestrianTime = 0;
        loopingTrafficAudioSource.Play();
        pedestrianPath.AddPedestrians(1);
        stoppingVehicles.Clear();
        stoppingVehicles.AddRange(vehicles);
        StartMovingTraffic();
        policeMan.Introduce();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        loopingTrafficAudioSource.Stop();
        policeMan.HandleTransitionAway();
    }

    /// <summary>A finger wants to pull a car.</summary>
    /// <returns>Whether it may: then all others follow that one.</returns>
    public bool VehicleSelected(StopAndGoVehicle vehicle)
    {
        if (State != SceneState.TrafficMoving) return false;
        selectedVehicle = vehicle;
        SetState(SceneState.TrafficDragging);
        return true;
    }

    public void VehicleDeselected(StopAndGoVehicle vehicle)
    {
        if (selectedVehicle != vehicle) return;
        selectedVehicle = null;
        if (State == SceneState.TrafficDragging) StartMovingTraffic();
    }

    /// <summary>A tap on the policeman.</summary>
    /// <returns>Whether his sign shall say stop.</returns>
    public bool TryToggleTrafficFlow()
    {
        switch (State)
        {
            case SceneState.TrafficMoving:
                pedestrianPath.StoppedTraffic();
                SplitVehicles();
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
        addPedestrianTime += Time.Delta;
        if (addPedestrianTime >= TimeToAddPedestrian)
        {
            addPedestrianTime = 0;
            pedestrianPath.AddPedestrians(Chance.Range(1, 5));
        }
        switch (State)
        {
            case SceneState.TrafficDragging: FollowSelected(); break;
            case SceneState.TrafficStarting: Start(); break;
            case SceneState.TrafficMoving: Move(); break;
            case SceneState.TrafficStopping: Stop(); break;
            default: DriveOff(); break;
        }
    }

    // Those who cross have heard it by now.
    protected override void OnLateUpdate() => IsHornBlown = false;

    void SetState(SceneState state)
    {
        ramp?.Stop();
        State = state;
    }

    void StartMovingTraffic()
    {
        pedestrianPath.IsTrafficClear = false;
        // Those are in the line again, and stand with it if somebody is on the road after all.
        continuingVehicles.Clear();
        SetState(stoppingVehicles.Count > 0 ? SceneState.TrafficStarting : SceneState.TrafficMoving);
        currentVehicleSpeed = 0;
        RampSpeed(.2f, normalSpeed + .3f);
    }

    void RampSpeed(float seconds, float target)
    {
        float from = currentVehicleSpeed;
        Over(ref ramp, seconds, progress => currentVehicleSpeed = float.Lerp(from, target, progress));
    }

    // They start as one.
    void Start()
    {
        var lead = vehicles[^1];
        if (lead.X > RushEndX && speedMultiplier > 1) speedMultiplier -= RushDecay * Time.Delta;
        lead.X += currentVehicleSpeed * speedMultiplier * Time.Delta;
        Line(vehicles);
        if (stoppingVehicles.Count == 0 || stoppingVehicles[^1] == lead && lead.X > ScreenRight)
        {
            stoppingVehicles.Clear();
            SetState(SceneState.TrafficMoving);
            RampSpeed(.5f, normalSpeed);
        }
        LoopForwards();
    }

    void Move()
    {
        vehicles[^1].X += currentVehicleSpeed * Time.Delta;
        FollowSmoothly(vehicles.Count - 1);
        LoopForwards();
    }

    void FollowSelected()
    {
        FollowSmoothly(vehicles.IndexOf(selectedVehicle!));
        LoopForwards();
        LoopBackwards();
    }

    /// <summary>They cruise on right up to the line. Those that are past it leave, and come in again behind all others.</summary>
    void Stop()
    {
        bool stands = true;
        if (stoppingVehicles.Count > 0)
        {
            var lead = stoppingVehicles[^1];
            float line = crosswalkPoint.Position.X;
            lead.X = MathF.Min(lead.X + currentVehicleSpeed * Time.Delta, line);
            stands = lead.X == line;
            Line(stoppingVehicles);
        }
        DriveOff();
        if (continuingVehicles.Count > 0 ? continuingVehicles[0].X <= ScreenRight : !stands) return;
        vehicles.Clear();
        vehicles.AddRange(continuingVehicles);
        vehicles.AddRange(stoppingVehicles);
        SetState(SceneState.TrafficStopped);
        pedestrianPath.IsTrafficClear = true;
    }

    void DriveOff()
    {
        foreach (var vehicle in continuingVehicles)
            if (vehicle.X < positionRight) vehicle.X += maxVehicleSpeed * Time.Delta;
            else vehicle.Object.IsActive = false;
    }

    void SplitVehicles()
    {
        stoppingVehicles.Clear();
        continuingVehicles.Clear();
        foreach (var vehicle in vehicles) (vehicle.X > crosswalkPoint.Position.X ? continuingVehicles : stoppingVehicles).Add(vehicle);
    }

    /// <summary>Puts all in their places behind the last one of a list.</summary>
    void Line(List<StopAndGoVehicle> line)
    {
        for (int i = 0; i < line.Count; i++)
        {
            line[i].X = line[^1].X - vehicleDistance * (line.Count - 1 - i);
            UpdateVisibility(line[i]);
        }
    }

    /// <summary>The further from the lead, the later they follow it.</summary>
    void FollowSmoothly(int lead)
    {
        for (int i = 0; i < vehicles.Count; i++)
        {
            int behind = lead - i;
            if (behind != 0)
                vehicles[i].X += (vehicles[lead].X - vehicleDistance * behind - vehicles[i].X) / MathF.Abs(3.5f * behind);
            UpdateVisibility(vehicles[i]);
        }
    }

    void UpdateVisibility(StopAndGoVehicle vehicle)
    {
        if (!vehicle.Object.IsActive && vehicle.X > positionLeft) vehicle.Object.IsActive = true;
    }

    void LoopForwards()
    {
        var front = vehicles[^1];
        if (front.X < positionRight || front == selectedVehicle) return;
        vehicles.RemoveAt(vehicles.Count - 1);
        vehicles.Insert(0, front);
        front.X = positionLeft;
    }

    void LoopBackwards()
    {
        var rear = vehicles[0];
        if (rear.X >= positionLeft || rear == selectedVehicle) return;
        vehicles.RemoveAt(0);
        vehicles.Add(rear);
        rear.X = positionRight;
    }
}
