namespace Mobbi.RescueAdventure;

/// <summary>Sub-scene of the fire station at dusk, with a fire in the yard.</summary>
sealed class FireScene : SubScene
{
    /// <summary>Z coordinate of the line on which the two firemen with hoses stand.</summary>
    const float FiremenZ = 0;

    /// <summary>Z coordinate of the front of the fire station.</summary>
    const float StationZ = 2.6f;

    // Physics layer of the fire, which water can hit.
    const int FireLayer = 20;

    // Physics layer of the first fireman. The jet of his hose excludes this layer, so that he does not hit himself.
    const int Fireman1Layer = 21;

    // Physics layer of the second fireman. The jet of his hose excludes this layer, so that he does not hit himself.
    const int Fireman2Layer = 22;
    const int DogLayer = 23;
    const int WallLayer = 24;

    /// <summary>Height of the drum in which the fire burns, in units.</summary>
    const float DrumHeight = FireToys.DrumHeight / 2;

    Fire fire = null!;
    Puddles puddles = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour;
        LookFrom(new(0, 2.9f, -9.7f), new(0, 1.95f, 1));
        SetSoundscape("rescue", ambience: "evening");
        var cobbles = Pattern.Cobbles(new(0x6A74A8), new(0x7C86BC)) with { Gloss = .8f };
        Add(new LandBackdrop(cobbles, Skyline.Town(new(0x38458A), new(0x46549C))));
        puddles = AddPuddles("Puddles", 100, size: 2);

