using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalSeatTests : AnimalFixture
{
    [Fact]
    public void Peg_is_added_only_once()
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3);

        var pony = AddPony(configure: pony => pony.AddSnapPegs([stool, stool]));

        Assert.Equal([stool], pony.snapPegs);
    }

    [Theory]
    [InlineData(.5f)]
    // Without a wait, the finger is lifted while the animal still moves to the peg.
    [InlineData(0)]
    public void Animal_snaps_to_a_peg_and_is_assigned_to_it_on_release(float seconds)
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3);
        var pony = AddPony(configure: pony => pony.AddSnapPegs([stool]));

        var finger = DragBesideStool();
        play.Wait(seconds);
        Assert.Same(stool, pony.SnapPeg);

        finger.Lift();
        play.Wait(Time.FrameSeconds);
        Assert.Equal(["clicks onto stool"], pony.events);
        Assert.Equal(["on", "released", "assigned at 3"], stool.events);
        Assert.Same(stool, pony.SnapHole!.AttachedPeg);
    }

    [Theory]
    [InlineData(3, "stool")]
    [InlineData(2, null)]
    public void Animal_that_is_dragged_along_the_floor_only_snaps_to_a_peg_that_it_covers(float x, string? expected)
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3, y: .5f);
        var pony = AddPony(configure: pony => pony.AddSnapPegs([stool]));

        play.Touch("Pony").MoveBy(x: x).Lift().Wait(Time.FrameSeconds);

        Assert.Equal(expected, pony.SnapPeg?.Name);
    }

    [Theory]
    [InlineData(.5f)]
    [InlineData(0)]
    public void Snap_hole_of_the_animal_is_on_the_peg_and_faces_the_same_way(float seconds)
    {
        const float HoleY = .25f;
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3);
        stool.Transform.Rotation = Angle.Euler(0, 180, 0);
        var pony = AddPony(configure: pony =>
        {
            pony.AddSnapPegs([stool]);
            pony.SnapHole!.Transform.LocalPosition = new(0, HoleY, 0);
        });

        var finger = DragBesideStool();
        play.Wait(seconds);
        finger.Lift();
        play.Wait(Time.FrameSeconds);

        Assert.Equal(stool.Transform.Position.Add(y: -HoleY), pony.Transform.Position);
        Assert.Equal(180, pony.YawOf().Rounded());
    }

    [Fact]
    public void Animal_that_is_dragged_away_leaves_its_peg()
    {
        var stool = TestCharacters.CreatePeg<Stool>("stool", 3);
        var pony = AddPony(configure: pony => pony.AddSnapPegs([stool]));
        DragBesideStool().Lift().Wait(Time.FrameSeconds);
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

    // Drags the pony beside the stool, within its snap distance.
    TestFinger DragBesideStool() => play.Touch("Pony").MoveBy(x: 2.65f, y: 1);

    sealed class Stool : BaseSnapPeg
    {
        public readonly List<string> events = [];

        public override void AnimalDragAttached(ISnappable item) => events.Add("on");

        public override void AnimalDragDetached(ISnappable item) => events.Add("off");

        public override void AnimalAttachedReleased(ISnappable item) => events.Add("released");

        public override void AssignSnappableItem(ISnappable item) => events.Add($"assigned at {item.transform.Position.X}");
    }
}
