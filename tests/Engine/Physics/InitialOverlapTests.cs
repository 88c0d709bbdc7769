namespace Toybox.Engine.Tests;

public sealed class InitialOverlapTests
{
    public InitialOverlapTests() => World.Start();

    [Fact]
    public void Initial_overlap_is_reported_but_disabling_a_collider_is_not()
    {
        var zone = CollisionListener.Create("zone", default, isTrigger: true);
        var guest = CollisionListener.Create("guest", new(.3f, 0, 0), body: BodyKind.Kinematic);

        World.Simulate(.1f);
        Assert.Equal(["in guest"], zone.events);

        guest.Get<Collider>()!.IsEnabled = false;
        World.Simulate(.1f);
        Assert.Equal(["in guest"], zone.events);

        guest.Get<Collider>()!.IsEnabled = true;
        World.Simulate(.1f);
        Assert.Equal(["in guest", "in guest"], zone.events);

        guest.Object.Destroy();
        World.Simulate(.1f);
        Assert.Equal(2, zone.events.Count);
    }
}
