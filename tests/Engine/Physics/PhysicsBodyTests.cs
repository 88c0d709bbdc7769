namespace Toybox.Engine.Tests;

public class PhysicsBodyTests
{
    public PhysicsBodyTests()
    {
        World.Start();
        var floor = new SceneObject("Floor").Add<BoxCollider>();
        floor.Size = new(100, 2, 100);
        floor.Transform.Position = new(0, -1, 0);
    }

    static PhysicsBody Drop(Vector3 position, Action<PhysicsBody>? set = null)
    {
        var sceneObject = new SceneObject("Block", isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>();
        var body = sceneObject.Add(set);
        sceneObject.IsActive = true;
        return body;
    }

    [Fact]
    public void A_free_body_falls_lands_and_sleeps_and_a_held_one_stays()
    {
        var free = Drop(new(0, 3, 0));
        var held = Drop(new(5, 3, 0), body => body.IsDynamic = false);
        var floating = Drop(new(9, 3, 0), body => body.UsesGravity = false);
        World.Simulate(4);
        Assert.Equal(.5f, free.Transform.Position.Y, .02f);
        Assert.True(free.IsAsleep);
        Assert.Equal(new Vector3(5, 3, 0), held.Transform.Position);
        Assert.Equal(new Vector3(9, 3, 0), floating.Transform.Position);

        held.IsDynamic = true;
        free.IsDynamic = false;
        free.Transform.Position = new(0, 8, 0);
        World.Simulate(3);
        Assert.Equal(.5f, held.Transform.Position.Y, .02f);
        Assert.Equal(new Vector3(0, 8, 0), free.Transform.Position);
    }

    [Fact]
    public void Where_code_puts_a_free_body_it_stays_and_falls_on_from_rest()
    {
        var body = Drop(new(0, 30, 0));
        World.Simulate(1);
        Assert.True(body.Velocity.Y < -8);

        // Carried by code for half a second, as a flying brick is.
        for (int i = 0; i < 30; i++)
        {
            var position = new Vector3(i * .1f, 10, 0);
            body.Transform.Position = position;
            World.Step();
            Assert.Equal(position, body.Transform.Position);
        }
        Assert.Equal(0, body.Velocity.Y, .45f);
        World.Simulate(.5f);
        Assert.Equal(10 - .5f * 20 * .25f, body.Transform.Position.Y, .3f);

        body.Transform.Position = new(0, 5, 0);
        body.Velocity = new(3, 6, 0);
        World.Simulate(.1f);
        Assert.Equal(.3f, body.Transform.Position.X, .07f);
        Assert.True(body.Transform.Position.Y > 5.3f);
    }

    [Fact]
    public void A_flying_body_moves_in_every_frame()
    {
        var body = Drop(new(0, 20, 0), body => (body.UsesGravity, body.Drag, body.Velocity) = (false, 0, new(6, 0, 0)));
        World.Simulate(.2f);
        for (int i = 0; i < 60; i++)
        {
            float before = body.Transform.Position.X;
            World.Step();
            Assert.Equal(.1f, body.Transform.Position.X - before, .001f);
        }
    }

    [Fact]
    public void Scaling_a_falling_body_or_hanging_it_elsewhere_does_not_stop_it()
    {
        var cart = new SceneObject("Cart").Transform;
        cart.Position = new(3, 0, 0);
        var body = Drop(new(0, 40, 0));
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
    public void Velocity_given_while_held_counts_from_the_release()
    {
        var body = Drop(new(0, 20, 0), body => body.IsDynamic = false);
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
    public void What_is_let_go_at_rest_falls_however_long_it_was_held_still()
    {
        Drop(new(9, 30, 0), body => body.UsesGravity = false);
        for (int frames = 50; frames < 75; frames++)
        {
            var body = Drop(new(0, 5, 0), body => body.IsDynamic = false);
            for (int i = 0; i < 10; i++)
            {
                body.Transform.Position += new Vector3(.1f, 0, 0);
                World.Step();
            }
            for (int i = 0; i < frames; i++) World.Step();
            body.IsDynamic = true;
            World.Simulate(.3f);
            Assert.True(body.Transform.Position.Y < 4.8f);
            body.Object.Destroy();
        }
    }

    [Fact]
    public void Frozen_axes_hold_whatever_happens()
    {
        var lower = Drop(new(0, .6f, 0), body => body.FrozenAxes = Axes.OutOfPlane);
        var upper = Drop(new(.3f, 4, .4f), body => body.FrozenAxes = Axes.OutOfPlane);
        upper.AngularVelocity = new(300, 300, 0);
        World.Simulate(2);
        foreach (var body in new[] { lower, upper })
        {
            Assert.Equal(body == lower ? 0 : .4f, body.Transform.Position.Z, 1e-4f);
            Assert.Equal(0, MathF.Abs(body.Transform.Forward.X) + MathF.Abs(body.Transform.Forward.Y), 1e-3f);
        }
    }

    [Fact]
    public void Whoever_cannot_give_way_is_not_thrown_about()
    {
        var ball = new SceneObject("Ball");
        ball.Transform.Position = new(0, .5f, 0);
        ball.Add<SphereCollider>();
        var body = ball.Add<PhysicsBody>(body => body.FrozenAxes = Axes.MoveZ);
        var hand = new SceneObject("Hand").Transform;
        hand.Add<BoxCollider>();
        for (int i = 0; i < 200; i++)
        {
            hand.Position = ball.Transform.Position + new Vector3(.002f * (i % 7), .003f * (i % 5), .9f - i % 40 * .02f);
            World.Step();
            Assert.True(body.Velocity.Length() < 20, $"{i}: {body.Velocity}");
        }
    }

    [Fact]
    public void Colliders_below_a_body_carry_it_and_its_weight_sits_among_them()
    {
        // A sign whose origin is at its foot: light and wide below, so it stands.
        var sign = new SceneObject("Sign", isActive: false);
        sign.Transform.Position = new(0, .05f, 0);
        sign.Transform.LocalScale = new(2);
        sign.AddChild("Foot", new(0, .25f, 0)).Add<BoxCollider>().Size = new(1, .5f, 1);
        sign.AddChild("Pole", new(0, 1, 0)).Add<BoxCollider>().Size = new(.1f, 1, .1f);
        var body = sign.Add<PhysicsBody>();
        sign.IsActive = true;
        World.Simulate(2);
        Assert.Equal(0, body.Transform.Position.Y, .02f);
        Assert.True(body.Transform.Up.Y > .999f);

        // Without its foot it falls over.
        sign.Find("Foot")!.IsActive = false;
        World.Simulate(.1f);
        body.AddImpulse(new(.5f, 0, 0), body.Transform.Position + new Vector3(0, 3, 0));
        World.Simulate(3);
        Assert.True(body.Transform.Up.Y < .3f, $"{body.Transform.Up}");
    }

    [Fact]
    public void A_push_reckons_with_the_mass_and_colliders_that_no_step_has_seen_yet()
    {
        PhysicsBody Heavy(float x) => Drop(new(x, 5, 0), static body =>
        {
            body.Mass = 3;
            body.UsesGravity = false;
        });
        var known = Heavy(0);
        World.Simulate(.1f);
        var fresh = Heavy(5);

        foreach (var body in new[] { known, fresh }) body.AddImpulse(new(0, 0, 6), body.Transform.Position + new Vector3(0, .1f, 0));

        Assert.Equal(2, fresh.Velocity.Z, .001f);
        Assert.Equal(known.AngularVelocity.X, fresh.AngularVelocity.X, .1f);
        World.Simulate(.1f);
        Assert.Equal(known.Transform.Position.Z, fresh.Transform.Position.Z, .001f);
    }

    [Fact]
    public void A_bouncy_ball_comes_back_and_a_slippery_block_slides_on()
    {
        PhysicsBody Make<T>(Vector3 position, Action<Collider> set) where T : Collider, new()
        {
            var sceneObject = new SceneObject("Thing", isActive: false);
            sceneObject.Transform.Position = position;
            set(sceneObject.Add<T>());
            sceneObject.IsActive = true;
            return sceneObject.Add<PhysicsBody>();
        }
        var bouncy = Make<SphereCollider>(new(0, 5, 0), ball => ball.Bounciness = .9f);
        var dull = Make<SphereCollider>(new(5, 5, 0), _ => { });
        float max = 0, dullest = 0;
        World.Simulate(1.1f);
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            max = MathF.Max(max, bouncy.Transform.Position.Y);
            dullest = MathF.Max(dullest, dull.Transform.Position.Y);
        }
        Assert.True(max > 3 && dullest < .7f, $"{max} {dullest}");

        Scenes.FindObject("Floor")!.Get<Collider>()!.Friction = 0;
        var ice = Make<BoxCollider>(new(0, .5f, 5), box => box.Friction = 0);
        var rubber = Make<BoxCollider>(new(0, .5f, 9), box => box.Friction = 1);
        ice.Velocity = rubber.Velocity = new(5, 0, 0);
        World.Simulate(1.5f);
        Assert.True(ice.Transform.Position.X > 6);
        Assert.True(rubber.Transform.Position.X < 4);
    }

    [Fact]
    public void A_body_moved_by_code_carries_and_pushes_others()
    {
        var lift = Drop(new(0, .5f, 0), body => body.IsDynamic = false);
        lift.Transform.LocalScale = new(3, 1, 3);
        var rider = Drop(new(0, 1.5f, 0));
        World.Simulate(.5f);
        for (int i = 0; i < 120; i++)
        {
            lift.Transform.Position += new Vector3(0, .02f, 0);
            World.Step();
        }
        Assert.Equal(lift.Transform.Position.Y + 1, rider.Transform.Position.Y, .08f);
    }

    [Fact]
    public void A_body_can_come_and_go_and_its_collider_stays()
    {
        var body = Drop(new(0, 4, 0));
        World.Simulate(.2f);
        body.Remove();
        World.Simulate(1);
        float height = body.Transform.Position.Y;
        Assert.True(height > 3);
        // What has no body any more still carries others.
        var other = Drop(new(0, height + 2, 0));
        World.Simulate(2);
        Assert.Equal(height + 1, other.Transform.Position.Y, .03f);
        body.Object.Destroy();
        World.Simulate(2);
        Assert.Equal(.5f, other.Transform.Position.Y, .03f);
    }

    [Fact]
    public void Copies_of_a_living_body_live_their_own_life()
    {
        var original = Drop(new(0, 6, 0));
        World.Simulate(.3f);
        var copy = original.Object.Copy(at: new(4, 6, 0)).Get<PhysicsBody>()!;
        original.IsDynamic = false;
        World.Simulate(3);
        Assert.True(original.Transform.Position.Y > 5);
        Assert.Equal(.5f, copy.Transform.Position.Y, .02f);
    }

    [Fact]
    public void The_same_steps_give_the_same_bits()
    {
        Assert.Equal(Play(), Play());

        static string Play()
        {
            World.Start(seed: 3);
            var floor = new SceneObject("Floor").Add<BoxCollider>();
            floor.Size = new(40, 2, 40);
            var bodies = new List<PhysicsBody>();
            for (int i = 0; i < 60; i++) bodies.Add(Drop(new(i % 4 * .9f, 2 + i / 4 * 1.1f, i % 3 * .3f)));
            for (int i = 0; i < 200; i++)
            {
                if (i == 50) bodies[3].Object.Destroy();
                if (i == 80) bodies[9].IsDynamic = false;
                if (i == 90) bodies[9].Transform.Position += Vector3.UnitY * .3f;
                if (i == 120) bodies[9].IsDynamic = true;
                World.Step();
            }
            return string.Join(' ',
                bodies.Select(body => body.Transform.Position).SelectMany(position => new[] { position.X, position.Y, position.Z })
                .Select(BitConverter.SingleToUInt32Bits));
        }
    }

    [Fact]
    public void A_steady_force_wakes_it_and_drives_it_on_while_an_added_one_lasts_a_step()
    {
        var body = Drop(new(0, 20, 0), body => (body.UsesGravity, body.Drag, body.AngularDrag) = (false, 0, 0));
        body.Mass = 2;
        World.Simulate(3);
        Assert.True(body.IsAsleep);

        body.Force = new(10, 0, 0);
        World.Simulate(1);
        body.Force = default;
        World.Simulate(.5f);
        Assert.Equal(5, body.Velocity.X, .15f);

        body.AddForce(new(0, 100, 0));
        World.Simulate(.5f);
        Assert.Equal(1, body.Velocity.Y, .01f);

        body.Torque = new(0, 0, 1);
        body.MaxAngularVelocity = 400;
        World.Simulate(1);
        Assert.Equal(172, body.AngularVelocity.Z, 8f);
        World.Simulate(4);
        Assert.Equal(400, body.AngularVelocity.Z, 5f);
    }
}
