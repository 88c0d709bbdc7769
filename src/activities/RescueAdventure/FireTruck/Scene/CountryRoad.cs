namespace Mobbi.RescueAdventure;

/// <summary>Two-lane country road in front of hills, built from repeating tiles that scroll past the fire engine.</summary>
static class CountryRoad
{
    /// <summary>Z coordinate of the roadside verge, where the firemen wait.</summary>
    public const float VergeZ = -1.85f;

    /// <summary>Z coordinate of the near edge of the road.</summary>
    public const float KerbZ = -1.35f;

    /// <summary>Z coordinate of the fire engine's lane.</summary>
    public const float LaneZ = 0;

    /// <summary>Z coordinate of the police bike's lane.</summary>
    public const float PoliceLaneZ = 2.05f;

    /// <summary>Z coordinate of the far edge of the road.</summary>
    const float FarKerbZ = 2.95f;

    /// <summary>Length of a landscape tile, in units.</summary>
    const float TileLength = Skyline.RepeatLength / 2;

    /// <summary>Adds the road, the hills and the finish gate.</summary>
    public static BackgroundParalax AddCountryRoad(this SubScene scene, FireTruck truck)
    {
        var background = scene.Add<BackgroundParalax>(name: "Country");
        background.fireTruck = truck;
        var hills = Skyline.Hills(new(0xF2A98C), new(0xF7C9A8)) with { Width = Skyline.RepeatLength, Height = .8f };
        background.rows =
        [
            scene.AddLayer("Road", depth: 0, speed: 1, scene.FurnishRoadTile),
            scene.AddLayer("Hills", depth: 10, speed: .22f, tile => scene.Add(hills, parent: tile.Transform)),
        ];
        background.finishLine = scene.AddFinishGate(background, new(-.4f, 0, FarKerbZ + .45f));
        return background;
    }

    /// <summary>Adds a parallax layer of repeating landscape tiles.</summary>
    /// <param name="depth">Z coordinate of the layer.</param>
    /// <param name="speed">Scroll speed of the layer, as a fraction of the road's speed.</param>
    /// <param name="furnish">Callback that adds objects to a tile. Called for each tile of the layer.</param>
    static ParallaxLayer AddLayer(this SubScene scene, string name, float depth, float speed, Action<ParallaxingElement> furnish)
    {
        var row = scene.Add<ParallaxLayer>(new(0, 0, depth), name);
        row.spriteWidth = TileLength;
        row.paralaxSpeed = speed;
        row.backgrounds = row.Object.AddTiles(TileLength, (tile, _) => furnish(tile));
        return row;
    }

    static void FurnishRoadTile(this SubScene scene, ParallaxingElement tile)
    {
        scene.AddRoadSurface(tile);
        for (int i = 0; i < 6; i++) scene.AddRoadsideProps(tile, x: (i - 2.5f) * 4);
    }

    static void AddRoadSurface(this SubScene scene, ParallaxingElement tile)
    {
        const float Width = Skyline.RepeatLength;
        const float MiddleZ = (LaneZ + PoliceLaneZ) / 2 + .05f;
        // Floor panels are measured in toy units, which are half as long as the units of the scene.
        float nearKerb = KerbZ / scene.ToyScale;
        float farKerb = FarKerbZ / scene.ToyScale;
        var grass = Pattern.Grass(new(0xB8C46A), new(0xFFF0C8));
        var asphalt = Pattern.Plain(new(0xA08CA0));
        // The grass consists of two panels, because a single panel would also have tufts of grass on the road.
        FloorPanel frontGrass = new(grass) { Width = Width, FrontZ = -12, BackZ = nearKerb };
        FloorPanel backGrass = new(grass) { Width = Width, FrontZ = farKerb, BackZ = 22 };
        FloorPanel road = new(asphalt) { Width = Width, FrontZ = nearKerb, BackZ = farKerb, IsSolid = false };
        scene.Add(frontGrass, parent: tile.Transform);
        scene.Add(backGrass, parent: tile.Transform);
        scene.Add(road, new(0, .05f, 0), parent: tile.Transform);
        tile.Object.AddChild("Dashes", new(0, .06f, MiddleZ), scale: scene.ToyScale).WithModel(centreLine);
    }

    /// <summary>3D model of the dashed centre line, with the length of one landscape tile.</summary>
    static readonly Model centreLine = Model.Create(static mesh =>
    {
        const float HalfLength = Skyline.RepeatLength / 2;
        mesh.SetPaint(Palette.Milk.Mix(Palette.Straw, .3f));
        for (float x = -HalfLength; x < HalfLength; x += 4) mesh.AddBox(x + 1, .02f, 0, new(2, .04f, .34f), edgeRadius: .015f, steps: 1);
    });
}
