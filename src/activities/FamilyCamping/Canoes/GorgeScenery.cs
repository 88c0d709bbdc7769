namespace Mobbi.FamilyCamping;

/// <summary>Builds the red gorge of the canoe trip, with endlessly scrolling riverbanks and rock wall.</summary>
sealed class GorgeScenery(Scene scene)
{
    /// <summary>Width of a scrolling scenery tile, in units.</summary>
    public const float TileWidth = 24;

    /// <summary>Maximum scroll speed of the scenery and the obstacles, in units per second.</summary>
    public const float MaxSpeed = 2.7f;

    static readonly Colour stone = new(0xA86858);

    static readonly Toy crag = Crag.Create(new(0xC8573A), new(0xE0804C), new(0xB84C3C), new(0xEC9C60));

    /// <summary>Particle systems for the spray at the rocks along the far bank.</summary>
    public List<ParticleSystem> Sprays { get; } = [];

    /// <summary>Adds the scrolling gorge to the scene, and returns its parallax controller.</summary>
    public ParallaxingController Add()
    {
        const float ParallaxMultiplier = .15f;
        var scenery = scene.Add<ParallaxingController>(name: "Scenery");
        var layers = scenery.elements;
        layers.GeneralParallaxMultiplier = ParallaxMultiplier;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = MaxSpeed / ParallaxMultiplier;
        layers.StageMidgroundLayer = scene.Add("Banks").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(TileWidth, AddBanks);
        layers.BackgroundLayer = scene.Add("Gorge", new(0, 0, 6.6f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, _) => AddCrags(tile));
        return scenery;
    }

    void AddCrags(ParallaxingElement tile)
    {
        const float Spacing = 3;
        const float SinkDepth = .3f;
        const float DepthStep = .22f;
        int[] depthSteps = [0, 3, 2, 1];
        float[] yaws = [-9, 0, 9];
        for (int i = 0; i < 8; i++)
        {
            bool isLower = i % 2 == 1;
            Vector3 position = new((i - 3.5f) * Spacing, isLower ? -SinkDepth : 0, depthSteps[i % depthSteps.Length] * DepthStep);
            scene.Add(crag, position, yaws[i % yaws.Length], parent: tile.Transform);
        }
    }

    void AddBanks(ParallaxingElement tile, int number)
    {
        var parent = tile.Transform;
        AddRiverBed(parent);
        parent.Object.AddModel("Shores", BackdropParts.CreateModel(GorgeShores.Draw));
        foreach (float x in (float[])[-10, -5.2f, 5, 9.4f])
        {
            AddPlantsOnFarShore(x);
            AddStoneAndReedsOnNearShore(x * .8f, yaw: x * 30, reedsYaw: x * 25);
        }
        scene.AddCopies(Toy.Boulder(stone, number), OutdoorScenery.StoneKnockSound, parent: parent, y: -.1f,
            (X: -7.6f, Z: GorgeShores.FarEdgeZ - .1f, Size: .6f), (X: 7.2f, Z: GorgeShores.FarEdgeZ - .1f, Size: .7f));
        Sprays.Add(scene.AddDrops(new(7.7f, 0, GorgeShores.FarEdgeZ - .3f), parent));

        void AddPlantsOnFarShore(float x)
        {
            var tree = x < 0 ? Toy.Cactus() : Toy.Fir();
            AddOptional(tree, new(x, GorgeShores.Height, 4.7f), yaw: x * 20, scale: .75f, OutdoorScenery.RustleSound);
            AddOptional(Toy.Bush(), new(x + 1.3f, GorgeShores.Height, 4.5f), yaw: 0, scale: .6f, OutdoorScenery.RustleSound);
        }

        void AddStoneAndReedsOnNearShore(float x, float yaw, float reedsYaw)
        {
            const float Height = GorgeShores.Height / 2;
            AddOptional(Toy.Stone(stone, number), new(x, Height, -3.7f), yaw, scale: 1, OutdoorScenery.StoneKnockSound);
            AddOptional(OutdoorPlants.Reeds, new(x + 1.1f, Height, -3.5f), reedsYaw, scale: 1.1f, OutdoorScenery.RustleSound);
        }

        void AddOptional(Toy toy, Vector3 position, float yaw, float scale, string sound) =>
            tile.AddOptional(scene.Add(toy, position, yaw, scale).AddTapResponse(sound).Object);
    }

    void AddRiverBed(Transform tile)
    {
        FloorPanel riverBed = new(Pattern.Cobbles(new(0x1C8C98), new(0x2CA0A0)))
        {
            Width = 2 * TileWidth,
            FrontZ = -9,
            BackZ = 8,
            IsSolid = false,
        };
        scene.Add(riverBed, new(0, -1.1f, 0), parent: tile);
    }
}
