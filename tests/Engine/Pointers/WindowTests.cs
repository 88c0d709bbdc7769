using SDL;
using static SDL.SDL3;

namespace Toybox.Engine.Tests;

public sealed unsafe class WindowTests : IDisposable
{
    const float Width = 400;
    const float Height = 200;

    Window window = null!;
    WindowEvents events = null!;

    public WindowTests() => Open(Width, Height);

    void Open(float width, float height)
    {
        World.Start();
        window?.Dispose();
        window = new("Test", (int)width, (int)height, offscreen: true);
        window.UpdateScreen();
        events = new(window);
        events.HandleAll();
    }

    public void Dispose()
    {
        window.Dispose();
        Screen.Resize(1280, 720);
    }

    void SendEvent(SDL_EventType type, Func<SDL_Event, SDL_Event>? set = null)
    {
        var what = new SDL_Event { type = (uint)type };
        if (set is not null) what = set(what);
        SDL_PushEvent(&what);
    }

    void SendFinger(SDL_EventType type, ulong finger, float x, float y) => SendEvent(type, what =>
    {
        what.tfinger.touchID = (SDL_TouchID)7;
        what.tfinger.fingerID = (SDL_FingerID)finger;
        what.tfinger.x = x;
        what.tfinger.y = y;
        return what;
    });

    void Mouse(SDL_EventType type, float x, float y, SDL_MouseID which = default) => SendEvent(type, what =>
    {
        what.button.button = 1;
        what.button.which = which;
        what.button.x = x;
        what.button.y = y;
        return what;
    });

    (int, Vector2)[] Fingers()
    {
        events.HandleAll();
        World.Step();
        return [.. Pointers.Fingers.Select(pointer => (pointer.Id, pointer.Position))];
    }

    [Fact]
    public void Fingers_count_from_zero_and_stand_where_they_are_seen()
    {
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 90, .25f, .25f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 91, .5f, .5f);
        Assert.Equal([(0, new(100, 150)), (1, new(200, 100))], Fingers());
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_UP, 90, .25f, .25f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 91, .5f, 1);
        Assert.Equal([(1, new(200, 0))], Fingers());
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 92, 0, 0);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 91, 0, 0);
        Assert.Equal([(0, new(0, 200))], Fingers());
    }

    [Fact]
    public void The_mouse_is_one_finger_and_is_not_heard_when_a_finger_plays_it()
    {
        Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20, SDL_TOUCH_MOUSEID);
        Assert.Empty(Fingers());
        Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20);
        Assert.Equal([(Pointers.MouseId, new(10, 180))], Fingers());
        SendEvent(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        Assert.Empty(Fingers());
        Assert.False(World.HasFocus);
    }

    [Fact]
    public void A_tall_window_shows_the_whole_picture_in_its_middle_and_fingers_find_it_there()
    {
        Open(400, 800);
        Assert.Equal(new Vector2(400, 300), Screen.Size);
        Assert.Equal(new Vector4(0, 0, 400, 300), Screen.SafeArea);
        Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 270);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 90, .5f, .5f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 91, .25f, .95f);
        Assert.Equal([(Pointers.MouseId, new(10, 280)), (0, new(200, 150)), (1, new(100, 0))], Fingers());
    }

    [Fact]
    public void F11_and_Alt_with_Enter_change_between_the_screen_and_a_window_and_that_is_remembered()
    {
        foreach (var (code, held, fills) in new[]
        {
            (SDL_Scancode.SDL_SCANCODE_F11, SDL_Keymod.SDL_KMOD_NONE, true),
            (SDL_Scancode.SDL_SCANCODE_RETURN, SDL_Keymod.SDL_KMOD_NONE, true),
            (SDL_Scancode.SDL_SCANCODE_RETURN, SDL_Keymod.SDL_KMOD_LALT, false),
            (SDL_Scancode.SDL_SCANCODE_F11, SDL_Keymod.SDL_KMOD_NONE, true),
        })
        {
            // Whoever keeps the key down means it once.
            foreach (bool isRepeated in new[] { false, true })
                SendEvent(SDL_EventType.SDL_EVENT_KEY_DOWN, what =>
                {
                    what.key.scancode = code;
                    what.key.mod = held;
                    what.key.repeat = isRepeated;
                    return what;
                });
            events.HandleAll();
            events.HandleAll();
            Assert.Equal(fills, window.IsFullScreen);
            Assert.Equal(fills ? 1 : 0, Preferences.GetInt(WindowEvents.FullScreenKey, -1));
        }
    }

    [Fact]
    public void Keys_the_pause_and_the_end_are_passed_on()
    {
        SendEvent(SDL_EventType.SDL_EVENT_KEY_DOWN, what =>
        {
            what.key.scancode = SDL_Scancode.SDL_SCANCODE_AC_BACK;
            what.key.key = SDL_Keycode.SDLK_AC_BACK;
            return what;
        });
        Fingers();
        Assert.True(Keyboard.WasPressed(Key.Back));
        SendEvent(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        events.HandleAll();
        Assert.True(World.IsPaused);
        SendEvent(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        SendEvent(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        events.HandleAll();
        Assert.False(World.IsPaused);
        Assert.True(World.IsQuitting);
    }
}
