using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>
/// Runs the journey: the car drives until it needs something, a station comes into the picture, the child has it served with taps, and off
/// it goes to the next one.
/// </summary>
public sealed class DB_SceneController : AbstractSceneController<DB_SceneController>
{
    /// <summary>Speeds of the scenery, and units before a station at which the car slows down and at which it stands.⧉4</summary>
    const float MaxSpeed = 5;
    const float MinSpeed = .1f;
    const float SlowDownDistance = 10;
    const float StationDistance = .2f;

    /// <summary>Units before a crossing at which it brakes hard.</summary>
    const float BrakingDistance = 2;

    /// <summary>Factors for each frame: faster, as fast as before, and slower.⧉3</summary>
    const float AccelerationFactor = 1.5f;
    const float SteadyFactor = 1;
    const float BrakingFactor = .9f;

    public ParallaxingController parallaxScenery = null!;
    public C_PanVan car = null!;

    /// <summary>A spot of the road that is beside the car at first. Stations stand there.</summary>
    public Transform stationPosition = null!;

    public DB_CarDriver[] carDrivers = [];
    public BatteryGauge fuelGauge = null!;

    /// <summary>In the order in which they are visited.</summary>
    public DB_Station[] stations = [];

    /// <summary>The next station.</summary>
    public int stationIndex;

    /// <summary>
    /// Seconds on the road before something is needed: best a little less than the ground for stations takes to come round.
    /// </summary>
    public float drivingTime = 11;

    Coroutine? service;
    float panSpeed;
    float adjSpeed;
    float currStationX;
    float stationStartPositionX;
    bool stoppingAtNextStation;
    bool hasSetOff;

    /// <summary>The one that is needed or being visited.</summary>
    public DB_Station? ActiveStation { get; private set; }

    /// <summary>The car stands at the station and has been greeted.</summary>
    public bool IsAtStation { get; private set; }

    /// <summary>A step of the service or the goodbye is under way.</summary>
    public bool IsAttending => service is { IsRunning: true };

