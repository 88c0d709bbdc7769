using Toybox.Toys.Household;

namespace Mobbi.RescueAdventure;

/// <summary>Sub-scene of the police station at night, with a robber in jail, a police officer, a dog and a police car.</summary>
sealed class RobberScene : SubScene
{
    /// <summary>Z coordinate of the front of the police station.</summary>
    const float StationZ = .5f;

    /// <summary>Position of the parked police car, beside the police station.</summary>
    static readonly Vector3 parking = new(3.2f, 0, 2.1f);

    Transform centre = null!;
    ComedyMusicController music = null!;
    Jail jail = null!;
    BaseSnapPeg toilet = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night;
        LookFrom(new(0, 3.75f, -9.1f), new(0, 1.32f, 0));
        SetSoundscape(tune: null, ambience: "evening");
        Add(new LandBackdrop(Pattern.Slabs(new(0xA9B0DC)), Skyline.Town(new(0x2C3A86), new(0x3A4A9A))));

        centre = AddMarker("Middle");
        AddMusic();

        AddStation();
        var robber = AddRunner<Robber>(Characters.Robber, new(0, 0, 0), FacingCamera, "prisoner_grumble");
        var officer = AddRunner<ChasingOfficer>(Characters.PoliceOfficer, new(1.35f, 0, -.35f), yaw: 265, "officer_threat");
        var dog = AddDog();
        var car = AddPoliceCar(robber, officer);
        IntroduceCharacters(robber, officer, dog, car);

        SetUpRobber(robber);
        SetUpOfficer(officer);

