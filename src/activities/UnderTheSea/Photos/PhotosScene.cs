using Mobbi.VyxWater;
using Toybox.Toys.Effects;

namespace Mobbi.UnderTheSea;

/// <summary>Sub-scene in the open sea, in which a diver takes photos of the animals that visit her.</summary>
sealed class PhotosScene : SeaSubScene
{
    const float FloorHeight = -7.12f;
    const float DiverDepth = -1;
    const float SchoolHeight = -3.4f;

    static Appearance Photographer =>
        Characters.Diver with { ClothColour = Palette.Poppy, TrouserColour = Palette.Poppy, TrimColour = Palette.Milk };

    public override float ToyScale => .75f;

    protected override void Build()
    {
        SetCamera(camera: new(0, -1.8f, -28), pivot: new(0, -3.35f, 0), ambience: "ocean");
        ViewSettings.overrideFOV = 18.5f;
        ViewSettings.fourToThreeScreenCamOffset = 5;
        LightingZone.Lighting = LightingPresets.OpenSea with
        {
            SunLight = new(.92f, .92f, .88f), SideLight = new(.32f, .42f, .6f), FogRange = new(5, 28),
        };
        AddScenery();

        var sea = AddController<SnapHappySeaController>();
        sea.aSource = sea.Add<SoundSource>();
        AddWaitingAndHidingPlaces(sea);
        sea.tropicalFishColours = SeaCreatures.FishColours;
        sea.tropicalFishSounds = SeaSounds.GetNotes(6);
        sea.water = AddWater();
        AddWaterTouch(sea.water);
        sea.splashEffect = MakeTemplate("Splashes").AddParticles(ParticleEffect.Splash);
        sea.splashEffect.Transform.LocalScale = new(2);
        sea.snapHappyDiver = AddDiver();
        sea.foodBlock = AddFood();
        sea.adultWhaleTemplate = CreateWhaleTemplate();
        sea.babyWhaleTemplate = CreateCalfTemplate(sea.snapHappyDiver);
        sea.bossyFishTemplate = CreateBossyFishTemplate();
        sea.schoolOfFishCameo = AddSchool();
        Leaving += sea.ResetCamera;
    }

    void AddWaitingAndHidingPlaces(SnapHappySeaController sea)
    {
        sea.babyWhalePositions = [AddMarker("Waiting place", new(-3, -2.7f, 1.13f)), AddMarker("Waiting place", new(3, -3, 1.13f))];
        sea.bossyFishHidingPoints =
        [
            AddPath(new(-3.4f, -4.4f, 3.6f), new(-5.3f, -5.1f, 4.2f)),
            AddPath(new(.9f, -4.4f, 3.2f), new(1.7f, -5.2f, 4.6f), new(2.2f, -5.6f, 4.6f)),
            AddPath(new(-2.4f, -4.6f, 3.4f), new(-1.2f, -5.6f, 4.6f)),
        ];
    }

    ProceduralWater AddWater() => Add("Water", new(0, .1f, 3.5f)).AddWaterSection(new(30, 3.2f), """
        <stop offset='.02' stop-color='#fff'/><stop offset='.05' stop-color='#78dcf8'/><stop offset='.32' stop-color='#48b8f0'/>
        <stop offset='1' stop-color='#3098e8' stop-opacity='0'/>
        """);

    void AddWaterTouch(ProceduralWater water)
    {
        Add(SplashPrefabs.Splashes);
        var taps = water.Add<TapWaterSplasher>();
        var voice = water.Add<SoundSource>();
        taps.aSource = voice;
        taps.proceduralWater = water;
        AddTouchArea("Water front", new(0, -1, 3.5f), new(30, 2.2f, .1f), pointer =>
        {
            taps.OnFacePointerDown(pointer);
            voice.PlayOneShot(SeaSounds.GetBubbleSound());
        });
    }

    // Adds a round shadow below a swimmer on the sea floor, in place of the shadow that the sun would cast.
    static void AddShadow(SceneObject swimmer, float size)
    {
        swimmer.RequireInChildren<RiggedModelRenderer>(includeInactive: true).Role = RenderRole.Wall;
        var shadow = swimmer.AddChild("Shadow").Add<DiverShadow>();
        shadow.refPositionTransform = swimmer.Transform;
        shadow.renderer = shadow.Object.AddRenderer(ParticleArt.Glow, new(size, size * 1.4f));
    }

