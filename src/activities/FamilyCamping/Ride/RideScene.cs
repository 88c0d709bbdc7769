using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Sub-scene of the drive to the camp at sunrise. The van stays in the middle, while wheat fields and hills scroll by.</summary>
sealed class RideScene : SubScene
{
    /// <summary>Width of a tile of the scrolling scenery, in units.</summary>
    const float TileWidth = Skyline.RepeatLength / 2;

    static readonly Colour wheat = new(0xF2C65A);

    static readonly Toy wheatEars = new() { Name = "Wheat", Model = Model.Create(DrawWheat) };

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Dawn;
        ViewSettings.SetCamera(new(0, 2.7f, -10.4f), new(0, 2.05f, 2));
        ViewSettings.ambientLoop = Sound.GetClip("sfx_tsg_ambience_countryside_loop");
        AddController<VanTransitionController>().van = AddVan(AddScenery());
        Add(SkyPrefabs.Sun, new(-9.4f, 5.2f, 19), scale: 1.2f);
    }

    CampingVan AddVan(ParallaxingController scenery)
    {
        Vector3 start = new(-11, .04f, 0);
        var model = new FamilyVan(this, start);
        var van = model.Object.Add<CampingVan>();
        van.animator = model.Object.Require<Animator>();
        van.wheelsTransforms = model.Wheels;
        van.scenery = scenery;
        van.startPosition = Add("Start", start).Transform;
        van.mainPosition = Add("Middle", start with { X = .2f }).Transform;
        van.endPosition = Add("End", start with { X = 12 }).Transform;
        VanTransitionCharacter[] family = [.. model.AddFamily(CamperAnimators.InVan)
            .Select(static figure => figure.DisableColliders().WithCharacter<VanTransitionCharacter>())];
        van.vanDriver = family[0];
        van.vanPassengers = [.. family[1..]];
        van.fartParticle = this.AddExhaustCloud(model);
        van.rainbowBoost = AddRainbow(model);
        AddExhaust(model, van);
        AddRoofLoad(model);
        return van;
    }

    static RainbowTrail AddRainbow(FamilyVan model)
    {
        var rainbow = model.Cabin.Object.AddChild("Rainbow", new(0, 2.7f, FamilyVan.Back), new(0, -90, 0)).Add<RainbowTrail>();
        rainbow.length = 15;
        rainbow.width = 3;
        return rainbow;
    }

    void AddExhaust(FamilyVan model, CampingVan van)
    {
        const int PuffCount = 6;
        var exhaust = model.Cabin.Object.AddChild("Exhaust", new(1, .5f, FamilyVan.Back - .8f)).Add<Exhaust>();
        exhaust.van = van;
        exhaust.puffs = [.. Enumerable.Range(0, PuffCount).Select(_ => AddPuff(exhaust.Transform))];
    }

    void AddRoofLoad(FamilyVan model)
    {
        model.AddStool().DisableColliders();
        Add(Toy.BeachBall(radius: .7f), new(0, FamilyVan.RackHeight, -3.6f), parent: model.Cabin).DisableColliders();
        model.AddGuitar().Guitar.DisableColliders();
    }

    VanFart AddPuff(Transform exhaust)
    {
        var puff = Add("Puff", scale: 0, parent: exhaust).Add<VanFart>();
        puff.Object.IsActive = false;
        puff.bubbleDisplay = puff.Object.AddChild("Cloud").Add<SpriteRenderer>();
        puff.bubbleDisplay.Texture = OutdoorScenery.CloudTexture;
        puff.bubbleDisplay.Size = new(2.2f);
        puff.bubbleDisplay.FacesCamera = true;
        puff.tapCollider = puff.Object.Add<SphereCollider>(static ball => ball.Radius = 1.2f);
        puff.popParticle = AddPopParticles(puff.Transform);
        puff.alphaRange = (.7f, .9f);
        puff.scaleTargetRange = (.4f, .9f);
        puff.floatDurationRange = (1.2f, 2.6f);
        return puff;
    }

    // Adds the particle system of an exhaust puff that the player pops. It emits all particles at once.
    ParticleSystem AddPopParticles(Transform puff)
    {
        var particles = this.AddParticleEffect(ParticleEffect.Sparkles, default, puff, scale: 1.6f);
        particles.Object.IsActive = false;
        particles.Rate = 0;
        particles.Bursts.Add(new(0, 9));
        particles.Lifetime = .35f;
        return particles;
    }

    ParallaxingController AddScenery()
    {
        const float CruisingSpeed = 5;
        var scenery = Add<ParallaxingController>(name: "Scenery");
        scenery.activeSceneCheckObject = ViewSettings;
        scenery.SetSpeed(CruisingSpeed);
        var layers = scenery.elements;
        layers.GeneralParallaxMultiplier = .15f;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = 9.5f;
        layers.StageMidgroundLayer = Add("Road").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(TileWidth, AddRoadTile);
        layers.BackgroundLayer = Add("Hills", new(0, 0, 7)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, _) => AddHills(tile));
        layers.DistantBackgroundLayer = Add("Clouds", new(0, 0, 9)).Transform;
        layers.DistantBackgroundElements = layers.DistantBackgroundLayer.Object.AddTiles(TileWidth, AddClouds);
        return scenery;
    }

    void AddHills(ParallaxingElement tile)
    {
        var hills = Skyline.Hills(new(0xF6B07C), new(0xD890A8)) with { Width = Skyline.RepeatLength, Height = .8f };
        Add(hills, parent: tile.Transform);
    }

    void AddClouds(ParallaxingElement tile, int number) => this.AddCopies(Toy.Cloud(number % 2), sound: "sfx_cloud_puff",
        parent: tile.Transform, y: 6.2f, (X: -7, Z: 8, Size: 1), (X: 4, Z: 11, Size: 1.3f));

    void AddRoadTile(ParallaxingElement tile, int number)
    {
        AddField(tile.Transform);
        tile.Object.AddModel("Tarmac", BackdropParts.CreateModel(DrawRoad));
        AddWheatAndPoppies(tile);
        AddRoadsideToys(tile);
        AddFarmAnimal(tile, species: new[] { "cow", "sheep", "horse" }[number]);
    }

    void AddField(Transform tile)
    {
        FloorPanel field = new(Pattern.Strewn(wheat, new(0xFFE9A0)))
        {
            Width = Skyline.RepeatLength,
            FrontZ = -10,
            BackZ = 14,
            IsSolid = false,
        };
        Add(field, parent: tile);
    }

    void AddWheatAndPoppies(ParallaxingElement tile)
    {
        const float Spacing = 3;
        for (int i = 0; i < 8; i++)
        {
            float x = (i - 3.5f) * Spacing;
            this.AddCopies(wheatEars, OutdoorScenery.RustleSound, parent: tile.Transform, y: 0, (X: x, Z: 2.1f + i % 3 * .5f, Size: 1.1f),
                (X: x + 1.4f, Z: 4.2f + i % 2, Size: 1));
            if (i % 2 == 0)
                tile.AddOptional(AddTappable(Toy.Flower(Palette.Poppy), new(x, 0, -1.9f), scale: .7f, OutdoorScenery.BoingSound));
        }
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
        Add(toy, position, scale: scale).AddTapResponse(sound).Object;

    static void DrawWheat(MeshBuilder mesh)
    {
        const float ShortStalk = 1.3f;
        const float ExtraHeight = .18f;
        for (int i = -3; i <= 3; i++)
        {
            bool isShort = i % 3 == 0;
            float height = isShort ? ShortStalk : ShortStalk + ExtraHeight;
            // Every second stalk stands in front of the row or behind it.
            float depth = i % 2 * .2f;
            Vector3 top = new(.3f * i, height, depth);
            Vector3 foot = new(.2f * i, 0, top.Z);
            mesh.Paint = wheat.Mix(Palette.Carrot, .25f);
            mesh.AddTube(radius: .035f, segments: 4, foot, top);
            mesh.Paint = wheat.Mix(Palette.Milk, .2f);
            mesh.AddSphere(top, new Vector3(.11f, .34f, .11f), detail: 3);
        }
    }

    // Adds the road with its broken line to the mesh.
    static void DrawRoad(MeshBuilder mesh)
    {
        const float LineInterval = 2;
        mesh.Paint = new Colour(0xA8909C).WithGloss(.15f);
        // The road is flat, so that there is no visible seam between two tiles.
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(Symbols.CreateRectangle(mesh, TileWidth + .2f, height: 2.9f, cornerRadius: .03f, bottom: -1.45f),
                thickness: .08f, edgeRadius: .03f);
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (float x = 1 - TileWidth / 2; x < TileWidth / 2; x += LineInterval)
        {
            using var _ = mesh.PushTransform(x, .04f, -1.1f);
            mesh.AddBox(new(1, .02f, .12f), edgeRadius: .01f, steps: 1);
        }
    }
}