        Arrived += () =>
        {
            robber.HandlePlayerReturn();
            officer.HandlePlayerReturn();
            dog.HandlePlayerReturn();
        };
        AddCamera();
    }

    void AddMusic()
    {
        var tune = Add("Music").AddSoundLoop(FindSound("mus_chase_loop"));
        // The music starts with a rising pitch.
        tune.Pitch = ComedyMusicController.MinPitch;
        music = tune.Add<ComedyMusicController>(controller => controller.aSource = tune);
    }

    void SetUpRobber(Robber robber)
    {
        robber.provokeClips = [FindSound("robber_taunt_01"), FindSound("robber_taunt_02"), FindSound("vo_character_laugh_man")];
        robber.runningAroundPivot = AddMarker("Middle of the circle", new(0, 0, -1.1f));
        robber.SitOn(jail.jailPeg);
    }

    void SetUpOfficer(ChasingOfficer officer)
    {
        officer.threatenClips = [FindSound("officer_threat_01"), FindSound("officer_threat_02")];
        officer.headBoingClip = FindSound("boing");
        officer.donut.throwHeight = 6.4f;
        officer.chaseInteractionTapArea = AddChaseGround(officer);
    }

    /// <summary>Sets the references between the characters of the chase.</summary>
    static void IntroduceCharacters(Robber robber, ChasingOfficer officer, PoliceDog dog, PoliceCar car)
    {
        robber.chasingOfficer = officer;
        robber.policeDog = dog;
        robber.policeCar = car;
        officer.robber = robber;
        officer.policeCar = car;
        dog.robber = robber;
        dog.policeCar = car;
        car.robber = robber;
        car.chasingOfficer = officer;
        car.policeDog = dog;
    }

    /// <summary>Adds the ground of the yard as a touch area, on which the player can tap during a chase.</summary>
    Collider AddChaseGround(ChasingOfficer officer)
    {
        var ground = Add("Ground of the chase", new(0, 0, -1.65f)).WithBoxCollider(new(8.6f, .04f, 3.3f));
        ground.Add<SwipeSurface>();
        ground.Add<ChaseInteractionTapArea>().officer = officer;
        return ground.Require<Collider>();
    }

    T AddRunner<T>(Appearance appearance, Vector3 position, float yaw, string grumbleSound) where T : YardRunner, new()
    {
        var runner = AddRoundPerson<T>(appearance, position, yaw, scale: 1.25f, moves: RescueAnimators.YardRunner);
        runner.AddSnapPegs([jail.jailPeg, toilet]);
        runner.midPoint = centre;
        runner.jail = jail;
        runner.music = music;
        runner.ahClip = FindSound("vo_character_freak_out");
        runner.flyThroughAirClip = FindSound("whoosh_big");
        runner.jumpClip = FindSound("boing");
        runner.angryClips = [FindSound($"{grumbleSound}_01"), FindSound($"{grumbleSound}_02")];
        runner.donut = AddDonut(runner);
        return runner;
    }

    Donut AddDonut(YardRunner owner)
    {
        var hand = owner.Object.Require(HoldSockets.RightHand);
        return hand.Add<Donut>(donut =>
        {
            donut.owner = owner;
            donut.donutGO = Add(Toy.Doughnut(), scale: .8f, parent: hand.Transform).DisableColliders();
            donut.donutGO.IsActive = false;
            donut.donutParticles = AddBurst(Crumbs, default, hand.Transform, seconds: .2f);
            donut.donutUpClip = FindSound("whoosh");
            donut.donutDownClip = FindSound("whoosh_down");
            donut.dunutYumYumClip = FindSound("vo_character_yum_yum");
            donut.dunutMunchingClip = FindSound("vo_character_munch_long");
        });
    }

    PoliceDog AddDog()
    {
        var toy = Add(Toy.Animal("dog"), new(-2.3f, 0, -.55f), yaw: 60, scale: 1.1f);
        toy.Require<Animator>().Controller = RescueAnimators.PoliceDog;
        return toy.AddCharacter<PoliceDog>(dog =>
        {
            dog.AddSnapPegs([jail.jailPeg]);
            dog.barkClip = FindSound("dog_bark");
            dog.moanClip = FindSound("dog_moan");
            dog.shakeClip = FindSound("dog_shake");
        });
    }

    void AddStation()
    {
        using var _ = WithOrigin(new(0, 0, StationZ));
        var house = Add("Station", scale: ToyScale).WithModel(StationToys.Station);
        AddJail(house);
        AddToilet();
        Add(Toy.Lantern(Palette.Honey), new(-2.08f, 1.9f, -.35f));
        Add(Toy.Lantern(Palette.Honey), new(1.25f, 1.9f, -.35f));
        // Light from the jail cell, which also falls into the yard.
        Add("Light of the cell", new(StationToys.CellX * ToyScale, 1.8f, -.3f)).Add<Glow>(static glow =>
        {
            glow.Colour = new Colour(0xFFC468);
            glow.Radius = .1f;
            glow.Range = 4.5f;
        });
    }

    void AddJail(SceneObject house)
    {
        const float Height = StationToys.CellHeight;
        const float DoorWidth = StationToys.DoorWidth;
        const float BarsWidth = StationToys.CellWidth - DoorWidth;
        var cell = house.AddChild("Jail");
        var bars = cell.AddChild("Bars", new(StationToys.CellX - StationToys.CellWidth / 2, 0, .1f)).WithModel(StationToys.CellBars);
        bars.WithBoxCollider(new(BarsWidth, Height, .3f), new(BarsWidth / 2, Height / 2, 0));
        var door = cell.AddChild("Door", new(StationToys.HingeX, 0, .1f)).WithModel(StationToys.CellDoor);
        door.WithBoxCollider(new(DoorWidth, Height, .3f), new(-DoorWidth / 2, Height / 2, 0));
        jail = cell.Add<Jail>(newJail =>
        {
            newJail.doorTransform = door.Transform;
            newJail.aSource = cell.Add<SoundSource>();
            newJail.rattleClip = FindSound("rattle");
            newJail.openClip = FindSound("gate_creak");
            newJail.closeClip = FindSound("gate_close");
        });
        jail.jailPeg = AddSnapPeg<JailSnapPeg>("In the cell", new(StationToys.CellX * ToyScale, 0, .6f), isSeat: false);
        jail.jailPeg.jail = jail;
    }

    void AddToilet()
    {
        var bowl = Add(Toy.Toilet(Palette.Honey), new(StationToys.ToiletRoomX * ToyScale, .03f, .85f));
        bowl.GetOrAddJointHandle(Joint.Lid).LocalEulerAngles = new(98, 0, 0);
        bowl.Add<TappableEffect>(effect =>
        {
            effect.particlesVFX = [AddBurst(ParticleEffect.Splash, new(0, .5f, -.05f), bowl.Transform, seconds: .4f)];
            effect.restartVFXTime = 1.5f;
            effect.tapSound = "toilet_flush";
        });
        toilet = AddSnapPeg<BaseSnapPeg>("On the toilet", new(StationToys.ToiletRoomX * ToyScale, .5f, .8f));
    }

    PoliceCar AddPoliceCar(Robber robber, ChasingOfficer officer)
    {
        var barrier = AddBarrier();
        var toy = Add(Toy.PoliceCar(), parking, yaw: FacingCamera, scale: 1.05f);
        toy.Require<Animator>().Controller = RescueAnimators.PoliceCar;
        var driver = AddSleepingDriver(toy);
        var bumper = AddBumper(toy, robber, officer);
        var car = AddCarComponent(toy, driver);
        car.barrier = barrier;
        bumper.policeCar = car;
        return car;
    }

    /// <summary>Adds the component that bumps characters out of the car's way.</summary>
    BumpAwayCharacters AddBumper(SceneObject car, Robber robber, ChasingOfficer officer)
    {
        var bumper = car.Add<BumpAwayCharacters>();
        bumper.robber = robber;
        bumper.chasingOfficer = officer;
        bumper.leftBumpBack = AddMarker("Left, behind", new(-2.7f, 0, -.1f));
        bumper.leftBumpFront = AddMarker("Left, in front", new(-2.2f, 0, -2.5f));
        bumper.rightBumpBack = AddMarker("Right, behind", new(1.2f, 0, -.1f));
        bumper.rightBumpFront = AddMarker("Right, in front", new(1.9f, 0, -2.5f));
        return bumper;
    }

    Animator AddSleepingDriver(SceneObject car)
    {
        var driver = Add(Toy.Person(Characters.Guard), parent: car.Require("Seat").Transform).DisableColliders();
        var animator = driver.Require<Animator>();
        animator.Controller = RescueAnimators.Sleeper;
        animator.SetBool("IsSitting", true);
        return animator;
    }

    /// <summary>Adds the component that makes the police car drive around the block, with its sounds and its route.</summary>
    PoliceCar AddCarComponent(SceneObject toy, Animator driver) => toy.Add<PoliceCar>(car =>
    {
        car.sleepingOfficer = driver;
        car.wheels = toy.Require<Animator>();
        // The sleep letters are above the car, because the roof would hide them inside.
        car.snoreParticles = Add(Snoring.SleepLetters, new(.9f, 2.6f, 1.3f), scale: 1.1f, parent: toy.Transform).Require<ParticleSystem>();
        car.aSource = toy.Add<SoundSource>();
        car.driveOffClip = FindSound("car_engine_rev_01");
        car.hornClip = FindSound("car_horn_beep");
        car.skidClip = FindSound("car_tyre_skid");
        car.driverAwakeClip = FindSound("vo_character_startled_man");
        car.wayPoints =
        [
            AddMarker("Parking", parking),
            AddMarker("Out of the gate", new(1.9f, 0, -1.45f), yaw: 268),
            AddMarker("Past the cell", new(-7, 0, -1.45f), yaw: 270),
            AddMarker("Round the corner", new(-12, 0, 5), yaw: 0),
            AddMarker("Behind the station", new(-5, 0, 12), yaw: 90),
            AddMarker("Home", new(3.2f, 0, 8), yaw: FacingCamera),
            AddMarker("Parked", parking),
        ];
    });

    Barrier AddBarrier()
    {
        var toy = Add(Toy.Barrier(), new(1.95f, 0, .1f), scale: .92f);
        var boom = toy.GetOrAddJointHandle(Joint.Boom);
        boom.Object.WithBoxCollider(new(5, .9f, .5f), new(2, 0, 0));
        return toy.Add<Barrier>(barrier =>
        {
            barrier.barrierTransform = boom;
            barrier.aSource = toy.Add<SoundSource>();
            barrier.openClip = FindSound("barrier_up");
            barrier.closeClip = FindSound("barrier_down");
        });
    }

    void AddCamera()
    {
        var camera = Add("Security camera", new(-2.25f, 2.95f, StationZ - .2f), scale: ToyScale).WithModel(StationToys.SecurityCamera);
        camera.Transform.LocalEulerAngles = new(0, -24, 0);
        camera.AddTouchArea(1.5f);
        var canvas = Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        camera.Add<SecurityCamera>().photoEffect = canvas.AddPhotos(camera.Transform, StationToys.PhotoBackground,
            CreatePhoto(Toy.RoundPerson(Characters.PoliceOfficer), RescueClips.Threatening, time: .8f),
            CreatePhoto(Toy.RoundPerson(Characters.Robber), RescueClips.Provoking, time: .5f),
            CreatePhoto(Toy.Animal("dog"), AnimalClips.Calling, time: .4f),
            CreatePhoto(Toy.RoundPerson(Characters.Robber), RescueClips.Provoking, time: 1.7f),
            CreatePhoto(Toy.RoundPerson(Characters.PoliceOfficer), RescueClips.ThrownAway, time: .5f));

        static Portrait CreatePhoto(Toy toy, Clip pose, float time) => new(toy) { Yaw = 165, PoseClip = pose, PoseTime = time };
    }

    static ParticleEffect Crumbs { get; } = new("Crumbs", static system =>
    {
        system.Model = ParticleArt.Crumb;
        system.StartColourChoices = [Palette.Straw, Palette.Honey, Palette.Cocoa];
        system.Size = (.18f, .32f);
        system.Rate = 0;
        system.Bursts.Add(new(0, 9));
        system.Speed = (.6f, 1.4f);
        system.Gravity = 4;
        system.Lifetime = .7f;
        system.Shape = EmissionShape.Cone(60);
    });
}
