using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the loading station: loads each brick into the carriage of its colour by drag or by two taps until the rainbow
/// appears, and repeats this with two carriages.
/// </summary>
sealed class LoadUpRound() : StationRound<LoadUpStation>("LoadUp")
{
    const int Levels = 2;

    int shownCount;

    static IEnumerable<Carriage> Carriages => Train.carriages.Where(static carriage => carriage.IsActiveAndEnabled);

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Boulder");

    protected override void Play()
    {
        for (int level = 0; level < Levels; level++)
        {
            var rainbow = WatchStart(() => Train.rainbow.IsActiveAndEnabled);
            Until("all that matches is in the train", rainbow, LoadNext);
            Reward("a rainbow", rainbow);
        }
    }

    void LoadNext()
    {
        if (!IsReady || !Station.fitWoman.BricksLayedOut) return;
        var fitting = All<LoadUpBrick>().FindAll(static brick =>
            brick is { Interactable: true, Transform.Parent: null } && Carriages.Any(carriage => carriage.ColorIndex == brick.ColorIndex));
        if (fitting.Find(brick => CanReach(brick)) is not { } next) return;
        if (Station.noOfCarriages > shownCount)
        {
            shownCount = Station.noOfCarriages;
            // The bricks are still jumping into their row.
            Wait(1.2f);
            Show("Which carriage is it for?");
        }
        var carriage = Carriages.First(carriage => carriage.ColorIndex == next.ColorIndex);
        if (fitting.Count % 2 == 0)
        {
            if (!carriage.IsCargoOpen) Tap(carriage.cargoCabins[0]);
            Wait(.5f);
            Tap(next);
        }
        else Drag(next, onto: Target.Beside(carriage, 0, 2.6f));
        Wait(.8f);
    }
}
