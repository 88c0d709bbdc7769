namespace Toybox.Engine.Tests;

public sealed class TriggerTests
{
    public TriggerTests() => World.Start();

    [Theory]
    [InlineData(BodyKind.None, BodyKind.Kinematic, false, true)]
    [InlineData(BodyKind.Kinematic, BodyKind.Kinematic, false, true)]
    [InlineData(BodyKind.Kinematic, BodyKind.Kinematic, true, true)]
    [InlineData(BodyKind.Kinematic, BodyKind.None, false, true)]
    [InlineData(BodyKind.None, BodyKind.Dynamic, false, true)]
    [InlineData(BodyKind.None, BodyKind.None, false, false)]
    public void Trigger_events_require_a_body(BodyKind zoneBody, BodyKind guestBody, bool isGuestTrigger, bool isReported)
    {
        Physics.Gravity = default;
        var zone = CollisionListener.Create("zone", default, isTrigger: true, zoneBody);
        var guest = CollisionListener.Create("guest", new(9, 0, 0), isGuestTrigger, guestBody);
        World.Simulate(.1f);

        guest.MoveTo(.5f);
        guest.MoveTo(.2f);
        guest.MoveTo(8);

        Assert.Equal(isReported ? ["in guest", "out guest"] : [], zone.events);
        Assert.Equal(isReported ? ["in zone", "out zone"] : [], guest.events);
        Assert.Equal(isReported, zone.stayEvents > 1);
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
}
