using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DraggableItemTests : TeddyTestBase
{
    [Fact]
    public void Item_that_keeps_its_offset_stays_where_it_was_touched()
    {
        teddy.Item.applyDragOffset = true;
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);

        play.Touch(PixelAt(-.2f, -.2f)).MoveTo(PixelAt(-.1f, -.2f), seconds: 0).MoveTo(PixelAt(2, -.1f), seconds: 0);

        AssertNear(new(2.2f, .1f, 3), teddy.Transform.Position);
    }

    [Fact]
    public void Item_dragged_from_beside_it_moves_as_far_as_the_finger()
    {
        teddy.Item.applyDragOffset = true;
        AddBox("Bell", x: 1).Add<MobbiTouchInput>().IsDraggable = false;

        play.Touch(PixelAt(.6f)).MoveTo(PixelAt(2.6f));

        AssertNear(new(2, 0, 0), teddy.Transform.Position);
    }

    [Fact]
    public void Item_without_an_offset_is_centred_under_the_finger()
    {
        teddy.Item.applyDragOffset = false;
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);

        play.Touch(PixelAt(-.2f, -.2f)).MoveTo(PixelAt(-.1f, -.2f), seconds: 0).MoveTo(PixelAt(2, -.1f), seconds: 0);

        AssertNear(new(2, -.1f, 3), teddy.Transform.Position);
    }

    [Fact]
    public void Dragged_item_has_its_own_plane_and_rotation()
    {
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);

        var finger = Drag(1, 2);
        Assert.Equal(3, teddy.Transform.Position.Z, 1e-4f);
        Assert.Equal(30, teddy.Transform.EulerAngles.Z, 1e-2f);
        Assert.True(teddy.Item.IsDragging);

        finger.Lift();
        Assert.False(teddy.Item.IsDragging);
        Assert.Equal("begin, end", TakeEvents());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(1.2f, false)]
    public void Touch_whose_finger_slips_is_a_tap(float restSeconds, bool canHoldItems)
    {
        if (canHoldItems) teddy.Object.Add<FakeItemHolder>().teddy = teddy;
        Drag(.1f, .2f).Wait(restSeconds).Lift();
        Assert.Equal("tap", TakeEvents());
        play.Wait(.5f);
        AssertNear(default, teddy.Transform.Position);
    }

    [Fact]
    public void Drag_that_returns_from_far_away_is_no_tap()
    {
        Drag(1, .2f).Lift();
        Assert.Equal("begin, end", TakeEvents());
    }

    [Fact]
    public void Slow_drag_is_no_tap()
    {
        Drag(.1f).Wait(.5f).MoveTo(PixelAt(.4f)).Lift();
        Assert.Equal("begin, end", TakeEvents());
    }

    [Fact]
    public void Item_that_cannot_be_dragged_still_accepts_taps()
    {
        teddy.Item.CanDrag = false;
        Drag(2);
        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("tap", TakeEvents());
        Drag(.1f, .2f).Lift();
        Assert.Equal("tap", TakeEvents());
        Assert.Equal(default, teddy.Transform.Position);
    }

    [Fact]
    public void Item_is_dropped_if_the_finger_was_lifted_while_the_item_was_disabled()
    {
        var finger = Drag(2);
        teddy.Item.IsEnabled = false;
        finger.Lift().Wait(Time.FrameSeconds);
        teddy.Item.IsEnabled = true;
        Assert.Equal("begin, end", TakeEvents());

        play.Touch(PixelAt(2), frames: 2, PixelAt(3));
        Assert.Equal("begin, end", TakeEvents());
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.Equal(0, Vector3.Distance(expected, actual), 2e-4f);
}
