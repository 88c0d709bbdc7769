using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AnimalDragTests
{
    sealed class Pony : Animal
    {
        public string events = "";

        public override void OnTap(PointerEvent eventData) => events += "tap ";

        public override void Land()
        {
            base.Land();
            events += $"lands at {BodyVelocity.Y:0} ";
        }

        protected override void HandleOnSnappedToPeg(BaseSnapPeg peg) => events += $"clicks onto {peg.Name} ";

        protected override void HandleOnRemovedFromPeg(BaseSnapPeg peg) => events += $"leaves {peg.Name} ";
    }

    sealed class Stool : BaseSnapPeg
    {
        public string events = "";

        public override void AnimalDragAttached(ISnappable item) => events += "on ";

        public override void AnimalDragDetached(ISnappable item) => events += "off ";

        public override void AnimalAttachedReleased(ISnappable item) => events += "released ";

        public override void AssignSnappableItem(ISnappable item) => events += $"assigned at {item.transform.Position.X} ";
    }

    /// <summary>Is carried in a plane behind the viewer, which no finger ever meets.</summary>
    sealed class Ghost : Animal
    {
        public override Plane GetDraggingPlane() => new(-Vector3.UnitZ, -99);
    }

    /// <summary>No finger takes it along.</summary>
    sealed class Statue : Animal
    {
        public int taps;

        public override bool CanBeDragged => false;

        public override void OnTap(PointerEvent eventData) => taps++;
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    Pony Add(float x = 0, float y = 0, Action<Pony>? configure = null) => Farm.Add("Pony", x, y, configure);

    [Fact]
    public void Low_over_the_floor_it_walks_and_higher_up_it_hangs()
    {
        var pony = Add();
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(-200, 30), 1);
        Assert.True(pony is { IsDragged: true, IsInAir: false });
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Equal(270f, pony.YawOf().Rounded());
        // Two units a second: twice as much with legs that go as fast as they can.
        Assert.Equal(2 * pony.walkMaxSpeed, pony.CurrentWalkSpeed, .3f);
        Assert.InRange(pony.BodyVelocity.X, -4, -1);

        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(0, 150), .3f);
        Assert.True(pony is { IsInAir: true, CurrentWalkSpeed: 0 });
        Assert.Equal(1.8f, pony.Transform.Position.Y, .05f);

        play.Release(pointerId).Wait(.2f);
        Assert.True(pony is { IsDragged: false, IsInAir: true });
        play.Wait(.2f);
        Assert.False(pony.IsInAir);
        Assert.Equal(0f, pony.Transform.Position.Y);
        Assert.Equal("lands at -12 ", pony.events);
        Assert.True(pony.animator!.IsInState("Land"));
    }

    [Fact]
    public void Whoever_cannot_be_dragged_is_tapped_by_a_finger_that_slips_but_not_by_one_that_passes()
    {
        var statue = Farm.Add<Statue>("Statue");
        foreach (var (direction, seconds, taps) in new[] { (20, .1f, 1), (20, .8f, 2), (200, .1f, 2) })
        {
            int pointerId = play.Press("Statue");
            play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(direction, 0), seconds).Release(pointerId);
            Assert.Equal(taps, statue.taps);
        }
    }

    [Fact]
    public void A_finger_that_drags_from_whoever_cannot_be_taken_takes_the_one_right_beside_him()
    {
        var pony = Add();
        var statue = Farm.Add<Statue>("Statue", 1);
        Vector2 from = Camera.Main!.ToScreen(statue.Transform.Position + Vector3.UnitY / 2).AsVector2();
        Vector2 step = new(-1, 0);
        while (Pointers.FindHits(from + step)[0].Object == statue.Object) from += step;
        int pointerId = play.Press(from);
        play.Move(pointerId, from + new Vector2(-200, 0), .2f);
        Assert.True(pony.IsDragged);
        play.Release(pointerId);
        Assert.Equal(0, statue.taps);
    }

    [Fact]
    public void Caught_again_it_does_not_land()
    {
        var pony = Add(y: 3);
        pony.IsInAir = true;
        pony.Drop();
        play.Wait(.1f);
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(40, 0), .1f).Wait(1);
        Assert.True(pony.Transform.Position.Y > 2);
        Assert.Equal("", pony.events);
    }

    [Fact]
    public void Switched_off_in_the_air_it_comes_down_when_it_is_back()
    {
        var pony = Add();
        play.Move(play.Press("Pony"), Pointers.Fingers[0].Position + new Vector2(0, 200), .1f);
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
        Assert.Single(pony.events.Split("lands")[1..]);
    }

    // A quick finger lets go while it still rushes there.
    [Theory]
    [InlineData(.5f)]
    [InlineData(0)]
    public void It_clicks_onto_a_peg_once_and_is_put_there_when_the_finger_lets_go(float seconds)
    {
        var stool = Farm.CreatePeg<Stool>("stool", 3);
        stool.Transform.Rotation = Angle.Euler(0, 180, 0);
        var pony = Add(configure: pony =>
        {
            pony.AddSnapPegs([stool, stool]);
            pony.SnapHole!.Transform.LocalPosition = new(0, .25f, 0);
        });
        Assert.Single(pony.snapPegs);
        // Half a unit beside it.
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(265, 100)).Wait(seconds);
        Assert.Same(stool, pony.SnapPeg);
        play.Release(pointerId).Wait(Time.FrameSeconds);
        Assert.Equal("clicks onto stool ", pony.events);
        Assert.Equal(new Vector3(3, .75f, 0), pony.Transform.Position);
        Assert.Equal(180, pony.YawOf().Rounded());
        Assert.Equal("on released assigned at 3 ", stool.events);
        Assert.Same(stool, pony.SnapHole!.AttachedPeg);

        stool.events = "";
        pony.events = "";
        play.Drag("Pony", new Vector3(-2, .3f, 0)).Wait(.2f);
        Assert.Equal("off ", stool.events);
        Assert.Equal("leaves stool ", pony.events);
        Assert.True(stool.AttachedItem is null && pony.SnapPeg is null && pony.SnapHole.AttachedPeg is null);
    }

    // A peg 61.2 pixels away is as far as it can be.
    [Theory]
    [InlineData(.61f, 9, 9, "near")]
    [InlineData(.62f, 9, 9, null)]
    [InlineData(.3f, -.3f, 9, "near")]
    [InlineData(.4f, -.3f, 9, "far")]
    [InlineData(9, 9, 0, null)]
    public void It_takes_the_nearest_peg_that_takes_it(float near, float far, float taken, string? expected)
    {
        BaseSnapPeg[] pegs = [Farm.CreatePeg<BaseSnapPeg>("near", near, 0), Farm.CreatePeg<BaseSnapPeg>("far", far, 0),
            Farm.CreatePeg<BaseSnapPeg>("taken", taken, 0), Farm.CreatePeg<BaseSnapPeg>("shut", .01f, 0)];
        pegs[2].Attach(Farm.Add<Animal>("Goat", x: 5));
        pegs[3].SetAvailable(false);
        var pony = Add(configure: pony => pony.AddSnapPegs(pegs));
        play.Wait(Time.FrameSeconds);
        Assert.Equal(expected, pony.GetSnapPeg(default, Quaternion.Identity)?.Name);
    }

    [Fact]
    public void It_can_be_put_on_a_peg_and_taken_off_without_a_finger()
    {
        Stool stool = Farm.CreatePeg<Stool>("one", 2);
        Stool other = Farm.CreatePeg<Stool>("other", 4);
        var pony = Add();
        play.Wait(Time.FrameSeconds);
        pony.AttachToBaseSnapPeg(stool);
        pony.AttachToBaseSnapPeg(other);
        Assert.Equal("clicks onto one leaves one clicks onto other ", pony.events);
        Assert.Equal("on ", stool.events);
        Assert.Null(stool.AttachedItem);
        Assert.Equal(pony, other.AttachedItem);
        Assert.Equal(new(4, 1, 0), pony.Transform.Position);

        var goat = Farm.Add<Animal>("Goat");
        goat.AttachToBaseSnapPeg(other);
        Assert.Null(goat.SnapPeg);
        pony.DetachFromBaseSnapPeg(stool, true);
        Assert.Same(other, pony.SnapPeg);
        pony.DetachFromBaseSnapPeg(other, true);
        Assert.Equal("on off ", other.events);
        Assert.Null(pony.SnapPeg);
    }

    [Fact]
    public void Only_the_first_finger_has_it_and_it_is_let_go_when_the_app_is_left()
    {
        var pony = Add();
        int one = play.Press("Pony");
        int two = play.Press("Pony");
        play.Move(two, Pointers.Fingers[1].Position + new Vector2(300, 0)).Wait(.1f);
        Assert.True(pony is { IsDragged: false, Transform.Position.X: 0 });
        play.Move(one, Pointers.Fingers[0].Position + new Vector2(0, 200));
        World.SetFocus(false);
        World.SetFocus(true);
        play.Wait(1);
        Assert.False(pony.IsDragged);
        Assert.Equal(0f, pony.Transform.Position.Y);

        play.Tap("Pony");
        Assert.EndsWith(" tap ", pony.events);
    }

    [Fact]
    public void A_finger_that_points_past_its_plane_leaves_it_where_it_is()
    {
        var ghost = Farm.Add<Ghost>("Ghost", x: 3);
        int pointerId = play.Press("Ghost");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(-200, 0));
        Assert.Equal(3, ghost.Transform.Position.X);
    }

    [Fact]
    public void One_that_is_put_on_a_peg_under_a_finger_leaves_that_free_again()
    {
        var stool = Farm.CreatePeg<Stool>("stool", -4);
        var pony = Add();
        int pointerId = play.Press("Pony");
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(60, 60), .2f);

        pony.AttachToBaseSnapPeg(stool);
        play.Move(pointerId, Pointers.Fingers[0].Position + new Vector2(60, 0), .2f);

        Assert.Null(pony.SnapPeg);
        Assert.Null(stool.AttachedItem);
    }
}
