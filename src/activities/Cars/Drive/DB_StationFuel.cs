namespace Mobbi.Cars;

/// <summary>A charging post. Its attendant plugs the nozzle in and holds it until the battery is full.</summary>
public sealed class DB_StationFuel : DB_Station
{
    /// <summary>Units from the car's nose at which the attendant stands.</summary>
    const float DistanceToNose = .85f;

    /// <summary>On the nozzle, in the attendant's hands.</summary>
    public BezierHose hose = null!;

    /// <summary>What the attendant turns to there: past the nose, so that the child sees a face.</summary>
    public Transform turnMark = null!;

    public override void ResetStation()
    {
        base.ResetStation();
        hose.Initialize();
    }

    public override void Signal() => car.Signal();

    public override IEnumerator<Wait> AttendToCar()
    {
        yield return attendant.WalkToTarget(car.Nose.Add(x: DistanceToNose));
        yield return attendant.TurnTo(turnMark);
        attendant.PlugInFuelNozzle();
        Driver.LookAtCamera(2);
        yield return Wait.Seconds(2);
        attendant.WaitWithFuelNozzle();
        attendant.LookAtCamera(6);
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

    public override void Goodbye()
    {
        base.Goodbye();
        // Out of the car's way.
        attendant.WalkToTarget(origin.Position);
    }
}
