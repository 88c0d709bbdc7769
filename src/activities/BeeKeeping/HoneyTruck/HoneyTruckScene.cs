using Toybox.Toys.Thoughts;

namespace Mobbi.BeeKeeping;

/// <summary>A yard in the last sun, with lavender up to the hills: honey comes out of a white hive, and a red truck waits for it.</summary>
sealed class HoneyTruckScene : SubScene
{
    /// <summary>On the truck jars are a little smaller, so that four of them fit side by side.⧉4</summary>
    const float JarSize = 2.3f;
    const float JarSizeOnTruck = .78f;
    const float TruckSize = 1.25f;
    const float JarGap = .93f;

    /// <summary>How high one is there, where others stand on it.</summary>
    const float JarHeight = 1.06f;

    HNEY_SceneController yard = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        LookFrom(new(0, 3.8f, -12.4f), new(0, 2.75f, 0));
        SetSoundscape("lavender", around: "evening");
        yard = AddController<HNEY_SceneController>();
        AddScenery();
        AddPeople();
        Truck();
        AddHoney();
        Bees();
    }

    void AddScenery()
    {
        Add(new LandBackdrop(Pattern.Strewn(new(0xE9C48C), new(0xDDB070)),
            Skyline.Hills(new(0xB8A6D0), new(0xD8B0B8)) with { Height = .8f }));
        foreach (var (i, z) in new[] { 3.4f, 4.5f, 5.7f, 7.1f }.Index())
            Add(YardToys.Lavender(new Colour(0x8A62C8).Mix(new(0xD8A8C8), i * .2f), i), new(i % 2 * .3f, 0, z));
        Add(Toy.Barn(), new(-1.2f, 0, 8.6f), yaw: 12, scale: .55f).WithTapResponse("rooster_crow");
        Add(Toy.Cloud(2), new(-3, 6.2f, 9)).WithTapResponse(SFX.default_cloud_puff);
    }

    void AddPeople()
    {
        var keeper = Add(Toy.Person(Characters.Beekeeper), new(.15f, 0, -.9f), 190, 1.25f);
        yard.Bellun = keeper.WithFigure<Bellun_HNEY>(it =>
        {
            it.jarHoldPoint = keeper.Require(Hold.BothHands).Require<PropHoldPoint>();
            it.truck = Mark("Beside the truck", new(2.5f, 0, -.9f));
        });
        Vector3 home = new(-2.15f, 0, 1.75f);
        yard.Ismera = AddFigure<Ismera_HNEY>(Characters.Mei, home, 170, 1.3f, set: it =>
        {
            // Before the hive and the truck, which would hide her.
            it.zDraggingPlane = -1.3f;
            it.shelf = (-2.9f, 0);
            it.home = Mark("Behind the shelf", home, 170);
        });
    }

    void Truck()
    {
        var road = Add("Road").Transform;
        var body = Add(Toy.Lorry(Palette.Poppy, Palette.Straw), yaw: 90, scale: TruckSize, parent: road);
        body.Require<Animator>().Controller = YardToys.Truck;
        // Half turned to the child.
        var driver = Add(Toy.Person(Characters.Driver), default, 40, .9f, body.Require("Seat").Transform).Untouchable();
        driver.Require<Animator>().SetBool("IsSitting", true);
        // The bed and the cab: a tap on the air above the bed shall not send it off.
        body.Untouchable().WithBox(new(2.6f, 1.9f, 7.3f), new(0, .95f, 0)).WithBox(new(2.6f, 4, 2.5f), new(0, 2, 2.4f));
        var places = body.Add<TruckAttachPointManager>(it =>
        {
            const float Unit = 1 / TruckSize;
            for (int i = 0; i < 12; i++)
                it.TruckAttachPoints.Add(AddPlace("Load",
                    new(0, YardToys.BedHeight + i / 4 * JarHeight * Unit, .42f - i % 4 * 1.5f * Unit), -90,
                    body.Transform, JarSizeOnTruck * Unit));
        });
        yard.truck = places.truck = body.Add<TruckMovement>(it =>
        {
            (it.tractor, it.attachPointManager, it.animator) = (road, places, body.Require<Animator>());
            it.startPoint = Mark("Out of sight", new(13, 0, .4f));
            it.reachPoint = Mark("Loading place", new(2.55f, 0, .4f));
            it.smoke = Smoke(new(1, 4, 1.2f), 5);
            // By the wheel that the child sees.
            it.dust = Add(ParticleEffect.RoadDust, new(1.5f, .3f, -2.2f), parent: body.Transform).Require<ParticleSystem>();
            it.confetti = Confetti();
            it.speechBubble = Add("Order", new(2.2f, 2.95f, .2f)).WithSpeechBubble<PictureBubble>(3.3f);
            it.speechBubble.Content.LocalScale = new(.74f);
            it.speechBubble.Tapped += () => Sound.Play("bubble_pop", it.speechBubble.Transform);
            var jar = new Portrait(Toy.Jar(Palette.Honey, Palette.Poppy)) { Yaw = 0 }.Take();
            for (int i = 0; i < 10; i++)
            {
                // Small enough that the three rows of ten do not touch.
                var icon = it.speechBubble.Content.Object.AddChild("Wanted jar").AddRenderer(jar, new(1.85f),
                    PictureBubble.SortingOrder + 3);
                icon.Object.IsActive = false;
                it.honeyJarSprite.Add(icon);
            }
        });
        road.Object.IsActive = false;

        ParticleSystem Smoke(Vector3 position, float rate)
        {
            var smoke = Add(ParticleEffect.Smoke, position, scale: .8f, parent: body.Transform).Require<ParticleSystem>();
            smoke.PlaysOnStart = false;
            smoke.Rate = rate;
            return smoke;
        }
    }

    void AddHoney()
    {
        var hive = Add(YardToys.Hive, new(-4.15f, 0, .9f), yaw: -8, scale: 1.1f);
        Add(YardToys.Shelf, new(-1.6f, 0, .5f));
        var jar = AddTemplate(Add(Toy.Jar(Palette.Honey, Palette.Poppy), new(0, -20, 0), 0, JarSize));
        jar.Add<Jar_HNEY>(static it => (it.holdPosition, it.draggingPlane) = (HoldPosition.BothHands, new(0, 0, -.6f)));
        yard.hive = hive.Add<SpawnHoneyJar>(it =>
        {
            it.honeyJarPrefab = jar.Require<Jar_HNEY>();
            it.spawnPosition = Mark("Where honey comes from", new(-4.1f, 1.6f, -.2f));
            it.hiveBurst = Burst(ParticleEffect.Stars, new(0, 2, -2), hive.Transform, 1.2f);
            for (int i = 0; i < 3; i++)
                it.targetPoints.Add(AddPlace("Room for a jar", new(-1.6f + (i - 1) * JarGap, YardToys.ShelfHeight * ToySize, .5f), 0));
        });
    }

    void Bees()
    {
        yard.bee1 = Bee<Bee_HNEY>("Busy bee", (it, body) =>
        {
            // Not behind the buttons: who taps it there would leave.
            it.startPosition = Mark("Out of sight, up", new(.5f, 8.2f, 1));
            it.stopPosition = Mark("On the lid", new(-4.15f, 2.55f, .4f), 150);
            it.endPosition = Mark("Out of sight, above the hive", new(-3, 8.8f, 0));
            it.depositPollenParticles = Burst(ParticleEffect.Sparkles, new(0, .5f, 0), body.Transform, .8f, seconds: .4f);
            it.depositPollenParticles.Rate = 40;
            it.animator = body.Require<Animator>();
        });
        yard.bee = Bee<BeeStart_HNEY>("Visiting bee", (it, body) =>
        {
            it.startPoint = Mark("Out of sight, far left", new(-10, 4, 2));
            it.endPoint = Mark("Out of sight, right", new(11, 4, 2));
            it.animator = body.Require<Animator>();
        });

        T Bee<T>(string name, Action<T, SceneObject> set) where T : Component, new()
        {
            var body = Add(Toy.Animal("bee"), new(-12, 5, 1), 90, 1.3f, name: name).PassThrough();
            body.Require<Animator>().Controller = BeeMoves.Bee;
            var bee = body.Add<T>(it => set(it, body));
            body.IsActive = false;
            return bee;
        }
    }

    /// <param name="scale">Of what comes to stand there.</param>
    AttachPoint AddPlace(string name, Vector3 position, float yaw, Transform? parent = null, float scale = 1) =>
        Mark(name, position, yaw, parent).Add<AttachPoint>(attachPoint =>
    {
        attachPoint.snapDistance = .12f;
        attachPoint.Transform.LocalScale = new(scale);
    });
}
