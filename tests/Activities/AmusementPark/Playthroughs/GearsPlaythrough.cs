namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the gear puzzle: places a gear on each peg of the chain, alternating between drags and taps, and turns the
/// large gear until the train has left.
/// </summary>
sealed class GearsPlaythrough() : Playthrough("AmusementPark/Gears")
{
    GearsPuzzleController game = null!;
    bool placesNextGearByTap;

    protected override void Play()
    {
        game = Require<GearsPuzzleController>();
        WaitForTrain();
        // The first levels only demonstrate how gears turn. The playthrough continues until a level has a gear to place.
        while (game.IsGearsComplete)
        {
            DriveTrainAway();
            WaitForTrain();
        }
        PlaceGears();
        DriveTrainAway();
        WaitForReward("a cloud hides the board", () => game.smokeParticles.All(static puff => puff.Object.IsActive));
    }

    void WaitForTrain() => WaitUntil("the train waits", () => game.train.IsDriving);

    void PlaceGears()
    {
        WaitUntil("the tray is there", () => game.selectionPanelGroup.Object.IsActive);
        Wait(1);
        TakeScreenshot("Where is a gear missing?");
        RepeatUntil("every peg of the chain has its gear", () => game.IsGearsComplete, PlaceNextGear);
        TakeScreenshot("All gears are in their places");
    }

    void PlaceNextGear()
    {
        var emptyPeg = game.ActivePegs.Find(peg => IsInChain(peg) && peg.ActiveGear is null);
        if (emptyPeg is null) return;
        // A gear on a decoy peg does not turn the other gears, so it is moved to the empty peg of the chain.
        var pegOutsideChain = game.ActivePegs.Find(peg => !IsInChain(peg) && peg.ActiveGear is { IsPlaced: true });
        if (pegOutsideChain is { ActiveGear: { } idleGear }) Drag(idleGear, emptyPeg);
        else if (FindAll<GearUIOption>().Find(static option => option.IsActive) is { } option) PlaceFromTray(option, emptyPeg);
        Wait(.6f);
    }

    void PlaceFromTray(GearUIOption option, GearPeg peg)
    {
        if (placesNextGearByTap)
        {
            Tap(option);
            Tap(peg);
        }
        else Drag(option, peg);
        placesNextGearByTap = !placesNextGearByTap;
    }

    void DriveTrainAway()
    {
        var isLeaving = Watch(() => game.train.State == GearPuzzle_Train.TrainStateID.Exiting);
        RepeatUntil("the train has gone", isLeaving, TurnBigGear);
        Wait(1.2f);
        TakeScreenshot("There it goes");
    }

    void TurnBigGear()
    {
        if (!game.train.IsDriving) return;
        Tap(game.MainLargeGear!);
        Wait(.7f);
    }

    bool IsInChain(GearPeg peg) => peg != game.MainPeg
        && game.ActivePegs.Exists(other => other != peg && other.IsInReach(peg.Transform.Position));
}
