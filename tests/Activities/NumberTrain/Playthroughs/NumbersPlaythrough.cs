namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Automated playthrough of the number station: places the numbers on the train in order with taps and drags, until nine have been counted
/// and a balloon says "ten".
/// </summary>
sealed class NumbersPlaythrough() : StationPlaythrough<NumbersStation>("Numbers")
{
    // Number of carriages in the last screenshot. When the train gets longer, another screenshot is taken.
    int shownCarriageCount;

    // Whether the playthrough has already put a number on a wrong peg.
    bool hasErred;

    IEnumerable<NumberBrick> Bricks => Station.numberBricks.Where(static brick => brick.IsActiveAndEnabled);

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Tulip");

    protected override void Play()
    {
        var balloonAppears = WatchStart(() => Station.bigBalloon.IsActiveAndEnabled);
        RepeatUntil("the balloon comes", balloonAppears, ContinueCounting);
        WaitForReward("\"Ten!\"", balloonAppears);
        RepeatUntil("the air goes out of it", () => !Station.bigBalloon.touchArea.IsEnabled, () =>
        {
            if (CanTouch(Station.bigBalloon)) Tap(Station.bigBalloon);
            Wait(.3f);
        });
        Wait(.7f);
        TakeScreenshot("Pffff!");
    }

    void ContinueCounting()
    {
        if (!IsReady || !Station.fitWoman.BricksLayedOut) return;
        if (Station.noOfCarriages > shownCarriageCount) PhotographRow();
        if (Station.IsTierFinished())
        {
            DriveAwayAndBack();
            return;
        }
        var wrongBrick = Array.Find(Train.NumberPegs, static peg => peg.HasWrongBrick)?.AttachedBrick;
        if (wrongBrick is not null)
        {
            RemoveWrongNumber(wrongBrick);
            return;
        }
        PlaceNextNumber();
    }

    void PlaceNextNumber()
    {
        var remainingBricks = Bricks.Where(static brick => brick is { Interactable: true, Transform.Parent: null })
            .OrderBy(static brick => brick.Number).ToList();
        if (remainingBricks.Count == 0) return;
        bool canMakeMistake = !hasErred && remainingBricks.Count > 1 && CanReach(remainingBricks[1]);
        if (canMakeMistake) PutOnWrongPeg(remainingBricks[1], GetPegFor(remainingBricks[0]));
        else PutOnPeg(remainingBricks[0]);
    }

    void PhotographRow()
    {
        shownCarriageCount = Station.noOfCarriages;
        // Waits for the tower of numbers, which is still falling into a row.
        Wait(1.2f);
        TakeScreenshot($"{3 * shownCarriageCount} numbers");
    }

    // Sometimes removes a wrong number before the children beside the train do so.
    void RemoveWrongNumber(NumberBrick brick)
    {
        bool takesItOff = PickRandom(true, false, false);
        if (takesItOff && CanTouch(brick)) Drag(brick, onto: brick.InitPos);
        else Wait(3);
    }

    void PutOnWrongPeg(NumberBrick brick, NumberPeg peg)
    {
        hasErred = true;
        Drag(brick, onto: peg);
        Wait(2.5f);
        TakeScreenshot("That is not right");
    }

    void PutOnPeg(NumberBrick brick)
    {
        if (!CanReach(brick)) return;
        bool isDragged = brick.Number % 3 == 0;
        if (isDragged) Drag(brick, onto: GetPegFor(brick));
        else Tap(brick);
        Wait(.8f);
    }

    static NumberPeg GetPegFor(NumberBrick brick) =>
        Train.NumberPegs.First(peg => peg.IsActiveAndEnabled && peg.TargetNumber == brick.Number);

    // Drives the train away and back after all nine numbers have been placed, which restarts the game.
    void DriveAwayAndBack()
    {
        DriveBack();
        DriveOn();
    }
}
