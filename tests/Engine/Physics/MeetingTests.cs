namespace Toybox.Engine.Tests;

public class MeetingTests
{
    sealed class CollisionListener : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionStay, ICollisionExit
    {
        public readonly List<string> events = [];
        public int stays;
        public Contact last;

        public void OnTriggerEnter(Collider other) => events.Add("in " + other.Name);

        public void OnTriggerStay(Collider other) => stays++;

        public void OnTriggerExit(Collider other) => events.Add("out " + other.Name);

        public void OnCollisionEnter(Contact contact)
        {
            last = contact;
            events.Add("hit " + contact.Other.Name);
        }

        public void OnCollisionStay(Contact contact) => stays++;

        public void OnCollisionExit(Contact contact) => events.Add("off " + contact.Other.Name);
    }

    sealed class ThrowingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => throw new InvalidOperationException("no");
    }

    public MeetingTests() => World.Start();

    static CollisionListener CreateListener(string name, Vector3 position, bool isTrigger = false, bool? isDynamic = null)
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().IsTrigger = isTrigger;
        if (isDynamic is { } dynamic) sceneObject.Add<PhysicsBody>().IsDynamic = dynamic;
        var listener = sceneObject.Add<CollisionListener>();
        sceneObject.IsActive = true;
        return listener;
    }

    static void Move(Component component, float x)
    {
        component.Transform.Position = new(x, 0, 0);
        World.Simulate(.05f);
    }

    /// <summary>A trigger zone and a guest. Each can have no body (null), a dynamic one (true) or a kinematic one (false).</summary>
    [Theory]
    [InlineData(null, false, false, true)]
    [InlineData(false, false, false, true)]
    [InlineData(false, false, true, true)]
    [InlineData(false, null, false, true)]
    [InlineData(null, true, false, true)]
    [InlineData(null, null, false, false)]
    public void Trigger_events_require_a_body(bool? isZoneDynamic, bool? isGuestDynamic, bool isGuestTrigger, bool isReported)
    {
        Physics.Gravity = default;
        var zone = CreateListener("zone", default, isTrigger: true, isZoneDynamic);
        var guest = CreateListener("guest", new(9, 0, 0), isGuestTrigger, isGuestDynamic);
        World.Simulate(.1f);
        Move(guest, .5f);
        Move(guest, .2f);
        Move(guest, 8);
        Assert.Equal(isReported ? ["in guest", "out guest"] : [], zone.events);
        Assert.Equal(isReported ? ["in zone", "out zone"] : [], guest.events);
        Assert.Equal(isReported, zone.stays > 1);
    }

    /// <summary>The order must not depend on other objects, so that a simulation with the same seed gives the same result.</summary>
    [Fact]
    public void Simultaneous_collisions_are_reported_in_the_order_of_creation()
    {
        string[] floor = [.. Enumerable.Range(0, 6).Select(i => $"{i}")];
        for (int otherObjects = 0; otherObjects < 12; otherObjects++)
        {
            World.Start();
            for (int i = 0; i < otherObjects; i++) CreateListener("stranger", new(100 + 3 * i, 0, 0));
            foreach (string name in floor) CreateListener(name, new(1.1f * int.Parse(name), 0, 0));
            var plank = CreateListener("plank", new(2.75f, 1.2f, 0), isDynamic: true);
            plank.Object.Get<BoxCollider>()!.Size = new(6.6f, 1, 1);
            World.Simulate(.5f);
            Assert.Equal(floor.Select(name => "hit " + name), plank.events);
        }
    }

    [Fact]
    public void Initial_overlap_is_reported_but_disabling_a_collider_is_not()
    {
        var zone = CreateListener("zone", default, isTrigger: true);
        var guest = CreateListener("guest", new(.3f, 0, 0), isDynamic: false);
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
    public void Child_colliders_report_to_the_body_and_an_exception_does_not_affect_other_listeners()
    {
        var errors = new List<string>();
        void AddError(Log.Line line) => errors.Add(line.Text);
        Log.LineWritten += AddError;
        var zone = CreateListener("zone", default, isTrigger: true);
        zone.Object.Add<ThrowingListener>();
        var second = zone.Object.Add<CollisionListener>();
        var guest = CreateListener("guest", new(9, 0, 0), isDynamic: false);
        guest.Object.AddChild("hand", new(-2, 0, 0)).Add<BoxCollider>();
        World.Simulate(.1f);
        Move(guest, 2);
        Log.LineWritten -= AddError;
        Assert.Equal(["in zone"], guest.events);
        Assert.Equal(["in hand"], zone.events);
        Assert.Equal(["in hand"], second.events);
        Assert.Single(errors);
    }

    [Fact]
    public void Collision_reports_point_normal_and_speed()
    {
        var floor = CreateListener("floor", new(0, -.5f, 0));
        var block = CreateListener("block", new(.2f, 4.5f, 0), isDynamic: true);
        World.Simulate(.6f);
        Assert.Empty(block.events);
        World.Simulate(1);
        Assert.Equal(["hit floor"], block.events);
        Assert.Equal(["hit block"], floor.events);
        Assert.Equal(12.4f, block.last.Speed, .5f);
        Assert.Equal(Vector3.UnitY, block.last.Normal);
        Assert.Equal(-Vector3.UnitY, floor.last.Normal);
        Assert.Equal(0, block.last.Point.Y, .2f);

        // Sleeping bodies raise no events.
        World.Simulate(2);
        int stays = block.stays;
        Assert.True(stays > 20);
        World.Simulate(1);
        Assert.Equal(stays, block.stays);
        block.Get<PhysicsBody>()!.Velocity = new(0, 5, 0);
        World.Simulate(.2f);
        Assert.Equal(["hit floor", "off floor"], block.events);
    }

    [Fact]
    public void Layers_and_colliders_can_ignore_each_other()
    {
        CreateListener("floor", new(0, -.5f, 0));
        var ghost = CreateListener("ghost", new(0, 2, 0), isDynamic: true);
        ghost.Object.Layer = 7;
        Physics.IgnoreLayers(0, 7);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        Physics.IgnoreLayers(0, 7, ignore: false);
        ghost.Transform.Position = new(0, 2, 0);
        var floor = Scenes.FindObject("floor")!.Get<Collider>()!;
        floor.Ignore(ghost.Get<Collider>()!);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        ghost.Get<Collider>()!.Ignore(floor, ignore: false);
        ghost.Transform.Position = new(0, 2, 0);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y > .4f);
        Assert.Equal(["hit floor"], ghost.events);

        // Ignoring a collider also wakes a body that rests on it.
        World.Simulate(3);
        Assert.True(ghost.Get<PhysicsBody>()!.IsAsleep);
        ghost.Get<Collider>()!.Ignore(floor);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);
    }

    [Fact]
    public void Listener_can_destroy_the_other_object()
    {
        var zone = CreateListener("zone", default, isTrigger: true);
        zone.Object.Add<DestroyingListener>();
        for (int i = 0; i < 5; i++) CreateListener("guest", new(i * .1f, 0, 0), isDynamic: i % 2 == 0);
        World.Simulate(.2f);
        Assert.Null(Scenes.FindObject("guest"));
        Assert.Equal(5, zone.events.Count);
    }

    sealed class DestroyingListener : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => other.Object.DestroyNow();
    }
}
