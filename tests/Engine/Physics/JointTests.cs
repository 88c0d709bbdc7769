namespace Toybox.Engine.Tests;

public sealed class JointTests
{
    readonly PhysicsScene scene = new(hasFloor: false);

    [Fact]
    public void Fixed_bodies_fall_as_one()
    {
        new SceneObject(name: "Floor").Add<BoxCollider>().Size = new(50, 2, 50);
        PhysicsBody first = scene.AddBox(new(0, 4, 0), new(1));
        PhysicsBody second = scene.AddBox(new(1.2f, 4, 0), new(1));
        second.Add<FixedJoint>().ConnectedBody = first;

        first.AngularVelocity = new(0, 0, 200);
        World.Simulate(3);

        Assert.Equal(1.2f, Vector3.Distance(first.Transform.Position, second.Transform.Position), .05f);
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(first.Transform.Rotation, second.Transform.Rotation)), 1e-3f);
    }

    // A mass of 2 at the end of a lever of 3 units exerts a force of 40 and a torque of 120.
    [Theory]
    [InlineData(50, 150, false)]
    [InlineData(30, 150, true)]
    [InlineData(50, 90, true)]
    public void Joint_breaks_above_its_maximum_force_or_torque(float maxForce, float maxTorque, bool breaks)
    {
        var weight = scene.AddBox(new(3, 10, 0), new(3));
        weight.Mass = 2;
        var joint = weight.Add<FixedJoint>(newJoint => newJoint.Anchor = new(-3, 0, 0));
        int breakEvents = 0;
        joint.Broke += () => breakEvents++;
        World.Simulate(.4f);

        joint.BreakForce = maxForce;
        joint.BreakTorque = maxTorque;
        World.Simulate(2);

        Assert.Equal(breaks ? 1 : 0, breakEvents);
        Assert.Equal(breaks, weight.Transform.Position.Y < 5);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, -3)]
    public void Connected_bodies_collide_only_if_requested(bool collides, float height)
    {
        var table = scene.AddBox(default, new(4, 1, 4));
        table.IsDynamic = false;
        var block = scene.AddBox(new(0, 2, 0), Vector3.One);
        var rope = block.Add<DistanceJoint>(newRope =>
        {
            newRope.MinDistance = 0;
            newRope.MaxDistance = 3;
        });
        rope.ConnectedBody = table;
        rope.CollidesWithConnected = collides;

        World.Simulate(3);

        Assert.Equal(height, block.Transform.Position.Y, .1f);
    }
}
