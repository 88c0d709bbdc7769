namespace Mobbi.SpringToLife;

/// <summary>
/// Sub-scene in a garden that changes from winter to spring, with four giant flowers behind a frozen pond. The camera is close to the
/// ground.
/// </summary>
sealed class GardenScene : SpringSubScene
{
    /// <summary>Z coordinate of the giant flowers.</summary>
    const float FlowerZ = 1.9f;

    const float PondWidth = 11;
    const float PondDepth = 4.4f;

    /// <summary>Height of the pond's water surface, in units.</summary>
    const float WaterHeight = .2f;

    static readonly Vector3 pond = new(-.6f, .09f, -.55f);

    static readonly Clip whirling = Clip.Loop("Whirling", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Joint.Rotor, z: -t * 360);
        pose.Squash(Joint.Body, .09f * Curves.SineWave(t, 3));
    });

    /// <summary>Animator controller of the sun. Its rays rotate slowly, or fast while the "IsAnimating" parameter is true.</summary>
    static readonly AnimatorController sunController = new("Sun",
        new AnimatorLayer("All", AnimatorState.While("IsAnimating", whirling), AnimatorState.Else(Toy.Sun().IdleClip!)))
    {
        Bools = ["IsAnimating"],
    };

    SceneController_SPUP garden = null!;

    protected override void Build()
    {
        LookFrom(new(0, 2.5f, -12.2f), new(0, 2.62f, 2));
        garden = AddController<SceneController_SPUP>();
        var land = AddLand();
        AddMeltingSnow(land);
        AddSun();
        AddButterflies();
        AddPond();
        AddPlants();
        AddMemoryGame();
        AddGuests();
        garden.celebrationConfetti = AddScaledConfetti(1);
        garden.bigCelebrationConfetti = AddScaledConfetti(2);
    }

    SceneObject AddLand()
    {
        var skyline = Skyline.Trees(new(0xA8D98A), new(0xBFE3C8)) with { Height = .8f };
        return Add(new LandBackdrop(Pattern.Grass(new(0x8ED06A), Palette.Milk), skyline) { FrontZ = -20 });
    }

    void AddMeltingSnow(SceneObject land)
    {
        var snow = Add<MeltingSnow>(name: "Snow");
        garden.snow = snow;
        snow.lightingZone = LightingZone;
        snow.winter = LightingPresets.Dawn.Mix(LightingPresets.Snow, .55f);
        snow.spring = LightingPresets.Morning.Mix(LightingPresets.Day, .75f);
        snow.snowCoveredRenderers = [.. land.GetAllInChildren<Renderer>()];
        AddSnowHeaps(snow);
        AddBush(snow, -5.3f, 2.9f, Palette.Leaf);
        AddBush(snow, 5.4f, 3.1f, Palette.Leaf);
        AddBush(snow, 2.6f, 4.6f, Palette.Lime);
    }

    void AddButterflies() => garden.butterflies = Add(GardenToys.Butterflies, new(0, 2.2f, .6f)).Require<ParticleSystem>();

    void AddSnowHeaps(MeltingSnow snow)
    {
        (float X, float Z, float Width)[] heaps =
        [
            (-5.6f, 3.4f, 4),
            (-2.5f, 4.2f, 5),
            (2.4f, 4.4f, 5),
            (5.6f, 3.6f, 4),
            (-5.2f, -1.6f, 2.6f),
            (4.9f, .4f, 3),
            (0, 3.6f, 3),
        ];
        foreach (var (x, z, width) in heaps) snow.snowHeaps.Add(Add(Toy.SnowMound(width), new(x, 0, z)).Transform);
    }

    void AddBush(MeltingSnow snow, float x, float z, Colour colour)
    {
        var bush = Add(Toy.Bush(colour), new(x, 0, z), scale: 1.5f);
        bush.AddTapResponse(sound: "sfx_leaves_rustle");
        snow.snowCoveredRenderers.AddRange(bush.GetAllInChildren<Renderer>());
    }

    void AddSun()
    {
        // The sun is far behind the trees, which hide it until it rises.
        var sky = AddToyRoot("Sun", new(0, 8.9f, 21));
        sky.Transform.LocalScale = new(2.6f);
        var sun = Add(Toy.Sun(), scale: .62f, parent: sky.Transform);
        var animator = sun.Require<Animator>();
        animator.Controller = sunController;
        garden.sun = sky.Add<RisingSunController>(controller =>
        {
            controller.sunTransform = sun.Transform;
            controller.raysAnimator = animator;
            controller.audioVarriables = new(sky.Add<SoundSource>(), Sound.GetClip("sun_spin"));
        });
    }

    void AddPond()
    {
        var lake = Add(Toy.Pond(PondWidth, PondDepth), pond);
        var ice = lake.AddPart("Ice", GardenToys.CreateIce(PondWidth, PondDepth), new(0, .24f, 0)).Require<ModelRenderer>();
        var frost = lake.AddPart("Frost", GardenToys.CreateFrost(PondWidth, PondDepth), new(0, .34f, 0)).Require<ModelRenderer>();
        ice.Opacity = .93f;
        garden.ice = [ice, frost];
        garden.splashController = lake.Add<SplashController_SPUP>(controller =>
        {
            controller.splashes = Add(SplashPrefabs.Splashes).Require<SplashController>();
            controller.splashes.SplashesPoolSize = 8;
            controller.waterLevel = WaterHeight;
        });
    }

    void AddPlants()
    {
        garden.plants =
        [
            AddPlant(0, GardenToys.Daisy, Palette.Poppy, SFX.stl_springup_flower_01),
            AddPlant(1, GardenToys.Daffodil, Palette.Honey, SFX.stl_springup_flower_02),
            AddPlant(2, GardenToys.Violet, Palette.Sky, SFX.stl_springup_flower_03),
            AddPlant(3, GardenToys.Rose, Palette.Blossom, SFX.stl_springup_flower_04),
        ];
    }

    void AddMemoryGame()
    {
        garden.bee = AddBee();
        garden.memoryGameController = Add<MemoryGameController_SPUP>(name: "Memory game");
        garden.memoryGameController.plants = [.. garden.plants];
        garden.memoryGameController.bee = garden.bee;
    }

    Bee_SPUP AddBee()
    {
        var bee = AddToyRoot("Bee", new(4.7f, 4.3f, .8f), FacingCamera);
        var body = bee.AddChild("Body");
        Add(Toy.Animal("bee"), scale: 1.7f, parent: body.Transform).DisableColliders();
        bee.AddTouchArea(1.2f);
        return bee.Add<Bee_SPUP>(beeController =>
        {
            beeController.modelContainer = body.Transform;
            beeController.beeResetPosition = AddMarker("Where the bee rests", bee.Transform.Position);
        });
    }

    /// <summary>Adds a giant flower, which is hidden at first.</summary>
    /// <param name="index">Position of the flower in the row, from left to right.</param>
    Plant_SPUP AddPlant(int index, Model flower, Colour pollenColour, string flowerSound)
    {
        var plantObject = AddToyRoot($"Flower {index + 1}", new(2.45f * (index - 1.5f), 0, FlowerZ + index % 2 * .35f));
        plantObject.Transform.LocalScale = new(1.28f);
        plantObject.AddTouchArea(new Vector3(4.2f, 7.2f, 1.6f), new(0, 3.6f, 0));
        var flowerPosition = GardenToys.JointOffsets[0] + GardenToys.JointOffsets[1] + GardenToys.JointOffsets[2] + new Vector3(0, 1.3f, 0);
        return plantObject.Add<Plant_SPUP>(plant =>
        {
            plant.shadow = plantObject.AddPart("Earth", GardenToys.Soil);
            plant.parts = AddParts(plantObject, flower);
            var landingPosition = flowerPosition + new Vector3(0, 1.1f, -.9f);
            plant.beePosition = plantObject.AddChild("Landing place", landingPosition, new(0, FacingCamera, 0)).Transform;
            plant.flowerSpawnClip = flowerSound;
            plant.highlight = AddHighlight(plantObject, flowerPosition);
            AddGrowthParticles(plant, plantObject.Transform, flowerPosition);
            AddPollen(plant, plantObject.Transform, flowerPosition, pollenColour);
        });
    }

    static Highlight_SPUP AddHighlight(SceneObject plantObject, Vector3 flowerPosition) => plantObject.Add<Highlight_SPUP>(highlight =>
    {
        highlight.glow = plantObject.AddChild("Glow", flowerPosition + new Vector3(0, 0, .7f)).AddRenderer(ParticleArt.Glow, new(7.5f));
        highlight.glow.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
        highlight.glow.FacesCamera = true;
    });

    void AddGrowthParticles(Plant_SPUP plant, Transform parent, Vector3 flowerPosition)
    {
        plant.baseGrowthParticles = AddBurst(ParticleEffect.Sparkles, new(0, .6f, -.4f), parent, seconds: .6f);
        var leaves = AddBurst(ParticleEffect.Stars, new(0, 2.4f, -.4f), parent);
        plant.growthParticles = [plant.baseGrowthParticles, leaves, leaves];
        plant.flowerGrowthParticles = [AddBurst(ParticleEffect.Stars, flowerPosition, parent, scale: 1.2f)];
    }

    void AddPollen(Plant_SPUP plant, Transform parent, Vector3 flowerPosition, Colour colour)
    {
        var landingPosition = flowerPosition + new Vector3(0, .8f, 0);
        plant.pollenBurstParticles = [AddBurst(GardenToys.CreatePollenEffect(colour, count: 18), flowerPosition, parent)];
        plant.pollenLandingParticles = [AddBurst(GardenToys.CreatePollenEffect(Palette.Honey, count: 10), landingPosition, parent)];
    }

    // Adds the parts of a giant flower from bottom to top. Each part is attached to the tip of the part below it.
    static SceneObject[] AddParts(SceneObject plant, Model flower)
    {
        Model[] models = [GardenToys.Sprout, GardenToys.LowStem, GardenToys.HighStem, flower];
        var parts = new SceneObject[models.Length];
        var root = plant;
        for (int i = 0; i < models.Length; i++)
        {
            parts[i] = root.AddPart($"Part {i + 1}", models[i]);
            if (i < GardenToys.JointOffsets.Length) root = parts[i].AddChild("Tip", GardenToys.JointOffsets[i]);
        }

        return parts;
    }

    void AddGuests()
    {
        // The figure stands beside the flowers. In front of them, it would turn its back to the player while it watches the bee.
        garden.tottle = AddFigure<Tottle_SPUP>(Characters.WinterChild, new(10.5f, 0, FlowerZ - 1));
        garden.tottleSeekPosition = AddMarker("Best view", new(5, 0, FlowerZ - 1));
        AddMushroom(-4.5f, -2, scale: 1.25f);
        AddMushroom(-3.85f, -2.35f, scale: .8f);
        Add(Toy.Animal("robin"), new(1.3f, 0, -2.75f), yaw: 165, scale: 1.35f).AddTapResponse(SFX.stl_chick_chirping);
    }

    void AddMushroom(float x, float z, float scale)
    {
        var mushroom = Add(Toy.Mushroom(), new(x, 0, z), scale: scale);
        mushroom.Add<Mushroom_SPUP>(component => component.spores = AddBurst(GardenToys.Spores, new(0, 1.2f, 0), mushroom.Transform));
    }

    /// <summary>Adds confetti with a multiple of the usual number of pieces.</summary>
    /// <param name="factor">Multiplier for the usual number of pieces.</param>
    CelebrationConfetti AddScaledConfetti(float factor)
    {
        var confetti = AddConfettiCannons();
        foreach (var cannon in confetti.Object.GetAllInChildren<ParticleSystem>(includeInactive: true))
            for (int i = 0; i < cannon.Bursts.Count; i++)
                cannon.Bursts[i] = cannon.Bursts[i] with { Count = (int)(cannon.Bursts[i].Count * factor) };
        return confetti;
    }
}
