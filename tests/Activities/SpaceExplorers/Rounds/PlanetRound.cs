namespace Mobbi.SpaceExplorers.Tests;

sealed class PlanetRound() : Round("SpaceExplorers/Planet")
{
    PlanetMissionController game = null!;

    protected override Dictionary<string, string> HiddenOnPurpose => new()
    {
        ["Boulder"] = "lies on the far side of the planet, where not every flag belongs",
        ["Geyser"] = "is over there, too",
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
        // Both the astronaut and the rover ask to be noticed.
        Wait(12.5f);
        Show("Where does this flag belong?");

        // Let fall, the rover may lie on its back, and a tap puts it on its wheels.
        if (CanTouch(game.rover)) Drag(game.rover, Target.InPicture(.6f, .9f));
        Wait(2);
        if (game.rover.IsUpsideDown) Show("Upside down!");
        // Whoever is played with goes there.
        Tap(Target.InPicture(.8f, .8f));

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
            // Behind a boulder the flag may be all that one can touch of the rover.
            else if (CanTouch(game.rover) && AnyOf(true, true, true, false))
            {
                Tap(game.rover);
                Wait(.5f);
                if (drives++ == 1) Show("On we go, around the planet");
                Wait(.4f);
            }
            else if (CanTouch(game.Astronaut)) Tap(game.Astronaut);
        });
        Show("Here!");
        Wait(1.7f);
        Show("A star for that");
        Reward("there is a new flag", () => !game.IsCollectingNewFlag, 60);
    }

    // The picture still moves on a little.
    static bool IsWellInside(FlagHoleSnapPeg hole) => Camera.Main!.ToViewport(hole.Transform.Position) is { X: > .1f and < .9f };
}
