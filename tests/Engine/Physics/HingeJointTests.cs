namespace Toybox.Engine.Tests;

/// <summary>Tests for the limits and the motor of hinge joints, with a door as an example.</summary>
public sealed class HingeJointTests
{
    const float MinAngle = -90;
    const float MaxAngle = 10;

    static readonly Vector3 hingePosition = new(0, 1, 0);

    readonly PhysicsBody door;
    readonly HingeJoint hinge;

    public HingeJointTests()
    {
        const float HalfWidth = 1;
        var scene = new PhysicsScene(hasFloor: false);
        door = scene.AddBox(hingePosition + new Vector3(HalfWidth, 0, 0), new(2 * HalfWidth, 2, .1f));
        door.UsesGravity = false;
        hinge = door.Add<HingeJoint>(static newHinge =>
        {
            newHinge.Anchor = new(-HalfWidth, 0, 0);
            newHinge.Limits = (MinAngle, MaxAngle);
        });
        World.Simulate(.1f);
    }

    [Fact]
    public void Pushed_door_turns_up_to_the_limit()
    {
        PushFreeEdge();

        float minAngle = FrameValues.Record(90, () => hinge.Angle).Min();

        Assert.InRange(minAngle, MinAngle - 7, MinAngle + 10);
        Assert.Equal(door.Transform.EulerAngles.Y, (hinge.Angle + 360) % 360, 2f);
    }

    [Fact]
    public void Pushed_door_stays_at_its_hinge()
    {
        PushFreeEdge();

        var distances = FrameValues.Record(90, () => Vector3.Distance(door.Transform.Position, hingePosition));

        Assert.All(distances, static distance => Assert.Equal(1, distance, .03f));
    }

    [Fact]
    public void Motor_turns_the_hinge_up_to_the_limit()
    {
        hinge.MotorSpeed = 180;
        hinge.MaxMotorTorque = 40;
        World.Simulate(1.5f);

        Assert.Equal(MaxAngle, hinge.Angle, 4f);
    }

    void PushFreeEdge() => door.AddImpulse(new(0, 0, 3), new(2, 1, 0));
}
