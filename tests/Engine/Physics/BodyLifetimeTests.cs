namespace Toybox.Engine.Tests;

public sealed class BodyLifetimeTests
{
    const float HalfBlock = .5f;
    const float SecondsUntilRest = 2;

    readonly PhysicsScene scene = new();

    [Fact]
    public void Object_without_its_body_stays_in_the_air()
    {
        var block = AddBlockWithoutBody();
        float height = block.Transform.Position.Y;
        Assert.True(height > 3);

        World.Simulate(1);

        Assert.Equal(height, block.Transform.Position.Y);
    }

    [Fact]
    public void Removed_body_leaves_a_static_collider()
    {
        var block = AddBlockWithoutBody();

        var blockOnTop = DropBlockOnto(block);

        Assert.Equal(block.Transform.Position.Y + 2 * HalfBlock, blockOnTop.Transform.Position.Y, .03f);
    }

    [Fact]
    public void Destroyed_object_no_longer_supports_others()
    {
        var block = AddBlockWithoutBody();
        var blockOnTop = DropBlockOnto(block);

        block.Destroy();
        World.Simulate(SecondsUntilRest);

        Assert.Equal(HalfBlock, blockOnTop.Transform.Position.Y, .03f);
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
        Assert.Equal(HalfBlock, copy.Transform.Position.Y, .02f);
    }

    /// <summary>Adds a falling block, and removes its physics body in mid-air.</summary>
    SceneObject AddBlockWithoutBody()
    {
        var body = scene.AddBlock(new(0, 4, 0));
        World.Simulate(.2f);
        body.Remove();
        World.Step();
        return body.Object;
    }

    PhysicsBody DropBlockOnto(SceneObject block)
    {
        var droppedBlock = scene.AddBlock(block.Transform.Position + new Vector3(0, 2, 0));
        World.Simulate(SecondsUntilRest);
        return droppedBlock;
    }
}
