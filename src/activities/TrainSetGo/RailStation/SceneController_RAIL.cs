using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Railway station controller. When the train has parked, a passenger brings a tower of luggage for it, and one of the waiting figures
/// takes a nap on the bench.
/// </summary>
public class SceneController_RAIL : TrainStationController_TSG
{
    // Distance from the bench at which a figure jumps onto it, in units.
    const float BenchDistance = 1.1f;

    public PropTowerController propTower = null!;

    public Newspaper_RAIL newspaper = null!;

    public ConfettiController_TSG confetti = null!;

    public TrainStationClock_RAIL stationClock = null!;

    public AttachPoint? benchSitPoint;

    /// <summary>Particle system for the "Z" letters that rise from a sleeping figure.</summary>
    public ParticleSystem snores = null!;

    public SceneController_RAIL() => Crew = new(this);

    internal LuggageCrew Crew { get; }

    // The events below are never unsubscribed, because they cannot occur while the train is away.
    protected override void OnStarted()
    {
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += _ =>
        {
            if (IsActiveScene) Crew.TryThrowLuggage(propTower.worker);
        };
    }

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        if (!IsActiveScene) return;
        propTower.ResetScene();
        if (benchSitPoint is not { IsAvailable: true } seat) return;
        // A figure that is still laughing goes to the bench afterwards.
        var tiredTottle =
            PresentTottles.Find(tottle => tottle is { IsBusy: false, IsAttached: false, IsDragging: false } && !IsWorker(tottle));
        tiredTottle?.StartTask(task => SitOnBench(task, seat));
    }

    bool IsWorker(TSG_Tottle tottle) => tottle == propTower.worker || tottle == propTower.passenger;

    static IEnumerator<Wait> SitOnBench(FigureTask task, AttachPoint seat)
    {
        yield return task.Seek(seat.Transform, BenchDistance);
        // The player may have put another figure there in the meantime.
        if (!seat.IsAvailable) yield break;
        yield return task.JumpOnto(seat);
        task.Figure.TrySetState(new FallingAsleepState_RAIL());
    }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        Log.Info("SceneController_RAIL.HandleActivityEnter");
    }

    public override void HandleActivityExit()
    {
        foreach (var tottle in PresentTottles) tottle.StopTask();
        base.HandleActivityExit();
        newspaper.Reset();
        // Prevents figures from taking the newspaper on the train when they board.
        newspaper.ClearAttachPoints();
        propTower.Reset();
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.RegisterTottleEvents(activeTottles);
        newspaper.AddAttachPoints(activeTottles.Select(static tottle => tottle.NewspaperHoldPoint).OfType<AttachPoint>());
    }

    /// <summary>Clamps a position to the platform, and keeps it clear of the luggage tower's spot, even while there is no tower.</summary>
    public override Vector3 ClampToPlatform(Vector3 position)
    {
        const float MinDistance = 1.6f;
        var platformPosition = base.ClampToPlatform(position);
        float towerX = propTower.dropPoint.Position.X;
        bool isByTower = MathF.Abs(platformPosition.X - towerX) < MinDistance;
        return isByTower ? platformPosition with { X = towerX + MinDistance } : platformPosition;
    }

    /// <summary>
    /// Like the base method, but leaves the passenger off the screen, because she walks in with the luggage tower.
    /// </summary>
    protected override Vector3 GetArrivalPosition(TSG_Tottle tottle) =>
        tottle == propTower.passenger && !tottle.IsVisible ? tottle.Transform.Position : base.GetArrivalPosition(tottle);

    /// <summary>Prompts an idle player: the luggage worker waves to offer his help.</summary>
    public override void HandleTimeOut() => propTower.worker.Greet();

    /// <summary>Celebrates with confetti and cheering figures when all luggage is in the train.</summary>
    public void HandleActivityComplete()
    {
        ResetTimeout();
        confetti.RevealConfetti();
        foreach (var tottle in PresentTottles)
        {
            // The figure that threw the last piece of luggage is still laughing, and only idle figures can celebrate.
            if (tottle.CurrentState is LaughingState) tottle.TrySetState(new IdleState());
            tottle.Celebrate();
        }
    }

    /// <summary>Makes the waiting figures laugh when the hands of the clock spin.</summary>
    public void HandleClockSpin()
    {
        foreach (var tottle in trainStopTottles)
            if (tottle.IsIdle && !IsWorker(tottle)) tottle.Laugh();
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => tottle.OnTap += Crew.HandleObjectTapped;

    protected override void OnUpdate()
    {
        if (benchSitPoint is not { } bench) return;
        bool isTottleAsleep = bench.Attached is TSG_Tottle { IsVisible: true, CurrentState: SleepingState };
        if (isTottleAsleep == snores.IsEmitting) return;
        if (isTottleAsleep) snores.Play();
        else snores.Stop();
    }
}
