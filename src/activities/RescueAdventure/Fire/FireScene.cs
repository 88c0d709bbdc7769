namespace Mobbi.RescueAdventure;

/// <summary>
/// The yard of the fire station in the blue hour: wet cobbles, lit windows, and a fire that is brighter than all of them.
/// </summary>
sealed class FireScene : SubScene
{
    /// <summary>Where everybody stands, and the front of the station, from the middle of the place.</summary>
    const float Line = 0, Front = 2.6f;

    // Water hits all that is on one of these, but never whoever sprays it.
    const int FireLayer = 20, First = 21, Second = 22, DogLayer = 23, Wall = 24;

    Fire fire = null!;
    Puddles puddles = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.BlueHour;
        LookFrom(new(0, 2.9f, -9.7f), new(0, 1.95f, 1));
        Hear("rescue", around: "evening");
        Add(new LandBackdrop(Pattern.Cobbles(new(0x6A74A8), new(0x7C86BC)) with { Gloss = .8f },
            Skyline.Town(new(0x38458A), new(0x46549C))));
        puddles = Puddles("Puddles", 100, 2);

        var game = AddController<FireGameController>();
        game.aSource = game.With<SoundSource>();
        game.celebrationClip = [SoundOf("fanfare_01"), SoundOf("fanfare_02"), SoundOf("fanfare_03"), SoundOf("fanfare_success")];
        game.fire = fire = AddFire();
        var hydrant = AddHydrant();
        game.dog = AddDog(hydrant);
        game.fireman1 = AddFireman(Folk.Dorvan, -2.15f, First, from: hydrant.Position.Add(x: .3f, y: .35f));
        game.fireman2 = AddFireman(Folk.Durrin, 3, Second, from: new(4.6f, .6f, Front + .2f));
        game.confettiParticles =
            [.. from x in new[] { -3.4f, 4 } select Burst(Spray.Confetti, new(x, .2f, 1), game.Transform, .95f)];
        Reached += () =>
        {
            game.fireman1.InviteToPlay(2);
            game.fireman2.InviteToPlay(4);
        };
        AddStation(game.dog, hydrant);
    }

    Fire AddFire()
    {
        const float Top = FireToys.DrumHigh / 2;
        var thing = Add("Fire", new(.35f, 0, .35f));
        thing.Child("Drum", scale: ToySize).Showing(FireToys.Drum);
        var look = thing.Child("Flames", new(0, Top - .08f, 0));
        var flame = look.Child("Flame", scale: 2.5f);
        flame.Transform.Sizing = Sizing.Toy;
        new Flame { Reach = 9 }.Furnish(flame);
        // Lower than the highest flames, whose tip would keep fingers from the alarm.
        Body(thing, 2.5f);
        var heat = Template(thing.Child("Heat"));
        heat.Layer = FireLayer;
        Body(heat, 3);
        return thing.With<Fire>(fire =>
        {
            fire.heat = heat;
            fire.flames = look.Transform;
            fire.flicker = flame.The<Flicker>();
            fire.face = flame.Child("Face", FlameFaces.Place).Shows(FlameFaces.Grin);
            fire.smokeParticleSystem = Add(Spray.Smoke, new(0, Top + .4f, 0), parent: thing.Transform).The<ParticleSystem>();
            fire.smokeParticleSystem.Rate = 0;
            fire.fireSquirtTarget = Mark("Target", new(0, 1.15f, 0), parent: thing.Transform);
            fire.aSourceFireLoop = thing.Child("Crackling").WithLoop(SoundOf("fire_burning_loop"));
            fire.aSourceSteamLoop = thing.Child("Steam").WithLoop(SoundOf("steam_fizz_loop"));
            fire.aSourceEffects = thing.With<SoundSource>();
            fire.fireTapClip = SoundOf("fire_blaze_whoosh");
        });

        static void Body(SceneObject of, float high) => of.With<CapsuleCollider>(body =>
        {
            body.Centre = new(0, high / 2, 0);
            body.Radius = .62f;
            body.Height = high;
        });
    }

    Fireman AddFireman(Look look, float x, int layer, Vector3 from)
    {
        var man = Person<Fireman>(look, new(x, 0, Line), x < 0 ? 140 : 220, moves: RescueMoves.Fireman);
        man.Object.Layer = layer;
        man.fireRef = fire;
        man.ahClip = SoundOf("vo_character_scared");
        man.worriedClip = SoundOf("vo_character_uh_oh");
        man.happyClip = SoundOf("vo_character_hooray");
        man.laughClip2 = SoundOf("vo_character_laugh");
        man.gaspClip = [SoundOf("vo_character_gasp_01"), SoundOf("vo_character_gasp_02")];
        AddWetness(man.Transform, 1.8f);
        man.hand = Mark("Grip", new(0, -.2f, .06f), parent: man.The<PuppetRenderer>()[Joint.HandRight]);
        man.hand.LocalRotation = Angle.Turn(90, 0, 0);
        var nozzle = man.hand.Object.Child("Nozzle").Showing(FireToys.Nozzle);
        man.nozzle = nozzle.Transform;
        man.waterSquirter = Squirter(nozzle.Child("Mouth", new(0, 0, .75f)), layer);
        AddHose(nozzle, man.waterSquirter, from);
        return man;
    }

    void AddHose(SceneObject nozzle, WaterSquirter squirter, Vector3 from)
    {
        var end = nozzle.Child("Hose", new(0, 0, -.1f));
        end.With<LineRenderer>(static line =>
        {
            line.IsRound = true;
            line.Colour = new Colour(0xD8584A);
        });
        end.With<Hose>(hose =>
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
    WaterSquirter Squirter(SceneObject mouth, int holder) => mouth.With<WaterSquirter>(squirter =>
    {
        squirter.hitMask = (1u << FireLayer | 1u << First | 1u << Second | 1u << DogLayer | 1u << Wall) & ~(1u << holder);
        squirter.drops = Still("Drops", static drops =>
        {
            drops.Model = Bits.Drop;
            drops.IsClear = true;
            drops.Stretch = .03f;
            drops.Size = .2f;
            drops.StartColour = (Palette.Sky.Mix(Palette.Milk, .45f), Tint.White);
        });
        squirter.puddles = puddles;
        squirter.aSourceSprayLoop = mouth.Child("Spray").WithLoop(SoundOf("water_hose_loop"));
        squirter.aSourceSprayLoop.Volume = 0;
        squirter.aSourceDropHitGroundLoop = mouth.Child("On the ground").WithLoop(SoundOf("rain_loop"));
        squirter.aSourceDropHitColliderLoop = mouth.Child("On somebody").WithLoop(SoundOf("shower_loop"));
    });

    Puddles Puddles(string name, int most, float size) => Add(name).With<Puddles>(puddles =>
    {
        puddles.maxPuddleParticles = most;
        puddles.puddleScaleMultiplier = size;
        puddles.look = Still("Puddle", static look =>
        {
            look.Picture = FireToys.Puddle;
            look.LiesFlat = true;
            look.Size = .22f;
        });
    });

    /// <summary>What flies off whoever shakes himself.</summary>
    void AddWetness(Transform who, float high)
    {
        var drops = Add(Spray.Splash, new(0, high, 0), parent: who).The<ParticleSystem>();
        drops.Bursts.Clear();
        drops.Size = (.2f, .42f);
        drops.Loops = drops.PlaysOnStart = true;
    }

    /// <summary>Particles that play writes one by one.</summary>
    ParticleSystem Still(string name, Action<ParticleSystem> set) => Add(name).With<ParticleSystem>(system =>
    {
        system.PlaysOnStart = false;
        system.Rate = 0;
        set(system);
    });

    Transform AddHydrant()
    {
        var toy = Add(Toy.Hydrant(), new(-4.75f, 0, .9f), scale: 1.15f);
        toy.With<Hydrant>(hydrant => hydrant.squirters =
        [
            .. from way in new[] { new Vector3(-30, 100, 0), new(-34, 170, 0), new(-62, 90, 0) }
               select Squirter(toy.Child("Nozzle", new(0, 1.5f, 0), way), 0),
        ]);
        return toy.Transform;
    }

    FireDog AddDog(Transform hydrant)
    {
        var place = new Vector3(-3.35f, 0, Line - .35f);
        var toy = Add(Toy.Animal("dalmatian"), place, yaw: 170, scale: 1.1f);
        toy.Layer = DogLayer;
        toy.The<Animator>().Controller = RescueMoves.Dog;
        AddWetness(toy.Transform, 1);
        return toy.WithLife<FireDog>(dog =>
        {
            dog.barkClip = SoundOf("dog_bark");
            dog.moanClip = SoundOf("dog_moan");
            dog.shakeClip = SoundOf("dog_shake");
            dog.peeingClip = SoundOf("peeing");
            dog.hydrantTransform = hydrant;
            dog.besideHydrant = Mark("Beside the hydrant", place);
            dog.puddles = Puddles("Small puddles", 10, 1);
        });
    }

    void AddStation(FireDog dog, Transform hydrant)
    {
        using var _ = At(new(0, 0, Front));
        var house = Add("Station", scale: ToySize).Showing(FireToys.Station);
        house.Child("Wall").Boxed(new(30, 10, .6f), new(0, 5, .3f)).Layer = Wall;

        var door = house.Child("Door", new(FireToys.DoorAt - FireToys.DoorWide / 2, 0, -.3f)).Showing(FireToys.Door)
            .Boxed(new(FireToys.DoorWide, FireToys.DoorHigh, .3f), new(FireToys.DoorWide / 2, FireToys.DoorHigh / 2, 0));
        door.With<DoorOpen>(it =>
        {
            it.fireDogRef = dog;
            it.hydrantTransform = hydrant;
            it.aSource = door.With<SoundSource>();
            it.barkClip = SoundOf("dog_bark");
            it.doorOpenSqueak = SoundOf("door_open_squeak");
            it.doorClosedSqueak = SoundOf("door_close");
        });

        var shutter = house.Child("Shutter", new(FireToys.ShutterAt - FireToys.WindowWide / 2, FireToys.Sill, -.3f))
            .Showing(FireToys.Shutter)
            .Boxed(new(FireToys.WindowWide, FireToys.WindowHigh, .3f), new(FireToys.WindowWide / 2, FireToys.WindowHigh / 2, 0));
        shutter.With<WindowOpen>(it =>
        {
            it.windowFiremanAnimator = Inside(house, Folk.Flarro, FireToys.ShutterAt, FireToys.Sill);
            it.aSource = shutter.With<SoundSource>();
            it.firemanWaveClip = SoundOf("vo_character_hello");
            it.windowOpen = SoundOf("window_open");
            it.windowClose = SoundOf("window_close");
            it.windowZoomPoint = Mark("Zoom", new(FireToys.ShutterAt * ToySize, 2.8f, 0));
        });

        var upper = house.Child("Upper window", new(FireToys.GateAt, FireToys.UpperSill, -.35f))
            .Boxed(new(FireToys.WindowWide + .5f, FireToys.WindowHigh, .2f), new(0, FireToys.WindowHigh / 2, 0));
        upper.With<FiremanWindow>(it =>
        {
            it.animator = Inside(house, Folk.Corvane, FireToys.GateAt, FireToys.UpperSill);
            it.aSource = upper.With<SoundSource>();
            it.hiClip = SoundOf("vo_character_hello");
        });

        var alarm = house.Child("alarm", new(-.5f, 5.7f, -.4f)).Showing(FireToys.Alarm);
        alarm.Touchable(1.3f);
        alarm.With<PlaySoundOnClick>(it =>
        {
            it.isAlarm = true;
            it.aSource = alarm.With<SoundSource>();
            it.audioClip = SoundOf("alarm_bell");
        });

        foreach (float x in stackalloc[] { -1.75f, 1.05f })
            Add(Toy.Lantern(Palette.Night), new(x, 1.75f, -.55f)).Answers("sfx_bell");

        var truck = Add(Toy.FireEngine(), new(FireToys.GateAt * ToySize, 0, 2.1f), yaw: 90, scale: .95f);
        truck.With<TruckSiren>(it =>
        {
            it.aSource = truck.With<SoundSource>();
            it.sirenClip = SoundOf("long_siren");
            it.sirenParticles = Template("Blue light");
            it.sirenParticles.Transform.Parent = truck.Transform;
            it.sirenParticles.Transform.LocalPosition = new(2.2f, 4.9f, 0);
            it.sirenParticles.With<Glow>(static glow =>
            {
                glow.Colour = Palette.Ocean.Mix(Palette.Sky, .4f);
                glow.Radius = 3;
                glow.Reach = 8;
            });
        });
    }

    /// <summary>Somebody who stands behind a window.</summary>
    Animator Inside(SceneObject house, Look look, float x, float sill) =>
        Add(Toy.RoundPerson(look), new(x * ToySize, (sill - 1.15f) * ToySize, .75f), yaw: ToChild).Untouchable().The<Animator>();
}
