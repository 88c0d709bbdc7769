using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>Gives somebody the newspaper, and has the porter throw a tower of luggage into the train, piece by piece.</summary>
sealed class RailStationRound() : StationRound<SceneController_RAIL>("Station")
{
    protected override void Play()
    {
        var tower = Station.propTower;
        var confetti = WatchConfetti(Station.confetti);
        Tap(Station.stationClock);
        WaitUntil("a passenger has brought the luggage", () => tower.IsTowerDropped || confetti(), atMost: 60);
        Show("Six pieces of luggage");
        if (CanTouch(Station.newspaper) && Station.Present.FirstOrDefault(tottle =>
            tottle is { IsIdle: true, IsPet: false, IsHoldingProp: false } && CanTouch(tottle)) is { } reader)
        {
            Drag(Station.newspaper, onto: Target.Beside(reader, 0, 1));
            Wait(.5f);
            Show("What is new?");
        }
        Until("all of it is in the train", confetti, () =>
        {
            // Whoever holds a piece throws it, and can be asked where luggage hides that; what has fallen off the tower is asked for by
            // itself. Both may hide others.
            var held = tower.AllProps.Where(static piece => piece.Holder is not null).ToList();
            if (held.Concat<Component>(held.Select(static piece => piece.Holder!)).FirstOrDefault(component =>
                CanTouch(component)) is { } load)
                Tap(load);
            else if (tower.CurrentProps.Count > 0 && CanTouch(tower.worker)) Tap(tower.worker);
            else if (tower.AllProps.FirstOrDefault(piece => piece.CanBeFetched && CanTouch(piece)) is { } fallen) Tap(fallen);
            else if (tower.AllProps.Where(static piece => piece.CanBeFetched)
                .Select(static piece => InTheWayOf(piece)?.GetAbove<TSG_Tottle>())
                .FirstOrDefault(tottle => tottle is not null && CanTouch(tottle)) is { } before)
                Drag(before, onto: Target.InPicture(AnyOf(.5f, .7f), .2f));
            Wait(.6f);
        });
        Reward("everybody cheers", confetti);
    }
}
