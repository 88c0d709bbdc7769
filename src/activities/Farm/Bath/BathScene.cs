using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Farm sub-scene where the player washes animals. From left to right, in bathing order: shed, mud, washing trough, step and bucket.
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
        var exitPeg = AddStep();
        var yard = AddAgentBounds(new(0, 0, -6.15f), width: 9.6f, depth: 4.1f);
        new BathAnimals(this, controller) { Yard = yard, Mud = mud.mudPeg, Water = pool.waterPeg, Step = exitPeg }.Build();
    }

    /// <summary>Adds the step beside the washing trough, and returns its peg.</summary>
    BathTimeExitPeg AddStep()
    {
        var step = Add(BathFurniture.Step, new(4, 0, -5.2f));
        using var _ = WithParent(step.Transform);
        return AddSnapPeg<BathTimeExitPeg>("Exit peg", new(0, .3f, 0), yaw: 165);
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
        var shed = Add(BathShed.Toy);
        controller.shed = shed.Add<BathTimeShed>();
        var door = Add(BathShed.Door, new(BathShed.DoorWidth / 2, 0, -.25f), parent: shed.Transform);
        controller.shed.hinged = door.Add<BathTimeShedDoor>();
        controller.animalSpawnPoint = AddMarker("Animal spawn point", new(0, 0, 1.3f));
        controller.animalInitialPoint = AddMarker("Animal start position", new(0, 0, -2.1f));
    }

    void AddBucket()
    {
        using var ground = WithOrigin(new(4.3f, 0, -1.6f));
        Add(BathFurniture.RainBarrel).AddTapResponse(sound: "sfx_wood_knock");
        var toy = Add(RinsingBucket.Toy, new(0, 1.5f, 0), scale: 2);
        var bucket = toy.Add<BathTimeBucket>();
        controller.bucket = bucket;
        bucket.animator = toy.Require<Animator>();
        bucket.animator.EventReached += bucket.HandleAnimationEvent;
        bucket.pourParticles = Add(RinsingBucket.Pour, parent: toy.Require("Rim").Transform).Require<ParticleSystem>();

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
        var pool = Add(WashTrough.Toy).Add<WashingPool>();
        var suds = SteamAndSuds.CreateSuds(columns: 6, width: 3);
        pool.suds = Add(suds, new(0, Surface, -.4f), scale: 1.5f).Require<MobbiSuds>();
        var splash = SplashEffect.CreatePrefab(WashTrough.Water, Palette.Milk, size: .6f);
        pool.splash = Add(splash, new(0, Surface, 0)).Require<SplashEffect>();
        pool.bubbles = Add<WashingBubbleEmitter>(new(0, Surface, -.9f), name: "Bubbles");
        pool.bubbles.bubblePrefab = SoapEffects.SoapBubble;
        pool.waterPeg = AddSnapPeg<WashingPoolSnapPeg>("Pool peg", new(0, .35f, 0), yaw: 135);
        pool.waterPeg.pool = pool;
        pool.waterPeg.screenSplash = splat;
        return pool;
    }

    MudPuddle AddMud(ScreenSplatEffect splat, MobbiSuds suds)
    {
        using var ground = WithOrigin(new(-1.5f, 0, -5.3f));
        var puddle = Add(MudToys.Puddle).Add<MudPuddle>();
        puddle.waves = [.. Enumerable.Range(0, 3).Select(_ => Add(MudToys.Wave, new(0, .1f, 0)).Transform)];
        // In front of the animal in the puddle, which would otherwise hide the drops.
        var splash = SplashEffect.CreatePrefab(MudToys.Mud, Palette.Cocoa, size: .7f);
        puddle.splashFX = Add(splash, new(0, .2f, -1)).Require<SplashEffect>();
        puddle.screenFX = splat;
        puddle.troughSuds = suds;
        puddle.mudPeg = AddSnapPeg<MudSnapPeg>("Mud peg", yaw: 140);
        puddle.mudPeg.puddle = puddle;
        return puddle;
    }
}
