using static Mobbi.WorldAnimals.Catch.ReactionType;

namespace Mobbi.WorldAnimals;

/// <summary>Fishing sub-scene on a misty lake, where the player controls a fisherman in a boat.</summary>
sealed class FishingScene : SubScene
{
    static readonly Colour teal = new(0x2FA6A8);
    static readonly Colour mist = new(0xF6CDB4);

    BoatAndFisherman boat = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.2f, -8.1f), new(0, 1, 0));
        LightingZone.Lighting = LightingPresets.Dawn with
        {
            SkyTop = mist,
            SkyMiddle = mist,
            SkyBottom = mist,
            FogColour = mist,
            FogRange = new(5, 24),
        };
        SetSoundscape("jetty", ambience: "lake");
        var lake = this.AddLake(new(0, 0, 6), new(44, 30), teal, new(0x17707C));
        Add(Skyline.Trees(new(0x3F7F86), new(0x6FA3A0)) with { Width = 70 }, new(0, -.2f, 12));
        AddBoat();
        AddCatches();
        AddLakeAnimals(lake);
        boat.SetZoomingEffectActive(true);
        Arrived += boat.FakePointerClick;
    }

    void AddBoat()
    {
        var hull = Add("Boat", new(.2f, 0, 1.2f), new(0, 225, 0));
        boat = hull.Add<BoatAndFisherman>();
        hull.AddTouchArea(new Vector3(1.9f, 2.1f, 3.3f), new(0, .9f, 0));
        var bobbing = hull.AddChild("Bobbing").Transform;
        bobbing.Add<BobPhysics>(physics =>
        {
            physics.sinkLevel = -.12f;
            physics.zGimbalTransform = bobbing;
            physics.xGimbalTransform = bobbing;
            physics.verticalMovementTransform = bobbing;
        });
        Add(FishingToys.Boat, scale: 1.12f, parent: bobbing);
        AddFisherman(bobbing);
        AddRod();
        AddBin(bobbing);
        AddSounds();
    }

    void AddFisherman(Transform parent)
    {
        var fisherman =
            AddRoundPerson<Fisherman>(Characters.Fisher, new(0, .4f, .1f), yaw: 0, scale: 1.3f, FishingAnimators.Fisherman, parent);
        fisherman.Object.DisableColliders();
        fisherman.floorLevel = -5;
        boat.fisherman = fisherman;
        boat.animator = fisherman.Require<Animator>();
        boat.animator.SetBool("isSitting", true);
    }

    void AddBin(Transform parent)
    {
        var toy = Add(Toy.Bin(Palette.Ocean), new(0, .35f, -1.1f), scale: 1.2f, parent: parent).DisableColliders();
        var bin = toy.Add<FishermansBin>();
        boat.fishermansBin = bin;
        bin.refHoleTransform = toy.AddChild("Hole", new(0, 1.2f, 0)).Transform;
        bin.animator = toy.GetOrAdd<Animator>();
        bin.animator.Controller = FishingAnimators.Bin;
        bin.aSource = toy.Add<SoundSource>();
        bin.shakeClip = FindSound("bucket_rattle");
    }

    void AddSounds()
    {
        string voicePrefix = boat.fisherman.Require<ProceduralAnimation>().GetSoundName("");
        boat.oneShotAudioSource = boat.Add<SoundSource>();
        boat.mainAudioSource = boat.Add<SoundSource>();
        boat.castingLineClip = FindSound("swish");
        boat.idleHummingClip = FindSound(voicePrefix + "humming");
        boat.whistlingClip = FindSound("whistle_idle");
        boat.pullCatchClip = FindSound("reel_ratchet");
        boat.successClip = FindSound("mini_success");
        boat.struggleClips = [FindSound("struggle_splash_1"), FindSound("struggle_splash_2")];
        boat.struggleEndClip = FindSound("water_bubbles");
        boat.satisfactionClip = FindSound(voicePrefix + "cheer");
        boat.surpriseClip = FindSound(voicePrefix + "gasp");
        boat.disgustClip = FindSound(voicePrefix + "yuck");
        boat.laughClip = FindSound(voicePrefix + "laugh");
        boat.fartClip = FindSound("fart");
        boat.reedClip = FindSound("reed_rustle");
        boat.collectClips = [FindSound(voicePrefix + "yay"), FindSound(voicePrefix + "laugh"), FindSound(voicePrefix + "hooray")];
    }

    void AddRod()
    {
        var pole = Add(FishingTackle.Rod, new(0, 0, .15f), parent: boat.fisherman.Object.Require(HoldSockets.BothHands).Transform);
        pole.Transform.LocalEulerAngles = new(-36, -8, 0);
        pole.AddTouchArea(new Vector3(.7f, .7f, 4), new(0, 0, 1.9f));
        var rod = pole.Add<FishingRod>();
        boat.fishingRod = rod;
        rod.boatAndFisherman = boat;
        rod.lineEndRod = pole.Require(Joint.TailTip).Object.AddChild("Tip", new(0, 0, FishingTackle.RodSegmentLength)).Transform;
        AddHook(rod);
        AddLine(rod);
        AddFloat(rod);
    }

    void AddHook(FishingRod rod)
    {
        boat.hookTransform = Add(FishingTackle.Hook, new(.3f, 1, -1)).Transform;
        rod.hookTransform = boat.hookTransform;
        rod.lineEndHook = boat.hookTransform;
        var castHook = Add<CastHook>();
        castHook.rod = rod;
        rod.animatedHookRefTransform = castHook.Transform;
    }

    void AddLine(FishingRod rod)
    {
        rod.lineRenderer = Add<LineRenderer>(name: "Line");
        rod.lineRenderer.Count = 2;
        rod.lineRenderer.Width = .02f;
    }

    void AddFloat(FishingRod rod)
    {
        var bobber = Add(FishingTackle.Float).Add<FishingFloat>();
        bobber.rod = rod;
        bobber.splashes = FindAll<SplashController>()[0];
        bobber.waterLevel = .02f;
        // The float of the fishing line can be tapped, because the water splashes there when something has bitten.
        bobber.Object.AddTouchArea(.5f);
        bobber.Add<PointerRelay>().Down = rod.OnPointerDown;
    }

    void AddCatches()
    {
        boat.fish = AddCatch<Fish>("Fish", Toy.Animal("fish"), Satisfaction, scale: 1.35f, new(.15f, -.6f, 0), angles: new(-80, 70, 0));
        boat.krill = AddCatch<Catch>("Krill", LakeCatches.Krill, Satisfaction, scale: 1.3f, new(0, -.9f, 0));
        boat.alternatingFlowerModels = LakeCatches.Flowers;
        boat.junks.AddRange([AddFlower(), AddBoot(), AddToilet(), AddMoneyBag(), AddClock(), AddRadio(), AddTreasureChest()]);
    }

    Catch AddFlower()
    {
        var flower = new Toy { Name = "Bloom", Model = LakeCatches.Flowers[0], CollisionShapes = [] };
        return AddCatch<Catch>("Flower", flower, Laugh, scale: 1.4f, new(0, -1.5f, 0));
    }

    Catch AddBoot() => AddCatch<Catch>("Boot", LakeCatches.Boot, Disgust, scale: 1.2f, new(0, -1.6f, 0), angles: new(10, 120, 0));

    ToiletCatch AddToilet()
    {
        var toilet = AddCatch<ToiletCatch>("Toilet", Toy.Toilet(), Disgust, scale: .62f, new(0, -1.5f, 0), angles: new(0, -20, 0));
        toilet.toiletClip = FindSound("toilet_flush");
        return toilet;
    }

    MoneyCatch AddMoneyBag()
    {
        var bag = AddCatch<MoneyCatch>("MoneyBag", LakeCatches.MoneyBag, Satisfaction, scale: 1.2f, new(0, -1.6f, 0));
        bag.moneyClip = FindSound("cash_register");
        return bag;
    }

    ClockCatch AddClock()
    {
        var clock = AddCatch<ClockCatch>("Clock", Toy.AlarmClock(Palette.Honey), Surprise, scale: 1.1f, new(0, -1.5f, 0));
        clock.tickClip = FindSound("clock_tick");
        clock.tockClip = FindSound("clock_tock");
        clock.alarmClip = FindSound("alarm_clock");
        return clock;
    }

    StereoCatch AddRadio()
    {
        var radio = AddCatch<StereoCatch>("Radio", Toy.Radio(Palette.Plum), Surprise, scale: .95f, new(0, -1.4f, 0));
        radio.radioClip = FindSound("mus_disco_loop");
        return radio;
    }

    MoneyCatch AddTreasureChest()
    {
        var chest = AddCatch<MoneyCatch>("TreasureChest", Toy.TreasureChest(), Satisfaction, scale: .7f, new(0, -1.2f, 0));
        chest.moneyClip = FindSound("sparkle");
        return chest;
    }

    /// <summary>Adds an object that the fisherman can catch. It is inactive until it bites.</summary>
    /// <param name="offset">Position of the model relative to the hook.</param>
    /// <param name="angles">Rotation of the model, in degrees.</param>
    T AddCatch<T>(string name, IPrefab model, Catch.ReactionType reaction, float scale, Vector3 offset, Vector3 angles = default)
        where T : Catch, new()
    {
        var sceneObject = MakeTemplate(name);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var modelObject = Add(model, offset, scale: scale, parent: sceneObject.Transform).DisableColliders();
        modelObject.Transform.LocalEulerAngles = angles;
        sceneObject.AddTouchArea(new Vector3(1.7f, 2, 1.7f), new(0, -.8f, 0));
        var caught = sceneObject.Add<T>();
        caught.hookRefPosParent = GetOrAddBarb();
        caught.hookAngles = new(0, 0, 8);
        caught.reaction = reaction;
        caught.aSource = sceneObject.Add<SoundSource>();
        return caught;
    }

    // All objects that the fisherman catches hang on the same barb.
    Transform GetOrAddBarb() =>
        boat.hookTransform.Find("Barb") ?? boat.hookTransform.Object.AddChild("Barb", new(.1f, -.3f, 0)).Transform;

    void AddLakeAnimals(LakeSurface lake)
    {
        AddJumpingFish();
        var diver = AddDiver();
        var crocodile = AddCrocodile(diver, lake);
        AddReeds();
        AddDucks();
        crocodile.log = AddLog();
        Scatter(Toy.Lily(Palette.Blossom), sound: "sfx_flower", scale: 1.3f, (-5.2f, .2f), (1.9f, 5.4f), (-2.3f, 5), (3.9f, -2.1f));
    }

    /// <summary>Adds a log in the water with a turtle and a frog.</summary>
    Transform AddLog()
    {
        var log = Add(Toy.Log(), new(-3.9f, -.15f, 3), yaw: 12, scale: 1.5f).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.Animal("turtle"), new(-4.2f, .62f, 3), yaw: 160, scale: 1.1f).AddTapResponse(sound: "vo_turtle");
        Add(Toy.Animal("frog"), new(-3.1f, .62f, 2.8f), yaw: 165, scale: .9f).AddTapResponse(sound: "vo_frog", movement: "Jump");
        return log.Transform;
    }

    void AddJumpingFish()
    {
        var fish = MakeTemplate(Add(Toy.Animal("fish"), scale: 1.2f).DisableColliders());
        fish.Require<Animator>().Controller = FishingAnimators.JumpingFish;
        boat.jumpingFish = fish.Add<FishJumping>();
        boat.jumpingFish.animator = fish.Require<Animator>();
    }

    Diver AddDiver()
    {
        var toy = Add(Toy.RoundPerson(Characters.Diver), new(-3.5f, 0, -1), scale: 1.25f);
        var diver = toy.Add<Diver>();
        diver.animator = toy.Require<Animator>();
        diver.animator.Controller = FishingAnimators.Diver;
        diver.animator.EventReached += _ => diver.tapCollider.IsEnabled = true;
        diver.tapCollider = toy.Require<Collider>();
        diver.tapCollider.IsEnabled = false;
        diver.fisherMan = boat.fisherman;
        diver.hookTransform = boat.hookTransform;
        diver.headTransform = toy.Require(Joint.Head);
        diver.splasher = toy.Require(Joint.Head).Add<Splasher>();
        diver.splasher.aSource = toy.Add<SoundSource>();
        diver.waterWave = Add(WaterEffects.CreateRings(2.4f)).Require<WaterWave>();
        diver.emergeClip = FindSound("water_bubbles");
        diver.hiClip = FindSound(toy.Require<ProceduralAnimation>().GetSoundName("hello"));
        return diver;
    }

    CameoCroc AddCrocodile(Diver diver, LakeSurface lake)
    {
        var crocodile = this.AddCrocodile<CameoCroc>(new(4, 0, 2), yaw: 180, lake, FindSound);
        diver.cameoCroc = crocodile;
        crocodile.transitionData = ViewSettings;
        crocodile.fisherman = boat.fisherman;
        crocodile.diver = diver;
        crocodile.appearanceTime = 10;
        crocodile.chanceOfAppearance = .1f;
        return crocodile;
    }

    void AddReeds()
    {
        (float X, float Z, float Scale)[] reeds =
        [
            (-6.2f, 1.4f, 1.3f),
            (-5.8f, 3.4f, 1.2f),
            (6.1f, 2.4f, 1.3f),
            (4.6f, 5.6f, 1.3f),
            (-3.6f, 6.2f, 1.3f),
            (0, 7.4f, 1.2f),
        ];
        foreach (var (variant, (x, z, scale)) in reeds.Index())
            Add(FishingToys.CreateReed(variant), new(x, 0, z), scale: scale).Add<Reed>();
    }

    void AddDucks()
    {
        AddDuck("duck", x: 3.3f, z: 4.9f, scale: 1.3f);
        AddDuck("duckling", x: 4.1f, z: 4.3f);
        AddDuck("duckling", x: 4.7f, z: 4.7f);
        AddDuck("duckling", x: 5.3f, z: 4.2f);

        void AddDuck(string species, float x, float z, float scale = 1) =>
            Add(Toy.Animal(species), new(x, -.1f, z), yaw: 245, scale).AddTapResponse(sound: "vo_duck");
    }
}
