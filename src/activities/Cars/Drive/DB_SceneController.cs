using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// Controller of the desert road scene. The car drives until it or its driver needs something, and then stops at the next roadside station.
/// There, the player taps to have the car served, and the car drives on.
/// </summary>
public sealed class DB_SceneController : AbstractSceneController<DB_SceneController>
{
    /// <summary>Progress of the car towards the next roadside station.</summary>
    enum Journey
    {
        /// <summary>The car has not set off for the next station yet.</summary>
        None,

        OnTheRoad,

        /// <summary>The car is approaching the station, which is in the scenery ahead.</summary>
        Approaching,

        /// <summary>The car has reached the station and is braking.</summary>
        Braking,

        AtStation,
    }

    public ParallaxingController parallaxScenery = null!;
    public C_PanVan car = null!;

    /// <summary>Position of the roadside stations, which scrolls with the ground. Initially next to the car.</summary>
    public Transform stationPosition = null!;

    public DB_CarDriver[] carDrivers = [];
    public BatteryGauge fuelGauge = null!;

    /// <summary>Roadside stations, in the order of the car's stops.</summary>
    public DB_Station[] stations = [];

    /// <summary>Index of the next roadside station in <see cref="stations"/>.</summary>
    public int stationIndex;

    /// <summary>
    /// Driving time before the car or its driver needs something, in seconds. Should be slightly shorter than one full scroll cycle of the
    /// ground with the stations.
    /// </summary>
    public float drivingTime = 11;

    readonly RoadSpeed speed = new();
    readonly CarBattery battery;
    readonly StationService service;

    StationGround stationGround = null!;
    Journey journey;

    public DB_SceneController()
    {
        battery = new(this);
        service = new(this, battery);
    }

    /// <summary>Roadside station that the car needs or has stopped at, or null.</summary>
    public DB_Station? ActiveStation { get; private set; }

    /// <summary>Whether the car has stopped at the roadside station.</summary>
    public bool IsAtStation => journey == Journey.AtStation;

    /// <summary>Whether an attendant is currently serving the car or saying goodbye.</summary>
    public bool IsServing => service.IsServing;

    SubSceneCamera Camera => SubSceneSession.FindFor(this).Camera;

