using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.SchoolDays;

/// <summary>Builds the school bus with its seats, its wheels and a rainbow trail.</summary>
static class BusParts
{
    static readonly AnimatorController busController = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("School bus", While("isDragged", Clip.Loop("Changing lanes", seconds: 1, Sway))) with { Floats = ["dragDirection"] };

    /// <summary>Adds the school bus to the near lane.</summary>
    /// <param name="ground">Tile of the scrolling road, whose movement drives the wheel rotation.</param>
    public static Bus AddBus(this SubScene scene, Transform ground)
    {
        var root = scene.Add("Bus", new(0, 0, BusStreet.NearLaneZ));
        var toy = scene.Add(Toy.SchoolBus(), yaw: 94, scale: 1.12f, parent: root.Transform);
        toy.Require<Animator>().Controller = busController;
        var bus = root.Add<Bus>();
        bus.animator = toy.Require<Animator>();
        bus.SetBounds(0, 0, BusStreet.NearLaneZ, BusStreet.FarLaneZ);
        AddSeats(bus, toy);
        AddRainbow(bus);
        AddWheels(bus, toy, ground);
        return bus;
    }

    static void AddSeats(Bus bus, SceneObject toy)
    {
        var seats = toy.AddAttachPoints();
        bus.driverSeat = seats[0];
        bus.passengerSeats = seats[1..4];
        // The passengers are turned towards the windows.
        foreach (var seat in bus.passengerSeats) seat.Transform.Rotate(y: 48);
    }

    static void AddRainbow(Bus bus)
    {
        bus.boostEffect = bus.Object.AddChild("Rainbow", new(-2.4f, 1.1f, .2f)).Add<RainbowTrail>();
        bus.boostEffect.length = 6;
        bus.boostEffect.width = 1.1f;
    }

    static void AddWheels(Bus bus, SceneObject toy, Transform ground)
    {
        bus.wheels = bus.Add<SpinningWheels>();
        bus.wheels.relativeTransform = ground;
        bus.wheels.vehicleForwardOrientation = -Vector3.UnitX;
        Joint[] wheelJoints = [Joint.WheelFrontRight, Joint.WheelFrontLeft, Joint.WheelBackRight, Joint.WheelBackLeft];
        bus.wheels.wheelTransforms = [.. wheelJoints.Select(joint => toy.GetOrAddJointHandle(joint))];
    }

    static void Sway(Pose pose, float t)
    {
        float sway = SineWave(t, 2);
        pose.Rotate(Joint.Body, z: 2.4f * sway);
        pose.Move(Joint.Body, y: .05f * MathF.Abs(sway));
    }
}
