namespace Mobbi.BeeKeeping;

/// <summary>Sub-scene of a meadow in the morning, seen from the height of a bee, with flowers as large as parasols.</summary>
sealed class MeadowScene : SubScene
{
    const int ChunkCount = 4;

    // Positions of the flowers in each section of the endless meadow, in toy units.
    static readonly (float X, float Height)[][] beds =
    [
        [(-5.2f, 3.9f), (0, 2.5f), (5.9f, 4.7f)],
        [(-4, 2.6f), (3.8f, 4.1f)],
        [(-6.2f, 3), (-.3f, 4.8f), (5.3f, 2.4f)],
        [(-5.3f, 4.4f), (-.2f, 3.2f), (5.2f, 4)],
    ];

    // Tappable animal in each section of the endless meadow.
    static readonly (string Name, string Sound, Vector3 Position)[] animals =
    [
        ("snail", SFX.beee_snail_on_tap, new(2.7f, 0, -.6f)),
        ("ladybird", SFX.beee_ladybug_on_tap, new(2.6f, 0, -.6f)),
        ("butterfly", "sfx_bird_flapping", new(-2.7f, 3.9f, 1)),
        ("ladybird", SFX.beee_ladybug_on_tap, new(-2.8f, 0, -.6f)),
    ];

    SceneController_BFLY controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x2FB6C8), SkyMiddle = new(0x8EE0DC), SkyBottom = new(0xF2FBE6), FogColour = new(0xC4EDE2),
        };
        LookFrom(new(0, 2.5f, -12), new(0, 3.15f, 0));
        SetSoundscape(tune: null, ambience: "countryside");
        controller = AddController<SceneController_BFLY>();
        controller.flowerColours = [Palette.Poppy, new(0x4A74E8), new(0xFF7FA6), new(0x9A6BE0), new(0xFF9A2E), new(0xFFF6E6)];
        AddLand();
        AddBee();
        for (int i = 0; i < ChunkCount; i++) AddChunk(i);
        AddPollen();
        controller.bigCelebrationParticles = AddConfettiCannons();
    }

    void AddLand()
    {
        var land = Add("Land");
        controller.land = land.Transform;
        FloorPanel grass = new(Pattern.Grass(new(0x7CC47A), new(0x9AD58A))) { Width = 160, BackZ = 24, IsSolid = false };
        Add(grass, parent: land.Transform);
        var hills = Skyline.Hills(new(0xA8DDB4), new(0x9AD6D2)) with { Width = 200, Height = .55f };
        Add(hills, new(0, 0, 12), parent: land.Transform);
    }

    void AddBee()
    {
        var bee = Add<BeeKeepingBee_BFLY>(new(0, 1, 0), name: "Bee");
        controller.bee = bee;
        var visual = Add(Toy.Animal("bee"), scale: 2.2f, parent: bee.Transform);
        bee.animator = visual.Require<Animator>();
        bee.animator.Controller = BeeAnimators.Bee;

        var navigation = Add<BeeNavigationController_BFLY>(new(0, 0, 6), name: "Air");
        // The touch area just fills the widest and the narrowest screen. It is not larger, so that its centre stays at the bee.
        navigation.Object.AddTouchArea(new Vector3(48, 24, .1f));
        navigation.cameraRefTransform = ViewSettings.cameraRef;
        navigation.bee = bee;
        navigation.tapTarget = AddMarker("Where it flies", parent: controller.Transform);
        bee.beeNavigation = navigation;
        controller.beeNavigationController = navigation;
        AddHintParticles();
    }

    void AddHintParticles()
    {
        controller.hintParticles = Add(ParticleEffect.Sparkles, scale: .8f).Require<ParticleSystem>();
        controller.hintParticles.Rate = 40;
        controller.hintParticles.Size = (.7f, 1.4f);
        controller.hintParticles.Object.IsActive = false;
    }

    void AddChunk(int index)
    {
        var chunk = AddMarker($"Meadow {index + 1}", new((index - 1) * controller.chunkWidth, 0, 0), yaw: 0, controller.Transform);
        controller.chunkReferences.Add(chunk);
        if (index == 1) AddHive(chunk);
        foreach (var (i, (x, height)) in beds[index].Index()) AddFlower(chunk, x, height, isPoppy: (index + i) % 2 == 0);
        AddGrass(chunk, index);
        Add(Toy.Cloud(index), new(-3 + index * 2, 6.2f + index % 2, 10), scale: 1.2f, parent: chunk);
        AddAnimal(chunk, index);
    }

    void AddGrass(Transform chunk, int chunkIndex)
    {
        const int TuftCount = 5;
        for (int i = 0; i < TuftCount; i++)
        {
            Vector3 position = new((i - 2) * 3.2f + chunkIndex % 2, 0, 3.2f + i % 3);
            Add(MeadowToys.CreateGrass(new(0x9CD8A4), seed: chunkIndex * TuftCount + i), position, scale: 1.1f, parent: chunk);
        }
    }

    void AddAnimal(Transform chunk, int chunkIndex)
    {
        var (name, sound, position) = animals[chunkIndex];
        var response = Add(Toy.Animal(name), position, yaw: 150, scale: 1.5f, parent: chunk).AddTapResponse(sound);
        // Touches on the animal also steer the bee.
        response.Add<PointerRelay>(relay => relay.Down = pointer => Pointers.Transfer(pointer, controller.beeNavigationController.Object));
    }

    void AddHive(Transform chunk)
    {
        const float Size = 3.1f;
        var porch = MeadowToys.LandingPosition * Size * ToyScale;
        var hive = Add(MeadowToys.Hive, new(0, 0, -porch.Z), scale: Size, parent: chunk).MakeCollidersTriggers();
        var home = AddLandingPlace("Porch", chunk, porch with { Z = 0 }, yaw: 150);
        controller.bee.attachPoints.Insert(0, home);
        controller.hive = hive.Add<Hive_BFLY>(hiveBehaviour =>
        {
            hiveBehaviour.attachPoint = home;
            hiveBehaviour.smallParticles = AddHiveBurst(hive);
        });
    }

    // Adds particles that resemble the flowers that disappear from the progress bar at the same time.
    ParticleSystem AddHiveBurst(SceneObject hive)
    {
        var burst = AddBurst(ParticleEffect.Stars, MeadowToys.LandingPosition.Add(y: .6f), hive.Transform, scale: .5f);
        burst.Model = MeadowToys.Poppy;
        burst.StartColourChoices = [Palette.Carrot];
        burst.Size = (.16f, .26f);
        return burst;
    }

    void AddFlower(Transform chunk, float x, float height, bool isPoppy)
    {
        var flower = Add(MeadowToys.CreateStalk(height), new(x, 0, 0), parent: chunk);
        // The flowers are tilted towards the player.
        var head = flower.AddChild("Head", new(0, height, 0), new(-42, 0, 0), scale: 1.3f);
        var petals = head.AddChild("Petals").AddRenderer(isPoppy ? MeadowToys.Poppy : MeadowToys.Cornflower);
        flower.AddTouchArea(2.6f, new(0, height + .1f, 0));
        var attachPoint = AddLandingPlace("Heart", chunk, new(x, (height + .4f) * ToyScale, 0), 160 - 5 * x);
        controller.bee.attachPoints.Add(attachPoint);
        controller.flowers.Add(flower.Add<Flower_BFLY>(flowerBehaviour =>
        {
            flowerBehaviour.attachPoint = attachPoint;
            flowerBehaviour.petals = petals;
            var sparkles = Add(ParticleEffect.Sparkles, new(0, .5f, 0), scale: 1.5f, parent: head.Transform);
            flowerBehaviour.flowerEnabledParticles = sparkles.Require<ParticleSystem>();
            flowerBehaviour.pollenCollectedParticles = AddBurst(ParticleEffect.Stars, new(0, .5f, 0), head.Transform);
        }));
    }

    AttachPoint AddLandingPlace(string name, Transform parent, Vector3 position, float yaw)
    {
        var place = AddMarker(name, position, yaw, parent);
        return place.Add<AttachPoint>(static attachPoint =>
        {
            attachPoint.snapDistance = .2f;
            attachPoint.snapHeight = .1f;
        });
    }

    // Adds the progress bar for the collected pollen, with enough icons for the largest goal.
    void AddPollen()
    {
        var canvas = AddCanvas("Pollen", new(1280, 720));
        var bar = canvas.Rect.AddPanel("Bar", Palette.Milk, new(300, 86), new(-30, -62), Vector2.One);
        // The bar grows to the left, because the bee is in the middle of the screen.
        bar.Rect.Pivot = new(1, .5f);
        bar.ReceivesTouches = false;
        var pollen = new InteractiveToy("Pollen", static sceneObject => sceneObject.WithModel(MeadowToys.Poppy, Palette.Carrot));
        var picture = new Portrait(pollen) { Width = 128, Yaw = 0, Pitch = 80 }.CreateTexture();
        controller.pollen = controller.Add<PollenController_BFLY>(pollen =>
        {
            pollen.goalPollenCount = [3, 5, 7];
            var progressBar = bar.Add<ProgressBar_BFLY>();
            pollen.progressBar = progressBar;
            for (int i = 0; i < 7; i++)
            {
                var image = bar.Rect.AddImage("Flower", picture, new(64));
                image.ReceivesTouches = false;
                progressBar.progressImages.Add(image);
            }
            progressBar.SetGoal(3);
            progressBar.ResetProgress();
        });
        bar.Object.IsActive = false;
    }
}