    Transform AddPath(params Vector3[] points)
    {
        var path = Add("Hiding path");
        foreach (var point in points) path.AddChild("Point", point);
        return path.Transform;
    }

    SnapHappyDiver AddDiver()
    {
        Vector3 left = new(-4.4f, -3.6f, DiverDepth);
        Vector3 right = new(4.4f, -3.6f, DiverDepth);
        var person = Add(Toy.RoundPerson(Photographer), right, yaw: 230, scale: 1.45f, name: "Diver");
        var diver = person.AddDiver<SnapHappyDiver>(FloorHeight + 1.3f, [AddMarker("Left", left), AddMarker("Right", right)]);
        diver.hiClip = Sound.GetClip("vo_character_hi");
        person.Require<DiverSwimming>().swimClip = SeaSounds.GetBubbleSound();
        AddShadow(person, size: 4);
        person.Require<Animator>().SetBool("isHoldingItem", true);
        var camera = person.Require(HoldSockets.BothHands)
            .AddPrefab(Toy.PhotoCamera(Palette.Honey), new(0, -.35f, .35f), yaw: 180, scale: 1.05f);
        diver.photoEffectSelection = AddPhotos(camera.Transform);
        return diver;
    }

    /// <summary>
    /// Adds the photos that the diver can take. Each of the first four shows a kind of visiting animal, in the order of <see
    /// cref="SnapHappySeaController.AnimalChoice"/>.
    /// </summary>
    PhotoEffectImageSelection AddPhotos(Transform camera)
    {
        var canvas = Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        return canvas.AddPhotos<PhotoEffectImageSelection>(camera, PhotoPictures.SeaBed,
            CreatePhoto(SeaCreatures.Whale, yaw: 235, FishAnimators.Laughing),
            CreatePhoto(SeaCreatures.Calf, yaw: 130, FishAnimators.Laughing),
            CreatePhoto(SeaCreatures.StripedFish, yaw: 125),
            CreatePhoto(SeaCreatures.BossyFish, yaw: 215),
            CreatePhoto(Toy.Animal("octopus"), yaw: 170),
            CreatePhoto(Toy.RoundPerson(Photographer), yaw: 170, FeelingClips.Cheering));

        static Portrait CreatePhoto(Toy toy, float yaw, Clip? pose = null) => new(toy) { Yaw = yaw, PoseClip = pose, PoseTime = .5f };
    }

    WhaleFood AddFood()
    {
        var box = Add("Food box", new(2, FloorHeight - 1.5f, -3.94f));
        box.AddTouchArea(.95f);
        var food = box.Add<WhaleFood>();
        food.blockRenderer = box.AddRenderer(PhotoModels.FoodBox);
        food.aSource = box.Add<SoundSource>();
        food.targetIdlePosition = new(0, -6.14f, -3.94f);
        food.pSystemIdle = box.AddParticles(AirBubbles.Stream, new(0, .8f, 0));
        food.pSystem = MakeTemplate("Puffs").AddParticles(AirBubbles.Puff);
        food.foodBlock = CreateFoodBlockTemplate(food);
        return food;
    }

    SceneObject CreateFoodBlockTemplate(WhaleFood food)
    {
        var template = MakeTemplate("Food block");
        template.AddTouchArea(.55f);
        var block = template.Add<FeedingBlock>();
        block.Food = food;
        block.blockRenderer = template.AddRenderer(PhotoModels.FoodBlock);
        // The food block is closer to the camera than the waves, so it appears higher than it is.
        block.surfaceLevel = -.6f;
        return template;
    }

