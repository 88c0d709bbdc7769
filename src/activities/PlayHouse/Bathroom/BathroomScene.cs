using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Sub-scene of the bathroom, with a toilet and a sink on the left and a bathtub on the right.</summary>
sealed class BathroomScene : HouseRoom
{
    /// <summary>Z coordinate of the bathroom's back wall.</summary>
    const float BackWallZ = 1.5f;

    /// <summary>Z coordinate at which characters stand and walk in the bathroom.</summary>
    const float AisleZ = -1.25f;

    static readonly Clip wobbling =
        Toybox.Clip.Loop("Wobbling", seconds: 1, static (pose, t) => pose.Squash(Joint.Root, .07f * Curves.SineWave(t, 1)));

    static readonly AnimatorController bubbleController =
        new("Bubble", new AnimatorLayer("All", AnimatorState.Else(wobbling) with { SpeedParameter = "wobbleSpeed" }))
        {
            Floats = ["wobbleSpeed = 1"],
        };

    BathroomController room = null!;

    protected override void Build()
    {
        SetUpView();
        AddWalls();
        room = AddController<BathroomController>();
        room.oneShotAudio = AddSoundSource("Sounds");
        room.loopAudio = AddSoundSource("Loop");
        room.waterLoopAudio = AddSoundSource("Running water", volume: .6f);
        room.Dimensions = new(-3.7f, 3.8f);
        room.cameraPosPrivacy = AddMarker("Privacy", new(2.7f, 1.6f, .3f));

        var bubbleGun = AddBubbleGun();
        var sink = AddSink();
        var toilet = AddToilet();
        var stool = AddStool();
        var bathtub = AddBathtub(bubbleGun);
        room.toiletEffects = AddToiletEffects();
        room.spots = new(sink, toilet, stool, bathtub, AddBathroomRug());

        room.kid = AddFigure<BathroomKid>(Family.SonInBathingSuit, "Kid", new(-.6f, 0, AisleZ));
        room.parentVisits = AddParentVisits();
        AddCabinet(bubbleGun);
        AddWindow();
        AddPlant();
        AddOrnaments();
        Arrived += () => HouseSounds.Preload(bathtub.Faucet.StartFaucetClip, room.parentVisits.knockClip);
        Arrived += room.kid.voice.Preload;
        AddBackgroundMusic().IsMuted = () => sink.handwashingActivity.IsOpen;
    }

