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
    public void Dragged_animal_walks_close_to_the_floor_and_hangs_higher_up()
    {
        var pony = AddPony();
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(-200, 30), seconds: 1);
        Assert.True(pony is { IsDragged: true, IsInAir: false });
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Equal(270f, pony.YawOf().Rounded());
        // At two units per second, the legs move at twice their usual maximum speed.
        Assert.Equal(2 * pony.walkMaxSpeed, pony.CurrentWalkSpeed, .3f);
        Assert.InRange(pony.BodyVelocity.X, -4, -1);

        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(0, 150), seconds: .3f);
        Assert.True(pony is { IsInAir: true, CurrentWalkSpeed: 0 });
        Assert.Equal(1.8f, pony.Transform.Position.Y, .05f);

        play.Release(pointerId).Wait(.2f);
        Assert.True(pony is { IsDragged: false, IsInAir: true });

        play.Wait(.2f);
        Assert.False(pony.IsInAir);
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Equal(["lands at -12"], pony.events);
        Assert.True(pony.animator!.IsInState("Land"));
    }

    [Fact]
    public void Short_slow_or_fast_drag_is_a_tap_if_the_animal_cannot_be_dragged()
    {
        var statue = TestCharacters.Add<Statue>("Statue");
        foreach (var (distance, seconds, isTap) in new[] { (20, .1f, true), (20, .8f, true), (200, .1f, false) })
        {
            statue.taps = 0;
            int pointerId = play.Press("Statue");
            play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(distance, 0), seconds).Release(pointerId);
            Assert.Equal(isTap ? 1 : 0, statue.taps);
        }
    }

    [Fact]
    public void Drag_from_an_animal_that_cannot_be_dragged_takes_the_animal_right_beside_it()
    {
        var pony = AddPony();
        var statue = TestCharacters.Add<Statue>("Statue", 1);
        // Touches the statue at the edge next to the pony.
        Vector2 touchPoint = Camera.Main!.ToScreen(statue.Transform.Position + Vector3.UnitY / 2).AsVector2();
        Vector2 step = new(-1, 0);

        while (Pointers.FindHits(touchPoint + step)[0].Object == statue.Object) touchPoint += step;
        int pointerId = play.Press(touchPoint);
        play.Move(pointerId, touchPoint + new Vector2(-200, 0), seconds: .2f);
        Assert.True(pony.IsDragged);

        play.Release(pointerId);
        Assert.Equal(0, statue.taps);
    }

    [Fact]
    public void Falling_animal_that_is_caught_does_not_land()
    {
        var pony = AddPony(y: 3);
        pony.IsInAir = true;

        pony.Drop();
        play.Wait(.1f);
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(40, 0), seconds: .1f).Wait(1);

        Assert.True(pony.Transform.Position.Y > 2);
        Assert.Empty(pony.events);
    }

    [Fact]
    public void Animal_that_is_deactivated_in_the_air_falls_when_it_is_active_again()
    {
        var pony = AddPony();
        play.Move(play.Press("Pony"), Pointers.Fingers[0].Position + new Vector2(0, 200), seconds: .1f);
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
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(265, 100)).Wait(seconds);
        Assert.Same(stool, pony.SnapPeg);

        play.Release(pointerId).Wait(Time.FrameSeconds);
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
        int firstFinger = play.Press("Pony");
        int secondFinger = play.Press("Pony");
        play.Move(secondFinger, Pointers.Fingers[1].Position + new Vector2(300, 0)).Wait(.1f);
        Assert.True(pony is { IsDragged: false, Transform.Position.X: 0 });

        play.Move(firstFinger, Pointers.Fingers[0].Position + new Vector2(0, 200));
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
        int pointerId = play.Press("Ghost");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(-200, 0));
        Assert.Equal(3, ghost.Transform.Position.X);
    }

    [Fact]
    public void Peg_is_free_again_if_a_finger_still_drags_the_animal_that_was_attached_to_it()
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", -4);
        var pony = AddPony();

        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(60, 60), seconds: .2f);

        pony.AttachToBaseSnapPeg(stool);
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(60, 0), seconds: .2f);

        Assert.Null(pony.SnapPeg);
        Assert.Null(stool.AttachedItem);
    }
}
