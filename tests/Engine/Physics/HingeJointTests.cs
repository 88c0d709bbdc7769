namespace Toybox.Engine.Tests;

public sealed class HingeJointTests
{
    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Pushed_door_turns_around_its_hinge_up_to_the_limit()
    {
        var hinge = AddDoor();
        var door = hinge.Get<PhysicsBody>()!;

        door.AddImpulse(new(0, 0, 3), new(2, 1, 0));
        float minAngle = 0;
        for (int i = 0; i < 90; i++)
        {
            World.Step();
            minAngle = MathF.Min(minAngle, hinge.Angle);
            Assert.Equal(1, Vector3.Distance(door.Transform.Position, new(0, 1, 0)), .03f);
        }

        Assert.InRange(minAngle, -97, -80);
        Assert.Equal(door.Transform.EulerAngles.Y, (hinge.Angle + 360) % 360, 2f);
    }

    [Fact]
    public void Motor_turns_the_hinge_up_to_the_limit()
    {
        var hinge = AddDoor();

        hinge.MotorSpeed = 180;
        hinge.MaxMotorTorque = 40;
        World.Simulate(1.5f);

        Assert.Equal(10, hinge.Angle, 4f);
    }

    [Fact]
    public void Swing_keeps_its_length_and_falls_when_the_joint_is_disabled()
    {
        var pivot = new Vector3(0, 5, 0);
        var start = new Vector3(2, 3, 0);
        var seat = scene.AddBox(start, new(.5f, .1f, .5f));
        var hinge = seat.Add<HingeJoint>(newHinge =>
        {
            newHinge.Axis = Vector3.UnitZ;
            newHinge.Anchor = pivot - start;
        });

        float minX = 0;
        for (int i = 0; i < 240; i++)
        {
            World.Step();
            minX = MathF.Min(minX, seat.Transform.Position.X);
            Assert.Equal(Vector3.Distance(start, pivot), Vector3.Distance(seat.Transform.Position, pivot), .05f);
        }
        Assert.True(minX < -1.5f, $"{minX}");

        hinge.IsEnabled = false;
        World.Simulate(2);
        Assert.True(seat.Transform.Position.Y < -5);
    }

    // Adds a door with a hinge at x = 0 that turns from -90 to 10 degrees.
    HingeJoint AddDoor()
    {
        var door = scene.AddBox(new(1, 1, 0), new(2, 2, .1f));
        door.UsesGravity = false;
        var hinge = door.Add<HingeJoint>(newHinge =>
        {
            newHinge.Anchor = new(-1, 0, 0);
            newHinge.Limits = (-90, 10);
        });
        World.Simulate(.1f);
        return hinge;
    }
}