    void SetUpView()
    {
        LookFrom(new(new(.05f, 3.4f, -8.85f), new(.05f, 1.74f, 0)));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset);
        ViewSettings.ambientLoop = HouseSounds.GetClip("ambience_house_loop");
    }

    void AddWalls()
    {
        Add(new RoomBackdrop(Pattern.Checks(new(0xEAF6F6), new(0xBFE4EA)), Pattern.Waves(new(0xE4F6F4), new(0xCDEEF0)))
        {
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Tiles(new(0x68CCD8), Palette.Milk),
            LowerHeight = 3.8f,
            Windows = [new(6, Width: 3.6f, Height: 3.4f, SillHeight: 4.6f) { Panes = (1, 1) }],
            View = Skyline.Town(),
        });
    }

    BathroomSink AddSink()
    {
        const float TapFall = .42f;
        var basin = AddFurniture("Sink", BathroomModels.Basin, new(-1.75f, 0, .95f)).WithBoxCollider(new(1.4f, 1, 1), new(0, .5f, -.05f));
        var sink = AddSpot<BathroomSink>(basin, travel: new(-.72f, 0, .15f), peg: new(-.72f, 0, .15f), yaw: 245, isSeat: false);
        sink.BeckonProximity = 3;
        sink.SplashClips = GetClipVariants("splash");
        sink.faucets =
        [
            AddFaucet(basin, new(-.27f, 1, .38f), Palette.Poppy, TapFall),
            AddFaucet(basin, new(.27f, 1, .38f), Palette.Ocean, TapFall),
        ];
        var canvas = AddCanvas("Hand washing", new(2000, 1500), distance: 2.5f);
        sink.handwashingActivity = HandwashingPrefab.Build(canvas, AddInstrument("Washing song"));
        return sink;
    }

    BathroomToilet AddToilet()
    {
        var bowl = Add(Toy.Toilet(Palette.Blossom), new(-3.45f, 0, .7f), scale: 1.2f, name: "Toilet");
        bowl.Require<Animator>().SetBool("IsOpen", true);
        var toilet = AddSpot<BathroomToilet>(bowl, travel: new(-2.6f, 0, -.7f), peg: new(-3.45f, .58f, .55f), yaw: 172);
        toilet.BeckonProximity = 2.4f;
        toilet.flushClip = HouseSounds.GetClip("flush");
        toilet.SplashClips = GetClipVariants("splash");
        toilet.WaterSplash = bowl.AddSplash(new(0, .7f, -.1f), size: .8f);
        toilet.StandbyPoint = AddMarker("Standby", new(-3.4f, 0, AisleZ));
        return toilet;
    }

    BathroomStool AddStool()
    {
        var stool = AddOrnament(Toy.Stool(Palette.Lime), new(.45f, 0, .35f), sound: "creak", scale: 1.15f);
        return AddSpot<BathroomStool>(stool, travel: new(.55f, 0, -.75f), peg: new(.45f, .48f, .3f), yaw: 150);
    }

    BathroomBathtub AddBathtub(BathroomBubbleGun bubbleGun)
    {
        var tub = AddFurniture("Bathtub", BathroomModels.Tub, new(2.7f, 0, .3f)).WithBoxCollider(new(3, .85f, 1.5f), new(0, .42f, 0));
        tub.AddChild("Water").WithBoxCollider(new(3.2f, .1f, 1.2f), new(0, .3f, 0)).Layer = BathroomCharacter.WaterLayer;
        var bathtub = AddSpot<BathroomBathtub>(tub, travel: new(2, 0, -1), peg: new(2.4f, .58f, .3f), yaw: 190);
        bathtub.BeckonProximity = 2.5f;
        bathtub.Faucet = AddFaucet(tub, new(1.15f, .86f, .42f), Palette.Ocean, .46f, yaw: 50);
        bathtub.WaterSplash = tub.AddSplash(new(-.3f, .7f, 0), size: .75f);
        bathtub.SplashClips = GetClipVariants("splash");
        bathtub.Suds = tub.AddSuds<BathroomSudsmaster>(new(0, .74f, -.5f), columnCount: 7, width: 1.9f, bubbleSize: .42f);
        bathtub.BubbleGun = bubbleGun;
        return bathtub;
    }

    ToiletEffects AddToiletEffects()
    {
        var effects = Add<ToiletEffects>(new(-.35f, 1.45f, -.2f), name: "Signs of the toilet");
        effects.duck = AddOrnament(Toy.RubberDuck(), new(3.35f, .7f, .1f), sound: "squeak", yaw: 20).Transform;
        effects.notes = AddDriftingParticles(effects, Radios.Notes, size: (1, 1.3f));
        effects.notes.Rate = 5;
        effects.drops = AddDriftingParticles(effects, ParticleEffect.Splash, size: (.3f, .5f));
        effects.cloud = AddDriftingParticles(effects, ParticleEffect.Smoke, size: (1.1f, 1.7f));
        effects.cloud.Rate = 0;
        effects.cloud.StartColourChoices = [new Colour(0xB8D878), new Colour(0xD0E49A)];
        return effects;
    }

    /// <summary>Adds a particle system whose particles drift from the left edge of the view into the middle.</summary>
    ParticleSystem AddDriftingParticles(ToiletEffects parent, ParticleEffect effect, FloatRange size)
    {
        var system = Add(effect, parent: parent.Transform).Require<ParticleSystem>();
        system.Transform.LocalEulerAngles = new(0, 0, -75);
        system.Size = size;
        system.Speed = (2.6f, 4);
        system.PlaysOnStart = false;
        return system;
    }

    BathroomRug AddBathroomRug()
    {
        var mat = AddRug(Toy.BathMat(Palette.Honey), new(1.7f, 0, AisleZ - .05f), scale: 1.5f);
        mat.Name = "Rug";
        var rug = AddSpot<BathroomRug>(mat, travel: new(1.5f, 0, AisleZ), peg: new(1.5f, 0, AisleZ), yaw: 180, isSeat: false);
        rug.WaterSplash = [mat.AddSplash(new(-1.1f, .05f, -.1f), size: .45f), mat.AddSplash(new(.8f, .05f, .1f), size: .45f)];
        return rug;
    }

    T AddSpot<T>(SceneObject sceneObject, Vector3 travel, Vector3 peg, float yaw, bool isSeat = true) where T : BathroomSpot, new()
    {
        var spot = sceneObject.Add<T>();
        spot.room = room;
        spot.TravelPoint = AddMarker("Travel point", travel, yaw: 150);
        spot.JumpPoint = AddMarker("Jump point", travel with { Y = .9f });
        spot.OccupyPeg = AddSnapPeg<BathroomSnapPeg>($"{sceneObject.Name} peg", peg, yaw, isSeat);
        return spot;
    }

    BathroomFaucet AddFaucet(SceneObject basin, Vector3 position, Colour knob, float fall, float yaw = 0)
    {
        var (tap, jet) = basin.AddTap("Faucet", position, knob, fall, yaw);
        var faucet = tap.Add<BathroomFaucet>();
        faucet.room = room;
        faucet.animator = jet;
        faucet.WaterSplash = tap.AddSplash(new(0, .28f - fall, -.34f), size: .4f);
        faucet.StartFaucetClip = GetClipVariants("tap_on")[0];
        faucet.LoopFaucetClip = HouseSounds.GetClip("water_loop");
        faucet.StopFaucetClip = HouseSounds.GetClip("tap_off");
        return faucet;
    }

    T AddFigure<T>(Appearance appearance, string name, Vector3 position) where T : BathroomCharacter, new()
    {
        var figure = AddPerson<T>(appearance, position, name: name);
        figure.room = room;
        figure.voice = new(appearance);
        var seatPegs = room.spots.List().Where(spot => spot != room.spots.Rug).Select(spot => spot.OccupyPeg);
        figure.AddSnapPegs(seatPegs);
        figure.BathtubOccupantFocalPoint = AddMarker("Bather", new(2.4f, 1.4f, .1f));
        figure.CameraFocalPoint = OwnCamera.Transform;
        figure.splashes = [figure.Object.AddSplash(new(0, .1f, 0), size: 1.7f), figure.Object.AddSplash(new(0, 2.5f, 0), size: 1.2f)];
        return figure;
    }

    ParentVisitController AddParentVisits()
    {
        var visits = Add<ParentVisitController>();
        visits.room = room;
        visits.parentStageRight = AddMarker("Stage right", new(7.4f, 0, AisleZ - .25f), yaw: 270);
        visits.mom = AddFigure<BathroomParent>(Family.Mom, "Mom", visits.parentStageRight.Position);
        visits.dad = AddFigure<BathroomParent>(Family.Dad, "Dad", visits.parentStageRight.Position);
        visits.dad.Object.IsActive = false;
        visits.mom.Object.IsActive = false;
        visits.knockClip = GetClipVariants("knock_door")[0];
        visits.urgentKnockClip = HouseSounds.GetClip("urgent_knock");
        return visits;
    }

    BathroomBubbleGun AddBubbleGun()
    {
        var gun = Add("Bubble gun", angles: new(-32, 172, 0)).Add<BathroomBubbleGun>();
        gun.squirtRate = 30;
        gun.squirters =
        [
            AddMarker("Nozzle", new(.75f, 2.3f, .3f)),
            AddMarker("Nozzle", new(3.6f, .9f, .3f)),
            AddMarker("Nozzle", new(1.3f, .9f, .3f)),
        ];
        gun.bubbleBurstClip = HouseSounds.GetClip("blip");
        gun.shootClips = GetClipVariants("bubbles");
        gun.Bubbles = [.. Enumerable.Range(0, gun.bubblePoolSize).Select(_ => AddBubble(gun))];
        return gun;
    }

    BathroomBubbles AddBubble(BathroomBubbleGun gun)
    {
        var sceneObject = Add("Bubble");
        sceneObject.IsActive = false;
        sceneObject.Layer = BathroomBubbles.Layer;
        sceneObject.Add<SphereCollider>(static collider =>
        {
            collider.Radius = 3.6f;
            collider.IsTrigger = true;
        });
        var visual = sceneObject.AddChild("Look");
        var bubble = sceneObject.Add<BathroomBubbles>();
        bubble.bubbleGun = gun;
        bubble.animator = visual.AddAnimator(bubbleController);
        bubble.spriteRenderer = visual.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = ParticleArt.Bubble;
            sprite.Size = new(7);
        });
        return bubble;
    }

    void AddCabinet(BathroomBubbleGun bubbleGun)
    {
        var cupboard = AddFurniture("Cabinet", BathroomModels.Cabinet, new(.75f, 2.05f, BackWallZ - .4f))
            .WithBoxCollider(new(1.2f, .65f, .8f), new(0, .3f, 0));
        var cabinet = cupboard.Add<BathroomCabinet>();
        cabinet.drawer = cupboard.AddDrawer(new(0, .04f, -.38f), Palette.Blossom);
        cabinet.bubbleGun = bubbleGun;
    }

    void AddWindow()
    {
        const float Width = 1.8f;
        const float Height = 1.7f;
        var sash = AddFurniture("Window", HouseModels.CreateSash(Width, Height, rows: 2, Palette.Honey), new(3.9f, 2.3f, BackWallZ - .12f))
            .WithBoxCollider(new(Width, Height, .15f), new(-Width / 2, Height / 2, 0));
        var window = sash.Add<BathroomWindow>();
        window.hingeTransform = sash.Transform;
        window.aSource = room.oneShotAudio;
        window.openClip = HouseSounds.GetClip("window_open");
        window.closeClip = HouseSounds.GetClip("window_close");
        window.openRotation = new(0, -100, 0);
        window.autoCloseDelay = 4;
    }

    void AddPlant()
    {
        var plant = Add("Plant", new(1, 2.66f, BackWallZ - .45f)).Add<BathroomPlant>();
        Add(Toy.PottedPlant(), scale: .75f, parent: plant.Transform);
        plant.aSource = room.oneShotAudio;
        plant.aClip = GetClipVariants("leaves_rustle");
    }

    void AddOrnaments()
    {
        Add("Lamp", new(-.55f, 3.6f, -.2f)).AddHangingLamp<BathroomLight>(Palette.Carrot);
        AddOrnament(Toy.Mirror(), new(-1.75f, 2.05f, BackWallZ - .08f), sound: "sparkle", scale: 1.1f);
        AddOrnament(Toy.Shampoo(), new(.45f, 2.66f, BackWallZ - .45f), sound: "squeeze");
        AddOrnament(Toy.HungTowel(Palette.Plum), new(-3.45f, 3.05f, BackWallZ - .15f), sound: "cloth");
        AddOrnament(Toy.ToiletPaper(), new(-4.3f, 0, .5f), sound: "paper");
        AddOrnament(Toy.LaundryBasket(), new(5.1f, 0, .9f), sound: "cloth");
        AddOrnament(Toy.RubberDuck(), new(-1.2f, 0, -1.85f), sound: "squeak", yaw: -30, scale: .8f);
        AddOrnament(Toy.WashingMachine(), new(-5.4f, 0, 1), sound: "rattle");
    }
}
