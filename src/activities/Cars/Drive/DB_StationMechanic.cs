namespace Mobbi.Cars;

/// <summary>A mechanic who gets a flat tyre round again at the third go.</summary>
public sealed class DB_StationMechanic : DB_Station
{
    const float TrySeconds = 6;

    /// <summary>Where the mechanic works, and what it turns to.⧉2</summary>
    public Transform fixMark = null!;
    public Transform turnMark = null!;

    public override void Signal()
    {
        if (Step == 1) base.Signal();
        else car.Signal();
    }

    public override IEnumerator<Wait> AttendToCar()
    {
        if (Step == 1) yield return attendant.WalkToTarget(fixMark.Position);
        if (Step < stepsToComplete)
        {
            yield return attendant.TurnTo(turnMark, 1);
            attendant.TryToFixTire(success: false);
            Driver.LookAtCamera(TrySeconds);
            Driver.Scared(TrySeconds);
            yield return Wait.Seconds(TrySeconds);
            attendant.Frustrated(99);
            attendant.FaceCamera(.4f);
            yield return Wait.Seconds(.4f);
        }
        else
        {
            yield return attendant.TurnTo(turnMark);
            attendant.TryToFixTire(success: true);
            Driver.LookAtCamera(TrySeconds);
            yield return Wait.Seconds(TrySeconds);
            car.InflateTyre();
            attendant.Celebrate(3);
            Driver.Celebrate(3);
            yield return Wait.Seconds(4);
        }
        Step++;
    }
}
