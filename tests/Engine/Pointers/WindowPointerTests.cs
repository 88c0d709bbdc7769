using SDL;
using static SDL.SDL_EventType;

namespace Toybox.Engine.Tests;

public sealed class WindowPointerTests
{
    [Fact]
    public void Fingers_are_numbered_from_zero_and_have_pixel_positions()
    {
        using var window = new TestWindow();

        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_DOWN, 90, .25f, .25f));
        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_DOWN, 91, .5f, .5f));
        Assert.Equal([(0, new(100, 150)), (1, new(200, 100))], window.UpdatePointers());

        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_UP, 90, .25f, .25f));
        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_MOTION, 91, .5f, 1));
        Assert.Equal([(1, new(200, 0))], window.UpdatePointers());

        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_DOWN, 92, 0, 0));
        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_CANCELED, 91, 0, 0));
        Assert.Equal([(0, new(0, 200))], window.UpdatePointers());
    }

    [Fact]
    public void Mouse_events_from_touches_are_ignored()
    {
        using var window = new TestWindow();

        window.Send(SdlEvents.MouseButton(10, 20, SDL3.SDL_TOUCH_MOUSEID));
        Assert.Empty(window.UpdatePointers());

        window.Send(SdlEvents.MouseButton(10, 20));
        Assert.Equal([(Pointers.MouseId, new(10, 180))], window.UpdatePointers());

        window.Send(SDL_EVENT_WINDOW_FOCUS_LOST);
        Assert.Empty(window.UpdatePointers());
        Assert.False(World.HasFocus);
    }

    [Fact]
    public void Tall_window_shows_the_view_in_its_middle_and_converts_touch_positions()
    {
        using var window = new TestWindow(width: 400, height: 800);
        Assert.Equal(new Vector2(400, 300), Screen.Size);
        Assert.Equal(new(Vector2.Zero, new(400, 300)), Screen.SafeArea);

        window.Send(SdlEvents.MouseButton(10, 270));
        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_DOWN, 90, .5f, .5f));
        window.Send(SdlEvents.Finger(SDL_EVENT_FINGER_DOWN, 91, .25f, .95f));
        Assert.Equal([(Pointers.MouseId, new(10, 280)), (0, new(200, 150)), (1, new(100, 0))], window.UpdatePointers());
    }
}
