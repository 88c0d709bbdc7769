using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>A cobbled yard after the rain. From left to right, as the bath goes: shed, mud, trough, step and bucket.</summary>
sealed class BathScene : FarmPlace
{
    BathTimeController bath = null!;

    protected override void Build()
    {
        Frame(new(new(0, 6.4f, -22.5f), new(0, 2.1f, -4.5f)), field: 22);
        var cobbles = Pattern.Cobbles(new(0xA4B0C4)) with { Gloss = 1 };
        AddLand(new(cobbles, Skyline.Trees() with { Height = .6f }) { Back = 14 }, Moods.AfterRain, z: -5);
        Play("wash", "farm");
        Scenery();

        bath = AddController<BathTimeController>();
        bath.sfxAudioAsset = Bank("Effects").With(AudioId.Effects);
        bath.voAudioAsset = Bank("Voices").With(AudioId.Voices);
        bath.inactiveAnimalPoint = Mark("Parked animals", new(-30, 0, 0));
        Shed(new(-4.6f, 0, -2.9f));
        Bucket(new(4.3f, 0, -1.6f));

        var splat = Add<ScreenSplatEffect>();
        splat.transitionData = Data;
        splat.splatDelay = .1f;
        splat.splatSound = FarmSounds.Book[AudioId.MudOnScreen];

        var pool = Pool(new(1.5f, 0, -3.1f), splat);
        var mud = Mud(new(-1.5f, 0, -5.3f), splat, pool.suds);
        var step = Add(BathToys.Step, new(4, 0, -5.2f)).Child("Exit peg", new(0, .3f, 0), new(0, 165, 0)).With<BathTimeExitPeg>();
        Animals(mud.mudPeg, pool.waterPeg, step);
    }

    void Scenery()
    {
        Add(Toy.Rainbow(10), new(.6f, -.6f, 6.5f)).Answers("sun_rainbow");
        AddFence(new(-12, 0, -.4f), 12, Palette.Milk);
        Scatter(Toy.Bush(), "sfx_leaves_rustle", 1.2f, (-7.6f, -1.2f), (-2.2f, -.9f), (7.2f, -1));
        Scatter(Toy.Sunflower(2.4f), "sfx_flower", 1, (-6.4f, -2.6f), (6.1f, -2));
        Add(Toy.RubberDuck(), new(2.7f, .76f, -3.3f), yaw: 250, scale: 1.2f).Answers("ducky_squeak");
        Add(Toy.Sponge(), new(2.3f, 0, -4.7f), yaw: 20, scale: 1.3f).Answers("sfx_sponge_squeeze");
    }

    void Shed(Vector3 at)
    {
        var shed = Add(BathToys.Shed, at);
        bath.shed = shed.With<BathTimeShed>();
        bath.shed.hinged = Add(BathToys.ShedDoor, new(BathToys.DoorWide / 2, 0, -.25f), parent: shed.Transform).With<BathTimeShedDoor>();
        bath.animalSpawnPoint = Mark("In the shed", at.Add(z: 1.3f), yaw: 180);
        bath.animalInitialPoint = Mark("Before the shed", at.Add(z: -2.1f));
    }

    void Bucket(Vector3 barrel)
    {
        Add(BathToys.RainBarrel, barrel).Answers("sfx_wood_knock");
        var toy = Add(BathToys.Bucket, barrel.Add(y: 1.5f), scale: 2);
        var bucket = bath.bucket = toy.With<BathTimeBucket>();
        bucket.animator = toy.Get<Animator>()!;
        bucket.animator.Marked += bucket.HandleAnimationEvent;
        bucket.pourParticles = Add(BathToys.Pour, parent: toy.Find("Rim")!.Transform).Get<ParticleSystem>()!;

        var draggable = toy.With<DraggableItem>();
        draggable.draggingPlane = new(0, 0, -6.5f);
        draggable.OnTap += _ => bucket.HandleTap();
        draggable.OnDragBegin += bucket.HandleDragBegin;
        draggable.OnDragUpdate += bucket.HandleDragUpdate;
        draggable.OnDragEnd += bucket.HandleDragEnd;
    }

