namespace Toybox.Engine.Tests;

public sealed class JointTests
{
    const float LeverLength = 3;
    const float WeightHeight = 10;
    const float WeightMass = 2;
    const float WeightForce = WeightMass * 20;
    const float WeightTorque = WeightForce * LeverLength;
    const float RopeLength = 3;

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

    [Theory]
    [InlineData(WeightForce - 10, WeightTorque + 30)]
    [InlineData(WeightForce + 10, WeightTorque - 30)]
    public void Joint_breaks_above_its_maximum_force_or_torque(float maxForce, float maxTorque)
    {
        var joint = AddLeverWithWeight();
        int breakEvents = 0;
        joint.Broke += () => breakEvents++;

        joint.BreakForce = maxForce;
        joint.BreakTorque = maxTorque;
        World.Simulate(2);

        Assert.Equal(1, breakEvents);
        Assert.True(joint.Transform.Position.Y < WeightHeight / 2);
    }

    [Fact]
    public void Joint_holds_up_to_its_maximum_force_and_torque()
    {
        var joint = AddLeverWithWeight();
        int breakEvents = 0;
        joint.Broke += () => breakEvents++;

        joint.BreakForce = WeightForce + 10;
        joint.BreakTorque = WeightTorque + 30;
        World.Simulate(2);

        Assert.Equal(0, breakEvents);
        Assert.True(joint.Transform.Position.Y > WeightHeight / 2);
    }

    [Fact]
    public void Connected_bodies_can_collide()
    {
        var block = AddBlockTiedToTable(collides: true);
        World.Simulate(3);
        Assert.Equal(1, block.Transform.Position.Y, .1f);
    }

    [Fact]
    public void Connected_bodies_can_pass_through_each_other()
    {
        var block = AddBlockTiedToTable(collides: false);
        World.Simulate(3);
        Assert.Equal(-RopeLength, block.Transform.Position.Y, .1f);
    }

    // Adds a weight at the end of a horizontal lever, and waits until it has settled.
    FixedJoint AddLeverWithWeight()
    {
        var weight = scene.AddBox(new(LeverLength, WeightHeight, 0), new(3));
        weight.Mass = WeightMass;
        var joint = weight.Add<FixedJoint>(static joint => joint.Anchor = new(-LeverLength, 0, 0));
        World.Simulate(.4f);
        return joint;
    }

    // Adds a block above a table at the origin, connected to it by a rope.
    PhysicsBody AddBlockTiedToTable(bool collides)
    {
        var table = scene.AddBox(default, new(4, 1, 4));
        table.IsDynamic = false;
        var block = scene.AddBox(new(0, 2, 0), Vector3.One);
        var rope = block.Add<DistanceJoint>(static rope =>
        {
            rope.MinDistance = 0;
            rope.MaxDistance = RopeLength;
        });
        rope.ConnectedBody = table;
        rope.CollidesWithConnected = collides;
        return block;
    }
}
