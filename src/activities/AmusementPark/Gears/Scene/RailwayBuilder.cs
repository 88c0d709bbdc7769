namespace Mobbi.AmusementPark;

/// <summary>Builds the railway above the board of the gear puzzle, with the train, a flag and two houses.</summary>
sealed class RailwayBuilder(ParkSubScene scene)
{
    const float TrackHeight = 5.35f;

    const float TrackZ = .9f;

    public GearPuzzle_Train Build()
    {
        var railway = scene.Add("Railway", new(0, TrackHeight, TrackZ)).Transform;
        scene.Add(GearToys.Track, parent: railway);
        foreach (float side in (float[])[-1, 1])
            scene.Add(GearToys.House, new(side * 7.25f, TrackHeight - .1f, TrackZ - .75f)).AddTapResponse(sound: "sfx_wood_knock");
        // The flag marks the position from which the train leaves by itself.
        var flag = scene.Add(Toy.Flag(Palette.Poppy, Palette.Milk, Palette.Poppy), new(4.2f, 0, .8f), scale: 1.05f, parent: railway);
        flag.Get<Animator>()?.Remove();
        flag.Add<GearsFlag>();
        return AddTrain(railway);
    }

    GearPuzzle_Train AddTrain(Transform railway)
    {
        var sceneObject = scene.Add("Train", parent: railway);
        sceneObject.AddTouchArea(new(3.4f, 1.5f, 1), new(0, .7f, 0));
        var (engine, wagon) = scene.AddCarriages(sceneObject.Transform, Palette.Ocean, size: .6f);
        return sceneObject.Add<GearPuzzle_Train>(train =>
        {
            train.stopPoint = scene.AddMarker("Stop", new(-2.6f, TrackHeight, TrackZ));
            train.endPoint = scene.AddMarker("Track end", new(2.8f, TrackHeight, TrackZ));
            train.wheelTransforms = [.. GetWheels(engine), .. GetWheels(wagon)];
            // In degrees per unit. Twice as fast as wheels of this size would roll.
            train.wheelSpeedMultiplier = 260;
            train.chimneyPivot = scene.AddChimney(engine).Add<GearPuzzle_Chimney>(static chimney =>
            {
                chimney.smokeParticleTime = AddPuffs(chimney.Transform);
                chimney.smokeParticleDistance = AddPuffs(chimney.Transform);
            });
            train.driverArmPivot = AddPassenger(Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), Joint.ArmRight);
            train.kidArmPivot = AddPassenger(Characters.Zuri, wagon, new(0, 1.1f, 0), Joint.ArmLeft, scale: 1);
            train.kidWaveTarget = new(0, 0, -130);
            train.driverWaveTarget = new(0, 0, 130);
        });
    }

    static IEnumerable<Transform> GetWheels(SceneObject carriage)
    {
        var body = carriage.Require<RiggedModelRenderer>();
        Joint[] wheels = [Joint.WheelFrontLeft, Joint.WheelFrontRight, Joint.WheelBackLeft, Joint.WheelBackRight];
        return wheels.Select(wheel => body[wheel]!);
    }

    static ParticleSystem AddPuffs(Transform chimney)
    {
        var smoke = ParticleEffect.Smoke.Instantiate(chimney, new(0, 1.3f, 0)).Require<ParticleSystem>();
        smoke.Size = (2.4f, 3.8f);
        smoke.Rate = 0;
        return smoke;
    }

    // Returns the joint of the arm with which the passenger waves.
    Transform AddPassenger(Appearance appearance, SceneObject parent, Vector3 position, Joint arm, float scale = .8f)
    {
        var person = scene.Add(Toy.Person(appearance), position, yaw: 90, scale, parent.Transform).DisableColliders();
        person.Get<Animator>()?.Remove();
        return person.Require<RiggedModelRenderer>()[arm]!;
    }
}
