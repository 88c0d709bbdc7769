namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the land below the plane: fields, hills on the horizon, and the runway.</summary>
static class ScrollingLand
{
    /// <summary>Z coordinate of the horizon.</summary>
    public const float Horizon = 46;

    // Scroll speed of the ground, as a multiple of the plane's speed.
    const float GroundParallax = .8f;

    public static void AddLand(this Scene scene, FH_SceneController game)
    {
        scene.AddRow(game, "Fields", GroundParallax, (tile, number) => new FieldTile(scene, game.airplane, tile, number).AddScenery());
        scene.AddRow(game, "Hills", parallax: .3f, (tile, _) => scene.AddHills(tile));
        game.paralaxingRunway = scene.AddRunway(game);
    }

    static void AddRow(this Scene scene, FH_SceneController game, string name, float parallax, Action<ParallaxingElement, int> addScenery)
    {
        var row = scene.Add<Paralaxing>(name: name);
        row.paralaxingTarget = game.paralaxingTarget;
        row.paralaxSpeed = parallax;
        row.spriteWidth = Skyline.RepeatLength;
        row.backgrounds = row.Object.AddTiles(Skyline.RepeatLength, addScenery);
    }

    static void AddHills(this Scene scene, ParallaxingElement tile)
    {
        var hills = Skyline.Hills(new(0x7CBC74), new(0x9C9CD0)) with { Width = Skyline.RepeatLength, Height = .6f };
        scene.Add(hills, new(0, 0, Horizon), parent: tile.Transform);
    }

    static ParalaxingRunway AddRunway(this Scene scene, FH_SceneController game)
    {
        var runway = scene.Add<ParalaxingRunway>();
        runway.game = game;
        runway.paralaxSpeed = GroundParallax;
        runway.runwayCenterPosition = game.centerCloudPoint;
        // The distance between both ends is two tiles of the landscape, so that the runway always lies in front of the middle of a tile.
        runway.runwayOffScreenPoint_L = scene.Add("Runway left end", new(-Skyline.RepeatLength, 0, 0)).Transform;
        runway.runwayOffScreenPoint_R = scene.Add("Runway right end", new(Skyline.RepeatLength, 0, 0)).Transform;
        runway.runwayGroup = scene.Add(RunwayModel.Toy, parent: runway.Transform);
        scene.Add(Toy.AirportTower(), new(10.5f, 0, 7), scale: .62f, parent: runway.runwayGroup.Transform);
        Windsock.AddTo(scene.Add(AirfieldModels.WindsockPole, new(-8.5f, 0, 5.6f), scale: .6f, parent: runway.runwayGroup.Transform));
        return runway;
    }
}
