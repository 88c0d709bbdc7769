using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class GestureSettingsTests : TouchInputTestBase
{
    [Flags]
    public enum Gestures
    {
        None = 0,
        Tap = 1,
        LongPress = 2,
        Drag = 4,
        Swipe = 8,
    }

    Gestures EnabledGestures =>
        (toy.IsTappable ? Gestures.Tap : 0) | (toy.IsLongPressable ? Gestures.LongPress : 0)
        | (toy.IsDraggable ? Gestures.Drag : 0) | (toy.IsSwipeable ? Gestures.Swipe : 0);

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

    [Fact]
    public void Drags_take_precedence_if_a_scene_enables_drags_and_swipes()
    {
        toy.isDraggable = true;
        toy.isSwipeable = true;

        play.Touch(PixelAt(0), frames: 2, PixelAt(3));
        Assert.Equal("TouchBegin, DragBegin, DragUpdate 300 px, DragEnd 300 px, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Scene_can_disable_swipes()
    {
        toy.isDraggable = true;
        toy.isSwipeable = true;

        toy.ToggleOffSwiping();

        Assert.Equal(Gestures.Drag, EnabledGestures & (Gestures.Drag | Gestures.Swipe));
    }

    [Fact]
    public void Scene_can_disable_drags()
    {
        toy.isDraggable = true;
        toy.isSwipeable = true;

        toy.ToggleOffDragging();

        Assert.Equal(Gestures.Swipe, EnabledGestures & (Gestures.Drag | Gestures.Swipe));
    }

    [Fact]
    public void Deactivation_during_a_drag_ends_it()
    {
        var finger = play.Touch(PixelAt(0)).MoveTo(PixelAt(1), seconds: 0);
        events.Clear();

        toy.SetInteractive(false);
        Assert.Equal("DragEnd 100 px, TouchEnd", TakeEvents());

        finger.MoveTo(PixelAt(0), seconds: 0).Lift();
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Inactive_toy_reports_no_gestures()
    {
        toy.SetInteractive(false);
        Assert.Equal(Gestures.None, EnabledGestures);

        play.Touch(PixelAt(0), frames: 2);
        toy.SetInteractive(false);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Activation_restores_the_enabled_gestures()
    {
        toy.IsLongPressable = false;
        toy.SetInteractive(false);
        toy.SetInteractive(false);

        toy.SetInteractive(true);

        Assert.Equal(Gestures.Tap | Gestures.Drag, EnabledGestures);
    }
}
