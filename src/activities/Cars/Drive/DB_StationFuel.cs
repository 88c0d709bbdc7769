namespace Mobbi.Cars;

/// <summary>A charging post. Its attendant plugs the nozzle in and holds it until the battery is full.</summary>
public sealed class DB_StationFuel : DB_Station
{
    /// <summary>Units from the car's nose at which the attendant stands.</summary>
    const float BeforeNose = .85f;

    /// <summary>On the nozzle, in the attendant's hands.</summary>
    public BezierHose hose = null!;

    public override void ResetStation()
    {
        base.ResetStation();
        hose.Initialize();
    }

    public override IEnumerator<Wait> AttendToCar()
    {
        yield return attendant.WalkToTarget(car.Nose.Add(x: BeforeNose));
        yield return attendant.TurnTo(car.Transform);
        attendant.PlugInFuelNozzle();
        Driver.LookAtCamera(2);
        yield return Wait.Seconds(2);
        attendant.WaitWithFuelNozzle();
        car.AddFuel();
        Driver.LookAtCamera(6);
        Driver.Happy(2.5f);
        yield return Wait.Seconds(6);
        attendant.PullOutFuelNozzle();
        yield return Wait.Seconds(1.3f);
        attendant.Celebrate(3);
        Driver.Celebrate(3);
        yield return Wait.Seconds(1.3f);
        Step++;
    }
}
