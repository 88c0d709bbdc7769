namespace Toybox.Engine.Tests;

public sealed class CollisionTests
{
    /// <summary>Kind of the physics body of a test object.</summary>
    public enum Body { None, Kinematic, Dynamic }

    sealed class CollisionListener : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionStay, ICollisionExit
    {
        public readonly List<string> events = [];
        public int stayEvents;
        public Contact lastContact;

        public void OnTriggerEnter(Collider other) => events.Add("in " + other.Name);

        public void OnTriggerStay(Collider other) => stayEvents++;

        public void OnTriggerExit(Collider other) => events.Add("out " + other.Name);

        public void OnCollisionEnter(Contact contact)
        {
            lastContact = contact;
            events.Add("hit " + contact.Other.Name);
        }

        public void OnCollisionStay(Contact contact) => stayEvents++;

        public void OnCollisionExit(Contact contact) => events.Add("off " + contact.Other.Name);
    }

    sealed class ThrowingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => throw new InvalidOperationException("no");
    }

    public CollisionTests() => World.Start();

    /// <summary>Creates a test object with a box collider and a collision listener.</summary>
    static CollisionListener CreateListener(string name, Vector3 position, bool isTrigger = false, Body body = Body.None)
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().IsTrigger = isTrigger;
        if (body != Body.None) sceneObject.Add<PhysicsBody>().IsDynamic = body == Body.Dynamic;
        var listener = sceneObject.Add<CollisionListener>();
        sceneObject.IsActive = true;
        return listener;
    }

    static void MoveTo(Component component, float x)
    {
        component.Transform.Position = new(x, 0, 0);
        World.Simulate(.05f);
    }

    [Theory]
    [InlineData(Body.None, Body.Kinematic, false, true)]
    [InlineData(Body.Kinematic, Body.Kinematic, false, true)]
    [InlineData(Body.Kinematic, Body.Kinematic, true, true)]
    [InlineData(Body.Kinematic, Body.None, false, true)]
    [InlineData(Body.None, Body.Dynamic, false, true)]
    [InlineData(Body.None, Body.None, false, false)]
    public void Trigger_events_require_a_body(Body zoneBody, Body guestBody, bool isGuestTrigger, bool isReported)
    {
        Physics.Gravity = default;
        var zone = CreateListener("zone", default, isTrigger: true, zoneBody);
        var guest = CreateListener("guest", new(9, 0, 0), isGuestTrigger, guestBody);
        World.Simulate(.1f);

        MoveTo(guest, .5f);
        MoveTo(guest, .2f);
        MoveTo(guest, 8);

        Assert.Equal(isReported ? ["in guest", "out guest"] : [], zone.events);
        Assert.Equal(isReported ? ["in zone", "out zone"] : [], guest.events);
        Assert.Equal(isReported, zone.stayEvents > 1);
    }

    /// <summary>
    /// Repeats the collision with different numbers of other objects, which must not change the order of the events. Otherwise, a
    /// simulation with the same seed could give another result.
    /// </summary>
    [Fact]
    public void Simultaneous_collisions_are_reported_in_the_order_of_creation()
    {
        string[] tileNames = ["0", "1", "2", "3", "4", "5"];
        for (int otherCount = 0; otherCount < 12; otherCount++)
        {
            World.Start();
            for (int i = 0; i < otherCount; i++) CreateListener("other", new(100 + 3 * i, 0, 0));
            for (int i = 0; i < tileNames.Length; i++) CreateListener(tileNames[i], new(1.1f * i, 0, 0));
            var plank = CreateListener("plank", new(2.75f, 1.2f, 0), body: Body.Dynamic);
            plank.Object.Get<BoxCollider>()!.Size = new(6.6f, 1, 1);

            World.Simulate(.5f);

            Assert.Equal(tileNames.Select(name => "hit " + name), plank.events);
        }
    }

    [Fact]
    public void Initial_overlap_is_reported_but_disabling_a_collider_is_not()
    {
        var zone = CreateListener("zone", default, isTrigger: true);
        var guest = CreateListener("guest", new(.3f, 0, 0), body: Body.Kinematic);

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

    [Fact]
    public void Child_colliders_report_to_the_body()
    {
        var zone = CreateListener("zone", default, isTrigger: true);
        var guest = CreateListener("guest", new(9, 0, 0), body: Body.Kinematic);
        guest.Object.AddChild("hand", new(-2, 0, 0)).Add<BoxCollider>();
        World.Simulate(.1f);

        MoveTo(guest, 2);

        Assert.Equal(["in zone"], guest.events);
        Assert.Equal(["in hand"], zone.events);
    }

    [Fact]
    public void Exception_in_a_listener_does_not_affect_the_others()
    {
        var errors = new List<string>();
        void AddError(Log.Line line) => errors.Add(line.Text);
        Log.LineWritten += AddError;
        var zone = CreateListener("zone", default, isTrigger: true);
        zone.Object.Add<ThrowingListener>();
        var secondListener = zone.Object.Add<CollisionListener>();
        var guest = CreateListener("guest", new(9, 0, 0), body: Body.Kinematic);
        World.Simulate(.1f);

        MoveTo(guest, 0);

        Log.LineWritten -= AddError;
        Assert.Equal(["in guest"], zone.events);
        Assert.Equal(["in guest"], secondListener.events);
        Assert.Equal(["in zone"], guest.events);
        Assert.Single(errors);
    }

    [Fact]
    public void Collision_reports_point_normal_and_speed()
    {
        var floor = CreateListener("floor", new(0, -.5f, 0));
        var block = CreateListener("block", new(.2f, 4.5f, 0), body: Body.Dynamic);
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
        CreateListener("floor", new(0, -.5f, 0));
        var block = CreateListener("block", new(.2f, 4.5f, 0), body: Body.Dynamic);
        World.Simulate(3.6f);
        int stayEvents = block.stayEvents;
        Assert.True(stayEvents > 20);

        World.Simulate(1);
        Assert.Equal(stayEvents, block.stayEvents);

        block.Get<PhysicsBody>()!.Velocity = new(0, 5, 0);
        World.Simulate(.2f);
        Assert.Equal(["hit floor", "off floor"], block.events);
    }

    [Fact]
    public void Layers_can_ignore_each_other()
    {
        CreateListener("floor", new(0, -.5f, 0));
        var ghost = CreateListener("ghost", new(0, 2, 0), body: Body.Dynamic);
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
        var floor = CreateListener("floor", new(0, -.5f, 0)).Get<Collider>()!;
        var ghost = CreateListener("ghost", new(0, 2, 0), body: Body.Dynamic);
        var ghostCollider = ghost.Get<Collider>()!;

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
        var floor = CreateListener("floor", new(0, -.5f, 0)).Get<Collider>()!;
        var ghost = CreateListener("ghost", new(0, 2, 0), body: Body.Dynamic);
        World.Simulate(4);
        Assert.True(ghost.Get<PhysicsBody>()!.IsAsleep);

        ghost.Get<Collider>()!.Ignore(floor);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);
    }

    sealed class DestroyingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => other.Object.DestroyNow();
    }

    [Fact]
    public void Listener_can_destroy_the_other_object()
    {
        var zone = CreateListener("zone", default, isTrigger: true);
        zone.Object.Add<DestroyingListener>();
        for (int i = 0; i < 5; i++) CreateListener("guest", new(i * .1f, 0, 0), body: i % 2 == 0 ? Body.Dynamic : Body.Kinematic);

        World.Simulate(.2f);

        Assert.Null(Scenes.FindObject("guest"));
        Assert.Equal(5, zone.events.Count);
    }
}
