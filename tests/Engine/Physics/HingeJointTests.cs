namespace Toybox.Engine.Tests;

public sealed class HingeJointTests
{
    const float MinDoorAngle = -90;
    const float MaxDoorAngle = 10;

    static readonly Vector3 swingPivot = new(0, 5, 0);
    static readonly Vector3 swingStart = new(2, 3, 0);

    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Pushed_door_turns_up_to_the_limit()
    {
        var hinge = AddDoor();
        PushDoor(hinge);

        float minAngle = SimulateAndRecord(90, () => hinge.Angle).Min();

        Assert.InRange(minAngle, MinDoorAngle - 7, MinDoorAngle + 10);
        Assert.Equal(hinge.Transform.EulerAngles.Y, (hinge.Angle + 360) % 360, 2f);
    }

    [Fact]
    public void Pushed_door_stays_at_its_hinge()
    {
        var hinge = AddDoor();
        var hingePosition = new Vector3(0, 1, 0);
        PushDoor(hinge);

        var distances = SimulateAndRecord(90, () => Vector3.Distance(hinge.Transform.Position, hingePosition));

        Assert.All(distances, static distance => Assert.Equal(1, distance, .03f));
    }

    [Fact]
    public void Motor_turns_the_hinge_up_to_the_limit()
    {
        var hinge = AddDoor();

        hinge.MotorSpeed = 180;
        hinge.MaxMotorTorque = 40;
        World.Simulate(1.5f);

        Assert.Equal(MaxDoorAngle, hinge.Angle, 4f);
    }

    [Fact]
    public void Swing_reaches_the_other_side()
    {
        var seat = AddSwing().Transform;

        float minX = SimulateAndRecord(240, () => seat.Position.X).Min();

        Assert.True(minX < -1.5f, $"{minX}");
    }

    [Fact]
    public void Swing_keeps_its_length()
    {
        var seat = AddSwing().Transform;

        var lengths = SimulateAndRecord(240, () => Vector3.Distance(seat.Position, swingPivot));

        Assert.All(lengths, static length => Assert.Equal(Vector3.Distance(swingStart, swingPivot), length, .05f));
    }

    [Fact]
    public void Swing_falls_when_its_joint_is_disabled()
    {
        var hinge = AddSwing();
        World.Simulate(4);

        hinge.IsEnabled = false;
        World.Simulate(2);

        Assert.True(hinge.Transform.Position.Y < -5);
    }

    /// <summary>Returns the value after each of the next frames.</summary>
    static List<float> SimulateAndRecord(int frames, Func<float> getValue)
    {
        var values = new List<float>();
        for (int i = 0; i < frames; i++)
        {
            World.Step();
            values.Add(getValue());
        }
        return values;
    }

    /// <summary>Adds a door with a width of 2 and a hinge at x = 0.</summary>
    HingeJoint AddDoor()
    {
        var door = scene.AddBox(new(1, 1, 0), new(2, 2, .1f));
        door.UsesGravity = false;
        var hinge = door.Add<HingeJoint>(static newHinge =>
        {
            newHinge.Anchor = new(-1, 0, 0);
            newHinge.Limits = (MinDoorAngle, MaxDoorAngle);
        });
        World.Simulate(.1f);
        return hinge;
    }

    /// <summary>Pushes a door at its free edge.</summary>
    static void PushDoor(HingeJoint hinge) => hinge.Get<PhysicsBody>()!.AddImpulse(new(0, 0, 3), new(2, 1, 0));

    HingeJoint AddSwing()
    {
        var seat = scene.AddBox(swingStart, new(.5f, .1f, .5f));
        return seat.Add<HingeJoint>(static newHinge =>
        {
            newHinge.Axis = Vector3.UnitZ;
            newHinge.Anchor = swingPivot - swingStart;
        });
    }
}
