using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Farm scene in which the player washes animals. From left to right, in the order of a bath: shed, mud, trough, step and bucket.
/// </summary>
sealed class BathScene : SubScene
{
    BathTimeController controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 6.4f, -22.5f), new(0, 2.1f, -4.5f));
        ViewSettings.overrideFOV = 22;
        var cobbles = Pattern.Cobbles(new(0xA4B0C4)) with { Gloss = 1 };
        this.AddLand(new(cobbles, Skyline.Trees() with { Height = .6f }) { BackZ = 14 }, LightingPresets.AfterRain, z: -5);
        SetSoundscape("wash", ambience: "farm");
        AddScenery();

        controller = AddController<BathTimeController>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds(AudioId.Effects);
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds(AudioId.Voices);
        controller.inactiveAnimalPoint = AddMarker("Parked animals", new(-30, 0, 0));
        AddShed();
        AddBucket();

        var splat = Add<ScreenSplatEffect>();
        splat.transitionData = ViewSettings;
        splat.splatDelay = .1f;
        splat.splatSound = FarmSounds.Book[AudioId.MudOnScreen];

        var pool = AddPool(splat);
        var mud = AddMud(splat, pool.suds);
        var stepBlock = Add(BathToys.Step, new(4, 0, -5.2f));
        var step = AddSnapPeg<BathTimeExitPeg>("Exit peg", new(0, .3f, 0), yaw: 165, parent: stepBlock.Transform);
        AddAnimals(mud.mudPeg, pool.waterPeg, step);
    }

    void AddScenery()
    {
        Add(Toy.Rainbow(radius: 10), new(.6f, -.6f, 6.5f)).AddTapResponse(sound: "sun_rainbow");
        this.AddFence(new(-12, 0, -.4f), sectionCount: 12, Palette.Milk);
        Scatter(Toy.Bush(), sound: "sfx_leaves_rustle", scale: 1.2f, (-7.6f, -1.2f), (-2.2f, -.9f), (7.2f, -1));
        Scatter(Toy.Sunflower(height: 2.4f), sound: "sfx_flower", scale: 1, (-6.4f, -2.6f), (6.1f, -2));
        Add(Toy.RubberDuck(), new(2.7f, .76f, -3.3f), yaw: 250, scale: 1.2f).AddTapResponse(sound: "ducky_squeak");
        Add(Toy.Sponge(), new(2.3f, 0, -4.7f), yaw: 20, scale: 1.3f).AddTapResponse(sound: "sfx_sponge_squeeze");
    }

    void AddShed()
    {
        using var ground = WithOrigin(new(-4.6f, 0, -2.9f));
        var shed = Add(BathToys.Shed);
        controller.shed = shed.Add<BathTimeShed>();
        var door = Add(BathToys.ShedDoor, new(BathToys.DoorWidth / 2, 0, -.25f), parent: shed.Transform);
        controller.shed.hinged = door.Add<BathTimeShedDoor>();
        controller.animalSpawnPoint = AddMarker("In the shed", new(0, 0, 1.3f));
        controller.animalInitialPoint = AddMarker("Before the shed", new(0, 0, -2.1f));
    }

    void AddBucket()
    {
        using var ground = WithOrigin(new(4.3f, 0, -1.6f));
        Add(BathToys.RainBarrel).AddTapResponse(sound: "sfx_wood_knock");
        var toy = Add(BathToys.Bucket, new(0, 1.5f, 0), scale: 2);
        var bucket = toy.Add<BathTimeBucket>();
        controller.bucket = bucket;
        bucket.animator = toy.Require<Animator>();
        bucket.animator.EventReached += bucket.HandleAnimationEvent;
        bucket.pourParticles = Add(BathToys.Pour, parent: toy.Require("Rim").Transform).Require<ParticleSystem>();

        var draggable = toy.Add<DraggableItem>();
        draggable.draggingPlane = new(0, 0, -6.5f);
        draggable.OnTap += _ => bucket.HandleTap();
        draggable.OnDragBegin += bucket.HandleDragBegin;
        draggable.OnDragUpdate += bucket.HandleDragUpdate;
        draggable.OnDragEnd += bucket.HandleDragEnd;
    }

    WashingPool AddPool(ScreenSplatEffect splat)
    {
        const float Surface = .75f;
        using var ground = WithOrigin(new(1.5f, 0, -3.1f));
        var pool = Add(BathToys.Trough).Add<WashingPool>();
        var suds = SteamAndSuds.CreateSuds(columns: 6, width: 3);
        pool.suds = Add(suds, new(0, Surface, -.4f), scale: 1.5f).Require<MobbiSuds>();
        var splash = SplashEffect.CreatePrefab(BathToys.Water, Palette.Milk, size: .6f);
        pool.splash = Add(splash, new(0, Surface, 0)).Require<SplashEffect>();
        pool.bubbles = Add<WashingBubbleEmitter>(new(0, Surface, -.9f), name: "Bubbles");
        pool.bubbles.bubblePrefab = BathToys.SoapBubble;
        pool.waterPeg = AddSnapPeg<WashingPoolSnapPeg>("Pool peg", new(0, .35f, 0), yaw: 135);
        pool.waterPeg.pool = pool;
        pool.waterPeg.screenSplash = splat;
        return pool;
    }

    MudPuddle AddMud(ScreenSplatEffect splat, MobbiSuds suds)
    {
        using var ground = WithOrigin(new(-1.5f, 0, -5.3f));
        var puddle = Add(BathToys.Puddle).Add<MudPuddle>();
        puddle.waves = [.. Enumerable.Range(0, 3).Select(_ => Add(BathToys.MudWave, new(0, .1f, 0)).Transform)];
        puddle.splashFX = Add(SplashEffect.CreatePrefab(BathToys.Mud, Palette.Cocoa, size: .7f)).Require<SplashEffect>();
        puddle.screenFX = splat;
        puddle.troughSuds = suds;
        puddle.mudPeg = AddSnapPeg<MudSnapPeg>("Mud peg", yaw: 140);
        puddle.mudPeg.puddle = puddle;
        return puddle;
    }

    void AddAnimals(MudSnapPeg mud, WashingPoolSnapPeg water, BathTimeExitPeg step)
    {
        var yard = AddAgentBounds(new(0, 0, -6.15f), width: 9.6f, depth: 4.1f);
        Transform front = AddMarker("Front", new(1, 0, -7.4f));
        Transform besideMud = AddMarker("Beside the mud", new(.9f, 0, -6.8f));
        Transform left = AddMarker("Off left", new(-11, 0, -7));
        Transform right = AddMarker("Off right", new(11, 0, -6));

        controller.pig = AddAnimal<BathTimePig>("pig", scale: 2.1f, AudioId.PigLand);
        AddAnimal<BathTimeLamb>("lamb", scale: 2.7f, AudioId.LambLand);
        AddAnimal<BathTimePug>("pug", scale: 2.5f, AudioId.PugLand);
        AddAnimal<BathTimeCalf>("calf", scale: 2.1f);
        AddAnimal<BathTimeCat>("white cat", scale: 2.3f);
        AddAnimal<BathTimeChicken>("hen", scale: 2.3f);
        AddAnimal<BathTimeDuck>("duck", scale: 2.4f);
        AddAnimal<BathTimeRooster>("rooster", scale: 2.1f);

        T AddAnimal<T>(string species, float scale, string? landing = null) where T : BathTimeAnimal, new()
        {
            var toy = Add(Toy.Animal(species), yaw: 90, scale: scale);
            toy.IsActive = false;
            toy.Require<Collider>().IsTrigger = true;
            toy.Add<PhysicsBody>().IsDynamic = false;
            toy.Add<SteeredAgent>().Bounds = yard;

            var animal = toy.AddCharacter<T>();
            toy.Require<Animator>().Controller = BathAnimators.CreateController(animal, landing);
            toy.Add<FarmAnimEvents>().call = animal is BathTimeRooster ? AudioId.RoosterCluck : animal.VoiceId;
            animal.snapPegs = [mud, water, step];
            animal.exitWashingPoolPoint = step;
            animal.exitMudPoint = besideMud;
            animal.frontAndCenterPoint = front;
            animal.exitStageLeftPoint = left;
            animal.exitStageRightPoint = right;
            SetUpAnimal(animal);
            controller.allAnimals.Add(animal);
            return animal;
        }
    }

    void SetUpAnimal(BathTimeAnimal animal)
    {
        var toy = animal.Object;
        float height = toy.GetRestBounds().Max.Y;
        animal.bucketTarget = toy.AddChild("BucketTarget", new(0, height * .85f, 0)).Transform;
        var sparkles = Add(ParticleEffect.Stars, new(0, height / 2, 0), scale: .8f, parent: toy.Transform);
        animal.sparkleParticles = sparkles.Require<ParticleSystem>();
        animal.coat = toy.Add<DirtController>();
        animal.coat.body = toy.Require<RiggedModelRenderer>();
        animal.coat.sudsParticles = Add(BathToys.Foam, new(0, height * .5f, -.2f), parent: toy.Transform).Require<ParticleSystem>();

        // Attaches the foam on the head to the head joint.
        var head = toy.GetJoint(Joint.Head);
        var capPosition = toy.Transform.PointFromWorld(head.Position).Add(z: .1f).With(y: height * .85f);
        var cap = Add(BathToys.Foam, capPosition, parent: toy.Transform);
        cap.Transform.Parent = head;
        animal.coat.headSudsParticles = cap.Require<ParticleSystem>();
        animal.coat.headSudsParticles.Shape = EmissionShape.Hemisphere(radius: .32f, isHollow: true);
    }
}
