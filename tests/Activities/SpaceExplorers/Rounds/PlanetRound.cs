namespace Mobbi.SpaceExplorers.Tests;

/// <summary>Automated playthrough of the planet: lands the shuttle and lets the rover plant a flag in the matching hole.</summary>
sealed class PlanetRound() : Round("SpaceExplorers/Planet")
{
    PlanetMissionController game = null!;

    protected override Dictionary<string, string> HiddenOnPurpose => new()
    {
        ["Boulder"] = "is on the far side of the planet, where not every flag belongs",
        ["Geyser"] = "is on the far side of the planet, too",
    };

    protected override void Play()
    {
        game = Require<PlanetMissionController>();
        Until("the crew is out", () => !game.IsAstronautInsideShuttle, () =>
        {
            if (!game.planetMissionShuttle.IsWaiting) return;
            Show("There is a planet");
            Tap(game.shuttle);
        });
        if (!game.ExplorersReady)
        {
            Wait(2.5f);
            Show("Slowly, slowly down");
        }
        WaitUntil("both stand on the planet", () => game.ExplorersReady);
        WaitUntil("the rover has its flag", () => !game.IsCollectingNewFlag);
        // Waits until both the astronaut and the rover have invited the player with a gesture.
        Wait(12.5f);
        Show("Where does this flag belong?");

        // A dropped rover may land on its back. A tap turns it over.
        if (CanTouch(game.rover)) Drag(game.rover, Target.OnScreen(.6f, .9f));
        Wait(2);
        if (game.rover.IsUpsideDown) Show("Upside down!");
        // The tap on the ground sends the last touched character there.
        Tap(Target.OnScreen(.8f, .8f));

        int drives = 0;
        bool planted = false;
        Until("the flag is planted", () => planted |= game.IsCollectingNewFlag, () =>
        {
            var flag = game.ActiveFlag;
            if (!flag.IsOnRover) return;
            if (game.FlagHoles.FirstOrDefault(hole => hole.IsCorrectFlagSnapPeg && IsWellInside(hole) && CanTouch(hole)) is { } goal
                && CanTouch(flag))
            {
                if (AnyOf(true, false)) Tap(flag);
                else Drag(flag, onto: goal);
                Wait(1.1f);
            }
            // Behind a boulder, the flag may be the only part of the rover that can be touched.
            else if (CanTouch(game.rover) && AnyOf(true, true, true, false))
            {
                Tap(game.rover);
                Wait(.5f);
                drives++;
                if (drives == 2) Show("On we go, around the planet");
                Wait(.4f);
            }
            else if (CanTouch(game.Astronaut)) Tap(game.Astronaut);
        });
        Show("Here!");
        Wait(1.7f);
        Show("A star for that");
        Reward("there is a new flag", () => !game.IsCollectingNewFlag, atMost: 60);
    }

    // Whether a hole is at least a tenth of the screen width away from the edges, because the camera still moves a little.
    static bool IsWellInside(FlagHoleSnapPeg hole) => Camera.Main!.ToViewport(hole.Transform.Position) is { X: > .1f and < .9f };
}
