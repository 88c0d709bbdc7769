using Quillmark.Inputs;

namespace Toybox.Core.Tests;

public sealed class GestureTests
{
    readonly GestureInput input = new();

    [Fact]
    public void Short_touch_is_a_tap()
    {
        input.Touch(seconds: .15f, new Vector2(100));

        Assert.Equal(["press", "release", "tap"], input.events);
    }

    [Fact]
    public void Long_touch_is_a_long_press()
    {
        input.Touch(seconds: 1.5f, new Vector2(100));

        Assert.Equal(["press", "long press", "release"], input.events);
        Assert.Equal(TouchPhase.Ended, input.Service.GetTouch(1).phase);
        Assert.Empty(input.Service.ActiveTouches);
    }

    [Fact]
    public void Movement_starts_a_drag_and_is_recorded()
    {
        Vector2[] path = [new(100), new(130, 100), new(160, 100), new(190, 100)];

        input.Touch(seconds: 0, path);

        Assert.Equal(["press", "drag", "release"], input.events);
        Assert.Equal(path, input.Service.GetTouch(1).pathPositions);
    }

    [Fact]
    public void Finger_that_returns_and_rests_after_a_drag_also_makes_a_long_press()
    {
        input.Touch(seconds: 1, new(100), new(140, 100), new(100, 100));

        Assert.Equal(["press", "drag", "long press", "release"], input.events);
    }

    [Fact]
    public void Two_fingers_start_a_pinch()
    {
        Pointers.Press(1, new(300, 500));
        Pointers.Press(2, new(600, 500));
        input.Simulate(.1f);
        Pointers.Move(2, new(660, 500));
        input.Simulate(.1f);
        Assert.Equal(1, input.Gestures.GetPinchValue());

        Pointers.Move(2, new(800, 500));
        input.Simulate(.1f);
        Assert.Equal(1 + 140f / Screen.Height, input.Gestures.GetPinchValue(), 1e-5f);

        Pointers.Release(1);
        input.Simulate(.1f);
        Assert.Equal(["press", "press", "drag", "pinch 2", "release", "pinch ended"], input.events);
    }
}
