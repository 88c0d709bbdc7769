namespace Mobbi.SpaceExplorers;

/// <summary>Six-wheeled rover with a satellite dish, a fuel gauge and a peg for the flag.</summary>
static class RoverPrefab
{
    /// <summary>World-space z coordinate of the lane that the rover drives along.</summary>
    const float LaneZ = .8f;

    /// <summary>Adds the rover to the planet.</summary>
    public static PlanetRover AddTo(SubScene scene, PlanetMissionController game)
    {
        var root = scene.Add("Rover");
        var leaningPart = root.AddChild("Lean");
        var body = scene.Add(Toy.Rover(), yaw: 90, scale: .86f, parent: leaningPart.Transform);
        body.DisableColliders();
        // Crystal samples cover the seats, because no figure can ride on the rover.
        foreach (var seat in body.AddAttachPoints()) seat.Object.AddChild("Sample", default, scale: .6f).WithModel(SurfaceModels.Crystals);
        var rover = root.AddExplorer<PlanetRover>(game, LaneZ, touchSize: new(5.4f, 3.6f, 3), touchHeight: 1.7f);
        rover.meshGroup = leaningPart.Transform;
        rover.satellitePivot = body.GetOrAddJointHandle(Joint.Turret);
        rover.flagSnapPeg = leaningPart.AddChild("Flag peg", new(-1.9f, 1.3f, -1.15f)).Add<BaseSnapPeg>();
        rover.fuelGauge = scene.Add<FuelGauge>();
        rover.fuelGauge.lowThreshold = .05f;
        rover.drivingSurfaceDust =
            scene.Add(PlanetDust.CreatePuff(0), new(-1.6f, .1f, -.4f), parent: root.Transform).Require<ParticleSystem>();
        rover.drivingSurfaceDust.Loops = true;
        rover.drivingSurfaceDust.PlaysOnStart = true;

        var dish = leaningPart.AddChild("Dish", new(-1.2f, 4, 0));
        dish.AddTouchArea(new(1.7f, 1.9f, 1.7f));
        dish.Add<SatelliteSpinning>().rover = rover;
        AddWheels(body);
        return rover;
    }

    static void AddWheels(SceneObject body)
    {
        Joint[] wheelJoints =
        [
            Joint.WheelFrontRight, Joint.WheelFrontLeft,
            Joint.WheelMiddleRight, Joint.WheelMiddleLeft,
            Joint.WheelBackRight, Joint.WheelBackLeft,
        ];
        body.Add<SpinningWheels>(wheels =>
        {
            wheels.wheelTransforms = [.. wheelJoints.Select(body.GetOrAddJointHandle)];
            wheels.wheelRadius = .27f;
        });
    }
}
