namespace Mobbi.Cars;

/// <summary>A crossing. Whoever holds the sign stops the car until a dog has walked across the road.</summary>
public sealed class DB_StationStopSign : DB_Station
{
    public C_StopSign stopSign = null!;

    public DB_Pug[] crossers = [];

    /// <summary>The kerb where the dog waits, the one across the road, and where it walks off to.⧉3</summary>
    public Transform readyToCross = null!;
    public Transform crossed = null!;
    public Transform leave = null!;

    DB_Pug crosser = null!;

    /// <summary>The sign lets the car go.</summary>
    public bool IsGo { get; private set; }

    /// <summary>While the sign says stop, a tap gets the car a telling-off.</summary>
    public override bool IsComplete => IsGo;

    public override void ResetStation()
    {
        base.ResetStation();
        IsGo = false;
        stopSign.ShowStop();
        foreach (var dog in crossers) dog.Object.IsActive = false;
        crosser = Chance.Pick(crossers);
        crosser.Object.IsActive = true;
        crosser.StandAt(readyToCross);
    }

    public override void Greet()
    {
        attendant.Disapprove(Driver.Transform);
        Run(Cross());
    }

    public override void Signal() => car.Signal();

    public override IEnumerator<Wait> AttendToCar()
    {
        car.StartStop();
        crosser.Freak();
        attendant.Disapprove(Camera.For(this).Transform);
        yield return Wait.Seconds(2);
    }

    /// <summary>Plays with the sign, once the dog is across.</summary>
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