    SubSceneCamera Camera => SubSceneSession.Of(this).Camera;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        panSpeed = 0;
        adjSpeed = 0;
        Camera.Pose = Camera.DefaultPose;
        SetVehicleComponents();
        car.Activate();
        car.StageLeft();
        fuelGauge.SetAmount(.4f, .8f);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        CancelTimeout();
        panSpeed = MaxSpeed;
        adjSpeed = SteadyFactor;
        car.EnterScene(() =>
        {
            ResetTimeout();
            adjSpeed = BrakingFactor;
            car.ComeToStop(() =>
            {
                car.Driver.Sad(3);
                After(2, car.Honk);
            });
        });
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        panSpeed = 0;
        parallaxScenery.SetSpeed(0);
        fuelGauge.Hide();
        car.LeaveScene();
        ActiveStation?.StopCoroutines();
        LeaveStation();
        stoppingAtNextStation = false;
        Sound.Stop("sfx_cr_ratchet");
    }

    /// <summary>A station or a standing car asks for a tap. One that drives for nobody stops.</summary>
    public override void HandleTimeOut()
    {
        if (ActiveStation is { } station)
        {
            if (IsAtStation && !IsAttending) station.Signal();
        }
        else if (!car.IsDriving) car.Signal();
        else
        {
            car.ComeToStop();
            adjSpeed = BrakingFactor;
        }
    }

    // Which car it will be is settled when the child sets out.
    protected override void Prepare()
    {
        foreach (var driver in carDrivers) driver.Object.IsActive = false;
        car.StageLeft();
        // Whoever stood there is seen until the view has gone.
        stations[stationIndex].ResetStation();
        ShowStation(null);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        stationStartPositionX = stationPosition.Position.X;
        currStationX = stationStartPositionX;
        car.EventTap += HandleCarTap;
        foreach (var driver in carDrivers) driver.EventTap += _ => car.HandleTap();
        foreach (var station in stations) station.attendant.EventTap += _ => HandleAttendantTap(station);
        ShowStation(null);
    }

    protected override void OnUpdate()
    {
        panSpeed = MathF.Min(panSpeed * adjSpeed, MaxSpeed);
        if (panSpeed < MinSpeed) panSpeed = 0;
        parallaxScenery.SetSpeed(panSpeed);
        car.SetSpeed(panSpeed);
        if (stoppingAtNextStation) ApproachStation(currStationX - stationStartPositionX);
        float before = currStationX;
        currStationX = stationPosition.Position.X;
        // The spot has gone out on the left and come in again on the right.
        if (currStationX > before) ActivateStation();
    }

    void SetVehicleComponents()
    {
        var (type, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        car.SetParts(new(carBase, carTop));
        foreach (var driver in carDrivers) driver.Object.IsActive = driver.type == type;
        car.SetDriver(carDrivers.First(driver => driver.type == type));
    }

    void HandleCarTap(C_PanVan van)
    {
        // In the middle of a swipe a finger also gets at the place beside.
        if (!IsActiveScene) return;
        ResetTimeout();
        if (stoppingAtNextStation) car.Honk();
        if (car.IsDriving) return;
        if (IsAtStation) AttendToStation();
        else if (ActiveStation is null) SetOff();
    }

    void HandleAttendantTap(DB_Station station)
    {
        if (!IsAtStation || station != ActiveStation || IsAttending) return;
        if (station is DB_StationStopSign crossing)
        {
            crossing.SpinSign();
            ResetTimeout();
            return;
        }
        // There is always another hot dog.
        if (station is DB_StationFood { IsComplete: true } stall) stall.ServeAnother();
        AttendToStation();
    }

    void SetOff()
    {
        car.StartUp();
        panSpeed = .5f;
        adjSpeed = AccelerationFactor;
        if (hasSetOff) return;
        hasSetOff = true;
        Run(DriveUntilNeed());
    }

    IEnumerator<Wait> DriveUntilNeed()
    {
        yield return Wait.Seconds(drivingTime);
        // One that has stopped on the way needs nothing.
        while (!car.IsDriving) yield return Wait.Seconds(5);
        CancelTimeout();
        adjSpeed = SteadyFactor;
        ActiveStation = stations[stationIndex];
        car.thoughtBubble.Show(ActiveStation.wish);
        switch (ActiveStation)
        {
            case DB_StationMechanic:
                car.NeedMechanic();
                break;
            case DB_StationFuel:
                car.NeedJuice();
                panSpeed = 3.5f;
                fuelGauge.Show();
                Sound.Fire("mobbi_item_appears");
                fuelGauge.SetAmount(.1f, 2.8f);
                break;
            case DB_StationStopSign:
                car.NeedToStop();
                break;
            default:
                car.NeedFood();
                break;
        }
    }

    void ActivateStation()
    {
        ShowStation(ActiveStation);
        ActiveStation?.ResetStation();
        stoppingAtNextStation = ActiveStation is not null;
    }

    void ShowStation(DB_Station? shown)
    {
        foreach (var station in stations) station.Object.IsActive = station == shown;
    }

    void ApproachStation(float way)
    {
        bool isCrossing = ActiveStation is DB_StationStopSign;
        if (way <= 0 || way >= (isCrossing ? BrakingDistance : SlowDownDistance)) return;
        panSpeed = way * MaxSpeed / SlowDownDistance;
        if (!isCrossing && way >= StationDistance) return;
        panSpeed = 0;
        adjSpeed = 0;
        stoppingAtNextStation = false;
        car.ComeToStop(() =>
        {
            IsAtStation = true;
            car.thoughtBubble.Pop();
            Camera.MoveTo(Camera.DefaultPose.Moved(new Vector3(.35f, -.2f, 0)).PulledBack(-.3f));
            ResetTimeout();
            ActiveStation?.Greet();
        });
    }

    void AttendToStation()
    {
        if (ActiveStation is not { } station) return;
        // The attendant may have a way to go before there is more to hear.
        Sound.Play("mobbi_tap", station.attendant.Transform);
        if (!IsAttending) service = Run(station.IsComplete ? SayGoodbye(station) : Serve(station));
    }

    IEnumerator<Wait> Serve(DB_Station station)
    {
        CancelTimeout();
        if (station is DB_StationFuel) Run(FillGauge());
        yield return Wait.For(station.Run(station.AttendToCar()));
        ResetTimeout();
    }

    IEnumerator<Wait> FillGauge()
    {
        yield return Wait.Seconds(3);
        fuelGauge.SetAmount(1, 5.5f);
        yield return Wait.Seconds(5.5f);
        Sound.Fire("ChargeComplete");
    }

    IEnumerator<Wait> SayGoodbye(DB_Station station)
    {
        station.Goodbye();
        fuelGauge.Hide();
        Sound.Fire("mobbi_item_appears");
        yield return Wait.Seconds(2);
        fuelGauge.SetAmount(.4f, 2);
        LeaveStation();
        Camera.ReturnToDefault();
        stationIndex = (stationIndex + 1) % stations.Length;
        SetOff();
    }

    void LeaveStation()
    {
        hasSetOff = false;
        IsAtStation = false;
        ActiveStation = null;
    }
}