    WashingPool Pool(Vector3 at, ScreenSplatEffect splat)
    {
        var surface = at.Add(y: .75f);
        var pool = Add(BathToys.Trough, at).With<WashingPool>();
        pool.suds = Add(WaterLife.Suds(columns: 6, wide: 3), surface.Add(z: -.4f), scale: 1.5f).Get<MobbiSuds>()!;
        pool.splash = Add(SplashEffect.Of(BathToys.Water, Palette.Milk, size: .6f), surface).Get<SplashEffect>()!;
        pool.bubbles = Add<WashingBubbleEmitter>(surface.Add(z: -.9f), "Bubbles");
        pool.bubbles.bubblePrefab = BathToys.SoapBubble;
        pool.waterPeg = Mark("Pool peg", at.Add(y: .35f), yaw: 135).With<WashingPoolSnapPeg>();
        pool.waterPeg.pool = pool;
        pool.waterPeg.screenSplash = splat;
        return pool;
    }

    MudPuddle Mud(Vector3 at, ScreenSplatEffect splat, MobbiSuds suds)
    {
        var puddle = Add(BathToys.Puddle, at).With<MudPuddle>();
        puddle.waves = [.. Enumerable.Range(0, 3).Select(_ => Add(BathToys.MudWave, at.Add(y: .1f)).Transform)];
        puddle.splashFX = Add(SplashEffect.Of(BathToys.Mud, Palette.Cocoa, size: .7f), at).Get<SplashEffect>()!;
        puddle.screenFX = splat;
        puddle.troughSuds = suds;
        puddle.mudPeg = Mark("Mud peg", at, yaw: 140).With<MudSnapPeg>();
        puddle.mudPeg.puddle = puddle;
        return puddle;
    }

    void Animals(MudSnapPeg mud, WashingPoolSnapPeg water, BathTimeExitPeg step)
    {
        var yard = Add<AgentBounds>(new(0, 0, -6.15f), "Yard");
        yard.width = 9.6f;
        yard.depth = 4.1f;
        Transform front = Mark("Front", new(1, 0, -7.4f)), besideMud = Mark("Beside the mud", new(.9f, 0, -6.8f));
        Transform left = Mark("Off left", new(-11, 0, -7)), right = Mark("Off right", new(11, 0, -6));

        bath.pig = Bather<BathTimePig>("pig", scale: 2.1f, AudioId.PigLand);
        Bather<BathTimeLamb>("lamb", scale: 2.7f, AudioId.LambLand);
        Bather<BathTimePug>("pug", scale: 2.5f, AudioId.PugLand);
        Bather<BathTimeCalf>("calf", scale: 2.1f);
        Bather<BathTimeCat>("white cat", scale: 2.3f);
        Bather<BathTimeChicken>("hen", scale: 2.3f);
        Bather<BathTimeDuck>("duck", scale: 2.4f);
        Bather<BathTimeRooster>("rooster", scale: 2.1f);

        T Bather<T>(string species, float scale, string? landing = null) where T : BathTimeAnimal, new()
        {
            var toy = Add(Toy.Animal(species), yaw: 90, scale: scale);
            toy.IsActive = false;
            toy.Get<Collider>()!.IsTrigger = true;
            toy.With<Body>().IsFree = false;
            toy.With<SteeredAgent>().Bounds = yard;

            var animal = toy.WithLife<T>();
            toy.Get<Animator>()!.Controller = BathMoves.For(animal, landing);
            toy.With<FarmAnimEvents>().call = animal is BathTimeRooster ? AudioId.RoosterCluck : animal.Voice;
            animal.snapPegs = [mud, water, step];
            animal.exitWashingPoolPoint = step;
            animal.exitMudPoint = besideMud;
            animal.frontAndCenterPoint = front;
            animal.exitStageLeftPoint = left;
            animal.exitStageRightPoint = right;
            Dress(animal);
            bath.allAnimals.Add(animal);
            return animal;
        }
    }

    void Dress(BathTimeAnimal animal)
    {
        var toy = animal.Object;
        float high = toy.Room().High.Y;
        animal.bucketTarget = toy.Child("BucketTarget", new(0, high * .85f, 0)).Transform;
        animal.sparkleParticles = Add(Spray.Stars, new(0, high / 2, 0), scale: .8f, parent: toy.Transform).Get<ParticleSystem>()!;
        animal.coat = toy.With<MuddyCoat>();
        animal.coat.body = toy.Get<PuppetRenderer>()!;
        animal.coat.sudsParticles = Add(BathToys.Lather, new(0, high * .5f, -.2f), parent: toy.Transform).Get<ParticleSystem>()!;

        var head = toy.JointOf(Joint.Head);
        var cap = Add(BathToys.Lather, toy.Transform.PointFromWorld(head.Position).Add(z: .1f).With(y: high * .85f), parent: toy.Transform);
        cap.Transform.Parent = head;
        animal.coat.sudsCap = cap.Get<ParticleSystem>()!;
        animal.coat.sudsCap.Shape = ParticleShape.HalfBall(.32f, isHollow: true);
    }
}
