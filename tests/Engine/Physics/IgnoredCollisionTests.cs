namespace Toybox.Engine.Tests;

/// <summary>Tests of a ghost that falls through the floor while collisions between the two are ignored.</summary>
public sealed class IgnoredCollisionTests
{
    readonly Collider floor;
    readonly CollisionListener ghost;
    readonly Collider ghostCollider;

    public IgnoredCollisionTests()
    {
        World.Start();
        floor = CollisionListener.Create("floor", new(0, -.5f, 0)).Get<Collider>()!;
        ghost = CollisionListener.Create("ghost", new(0, 2, 0), body: BodyKind.Dynamic);
        ghostCollider = ghost.Get<Collider>()!;
    }

    [Fact]
    public void Layers_can_ignore_each_other()
    {
        ghost.Object.Layer = 7;

        Physics.IgnoreLayers(0, 7);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        Physics.IgnoreLayers(0, 7, ignore: false);
        ghost.Transform.Position = new(0, 2, 0);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y > .4f);
        Assert.Equal(["hit floor"], ghost.events);
    }

    [Fact]
    public void Colliders_can_ignore_each_other()
    {
        floor.Ignore(ghostCollider);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        ghostCollider.Ignore(floor, ignore: false);
        ghost.Transform.Position = new(0, 2, 0);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y > .4f);
        Assert.Equal(["hit floor"], ghost.events);
    }

    [Fact]
    public void Ignoring_a_collider_wakes_a_body_that_rests_on_it()
    {
        World.Simulate(4);
        Assert.True(ghost.Get<PhysicsBody>()!.IsAsleep);

        ghostCollider.Ignore(floor);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);
    }
}