    /// <summary>Camera pose for a stop at a roadside station: slightly closer, with the car further to the left.</summary>
    CameraPose StationView => Camera.DefaultPose.Moved(new Vector3(.35f, -.2f, 0)).PulledBack(-.3f);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        speed.Stop();
        Camera.Pose = Camera.DefaultPose;
        SetVehicleComponents();
        car.Activate();
        car.StageLeft();
        battery.ReturnToNormal(seconds: .8f);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        CancelTimeout();
        speed.DriveAtFullSpeed();
        car.EnterScene(HandleCarEntered);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        speed.Stop();
        parallaxScenery.SetSpeed(0);
        fuelGauge.Hide();
        car.LeaveScene();
        ActiveStation?.StopCoroutines();
        LeaveStation();
        Sound.Stop("sfx_cr_ratchet");
    }

    /// <summary>
    /// Prompts an idle player to tap the roadside station or the waiting car. If the car is driving, stops it, so that the player has to
    /// start it again.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (ActiveStation is { } station) PromptAtStation(station);
        else if (car.IsDriving) StopOnTheRoad();
        else car.Signal();
    }

    void PromptAtStation(DB_Station station)
    {
        if (IsAtStation && !IsServing) station.Signal();
    }

    void StopOnTheRoad()
    {
        car.ComeToStop();
        speed.Brake();
    }

    // Prepares the scene without the player's car, which is only built when the player enters the scene.
    protected override void Prepare()
    {
        foreach (var driver in carDrivers) driver.Object.IsActive = false;
        car.StageLeft();
        // Reset the station only now, because it stays visible until the camera has left the sub-scene.
        stations[stationIndex].ResetStation();
        ShowStation(shown: null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        stationGround = new(stationPosition);
        car.EventTap += _ => HandleCarTap();
        foreach (var driver in carDrivers) driver.EventTap += _ => car.HandleTap();
        foreach (var station in stations) station.attendant.EventTap += _ => HandleAttendantTap(station);
        ShowStation(shown: null);
    }

    protected override void OnUpdate()
    {
        speed.Advance();
        parallaxScenery.SetSpeed(speed.Current);
        car.SetSpeed(speed.Current);
        if (journey == Journey.Approaching) ApproachStation(ActiveStation!, stationGround.Distance);
        stationGround.Update();
        if (stationGround.HasWrapped) ActivateStation();
    }

    /// <summary>Stops the car, whose driver then waits for a tap. Called when the car has driven into view.</summary>
    void HandleCarEntered()
    {
        ResetTimeout();
        speed.Brake();
        car.ComeToStop(AskForTap);
    }

    void AskForTap()
    {
        car.Driver.Sad(3);
        After(2, car.Honk);
    }

    /// <summary>Assembles the car that the player has built in the workshop, and puts its driver in.</summary>
    void SetVehicleComponents()
    {
        var (type, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        car.SetParts(new(carBase, carTop));
        foreach (var driver in carDrivers) driver.Object.IsActive = driver.type == type;
        car.SetDriver(carDrivers.First(driver => driver.type == type));
    }

    void HandleCarTap()
    {
        // A tap during a swipe can also hit objects in the neighbouring sub-scene.
        if (!IsActiveScene) return;
        ResetTimeout();
        if (car.IsDriving)
        {
            if (ActiveStation is not null) car.Honk();
            return;
        }
        if (IsAtStation) AttendToStation();
        else if (ActiveStation is null) StartDrivingAgain();
    }

    void HandleAttendantTap(DB_Station station)
    {
        if (!IsAtStation || station != ActiveStation || IsServing) return;
        station.HandleAttendantTap();
        if (station.CanTapAttendant) AttendToStation();
        else ResetTimeout();
    }

    /// <summary>Starts the car. After some driving time, the car or its driver needs something.</summary>
    void StartDrivingAgain()
    {
        car.StartUp();
        speed.Accelerate();
        if (journey != Journey.None) return;
        journey = Journey.OnTheRoad;
        RunCoroutine(DriveUntilNeed());
    }

    IEnumerator<Wait> DriveUntilNeed()
    {
        yield return Wait.Seconds(drivingTime);
        // A car that has stopped on the way does not need anything yet.
        while (!car.IsDriving) yield return Wait.Seconds(5);
        CancelTimeout();
        speed.KeepSteady();
        ActiveStation = stations[stationIndex];
        car.thoughtBubble.Show(ActiveStation.wishPicture);
        ActiveStation.ShowNeed();
        if (ActiveStation.ChargesBattery) ShowLowBattery();
    }

    void ShowLowBattery()
    {
        speed.DriveOnLowBattery();
        battery.ShowLowCharge();
    }

    /// <summary>
    /// Shows the roadside station that the car needs, or hides all stations if it needs none. Called when the ground for the stations
    /// reappears on the right.
    /// </summary>
    void ActivateStation()
    {
        ShowStation(ActiveStation);
        ActiveStation?.ResetStation();
        if (ActiveStation is not null) journey = Journey.Approaching;
    }

    /// <summary>Shows the given roadside station, or none if it is null, and hides all others.</summary>
    void ShowStation(DB_Station? shown)
    {
        foreach (var station in stations) station.Object.IsActive = station == shown;
    }

    /// <summary>Slows the car down in proportion to its distance from the roadside station, and stops it there.</summary>
    void ApproachStation(DB_Station station, float distance)
    {
        if (distance <= 0 || distance >= station.BrakingDistance) return;
        speed.SlowDown(distance);
        if (distance >= station.ArrivalDistance) return;
        speed.Stop();
        journey = Journey.Braking;
        car.ComeToStop(HandleArrival);
    }

    void HandleArrival()
    {
        journey = Journey.AtStation;
        car.thoughtBubble.Pop();
        Camera.MoveTo(StationView);
        ResetTimeout();
        ActiveStation?.Greet();
    }

    void AttendToStation()
    {
        if (ActiveStation is { } station) service.AttendTo(station);
    }

    /// <summary>Drives on from the current roadside station to the next one. Called when the attendant has said goodbye.</summary>
    internal void DriveToNextStation()
    {
        LeaveStation();
        Camera.ReturnToDefault();
        stationIndex = (stationIndex + 1) % stations.Length;
        StartDrivingAgain();
    }

    void LeaveStation()
    {
        journey = Journey.None;
        ActiveStation = null;
    }
}
