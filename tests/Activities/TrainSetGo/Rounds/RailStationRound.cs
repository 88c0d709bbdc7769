using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the railway station: gives a passenger the newspaper, and has figures throw a tower of luggage into the train,
/// piece by piece.
/// </summary>
sealed class RailStationRound() : StationRound<SceneController_RAIL>("Station")
{
    protected override void Play()
    {
        var tower = Station.propTower;
        var confetti = WatchConfetti(Station.confetti);
        Tap(Station.stationClock);
        WaitUntil("a passenger has brought the luggage", () => tower.IsTowerDropped || confetti(), atMost: 60);
        Show("Six pieces of luggage");
        var reader =
            Station.Present.FirstOrDefault(tottle => tottle is { IsIdle: true, IsPet: false, IsHoldingProp: false } && CanTouch(tottle));
        if (CanTouch(Station.newspaper) && reader is not null)
        {
            Drag(Station.newspaper, onto: Target.Beside(reader, 0, 1));
            Wait(.5f);
            Show("What is new?");
        }
        Until("all of it is in the train", confetti, () =>
        {
            // A tap on a figure or on the piece that it holds makes the figure throw the piece. A tap on a fallen piece makes a figure
            // fetch it. Figures that cover a fallen piece are dragged away.
            var heldPieces = tower.AllProps.Where(static piece => piece.Holder is not null).ToList();
            var throwTargets = heldPieces.Concat<Component>(heldPieces.Select(static piece => piece.Holder!));
            if (throwTargets.FirstOrDefault(component => CanTouch(component)) is { } throwTarget) Tap(throwTarget);
            else if (tower.CurrentProps.Count > 0 && CanTouch(tower.worker)) Tap(tower.worker);
            else if (tower.AllProps.FirstOrDefault(piece => piece.CanBeFetched && CanTouch(piece)) is { } fallenPiece) Tap(fallenPiece);
            else if (tower.AllProps.Where(static piece => piece.CanBeFetched)
                .Select(static piece => ObjectInFrontOf(piece)?.GetInParents<TSG_Tottle>())
                .FirstOrDefault(tottle => tottle is not null && CanTouch(tottle)) is { } figureInFront)
                Drag(figureInFront, onto: Target.OnScreen(AnyOf(.5f, .7f), .2f));
            Wait(.6f);
        });
        Reward("everybody cheers", confetti);
    }
}
