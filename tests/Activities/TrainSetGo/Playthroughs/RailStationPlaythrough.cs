namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Automated playthrough of the railway station: gives a passenger the newspaper, and has figures throw a tower of luggage into the train,
/// piece by piece.
/// </summary>
sealed class RailStationPlaythrough() : StationPlaythrough<SceneController_RAIL>("Station")
{
    PropTowerController Tower => Station.propTower;

    IEnumerable<WobblingTowerProp> FetchablePieces => Tower.FindAllPieces().Where(static piece => piece.CanBeFetched);

    protected override void Play()
    {
        var hasConfettiFallen = WatchConfetti(Station.confetti);
        Tap(Station.stationClock);
        WaitUntil("a passenger has brought the luggage", () => Tower.IsTowerDropped || hasConfettiFallen(), timeout: 60);
        TakeScreenshot("Six pieces of luggage");
        GiveNewspaper();
        RepeatUntil("all of it is in the train", hasConfettiFallen, ContinueLoading);
        WaitForReward("everybody cheers", hasConfettiFallen);
    }

    void GiveNewspaper()
    {
        var reader =
            Station.PresentTottles.Find(tottle => tottle is { IsIdle: true, IsPet: false, IsHoldingProp: false } && CanTouch(tottle));
        if (!CanTouch(Station.newspaper) || reader is null) return;
        Drag(Station.newspaper, onto: Target.Beside(reader, 0, 1));
        Wait(.5f);
        TakeScreenshot("What is new?");
    }

    // Makes a figure throw the piece of luggage in its arms, or fetch the next piece.
    void ContinueLoading()
    {
        if (FindThrowTarget() is { } throwTarget) Tap(throwTarget);
        else if (Tower.Pieces.Count > 0 && CanTouch(Tower.worker)) Tap(Tower.worker);
        else if (FetchablePieces.FirstOrDefault(piece => CanTouch(piece)) is { } fallenPiece) Tap(fallenPiece);
        else if (FindFigureInFrontOfPiece() is { } figure) Drag(figure, onto: Target.OnScreen(PickRandom(.5f, .7f), .2f));
        Wait(.6f);
    }

    // Returns the target of the tap that makes a figure throw a piece of luggage: the figure, or the luggage in its arms. Returns null if
    // neither can be tapped.
    Component? FindThrowTarget()
    {
        var heldPieces = Tower.FindAllPieces().Where(static piece => piece.Holder is not null).ToList();
        var targets = heldPieces.Concat<Component>(heldPieces.Select(static piece => piece.Holder!));
        return targets.FirstOrDefault(target => CanTouch(target));
    }

    TSG_Tottle? FindFigureInFrontOfPiece() => FetchablePieces
        .Select(static piece => ObjectInFrontOf(piece)?.GetInParents<TSG_Tottle>())
        .FirstOrDefault(figure => figure is not null && CanTouch(figure));
}
