using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The rail station. When the train has come, a passenger brings a tower of luggage to be loaded, and one of those who wait goes to the
/// bench for a nap.
/// </summary>
public class SceneController_RAIL : TrainStationController_TSG
{
    // From so near one sits down.
    const float BenchDistance = 1.1f;

    public PropTowerController propTower = null!;

    public Newspaper_RAIL newspaper = null!;

    public ConfettiController_TSG confetti = null!;

    public TrainStationClock_RAIL stationClock = null!;

    public AttachPoint? benchSitPoint;

    /// <summary>Letters that rise from whoever has a nap there.</summary>
    public ParticleSystem snores = null!;

    public SceneController_RAIL() => Crew = new(this);

    internal LuggageCrew Crew { get; }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        Log.Info("SceneController_RAIL.HandleActivityEnter");
    }

    public override void HandleActivityExit()
    {
        foreach (var tottle in Present) tottle.StopTask();
        base.HandleActivityExit();
        newspaper.Reset();
        // Whoever is given it now would carry it off.
        newspaper.ClearAttachPoints();
        propTower.Reset();
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.RegisterTottleEvents(activeTottles);
        newspaper.AddAttachPoints(activeTottles.Select(static tottle => tottle.NewspaperHoldPoint).OfType<AttachPoint>());
    }

    /// <summary>Also beside the tower of luggage, which may not stand there yet: it would hide him.</summary>
    public override Vector3 ClampToPlatform(Vector3 position)
    {
        const float Beside = 1.6f;
        var free = base.ClampToPlatform(position);
        float tower = propTower.dropPoint.Position.X;
        return MathF.Abs(free.X - tower) < Beside ? free with { X = tower + Beside } : free;
    }

    /// <summary>The porter asks for the next piece, or to be let throw the one that he has.</summary>
    public override void HandleTimeOut() => propTower.worker.Greet();

    /// <summary>To be wired to the tower: all luggage is in the train.</summary>
    public void HandleActivityComplete()
    {
        ResetTimeout();
        confetti.RevealConfetti();
        foreach (var tottle in Present)
        {
            // Whoever threw the last piece is still laughing about it, and only the idle can cheer.
            if (tottle.CurrentState is LaughingState) tottle.TrySetState(new IdleState());
            tottle.Celebrate();
        }
    }

    /// <summary>To be wired to the clock.</summary>
    public void HandleClockSpin()
    {
        foreach (var tottle in trainStopTottles)
            if (tottle.IsIdle && !IsWorker(tottle)) tottle.Laugh();
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => tottle.OnTap += Crew.HandleObjectTapped;

    // What is wired stays wired: while the train is away, there is no tower.
    protected override void OnStarted()
    {
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += _ =>
        {
            if (IsActiveScene) Crew.TryThrowLuggage(propTower.worker);
        };
    }

    protected override void OnUpdate()
    {
        if (benchSitPoint is not { } bench) return;
        bool isSomebodyAsleep = bench.Attached is TSG_Tottle { IsVisible: true, CurrentState: SleepingState };
        if (isSomebodyAsleep == snores.IsEmitting) return;
        if (isSomebodyAsleep) snores.Play();
        else snores.Stop();
    }

    bool IsWorker(TSG_Tottle tottle) => tottle == propTower.worker || tottle == propTower.passenger;

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        if (!IsActiveScene) return;
        propTower.ResetScene();
        if (benchSitPoint is not { IsAvailable: true } seat) return;
        // Somebody who still laughs about the clock goes as soon as that is over.
        Present.Find(tottle => tottle is { IsBusy: false, IsAttached: false, IsDragging: false } && !IsWorker(tottle))
            ?.Do(task => SitOnBench(task, seat));
    }

    static IEnumerator<Wait> SitOnBench(FigureTask task, AttachPoint seat)
    {
        yield return task.SeekAttachPoint(seat, BenchDistance);
        task.Figure.TrySetState(new FallingAsleepState_RAIL());
    }
}
