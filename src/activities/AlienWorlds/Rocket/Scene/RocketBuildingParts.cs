namespace Mobbi.SpaceShuttle;

/// <summary>Builds the rocket's plinth, the bricks of the first rocket, and the dust that the rocket blows aside.</summary>
static class RocketBuildingParts
{
    /// <summary>Z coordinate of the loose bricks, which float beside the building.</summary>
    const float LooseBrickDepth = -1.4f;

    /// <summary>
    /// Floating positions of the loose bricks, chosen so that no brick is covered by another brick, a button or the launch panel.
    /// </summary>
    static readonly (float X, float Y)[] loosePositions =
    [
        (-5.1f, 2.3f), (2.9f, 1.8f), (5.1f, 1.95f), (-4, 3.95f), (3.9f, 3.4f), (-4.9f, 5.5f), (-2.9f, 2.3f), (4.8f, 4.8f),
        (-2.8f, 5.6f), (2.8f, 4.85f),
    ];

    /// <summary>Adds the plinth for building rockets, and the bricks of the first rocket.</summary>
    public static Brickbuilder_RCKT AddBuilding(this SubScene scene, RocketLauncher_RCKT launcher)
    {
        var building = scene.Add<Brickbuilder_RCKT>(name: "Building");
        launcher.building = building;
        building.WithSounds();
        building.looseDepth = LooseBrickDepth;
        // The plinth is blue, because a yellow one would look like a part of the yellow launch panel.
        var plinth = scene.AddBrick(BrickShape.Brick(width: 6, layers: 1), Palette.Ocean);
        plinth.isBase = true;
        building.AnchoredKiroBricks.Add(plinth);
        scene.AddFirstRocket(launcher);
        launcher.allDustParticles = [scene.AddDust(x: -1.6f, direction: -1), scene.AddDust(x: 1.6f, direction: 1)];
        return building;
    }

    static void AddFirstRocket(this SubScene scene, RocketLauncher_RCKT launcher)
    {
        launcher.rocketPrefab = scene.Add("Rocket", new(0, 12, 0)).Transform;
        launcher.rktBricks = [.. RocketBricks.FirstRocket.Select((part, i) =>
        {
            var brick = scene.AddRocketBrick(part.Shape, part.Colour, Grid.GetPosition(part.X, part.Layer, 0), launcher.rocketPrefab);
            brick.floatPosition = new(loosePositions[i].X, loosePositions[i].Y, LooseBrickDepth);
            return brick;
        })];
    }

    static KiroBrick_RCKT AddRocketBrick(this SubScene scene, BrickShape shape, Colour colour, Vector3 position, Transform rocket)
    {
        var brick = scene.Add(new BuildingBrick<KiroBrick_RCKT>(shape, colour), position, parent: rocket).Require<KiroBrick_RCKT>();
        brick.leftWallPos = -6.2f;
        brick.rightWallPos = 6.2f;
        brick.roofLevel = 7;
        brick.dropSound = Audio_SpaceShuttle.SFX.rem_brick_drop;
        brick.wrap = brick.Add<SinkingWrap>();
        if (shape == RocketBricks.Engine) brick.flame = AddFlame(brick);
        if (shape == RocketBricks.Seat)
        {
            shape.AddAttachPoints(brick, 0);
            brick.attachpoints[0].shouldTriggerSit = true;
        }
        return brick;
    }

    /// <summary>Adds a brick that is not part of the rocket, such as its plinth.</summary>
    public static KiroBrick AddBrick(this SubScene scene, BrickShape shape, Colour colour) =>
        scene.Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();

    /// <summary>Adds a particle system for the dust that the rocket's flames blow to one side.</summary>
    /// <param name="direction">1 for the right side, -1 for the left.</param>
    static ParticleSystem AddDust(this SubScene scene, float x, float direction)
    {
        var dust = scene.Add("Dust", new(x, .1f, -.6f));
        dust.Transform.Forward = new(direction, .25f, -.5f);
        return dust.Add<ParticleSystem>(RocketParticles.SetUpLaunchDust);
    }

    static ParticleSystem AddFlame(KiroBrick engine)
    {
        var flame = engine.Object.AddChild("Flame", new(0, .1f, 0), new(90, 0, 0));
        return flame.Add<ParticleSystem>(RocketParticles.SetUpFlame);
    }
}
