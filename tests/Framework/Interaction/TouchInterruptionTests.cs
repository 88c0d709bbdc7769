using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchInterruptionTests : TouchInputTestBase
{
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

    [Fact]
    public void Cancelled_press_is_no_drag_of_an_object_that_requires_a_deliberate_drag()
    {
        toy.requiresDeliberateDrag = true;
        play.Touch(PixelAt(0));
        toy.CancelDrag();

        Assert.Equal("TouchBegin, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Losing_the_focus_ends_a_touch()
    {
        play.Touch(PixelAt(0)).Wait(Time.FrameSeconds);
        World.SetFocus(false);
        World.SetFocus(true);
        Assert.Equal("TouchBegin, Tap 0.03, TouchEnd", TakeEvents());
    }

    [Fact]
    public void Losing_the_focus_ends_a_drag()
    {
        play.Touch(PixelAt(0)).MoveTo(PixelAt(1), seconds: 0);
        World.SetFocus(false);
        World.SetFocus(true);
        Assert.Equal("TouchBegin, DragBegin, DragUpdate 100 px, DragEnd 100 px, TouchEnd", TakeEvents());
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
    }

    [Fact]
    public void Touch_whose_end_was_missed_is_no_tap()
    {
        var finger = play.Touch(PixelAt(0));
        toy.Object.IsActive = false;
        finger.Wait(.5f).Lift();
        toy.Object.IsActive = true;
        play.Wait(1);

        Assert.Equal("TouchBegin, TouchEnd", TakeEvents());
    }
}
