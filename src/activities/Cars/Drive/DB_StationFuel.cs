namespace Mobbi.Cars;

/// <summary>Roadside charging station. The attendant plugs the cable into the car and holds it there until the battery is full.</summary>
public sealed class DB_StationFuel : DB_Station
{
    /// <summary>Distance between the attendant and the car's front end during charging, in units.</summary>
    const float DistanceToFrontEnd = .85f;

    /// <summary>Cable between the charging post and the plug in the attendant's hands.</summary>
    public BezierHose hose = null!;

    /// <summary>
    /// Point that the attendant faces while charging the car. It lies beyond the car's front end, so that the attendant's face stays
    /// visible.
    /// </summary>
    public Transform turnMark = null!;

    public override bool ChargesBattery => true;

    public override void ShowNeed() => car.NeedJuice();

    public override void ResetStation()
    {
        base.ResetStation();
        attendant.HoldItem();
        hose.Initialize();
    }

    public override void Signal() => car.Signal();

    public override IEnumerator<Wait> AttendToCar()
    {
        const float PlugInSeconds = 2;
        const float ChargingSeconds = 6;
        const float UnplugSeconds = 1.3f;
        const float GoodbyeDelay = 1.3f;
        yield return attendant.WalkToTarget(car.FrontEnd.Add(x: DistanceToFrontEnd));
        yield return attendant.TurnTo(turnMark);
        attendant.PlugInFuelNozzle();
        Driver.LookAtCamera(PlugInSeconds);
        yield return Wait.Seconds(PlugInSeconds);
        attendant.WaitWithFuelNozzle();
        attendant.LookAtCamera(ChargingSeconds);
        car.AddFuel();
        Driver.LookAtCamera(ChargingSeconds);
        Driver.Happy(2.5f);
        yield return Wait.Seconds(ChargingSeconds);
        attendant.PullOutFuelNozzle();
        yield return Wait.Seconds(UnplugSeconds);
        attendant.Celebrate(3);
        Driver.Celebrate(3);
        yield return Wait.Seconds(GoodbyeDelay);
        Step++;
    }

    public override void Goodbye()
    {
        base.Goodbye();
        // Make the attendant leave the road, so that the car can drive on.
        attendant.WalkToTarget(origin.Position);
    }

    protected override void OnUpdate()
    {
        // The middle of the cable would otherwise lag behind the ground, which scrolls while the car drives.
        if (car.IsDriving) hose.Initialize();
    }
}
