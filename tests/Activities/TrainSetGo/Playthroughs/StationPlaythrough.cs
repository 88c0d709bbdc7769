namespace Mobbi.TrainSetGo.Tests;

/// <summary>Base class for automated playthroughs at a station of the train set.</summary>
abstract class StationPlaythrough<T>(string door) : Playthrough($"{TrainSetGoSet.SceneName}/{door}") where T : TrainStationController_TSG
{
    protected T Station => field ??= Require<T>();

    protected override SceneNavigator CreateNavigator() => new TrainStationNavigator(SceneName, typeof(T));

    /// <summary>Returns a function that checks whether the confetti cannons have fired since this call.</summary>
    protected Func<bool> WatchConfetti(ConfettiController_TSG confetti)
    {
        int previousCount = confetti.confettiCenter.Count;
        return Watch(() =>
        {
            int count = confetti.confettiCenter.Count;
            bool isMore = count > previousCount;
            previousCount = count;
            return isMore;
        });
    }

    /// <summary>
    /// Returns to the station with an arrow button if the train has left it, for example because a touch missed a tool and dragged the
    /// train.
    /// </summary>
    protected void ReturnToStation()
    {
        if (Station.IsActiveScene) return;
        Tap(TrainRide.Train.Transform.Position.X > Station.Transform.Position.X ? "Previous station" : "Next station");
        WaitUntil("the train is back", () => Station.IsActiveScene && !TrainRide.Train.IsParking);
    }
}
