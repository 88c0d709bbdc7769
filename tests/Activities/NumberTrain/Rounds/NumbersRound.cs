using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the number station: places the numbers on the train in order by taps and drags, until nine have been counted
/// and a balloon says "ten".
/// </summary>
sealed class NumbersRound() : StationRound<NumbersStation>("Numbers")
{
    int shownCount;
    bool hasErred;

    IEnumerable<NumberBrick> Bricks => Station.numberBricks.Where(static brick => brick.IsActiveAndEnabled);

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Tulip");

    protected override void Play()
    {
        var ten = WatchStart(() => Station.bigBalloon.IsActiveAndEnabled);
        Until("the balloon comes", ten, PutNext);
        Reward("\"Ten!\"", ten);
        Until("the air goes out of it", () => !Station.bigBalloon.shape.IsEnabled, () =>
        {
            if (CanTouch(Station.bigBalloon)) Tap(Station.bigBalloon);
            Wait(.3f);
        });
        Wait(.7f);
        Show("Pffff!");
    }

    void PutNext()
    {
        if (!IsReady || !Station.fitWoman.BricksLayedOut) return;
        if (Station.noOfCarriages > shownCount)
        {
            shownCount = Station.noOfCarriages;
            // The tower is still falling into its row.
            Wait(1.2f);
            Show($"{3 * shownCount} numbers");
        }
        if (Station.IsTierFinished()) DriveAwayAndBack();
        else if (Train.NumberPegs.FirstOrDefault(static peg => peg.IsWrong) is { AttachedBrick: { } wrong })
        {
            // In some runs, removes a wrong number before the children beside the train do so.
            if (AnyOf(true, false, false) && CanTouch(wrong)) Drag(wrong, onto: wrong.InitPos);
            else Wait(3);
        }
        else
        {
            var remaining = Bricks.Where(static brick => brick is { Interactable: true, Transform.Parent: null })
                .OrderBy(static brick => brick.Number).ToList();
            if (remaining.Count == 0) return;
            if (hasErred || remaining.Count == 1 || !CanReach(remaining[1]))
            {
                Put(remaining[0]);
                return;
            }
            hasErred = true;
            Drag(remaining[1], onto: PegFor(remaining[0]));
            Wait(2.5f);
            Show("That is not right");
        }
    }

    static NumberPeg PegFor(NumberBrick brick) => Train.NumberPegs.First(peg => peg.IsActiveAndEnabled && peg.TargetNumber == brick.Number);

    void Put(NumberBrick next)
    {
        if (!CanReach(next)) return;
        if (next.Number % 3 == 0) Drag(next, onto: PegFor(next));
        else Tap(next);
        Wait(.8f);
    }

    // Drives the train away and back after all nine numbers have been placed, which restarts the game.
    void DriveAwayAndBack()
    {
        DriveOn(back: true);
        DriveOn();
    }
}
