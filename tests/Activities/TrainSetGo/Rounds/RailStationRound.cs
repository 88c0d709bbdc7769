using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>Has the porter take the tower of luggage down and throw it into the train, piece by piece.</summary>
sealed class RailStationRound() : StationRound<SceneController_RAIL>("Station")
{
    protected override void Play()
    {
        var tower = Station.propTower;
        var confetti = WatchConfetti(Station.confetti);
        Tap(Station.stationClock);
        WaitUntil("a passenger has brought the luggage", () => tower.IsTowerDropped || confetti(), atMost: 60);
        Show("Six pieces of luggage");
        Until("all of it is in the train", confetti, () =>
        {
            // Whoever holds a piece throws it; what has fallen off the tower is asked for by itself.
            if (tower.AllProps.FirstOrDefault(piece => piece.Holder is not null) is { } held) TapIfFree(held);
            else if (tower.CurrentProps.Count > 0) TapIfFree(tower.Worker);
            else if (tower.AllProps.FirstOrDefault(piece => piece.CanBeFetched && CanTouch(piece)) is { } fallen) Tap(fallen);
            Wait(.6f);
        });
        Reward("everybody cheers", confetti);
    }

    void TapIfFree(Component thing)
    {
        if (CanTouch(thing)) Tap(thing);
    }
}
