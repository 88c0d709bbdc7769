namespace Mobbi.RescueAdventure;

/// <summary>Adds the vehicles of the pedestrian crossing, with their drivers.</summary>
static class TrafficSetup
{
    /// <summary>Adds all vehicles. Returns them in queue order, from rear to front.</summary>
    public static List<StopAndGoVehicle> AddVehicles(this SubScene scene) =>
    [
        scene.AddVehicle(Toy.CamperVan(), Characters.Grandfather, sound: null),
        scene.AddVehicle(Toy.Taxi(), Characters.Layla, sound: null, scale: 1.12f, canStartle: true),
        scene.AddTipper(),
        scene.AddVehicle(Toy.Car(Palette.Blossom), Characters.Mei, sound: null, scale: 1.12f),
        scene.AddVehicle(Toy.IceCreamVan(), Characters.IceSeller, sound: "jingles"),
        scene.AddVehicle(Toy.RacingCar(), Characters.RacingDriver, sound: "engine_rev", scale: 1.1f),
    ];

    /// <summary>Adds a vehicle off-screen.</summary>
    /// <param name="sound">Special sound that sometimes replaces the horn, or null.</param>
    /// <param name="canStartle">Whether the horn startles pedestrians on the road.</param>
    public static StopAndGoVehicle AddVehicle(this SubScene scene, Toy toy, Appearance driver, string? sound, float scale = 1,
        bool canStartle = false)
    {
        var root = scene.Add(toy.Name, new(-20, 0, SeasideStreet.LaneZ));
        var body = scene.Add(toy, yaw: 90, scale: scale, parent: root.Transform);
        var driverAnimator = scene.AddDriver(driver, body);
        return root.Add<StopAndGoVehicle>(vehicle =>
        {
            vehicle.vehicleCanStartle = canStartle;
            vehicle.driverAnimator = driverAnimator;
            scene.AddVehicleSounds(vehicle);
            vehicle.uniqueAudio = sound is null ? null : scene.FindSound(sound);
            vehicle.exhaust = scene.AddExhaust(body);
        });
    }

    // The driver sits low, near the window and turned to the camera, because the roof would hide the face otherwise.
    static Animator AddDriver(this SubScene scene, Appearance appearance, SceneObject vehicle)
    {
        var seat = vehicle.Require("Seat").Transform;
        var driver = scene.Add(Toy.Person(appearance), new(.4f, -.4f, 0), yaw: 40, parent: seat).DisableColliders();
        var animator = driver.Require<Animator>();
        animator.Controller = RescueAnimators.Driver;
        animator.SetBool("IsSitting", true);
        return animator;
    }

    static void AddVehicleSounds(this SubScene scene, StopAndGoVehicle vehicle)
    {
        vehicle.audioSource = vehicle.Object.Add<SoundSource>();
        vehicle.engineLoop = vehicle.Object.AddChild("Engine").AddSoundLoop(scene.FindSound("car_engine_driving_loop"));
        vehicle.frustratedAudio = [scene.FindSound("vo_character_sigh"), scene.FindSound("vo_character_calling")];
        vehicle.negativeAudio = scene.FindSound("vo_character_uh_oh");
        vehicle.beepAudio = scene.FindSound("car_horn_beep");
        vehicle.helloAudio = scene.FindSound("vo_character_hello");
        vehicle.touchAudio = scene.FindSound("vo_character_wow");
        vehicle.funDragAudio = scene.FindSound("vo_character_weee");
    }

    static ParticleSystem AddExhaust(this SubScene scene, SceneObject vehicle)
    {
        float back = vehicle.Require<RiggedModelRenderer>().RiggedModel.RestBounds.Min.Z;
        var exhaust = scene.Add(ParticleEffect.Smoke, new(.7f, .6f, back), parent: vehicle.Transform).Require<ParticleSystem>();
        // The exhaust particles are simulated in local space, so that they move with the vehicle and do not stay on the road.
        exhaust.SimulatesInWorld = false;
        exhaust.Transform.LocalEulerAngles = new(-25, 180, 0);
        exhaust.Lifetime = (.5f, .7f);
        exhaust.Size = (.8f, 1.2f);
        return exhaust;
    }
}
