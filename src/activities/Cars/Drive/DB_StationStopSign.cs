namespace Mobbi.Cars;

/// <summary>Dog crossing, where a guard with a stop sign stops the car until a dog has crossed the road.</summary>
public sealed class DB_StationStopSign : DB_Station
{
    public C_StopSign stopSign = null!;

    /// <summary>Dogs that can cross the road. One is picked at random each time.</summary>
    public DB_Pug[] crossers = [];

    /// <summary>Spot at the kerb where the dog waits to cross the road.</summary>
    public Transform readyToCross = null!;

    /// <summary>Spot where the dog has reached the other side of the road.</summary>
    public Transform crossed = null!;

    /// <summary>Spot beside the road where the dog goes after crossing. It stays there until the station is reset.</summary>
    public Transform leave = null!;

    DB_Pug crosser = null!;

    /// <summary>Whether the guard's stop/go sign is showing "go".</summary>
    public bool IsGo { get; private set; }

    /// <summary>Whether the car may drive on. Until then, a tap only makes the guard complain.</summary>
    public override bool IsComplete => IsGo;

    /// <summary>Distance to the crossing at which the car brakes hard, in units.</summary>
    public override float BrakingDistance => 2;

    /// <summary>Same as the braking distance, because the car stops where it starts to brake.</summary>
    public override float ArrivalDistance => BrakingDistance;

    /// <summary>False, because tapping the guard only spins the stop sign.</summary>
    public override bool CanTapAttendant => false;

    public override void ShowNeed() => car.NeedToStop();

    public override void ResetStation()
    {
        base.ResetStation();
        IsGo = false;
        stopSign.ShowStop();
        foreach (var dog in crossers) dog.Object.IsActive = false;
        crosser = GameRandom.Pick(crossers);
        crosser.Object.IsActive = true;
        crosser.StandAt(readyToCross);
    }

    public override void Greet()
    {
        attendant.Disapprove(Driver.Transform);
        RunCoroutine(Cross());
    }

    public override void Signal() => car.Signal();

    public override void HandleAttendantTap() => SpinSign();

    /// <summary>Coroutine that jolts the car forward, which frightens the dog and annoys the guard.</summary>
    public override IEnumerator<Wait> AttendToCar()
    {
        car.StartStop();
        crosser.Freak();
        attendant.Disapprove(Camera.GetCameraOf(this).Transform);
        yield return Wait.Seconds(2);
    }

    /// <summary>Spins the guard's stop sign. Has no effect until the dog has crossed the road.</summary>
    public void SpinSign()
    {
        if (IsGo) stopSign.Spin();
    }

    IEnumerator<Wait> Cross()
    {
        crosser.Happy();
        yield return Wait.Seconds(3);
        yield return crosser.WalkToTarget(crossed);
        stopSign.ShowGo();
        IsGo = true;
        yield return Wait.Seconds(1);
        crosser.Happy();
        attendant.WaveAt(Driver.Transform);
        yield return Wait.Seconds(3);
        yield return crosser.WalkToTarget(leave);
    }
}
