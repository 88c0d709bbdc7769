namespace Toybox.Engine.Tests;

/// <summary>Tests for ignored collisions between layers and colliders, with a ghost that falls through the floor.</summary>
public sealed class IgnoredCollisionTests
{
    static readonly Vector3 start = new(0, 2, 0);

    readonly Collider floor;
    readonly CollisionListener ghost;
    readonly Collider ghostCollider;

    public IgnoredCollisionTests()
    {
        World.Start();
        floor = CollisionListener.Create("floor", new(0, -.5f, 0)).Get<Collider>()!;
        ghost = CollisionListener.Create("ghost", start, body: BodyKind.Dynamic);
        ghostCollider = ghost.Get<Collider>()!;
    }

    [Fact]
    public void Layers_can_ignore_each_other()
    {
        const int GhostLayer = 7;
        ghost.Object.Layer = GhostLayer;

        Physics.IgnoreLayers(floor.Object.Layer, GhostLayer);
        AssertFallsThroughFloor();

        Physics.IgnoreLayers(floor.Object.Layer, GhostLayer, ignore: false);
        AssertLandsOnFloor();
    }

    [Fact]
    public void Colliders_can_ignore_each_other()
    {
        floor.Ignore(ghostCollider);
        AssertFallsThroughFloor();

        ghostCollider.Ignore(floor, ignore: false);
        AssertLandsOnFloor();
    }

    [Fact]
    public void Ignoring_a_collider_wakes_a_body_that_rests_on_it()
    {
        World.Simulate(4);
        Assert.True(ghost.Get<PhysicsBody>()!.IsAsleep);

        ghostCollider.Ignore(floor);
        AssertFallsThroughFloor();
    }

    void AssertFallsThroughFloor()
    {
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);
    }

    void AssertLandsOnFloor()
    {
        ghost.Transform.Position = start;
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y > .4f);
        Assert.Equal(["hit floor"], ghost.events);
    }
}
