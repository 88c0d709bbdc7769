namespace Mobbi.OnTheRoad;

/// <summary>Builder for the scrolling landscapes on both sides of the road, such as a desert or a forest.</summary>
sealed class TripLandscape(SubScene scene)
{
    /// <summary>Probability that an optional object in the landscape is visible, from 0 to 1.</summary>
    const float SpawnChance = .45f;

    const float BehindStopsZ = 7.2f;

    /// <summary>Adds a landscape with four parallax layers of its own. The fifth layer is the road, which all landscapes share.</summary>
    public RoadBackground Add(LandscapeTheme theme)
    {
        var root = scene.Add(theme.Name);
        scene.Add(new FloorPanel(theme.Ground) { FrontZ = -20, BackZ = 44 }, new(0, -.06f, 0), parent: root.Transform);
        scene.Add(theme.Skyline with { Width = 90 }, new(0, 0, 22), parent: root.Transform);
        return root.Add<RoadBackground>(background =>
        {
            background.lighting = theme.Lighting;
            background.ambience = theme.Ambience;
            var layers = background.elements;
            layers.GeneralParallaxMultiplier = .15f;
            (layers.DistantBackgroundLayer, layers.DistantBackgroundElements) = AddLayer(14, AddDistantScenery);
            (layers.BackgroundLayer, layers.BackgroundElements) = AddLayer(10, AddFarScenery);
            (layers.MidgroundLayer, layers.MidgroundElements) = AddLayer(BehindStopsZ, AddNearScenery);
            (layers.ForegroundLayer, layers.ForegroundElements) = AddLayer(-1.75f, AddForeground);
        });

        (Transform Layer, ParallaxingElement[] Tiles) AddLayer(float z, Action<LandscapeTheme, ParallaxingElement> addScenery)
        {
            var layer = scene.Add($"Layer {z}", new(0, 0, z), parent: root.Transform);
            var tiles = layer.AddTiles(TripRoad.TileLength, (tile, _) =>
            {
                addScenery(theme, tile);
                tile.chanceToShow = SpawnChance;
            });
            return (layer.Transform, tiles);
        }
    }

    void AddDistantScenery(LandscapeTheme theme, ParallaxingElement tile) =>
        tile.AddRandomOption(mayBeEmpty: true, [.. theme.FarScenery.Select(scenery => AddProp(scenery.Toy, 1, 0, scenery.Scale * 1.3f))]);

    void AddFarScenery(LandscapeTheme theme, ParallaxingElement tile)
    {
        for (int i = 0; i < 2; i++)
        {
            float x = 7 * i - 4;
            float z = .8f * i;
            tile.AddRandomOption(mayBeEmpty: true, [.. theme.FarScenery.Select(scenery => AddProp(scenery.Toy, x, z, scenery.Scale))]);
        }
    }

    void AddNearScenery(LandscapeTheme theme, ParallaxingElement tile)
    {
        for (int i = 0; i < 3; i++)
        {
            float x = 5 * i - 5.5f;
            float z = .4f * (i % 2);
            tile.AddRandomOption(mayBeEmpty: true,
                [.. theme.NearScenery.Select(scenery => AddProp(scenery.Toy, x, z, scenery.Scale, scenery.Sound))]);
        }
    }

    void AddForeground(LandscapeTheme theme, ParallaxingElement tile)
    {
        for (int i = 0; i < 3; i++) tile.AddOptional(AddProp(theme.ForegroundToy, 5 * i - 4, 0, scale: .8f, sound: "sfx_leaves_rustle"));
    }

    /// <summary>Adds a model to the scenery. Without a sound, it does not respond to touches.</summary>
    SceneObject AddProp(Toy toy, float x, float z, float scale, string? sound = null)
    {
        var prop = scene.Add(toy, new(x, 0, z), yaw: 14 * MathF.Sin(x * 5), scale);
        return sound is null ? prop.DisableColliders() : prop.AddTapResponse(sound).Object;
    }
}
