namespace Toybox.Engine.Tests;

public sealed class FallingBodyTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Dynamic_body_falls_and_sleeps()
    {
        var body = scene.AddBlock(new(0, 3, 0));

        World.Simulate(4);

        Assert.Equal(.5f, body.Transform.Position.Y, .02f);
        Assert.True(body.IsAsleep);
    }

    [Fact]
    public void Kinematic_and_weightless_bodies_stay()
    {
        var kinematic = scene.AddBlock(new(5, 3, 0), static body => body.IsDynamic = false);
        var weightless = scene.AddBlock(new(9, 3, 0), static body => body.UsesGravity = false);

        World.Simulate(4);

        Assert.Equal(new Vector3(5, 3, 0), kinematic.Transform.Position);
        Assert.Equal(new Vector3(9, 3, 0), weightless.Transform.Position);
    }

    [Fact]
    public void Body_can_become_dynamic_or_kinematic_later()
    {
        var dynamic = scene.AddBlock(new(0, 3, 0));
        var kinematic = scene.AddBlock(new(5, 3, 0), static body => body.IsDynamic = false);
        World.Simulate(4);

        kinematic.IsDynamic = true;
        dynamic.IsDynamic = false;
        dynamic.Transform.Position = new(0, 8, 0);
        World.Simulate(3);

        Assert.Equal(.5f, kinematic.Transform.Position.Y, .02f);
        Assert.Equal(new Vector3(0, 8, 0), dynamic.Transform.Position);
    }

    [Fact]
    public void Changing_scale_or_parent_does_not_stop_a_falling_body()
    {
        var cart = new SceneObject(name: "Cart").Transform;
        cart.Position = new(3, 0, 0);
        var body = scene.AddBlock(new(0, 40, 0));

        World.Simulate(.5f);
        for (int i = 0; i < 30; i++)
        {
            body.Transform.LocalScale = new(1 + i % 3 * .2f);
            if (i == 10) body.Transform.Parent = cart;
            World.Step();
        }

        Assert.True(body.Velocity.Y < -9);
    }
}
