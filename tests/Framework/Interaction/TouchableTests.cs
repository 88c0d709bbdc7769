using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchableTests : TouchTestBase
{
    [Fact]
    public void Tap_raises_each_event_before_it_calls_the_handler()
    {
        play.Touch(PixelAt(0), frames: 2);

        Assert.Equal("touch begin, TouchBegin, tap, Tap, touch end, TouchEnd", toy.TakeEvents());
    }

    [Fact]
    public void Long_press_and_drag_raise_each_event_before_they_call_the_handler()
    {
        play.Touch(PixelAt(0), frames: 30, PixelAt(1));

        Assert.Equal("touch begin, TouchBegin, press begin, LongPressBegin, press end 0.5, LongPressEnd 0.5, drag begin, DragBegin, "
            + "drag update, DragUpdate, drag end, DragEnd, touch end, TouchEnd", toy.TakeEvents());
    }

    [Fact]
    public void Swipe_raises_each_event_before_it_calls_the_handler()
    {
        toy.IsSwipeable = true;

        play.Touch(PixelAt(0), frames: 2, PixelAt(0, 3));

        Assert.Equal("touch begin, TouchBegin, swipeup 300, SwipeUp 300, touch end, TouchEnd", toy.TakeEvents());
    }

    [Fact]
    public void Items_that_are_dragged_over_an_object_raise_no_event()
    {
        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOn(1);
        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOff(1);

        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Object_that_becomes_untouchable_during_a_drag_receives_the_end_of_the_drag()
    {
        DragUntilUntouchable();

        Assert.Equal("touch begin, TouchBegin, drag begin, DragBegin, drag update, drag end, DragEnd, touch end, TouchEnd, DragUpdate",
            toy.TakeEvents());
    }

    [Fact]
    public void Object_receives_nothing_while_it_is_untouchable()
    {
        DragUntilUntouchable();
        toy.TakeEvents();

        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("", toy.TakeEvents());

        toy.IsTouchable = true;
        play.Touch(PixelAt(0), frames: 2);
        Assert.StartsWith("touch begin", toy.TakeEvents());
    }

    [Fact]
    public void Object_that_becomes_draggable_is_no_longer_swipeable_even_after_it_was_untouchable()
    {
        toy.IsSwipeable = true;
        Assert.False(toy.IsDraggable);

        toy.IsDraggable = true;
        toy.IsTouchable = false;
        toy.IsTouchable = true;
        Assert.True(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
    }

    [Fact]
    public void Touchable_gives_access_to_its_components()
    {
        ITouchable touchable = toy;
        Assert.True(touchable.TryGetComponent<BoxCollider>(out var box));
        Assert.Same(toy.Get<BoxCollider>(), box);
        Assert.False(touchable.TryGetComponent<Camera>(out _));
        Assert.Same(toy.Transform, touchable.transform);
    }

    // Drags the toy, which becomes untouchable when the finger moves for the first time.
    void DragUntilUntouchable()
    {
        toy.recorded = entry =>
        {
            if (entry == "drag update") toy.IsTouchable = false;
        };
        play.Touch(PixelAt(0), frames: 2, PixelAt(1), PixelAt(2));
        toy.recorded = null;
    }
}
