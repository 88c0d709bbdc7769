namespace Toybox.Engine.Tests;

public sealed class TriggerTests
{
    public TriggerTests() => World.Start();

    [Theory]
    [InlineData(BodyKind.None, BodyKind.Kinematic)]
    [InlineData(BodyKind.Kinematic, BodyKind.Kinematic)]
    [InlineData(BodyKind.Kinematic, BodyKind.None)]
    [InlineData(BodyKind.None, BodyKind.Dynamic)]
    public void Trigger_reports_an_object_if_one_of_them_has_a_body(BodyKind zoneBody, BodyKind guestBody)
    {
        var (zone, guest) = MoveGuestThroughZone(zoneBody, guestBody);

        AssertReported(zone, guest);
    }

    [Fact]
    public void Triggers_report_each_other()
    {
        var (zone, guest) = MoveGuestThroughZone(BodyKind.Kinematic, BodyKind.Kinematic, isGuestTrigger: true);

        AssertReported(zone, guest);
    }

    [Fact]
    public void Trigger_ignores_an_object_if_neither_has_a_body()
    {
        var (zone, guest) = MoveGuestThroughZone(BodyKind.None, BodyKind.None);

        Assert.Empty(zone.events);
        Assert.Empty(guest.events);
        Assert.Equal(0, zone.stayEvents);
    }

    [Fact]
    public void Child_colliders_report_to_the_body()
    {
        var zone = CollisionListener.Create("zone", default, isTrigger: true);
        var guest = CollisionListener.Create("guest", new(9, 0, 0), body: BodyKind.Kinematic);
        guest.Object.AddChild("hand", new(-2, 0, 0)).Add<BoxCollider>();
        World.Simulate(.1f);

        guest.MoveTo(2);

        Assert.Equal(["in zone"], guest.events);
        Assert.Equal(["in hand"], zone.events);
    }

    static (CollisionListener Zone, CollisionListener Guest) MoveGuestThroughZone(BodyKind zoneBody, BodyKind guestBody,
        bool isGuestTrigger = false)
    {
        Physics.Gravity = default;
        var zone = CollisionListener.Create("zone", default, isTrigger: true, zoneBody);
        var guest = CollisionListener.Create("guest", new(9, 0, 0), isGuestTrigger, guestBody);
        World.Simulate(.1f);

        guest.MoveTo(.5f);
        guest.MoveTo(.2f);
        guest.MoveTo(8);
        return (zone, guest);
    }

    static void AssertReported(CollisionListener zone, CollisionListener guest)
    {
        Assert.Equal(["in guest", "out guest"], zone.events);
        Assert.Equal(["in zone", "out zone"], guest.events);
        Assert.True(zone.stayEvents > 1);
    }
}
