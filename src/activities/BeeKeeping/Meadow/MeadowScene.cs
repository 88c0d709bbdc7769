namespace Mobbi.BeeKeeping;

/// <summary>A dewy morning at a bee's height: flowers as large as parasols, and above them nothing but sky.</summary>
sealed class MeadowScene : SubScene
{
    const int ChunkCount = 4;

    /// <summary>In each chunk, and how tall the flowers there are, in the units of toys.</summary>
    static readonly (float X, float High)[][] beds =
    [
        [(-5.2f, 3.9f), (0, 2.5f), (5.9f, 4.7f)],
        [(-4, 2.6f), (3.8f, 4.1f)],
        [(-6.2f, 3), (-.3f, 4.8f), (5.3f, 2.4f)],
        [(-5.3f, 4.4f), (-.2f, 3.2f), (5.2f, 4)],
    ];

    SceneController_BFLY meadow = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x2FB6C8), SkyMiddle = new(0x8EE0DC), SkyBottom = new(0xF2FBE6), FogColour = new(0xC4EDE2),
        };
        LookFrom(new(0, 2.5f, -12), new(0, 3.15f, 0));
        SetSoundscape(null, around: "countryside");
        meadow = AddController<SceneController_BFLY>();
        meadow.colors = [Palette.Poppy, new(0x4A74E8), new(0xFF7FA6), new(0x9A6BE0), new(0xFF9A2E), new(0xFFF6E6)];
        Land();
        Bee();
        for (int i = 0; i < ChunkCount; i++) AddChunk(i);
        AddPollen();
        meadow.bigCelebrationParticles = Confetti();
    }

    void Land()
    {
        var land = Add("Land");
        meadow.land = land.Transform;
        Add(new FloorPanel(Pattern.Grass(new(0x7CC47A), new(0x9AD58A))) { Width = 160, Back = 24, IsSolid = false },
            parent: land.Transform);
        Add(Skyline.Hills(new(0xA8DDB4), new(0x9AD6D2)) with { Width = 200, Height = .55f }, new(0, 0, 12), parent: land.Transform);
    }

    void Bee()
    {
        var bee = meadow.bee = Add<BeeKeepingBee_BFLY>(new(0, 1, 0), "Bee");
        var visual = Add(Toy.Animal("bee"), scale: 2.2f, parent: bee.Transform);
        bee.animator = visual.Require<Animator>();
        bee.animator.Controller = BeeMoves.Bee;
        var air = Add<BeeNavigationController_BFLY>(new(0, 0, 6), "Air");
        // It fills the widest and the narrowest window, and is not much larger: its midst is where the bee is.
        air.Object.Touchable(new Vector3(48, 24, .1f));
        (air.cameraRefTransform, air.bee, air.tapTarget) = (Data.cameraRef, bee, Mark("Where it flies", parent: meadow.Transform));
        bee.beeNavigation = air;
        meadow.beeNavigationController = air;
        meadow.invitation = Add(ParticleEffect.Sparkles, scale: .8f).Require<ParticleSystem>();
        meadow.invitation.Rate = 40;
        meadow.invitation.Size = (.7f, 1.4f);
        meadow.invitation.Object.IsActive = false;
    }

    void AddChunk(int i)
    {
        var chunk = Mark($"Meadow {i + 1}", new((i - 1) * meadow.chunkWidth, 0, 0), 0, meadow.Transform);
        meadow.chunkReferences.Add(chunk);
        if (i == 1) AddHive(chunk);
        foreach (var (n, (x, height)) in beds[i].Index()) Flower(chunk, x, height, isPoppy: (i + n) % 2 == 0);
        for (int n = 0; n < 5; n++)
            Add(MeadowToys.Grass(new(0x9CD8A4), i * 5 + n), new((n - 2) * 3.2f + i % 2, 0, 3.2f + n % 3), scale: 1.1f, parent: chunk);
        Add(Toy.Cloud(i), new(-3 + i * 2, 6.2f + i % 2, 10), scale: 1.2f, parent: chunk);
        var (guest, sound, position) = new (string, string, Vector3)[]
        {
            ("snail", SFX.beee_snail_on_tap, new(2.7f, 0, -.6f)), ("ladybird", SFX.beee_ladybug_on_tap, new(2.6f, 0, -.6f)),
            ("butterfly", "sfx_bird_flapping", new(-2.7f, 3.9f, 1)), ("ladybird", SFX.beee_ladybug_on_tap, new(-2.8f, 0, -.6f)),
        }[i];
        // The bee can be led and sent from everywhere.
        Add(Toy.Animal(guest), position, yaw: 150, scale: 1.5f, parent: chunk).WithTapResponse(sound)
            .Add<PointerRelay>(it => it.Down = pointer => Pointers.Transfer(pointer, meadow.beeNavigationController.Object));
    }

    void AddHive(Transform chunk)
    {
        const float Size = 3.1f;
        var porch = MeadowToys.Porch * Size * ToySize;
        var hive = Add(MeadowToys.Hive, new(0, 0, -porch.Z), scale: Size, parent: chunk).PassThrough();
        var home = AddLandingPlace("Porch", chunk, porch with { Z = 0 }, 150);
        meadow.bee.attachPoints.Insert(0, home);
        meadow.hive = hive.Add<Hive_BFLY>(it =>
        {
            it.attachPoint = home;
            // Such flowers as the bar has just lost: the hive has them now.
            it.smallParticles = Burst(ParticleEffect.Stars, MeadowToys.Porch.Add(y: .6f), hive.Transform, .5f);
            it.smallParticles.Model = MeadowToys.Poppy;
            it.smallParticles.StartColours = [Palette.Carrot];
            it.smallParticles.Size = (.16f, .26f);
        });
    }

    void Flower(Transform chunk, float x, float height, bool isPoppy)
    {
        var flower = Add(MeadowToys.Stalk(height), new(x, 0, 0), parent: chunk);
        // They look at the child.
        var head = flower.AddChild("Head", new(0, height, 0), new(-42, 0, 0), 1.3f);
        var petals = head.AddChild("Petals").AddRenderer(isPoppy ? MeadowToys.Poppy : MeadowToys.Cornflower);
        flower.Touchable(2.6f, new(0, height + .1f, 0));
        var attachPoint = AddLandingPlace("Heart", chunk, new(x, (height + .4f) * ToySize, 0), 160 - 5 * x);
        meadow.bee.attachPoints.Add(attachPoint);
        meadow.flowers.Add(flower.Add<Flower_BFLY>(it =>
        {
            it.attachPoint = attachPoint;
            it.petals = petals;
            it.flowerEnabledParticles = Add(ParticleEffect.Sparkles, new(0, .5f, 0), scale: 1.5f, parent: head.Transform)
                .Require<ParticleSystem>();
            it.pollenCollectedParticles = Burst(ParticleEffect.Stars, new(0, .5f, 0), head.Transform);
        }));
    }

    AttachPoint AddLandingPlace(string name, Transform parent, Vector3 position, float yaw) =>
        Mark(name, position, yaw,
        parent).Add<AttachPoint>(static attachPoint => (attachPoint.snapDistance, attachPoint.snapHeight) = (.2f, .1f));

    void AddPollen()
    {
        var canvas = AddCanvas("Pollen", new(1280, 720));
        var bar = canvas.Rect.AddPanel("Bar", Palette.Milk, new(300, 86), new(-30, -62), Vector2.One);
        // It grows to the left; the bee has the middle.
        bar.Rect.Pivot = new(1, .5f);
        bar.ReceivesTouches = false;
        var pollen = new InteractiveToy("Pollen", static sceneObject => sceneObject.WithModel(MeadowToys.Poppy, Palette.Carrot));
        var flower = new Portrait(pollen) { Width = 128, Yaw = 0, Pitch = 80 }.Take();
        meadow.pollen = meadow.Add<PollenController_BFLY>(it =>
        {
            it.goalPollenCount = [3, 5, 7];
            it.progressBar = bar.Add<ProgressBar_BFLY>();
            for (int i = 0; i < 7; i++)
            {
                var image = bar.Rect.AddImage("Flower", flower, new(64));
                image.ReceivesTouches = false;
                it.progressBar.progressImages.Add(image);
            }
            it.progressBar.SetGoal(3);
            it.progressBar.ResetProgress();
        });
        bar.Object.IsActive = false;
    }
}
