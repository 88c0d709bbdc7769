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
        toy.OnTouch += (_, value, type) => events.Add(Describe(type, value));
        return toy;
    }

    // The value of a drag event is a squared distance on the screen.
    static string Describe(MobbiTouchInputType type, float value)
    {
        if (type is MobbiTouchInputType.DragUpdate or MobbiTouchInputType.DragEnd) return $"{type} {MathF.Sqrt(value):0} px";
        return value == 0 ? $"{type}" : $"{type} {value:0.##}";
    }

    string TakeEvents() => events.JoinAndClear();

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

    [Flags]
    public enum Gestures
    {
        None = 0,
        Tap = 1,
        LongPress = 2,
        Drag = 4,
    }

    [Theory]
    [InlineData(Gestures.LongPress | Gestures.Drag, 2, 0, "TouchBegin, TouchEnd")]
    [InlineData(Gestures.Tap | Gestures.Drag, 30, 0, "TouchBegin, TouchEnd")]
    [InlineData(Gestures.Tap, 2, 1, "TouchBegin, TouchEnd")]
    [InlineData(Gestures.None, 2, 1, "")]
    public void Disabled_gestures_are_not_reported(Gestures enabledGestures, int frames, int moves, string expected)
    {
        toy.IsTappable = enabledGestures.HasFlag(Gestures.Tap);
        toy.IsLongPressable = enabledGestures.HasFlag(Gestures.LongPress);
        toy.IsDraggable = enabledGestures.HasFlag(Gestures.Drag);
        play.Touch(PixelAt(0), frames, [.. Enumerable.Range(1, moves).Select(x => PixelAt(x))]);
        Assert.Equal(expected, TakeEvents());
    }

    [Theory]
    [InlineData(1.99f, 1.99f, 2, "TouchBegin, TouchEnd")]
    [InlineData(2, 0, 2, "TouchBegin, SwipeRight 200, TouchEnd")]
    [InlineData(-3, 2, 2, "TouchBegin, SwipeLeft 300, TouchEnd")]
    [InlineData(1, 2.5f, 2, "TouchBegin, SwipeUp 250, TouchEnd")]
    [InlineData(0, -2, 2, "TouchBegin, SwipeDown 200, TouchEnd")]
    [InlineData(2, 2, 2, "TouchBegin, SwipeRight 200, TouchEnd")]
    [InlineData(3, 0, 20, "TouchBegin, LongPressBegin, LongPressEnd 0.33, TouchEnd")]
    public void Long_and_quick_flick_is_a_swipe(float x, float y, int frames, string expected)
    {
        toy.IsSwipeable = true;
        Assert.False(toy.IsDraggable);
        play.Touch(PixelAt(0), frames, PixelAt(x, y));
        Assert.Equal(expected, TakeEvents());
    }

    [Fact]
    public void Drags_take_precedence_if_a_scene_enables_drags_and_swipes()
    {
        toy.isDraggable = true;
        toy.isSwipeable = true;

        play.Touch(PixelAt(0), frames: 2, PixelAt(3));
        Assert.Equal("TouchBegin, DragBegin, DragUpdate 300 px, DragEnd 300 px, TouchEnd", TakeEvents());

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
    public void Second_finger_is_ignored()
    {
        var firstFinger = play.Touch(PixelAt(0));
        play.Touch(PixelAt(.2f)).MoveTo(PixelAt(1), seconds: 0).Lift();
        Assert.Equal("TouchBegin", TakeEvents());
        firstFinger.Lift();
        Assert.Equal("Tap 0.07, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Deactivation_during_a_drag_ends_it_and_activation_restores_the_enabled_gestures()
    {
        toy.IsLongPressable = false;
        var finger = play.Touch(PixelAt(0)).MoveTo(PixelAt(1), seconds: 0);
        events.Clear();
        toy.SetInteractive(false);
        Assert.Equal("DragEnd 100 px, TouchEnd", TakeEvents());
        Assert.False(toy.IsTappable);
        Assert.False(toy.IsLongPressable);
        Assert.False(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);

        finger.MoveTo(PixelAt(0), seconds: 0).Lift().Touch(PixelAt(0), frames: 2);
        toy.SetInteractive(false);
        Assert.Equal("", TakeEvents());

        toy.SetInteractive(true);
        Assert.True(toy.IsTappable);
        Assert.False(toy.IsLongPressable);
        Assert.True(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
    }

    [Fact]
    public void Scene_transition_ends_a_touch()
    {
        var system = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        var lateToy = LogTouches(AddBox("Late", 3).Add<MobbiTouchInput>());

        var finger = play.Touch(PixelAt(3)).MoveTo(PixelAt(4), seconds: 0);
        events.Clear();
        system.OnTransitionStart?.Invoke();
        Assert.Equal("DragEnd 100 px, TouchEnd", TakeEvents());

        finger.MoveTo(PixelAt(3), seconds: 0).Lift();
        lateToy.IsEnabled = false;
        Assert.Null(system.OnTransitionStart);
        Assert.Equal("", TakeEvents());
    }

    [Theory]
    [InlineData(false, "TouchBegin, Tap 0.03, TouchEnd")]
    [InlineData(true, "TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd")]
    public void Losing_the_focus_ends_a_touch(bool isDragged, string expected)
    {
        var finger = play.Touch(PixelAt(0));
        if (isDragged) finger.MoveTo(PixelAt(1), seconds: 0);
        else play.Wait(Time.FrameSeconds);
        World.SetFocus(false);
        World.SetFocus(true);
        Assert.Equal(expected, TakeEvents());
    }

    [Fact]
    public void Touch_whose_end_was_missed_is_ended_before_the_next_one()
    {
        var finger = play.Touch(PixelAt(0)).MoveTo(PixelAt(.2f), seconds: 0);
        toy.IsEnabled = false;
        finger.Wait(.1f).Lift();
        events.Clear();
        toy.IsEnabled = true;
        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("DragEnd 20 px, TouchEnd, TouchBegin, Tap 0.03, TouchEnd", TakeEvents());

        finger = play.Touch(PixelAt(0));
        toy.Object.IsActive = false;
        finger.Wait(.5f).Lift();
        toy.Object.IsActive = true;
        play.Wait(1);
        // The missed touch does not count as a tap.
        Assert.Equal("TouchBegin, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Gesture_can_be_transferred_to_a_new_object()
    {
        toy.isTappable = false;
        toy.isDraggable = false;
        toy.isLongPressable = false;
        var finger = play.Touch(PixelAt(0));
        var brick = LogTouches(AddBox("Brick", 5).Add<MobbiTouchInput>());
        Pointers.Transfer(Pointers.Fingers[0], brick.Object);
        finger.MoveTo(PixelAt(1), seconds: 0).Lift();

        Assert.Equal("TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd", TakeEvents());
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

    [Fact]
    public void Copy_of_a_touched_object_has_no_touch_but_the_same_gestures()
    {
        play.Touch(PixelAt(0));
        toy.SetInteractive(false);
        var copy = LogTouches(toy.Object.Copy(position: new(3, 0, 0)).Get<MobbiTouchInput>()!);
        copy.SetInteractive(true);
        play.Touch(PixelAt(3), frames: 2);
        Assert.EndsWith("TouchBegin, Tap 0.03, TouchEnd", TakeEvents());
    }
}
