namespace Toybox.Engine.Tests;

public sealed class PhysicsBodyTests
{
    public PhysicsBodyTests()
    {
        World.Start();
        var floor = new SceneObject(name: "Floor").Add<BoxCollider>();
        floor.Size = new(100, 2, 100);
        floor.Transform.Position = new(0, -1, 0);
    }

    static PhysicsBody AddBlock(Vector3 position, Action<PhysicsBody>? configure = null)
    {
        var sceneObject = new SceneObject(name: "Block", isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>();
        var body = sceneObject.Add(configure);
        sceneObject.IsActive = true;
        return body;
    }

    static PhysicsBody AddWeightlessBlock(Vector3 position) => AddBlock(position, static body =>
    {
        body.UsesGravity = false;
        body.Drag = 0;
        body.AngularDrag = 0;
    });

    [Fact]
    public void Dynamic_body_falls_and_sleeps_but_a_kinematic_one_stays()
    {
        var dynamic = AddBlock(new(0, 3, 0));
        var kinematic = AddBlock(new(5, 3, 0), static body => body.IsDynamic = false);
        var floating = AddBlock(new(9, 3, 0), static body => body.UsesGravity = false);
        World.Simulate(4);
        Assert.Equal(.5f, dynamic.Transform.Position.Y, .02f);
        Assert.True(dynamic.IsAsleep);
        Assert.Equal(new Vector3(5, 3, 0), kinematic.Transform.Position);
        Assert.Equal(new Vector3(9, 3, 0), floating.Transform.Position);

        kinematic.IsDynamic = true;
        dynamic.IsDynamic = false;
        dynamic.Transform.Position = new(0, 8, 0);
        World.Simulate(3);
        Assert.Equal(.5f, kinematic.Transform.Position.Y, .02f);
        Assert.Equal(new Vector3(0, 8, 0), dynamic.Transform.Position);
    }

    [Fact]
    public void Setting_the_position_of_a_dynamic_body_resets_its_velocity()
    {
        const float Gravity = 20;
        const float FallSeconds = .5f;
        var body = AddBlock(new(0, 30, 0));
        World.Simulate(1);
        Assert.True(body.Velocity.Y < -8);

        for (int i = 0; i < 30; i++)
        {
            var position = new Vector3(i * .1f, 10, 0);
            body.Transform.Position = position;
            World.Step();
            Assert.Equal(position, body.Transform.Position);
        }
        Assert.Equal(0, body.Velocity.Y, .45f);

        World.Simulate(FallSeconds);
        Assert.Equal(10 - .5f * Gravity * FallSeconds * FallSeconds, body.Transform.Position.Y, .3f);
    }

    [Fact]
    public void Velocity_can_be_set_after_the_position()
    {
        var body = AddBlock(new(0, 30, 0));
        World.Simulate(1);

        body.Transform.Position = new(0, 5, 0);
        body.Velocity = new(3, 6, 0);
        World.Simulate(.1f);

        Assert.Equal(.3f, body.Transform.Position.X, .07f);
        Assert.True(body.Transform.Position.Y > 5.3f);
    }

    [Fact]
    public void Flying_body_moves_at_constant_speed_in_every_frame()
    {
        var body = AddWeightlessBlock(new(0, 20, 0));
        body.Velocity = new(6, 0, 0);
        World.Simulate(.2f);

        for (int i = 0; i < 60; i++)
        {
            float previousX = body.Transform.Position.X;
            World.Step();
            Assert.Equal(.1f, body.Transform.Position.X - previousX, .001f);
        }
    }

    [Fact]
    public void Changing_scale_or_parent_does_not_stop_a_falling_body()
    {
        var cart = new SceneObject(name: "Cart").Transform;
        cart.Position = new(3, 0, 0);
        var body = AddBlock(new(0, 40, 0));

        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            body.Transform.LocalScale = new(1 + i % 3 * .2f);
            if (i == 10) body.Transform.Parent = cart;
            World.Step();
        }

        Assert.True(body.Velocity.Y < -9);
    }

    [Fact]
    public void Velocity_of_a_kinematic_body_applies_when_it_becomes_dynamic()
    {
        var body = AddBlock(new(0, 20, 0), body => body.IsDynamic = false);
        World.Simulate(.2f);
        body.Velocity = new(4, 0, 0);
        World.Simulate(.2f);
        Assert.Equal(0, body.Transform.Position.X);

        body.IsDynamic = true;
        World.Simulate(1);
        Assert.Equal(4, body.Transform.Position.X, .4f);

        body.IsDynamic = false;
        Assert.Equal(default, body.Velocity);
    }

    [Fact]
    public void Released_body_falls_however_long_it_was_held()
    {
        var sleepingNeighbour = AddBlock(new(9, 30, 0), static body => body.UsesGravity = false);
        for (int framesAtRest = 50; framesAtRest < 75; framesAtRest++)
        {
            var body = AddBlock(new(0, 5, 0), static body => body.IsDynamic = false);
            Drag(body);
            for (int i = 0; i < framesAtRest; i++) World.Step();

            body.IsDynamic = true;
            World.Simulate(.3f);

            Assert.True(body.Transform.Position.Y < 4.8f);
            body.Object.Destroy();
        }
        Assert.True(sleepingNeighbour.IsAsleep);

        static void Drag(PhysicsBody body)
        {
            for (int i = 0; i < 10; i++)
            {
                body.Transform.Position += new Vector3(.1f, 0, 0);
                World.Step();
            }
        }
    }

