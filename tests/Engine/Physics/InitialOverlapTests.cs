namespace Toybox.Engine.Tests;

/// <summary>Tests for the events of a trigger that overlaps another object from the start.</summary>
public sealed class InitialOverlapTests
{
    readonly CollisionListener zone;
    readonly CollisionListener guest;

    public InitialOverlapTests()
    {
        World.Start();
        zone = CollisionListener.Create("zone", default, isTrigger: true);
        guest = CollisionListener.Create("guest", new(.3f, 0, 0), body: BodyKind.Kinematic);
        World.Simulate(.1f);
    }

    [Fact]
    public void Initial_overlap_is_reported() => Assert.Equal(["in guest"], zone.events);

    [Fact]
    public void Disabling_a_collider_is_not_reported_as_an_exit()
    {
        EnableCollider(false);

        Assert.Equal(["in guest"], zone.events);
    }

    [Fact]
    public void Collider_that_is_enabled_again_is_reported_again()
    {
        EnableCollider(false);
        EnableCollider(true);

        Assert.Equal(["in guest", "in guest"], zone.events);
    }

    [Fact]
    public void Destroying_an_object_is_not_reported_as_an_exit()
    {
        guest.Object.Destroy();
        World.Simulate(.1f);

        Assert.Equal(["in guest"], zone.events);
    }

    void EnableCollider(bool isEnabled)
    {
        guest.Get<Collider>()!.IsEnabled = isEnabled;
        World.Simulate(.1f);
    }
}
