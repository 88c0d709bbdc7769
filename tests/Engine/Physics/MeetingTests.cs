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

    sealed class Bully : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => throw new InvalidOperationException("no");
    }

    public MeetingTests() => World.Start();

    static CollisionListener CreateListener(string name, Vector3 position, bool isTrigger = false, bool? isFree = null)
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().IsTrigger = isTrigger;
        if (isFree is { } free) sceneObject.Add<PhysicsBody>().IsDynamic = free;
        var ear = sceneObject.Add<CollisionListener>();
        sceneObject.IsActive = true;
        return ear;
    }

    static void Move(Component what, float x)
    {
        what.Transform.Position = new(x, 0, 0);
        World.Simulate(.05f);
    }

    /// <summary>A trigger, and who comes into it: with a body or without, free or moved by code.</summary>
    [Theory]
    [InlineData(null, false, false, true)]
    [InlineData(false, false, false, true)]
    [InlineData(false, false, true, true)]
    [InlineData(false, null, false, true)]
    [InlineData(null, true, false, true)]
    [InlineData(null, null, false, false)]
    public void Triggers_tell_of_all_who_come_by_a_body(bool? zoneIsFree, bool? guestIsFree, bool guestIsTrigger, bool isTold)
    {
        Physics.Gravity = default;
        var zone = CreateListener("zone", default, true, zoneIsFree);
        var guest = CreateListener("guest", new(9, 0, 0), guestIsTrigger, guestIsFree);
        World.Simulate(.1f);
        Move(guest, .5f);
        Move(guest, .2f);
        Move(guest, 8);
        Assert.Equal(isTold ? ["in guest", "out guest"] : [], zone.events);
        Assert.Equal(isTold ? ["in zone", "out zone"] : [], guest.events);
        Assert.Equal(isTold, zone.stays > 1);
    }

    /// <summary>Whatever was there before them, so that a run can be repeated.</summary>
    [Fact]
    public void Those_who_are_met_at_once_are_told_of_in_the_order_in_which_they_came()
    {
        string[] floor = [.. Enumerable.Range(0, 6).Select(i => $"{i}")];
        for (int before = 0; before < 12; before++)
        {
            World.Start();
            for (int i = 0; i < before; i++) CreateListener("stranger", new(100 + 3 * i, 0, 0));
            foreach (string name in floor) CreateListener(name, new(1.1f * int.Parse(name), 0, 0));
            var plank = CreateListener("plank", new(2.75f, 1.2f, 0), isFree: true);
            plank.Object.Get<BoxCollider>()!.Size = new(6.6f, 1, 1);
            World.Simulate(.5f);
            Assert.Equal(floor.Select(name => "hit " + name), plank.events);
        }
    }

    [Fact]
    public void Who_begins_inside_is_told_of_and_a_switched_off_collider_leaves_without_a_word()
    {
        var zone = CreateListener("zone", default, true);
        var guest = CreateListener("guest", new(.3f, 0, 0), isFree: false);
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
    public void Colliders_below_a_body_report_to_it_too_and_one_that_throws_harms_nobody()
    {
        var errors = new List<string>();
        void Keep(Log.Line line) => errors.Add(line.Text);
        Log.LineWritten += Keep;
        var zone = CreateListener("zone", default, true);
        zone.Object.Add<Bully>();
        var second = zone.Object.Add<CollisionListener>();
        var guest = CreateListener("guest", new(9, 0, 0), isFree: false);
        guest.Object.AddChild("hand", new(-2, 0, 0)).Add<BoxCollider>();
        World.Simulate(.1f);
        Move(guest, 2);
        Log.LineWritten -= Keep;
        Assert.Equal(["in zone"], guest.events);
        Assert.Equal(["in hand"], zone.events);
        Assert.Equal(["in hand"], second.events);
        Assert.Single(errors);
    }

    [Fact]
    public void Solid_things_tell_where_and_how_hard_they_met()
    {
        var floor = CreateListener("floor", new(0, -.5f, 0));
        var block = CreateListener("block", new(.2f, 4.5f, 0), isFree: true);
        World.Simulate(.6f);
        Assert.Empty(block.events);
        World.Simulate(1);
        Assert.Equal(["hit floor"], block.events);
        Assert.Equal(["hit block"], floor.events);
        Assert.Equal(12.4f, block.last.Speed, .5f);
        Assert.Equal(Vector3.UnitY, block.last.Normal);
        Assert.Equal(-Vector3.UnitY, floor.last.Normal);
        Assert.Equal(0, block.last.Point.Y, .2f);

        // Asleep, nobody has anything to tell.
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
    public void Layers_and_pairs_that_ignore_each_other_pass_through()
    {
        CreateListener("floor", new(0, -.5f, 0));
        var ghost = CreateListener("ghost", new(0, 2, 0), isFree: true);
        ghost.Object.Layer = 7;
        Physics.IgnoreLayers(0, 7);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        Physics.IgnoreLayers(0, 7, false);
        ghost.Transform.Position = new(0, 2, 0);
        var floor = Scenes.FindObject("floor")!.Get<Collider>()!;
        floor.Ignore(ghost.Get<Collider>()!);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);

        ghost.Get<Collider>()!.Ignore(floor, false);
        ghost.Transform.Position = new(0, 2, 0);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y > .4f);
        Assert.Equal(["hit floor"], ghost.events);

        // Also when it has come to rest there.
        World.Simulate(3);
        Assert.True(ghost.Get<PhysicsBody>()!.IsAsleep);
        ghost.Get<Collider>()!.Ignore(floor);
        World.Simulate(1);
        Assert.True(ghost.Transform.Position.Y < -2);
    }

    [Fact]
    public void A_handler_may_end_whom_it_meets()
    {
        var zone = CreateListener("zone", default, true);
        zone.Object.Add<Eater>();
        for (int i = 0; i < 5; i++) CreateListener("guest", new(i * .1f, 0, 0), isFree: i % 2 == 0);
        World.Simulate(.2f);
        Assert.Null(Scenes.FindObject("guest"));
        Assert.Equal(5, zone.events.Count);
    }

    sealed class Eater : Component, ITriggerEnter
    {
        public void OnTriggerEnter(Collider other) => other.Object.DestroyNow();
    }
}