    [Fact]
    public void Frozen_axes_do_not_change_in_a_collision()
    {
        const float UpperZ = .4f;
        var lower = AddBlock(new(0, .6f, 0), static body => body.FrozenAxes = Axes.OutOfPlane);
        var upper = AddBlock(new(.3f, 4, UpperZ), static body => body.FrozenAxes = Axes.OutOfPlane);

        upper.AngularVelocity = new(300, 300, 0);
        World.Simulate(2);

        AssertStaysInPlane(lower.Transform, 0);
        AssertStaysInPlane(upper.Transform, UpperZ);

        static void AssertStaysInPlane(Transform body, float z)
        {
            Assert.Equal(z, body.Position.Z, 1e-4f);
            Assert.Equal(0, body.Forward.X, 1e-3f);
            Assert.Equal(0, body.Forward.Y, 1e-3f);
        }
    }

    [Fact]
    public void Pushing_a_body_along_its_frozen_axis_does_not_throw_it_away()
    {
        var ball = new SceneObject(name: "Ball");
        ball.Transform.Position = new(0, .5f, 0);
        ball.Add<SphereCollider>();
        var body = ball.Add<PhysicsBody>(body => body.FrozenAxes = Axes.MoveZ);
        var hand = new SceneObject(name: "Hand").Transform;
        hand.Add<BoxCollider>();
        for (int i = 0; i < 200; i++)
        {
            var offset = new Vector3(.002f * (i % 7), .003f * (i % 5), .9f - i % 40 * .02f);
            hand.Position = ball.Transform.Position + offset;
            World.Step();
            Assert.True(body.Velocity.Length() < 20, $"{i}: {body.Velocity}");
        }
    }

    [Fact]
    public void Child_colliders_determine_the_centre_of_mass()
    {
        // The sign stands because its foot is heavy, which lowers the centre of mass.
        var sign = new SceneObject(name: "Sign", isActive: false);
        sign.Transform.Position = new(0, .05f, 0);
        sign.Transform.LocalScale = new(2);
        sign.AddChild("Foot", new(0, .25f, 0)).Add<BoxCollider>().Size = new(1, .5f, 1);
        sign.AddChild("Pole", new(0, 1, 0)).Add<BoxCollider>().Size = new(.1f, 1, .1f);
        var body = sign.Add<PhysicsBody>();
        sign.IsActive = true;
        World.Simulate(2);
        Assert.Equal(0, body.Transform.Position.Y, .02f);
        Assert.True(body.Transform.Up.Y > .999f);

        // Without the foot, the sign falls over.
        sign.Find("Foot")!.IsActive = false;
        World.Simulate(.1f);
        body.AddImpulse(new(.5f, 0, 0), body.Transform.Position + new Vector3(0, 3, 0));
        World.Simulate(3);
        Assert.True(body.Transform.Up.Y < .3f, $"{body.Transform.Up}");
    }

    [Fact]
    public void Impulse_on_a_new_body_considers_its_mass_and_colliders()
    {
        var existing = AddHeavyBlock(0);
        World.Simulate(.1f);
        var added = AddHeavyBlock(5);

        AddImpulse(existing);
        AddImpulse(added);
        Assert.Equal(2, added.Velocity.Z, .001f);
        Assert.Equal(existing.AngularVelocity.X, added.AngularVelocity.X, .1f);

        World.Simulate(.1f);
        Assert.Equal(existing.Transform.Position.Z, added.Transform.Position.Z, .001f);

        static PhysicsBody AddHeavyBlock(float x) => AddBlock(new(x, 5, 0), static body =>
        {
            body.Mass = 3;
            body.UsesGravity = false;
        });

        static void AddImpulse(PhysicsBody body) => body.AddImpulse(new(0, 0, 6), body.Transform.Position + new Vector3(0, .1f, 0));
    }

    /// <summary>Adds a dynamic body with a collider of the given type.</summary>
    static PhysicsBody AddBody<T>(Vector3 position, Action<Collider>? configure = null) where T : Collider, new()
    {
        var sceneObject = new SceneObject(name: "Body", isActive: false);
        sceneObject.Transform.Position = position;
        var collider = sceneObject.Add<T>();
        configure?.Invoke(collider);
        sceneObject.IsActive = true;
        return sceneObject.Add<PhysicsBody>();
    }

