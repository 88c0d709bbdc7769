namespace Mobbi.Cars;

/// <summary>Roadside workshop where a mechanic repairs flat tyres. The third attempt succeeds.</summary>
public sealed class DB_StationMechanic : DB_Station
{
    /// <summary>Duration of each attempt to repair the tyre, in seconds.</summary>
    const float TrySeconds = 6;

    /// <summary>Spot where the mechanic repairs the tyre.</summary>
    public Transform fixMark = null!;

    /// <summary>Point that the mechanic faces while repairing the tyre.</summary>
    public Transform turnMark = null!;

    bool IsFirstAttempt => Step == FirstStep;

    public override void ShowNeed() => car.NeedMechanic();

    public override void Signal()
    {
        if (IsFirstAttempt) base.Signal();
        else car.Signal();
    }

    public override IEnumerator<Wait> AttendToCar()
    {
        if (IsFirstAttempt) yield return attendant.WalkToTarget(fixMark.Position);
        bool isLastAttempt = Step >= stepsToComplete;
        yield return Wait.For(isLastAttempt ? FixTyre() : FailToFixTyre());
        Step++;
    }

    IEnumerator<Wait> FailToFixTyre()
    {
        yield return attendant.TurnTo(turnMark, seconds: 1);
        attendant.TryToFixTire(succeeds: false);
        Driver.LookAtCamera(TrySeconds);
        Driver.Scared(TrySeconds);
        yield return Wait.Seconds(TrySeconds);
        attendant.Frustrated(C_Human.Indefinitely);
        attendant.FaceCamera(.4f);
        yield return Wait.Seconds(.4f);
    }

    IEnumerator<Wait> FixTyre()
    {
        yield return attendant.TurnTo(turnMark);
        attendant.TryToFixTire(succeeds: true);
        Driver.LookAtCamera(TrySeconds);
        yield return Wait.Seconds(TrySeconds);
        car.InflateTyre();
        attendant.Celebrate(3);
        Driver.Celebrate(3);
        yield return Wait.Seconds(4);
    }
}
