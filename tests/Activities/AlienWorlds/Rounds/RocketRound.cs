namespace Mobbi.SpaceShuttle.Tests;

/// <summary>
/// Automated playthrough of the rocket scene: rebuilds the broken rocket, seats an astronaut and flies to the next planet.
/// </summary>
sealed class RocketRound() : Round("AlienWorlds/Rocket")
{
    RocketLauncher_RCKT rocket = null!;

    protected override void Play()
    {
        rocket = Require<RocketLauncher_RCKT>();
        var picture = Require<ReferencePanel_RCKT>();
        var hasLooked = Watch(() => picture.IsEnlarged);
        var panel = Require<RocketPanelController_RCKT>();
        var flight = Require<PlanetTransitionController_RCKT>();
        if (rocket.rocketState is RocketState.Idle)
        {
            Wait(2.5f);
            Show("Down it comes");
        }
        WaitUntil("the rocket has landed", () => rocket.rocketState is RocketState.Landed or RocketState.Exploded);
        if (rocket.rocketState == RocketState.Landed)
        {
            Wait(2);
            Show("Everybody off");
        }
        WaitUntil("it has fallen to pieces", () => rocket.IsBuilding);
        Wait(2);
        Show("Oh! It fell to pieces");
        Until("the picture has been looked at", () => !picture.IsEnlarged && !picture.IsChangingSize && hasLooked(), () =>
        {
            if (!picture.IsChangingSize) Tap(picture);
            Wait(.6f);
            if (picture.IsEnlarged) Show("What did it look like?");
        });
        int planet = flight.planets.currentIndex;
        Until("there is a seat", () => panel.IsOpen || rocket.building.BuiltBricks.Any(IsFreeSeat), Build);
        Until("somebody sits in it", () => panel.IsOpen, Board);
        Show("All aboard!");
        Until("the button has been pressed", () => rocket.rocketState == RocketState.Launched, () =>
        {
            if (panel.IsReady) Tap(panel.launchButton);
            else if (!panel.IsOpen) Board();
            else Wait(.2f);
        });
        Wait(2);
        Show("It shakes …");
        Wait(3.6f);
        Show("and up it goes");
        WaitUntil("it is between the stars", () => flight.IsInHyperSpace);
        Wait(3);
        Show("Faster than light!");
        Until("that is enough", () => !flight.IsInHyperSpace, () =>
        {
            Tap(Target.OnScreen(.3f, .6f));
            Wait(.5f);
        });
        Wait(2.5f);
        Show("Another planet");
        Reward("it has landed on the next planet", () => rocket.rocketState == RocketState.Landed && flight.planets.currentIndex != planet);
    }

    static bool IsFreeSeat(KiroBrick_RCKT brick) => brick.RocketAttachPoints.Exists(static seat => seat.IsAvailable);

    // Adds the next brick to the rocket. Bricks without seats come first, so that the result looks like a rocket.
    void Build()
    {
        bool hasBase = rocket.building.BuiltBricks.Count() > 3;
        foreach (var next in rocket.building.LooseBricks.OfType<KiroBrick_RCKT>()
            .OrderByDescending(brick => hasBase == brick.RocketAttachPoints.Count > 0).ToList())
        {
            if (!CanTouch(next) || FindPositionFor(next) is not { } position) continue;
            Drag(next, position + new Vector3(0, next.Require<BoxCollider>().Size.Y / 2, 0));
            Wait(.3f);
            if (next.IsClicked) Show("Click!");
            return;
        }
        Wait(.3f);
    }

    /// <summary>Returns the lowest free position on the building where the brick fits, or null.</summary>
    Vector3? FindPositionFor(KiroBrick brick)
    {
        var standing = rocket.building.AnchoredKiroBricks;
        float halfWidth = HalfWidth(brick);
        Vector3? best = null;
        foreach (var peg in standing.SelectMany(static under => under.pegs).OrderBy(static peg => MathF.Abs(peg.Position.X)))
            foreach (var hole in brick.holes)
            {
                var position = peg.Position - hole.LocalPosition;
                bool isHigher = best is { } lowest && lowest.Y <= position.Y + .01f;
                bool isOutside = MathF.Abs(position.X) + halfWidth > 2.4f;
                if (isHigher || isOutside || standing.Exists(other => IsInTheWay(other, position))) continue;
                best = position;
            }
        return best;

        bool IsInTheWay(KiroBrick other, Vector3 position) =>
            Top(other) > position.Y + .05f && MathF.Abs(other.Transform.Position.X - position.X) < halfWidth + HalfWidth(other) - .1f;
        static float Top(KiroBrick other) => other.Transform.Position.Y + other.polygonCollider2d!.Corners.Max(static corner => corner.Y);
        static float HalfWidth(KiroBrick other) => other.polygonCollider2d!.Corners.Max(static corner => corner.X);
    }

    void Board()
    {
        var seat = rocket.building.BuiltBricks.SelectMany(static brick => brick.RocketAttachPoints)
            .FirstOrDefault(static seat => seat.IsAvailable);
        if (seat is not null && Array.Find(rocket.Astronauts, tottle => !tottle.IsAttached && CanTouch(tottle)) is { } astronaut)
        {
            // The finger holds the middle of the astronaut, but the feet must land on the seat.
            var body = astronaut.Require<Collider>().Bounds;
            Drag(astronaut, onto: seat.Transform.Position + new Vector3(0, body.Centre.Y - astronaut.Transform.Position.Y, 0));
        }
        Wait(.5f);
    }
}