    [Fact]
    public void Ball_bounces_as_high_as_its_restitution_allows()
    {
        var bouncyBall = AddBody<SphereCollider>(new(0, 5, 0), static ball => ball.Bounciness = .9f);
        var dullBall = AddBody<SphereCollider>(new(5, 5, 0));
        float maxBouncyHeight = 0;
        float maxDullHeight = 0;
        World.Simulate(1.1f);

        for (int i = 0; i < 60; i++)
        {
            World.Step();
            maxBouncyHeight = MathF.Max(maxBouncyHeight, bouncyBall.Transform.Position.Y);
            maxDullHeight = MathF.Max(maxDullHeight, dullBall.Transform.Position.Y);
        }

        Assert.True(maxBouncyHeight > 3, $"{maxBouncyHeight}");
        Assert.True(maxDullHeight < .7f, $"{maxDullHeight}");
    }

    [Fact]
    public void Friction_stops_a_sliding_block()
    {
        Scenes.FindObject("Floor")!.Get<Collider>()!.Friction = 0;
        var ice = AddBody<BoxCollider>(new(0, .5f, 5), static box => box.Friction = 0);
        var rubber = AddBody<BoxCollider>(new(0, .5f, 9), static box => box.Friction = 1);

        ice.Velocity = new(5, 0, 0);
        rubber.Velocity = new(5, 0, 0);
        World.Simulate(1.5f);

        Assert.True(ice.Transform.Position.X > 6);
        Assert.True(rubber.Transform.Position.X < 4);
    }

    [Fact]
    public void Kinematic_body_carries_a_dynamic_one()
    {
        var lift = AddBlock(new(0, .5f, 0), body => body.IsDynamic = false);
        lift.Transform.LocalScale = new(3, 1, 3);
        var rider = AddBlock(new(0, 1.5f, 0));

        World.Simulate(.5f);
        for (int i = 0; i < 120; i++)
        {
            lift.Transform.Position += new Vector3(0, .02f, 0);
            World.Step();
        }

        Assert.Equal(lift.Transform.Position.Y + 1, rider.Transform.Position.Y, .08f);
    }

    [Fact]
    public void Removed_body_leaves_a_static_collider()
    {
        var body = AddBlock(new(0, 4, 0));
        World.Simulate(.2f);
        body.Remove();
        World.Simulate(1);
        float height = body.Transform.Position.Y;
        Assert.True(height > 3);

        var blockOnTop = AddBlock(new(0, height + 2, 0));
        World.Simulate(2);
        Assert.Equal(height + 1, blockOnTop.Transform.Position.Y, .03f);

        body.Object.Destroy();
        World.Simulate(2);
        Assert.Equal(.5f, blockOnTop.Transform.Position.Y, .03f);
    }

    [Fact]
    public void Copied_body_is_independent()
    {
        var original = AddBlock(new(0, 6, 0));
        World.Simulate(.3f);
        var copy = original.Object.Copy(position: new(4, 6, 0)).Get<PhysicsBody>()!;
        original.IsDynamic = false;
        World.Simulate(3);

        Assert.True(original.Transform.Position.Y > 5);
        Assert.Equal(.5f, copy.Transform.Position.Y, .02f);
    }

    [Fact]
    public void Simulation_is_deterministic()
    {
        Assert.Equal(Simulate(), Simulate());

        static List<Vector3> Simulate()
        {
            World.Start(seed: 3);
            new SceneObject(name: "Floor").Add<BoxCollider>().Size = new(40, 2, 40);
            var bodies = new List<PhysicsBody>();
            for (int i = 0; i < 60; i++) bodies.Add(AddBlock(new(i % 4 * .9f, 2 + i / 4 * 1.1f, i % 3 * .3f)));
            World.Simulate(.8f);

            bodies[3].Object.Destroy();
            World.Simulate(.5f);

            bodies[9].IsDynamic = false;
            World.Simulate(.2f);

            bodies[9].Transform.Position += Vector3.UnitY * .3f;
            World.Simulate(.5f);

            bodies[9].IsDynamic = true;
            World.Simulate(1.3f);
            return [.. bodies.Select(static body => body.Transform.Position)];
        }
    }

    [Fact]
    public void Constant_force_wakes_a_body()
    {
        var body = AddWeightlessBlock(new(0, 20, 0));
        body.Mass = 2;
        World.Simulate(3);
        Assert.True(body.IsAsleep);

        body.Force = new(10, 0, 0);
        World.Simulate(1);
        body.Force = default;
        World.Simulate(.5f);

        Assert.Equal(5, body.Velocity.X, .15f);
    }

    [Fact]
    public void Added_force_lasts_one_physics_step()
    {
        var body = AddWeightlessBlock(new(0, 20, 0));
        body.Mass = 2;

        body.AddForce(new(0, 100, 0));
        World.Simulate(.5f);

        Assert.Equal(1, body.Velocity.Y, .01f);
    }

    [Fact]
    public void Torque_accelerates_a_body_up_to_its_maximum_angular_velocity()
    {
        var body = AddWeightlessBlock(new(0, 20, 0));
        body.Mass = 2;
        body.MaxAngularVelocity = 400;

        body.Torque = new(0, 0, 1);
        World.Simulate(1);
        Assert.Equal(172, body.AngularVelocity.Z, 8f);

        World.Simulate(4);
        Assert.Equal(400, body.AngularVelocity.Z, 5f);
    }
}
