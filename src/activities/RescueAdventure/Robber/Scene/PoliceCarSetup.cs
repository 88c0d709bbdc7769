namespace Mobbi.RescueAdventure;

/// <summary>Adds the parked police car with its sleeping driver, its route around the block, and the barrier.</summary>
static class PoliceCarSetup
{
    /// <summary>Parking space of the police car, beside the police station.</summary>
    static readonly Vector3 parking = new(3.2f, 0, 2.1f);

    /// <summary>Adds the police car, which throws the robber and the officer aside when it hits them.</summary>
    public static PoliceCar AddPoliceCar(this SubScene scene, Robber robber, ChasingOfficer officer)
    {
        var barrier = scene.AddBarrier();
        var toy = scene.Add(Toy.PoliceCar(), parking, yaw: SubScene.FacingCamera, scale: 1.05f);
        toy.Require<Animator>().Controller = RescueAnimators.PoliceCar;
        var driver = scene.AddSleepingDriver(toy);
        var bumper = scene.AddBumper(toy, robber, officer);
        var car = toy.Add<PoliceCar>(car =>
        {
            car.sleepingOfficer = driver;
            car.wheels = toy.Require<Animator>();
            car.snoreParticles = scene.AddSleepLetters(toy);
            scene.AddCarSounds(car);
            car.wayPoints = scene.AddRoute();
        });
        car.barrier = barrier;
        bumper.policeCar = car;
        return car;
    }

    static BumpAwayCharacters AddBumper(this SubScene scene, SceneObject car, Robber robber, ChasingOfficer officer)
    {
        var bumper = car.Add<BumpAwayCharacters>();
        bumper.robber = robber;
        bumper.chasingOfficer = officer;
        bumper.leftBumpBack = scene.AddMarker("Back left bump point", new(-2.7f, 0, -.1f));
        bumper.leftBumpFront = scene.AddMarker("Front left bump point", new(-2.2f, 0, -2.5f));
        bumper.rightBumpBack = scene.AddMarker("Back right bump point", new(1.2f, 0, -.1f));
        bumper.rightBumpFront = scene.AddMarker("Front right bump point", new(1.9f, 0, -2.5f));
        return bumper;
    }

    static Animator AddSleepingDriver(this SubScene scene, SceneObject car)
    {
        var driver = scene.Add(Toy.Person(Characters.Guard), parent: car.Require("Seat").Transform).DisableColliders();
        var animator = driver.Require<Animator>();
        animator.Controller = RescueAnimators.Sleeper;
        animator.SetBool("IsSitting", true);
        return animator;
    }

    // The sleep letters are above the car, because the roof would hide them inside.
    static ParticleSystem AddSleepLetters(this SubScene scene, SceneObject car) =>
        scene.Add(Snoring.SleepLetters, new(.9f, 2.6f, 1.3f), scale: 1.1f, parent: car.Transform).Require<ParticleSystem>();

    static void AddCarSounds(this SubScene scene, PoliceCar car)
    {
        car.aSource = car.Object.Add<SoundSource>();
        car.driveOffClip = scene.FindSound("car_engine_rev_01");
        car.hornClip = scene.FindSound("car_horn_beep");
        car.skidClip = scene.FindSound("car_tyre_skid");
        car.driverAwakeClip = scene.FindSound("vo_character_startled_man");
    }

    static Transform[] AddRoute(this SubScene scene) =>
    [
        scene.AddMarker("Parking", parking),
        scene.AddMarker("Gate waypoint", new(1.9f, 0, -1.45f), yaw: 268),
        scene.AddMarker("Cell waypoint", new(-7, 0, -1.45f), yaw: 270),
        scene.AddMarker("Corner waypoint", new(-12, 0, 5), yaw: 0),
        scene.AddMarker("Station rear waypoint", new(-5, 0, 12), yaw: 90),
        scene.AddMarker("Home", new(3.2f, 0, 8), yaw: SubScene.FacingCamera),
        scene.AddMarker("Parked", parking),
    ];

    static Barrier AddBarrier(this SubScene scene)
    {
        var toy = scene.Add(Toy.Barrier(), new(1.95f, 0, .1f), scale: .92f);
        var boom = toy.GetOrAddJointHandle(Joint.Boom);
        boom.Object.WithBoxCollider(new(5, .9f, .5f), new(2, 0, 0));
        return toy.Add<Barrier>(barrier =>
        {
            barrier.barrierTransform = boom;
            barrier.aSource = toy.Add<SoundSource>();
            barrier.openClip = scene.FindSound("barrier_up");
            barrier.closeClip = scene.FindSound("barrier_down");
        });
    }
}
