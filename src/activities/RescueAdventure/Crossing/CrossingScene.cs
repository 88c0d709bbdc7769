using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>
/// Sub-scene of the pedestrian crossing: a street by the sea with beach huts, a queue of cars, and a police officer with a large sign.
/// </summary>
sealed class CrossingScene : SubScene
{
    /// <summary>Z coordinate of the kerb at the front edge of the road.</summary>
    const float NearKerbZ = 0;

    /// <summary>Z coordinate of the lane in which the cars drive past the pedestrian crossing.</summary>
    const float LaneZ = 1.3f;

    /// <summary>Z coordinate of the kerb at the back edge of the road.</summary>
    const float FarKerbZ = 2.6f;

    /// <summary>Z coordinate of the path on the back pavement along which pedestrians approach.</summary>
    const float FarPathZ = 4.35f;

    /// <summary>Z coordinate of the beach huts.</summary>
    const float HutsZ = 6.5f;

    /// <summary>X coordinate of the pedestrian crossing.</summary>
    const float CrossingX = .55f;

    /// <summary>X coordinate at which the first car stops in front of the pedestrian crossing.</summary>
    const float StopLineX = -2.5f;

    /// <summary>Physics layer of the pavement, on which the seagull's droppings land.</summary>
    const int PavementLayer = 20;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 7.9f, -7.3f), new(0, 1.15f, 1.75f));
        SetSoundscape("rescue", ambience: "beach");
        AddStreet();
        var game = AddController<StopAndGoController>();
        game.crosswalkPoint = AddMarker("Stop line", new(StopLineX, 0, LaneZ));
        game.loopingTrafficAudioSource = game.Object.AddSoundLoop(FindSound("ambience_city_loop"));
        game.policeMan = AddPoliceMan();
        AddVehicles(game);
        AddPedestrians(game);
        AddSeagull();
        AddPavement();
    }

    /// <summary>Adds the queue of vehicles in front of the pedestrian crossing, from the rear to the front.</summary>
    void AddVehicles(StopAndGoController game)
    {
        game.vehicles =
        [
            AddVehicle(Toy.CamperVan(), Characters.Grandfather, sound: null),
            AddVehicle(Toy.Taxi(), Characters.Layla, sound: null, scale: 1.12f, canStartle: true),
            AddTipper(),
            AddVehicle(Toy.Car(Palette.Blossom), Characters.Mei, sound: null, scale: 1.12f),
            AddVehicle(Toy.IceCreamVan(), Characters.IceSeller, sound: "jingles"),
            AddVehicle(Toy.RacingCar(), Characters.RacingDriver, sound: "engine_rev", scale: 1.1f),
        ];
    }

    void AddSeagull()
    {
        var gull = Add(FlyingPrefabs.CreateSeagull<Seagull>(), new(0, 2.7f, 2.5f)).Require<Seagull>();
        gull.transitionData = ViewSettings;
        gull.chanceToAppear = .3f;
        gull.direction = ScreenCrosser.Direction.LEFT;
        gull.flyLoop = gull.Object.AddChild("Wings").AddSoundLoop(FindSound("wings_flapping_loop"));
        gull.poopParticles!.Lifetime = 2;
        gull.poopParticles.CollisionLayers = 1u << PavementLayer;
    }

    /// <summary>Adds the invisible ground on which the seagull's droppings land.</summary>
    void AddPavement()
    {
        var pavement = Add("Pavement", new(0, 0, 2.5f)).WithBoxCollider(new(30, .1f, 4));
        pavement.Layer = PavementLayer;
        pavement.Add<SwipeSurface>();
        pavement.Add<ParticleCollisionAudioHandler>(splat =>
        {
            splat.aSource = pavement.Add<SoundSource>();
            splat.collisionAudio = FindSound("poop_splat");
        });
    }

    void AddStreet()
    {
        // Floor panels are measured in toy units, which are half as long as the units of the scene.
        float nearKerb = NearKerbZ / ToyScale;
        float farKerb = FarKerbZ / ToyScale;
        Add(new FloorPanel(Pattern.Slabs(new(0xF6DDB8))) { FrontZ = -14, BackZ = nearKerb });
        Add(new FloorPanel(Pattern.Plain(new(0x8C96B4))) { FrontZ = nearKerb, BackZ = farKerb });
        Add(new FloorPanel(Pattern.Slabs(new(0xF8E4D0))) { FrontZ = farKerb, BackZ = 13 });
        Add(new FloorPanel(Pattern.Sand()) { FrontZ = 13, BackZ = 24 });
        Add(Skyline.Sea(new(0x3CC4DC), new(0x8AD0A8)), new(0, 0, 12));
        Add(Toy.Road(TileShape.Stripes), new(CrossingX, .02f, (NearKerbZ + FarKerbZ) / 2), scale: 1.22f).DisableColliders();
        Add("Kerb", new(0, 0, NearKerbZ), scale: ToyScale).WithModel(CrossingToys.Kerb);
        Add("Kerb", new(0, 0, FarKerbZ), scale: ToyScale).WithModel(CrossingToys.Kerb);
        AddBeachHuts();
        AddPalm(-5.1f);
        AddPalm(4.9f);
        Add(Toy.FlowerTub(), new(-2.4f, 0, HutsZ - 1.35f)).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    /// <summary>Adds a row of eight beach huts, whose colours repeat.</summary>
    void AddBeachHuts()
    {
        (Colour Stripe, Colour Roof, Colour Door)[] colours =
        [
            (new(0x8FD0E8), new(0xF08CA8), Palette.Honey),
            (new(0xF6A8BC), new(0x68B8C8), Palette.Milk),
            (new(0xFFD98C), new(0xE88C70), new(0x58A8C0)),
            (new(0xB4DCA0), new(0xF4B45C), new(0xE87C94)),
            (new(0xC8B4E8), new(0x7CC0A8), Palette.Honey),
        ];
        for (int i = 0; i < 8; i++)
        {
            var (stripe, roof, door) = colours[i % colours.Length];
            var hut = Add(Toy.BeachHut(stripe, roof, door), new(2.55f * (i - 3.6f), 0, HutsZ), yaw: 0, scale: 1.12f);
            hut.AddTapResponse(sound: "sfx_wood_knock").Add<SwipeSurface>();
        }
    }

    void AddPalm(float x) =>
        Add(Toy.Palm(), new(x, 0, HutsZ - 1.2f), scale: 1.15f).AddTapResponse(sound: "sfx_leaves_rustle").Add<SwipeSurface>();

    PoliceMan AddPoliceMan()
    {
        var man = AddRoundPerson<PoliceMan>(Characters.PoliceOfficer, new(2.15f, 0, -.75f), yaw: 192, scale: 1.18f,
            moves: RescueAnimators.PoliceMan);
        man.negativeReaction = FindSound("vo_character_no_no");
        man.shortNegativeReaction = FindSound("vo_character_uh_oh");
        // Limits how far the police officer can lower his head, because the cap would hide the face from the high camera.
        man.lookRangeMin = man.lookRangeMin with { Y = 1.5f };
        // The greeting is also the sound with which the police officer prompts the player.
        man.callToAction = man.hiClip!;
        man.hiClip = null;
        man.attentionClip = FindSound("conductor_whistle");
        man.headShakeTarget = Add<HeadShakeTargetController>(new(1.97f, 1.6f, -1.6f)).Transform;
        man.headShakeTarget.Object.IsActive = false;
        man.sign = AddSign(man);
        return man;
    }

    Sign AddSign(PoliceMan man)
    {
        var pole = Add("Sign", new(2.9f, 0, -.85f));
        var board = pole.AddChild("Board", scale: ToyScale * 1.25f).WithModel(CrossingToys.Sign);
        // A press on the stop sign counts as a press on the police officer.
        board.AddTouchArea(new Vector3(2.1f, 2.4f, .8f), new(0, 3.75f, 0));
        pole.Add<SignTouch>().policeMan = man;
        return pole.Add<Sign>(sign =>
        {
            sign.signMesh = board.Transform;
            sign.hand = man.Object.Require(HoldSockets.LeftHand).Transform;
            sign.oneShotAudio = pole.Add<SoundSource>();
            sign.stopAudio = FindSound("conductor_whistle_short");
            sign.goAudio = FindSound("bell_ding");
            // The particles surround the stop sign's board, so those behind it are hidden.
            var wind = AddBurst(ParticleEffect.Sparkles, new(0, 2.35f, 0), pole.Transform, scale: 1.7f, seconds: .5f);
            wind.Rate = 40;
            sign.windParticles = [wind];
        });
    }

    StopAndGoVehicle AddVehicle(Toy toy, Appearance driver, string? sound, float scale = 1, bool canStartle = false)
    {
        var root = Add(toy.Name, new(-20, 0, LaneZ));
        var body = Add(toy, yaw: 90, scale: scale, parent: root.Transform);
        // The driver sits low, near the window and turned to the camera, because the roof would hide the face otherwise.
        var person = Add(Toy.Person(driver), new(.4f, -.4f, 0), yaw: 40, parent: body.Require("Seat").Transform).DisableColliders();
        person.Require<Animator>().Controller = RescueAnimators.Driver;
        person.Require<Animator>().SetBool("IsSitting", true);
        return root.Add<StopAndGoVehicle>(vehicle =>
        {
            vehicle.vehicleCanStartle = canStartle;
            vehicle.driverAnimator = person.Require<Animator>();
            vehicle.audioSource = root.Add<SoundSource>();
            vehicle.engineLoop = root.AddChild("Engine").AddSoundLoop(FindSound("car_engine_driving_loop"));
            vehicle.frustratedAudio = [FindSound("vo_character_sigh"), FindSound("vo_character_calling")];
            vehicle.negativeAudio = FindSound("vo_character_uh_oh");
            vehicle.beepAudio = FindSound("car_horn_beep");
            vehicle.helloAudio = FindSound("vo_character_hello");
            vehicle.touchAudio = FindSound("vo_character_wow");
            vehicle.funDragAudio = FindSound("vo_character_weee");
            vehicle.uniqueAudio = sound is null ? null : FindSound(sound);
            vehicle.exhaust = AddExhaust(body);
        });
    }

    ParticleSystem AddExhaust(SceneObject vehicle)
    {
        float back = vehicle.Require<RiggedModelRenderer>().RiggedModel.RestBounds.Min.Z;
        var exhaust = Add(ParticleEffect.Smoke, new(.7f, .6f, back), parent: vehicle.Transform).Require<ParticleSystem>();
        // The exhaust particles are simulated in local space, so that they move with the car and do not stay on the road.
        exhaust.SimulatesInWorld = false;
        exhaust.Transform.LocalEulerAngles = new(-25, 180, 0);
        exhaust.Lifetime = (.5f, .7f);
        exhaust.Size = (.8f, 1.2f);
        return exhaust;
    }

    /// <summary>Adds a lorry with a bed that the player can tip.</summary>
    StopAndGoVehicle AddTipper()
    {
        var truck = AddVehicle(Toy.Dumper(), Characters.Builder, sound: null, scale: 1.02f);
        var body = truck.RequireInChildren<RiggedModelRenderer>().Object;
        var bed = body.GetOrAddJointHandle(Joint.Lid);
        // The collider of the bed is slightly larger than that of the lorry, which would otherwise receive all touches.
        bed.Object.WithBoxCollider(new(3.6f, 3.5f, 3.7f), new(0, 1.6f, 1.5f));
        bed.Object.Add<TruckContainer>(container =>
        {
            container.truckRef = truck;
            container.bed = bed;
            container.containerParticles = AddBurst(CrossingToys.Sand, new(-2, 1, -.7f), truck.Transform, seconds: 1.3f);
            container.aSource = bed.Object.Add<SoundSource>();
            container.tipClip = FindSound("sand_pour");
        });
        return truck;
    }

    void AddPedestrians(StopAndGoController game)
    {
        const float NearPathZ = NearKerbZ - .55f;
        const float LeftLaneX = CrossingX - .45f;
        const float RightLaneX = CrossingX + .45f;
        const float TurningX = CrossingX - .3f;
        const float PathEndX = 11;
        PedestrianPath[] paths =
        [
            AddPath("From the left",
                new(-PathEndX, 0, FarPathZ),
                new(LeftLaneX, 0, FarPathZ),
                new(LeftLaneX, 0, NearPathZ),
                new(-PathEndX, 0, NearPathZ - .1f)),
            AddPath("From the right",
                new(PathEndX, 0, FarPathZ + .1f),
                new(RightLaneX, 0, FarPathZ + .1f),
                new(RightLaneX, 0, NearPathZ),
                new(TurningX, 0, NearPathZ - .4f),
                new(-PathEndX, 0, NearPathZ - .4f)),
        ];
        var pedestrians = Add<PedestrianPathCollection>(name: "Pedestrians");
        game.pedestrianPath = pedestrians;
        pedestrians.paths = paths;
        pedestrians.pedestrianBlocker = AddBlock(PathFollowingPedestrian.StopForTraffic, FarKerbZ + .8f);
        AddBlock(PathFollowingPedestrian.InTraffic, FarKerbZ + .05f);
        // Marker that pedestrians detect a few steps before they turn, and at which they celebrate.
        AddBlock(PathFollowingPedestrian.Celebrate, NearPathZ - .8f);
        pedestrians.pedestrianPrefabs =
        [
            AddPerson(Characters.Amara),
            AddPerson(Characters.Leo),
            AddPerson(Characters.Grandmother),
            AddPerson(Characters.Ravi),
            AddPerson(Characters.Swimmer),
            AddAnimal("duck", voice: "duck_quack"),
            AddAnimal("pug", voice: "pug_bark", "EarFlickLeft", "EarFlickRight"),
        ];
        pedestrians.rarePedestrianPrefabs =
        [
            AddPerson(Characters.Pirate),
            AddAnimal("penguin", voice: "penguin"),
            AddPerson(Characters.Astronaut),
        ];
    }

    /// <summary>
    /// Adds an invisible marker collider across the crossing. Pedestrians who reach the marker stop for the traffic, step onto the road or
    /// celebrate, depending on its name.
    /// </summary>
    Collider AddBlock(string name, float z)
    {
        var block = Add(name, new(CrossingX, 1, z));
        block.Layer = PathFollowingPedestrian.PedestrianObstacle;
        return block.AddTouchArea(new Vector3(2.2f, 2, .1f));
    }

    /// <summary>
    /// Adds a pedestrian path with straight sections between the given corners. The sections are divided into segments of similar length,
    /// because a pedestrian takes the same time for each segment.
    /// </summary>
    PedestrianPath AddPath(string name, params Vector3[] corners)
    {
        const float SegmentLength = 1.5f;
        const int PointsPerSegment = 3;
        var wayPath = Add<WayPath>(name: name);
        List<Vector3> points = [corners[0]];
        for (int i = 1; i < corners.Length; i++)
        {
            Vector3 start = corners[i - 1];
            Vector3 end = corners[i];
            int segmentCount = Math.Max((int)MathF.Round(Vector3.Distance(start, end) / SegmentLength), 1);
            int pointCount = PointsPerSegment * segmentCount;
            for (int k = 1; k <= pointCount; k++) points.Add(Vector3.Lerp(start, end, k / (float)pointCount));
        }
        wayPath.points = [.. points];
        wayPath.modes = [.. Enumerable.Repeat(WayPath.PathControlPointMode.Free, wayPath.SegmentCount + 1)];
        return wayPath.Add<PedestrianPath>(path => path.path = wayPath);
    }

    /// <summary>Adds an inactive prefab of a person who crosses the road.</summary>
    SceneObject AddPerson(Appearance appearance)
    {
        var pedestrian = AddRoundPerson<Pedestrian>(appearance, moves: RescueAnimators.Pedestrian);
        pedestrian.Object.Layer = PathFollowingPedestrian.PedestrianObstacle;
        pedestrian.impatientAudio = [FindSound("vo_character_sigh"), FindSound("vo_character_disappointed")];
        pedestrian.getAttentionAudio = [FindSound("vo_character_calling"), FindSound("vo_character_hello")];
        pedestrian.positiveAudio = [FindSound("vo_character_yay"), FindSound("vo_character_laugh")];
        pedestrian.startledAudio = FindSound("vo_character_startled");
        pedestrian.pathFollower = pedestrian.Add<PathFollowingPedestrian>();
        return MakeTemplate(pedestrian.Object);
    }

    /// <summary>Adds an inactive prefab of an animal that crosses the road.</summary>
    /// <param name="voice">Name of the animal's sounds, without their number.</param>
    /// <param name="celebrates">Names of the triggers for the animations with which the animal can celebrate. If empty, the default
    /// animation is used.</param>
    SceneObject AddAnimal(string species, string voice, params string[] celebrates)
    {
        var toy = Add(Toy.Animal(species), scale: 1.15f);
        toy.Require<Animator>().Controller = RescueAnimators.PedestrianAnimal;
        toy.Layer = PathFollowingPedestrian.PedestrianObstacle;
        toy.AddCharacter<PedestrianAnimal>(animal =>
        {
            animal.positiveAudio = [FindSound($"{voice}_01"), FindSound($"{voice}_02")];
            animal.getAttentionAudio = animal.positiveAudio;
            animal.impatientAudio = animal.positiveAudio;
            if (celebrates.Length > 0) animal.celebrateAnimations = celebrates;
            animal.pathFollower = toy.Add<PathFollowingPedestrian>();
        });
        return MakeTemplate(toy);
    }
}
