namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene in a quarry at noon, with a digger, a worker with a jackhammer, and a parking space for the dump truck.</summary>
sealed class DigScene : ConstructionSubScene
{
    static readonly Colour ochre = new(0xF0CC86);
    static readonly Vector3 diggerPosition = new(-.7f, 0, 1.8f);
    static readonly Vector3 holePosition = new(-2.6f, 0, -.75f);
    static readonly Vector3 truckPosition = new(2.15f, 0, -.35f);

    /// <summary>Height of the lower step of the quarry wall, in units.</summary>
    const float LedgeHeight = 1.35f;

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_desert", camera: new(.4f, 6.6f, -9.6f), pivot: new(-.2f, 1.25f, .4f));
        LightingZone.Lighting = LightingPresets.Noon with { Vignette = .25f };
        AddQuarry();

        var site = AddController<DigItController>();
        var arm = AddDigger();
        site.diggerArm = arm;
        arm.hole = AddHole(arm);
        var jackHammer = AddJackHammer(arm);
        arm.hole.jackHammer = jackHammer;
        arm.jackHammer = jackHammer;
        site.truckPrefab = AddTruck();
        site.truckDriveOnPoint = AddMarker("Parking spot", truckPosition, yaw: 90);
        site.holeEdgePoint = AddMarker("Edge of the hole", new(-.7f, 0, -1.6f), yaw: 185);
        site.runAwayPoint = AddMarker("Away", new(0, 0, -6.5f));
        AddTreasures(site);
        Arrived += site.TransitionComplete;
        Arrived += arm.OnTransitionComplete;
    }

    void AddQuarry()
    {
        Add(new RoomBackdrop(Pattern.Sand(ochre), Pattern.Plain(new(0xFCEACB))) { WallZ = 24, HasSkirting = false });
        AddQuarryWalls();
        AddLedgeScenery();
        AddBoulder(-6.6f, 4.4f, size: 1.7f, yaw: -264);
        AddBoulder(-5.2f, 4.7f, size: 1, yaw: -208);
        AddBoulder(6.4f, 4.2f, size: 1.9f, yaw: 256);
        AddBoulder(4.9f, 4.6f, size: 1.1f, yaw: 196);
        AddSandHeap(-3.2f, 5.2f, new(0xC47A48));
        AddSandHeap(3.3f, 5.5f, new(0xB8624A));
        Add(Toy.RoadBarrier(Palette.Poppy), new(2.6f, 0, 3.7f), yaw: -8, scale: 1.2f).AddTapResponse(sound: "cone");
        Add(Toy.TrafficCone(Palette.Poppy), new(-5.75f, 0, 3.1f), scale: 1.2f).AddTapResponse(sound: "cone");
        Add(Toy.Animal("mole"), new(3.4f, 0, -2.5f), yaw: 200).AddTapResponse(sound: "mole");

        void AddBoulder(float x, float z, float size, float yaw) =>
            Add(Toy.Boulder(new Colour(0xD89A5C), kind: 1), new(x, 0, z), yaw, size).AddTapResponse(sound: "stone", movement: "Shake");

        void AddSandHeap(float x, float z, Colour colour) =>
            Add(QuarryModels.CreateHeap(colour), new(x, 0, z), scale: 1.25f).AddTapResponse(sound: "stone_small", movement: "Shake");
    }

    /// <summary>Adds the two steps of the quarry wall, which become paler with distance.</summary>
    void AddQuarryWalls()
    {
        var walls = Add("Quarry walls");
        walls.AddPart("Ledge", QuarryModels.CreateTerrace(LedgeHeight, new(0xE6A868), wavePhase: 1), new(0, 0, 5.9f));
        walls.AddPart("Ledge", QuarryModels.CreateTerrace(2 * LedgeHeight, new(0xF2CC98), wavePhase: 3), new(0, 0, 8.6f));
    }

    /// <summary>Adds the objects on the lower step of the quarry wall.</summary>
    void AddLedgeScenery()
    {
        AddCactus(-4.4f, 6.7f, size: .55f, yaw: -132);
        AddCactus(-3.7f, 7.1f, size: .4f, yaw: -111);
        AddCactus(5.6f, 6.8f, size: .5f, yaw: 168);
        Add(Toy.Dumper(Palette.Lagoon, Palette.Milk), new(2.1f, LedgeHeight, 7.1f), yaw: 100, scale: .32f)
            .AddTapResponse(sound: "truck_horn");

        void AddCactus(float x, float z, float size, float yaw) =>
            Add(Toy.Cactus(Palette.Blossom), new(x, LedgeHeight, z), yaw, size).AddTapResponse(sound: "bush");
    }

    DiggerArm AddDigger()
    {
        var machine = Add("Digger", diggerPosition, new(0, 210, 0));
        machine.AddPart("Tracks", MachineModels.Tracks, angles: new(0, 25, 0));
        var body = machine.AddPart("Digger body", DiggerModels.House, new(0, MachineModels.TurntableHeight, 0))
            .WithBoxCollider(new(2, 2.7f, 2.1f), new(0, .75f, -.1f));
        var rig = AddRig(body);
        var arm = body.Add<DiggerArm>();
        arm.rig = rig;
        arm.diggerDriver = AddRoundPerson<DiggerDriver>(Characters.Builder, MachineModels.Seat, yaw: 0, parent: body.Transform);
        arm.diggerDriver.Object.DisableColliders();
        arm.claw = AddClaw(arm);
        arm.steering = AddSteering(arm);
        return arm;
    }

    static DiggerRig AddRig(SceneObject body)
    {
        var rig = body.Add<DiggerRig>();
        rig.armPivot = body.AddChild("Arm pivot", new(.55f, .8f, .55f)).Transform;
        body.AddPart("Arm foot", DiggerModels.Foot, new(.55f, .2f, .55f));
        rig.arm1 = AddJoint(rig.armPivot, "Arm", DiggerModels.Arm1, distance: 0, DiggerModels.Arm1Length);
        rig.arm2 = AddJoint(rig.arm1, "Forearm", DiggerModels.Arm2, distance: DiggerModels.Arm1Length, DiggerModels.Arm2Length);
        rig.claw = AddJoint(rig.arm2, "Claw", DiggerModels.Claw, distance: DiggerModels.Arm2Length, length: .9f);
        return rig;

        static Transform AddJoint(Transform parent, string name, Model model, float distance, float length) =>
            parent.Object.AddPart(name, model, new(0, 0, distance)).WithBoxCollider(new(.8f, .8f, length), new(0, 0, length / 2)).Transform;
    }

    DiggerClaw AddClaw(DiggerArm arm)
    {
        var clawJoint = arm.rig.claw.Object;
        var claw = arm.Add<DiggerClaw>();
        claw.arm = arm;
        claw.boulderClawPoint = clawJoint.AddChild("Grip", new(0, -.18f, .42f)).Transform;
        claw.dirt = MakeTemplate(clawJoint.AddPart("Dirt", QuarryModels.Dirt, new(0, -.05f, .42f)));
        claw.truckBack = AddMarker("Above the truck", truckPosition + new Vector3(-.75f, 2.2f, 0));
        claw.truckBackPoints = [AddBoulderPosition(.05f), AddBoulderPosition(-1.4f), AddBoulderPosition(-.68f)];
        return claw;

        Transform AddBoulderPosition(float x) => AddMarker("In the truck", truckPosition + new Vector3(x, 1.6f, 0));
    }

    DiggerSteering AddSteering(DiggerArm arm)
    {
        var steering = arm.Add<DiggerSteering>();
        steering.arm = arm;
        steering.diggableBlock = Add<DiggableBlock>(holePosition.Add(y: .3f));
        steering.armPivotHoleEdgePoint = AddMarker("Solid ground", holePosition.Add(x: 1));
        return steering;
    }

    DigHole AddHole(DiggerArm arm)
    {
        var hole = Add<DigHole>(holePosition, name: "Hole");
        hole.mound = AddMound(hole, arm);
        hole.dust = Add(SiteModels.CreateDust(ochre)).Require<ParticleSystem>();
        hole.spawnObjectPoints = [.. DigHole.DugDepths.Select(AddBottomMarker)];
        hole.rabbitPrefab = AddRabbitPrefab();
        return hole;

        Transform AddBottomMarker(float depth) =>
            AddMarker("Bottom", holePosition.Add(y: MoundSurface.GetBottomHeight(depth) + .12f), yaw: 150);
    }

    static DigMound AddMound(DigHole hole, DiggerArm arm)
    {
        var mound = hole.Object.WithBoxCollider(new(2.5f, .4f, 2.5f), new(0, .15f, 0)).Add<DigMound>();
        hole.Object.AddPart("Clods", QuarryModels.Clods);
        mound.diggerArm = arm;
        var surface = hole.Add<MeshRenderer>();
        surface.IsLit = true;
        surface.Properties.Set(Surface.Smoothness, 0f);
        surface.Properties.Set(Surface.SpecularColour, RgbaColour.Black);
        mound.meshRenderer = surface;
        return mound;
    }

    /// <summary>Adds the prefab of the rabbit in the hole, which wears a hard hat.</summary>
    SceneObject AddRabbitPrefab()
    {
        var rabbit = MakeTemplate(Add(Toy.Animal("rabbit"), scale: 2)).Add<DigItRabbit>();
        rabbit.animator = rabbit.Require<Animator>();
        Add(Toy.HardHat(), new(0, .48f, .12f), scale: .62f, parent: rabbit.Require<RiggedModelRenderer>()[Joint.Head]);
        return rabbit.Object;
    }

    DigItJackHammer AddJackHammer(DiggerArm arm)
    {
        var worker = AddRoundPerson<DigItJackHammer>(Characters.Worker, new(-4.35f, 0, 1.75f), yaw: 160, moves: SiteAnimators.Driller);
        worker.Transform.LocalScale = new(1.15f);
        worker.diggerArm = arm;
        worker.Object.GiveJackhammer();
        worker.hammerSound = worker.Object.AddChild("Noise").AddSoundLoop("site_jackhammer_loop");
        worker.boulderSpawnPoint = AddMarker("Drilled spot", new(-4.1f, .1f, 1));
        worker.boulderRollPoints = [AddMarker("Roll", new(-3.8f, .45f, .3f)), AddMarker("Roll", new(-3.4f, .75f, -.1f))];
        worker.boulderPrefab = AddStone("Boulder", QuarryModels.Boulder);
        worker.rubblePrefab = AddStone("Rubble", QuarryModels.Rubble);
        worker.dirtHolePrefab = MakeTemplate(Add("Dirt hole"));
        worker.dirtHolePrefab.AddPart("Look", QuarryModels.DirtHole);
        return worker;
    }

    SceneObject AddStone(string name, Model model)
    {
        var stone = MakeTemplate(Add(name)).Add<DigItBoulder>();
        stone.Object.AddPart("Look", model, new(0, .1f, 0));
        var trail = Add(SiteModels.CreateDust(ochre), scale: .5f, parent: stone.Transform).Require<ParticleSystem>();
        trail.Bursts.Clear();
        trail.PlaysOnStart = true;
        trail.Loops = true;
        trail.RateOverDistance = 4;
        stone.particles = [trail];
        return stone.Object;
    }

    SceneObject AddTruck()
    {
        var toy = MakeTemplate(Add(Toy.Dumper(Palette.Ocean, Palette.Honey)).DisableColliders());
        var truck = toy.WithBoxCollider(new(2.8f, 4, 2.5f), new(0, 2, 2.4f)).Add<Truck>();
        // The load is a child of the truck bed, so that both shake together. Otherwise, it would clip through the sides of the bed.
        var load = toy.GetAllInChildren<SocketMarker>(includeInactive: true).First(static socket => socket.Kind == SocketKind.Hold);
        var bed = load.Object.AddPart("Truck bed", QuarryModels.Sand, new(0, -.07f, 0)).WithBoxCollider(new(3.2f, 3.2f, 4.9f));
        truck.container = bed.Add<ContainerTrigger>().Transform;
        truck.flashingLights = FlashingLights.AddTo(toy, new(0, 4.09f, 1.8f));
        truck.animator = AddDriver(toy, SiteModels.Crew[2]);
        return toy;
    }

    void AddTreasures(DigItController site)
    {
        site.moneyBag = AddTreasure(QuarryModels.MoneyBag, scale: 1.35f);
        site.treasureChest = AddTreasure(Toy.TreasureChest(), scale: .95f);
        site.treasureChest.Add<DigItTreasureChest>().animator = site.treasureChest.RequireInChildren<Animator>(includeInactive: true);
        site.bonePrefab = AddTreasureTemplate("Bone");
        Add(Toy.Bone(), scale: 2.3f, parent: site.bonePrefab.Transform).AddTapResponse(sound: "wood_knock");
        site.firstBuilder = AddCollector<DigItSpawnedBuilder>(Toy.RoundPerson(SiteModels.Crew[3]), new(0, .75f, 1.15f));
        site.secondBuilder = AddCollector<DigItSpawnedBuilder>(Toy.RoundPerson(SiteModels.Crew[4]), new(0, .75f, 1.15f));
        site.dogPrefab = AddCollector<DigItDog>(Toy.Animal("dog"), new(0, .45f, 1.15f));
    }

    // Adds the prefab of a buried object. It has the size of toys, because it would otherwise grow in the hands of a toy figure.
    SceneObject AddTreasureTemplate(string name)
    {
        var prefab = MakeTemplate(Add(name));
        prefab.Transform.Sizing = Sizing.Toy;
        return prefab;
    }

    SceneObject AddTreasure(Toy toy, float scale)
    {
        var treasure = AddTreasureTemplate(toy.Name).Add<DigItSpawnedObject>();
        Add(toy, scale: scale, parent: treasure.Object.AddChild("Holder").Transform);
        treasure.particles = Add(ParticleEffect.Sparkles, new(0, 1, 0), scale: 1.5f, parent: treasure.Transform);
        return treasure.Object;
    }

    SceneObject AddCollector<T>(Toy toy, Vector3 carryPosition) where T : DigItSpawnedBuilder, new()
    {
        var collector = MakeTemplate(Add(toy)).Add<T>();
        collector.animator = collector.Require<Animator>();
        collector.objectPoint = collector.Object.AddChild("Carries", carryPosition).Transform;
        return collector.Object;
    }
}
