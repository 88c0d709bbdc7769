namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene in a quarry at noon, with a digger, a worker with a jackhammer, and a parking space for the dump truck.</summary>
sealed class DigScene : ConstructionSubScene
{
    static readonly Vector3 diggerPosition = new(-.7f, 0, 1.8f);
    static readonly Vector3 holePosition = new(-2.6f, 0, -.75f);
    static readonly Vector3 truckPosition = new(2.15f, 0, -.35f);

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_desert", camera: new(.4f, 6.6f, -9.6f), pivot: new(-.2f, 1.25f, .4f));
        LightingZone.Lighting = LightingPresets.Noon with { Vignette = .25f };
        this.AddQuarry();

        var site = AddController<DigItController>();
        var arm = this.AddDigger(diggerPosition, holePosition, truckPosition);
        site.diggerArm = arm;
        arm.hole = this.AddHole(holePosition, arm);
        var jackHammer = AddJackHammer(arm);
        arm.hole.jackHammer = jackHammer;
        arm.jackHammer = jackHammer;
        site.truckPrefab = AddTruck();
        site.truckDriveOnPoint = AddMarker("Parking spot", truckPosition, yaw: 90);
        site.holeEdgePoint = AddMarker("Hole edge position", new(-.7f, 0, -1.6f), yaw: 185);
        site.runAwayPoint = AddMarker("Run-away target", new(0, 0, -6.5f));
        this.AddBuriedObjects(site);
        Arrived += site.TransitionComplete;
        Arrived += arm.OnTransitionComplete;
    }

    DigItJackHammer AddJackHammer(DiggerArm arm)
    {
        var worker = AddRoundPerson<DigItJackHammer>(Characters.Worker, new(-4.35f, 0, 1.75f), yaw: 160,
            animatorController: SiteAnimators.Driller);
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
        var trail = Add(SiteModels.CreateDust(Quarry.Ochre), scale: .5f, parent: stone.Transform).Require<ParticleSystem>();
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
        // The truck faces away from the camera, so the driver turns to the side window, where his face and his waving arm are visible.
        truck.animator.Transform.SetLocalTransform(new(0, 0, .25f), Angle.Euler(0, 60, 0), new(.7f));
        return toy;
    }
}