    SceneObject CreateWhaleTemplate()
    {
        var template = MakeTemplate("Whale");
        template.AddFish(SeaCreatures.Whale, scale: 1.4f);
        template.AddTouchArea(new(2.6f, 3.1f, 5.6f), new(0, 0, .2f));
        AddShadow(template, size: 7);
        var whale = template.Add<AdultWhaleCameo>();
        whale.surfaceLevel = 0;
        whale.mouthPoint = template.AddChild("Mouth", new(0, -.6f, 2.4f)).Transform;
        whale.squirtingWater = template.AddChild("Spout", new(0, 1.5f, .8f)).AddRenderer(PhotoModels.Fountain).Transform;
        var belch = Add("Belch");
        whale.belchBubbles = AddBubbleMaker<BelchBubbles>(belch, belch);
        whale.belchBubbles.squirter.squirtRate = 16;
        return template;
    }

    SceneObject CreateCalfTemplate(SnapHappyDiver diver)
    {
        var template = MakeTemplate("Calf");
        template.AddFish(SeaCreatures.Calf, scale: 1);
        template.AddTouchArea(1.6f);
        AddShadow(template, size: 4);
        var calf = template.Add<BabyWhaleCameo>();
        calf.floorLevel = FloorHeight + 1;
        var points = Add<BabyWhaleCirclePoints>();
        points.snapHappyDiverHip = diver.Transform;
        calf.circleCentre = points.Object.AddChild("Circle centre", new(0, -.3f, .2f)).Transform;
        var bubbles = template.AddParticles(AirBubbles.Stream, new(0, .3f, -1.6f));
        bubbles.RateOverDistance = 1;
        calf.pSystem = [bubbles];
        calf.pSystemFart = template.AddParticles(AirBubbles.Puff, new(0, -.2f, -1.1f));
        calf.pSystemFart.Delay = .5f;
        return template;
    }

    SceneObject CreateBossyFishTemplate()
    {
        var template = MakeTemplate("Bossy fish");
        var fish = template.Add<BossyFishCameo>();
        fish.animator = template.AddFish(SeaCreatures.BossyFish, scale: 2.4f);
        template.AddTouchArea(1.45f);
        AddShadow(template, size: 3);
        fish.pSystem = [template.AddParticles(AirBubbles.Stream, new(0, .2f, -1.3f))];
        fish.ParticleChange(1);
        fish.pSystemFart = template.AddParticles(AirBubbles.Puff, new(0, -.2f, -.9f));
        fish.pSystemDizzy = template.AddParticles(ParticleEffect.Stars, new(0, .8f, 0));
        return template;
    }

    TropicalFishSchoolCameo AddSchool()
    {
        var school = Add<TropicalFishSchoolCameo>(new(0, SchoolHeight, 0));
        school.aSource = school.Add<SoundSource>();
        school.avoidFloorLevel = AddMarker("Safe water", new(0, SchoolHeight, 0));
        school.posiitons = [.. Angle.Directions(8).Select(AddSwimmingPlace)];
        school.fishCirclePoints = AddDanceRing();
        school.tropicalFishGo = CreateTropicalFishTemplate();
        return school;

        Transform AddSwimmingPlace(Vector2 direction, int i) =>
            AddMarker("Swimming place", new(direction.X * 4.4f, direction.Y * 1.6f + SchoolHeight, i % 3 - .5f));
    }

    /// <summary>Adds the ring of positions in which the tropical fish dance.</summary>
    Transform AddDanceRing()
    {
        const float Radius = 1.9f;
        var ring = Add("Ring", new(0, SchoolHeight, 0), new(0, 90, 0));
        foreach (var direction in Angle.Directions(6))
        {
            var point = ring.AddChild("Ring point", new(0, direction.Y * Radius, direction.X * Radius)).Transform;
            point.LocalRotation = Angle.LookRotation(new(0, direction.X, -direction.Y), new(0, -direction.Y, -direction.X));
        }
        return ring.Transform;
    }

    SceneObject CreateTropicalFishTemplate()
    {
        var template = MakeTemplate("Tropical fish");
        template.AddTouchArea(.95f);
        var fish = template.Add<TropicalFishCameo>();
        fish.animator = template.AddFish(SeaCreatures.StripedFish, scale: 1.6f);
        fish.surfaceLevel = 0;
        fish.maxZpos = 3;
        return template;
    }

    void AddScenery()
    {
        Add(new LandBackdrop(Pattern.Sand(new(0x88A8D8)), Skyline.Reef(new(0x2868C0), new(0x1C58B0))) { BackZ = 14 },
            new(0, FloorHeight, 0));
        Add(Weather.Specks, new(0, FloorHeight, 0));
        AddSky();
        AddPlants();
        AddBubbleChest();
    }

