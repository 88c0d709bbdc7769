namespace Mobbi.SpaceShuttle.Tests;

/// <summary>Automated playthrough of the constellation game: connects the stars by taps and drags until the picture is complete.</summary>
sealed class StarsRound() : Round("AlienWorlds/Stars")
{
    protected override void Play()
    {
        var game = Require<SceneController_CNST>();
        var sky = Require<StarGazingInput>();
        var stars = game.starGazingController;
        var cheers = ListenFor("rem_kids_cheer");
        if (sky.MissingLines.Count == 0)
        {
            var last = stars.CurrentLevel;
            Until("there are other stars", () => stars.CurrentLevel != last, () => Tap(game.starBrick));
            Wait(2.6f);
            Show("What could that be?");
            Wait(game.timeOutPeriod);
            Show("It shows itself again");
        }
        bool taps = AnyOf(true, false);
        Until("all lines are there", () => sky.MissingLines.Count == 0, () =>
        {
            var from = stars.currentStar!;
            if (sky.MissingLines.Find(line => line.Contains(from)) is not { } line)
            {
                Tap(sky.MissingLines[0].firstStar);
                return;
            }
            var to = line.firstStar == from ? line.secondStar : line.firstStar;
            if (taps) Tap(to);
            else Drag(from, onto: to);
            if (sky.PointsAdded == 3) Show("From star to star");
        });
        Reward("it is a picture", () => sky.celebrationDone && cheers());
        Wait(3);
        Show($"A {stars.CurrentLevel!.Name.ToLowerInvariant()}!");
        Wait(3.5f);
    }
}
