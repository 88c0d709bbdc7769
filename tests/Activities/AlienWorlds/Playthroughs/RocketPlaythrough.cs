namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the rocket scene: rebuilds the broken rocket, seats an astronaut and flies to the next planet.
/// </summary>
sealed class RocketPlaythrough() : Playthrough("AlienWorlds/Rocket")
{
    RocketLauncher_RCKT rocket = null!;
    RocketPanelController_RCKT panel = null!;
    PlanetTransitionController_RCKT planetTransition = null!;

    protected override void Play()
    {
        rocket = Require<RocketLauncher_RCKT>();
        panel = Require<RocketPanelController_RCKT>();
        planetTransition = Require<PlanetTransitionController_RCKT>();
        WaitForLanding();
        LookAtPicture();
        int planet = planetTransition.backgroundManager.currentIndex;
        RepeatUntil("there is a seat", () => panel.IsOpen || rocket.building.BuiltBricks.Any(IsFreeSeat), Build);
        RepeatUntil("somebody sits in it", () => panel.IsOpen, Board);
        TakeScreenshot("All aboard!");
        RepeatUntil("the button has been pressed", () => rocket.rocketState == RocketState.Launched, PressLaunchButton);
        FlyThroughSpace();
        Wait(2.5f);
        TakeScreenshot("Another planet");
        WaitForReward("it has landed on the next planet",
            () => rocket.rocketState == RocketState.Landed && planetTransition.backgroundManager.currentIndex != planet);
    }

    void WaitForLanding()
    {
        if (rocket.rocketState is RocketState.Idle)
        {
            Wait(2.5f);
            TakeScreenshot("Down it comes");
        }
        WaitUntil("the rocket has landed", () => rocket.rocketState is RocketState.Landed or RocketState.Exploded);
        if (rocket.rocketState == RocketState.Landed)
        {
            Wait(2);
            TakeScreenshot("Everybody off");
        }
        WaitUntil("it has fallen to pieces", () => rocket.IsBuilding);
        Wait(2);
        TakeScreenshot("Oh! It fell to pieces");
    }

    // Taps the picture of the rocket to enlarge it, and taps it again to close it.
    void LookAtPicture()
    {
        var picture = Require<ReferencePanel_RCKT>();
        var hasLooked = Watch(() => picture.IsEnlarged);
        RepeatUntil("the picture has been looked at", () => !picture.IsEnlarged && !picture.IsChangingSize && hasLooked(), () =>
        {
            if (!picture.IsChangingSize) Tap(picture);
            Wait(.6f);
            if (picture.IsEnlarged) TakeScreenshot("What did it look like?");
        });
    }

    void PressLaunchButton()
    {
        if (panel.IsReady) Tap(panel.launchButton);
        else if (!panel.IsOpen) Board();
        else Wait(.2f);
    }

    void FlyThroughSpace()
    {
        Wait(2);
        TakeScreenshot("It shakes …");
        Wait(3.6f);
        TakeScreenshot("and up it goes");
        WaitUntil("it is between the stars", () => planetTransition.IsInHyperSpace);
        Wait(3);
        TakeScreenshot("Faster than light!");
        RepeatUntil("that is enough", () => !planetTransition.IsInHyperSpace, () =>
        {
            Tap(Target.OnScreen(.3f, .6f));
            Wait(.5f);
        });
    }

    static bool IsFreeSeat(KiroBrick_RCKT brick) => brick.RocketAttachPoints.Exists(static seat => seat.IsAvailable);

    // Adds the next brick to the rocket. Bricks without seats come first, so that the result looks like a rocket.
    void Build()
    {
        bool hasBase = rocket.building.BuiltBricks.Count() > 3;
        var looseBricks = rocket.building.LooseBricks.OfType<KiroBrick_RCKT>();
        foreach (var brick in looseBricks.OrderByDescending(IsWantedNext).ToList())
        {
            if (!CanTouch(brick) || FindPositionFor(brick) is not { } position) continue;
            Drag(brick, position + new Vector3(0, brick.Require<BoxCollider>().Size.Y / 2, 0));
            Wait(.3f);
            if (brick.IsClicked) TakeScreenshot("Click!");
            return;
        }
        Wait(.3f);

        bool IsWantedNext(KiroBrick_RCKT brick)
        {
            bool hasSeats = brick.RocketAttachPoints.Count > 0;
            return hasSeats == hasBase;
        }
    }

    /// <summary>Returns the lowest free position on the rocket where the brick fits, or null.</summary>
    Vector3? FindPositionFor(KiroBrick brick)
    {
        const float MaxHalfWidth = 2.4f;
        var standing = rocket.building.AnchoredKiroBricks;
        float halfWidth = GetHalfWidth(brick);
        var pegs = standing.SelectMany(static under => under.pegs).OrderBy(static peg => MathF.Abs(peg.Position.X));
        var positions = pegs.SelectMany(peg => brick.holes.Select(hole => peg.Position - hole.LocalPosition));
        // Heights are rounded, so that positions in the same layer tie and the one nearest to the centre wins.
        return positions.Where(IsFree).Cast<Vector3?>().MinBy(static position => MathF.Round(position!.Value.Y, digits: 2));

        bool IsFree(Vector3 position)
        {
            bool isInside = MathF.Abs(position.X) + halfWidth <= MaxHalfWidth;
            return isInside && !standing.Exists(obstacle => IsInTheWay(obstacle, position));
        }

        bool IsInTheWay(KiroBrick obstacle, Vector3 position)
        {
            float distance = MathF.Abs(obstacle.Transform.Position.X - position.X);
            return GetTop(obstacle) > position.Y + .05f && distance < halfWidth + GetHalfWidth(obstacle) - .1f;
        }
    }

    static float GetTop(KiroBrick brick) => brick.Transform.Position.Y + brick.polygonCollider2d!.Corners.Max(static corner => corner.Y);

    static float GetHalfWidth(KiroBrick brick) => brick.polygonCollider2d!.Corners.Max(static corner => corner.X);

    void Board()
    {
        var seats = rocket.building.BuiltBricks.SelectMany(static brick => brick.RocketAttachPoints);
        var freeSeat = seats.FirstOrDefault(static seat => seat.IsAvailable);
        var astronaut = Array.Find(rocket.Astronauts, astronaut => !astronaut.IsAttached && CanTouch(astronaut));
        if (freeSeat is not null && astronaut is not null)
        {
            // The finger holds the middle of the astronaut, but the feet must land on the seat.
            var body = astronaut.Require<Collider>().Bounds;
            Drag(astronaut, onto: freeSeat.Transform.Position + new Vector3(0, body.Centre.Y - astronaut.Transform.Position.Y, 0));
        }
        Wait(.5f);
    }
}
