using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalDragTests
{
    sealed class Pony : Animal
    {
        public readonly List<string> events = [];

        public override void OnTap(PointerEvent eventData) => events.Add("tap");

        public override void Land()
        {
            base.Land();
            events.Add($"lands at {BodyVelocity.Y:0}");
        }

        protected override void HandleOnSnappedToPeg(BaseSnapPeg peg) => events.Add($"clicks onto {peg.Name}");

        protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => events.Add($"leaves {peg.Name}");
    }

    sealed class Stool : BaseSnapPeg
    {
        public readonly List<string> events = [];

        public override void AnimalDragAttached(ISnappable item) => events.Add("on");

        public override void AnimalDragDetached(ISnappable item) => events.Add("off");

        public override void AnimalAttachedReleased(ISnappable item) => events.Add("released");

        public override void AssignSnappableItem(ISnappable item) => events.Add($"assigned at {item.transform.Position.X}");
    }

    /// <summary>Test animal whose dragging plane is behind the camera, where the ray through a pointer never hits it.</summary>
    sealed class Ghost : Animal
    {
        public override Plane GetDraggingPlane() => new(-Vector3.UnitZ, -99);
    }

    /// <summary>Test animal that can be tapped but not dragged.</summary>
    sealed class Statue : Animal
    {
        public int taps;

        public override bool CanBeDragged => false;

        public override void OnTap(PointerEvent eventData) => taps++;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    Pony AddPony(float x = 0, float y = 0, Action<Pony>? configure = null) => TestCharacters.Add("Pony", x, y, configure);

    [Fact]
    public void Animal_dragged_along_the_floor_walks_faster_than_on_its_own()
    {
        var pony = AddPony();

        play.Touch("Pony").MoveBy(x: -2, y: .3f, seconds: 1);

        Assert.True(pony.IsDragged);
        Assert.False(pony.IsInAir);
        Assert.Equal(0, pony.Transform.Position.Y);
        Assert.Equal(TestCharacters.LeftYaw, pony.YawOf().Rounded());
        Assert.InRange(pony.BodyVelocity.X, -4, -1);
        Assert.Equal(2 * pony.walkMaxSpeed, pony.CurrentWalkSpeed, .3f);
    }

    [Fact]
    public void Animal_dragged_upwards_hangs_in_the_air_until_it_is_released()
    {
        var pony = AddPony();

        var finger = play.Touch("Pony").MoveBy(y: 1.8f, seconds: .3f);
        Assert.True(pony.IsInAir);
        Assert.Equal(0, pony.CurrentWalkSpeed);
        Assert.Equal(1.8f, pony.Transform.Position.Y, .05f);

        finger.Lift();
        Assert.False(pony.IsDragged);
        Assert.True(pony.IsInAir);

        play.Wait(.4f);
        Assert.False(pony.IsInAir);
        Assert.Equal(0, pony.Transform.Position.Y);
        Assert.Equal(["lands at -12"], pony.events);
        Assert.True(pony.animator!.IsInState("Land"));
    }

    [Theory]
    [InlineData(.2f, .1f, 1)]
    [InlineData(.2f, .8f, 1)]
    [InlineData(2, .1f, 0)]
    public void Only_a_short_drag_taps_an_animal_that_cannot_be_dragged(float distance, float seconds, int expectedTaps)
    {
        var statue = TestCharacters.Add<Statue>("Statue");

        play.Touch("Statue").MoveBy(distance, seconds: seconds).Lift();

        Assert.Equal(expectedTaps, statue.taps);
    }

    [Fact]
    public void Drag_from_an_animal_that_cannot_be_dragged_takes_the_animal_right_beside_it()
    {
        const float StatueLeftEdge = .51f;
        var pony = AddPony();
        var statue = TestCharacters.Add<Statue>("Statue", x: 1);

        var finger = play.Touch(StatueLeftEdge, y: .5f).MoveBy(x: -2, seconds: .2f);
        Assert.True(pony.IsDragged);

        finger.Lift();
        Assert.Equal(0, statue.taps);
    }

    [Fact]
    public void Falling_animal_that_is_caught_does_not_land()
    {
        var pony = AddPony(y: 3);
        pony.IsInAir = true;

        pony.Drop();
        play.Wait(.1f);
        play.Touch("Pony").MoveBy(x: .4f, seconds: .1f);
        play.Wait(1);

        Assert.True(pony.Transform.Position.Y > 2);
        Assert.Empty(pony.events);
    }

    [Fact]
    public void Animal_that_is_deactivated_in_the_air_falls_when_it_is_active_again()
    {
        var pony = AddPony();
        play.Touch("Pony").MoveBy(y: 2, seconds: .1f);
        for (int i = 0; i < 2; i++)
        {
            Assert.True(pony is { IsInAir: true, Transform.Position.Y: > .5f });
            pony.Object.IsActive = false;
            play.Wait(.1f);
            pony.Object.IsActive = true;
            play.Wait(.1f);
        }
        play.Wait(1);

        Assert.False(pony.IsInAir);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Single(pony.events, static entry => entry.StartsWith("lands", StringComparison.Ordinal));
    }

    // Without a wait, the finger is lifted while the animal still moves to the peg.
    [Theory]
    [InlineData(.5f)]
    [InlineData(0)]
    public void Animal_snaps_to_a_peg_once_and_is_assigned_to_it_on_release(float seconds)
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3);
        stool.Transform.Rotation = Angle.Euler(0, 180, 0);
        var pony = AddPony(configure: pony =>
        {
            pony.AddSnapPegs([stool, stool]);
            pony.SnapHole!.Transform.LocalPosition = new(0, .25f, 0);
        });
        Assert.Single(pony.snapPegs);

        // The finger stops beside the peg, within the snap distance.
        var finger = play.Touch("Pony").MoveBy(x: 2.65f, y: 1);
        play.Wait(seconds);
        Assert.Same(stool, pony.SnapPeg);

        finger.Lift();
        play.Wait(Time.FrameSeconds);
        Assert.Equal(["clicks onto stool"], pony.events);
        Assert.Equal(new Vector3(3, .75f, 0), pony.Transform.Position);
        Assert.Equal(180, pony.YawOf().Rounded());
        Assert.Equal(["on", "released", "assigned at 3"], stool.events);
        Assert.Same(stool, pony.SnapHole!.AttachedPeg);

        stool.events.Clear();
        pony.events.Clear();
        play.Drag("Pony", new Vector3(-2, .3f, 0)).Wait(.2f);
        Assert.Equal(["off"], stool.events);
        Assert.Equal(["leaves stool"], pony.events);
        Assert.Null(stool.AttachedItem);
        Assert.Null(pony.SnapPeg);
        Assert.Null(pony.SnapHole.AttachedPeg);
    }

    // The snap distance of the animal is 61.2 pixels.
    [Theory]
    [InlineData(.61f, 9, 9, "near")]
    [InlineData(.62f, 9, 9, null)]
    [InlineData(.3f, -.3f, 9, "near")]
    [InlineData(.4f, -.3f, 9, "far")]
    [InlineData(9, 9, 0, null)]
    public void Animal_snaps_to_the_nearest_available_peg(float nearX, float farX, float takenX, string? expected)
    {
        var near = TestCharacters.CreatePeg<BaseSnapPeg>("near", nearX, 0);
        var far = TestCharacters.CreatePeg<BaseSnapPeg>("far", farX, 0);
        var taken = TestCharacters.CreatePeg<BaseSnapPeg>("taken", takenX, 0);
        var unavailable = TestCharacters.CreatePeg<BaseSnapPeg>("shut", .01f, 0);
        taken.Attach(TestCharacters.Add<Animal>("Goat", x: 5));
        unavailable.SetAvailable(false);
        var pony = AddPony(configure: pony => pony.AddSnapPegs([near, far, taken, unavailable]));
        play.Wait(Time.FrameSeconds);

        Assert.Equal(expected, pony.GetSnapPeg(default, Quaternion.Identity)?.Name);
    }

    [Fact]
    public void Animal_that_is_attached_to_another_peg_leaves_the_first_one()
    {
        Stool first = TestCharacters.CreatePeg<Stool>("one", 2);
        Stool second = TestCharacters.CreatePeg<Stool>("other", 4);
        var pony = AddPony();

        play.Wait(Time.FrameSeconds);
        pony.AttachToBaseSnapPeg(first);
        pony.AttachToBaseSnapPeg(second);

        Assert.Equal(["clicks onto one", "leaves one", "clicks onto other"], pony.events);
        Assert.Equal(["on"], first.events);
        Assert.Null(first.AttachedItem);
        Assert.Equal(pony, second.AttachedItem);
        Assert.Equal(new(4, 1, 0), pony.Transform.Position);
    }

    [Fact]
    public void Animal_cannot_be_attached_to_an_occupied_peg()
    {
        Stool stool = TestCharacters.CreatePeg<Stool>("stool", 2);
        AddPony().AttachToBaseSnapPeg(stool);
        var goat = TestCharacters.Add<Animal>("Goat");

        goat.AttachToBaseSnapPeg(stool);

        Assert.Null(goat.SnapPeg);
    }

    [Fact]
    public void Animal_can_only_be_detached_from_its_own_peg()
    {
        Stool emptyStool = TestCharacters.CreatePeg<Stool>("empty", 2);
        Stool stool = TestCharacters.CreatePeg<Stool>("stool", 4);
        var pony = AddPony();
        play.Wait(Time.FrameSeconds);
        pony.AttachToBaseSnapPeg(stool);

        pony.DetachFromBaseSnapPeg(emptyStool, shouldDragDetach: true);
        Assert.Same(stool, pony.SnapPeg);

        pony.DetachFromBaseSnapPeg(stool, shouldDragDetach: true);
        Assert.Equal(["on", "off"], stool.events);
        Assert.Null(pony.SnapPeg);
    }

    [Fact]
    public void Only_the_first_finger_drags_the_animal_and_losing_the_focus_releases_it()
    {
        var pony = AddPony();
        var firstFinger = play.Touch("Pony");
        play.Touch("Pony").MoveBy(x: 3);
        play.Wait(.1f);
        Assert.True(pony is { IsDragged: false, Transform.Position.X: 0 });

        firstFinger.MoveBy(y: 2);
        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(1);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);

        play.Tap("Pony");
        Assert.Equal("tap", pony.events[^1]);
    }

    [Fact]
    public void Animal_stays_in_place_if_the_finger_does_not_hit_its_dragging_plane()
    {
        var ghost = TestCharacters.Add<Ghost>("Ghost", x: 3);
        play.Touch("Ghost").MoveBy(x: -2);
        Assert.Equal(3, ghost.Transform.Position.X);
    }

    [Fact]
    public void Peg_is_free_again_if_a_finger_still_drags_the_animal_that_was_attached_to_it()
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", -4);
        var pony = AddPony();

        var finger = play.Touch("Pony").MoveBy(x: .6f, y: .6f, seconds: .2f);

        pony.AttachToBaseSnapPeg(stool);
        finger.MoveBy(x: .6f, seconds: .2f);

        Assert.Null(pony.SnapPeg);
        Assert.Null(stool.AttachedItem);
    }
}
