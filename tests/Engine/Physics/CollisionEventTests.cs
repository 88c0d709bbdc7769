namespace Toybox.Engine.Tests;

public sealed class CollisionEventTests
{
    public CollisionEventTests() => World.Start();

    [Fact]
    public void Collision_reports_point_normal_and_speed()
    {
        var floor = CollisionListener.Create("floor", new(0, -.5f, 0));
        var block = CollisionListener.Create("block", new(.2f, 4.5f, 0), body: BodyKind.Dynamic);
        World.Simulate(.6f);
        Assert.Empty(block.events);

        World.Simulate(1);
        Assert.Equal(["hit floor"], block.events);
        Assert.Equal(["hit block"], floor.events);
        Assert.Equal(12.4f, block.lastContact.Speed, .5f);
        Assert.Equal(Vector3.UnitY, block.lastContact.Normal);
        Assert.Equal(-Vector3.UnitY, floor.lastContact.Normal);
        Assert.Equal(0, block.lastContact.Point.Y, .2f);
    }

    [Fact]
    public void Sleeping_bodies_raise_no_events()
    {
        CollisionListener.Create("floor", new(0, -.5f, 0));
        var block = CollisionListener.Create("block", new(.2f, 4.5f, 0), body: BodyKind.Dynamic);
        World.Simulate(3.6f);
        int stayEvents = block.stayEvents;
        Assert.True(stayEvents > 20);

        World.Simulate(1);
        Assert.Equal(stayEvents, block.stayEvents);

        block.Get<PhysicsBody>()!.Velocity = new(0, 5, 0);
        World.Simulate(.2f);
        Assert.Equal(["hit floor", "off floor"], block.events);
    }
}
