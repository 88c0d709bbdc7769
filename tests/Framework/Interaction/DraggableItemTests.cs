using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class DraggableItemTests : TeddyTestBase
{
    [Theory]
    [InlineData(true, 2.2f, .1f)]
    [InlineData(false, 2, -.1f)]
    public void Dragged_item_stays_under_the_finger_on_its_dragging_plane(bool keepsOffset, float x, float y)
    {
        teddy.Item.applyDragOffset = keepsOffset;
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);

        var finger = play.Touch(PixelAt(-.2f, -.2f)).MoveTo(PixelAt(-.1f, -.2f), seconds: 0).MoveTo(PixelAt(2, -.1f), seconds: 0);
        Assert.Equal(x, teddy.Transform.Position.X, 1e-4f);
        Assert.Equal(y, teddy.Transform.Position.Y, 1e-4f);
        Assert.Equal(3, teddy.Transform.Position.Z, 1e-4f);
        Assert.Equal(30, teddy.Transform.EulerAngles.Z, 1e-2f);
        Assert.True(teddy.Item.IsDragging);

        finger.Lift();
        Assert.False(teddy.Item.IsDragging);
        Assert.Equal("begin, end", teddy.TakeEvents());
    }

    [Theory]
    [InlineData(.1f, .2f, 0, false, "begin, end, tap")]
    [InlineData(1, .2f, 0, false, "begin, end")]
    [InlineData(.1f, .2f, 1.2f, false, "begin, end")]
    [InlineData(.1f, .2f, 0, true, "begin, end")]
    public void Quick_drag_that_ends_close_to_its_start_is_a_tap(float firstX, float lastX, float seconds, bool becomesFixed,
        string expectedEvents)
    {
        teddy.Item.onDragEnd += _ => teddy.Item.CanDrag = !becomesFixed;
        Drag(firstX, lastX).Wait(seconds).Lift();
        Assert.Equal(expectedEvents, teddy.TakeEvents());
    }

    [Fact]
    public void Item_that_cannot_be_dragged_still_accepts_taps()
    {
        teddy.Item.CanDrag = false;
        Drag(2);
        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("tap", teddy.TakeEvents());
        Assert.Equal(default, teddy.Transform.Position);
    }

    [Fact]
    public void Item_is_dropped_if_the_finger_was_lifted_while_the_item_was_disabled()
    {
        var finger = Drag(2);
        teddy.Item.IsEnabled = false;
        finger.Lift().Wait(Time.FrameSeconds);
        teddy.Item.IsEnabled = true;
        Assert.Equal("begin, end", teddy.TakeEvents());

        play.Touch(PixelAt(2), frames: 2, PixelAt(3));
        Assert.Equal("begin, end", teddy.TakeEvents());
    }
}
