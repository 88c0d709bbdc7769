namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the planet: lands the shuttle and lets the rover plant a flag in the matching hole.</summary>
sealed class PlanetPlaythrough() : Playthrough("SpaceExplorers/Planet")
{
    PlanetMissionController game = null!;

    protected override Dictionary<string, string> HiddenOnPurpose => new()
    {
        ["Boulder"] = "is on the far side of the planet, where not every flag belongs",
        ["Geyser"] = "may only be there, too",
    };

    int driveCount;

    protected override void Play()
    {
        game = Require<PlanetMissionController>();
        LandCrew();
        // Waits until both the astronaut and the rover have invited the player with a gesture.
        Wait(12.5f);
        TakeScreenshot("Where does this flag belong?");
        DropRover();
        // A tap on the ground sends the last touched character there.
        Tap(Target.OnScreen(.8f, .8f));

        driveCount = 0;
        var isPlanted = Watch(() => game.IsCollectingNewFlag);
        RepeatUntil("the flag is planted", isPlanted, BringFlagToHole);
        TakeScreenshot("Here!");
        Wait(1.7f);
        TakeScreenshot("A star for that");
        WaitForReward("there is a new flag", () => !game.IsCollectingNewFlag, timeout: 60);
    }

    void LandCrew()
    {
        RepeatUntil("the crew is out", () => !game.IsAstronautInsideShuttle, () =>
        {
            if (!game.planetMissionShuttle.IsWaiting) return;
            TakeScreenshot("There is a planet");
            Tap(game.shuttle);
        });
        if (!game.ExplorersReady)
        {
            Wait(2.5f);
            TakeScreenshot("Slowly, slowly down");
        }
        WaitUntil("both stand on the planet", () => game.ExplorersReady);
        WaitUntil("the rover has its flag", () => !game.IsCollectingNewFlag);
    }

    /// <summary>Drags the rover up and drops it, so that it may land upside down. A later tap turns it over again.</summary>
    void DropRover()
    {
        if (CanTouch(game.rover)) Drag(game.rover, Target.OnScreen(.6f, .9f));
        Wait(2);
        if (game.rover.IsUpsideDown) TakeScreenshot("Upside down!");
    }

    void BringFlagToHole()
    {
        var flag = game.ActiveFlag;
        if (!flag.IsOnRover) return;
        var correctHole = game.FlagHoles.FirstOrDefault(hole => hole.IsCorrectFlagSnapPeg && IsWellInside(hole) && CanTouch(hole));
        if (correctHole is not null && CanTouch(flag)) PlantFlag(flag, correctHole);
        // Behind a boulder, the flag may be the only part of the rover that can be touched.
        else if (CanTouch(game.rover) && PickRandom(true, true, true, false)) DriveOn();
        else if (CanTouch(game.Astronaut)) Tap(game.Astronaut);
    }

    void PlantFlag(PlanetFlag flag, FlagHoleSnapPeg hole)
    {
        if (PickRandom(true, false)) Tap(flag);
        else Drag(flag, onto: hole);
        Wait(1.1f);
    }

    void DriveOn()
    {
        Tap(game.rover);
        Wait(.5f);
        driveCount++;
        if (driveCount == 2) TakeScreenshot("On we go, around the planet");
        Wait(.4f);
    }

    // Whether the hole for a flag is at least a tenth of the screen width away from the edges, because the camera still moves a little.
    static bool IsWellInside(FlagHoleSnapPeg hole) => Camera.Main!.ToViewport(hole.Transform.Position) is { X: > .1f and < .9f };
}
