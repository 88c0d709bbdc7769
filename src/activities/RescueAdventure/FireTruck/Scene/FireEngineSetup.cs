namespace Mobbi.RescueAdventure;

/// <summary>Adds the fire engine with all its interactive parts.</summary>
static class FireEngineSetup
{
    /// <summary>Adds the fire engine, which stays off-screen until it enters.</summary>
    public static FireTruck AddFireEngine(this SubScene scene, FireTruckSceneController game)
    {
        var root = scene.Add("Fire truck", new(-.6f, 0, CountryRoad.LaneZ));
        using var _ = scene.WithParent(root.Transform);
        var toy = scene.Add(FireEngineToy.Toy, yaw: 90);
        FireEngineColliders.AddTo(root, scene.ToyScale);

        var truck = root.Add<FireTruck>();
        truck.game = game;
        truck.animator = toy.Require<Animator>();
        scene.AddEngineSounds(truck);
        scene.AddTruckSmoke(truck);
        truck.vehicleArrivePoint = scene.AddStoppingPlace("Parking position", 0);
        truck.tapDrivePos = scene.AddStoppingPlace("Look-ahead point", .55f);
        truck.sirenPos = scene.AddStoppingPlace("Siren target", 1.1f);
        root.Add<RoadBounce>(bounce =>
        {
            bounce.fireTruck = truck;
            bounce.fireTruckAnimator = truck.animator;
        });
        scene.AddWheelBrakes(game);
        truck.siren = scene.AddRoofSiren(game);
        game.frontLights = scene.AddHeadlights();
        truck.driver = scene.AddTruckDriver();
        scene.AddTruckLadder();
        return truck;
    }

    static void AddEngineSounds(this SubScene scene, FireTruck truck)
    {
        truck.aSourceLoop = truck.Object.AddChild("Engine").AddSoundLoop(scene.FindSound("truck_engine_driving_loop"));
        truck.aSourceLoop.Pitch = .82f;
        truck.aSourceOneShot = truck.Object.Add<SoundSource>();
        truck.arrivedClip = scene.FindSound("truck_hiss_puff");
        truck.beepBeepClip = scene.FindSound("truck_horn_beep");
        truck.ftBrake = scene.FindSound("tyres_skid_short");
    }

    /// <summary>Adds a marker for a fixed stopping position of the fire engine.</summary>
    /// <param name="distanceAhead">Distance ahead of the fire engine's initial position, in units.</param>
    static Transform AddStoppingPlace(this SubScene scene, string name, float distanceAhead)
    {
        var place = scene.AddMarker(name, new(distanceAhead, 0, 0), yaw: 0);
        place.Parent = null;
        return place;
    }

    /// <summary>Adds touch areas to the wheels. Pressing one of them brakes the fire engine.</summary>
    static void AddWheelBrakes(this SubScene scene, FireTruckSceneController game)
    {
        float radius = TruckBody.WheelRadius * scene.ToyScale;
        var wheels = scene.Add("Wheels");
        wheels.Add<WheelController>().game = game;
        foreach (float x in new[] { TruckBody.BackWheelX, TruckCab.FrontWheelX })
            wheels.AddTouchArea(radius, new(x * scene.ToyScale, radius, -1.25f));
    }
}
