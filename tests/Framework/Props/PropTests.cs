using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class PropTests : PropFixture
{
    [Fact]
    public void Prop_that_is_released_in_the_air_returns_home()
    {
        var (cup, home, _) = AddCupAtHome();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-2, -3), seconds: .3f);
        Assert.Equal("off home", TakeEvents());
        AssertNear(new(-2, -1, 0), cup.Transform.Position);
        Assert.Equal(20, cup.Transform.EulerAngles.Z, .1f);

        finger.Lift().Wait(.1f);
        Assert.True(cup.Transform.Position.Y > .3f);

        play.Wait(.2f);
        Assert.Equal("on home, home", TakeEvents());
        Assert.Equal(home, cup.AttachPoint);
    }

    [Fact]
    public void Prop_snaps_to_an_attach_point_close_to_the_finger()
    {
        var (cup, _, shelf) = AddCupAtHome();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-1), seconds: .2f).MoveTo(FlatTestScene.PixelAt(.1f, 1), seconds: 0)
            .Wait(.2f);
        Assert.Equal("off home, on shelf", TakeEvents());
        Assert.Equal(shelf, cup.AttachPoint);
        AssertNear(shelf.Transform.Position, cup.Transform.Position);

        finger.Lift().Wait(.5f);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Attached_prop_follows_the_finger_at_once_but_a_tap_with_a_finger_that_slips_leaves_it_in_place()
    {
        var (cup, home, _) = AddCupAtHome();
        cup.RemoveAttachPoint(home);
        cup.OnTap += _ => events.Add("tap");

        var finger = play.Touch("Cup").MoveBy(x: .3f, seconds: .1f);
        AssertNear(new(-2.7f, 0, 0), cup.Transform.Position);

        finger.Lift().Wait(.2f);
        AssertNear(home.Transform.Position, cup.Transform.Position, tolerance: .001f);
        Assert.Equal("tap", TakeEvents());
    }

    [Fact]
    public void Prop_that_turns_upright_hangs_from_the_point_where_the_finger_caught_it()
    {
        const float GripHeight = .4f;
        var cup = AddCup(x: 0);
        cup.Transform.Rotation = Angle.Euler(0, 0, -90);
        play.Wait(Time.FrameSeconds);

        play.Touch(FlatTestScene.PixelAt(GripHeight)).MoveTo(FlatTestScene.PixelAt(2, 1)).Wait(.3f);

        AssertNear(new(2, 1 - GripHeight, 0), cup.Transform.Position);
    }

    [Fact]
    public void Prop_returns_to_its_original_position_although_its_home_is_reserved()
    {
        var (cup, home, shelf) = AddCupAtHome();
        cup.AttachToPoint(shelf);
        home.ReserveFor(new NullReservable());
        events.Clear();

        cup.Release();
        play.Wait(.5f);

        Assert.Equal("off shelf, home", TakeEvents());
        Assert.False(cup.IsAttached);
        AssertNear(home.Transform.Position, cup.Transform.Position);
    }

    [Fact]
    public void Prop_can_be_caught_on_its_way_home()
    {
        var cup = AddReturningCup();

        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(1, 2), seconds: .2f).Wait(.3f);
        AssertNear(new(1, 2, 0), cup.Transform.Position);

        // A call of Release has no effect while a finger holds the cup.
        cup.Release();
        play.Wait(.3f);
        AssertNear(new(1, 2, 0), cup.Transform.Position);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Prop_stops_returning_home_when_it_is_attached()
    {
        var cup = AddReturningCup();
        var shelf = AddAttachPoint("shelf", 5);

        cup.AttachToPoint(shelf);
        play.Wait(.5f);

        Assert.Equal("on shelf", TakeEvents());
        Assert.Equal(shelf.Transform.Position, cup.Transform.Position);
    }

    [Fact]
    public void Prop_returns_to_an_origin_that_was_set_during_the_drag()
    {
        var cup = AddCup();
        play.Wait(Time.FrameSeconds);
        var finger = play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(1, 2), seconds: .2f);

        cup.SetOrigin(new(3, 1, 0), new(0, 90, 0));
        finger.Lift().Wait(.5f);

        AssertNear(new(3, 1, 0), cup.Transform.Position);
        Assert.Equal(90, cup.Transform.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Prop_that_becomes_draggable_during_a_touch_stays_in_place()
    {
        var cup = AddCup();
        play.Wait(Time.FrameSeconds);
        var position = cup.Transform.Position;
        cup.IsDraggable = false;
        var finger = play.Touch("Cup").MoveBy(x: 2, seconds: .2f);

        cup.IsDraggable = true;
        finger.MoveBy(x: 2, seconds: .2f).Lift().Wait(.5f);

        AssertNear(position, cup.Transform.Position);
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = .1f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");

    /// <summary>Adds a cup that is attached to its home position, and a free shelf to which it can also be attached.</summary>
    (BaseProp Cup, AttachPoint Home, AttachPoint Shelf) AddCupAtHome()
    {
        AttachPoint home = AddAttachPoint("home", -3);
        AttachPoint shelf = AddAttachPoint("shelf", 0, 1);
        var cup = AddCup(configure: cup =>
        {
            cup.attachPoints = [home, shelf];
            cup.dragRotation = new(0, 0, 20);
            cup.groundLevel = -1;
        });
        home.attachedItem = cup;
        play.Wait(Time.FrameSeconds);
        Assert.Equal("on home", TakeEvents());
        return (cup, home, shelf);
    }

    /// <summary>Adds a cup that has been dragged away from its home position, and has just started to return.</summary>
    BaseProp AddReturningCup()
    {
        var cup = AddCup(configure: cup => cup.useDragOffset = false);
        play.Wait(Time.FrameSeconds).Drag("Cup", new Vector3(0, 0, 0)).Wait(.1f);
        return cup;
    }
}
