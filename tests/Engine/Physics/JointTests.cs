namespace Toybox.Engine.Tests;

public class JointTests
{
    public JointTests() => World.Start();

    static PhysicsBody CreateBody(Vector3 position, Vector3 size)
    {
        var sceneObject = new SceneObject("Thing", isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().Size = size;
        var body = sceneObject.Add<PhysicsBody>();
        sceneObject.IsActive = true;
        return body;
    }

    [Fact]
    public void A_door_turns_about_its_edge_as_far_as_it_may_and_its_motor_shuts_it()
    {
        var door = CreateBody(new(1, 1, 0), new(2, 2, .1f));
        door.UsesGravity = false;
        var hinge = door.Add<HingeJoint>(hinge => (hinge.Anchor, hinge.Limits) = (new(-1, 0, 0), (-90, 10)));
        World.Simulate(.1f);
        door.AddImpulse(new(0, 0, 3), new(2, 1, 0));
        float widest = 0;
        for (int i = 0; i < 90; i++)
        {
            World.Step();
            widest = MathF.Min(widest, hinge.Angle);
            Assert.Equal(1, Vector3.Distance(door.Transform.Position, new(0, 1, 0)), .03f);
        }
        Assert.InRange(widest, -97, -80);
        Assert.Equal(door.Transform.EulerAngles.Y, (hinge.Angle + 360) % 360, 2f);

        hinge.MotorSpeed = 180;
        hinge.MaxMotorTorque = 40;
        World.Simulate(1.5f);
        Assert.Equal(10, hinge.Angle, 4f);
    }

    [Fact]
    public void A_swing_goes_on_and_comes_loose_when_its_joint_is_switched_off()
    {
        var seat = CreateBody(new(2, 3, 0), new(.5f, .1f, .5f));
        var hinge = seat.Add<HingeJoint>(hinge => (hinge.Axis, hinge.Anchor) = (Vector3.UnitZ, new(-2, 2, 0)));
        float left = 0;
        float length = MathF.Sqrt(8);
        for (int i = 0; i < 240; i++)
        {
            World.Step();
            left = MathF.Min(left, seat.Transform.Position.X);
            Assert.Equal(length, Vector3.Distance(seat.Transform.Position, new(0, 5, 0)), .05f);
        }
        Assert.True(left < -1.5f, $"{left}");
        hinge.IsEnabled = false;
        World.Simulate(2);
        Assert.True(seat.Transform.Position.Y < -5);
    }

    [Fact]
    public void Beads_hang_on_their_string_and_follow_the_hand()
    {
        var hand = CreateBody(new(0, 10, 0), new(.2f));
        hand.IsDynamic = false;
        var beads = new List<PhysicsBody> { hand };
        for (int i = 1; i <= 8; i++)
        {
            var bead = CreateBody(new(i * .4f, 10, 0), new(.3f));
            bead.Drag = .6f;
            bead.Add<DistanceJoint>().ConnectedBody = beads[^1];
            beads.Add(bead);
        }
        World.Simulate(6);
        for (int i = 1; i < beads.Count; i++)
            Assert.Equal(.4f, Vector3.Distance(beads[i].Transform.Position, beads[i - 1].Transform.Position), .04f);
        Assert.Equal(10 - 3.2f, beads[^1].Transform.Position.Y, .25f);
        for (int i = 0; i < 60; i++)
        {
            hand.Transform.Position += new Vector3(.05f, 0, 0);
            World.Step();
        }
        World.Simulate(12);
        Assert.Equal(3, beads[^1].Transform.Position.X, .5f);

        // The string breaks where a bead goes.
        beads[4].Object.Destroy();
        World.Simulate(2);
        Assert.True(beads[3].Transform.Position.Y > 8 && beads[5].Transform.Position.Y < 0);
    }

    [Fact]
    public void A_spring_swings_at_its_pace_and_comes_to_rest()
    {
        var weight = CreateBody(new(0, 5, 0), new(.5f));
        weight.Drag = 0;
        weight.Mass = 3;
        weight.UsesGravity = false;
        weight.Add<SpringJoint>(spring =>
            (spring.ConnectedAnchor, spring.RestLength, spring.Frequency, spring.Damping) = (new(0, 9, 0), 3, 1, .1f));
        var heights = new List<float>();
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(weight.Transform.Position.Y);
        }
        Assert.InRange(heights.IndexOf(heights.Max()), 24, 36);
        Assert.InRange(heights.Max(), 6.4f, 7);
        World.Simulate(8);
        Assert.Equal(6, weight.Transform.Position.Y, .05f);
    }

    [Fact]
    public void What_is_fixed_falls_as_one()
    {
        var floor = new SceneObject("Floor").Add<BoxCollider>();
        floor.Size = new(50, 2, 50);
        PhysicsBody body = CreateBody(new(0, 4, 0), new(1));
        PhysicsBody two = CreateBody(new(1.2f, 4, 0), new(1));
        two.Add<FixedJoint>().ConnectedBody = body;
        body.AngularVelocity = new(0, 0, 200);
        World.Simulate(3);
        Assert.Equal(1.2f, Vector3.Distance(body.Transform.Position, two.Transform.Position), .05f);
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(body.Transform.Rotation, two.Transform.Rotation)), 1e-3f);
    }

    // A mass of 2 at the end of an arm of 3 pulls with 40 and bends with 120.
    [Theory]
    [InlineData(50, 150, false)]
    [InlineData(30, 150, true)]
    [InlineData(50, 90, true)]
    public void A_joint_breaks_under_more_than_it_can_hold(float force, float torque, bool breaks)
    {
        var weight = CreateBody(new(3, 10, 0), new(3));
        weight.Mass = 2;
        var joint = weight.Add<FixedJoint>(joint => joint.Anchor = new(-3, 0, 0));
        World.Simulate(.4f);
        int broke = 0;
        joint.Broke += () => broke++;
        joint.BreakForce = force;
        joint.BreakTorque = torque;
        World.Simulate(2);
        Assert.Equal(breaks ? 1 : 0, broke);
        Assert.Equal(breaks, weight.Transform.Position.Y < 5);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, -3)]
    public void Joined_bodies_pass_through_each_other_unless_they_are_to_collide(bool collides, float height)
    {
        var table = CreateBody(default, new(4, 1, 4));
        table.IsDynamic = false;
        var block = CreateBody(new(0, 2, 0), Vector3.One);
        var rope = block.Add<DistanceJoint>(rope => (rope.MinDistance, rope.MaxDistance) = (0, 3));
        rope.ConnectedBody = table;
        rope.CollidesWithConnected = collides;
        World.Simulate(3);
        Assert.Equal(height, block.Transform.Position.Y, .1f);
    }
}