        var game = AddController<FireGameController>();
        game.aSource = game.Add<SoundSource>();
        game.celebrationClip = [FindSound("fanfare_01"), FindSound("fanfare_02"), FindSound("fanfare_03"), FindSound("fanfare_success")];
        fire = AddFire();
        game.fire = fire;
        var hydrant = AddHydrant();
        game.dog = AddDog(hydrant);
        game.fireman1 = AddFireman(Characters.Dorvan, -2.15f, Fireman1Layer, hoseAnchor: hydrant.Position.Add(x: .3f, y: .35f));
        game.fireman2 = AddFireman(Characters.Durrin, 3, Fireman2Layer, hoseAnchor: new(4.6f, .6f, StationZ + .2f));
        game.confettiParticles = [AddConfetti(game, -3.4f), AddConfetti(game, 4)];
        Arrived += () =>
        {
            game.fireman1.InviteToPlay(2);
            game.fireman2.InviteToPlay(4);
        };
        AddStation(game.dog, hydrant);
    }

    ParticleSystem AddConfetti(FireGameController game, float x) =>
        AddBurst(ParticleEffect.Confetti, new(x, .2f, 1), game.Transform, scale: .95f);

    Fire AddFire()
    {
        var sceneObject = Add("Fire", new(.35f, 0, .35f));
        var flames = AddDrumAndFlames(sceneObject);
        // The collider of the fire is lower than the highest flames, so that it never covers the alarm bell.
        AddFireCollider(sceneObject, height: 2.5f);
        var heat = AddHeat(sceneObject);
        return sceneObject.Add<Fire>(fire =>
        {
            fire.waterTarget = heat;
            fire.flames = flames.Transform;
            fire.flicker = flames.RequireInChildren<Flicker>();
            fire.face = fire.flicker.Object.AddChild("Face", FlameFaces.Position).AddRenderer(FlameFaces.Grin);
            fire.smokeParticleSystem =
                Add(ParticleEffect.Smoke, new(0, DrumHeight + .4f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
            fire.smokeParticleSystem.Rate = 0;
            fire.fireSquirtTarget = AddMarker("Target", new(0, 1.15f, 0), parent: sceneObject.Transform);
            AddFireSounds(fire);
        });
    }

    SceneObject AddDrumAndFlames(SceneObject fire)
    {
        fire.AddChild("Drum", scale: ToyScale).WithModel(FireToys.Drum);
        var flames = fire.AddChild("Flames", new(0, DrumHeight - .08f, 0));
        var flame = flames.AddChild("Flame", scale: 2.5f);
        flame.Transform.Sizing = Sizing.Toy;
        new Flame { Range = 9 }.Build(flame);
        return flames;
    }

    /// <summary>Adds the collider that the water hits while the fire is burning.</summary>
    SceneObject AddHeat(SceneObject fire)
    {
        var heat = MakeTemplate(fire.AddChild("Heat"));
        heat.Layer = FireLayer;
        AddFireCollider(heat, height: 3);
        return heat;
    }

    static void AddFireCollider(SceneObject target, float height) => target.Add<CapsuleCollider>(collider =>
    {
        collider.Centre = new(0, height / 2, 0);
        collider.Radius = .62f;
        collider.Height = height;
    });

    void AddFireSounds(Fire fire)
    {
        fire.aSourceFireLoop = fire.Object.AddChild("Crackling").AddSoundLoop(FindSound("fire_burning_loop"));
        fire.aSourceSteamLoop = fire.Object.AddChild("Steam").AddSoundLoop(FindSound("steam_fizz_loop"));
        fire.aSourceEffects = fire.Object.Add<SoundSource>();
        fire.fireTapClip = FindSound("fire_blaze_whoosh");
    }

    Fireman AddFireman(Appearance appearance, float x, int layer, Vector3 hoseAnchor)
    {
        float yaw = x < 0 ? 140 : 220;
        var fireman = AddRoundPerson<Fireman>(appearance, new(x, 0, FiremenZ), yaw, moves: RescueAnimators.Fireman);
        fireman.Object.Layer = layer;
        fireman.fireRef = fire;
        fireman.ahClip = FindSound("vo_character_scared");
        fireman.worriedClip = FindSound("vo_character_uh_oh");
        fireman.happyClip = FindSound("vo_character_hooray");
        fireman.laughClip2 = FindSound("vo_character_laugh");
        fireman.gaspClip = [FindSound("vo_character_gasp_01"), FindSound("vo_character_gasp_02")];
        AddWetEffect(fireman.Transform, height: 1.8f);
        fireman.hand = AddMarker("Grip", new(0, -.2f, .06f), parent: fireman.Require<RiggedModelRenderer>()[Joint.HandRight]);
        fireman.hand.LocalRotation = Angle.Euler(90, 0, 0);
        var nozzle = fireman.hand.Object.AddChild("Nozzle").WithModel(FireToys.Nozzle);
        fireman.nozzle = nozzle.Transform;
        fireman.waterSquirter = AddSquirter(nozzle.AddChild("Mouth", new(0, 0, .75f)), layer);
        AddHose(nozzle, fireman.waterSquirter, hoseAnchor);
        return fireman;
    }

    void AddHose(SceneObject nozzle, WaterSquirter squirter, Vector3 anchor)
    {
        var end = nozzle.AddChild("Hose", new(0, 0, -.1f));
        end.Add<LineRenderer>(static line =>
        {
            line.IsTube = true;
            line.Colour = new Colour(0xD8584A);
        });
        end.Add<Hose>(hose =>
        {
            hose.hoseAnchor = AddMarker("Hose anchor", anchor, yaw: anchor.X < 0 ? 120 : 200);
            hose.isFlowing = () => squirter.IsSquirting;
            hose.hoseElasticity = .3f;
            hose.bend = .45f;
            hose.width = .13f;
            hose.bezierQuality = 24;
        });
    }

    /// <summary>Adds a nozzle component that emits water.</summary>
    /// <param name="holderLayer">Physics layer of the character who holds the nozzle. The water does not hit this layer.</param>
    WaterSquirter AddSquirter(SceneObject mouth, int holderLayer) => mouth.Add<WaterSquirter>(squirter =>
    {
        const uint AllLayers = 1u << FireLayer | 1u << Fireman1Layer | 1u << Fireman2Layer | 1u << DogLayer | 1u << WallLayer;
        squirter.hitMask = AllLayers & ~(1u << holderLayer);
        squirter.dropSystem = AddParticles("Drops", static drops =>
        {
            drops.Model = ParticleArt.Drop;
            drops.IsTransparent = true;
            drops.Stretch = .03f;
            drops.Size = .2f;
            drops.StartColourRange = (Palette.Sky.Mix(Palette.Milk, .45f), RgbaColour.White);
        });
        squirter.puddles = puddles;
        squirter.aSourceSprayLoop = mouth.AddChild("Spray").AddSoundLoop(FindSound("water_hose_loop"));
        squirter.aSourceSprayLoop.Volume = 0;
        squirter.aSourceDropHitGroundLoop = mouth.AddChild("On the ground").AddSoundLoop(FindSound("rain_loop"));
        squirter.aSourceDropHitColliderLoop = mouth.AddChild("On somebody").AddSoundLoop(FindSound("shower_loop"));
    });

    Puddles AddPuddles(string name, int max, float size) => Add(name).Add<Puddles>(puddles =>
    {
        puddles.maxPuddleParticles = max;
        puddles.puddleScaleMultiplier = size;
        puddles.particleSystem = AddParticles("Puddle", static look =>
        {
            look.Texture = FireToys.Puddle;
            look.LiesFlat = true;
            look.Size = .22f;
        });
    });

    /// <summary>Adds the particle system of the drops that fly off when a character shakes off water.</summary>
    void AddWetEffect(Transform transform, float height)
    {
        var drops = Add(ParticleEffect.Splash, new(0, height, 0), parent: transform).Require<ParticleSystem>();
        drops.Bursts.Clear();
        drops.Size = (.2f, .42f);
        drops.PlaysOnStart = true;
        drops.Loops = true;
    }

    /// <summary>Adds a particle system that emits nothing on its own. Its particles are emitted by a component.</summary>
    ParticleSystem AddParticles(string name, Action<ParticleSystem> configure) => Add(name).Add<ParticleSystem>(system =>
    {
        system.PlaysOnStart = false;
        system.Rate = 0;
        configure(system);
    });

    Transform AddHydrant()
    {
        var toy = Add(Toy.Hydrant(), new(-4.75f, 0, .9f), scale: 1.15f);
        toy.Add<Hydrant>(hydrant => hydrant.squirters =
        [
            AddNozzle(pitch: -30, yaw: 100),
            AddNozzle(pitch: -34, yaw: 170),
            AddNozzle(pitch: -62, yaw: 90),
        ]);
        return toy.Transform;

        WaterSquirter AddNozzle(float pitch, float yaw)
        {
            const int NoLayer = 0;
            return AddSquirter(toy.AddChild("Nozzle", new(0, 1.5f, 0), new(pitch, yaw, 0)), NoLayer);
        }
    }

    FireDog AddDog(Transform hydrant)
    {
        var position = new Vector3(-3.35f, 0, FiremenZ - .35f);
        var toy = Add(Toy.Animal("dalmatian"), position, yaw: 170, scale: 1.1f);
        toy.Layer = DogLayer;
        toy.Require<Animator>().Controller = RescueAnimators.Dog;
        AddWetEffect(toy.Transform, height: 1);
        return toy.AddCharacter<FireDog>(dog =>
        {
            dog.barkClip = FindSound("dog_bark");
            dog.moanClip = FindSound("dog_moan");
            dog.shakeClip = FindSound("dog_shake");
            dog.peeingClip = FindSound("peeing");
            dog.hydrantTransform = hydrant;
            dog.besideHydrant = AddMarker("Beside the hydrant", position);
            dog.puddles = AddPuddles("Small puddles", 10, size: 1);
        });
    }

    void AddStation(FireDog dog, Transform hydrant)
    {
        using var _ = WithOrigin(new(0, 0, StationZ));
        var house = Add("Station", scale: ToyScale).WithModel(FireToys.Station);
        house.AddChild("Wall").WithBoxCollider(new(30, 10, .6f), new(0, 5, .3f)).Layer = WallLayer;
        AddDoor(house, dog, hydrant);
        AddShutter(house);
        AddUpperWindow(house);
        AddAlarm(house);
        Add(Toy.Lantern(Palette.Night), new(-1.75f, 1.75f, -.55f)).AddTapResponse(sound: "sfx_bell");
        Add(Toy.Lantern(Palette.Night), new(1.05f, 1.75f, -.55f)).AddTapResponse(sound: "sfx_bell");
        AddTruck();
    }

    void AddDoor(SceneObject house, FireDog dog, Transform hydrant)
    {
        const float Width = FireToys.DoorWidth;
        const float Height = FireToys.DoorHeight;
        var door = house.AddChild("Door", new(FireToys.DoorX - Width / 2, 0, -.3f)).WithModel(FireToys.Door);
        door.WithBoxCollider(new(Width, Height, .3f), new(Width / 2, Height / 2, 0));
        door.Add<DoorOpen>(opener =>
        {
            opener.fireDogRef = dog;
            opener.hydrantTransform = hydrant;
            opener.aSource = door.Add<SoundSource>();
            opener.barkClip = FindSound("dog_bark");
            opener.doorOpenSqueak = FindSound("door_open_squeak");
            opener.doorClosedSqueak = FindSound("door_close");
        });
    }

    void AddShutter(SceneObject house)
    {
        const float Width = FireToys.WindowWidth;
        const float Height = FireToys.WindowHeight;
        var shutter = house.AddChild("Shutter", new(FireToys.ShutterX - Width / 2, FireToys.SillHeight, -.3f)).WithModel(FireToys.Shutter);
        shutter.WithBoxCollider(new(Width, Height, .3f), new(Width / 2, Height / 2, 0));
        shutter.Add<WindowOpen>(opener =>
        {
            opener.windowFiremanAnimator = AddResident(house, Characters.Flarro, FireToys.ShutterX, FireToys.SillHeight);
            opener.aSource = shutter.Add<SoundSource>();
            opener.firemanWaveClip = FindSound("vo_character_hello");
            opener.windowOpen = FindSound("window_open");
            opener.windowClose = FindSound("window_close");
            opener.windowZoomPoint = AddMarker("Zoom", new(FireToys.ShutterX * ToyScale, 2.8f, 0));
        });
    }

    void AddUpperWindow(SceneObject house)
    {
        const float Height = FireToys.WindowHeight;
        var upperWindow = house.AddChild("Upper window", new(FireToys.GateX, FireToys.UpperSillHeight, -.35f));
        upperWindow.WithBoxCollider(new(FireToys.UpperWindowWidth, Height, .2f), new(0, Height / 2, 0));
        upperWindow.Add<FiremanWindow>(window =>
        {
            window.animator = AddResident(house, Characters.Corvane, FireToys.GateX, FireToys.UpperSillHeight);
            window.aSource = upperWindow.Add<SoundSource>();
            window.hiClip = FindSound("vo_character_hello");
        });
    }

    void AddAlarm(SceneObject house)
    {
        var bell = house.AddChild("alarm", new(-.5f, 5.7f, -.4f)).WithModel(FireToys.Alarm);
        bell.AddTouchArea(1.3f);
        bell.Add<PlaySoundOnClick>(response =>
        {
            response.isAlarm = true;
            response.aSource = bell.Add<SoundSource>();
            response.audioClip = FindSound("alarm_bell");
        });
    }

    void AddTruck()
    {
        var truck = Add(Toy.FireEngine(), new(FireToys.GateX * ToyScale, 0, 2.1f), yaw: 90, scale: .95f);
        truck.Add<TruckSiren>(siren =>
        {
            siren.aSource = truck.Add<SoundSource>();
            siren.sirenClip = FindSound("long_siren");
            siren.sirenParticles = MakeTemplate("Blue light");
            siren.sirenParticles.Transform.Parent = truck.Transform;
            siren.sirenParticles.Transform.LocalPosition = new(2.2f, 4.9f, 0);
            siren.sirenParticles.Add<Glow>(static glow =>
            {
                glow.Colour = Palette.Ocean.Mix(Palette.Sky, .4f);
                glow.Radius = 3;
                glow.Range = 8;
            });
        });
    }

    /// <summary>Adds a fireman behind a window of the fire station, and returns his animator.</summary>
    Animator AddResident(SceneObject house, Appearance appearance, float x, float sillHeight)
    {
        var position = new Vector3(x * ToyScale, (sillHeight - 1.15f) * ToyScale, .75f);
        return Add(Toy.RoundPerson(appearance), position, yaw: FacingCamera).DisableColliders().Require<Animator>();
    }
}
