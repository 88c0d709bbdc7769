namespace Toybox.Engine.Tests;

public sealed class BodyLifetimeTests
{
    readonly PhysicsScene scene = new();

    [Fact]
    public void Removed_body_leaves_a_static_collider()
    {
        var body = scene.AddBlock(new(0, 4, 0));
        World.Simulate(.2f);
        body.Remove();
        World.Simulate(1);
        float height = body.Transform.Position.Y;
        Assert.True(height > 3);

        var blockOnTop = scene.AddBlock(new(0, height + 2, 0));
        World.Simulate(2);
        Assert.Equal(height + 1, blockOnTop.Transform.Position.Y, .03f);

        body.Object.Destroy();
        World.Simulate(2);
        Assert.Equal(.5f, blockOnTop.Transform.Position.Y, .03f);
    }

    [Fact]
    public void Copied_body_is_independent()
    {
        var original = scene.AddBlock(new(0, 6, 0));
        World.Simulate(.3f);
        var copy = original.Object.Copy(position: new(4, 6, 0)).Get<PhysicsBody>()!;
        original.IsDynamic = false;
        World.Simulate(3);

        Assert.True(original.Transform.Position.Y > 5);
        Assert.Equal(.5f, copy.Transform.Position.Y, .02f);
    }
}
