namespace Mobbi.FamilyCamping;

/// <summary>Builds the scenery that scrolls past the van: a road between fields, hills and clouds.</summary>
sealed class RoadScenery(Scene scene)
{
    /// <summary>Width of a scrolling scenery tile, in units.</summary>
    const float TileWidth = Skyline.RepeatLength / 2;

    // One for each tile of the road.
    static readonly string[] farmAnimals = ["cow", "sheep", "horse"];

    /// <summary>Adds the scrolling road scenery, and returns its parallax controller.</summary>
    public ParallaxingController Add()
    {
        const float CruisingSpeed = 5;
        var scenery = scene.Add<ParallaxingController>(name: "Scenery");
        scenery.SetSpeed(CruisingSpeed);
        var layers = scenery.elements;
        layers.GeneralParallaxMultiplier = .15f;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = 9.5f;
        layers.StageMidgroundLayer = scene.Add("Road").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(TileWidth, AddRoadTile);
        layers.BackgroundLayer = scene.Add("Hills", new(0, 0, 7)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, _) => AddHills(tile));
        layers.DistantBackgroundLayer = scene.Add("Clouds", new(0, 0, 9)).Transform;
        layers.DistantBackgroundElements = layers.DistantBackgroundLayer.Object.AddTiles(TileWidth, AddClouds);
        return scenery;
    }

    void AddHills(ParallaxingElement tile)
    {
        var hills = Skyline.Hills(new(0xF6B07C), new(0xD890A8)) with { Width = Skyline.RepeatLength, Height = .8f };
        scene.Add(hills, parent: tile.Transform);
    }

    void AddClouds(ParallaxingElement tile, int number) => scene.AddCopies(Toy.Cloud(number % 2), sound: "sfx_cloud_puff",
        parent: tile.Transform, y: 6.2f, (X: -7, Z: 8, Size: 1), (X: 4, Z: 11, Size: 1.3f));

    void AddRoadTile(ParallaxingElement tile, int number)
    {
        WheatField field = new(scene, tile);
        field.AddGround();
        tile.Object.AddModel("Tarmac", BackdropParts.CreateModel(DrawRoad));
        field.AddWheatAndPoppies();
        AddRoadsideToys(tile);
        AddFarmAnimal(tile, farmAnimals[number]);
    }

    void AddRoadsideToys(ParallaxingElement tile)
    {
        var poplar = Toy.Poplar(new(0xC8B84C));
        tile.AddOptional(AddTappable(Toy.HayRoll(), new(-9, 0, 3.6f), scale: 1, OutdoorScenery.RustleSound));
        tile.AddOptional(AddTappable(poplar, new(-4, 0, 6), scale: 1.1f, OutdoorScenery.RustleSound));
        tile.AddOptional(AddTappable(poplar, new(-2.8f, 0, 6.4f), scale: .85f, OutdoorScenery.RustleSound));
        tile.AddOptional(AddTappable(Toy.Windmill(), new(8, 0, 6.2f), scale: .7f, sound: "sfx_turbine_spin"));
    }

    void AddFarmAnimal(ParallaxingElement tile, string species)
    {
        var animal = AddTappable(Toy.Animal(species), new(2.5f, 0, 3.4f), scale: 1, $"vo_{species}");
        animal.Transform.LocalEulerAngles = new(0, 215, 0);
        tile.AddOptional(animal);
    }

    SceneObject AddTappable(Toy toy, Vector3 position, float scale, string sound) =>
        scene.Add(toy, position, scale: scale).AddTapResponse(sound).Object;

    // Adds the road with its broken line to the mesh.
    static void DrawRoad(MeshBuilder mesh)
    {
        const float RoadWidth = 2.9f;
        const float DashLength = 1;
        const float DashInterval = 2 * DashLength;
        mesh.Paint = new Colour(0xA8909C).WithGloss(.15f);
        // The road is flat, so that there is no visible seam between two tiles.
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(Symbols.CreateRectangle(mesh, TileWidth + .2f, height: RoadWidth, cornerRadius: .03f, bottom: -RoadWidth / 2),
                thickness: .08f, edgeRadius: .03f);
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (float x = DashLength - TileWidth / 2; x < TileWidth / 2; x += DashInterval)
        {
            using var _ = mesh.PushTransform(x, .04f, -1.1f);
            mesh.AddBox(new(DashLength, .02f, .12f), edgeRadius: .01f, steps: 1);
        }
    }
}
