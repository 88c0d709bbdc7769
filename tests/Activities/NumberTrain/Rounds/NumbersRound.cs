using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>Puts number after number on the train, by taps and by hand, until nine are counted and a balloon says "ten".</summary>
sealed class NumbersRound() : StationRound<NumbersStation>("Numbers")
{
    int shown;

    IEnumerable<NumberBrick> Bricks => Station.numberBricks.Where(static brick => brick.IsRunning);

    protected override Dictionary<string, string> Unseen => BesideTheTracks("Tulip");

    protected override void Play()
    {
        var ten = WatchStart(() => Station.bigBalloon.IsRunning);
        Until("the balloon comes", ten, PutNext);
        Reward("\"Ten!\"", ten);
    }

    void PutNext()
    {
        if (!IsReady || !Station.fitWoman.BricksLayedOut) return;
        if (Station.IsTierFinished()) DriveAwayAndBack();
        else if (Train.NumberPegs.FirstOrDefault(static peg => peg.IsWrong) is { AttachedBrick: { } wrong } && CanTouch(wrong))
            Drag(wrong, onto: wrong.InitPos);
        else if (Bricks.Where(static brick => brick is { Interactable: true, Transform.Parent: null })
            .MinBy(static brick => brick.Number) is { } next)
            Put(next);
    }

    void Put(NumberBrick next)
    {
        if (!Reaches(next)) return;
        if (Station.noOfCarriages > shown)
        {
            shown = Station.noOfCarriages;
            // The tower is just tumbling into its row.
            Wait(1.2f);
            Show($"{3 * shown} numbers");
        }
        if (next.Number % 3 == 0) Drag(next, onto: Train.NumberPegs.First(peg => peg.IsRunning && peg.TargetNumber == next.Number));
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
