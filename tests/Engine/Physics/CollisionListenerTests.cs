namespace Toybox.Engine.Tests;

public sealed class CollisionListenerTests
{
    sealed class ThrowingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => throw new InvalidOperationException("no");
    }

    sealed class DestroyingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => other.Object.DestroyNow();
    }

    public CollisionListenerTests() => World.Start();

    [Fact]
    public void Exception_in_a_listener_does_not_affect_the_others()
    {
        var log = new LogRecorder();
        var zone = CollisionListener.Create("zone", default, isTrigger: true);
        zone.Object.Add<ThrowingListener>();
        var secondListener = zone.Object.Add<CollisionListener>();
        var guest = CollisionListener.Create("guest", new(9, 0, 0), body: BodyKind.Kinematic);
        World.Simulate(.1f);

        guest.MoveTo(0);

        Assert.Equal(["in guest"], zone.events);
        Assert.Equal(["in guest"], secondListener.events);
        Assert.Equal(["in zone"], guest.events);
        Assert.Single(log.Lines);
    }

    [Fact]
    public void Listener_can_destroy_the_other_object()
    {
        var zone = CollisionListener.Create("zone", default, isTrigger: true);
        zone.Object.Add<DestroyingListener>();
        BodyKind[] guests = [BodyKind.Dynamic, BodyKind.Kinematic, BodyKind.Dynamic, BodyKind.Kinematic, BodyKind.Dynamic];
        for (int i = 0; i < guests.Length; i++) CollisionListener.Create("guest", new(i * .1f, 0, 0), body: guests[i]);

        World.Simulate(.2f);

        Assert.Null(Scenes.FindObject("guest"));
        Assert.Equal(5, zone.events.Count);
    }
}
