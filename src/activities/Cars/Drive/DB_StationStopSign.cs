namespace Mobbi.Cars;

/// <summary>Component for a crossing where a guard with a stop sign stops the car until a dog has crossed the road.</summary>
public sealed class DB_StationStopSign : DB_Station
{
    public C_StopSign stopSign = null!;

    /// <summary>Dogs that can cross the road. One is chosen at random each time.</summary>
    public DB_Pug[] crossers = [];

    /// <summary>Position at the kerb where the dog waits before it crosses the road.</summary>
    public Transform readyToCross = null!;

    /// <summary>Position to which the dog walks to cross the road.</summary>
    public Transform crossed = null!;

    /// <summary>Off-screen position at which the dog disappears.</summary>
    public Transform leave = null!;

    DB_Pug crosser = null!;

    /// <summary>Whether the guard's stop/go sign is showing "go".</summary>
    public bool IsGo { get; private set; }

    /// <summary>Whether the car may drive on. Until then, a tap only makes the guard complain.</summary>
    public override bool IsComplete => IsGo;

    /// <summary>Distance from the crossing at which the car brakes hard, in units.</summary>
    public override float BrakingDistance => 2;

    /// <summary>The car stops where it starts to brake.</summary>
    public override float ArrivalDistance => BrakingDistance;

    /// <summary>False, because the guard only plays with the stop sign.</summary>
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

    /// <summary>Coroutine that makes the car jolt forward, which frightens the dog and annoys the guard.</summary>
    public override IEnumerator<Wait> AttendToCar()
    {
        car.StartStop();
        crosser.Freak();
        attendant.Disapprove(Camera.GetCameraOf(this).Transform);
        yield return Wait.Seconds(2);
    }

    /// <summary>Makes the guard play with the stop sign. Has no effect until the dog has crossed the road.</summary>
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
        crosser.Object.IsActive = false;
    }
}
