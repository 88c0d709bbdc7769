namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the constellation game: connects the stars with taps and drags until the picture is complete.
/// </summary>
sealed class StarsPlaythrough() : Playthrough("AlienWorlds/Stars")
{
    SceneController_CNST game = null!;
    StarGazingController stars = null!;
    StarGazingInput sky = null!;

    protected override void Play()
    {
        game = Require<SceneController_CNST>();
        sky = Require<StarGazingInput>();
        stars = game.starGazingController;
        var hasCheered = ListenFor("rem_kids_cheer");
        if (sky.MissingConnections.Count == 0) ShowNextConstellation();
        bool prefersTaps = PickRandom(true, false);
        RepeatUntil("all lines are there", () => sky.MissingConnections.Count == 0, () => DrawLine(prefersTaps));
        WaitForReward("it is a picture", () => sky.celebrationDone && hasCheered());
        Wait(3);
        TakeScreenshot($"A {stars.CurrentLevel!.Name.ToLowerInvariant()}!");
        Wait(3.5f);
    }

    void ShowNextConstellation()
    {
        var previous = stars.CurrentLevel;
        RepeatUntil("there are other stars", () => stars.CurrentLevel != previous, () => Tap(game.starBrick));
        Wait(2.6f);
        TakeScreenshot("What could that be?");
        Wait(game.timeOutPeriod);
        TakeScreenshot("It shows itself again");
    }

    // Draws a missing line of the constellation from the current star, or moves to another star if there is none.
    void DrawLine(bool prefersTaps)
    {
        var start = stars.currentStar!;
        if (sky.MissingConnections.Find(line => line.Contains(start)) is not { } line)
        {
            Tap(sky.MissingConnections[0].firstStar);
            return;
        }
        var end = line.firstStar == start ? line.secondStar : line.firstStar;
        if (prefersTaps) Tap(end);
        else Drag(start, onto: end);
        if (sky.PointsAdded == 3) TakeScreenshot("From star to star");
    }
}
