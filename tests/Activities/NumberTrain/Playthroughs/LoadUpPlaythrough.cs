namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Automated playthrough of the loading station: loads each brick into the carriage of the same colour, with a drag or two taps, until the
/// rainbow appears. Then repeats this with two carriages.
/// </summary>
sealed class LoadUpPlaythrough() : StationPlaythrough<LoadUpStation>("LoadUp")
{
    const int Levels = 2;

    // Number of carriages in the last screenshot. When the train gets longer, another screenshot is taken.
    int shownCarriageCount;

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Boulder");

    protected override void Play()
    {
        for (int level = 0; level < Levels; level++)
        {
            var rainbowAppears = WatchStart(() => Train.rainbow.IsActiveAndEnabled);
            RepeatUntil("all that matches is in the train", rainbowAppears, LoadNextBrick);
            WaitForReward("a rainbow", rainbowAppears);
        }
    }

    void LoadNextBrick()
    {
        if (!IsReady || !Station.fitWoman.BricksLayedOut) return;
        var matchingBricks = FindAll<LoadUpBrick>()
            .FindAll(static brick => brick is { Interactable: true, Transform.Parent: null } && FindCarriageFor(brick) is not null);
        var brick = matchingBricks.Find(brick => CanReach(brick));
        if (brick is null) return;
        if (Station.noOfCarriages > shownCarriageCount) PhotographLevel();
        var carriage = FindCarriageFor(brick)!;
        bool usesTaps = matchingBricks.Count % 2 == 0;
        if (usesTaps) LoadByTaps(brick, carriage);
        else Drag(brick, onto: Target.Beside(carriage, 0, 2.6f));
        Wait(.8f);
    }

    static Carriage? FindCarriageFor(LoadUpBrick brick) =>
        Array.Find(Train.carriages, carriage => carriage.IsActiveAndEnabled && carriage.ColorIndex == brick.ColorIndex);

    void PhotographLevel()
    {
        shownCarriageCount = Station.noOfCarriages;
        // Waits for the bricks, which are still jumping into their row.
        Wait(1.2f);
        TakeScreenshot("Which carriage is it for?");
    }

    // Loads a brick by taps: the first tap opens a carriage, and the second tap sends the brick there.
    void LoadByTaps(LoadUpBrick brick, Carriage carriage)
    {
        if (!carriage.IsCargoOpen) Tap(carriage.cargoCabins[0]);
        Wait(.5f);
        Tap(brick);
    }
}
