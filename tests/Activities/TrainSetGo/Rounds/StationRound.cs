using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>A round at one of the stations where the train stops.</summary>
abstract class StationRound<T>(string door) : Round($"{TrainSetGoSet.SceneName}/{door}") where T : TrainStationController_TSG
{
    protected T Station => field ??= Require<T>();

    protected override Tour NewTour() => new TrainTour(Place, typeof(T));

    /// <summary>True once the cannons have been fired anew.</summary>
    protected Func<bool> WatchConfetti(ConfettiController_TSG confetti)
    {
        int before = confetti.confettiCenter.Count;
        return Watch(() => before < (before = confetti.confettiCenter.Count));
    }

    /// <summary>A finger beside a tool may have drawn the train out of the station: an arrow brings it back.</summary>
    protected void ComeBack()
    {
        if (Station.IsActiveScene) return;
        Tap(Journey.Train.Transform.Position.X > Station.Transform.Position.X ? "Previous station" : "Next station");
        WaitUntil("the train is back", () => Station.IsActiveScene && !Journey.Train.IsParking);
    }
}
