using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>Puts number after number on the train, by taps and by hand, until nine are counted and a balloon says "ten".</summary>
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
            // The tower is just tumbling into its row.
            Wait(1.2f);
            Show($"{3 * shownCount} numbers");
        }
        if (Station.IsTierFinished()) DriveAwayAndBack();
        else if (Train.NumberPegs.FirstOrDefault(static peg => peg.IsWrong) is { AttachedBrick: { } wrong })
        {
            // Whoever stands beside the train carries it back, unless the child is quicker.
            if (AnyOf(true, false, false) && CanTouch(wrong)) Drag(wrong, onto: wrong.InitPos);
            else Wait(3);
        }
        else if (Bricks.Where(static brick => brick is { Interactable: true, Transform.Parent: null })
            .OrderBy(static brick => brick.Number).ToList() is [var next, .. var later])
        {
            if (hasErred || later.Count == 0 || !CanReach(later[0])) Put(next);
            else
            {
                hasErred = true;
                Drag(later[0], onto: PegFor(next));
                Wait(2.5f);
                Show("That is not right");
            }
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

    // All nine are on the train, and it takes a ride to begin again.
    void DriveAwayAndBack()
    {
        DriveOn(back: true);
        DriveOn();
    }
}
