namespace Mobbi.RescueAdventure;

/// <summary>
/// The yard of the fire station in the blue hour: wet cobbles, lit windows, and a fire that is brighter than all of them.
/// </summary>
sealed class FireScene : SubScene
{
    /// <summary>Where everybody stands, and the front of the station, from the middle of the place.⧉2</summary>
    const float Line = 0;
    const float StationZ = 2.6f;

    // Water hits all that is on one of these, but never whoever sprays it.
    const int FireLayer = 20;
    const int First = 21;
    const int Second = 22;
    const int DogLayer = 23;
    const int Wall = 24;

    Fire fire = null!;
    Puddles puddles = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour;
        LookFrom(new(0, 2.9f, -9.7f), new(0, 1.95f, 1));
        SetSoundscape("rescue", around: "evening");
        Add(new LandBackdrop(Pattern.Cobbles(new(0x6A74A8), new(0x7C86BC)) with { Gloss = .8f },
            Skyline.Town(new(0x38458A), new(0x46549C))));
        puddles = AddPuddles("Puddles", 100, 2);

        var game = AddController<FireGameController>();
        game.aSource = game.Add<SoundSource>();
        game.celebrationClip = [FindSound("fanfare_01"), FindSound("fanfare_02"), FindSound("fanfare_03"), FindSound("fanfare_success")];
        fire = AddFire();
        game.fire = fire;
        var hydrant = AddHydrant();
        game.dog = AddDog(hydrant);
        game.fireman1 = AddFireman(Characters.Dorvan, -2.15f, First, from: hydrant.Position.Add(x: .3f, y: .35f));
        game.fireman2 = AddFireman(Characters.Durrin, 3, Second, from: new(4.6f, .6f, StationZ + .2f));
        game.confettiParticles =
            [.. from x in new[] { -3.4f, 4 } select Burst(ParticleEffect.Confetti, new(x, .2f, 1), game.Transform, .95f)];
        Arrived += () =>
        {
            game.fireman1.InviteToPlay(2);
            game.fireman2.InviteToPlay(4);
        };
        AddStation(game.dog, hydrant);
    }

    Fire AddFire()
    {
        const float Top = FireToys.DrumHeight / 2;
        var sceneObject = Add("Fire", new(.35f, 0, .35f));
        sceneObject.AddChild("Drum", scale: ToySize).WithModel(FireToys.Drum);
        var visual = sceneObject.AddChild("Flames", new(0, Top - .08f, 0));
        var flame = visual.AddChild("Flame", scale: 2.5f);
        flame.Transform.Sizing = Sizing.Toy;
        new Flame { Range = 9 }.Build(flame);
        // Lower than the highest flames, whose tip would keep fingers from the alarm.
        Body(sceneObject, 2.5f);
        var heat = AddTemplate(sceneObject.AddChild("Heat"));
        heat.Layer = FireLayer;
        Body(heat, 3);
        return sceneObject.Add<Fire>(fire =>
        {
            fire.heat = heat;
            fire.flames = visual.Transform;
            fire.flicker = flame.Require<Flicker>();
            fire.face = flame.AddChild("Face", FlameFaces.Position).AddRenderer(FlameFaces.Grin);
            fire.smokeParticleSystem =
                Add(ParticleEffect.Smoke, new(0, Top + .4f, 0), parent: sceneObject.Transform).Require<ParticleSystem>();
            fire.smokeParticleSystem.Rate = 0;
            fire.fireSquirtTarget = Mark("Target", new(0, 1.15f, 0), parent: sceneObject.Transform);
            fire.aSourceFireLoop = sceneObject.AddChild("Crackling").WithLoop(FindSound("fire_burning_loop"));
            fire.aSourceSteamLoop = sceneObject.AddChild("Steam").WithLoop(FindSound("steam_fizz_loop"));
            fire.aSourceEffects = sceneObject.Add<SoundSource>();
            fire.fireTapClip = FindSound("fire_blaze_whoosh");
        });

        static void Body(SceneObject of, float height) => of.Add<CapsuleCollider>(body =>
        {
            body.Centre = new(0, height / 2, 0);
            body.Radius = .62f;
            body.Height = height;
        });
    }

    Fireman AddFireman(Appearance appearance, float x, int layer, Vector3 from)
    {
        var man = Person<Fireman>(appearance, new(x, 0, Line), x < 0 ? 140 : 220, moves: RescueMoves.Fireman);
        man.Object.Layer = layer;
        man.fireRef = fire;
        man.ahClip = FindSound("vo_character_scared");
        man.worriedClip = FindSound("vo_character_uh_oh");
        man.happyClip = FindSound("vo_character_hooray");
        man.laughClip2 = FindSound("vo_character_laugh");
        man.gaspClip = [FindSound("vo_character_gasp_01"), FindSound("vo_character_gasp_02")];
        AddWetness(man.Transform, 1.8f);
        man.hand = Mark("Grip", new(0, -.2f, .06f), parent: man.Require<RiggedModelRenderer>()[Joint.HandRight]);
        man.hand.LocalRotation = Angle.Euler(90, 0, 0);
        var nozzle = man.hand.Object.AddChild("Nozzle").WithModel(FireToys.Nozzle);
        man.nozzle = nozzle.Transform;
        man.waterSquirter = AddSquirter(nozzle.AddChild("Mouth", new(0, 0, .75f)), layer);
        AddHose(nozzle, man.waterSquirter, from);
        return man;
    }

    void AddHose(SceneObject nozzle, WaterSquirter squirter, Vector3 from)
    {
        var end = nozzle.AddChild("Hose", new(0, 0, -.1f));
        end.Add<LineRenderer>(static line =>
        {
            line.IsTube = true;
            line.Colour = new Colour(0xD8584A);
        });
        end.Add<Hose>(hose =>
        {
            hose.hoseAnchor = Mark("Hose anchor", from, yaw: from.X < 0 ? 120 : 200);
            hose.isFlowing = () => squirter.IsSquirting;
            hose.hoseElasticity = .3f;
            hose.bend = .45f;
            hose.width = .13f;
            hose.bezierQuality = 24;
        });
    }

    /// <param name="holder">The layer of whoever sprays.</param>
    WaterSquirter AddSquirter(SceneObject mouth, int holder) => mouth.Add<WaterSquirter>(squirter =>
    {
        squirter.hitMask = (1u << FireLayer | 1u << First | 1u << Second | 1u << DogLayer | 1u << Wall) & ~(1u << holder);
        squirter.drops = AddParticles("Drops", static drops =>
        {
            drops.Model = ParticleArt.Drop;
            drops.IsTransparent = true;
            drops.Stretch = .03f;
            drops.Size = .2f;
            drops.StartColour = (Palette.Sky.Mix(Palette.Milk, .45f), Tint.White);
        });
        squirter.puddles = puddles;
        squirter.aSourceSprayLoop = mouth.AddChild("Spray").WithLoop(FindSound("water_hose_loop"));
        squirter.aSourceSprayLoop.Volume = 0;
        squirter.aSourceDropHitGroundLoop = mouth.AddChild("On the ground").WithLoop(FindSound("rain_loop"));
        squirter.aSourceDropHitColliderLoop = mouth.AddChild("On somebody").WithLoop(FindSound("shower_loop"));
    });

    Puddles AddPuddles(string name, int max, float size) => Add(name).Add<Puddles>(puddles =>
    {
        puddles.maxPuddleParticles = max;
        puddles.puddleScaleMultiplier = size;
        puddles.look = AddParticles("Puddle", static look =>
        {
            look.Texture = FireToys.Puddle;
            look.LiesFlat = true;
            look.Size = .22f;
        });
    });

    /// <summary>What flies off whoever shakes himself.</summary>
    void AddWetness(Transform transform, float height)
    {
        var drops = Add(ParticleEffect.Splash, new(0, height, 0), parent: transform).Require<ParticleSystem>();
        drops.Bursts.Clear();
        drops.Size = (.2f, .42f);
        drops.PlaysOnStart = true;
        drops.Loops = true;
    }

    /// <summary>Particles that play writes one by one.</summary>
    ParticleSystem AddParticles(string name, Action<ParticleSystem> set) => Add(name).Add<ParticleSystem>(system =>
    {
        system.PlaysOnStart = false;
        system.Rate = 0;
        set(system);
    });

    Transform AddHydrant()
    {
        var toy = Add(Toy.Hydrant(), new(-4.75f, 0, .9f), scale: 1.15f);
        toy.Add<Hydrant>(hydrant => hydrant.squirters =
        [
            .. from way in new[] { new Vector3(-30, 100, 0), new(-34, 170, 0), new(-62, 90, 0) }
               select AddSquirter(toy.AddChild("Nozzle", new(0, 1.5f, 0), way), 0),
        ]);
        return toy.Transform;
    }

    FireDog AddDog(Transform hydrant)
    {
        var position = new Vector3(-3.35f, 0, Line - .35f);
        var toy = Add(Toy.Animal("dalmatian"), position, yaw: 170, scale: 1.1f);
        toy.Layer = DogLayer;
        toy.Require<Animator>().Controller = RescueMoves.Dog;
        AddWetness(toy.Transform, 1);
        return toy.WithCharacter<FireDog>(dog =>
        {
            dog.barkClip = FindSound("dog_bark");
            dog.moanClip = FindSound("dog_moan");
            dog.shakeClip = FindSound("dog_shake");
            dog.peeingClip = FindSound("peeing");
            dog.hydrantTransform = hydrant;
            dog.besideHydrant = Mark("Beside the hydrant", position);
            dog.puddles = AddPuddles("Small puddles", 10, 1);
        });
    }

    void AddStation(FireDog dog, Transform hydrant)
    {
        using var _ = At(new(0, 0, StationZ));
        var house = Add("Station", scale: ToySize).WithModel(FireToys.Station);
        house.AddChild("Wall").WithBox(new(30, 10, .6f), new(0, 5, .3f)).Layer = Wall;

        var door = house.AddChild("Door", new(FireToys.DoorX - FireToys.DoorWidth / 2, 0, -.3f)).WithModel(FireToys.Door)
            .WithBox(new(FireToys.DoorWidth, FireToys.DoorHeight, .3f), new(FireToys.DoorWidth / 2, FireToys.DoorHeight / 2, 0));
        door.Add<DoorOpen>(it =>
        {
            it.fireDogRef = dog;
            it.hydrantTransform = hydrant;
            it.aSource = door.Add<SoundSource>();
            it.barkClip = FindSound("dog_bark");
            it.doorOpenSqueak = FindSound("door_open_squeak");
            it.doorClosedSqueak = FindSound("door_close");
        });

        var shutter = house.AddChild("Shutter", new(FireToys.ShutterX - FireToys.WindowWidth / 2, FireToys.SillHeight, -.3f))
            .WithModel(FireToys.Shutter)
            .WithBox(new(FireToys.WindowWidth, FireToys.WindowHeight, .3f), new(FireToys.WindowWidth / 2, FireToys.WindowHeight / 2, 0));
        shutter.Add<WindowOpen>(it =>
        {
            it.windowFiremanAnimator = AddResident(house, Characters.Flarro, FireToys.ShutterX, FireToys.SillHeight);
            it.aSource = shutter.Add<SoundSource>();
            it.firemanWaveClip = FindSound("vo_character_hello");
            it.windowOpen = FindSound("window_open");
            it.windowClose = FindSound("window_close");
            it.windowZoomPoint = Mark("Zoom", new(FireToys.ShutterX * ToySize, 2.8f, 0));
        });

        var upper = house.AddChild("Upper window", new(FireToys.GateX, FireToys.UpperSillHeight, -.35f))
            .WithBox(new(FireToys.WindowWidth + .5f, FireToys.WindowHeight, .2f), new(0, FireToys.WindowHeight / 2, 0));
        upper.Add<FiremanWindow>(it =>
        {
            it.animator = AddResident(house, Characters.Corvane, FireToys.GateX, FireToys.UpperSillHeight);
            it.aSource = upper.Add<SoundSource>();
            it.hiClip = FindSound("vo_character_hello");
        });

        var alarm = house.AddChild("alarm", new(-.5f, 5.7f, -.4f)).WithModel(FireToys.Alarm);
        alarm.Touchable(1.3f);
        alarm.Add<PlaySoundOnClick>(it =>
        {
            it.isAlarm = true;
            it.aSource = alarm.Add<SoundSource>();
            it.audioClip = FindSound("alarm_bell");
        });

        foreach (float x in stackalloc[] { -1.75f, 1.05f })
            Add(Toy.Lantern(Palette.Night), new(x, 1.75f, -.55f)).WithTapResponse("sfx_bell");

        var truck = Add(Toy.FireEngine(), new(FireToys.GateX * ToySize, 0, 2.1f), yaw: 90, scale: .95f);
        truck.Add<TruckSiren>(it =>
        {
            it.aSource = truck.Add<SoundSource>();
            it.sirenClip = FindSound("long_siren");
            it.sirenParticles = AddTemplate("Blue light");
            it.sirenParticles.Transform.Parent = truck.Transform;
            it.sirenParticles.Transform.LocalPosition = new(2.2f, 4.9f, 0);
            it.sirenParticles.Add<Glow>(static glow =>
            {
                glow.Colour = Palette.Ocean.Mix(Palette.Sky, .4f);
                glow.Radius = 3;
                glow.Range = 8;
            });
        });
    }

    /// <summary>Somebody who stands behind a window.</summary>
    Animator AddResident(SceneObject house, Appearance appearance, float x, float sill) =>
        Add(Toy.RoundPerson(appearance), new(x * ToySize, (sill - 1.15f) * ToySize, .75f),
        yaw: FacingCamera).Untouchable().Require<Animator>();
}
