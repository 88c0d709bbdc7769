using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchInputTests : TouchInputTestBase
{
    // 18 frames last .3 seconds, which is the limit between a tap and a long press.
    [Theory]
    [InlineData(6, 0, "TouchBegin, Tap 0.1, TouchEnd")]
    [InlineData(17, 0, "TouchBegin, Tap 0.28, TouchEnd")]
    [InlineData(30, 0, "TouchBegin, LongPressBegin, LongPressEnd 0.2, TouchEnd")]
    [InlineData(1, 1, "TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd")]
    [InlineData(1, 2, "TouchBegin, DragBegin, DragUpdate 100 px, DragUpdate 100 px, DragEnd 200 px, TouchEnd")]
    [InlineData(30, 1, "TouchBegin, LongPressBegin, LongPressEnd 0.5, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd")]
    public void Touch_is_reported_by_its_type_and_duration(int frames, int moves, string expected)
    {
        play.Touch(PixelAt(0), frames, [.. Enumerable.Range(1, moves).Select(x => PixelAt(x))]);
        Assert.Equal(expected, TakeEvents());
        Assert.False(toy.IsDragging);
        Assert.Null(toy.TouchData);
    }

    [Fact]
    public void Touch_of_three_tenths_of_a_second_is_a_long_press_and_no_tap()
    {
        // Adds up the frames like the component, so that the rounding errors are the same.
        float heldSeconds = 0;
        int frames = 0;

        while (heldSeconds < MobbiTouchInput.TapAndSwipeDetectionTime)
        {
            heldSeconds += Time.FrameSeconds;
            frames++;
        }
        play.Touch(PixelAt(0), frames);
        // The touch ends before the beginning of the long press was reported.
        Assert.StartsWith("TouchBegin, LongPressEnd", TakeEvents());

        play.Touch(PixelAt(0), frames - 1);
        Assert.StartsWith("TouchBegin, Tap", TakeEvents());
    }

    [Theory]
    [InlineData(.2f, 0, "TouchBegin, Tap 0.03, TouchEnd")]
    [InlineData(.2f, 1.2f, "TouchBegin, LongPressBegin, LongPressEnd 0.93, TouchEnd")]
    [InlineData(1, 0, "TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd")]
    public void Object_can_ignore_drags_shorter_than_a_fingertip(float distance, float restSeconds, string expected)
    {
        toy.requiresDeliberateDrag = true;
        int taps = 0;
        toy.OnTouchOrLenientTap += (_, _, type) => taps += type == MobbiTouchInputType.Tap ? 1 : 0;

        play.Touch(PixelAt(0)).MoveTo(PixelAt(distance), seconds: 0).Wait(restSeconds).Lift();

        Assert.Equal(expected, TakeEvents());
        Assert.Equal(distance < 1 ? 1 : 0, taps);
    }

    [Fact]
    public void Drag_that_a_listener_cancels_at_once_is_not_updated()
    {
        toy.requiresDeliberateDrag = true;
        toy.OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.DragBegin) toy.CancelDrag();
        };

        play.Touch(PixelAt(0), 1, PixelAt(1));

        Assert.DoesNotContain("DragUpdate", TakeEvents());
    }

    [Fact]
    public void Second_finger_is_ignored()
    {
        var firstFinger = play.Touch(PixelAt(0));
        play.Touch(PixelAt(.2f)).MoveTo(PixelAt(1), seconds: 0).Lift();
        Assert.Equal("TouchBegin", TakeEvents());
        firstFinger.Lift();
        Assert.Equal("Tap 0.07, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Items_that_are_dragged_on_or_off_are_reported_with_the_current_touch()
    {
        var pointers = new List<PointerEvent?>();
        toy.OnTouch += (pointer, _, _) => pointers.Add(pointer);

        toy.TriggerItemDraggedOn(3);
        play.Touch(PixelAt(0));
        toy.TriggerItemDraggedOff(2);

        Assert.Equal("ItemDraggedOn 3, TouchBegin, ItemDraggedOff 2", TakeEvents());
        Assert.Null(pointers[0]);
        Assert.Same(toy.TouchData, pointers[2]);
    }
}