    void AddSky()
    {
        Add("Sky", new(0, 3.9f, 4.2f)).AddRenderer(PhotoPictures.Sky, new(48, 9)).SortingOrder = -2;
        AddProp(Toy.Sun(), new(-3.6f, .5f, 3.6f), yaw: 0, scale: .6f, sound: "sparkle_short");
        foreach (var (x, y) in ((float, float)[])[(1, 1.1f), (6.6f, 1.3f), (-6, 4), (3.5f, 4.4f)])
            AddProp(Toy.Cloud(), new(x, y, 3.7f), yaw: 0, scale: .55f, sound: "cloud_puff");
        var waves = Add("Far waves", new(0, .1f, 4));
        waves.AddWaves("#58c0f0", new(48, .7f), speed: .15f);
        waves.Require<Renderer>().SortingOrder = -1;
    }

    void AddBubbleChest()
    {
        var toy = new Toy { Name = "Bubble chest", RiggedModel = Toy.TreasureChest().RiggedModel };
        var chest = Add(toy, new(-3.4f, FloorHeight, -2), yaw: -15, scale: .9f);
        var bubbles = AddBubbleMaker<TreasureChestBubbles>(chest, chest.AddChild("Nozzle", new(0, 1.2f, 0)));
        bubbles.lidTransform = chest.Require(Joint.Lid);
        // This chest has its hinge at the back, so its lid opens in the opposite direction.
        bubbles.fullyOpenRotation = Angle.Euler(120, 0, 0);
        bubbles.aSourceTreasureChest = chest.Add<SoundSource>();
    }

    /// <summary>Adds plants and animals on the sea floor. They are shorter in the middle, where the visiting animals swim.</summary>
    void AddPlants()
    {
        var leaves = Kelp.GetLeaves(new(0x48C890));
        var ribbons = Kelp.GetLeaves(new(0xE0709C));
        AddMusicalKelp(new(-6, FloorHeight, 2.4f), leaves, scale: 1.05f);
        AddWavyKelp(new(-5.1f, FloorHeight, 2.8f), leaves, scale: .85f);
        AddRustlingKelp(new(-8.4f, FloorHeight, 3.6f), leaves, scale: 1.5f);
        AddRustlingKelp(new(-7.5f, FloorHeight, 1.2f), ribbons, scale: .7f);
        AddRustlingKelp(new(8.5f, FloorHeight, 3.8f), leaves, scale: 1.4f);
        AddRustlingKelp(new(7.3f, FloorHeight, 2.6f), ribbons, scale: .9f);
        var boulder = Add(Toy.Boulder(new(0x7888D0), kind: 1), new(2.3f, FloorHeight, 2.8f), yaw: 30, scale: 1.2f);
        boulder.Require<Collider>().IsTrigger = true;
        Add(Toy.BranchCoral(new(0xF090A8)), new(-1.3f, FloorHeight, 3), yaw: 0, scale: 1.1f);
        (Toy Toy, float X, float Z, float Size)[] corals =
        [
            (Toy.BrainCoral(new(0xF8B860)), -6.6f, -.6f, 1.1f),
            (Toy.TubeCoral(new(0xB090F0)), -4.9f, 1.2f, .9f),
            (Toy.BranchCoral(new(0xFF8C70)), 6, .8f, 1.5f),
            (Toy.TubeCoral(new(0xF8C850)), 7.2f, -.4f, 1.2f),
            (Toy.BrainCoral(new(0x70D8C8)), 5.1f, -1.6f, .8f),
        ];
        foreach (var (coral, x, z, size) in corals) AddProp(coral, new(x, FloorHeight, z), 20 * x, size);
        AddProp(Toy.Animal("starfish"), new(3.7f, FloorHeight, -2.6f), yaw: 200, scale: .9f, sound: "sfx_boing_small");
        AddProp(Toy.Animal("seahorse"), new(-7.4f, -5.2f, .4f), yaw: 150, scale: 1, sound: "bubbles_short");
    }
}
