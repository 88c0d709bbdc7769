namespace Toybox.Engine.Tests;

public sealed class JointTests
{
    public JointTests() => World.Start();

    static PhysicsBody CreateBody(Vector3 position, Vector3 size)
    {
        var sceneObject = new SceneObject(name: "Body", isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().Size = size;
        var body = sceneObject.Add<PhysicsBody>();
        sceneObject.IsActive = true;
        return body;
    }

    [Fact]
    public void Hinge_has_limits_and_a_motor()
    {
        var door = CreateBody(new(1, 1, 0), new(2, 2, .1f));
        door.UsesGravity = false;
        var hinge = door.Add<HingeJoint>(newHinge =>
        {
            newHinge.Anchor = new(-1, 0, 0);
            newHinge.Limits = (-90, 10);
        });
        World.Simulate(.1f);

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
        var seat = CreateBody(start, new(.5f, .1f, .5f));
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

    const float BeadDistance = .4f;

    /// <summary>Creates a chain of eight beads that hangs down from a kinematic body, which is the first element of the list.</summary>
    static List<PhysicsBody> CreateHangingChain()
    {
        var hand = CreateBody(new(0, 10, 0), new(.2f));
        hand.IsDynamic = false;
        List<PhysicsBody> bodies = [hand];
        for (int i = 1; i <= 8; i++)
        {
            var bead = CreateBody(new(i * BeadDistance, 10, 0), new(.3f));
            bead.Drag = .6f;
            bead.Add<DistanceJoint>().ConnectedBody = bodies[^1];
            bodies.Add(bead);
        }
        World.Simulate(6);
        return bodies;
    }

    [Fact]
    public void Chain_of_distance_joints_hangs_down_and_follows_its_first_body()
    {
        var bodies = CreateHangingChain();
        var hand = bodies[0].Transform;
        var lastBead = bodies[^1].Transform;
        for (int i = 1; i < bodies.Count; i++)
            Assert.Equal(BeadDistance, Vector3.Distance(bodies[i].Transform.Position, bodies[i - 1].Transform.Position), .04f);
        Assert.Equal(10 - 8 * BeadDistance, lastBead.Position.Y, .25f);

        for (int i = 0; i < 60; i++)
        {
            hand.Position += new Vector3(.05f, 0, 0);
            World.Step();
        }
        World.Simulate(12);
        Assert.Equal(3, lastBead.Position.X, .5f);
    }

    [Fact]
    public void Destroying_a_bead_splits_the_chain()
    {
        var bodies = CreateHangingChain();

        bodies[4].Object.Destroy();
        World.Simulate(2);

        Assert.True(bodies[3].Transform.Position.Y > 8);
        Assert.True(bodies[5].Transform.Position.Y < 0);
    }

    [Fact]
    public void Spring_has_its_frequency_and_comes_to_rest()
    {
        const float Frequency = 1;
        const float RestHeight = 6;
        const float RestLength = 3;
        var weight = CreateBody(new(0, RestHeight - 1, 0), new(.5f));
        weight.Drag = 0;
        weight.Mass = 3;
        weight.UsesGravity = false;
        weight.Add<SpringJoint>(spring =>
        {
            spring.ConnectedAnchor = new(0, RestHeight + RestLength, 0);
            spring.RestLength = RestLength;
            spring.Frequency = Frequency;
            spring.Damping = .1f;
        });
        var heights = new List<float>();

        for (int i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(weight.Transform.Position.Y);
        }
        int highestFrame = heights.IndexOf(heights.Max());
        Assert.Equal(.5f / Frequency / Time.FrameSeconds, highestFrame, 6f);
        Assert.InRange(heights.Max(), 6.4f, 7);

        World.Simulate(8);
        Assert.Equal(RestHeight, weight.Transform.Position.Y, .05f);
    }

    [Fact]
    public void Fixed_bodies_fall_as_one()
    {
        new SceneObject(name: "Floor").Add<BoxCollider>().Size = new(50, 2, 50);
        PhysicsBody first = CreateBody(new(0, 4, 0), new(1));
        PhysicsBody second = CreateBody(new(1.2f, 4, 0), new(1));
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
        var weight = CreateBody(new(3, 10, 0), new(3));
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
        var table = CreateBody(default, new(4, 1, 4));
        table.IsDynamic = false;
        var block = CreateBody(new(0, 2, 0), Vector3.One);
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
