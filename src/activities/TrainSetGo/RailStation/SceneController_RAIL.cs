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
    const string PLAY_DRIVING_MUSIC_EVENT = "switchto_train_music", PLAY_SCENE_MUSIC_EVENT = "switchto_scene02_music";

    // From so near one sits down.
    const float BenchReach = 1.1f;

    public PropTowerController propTower = null!;

    public Newspaper_RAIL newspaper = null!;

    public ConfettiController_TSG confetti = null!;

    public TrainStationClock_RAIL stationClock = null!;

    public AttachPoint? benchSitPoint;

    // Everybody who takes part in this visit. The tower has the same list.
    List<TSG_Tottle> tottlesInScene = [];

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        MainScene.SetActiveTrainStation(this);
        SubscribeEvents();
        propTower.OnActivityComplete += HandleActivityComplete;
        propTower.OnUserInteraction += HandleUserInteraction;
        Log.Info("SceneController_RAIL.HandleActivityEnter");
        propTower.SetLuggageThrowTarget(Train.LuggageThrowTarget);
    }

    public override void HandleActivityExit()
    {
        base.HandleActivityExit();
        MainScene.ResetActiveTrainStation();
        propTower.OnActivityComplete -= HandleActivityComplete;
        propTower.OnUserInteraction -= HandleUserInteraction;
        newspaper.Reset();
        UnsubscribeEvents();
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        foreach (var tottle in new[] { propTower.Passenger, propTower.Worker })
            if (tottle.Object.IsActiveInHierarchy && !activeTottles.Contains(tottle)) activeTottles.Add(tottle);
        tottlesInScene = activeTottles;
        base.RegisterTottleEvents(activeTottles);
        newspaper.AddAttachPoints(activeTottles.Select(static tottle => tottle.NewspaperHoldPoint).OfType<AttachPoint>());
        propTower.RegisterTottles(activeTottles);
    }

    public override void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        // Passenger and worker have taken part too, and are in no list of the station or the train.
        base.UnregisterTottleEvents([.. activeTottles.Union(tottlesInScene)]);
        newspaper.ClearAttachPoints();
        tottlesInScene.Clear();
    }

    public override void TurnOnMusic() => Sound.Fire(PLAY_SCENE_MUSIC_EVENT, Transform);

    public override void TurnOffMusic() => Sound.Fire(PLAY_DRIVING_MUSIC_EVENT, Transform);

    public override void HandleTimeOut() => propTower.HandleTimeOut();

    void SubscribeEvents()
    {
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += HandleTrainTapped;
        stationClock.OnClockSpin += HandleClockSpin;
        propTower.RegisterEvents();
    }

    void UnsubscribeEvents()
    {
        Train.OnTrainParked -= HandleTrainParked;
        Train.OnTap -= HandleTrainTapped;
        stationClock.OnClockSpin -= HandleClockSpin;
        propTower.Reset();
    }

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        propTower.ResetScene();
        SitOnBench(tottlesInScene);
    }

    void SitOnBench(List<TSG_Tottle> tottles) => TrySitOnBench(tottles.Find(tottle =>
        tottle is { IsIdle: true, IsAttached: false } && tottle != propTower.Worker && tottle != propTower.Passenger));

    void TrySitOnBench(TSG_Tottle? tottle)
    {
        if (benchSitPoint is { IsAvailable: true } seat) tottle?.Do(errand => TakeNap(errand, seat));
    }

    static IEnumerator<Wait> TakeNap(Errand errand, AttachPoint seat)
    {
        yield return errand.SeekAttachPoint(seat, BenchReach);
        errand.Figure.TrySetState(new FallingAsleepState());
    }

    void HandleActivityComplete()
    {
        ResetTimeout();
        confetti.RevealConfetti();
        foreach (var tottle in tottlesInScene)
        {
            // Whoever threw the last piece is still laughing about it, and only the idle can cheer.
            if (tottle.CurrentState is LaughingState) tottle.TrySetState(new IdleState());
            tottle.Celebrate();
        }
    }

    void HandleUserInteraction() => ResetTimeout();

    void HandleTrainTapped(ITouchable touchable)
    {
        ResetTimeout();
        propTower.HandleTrainTapped();
    }

    void HandleClockSpin()
    {
        ResetTimeout();
        foreach (var tottle in trainStopTottles)
            if (tottle.IsIdle) tottle.Laugh();
    }
}
