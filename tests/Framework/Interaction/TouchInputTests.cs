using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchInputTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly MobbiTouchInput toy;

    public TouchInputTests() => toy = LogTouches(AddBox("Toy").Add<MobbiTouchInput>());

    MobbiTouchInput LogTouches(MobbiTouchInput toy)
    {
        toy.OnTouch += (_, value, type) => events.Add(value == 0 ? $"{type}" : $"{type} {value:0.##}");
        return toy;
    }

    string TakeEvents() => events.JoinAndClear();

    // 18 frames are .3 seconds.
    [Theory]
    [InlineData(6, 0, "TouchBegin, Tap 0.1, TouchEnd")]
    [InlineData(17, 0, "TouchBegin, Tap 0.28, TouchEnd")]
    [InlineData(30, 0, "TouchBegin, LongPressBegin, LongPressEnd 0.2, TouchEnd")]
    [InlineData(1, 1, "TouchBegin, DragBegin, DragUpdate 10000, DragEnd 10000, TouchEnd")]
    [InlineData(1, 2, "TouchBegin, DragBegin, DragUpdate 10000, DragUpdate 10000, DragEnd 40000, TouchEnd")]
    [InlineData(30, 1, "TouchBegin, LongPressBegin, LongPressEnd 0.5, DragBegin, DragUpdate 10000, DragEnd 10000, TouchEnd")]
    public void A_touch_is_told_as_what_it_is(int frames, int moves, string expected)
    {
        play.Touch(PixelAt(0), frames, [.. Enumerable.Range(1, moves).Select(x => PixelAt(x))]);
        Assert.Equal(expected, TakeEvents());
        Assert.False(toy.IsDragging);
        Assert.Null(toy.TouchData);
    }

    [Fact]
    public void Three_tenths_of_a_second_are_a_long_press_and_no_tap()
    {
        float held = 0;
        int frames = 0;
        for (; held < MobbiTouchInput.TapAndSwipeDetectionTime; frames++) held += Time.FrameSeconds;
        play.Touch(PixelAt(0), frames);
        // It was over before it was told that it had begun.
        Assert.StartsWith("TouchBegin, LongPressEnd", TakeEvents());
        play.Touch(PixelAt(0), frames - 1);
        Assert.StartsWith("TouchBegin, Tap", TakeEvents());
    }

    [Theory]
    [InlineData(false, true, true, 2, 0, "TouchBegin, TouchEnd")]
    [InlineData(true, false, true, 30, 0, "TouchBegin, TouchEnd")]
    [InlineData(true, false, false, 2, 1, "TouchBegin, TouchEnd")]
    [InlineData(false, false, false, 2, 1, "")]
    public void What_it_does_not_look_for_is_not_told(bool taps, bool presses, bool drags, int frames, int moves, string expected)
    {
        toy.IsTappable = taps;
        toy.IsLongPressable = presses;
        toy.IsDraggable = drags;
        play.Touch(PixelAt(0), frames, [.. Enumerable.Range(1, moves).Select(x => PixelAt(x))]);
        Assert.Equal(expected, TakeEvents());
    }

    [Theory]
    [InlineData(1.99f, 1.99f, 2, "")]
    [InlineData(2, 0, 2, "SwipeRight 200, ")]
    [InlineData(-3, 2, 2, "SwipeLeft 300, ")]
    [InlineData(1, 2.5f, 2, "SwipeUp 250, ")]
    [InlineData(0, -2, 2, "SwipeDown 200, ")]
    [InlineData(2, 2, 2, "SwipeRight 200, ")]
    [InlineData(3, 0, 20, "")]
    public void A_flick_is_a_swipe_if_it_is_long_and_quick(float x, float y, int frames, string expected)
    {
        toy.IsSwipeable = true;
        Assert.False(toy.IsDraggable);
        play.Touch(PixelAt(0), frames, PixelAt(x, y));
        Assert.Equal($"TouchBegin, {(frames > 18 ? "LongPressBegin, LongPressEnd 0.33, " : "")}{expected}TouchEnd", TakeEvents());
    }

    [Fact]
    public void A_scene_that_sets_both_gets_drags()
    {
        toy.isDraggable = true;
        toy.isSwipeable = true;
        play.Touch(PixelAt(0), 2, PixelAt(3));
        Assert.Equal("TouchBegin, DragBegin, DragUpdate 90000, DragEnd 90000, TouchEnd", TakeEvents());
        toy.ToggleOffSwiping();
        Assert.True(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
        toy.isDraggable = true;
        toy.isSwipeable = true;
        toy.ToggleOffDragging();
        Assert.False(toy.IsDraggable);
        Assert.True(toy.IsSwipeable);
    }

    [Fact]
    public void A_second_finger_is_ignored()
    {
        int first = play.Press(PixelAt(0));
        int second = play.Press(PixelAt(.2f));
        play.Move(second, PixelAt(1), 0).Release(second);
        Assert.Equal("TouchBegin", TakeEvents());
        play.Release(first);
        Assert.Equal("Tap 0.07, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Switched_off_in_the_middle_of_a_drag_it_ends_that_and_knows_later_what_it_could_do()
    {
        toy.IsLongPressable = false;
        int pointerId = play.Press(PixelAt(0));
        play.Move(pointerId, PixelAt(1), 0);
        events.Clear();
        toy.SetInteractive(false);
        Assert.Equal("DragEnd 10000, TouchEnd", TakeEvents());
        Assert.False(toy.IsTappable);
        Assert.False(toy.IsLongPressable);
        Assert.False(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
        play.Move(pointerId, PixelAt(0), 0).Release(pointerId).Touch(PixelAt(0), 2);
        toy.SetInteractive(false);
        Assert.Equal("", TakeEvents());
        toy.SetInteractive(true);
        Assert.True(toy.IsTappable);
        Assert.False(toy.IsLongPressable);
        Assert.True(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
    }

    [Fact]
    public void Moving_on_to_another_scene_ends_a_touch()
    {
        var system = new SceneObject("Transitions").Add<TransitionSystem>();
        var late = LogTouches(AddBox("Late", 3).Add<MobbiTouchInput>());
        int pointerId = play.Press(PixelAt(3));
        play.Move(pointerId, PixelAt(4), 0);
        events.Clear();
        system.OnTransitionStart?.Invoke();
        Assert.Equal("DragEnd 10000, TouchEnd", TakeEvents());
        play.Move(pointerId, PixelAt(3), 0).Release(pointerId);
        late.IsEnabled = false;
        Assert.Null(system.OnTransitionStart);
        Assert.Equal("", TakeEvents());
    }

    [Theory]
    [InlineData(0, "TouchBegin, Tap 0.03, TouchEnd")]
    [InlineData(1, "TouchBegin, DragBegin, DragUpdate 10000, DragEnd 10000, TouchEnd")]
    public void An_app_that_goes_into_the_background_lets_go(int moves, string expected)
    {
        int pointerId = play.Press(PixelAt(0));
        if (moves > 0) play.Move(pointerId, PixelAt(1), 0);
        else play.Wait(Time.FrameSeconds);
        World.SetFocus(false);
        World.SetFocus(true);
        Assert.Equal(expected, TakeEvents());
    }

    [Fact]
    public void A_touch_whose_end_nobody_has_told_gives_way_to_the_next_one()
    {
        int pointerId = play.Press(PixelAt(0));
        play.Move(pointerId, PixelAt(.2f), 0);
        toy.IsEnabled = false;
        play.Wait(.1f).Release(pointerId);
        events.Clear();
        toy.IsEnabled = true;
        play.Touch(PixelAt(0), 2);
        Assert.Equal("DragEnd 400, TouchEnd, TouchBegin, Tap 0.03, TouchEnd", TakeEvents());

        pointerId = play.Press(PixelAt(0));
        toy.Object.IsActive = false;
        play.Wait(.5f).Release(pointerId);
        toy.Object.IsActive = true;
        play.Wait(1);
        // Nobody has tapped it.
        Assert.Equal("TouchBegin, TouchEnd", TakeEvents());
    }

    [Fact]
    public void A_gesture_can_be_handed_to_a_toy_that_was_made_under_the_finger()
    {
        toy.isTappable = false;
        toy.isDraggable = false;
        toy.isLongPressable = false;
        int pointerId = play.Press(PixelAt(0));
        var brick = LogTouches(AddBox("Brick", 5).Add<MobbiTouchInput>());
        Pointers.Transfer(Pointers.Fingers[0], brick.Object);
        play.Move(pointerId, PixelAt(1), 0).Release(pointerId);
        Assert.Equal("TouchBegin, DragBegin, DragUpdate 10000, DragEnd 10000, TouchEnd", TakeEvents());
    }

    [Fact]
    public void What_is_dragged_on_and_off_is_told_with_the_touch_if_there_is_one()
    {
        var fingers = new List<PointerEvent?>();
        toy.OnTouch += (pointer, _, _) => fingers.Add(pointer);
        toy.TriggerItemDraggedOn(3);
        play.Press(PixelAt(0));
        toy.TriggerItemDraggedOff(2);
        Assert.Equal("ItemDraggedOn 3, TouchBegin, ItemDraggedOff 2", TakeEvents());
        Assert.Null(fingers[0]);
        Assert.Same(toy.TouchData, fingers[2]);
    }

    [Fact]
    public void A_copy_of_a_toy_in_play_has_no_touch_and_can_do_what_it_could()
    {
        play.Press(PixelAt(0));
        toy.SetInteractive(false);
        var copy = LogTouches(toy.Object.Copy(at: new(3, 0, 0)).Get<MobbiTouchInput>()!);
        copy.SetInteractive(true);
        play.Touch(PixelAt(3), 2);
        Assert.EndsWith("TouchBegin, Tap 0.03, TouchEnd", TakeEvents());
    }
}
