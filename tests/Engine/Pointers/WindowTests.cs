using SDL;
using static SDL.SDL3;

namespace Toybox.Engine.Tests;

public sealed unsafe class WindowTests : IDisposable
{
    const float Width = 400;
    const float Height = 200;

    Window window = null!;
    WindowEvents events = null!;

    public WindowTests() => OpenWindow(Width, Height);

    void OpenWindow(float width, float height)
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
        Screen.Resize(width: 1280, height: 720);
    }

    static void SendEvent(SDL_EventType type, Func<SDL_Event, SDL_Event>? configure = null)
    {
        var sdlEvent = new SDL_Event { type = (uint)type };
        if (configure is not null) sdlEvent = configure(sdlEvent);
        SDL_PushEvent(&sdlEvent);
    }

    static void SendFinger(SDL_EventType type, ulong finger, float x, float y) => SendEvent(type, sdlEvent =>
    {
        sdlEvent.tfinger.touchID = (SDL_TouchID)7;
        sdlEvent.tfinger.fingerID = (SDL_FingerID)finger;
        sdlEvent.tfinger.x = x;
        sdlEvent.tfinger.y = y;
        return sdlEvent;
    });

    static void SendMouse(SDL_EventType type, float x, float y, SDL_MouseID mouse = default) => SendEvent(type, sdlEvent =>
    {
        sdlEvent.button.button = 1;
        sdlEvent.button.which = mouse;
        sdlEvent.button.x = x;
        sdlEvent.button.y = y;
        return sdlEvent;
    });

    /// <summary>Handles all pending window events and advances by one frame. Returns the IDs and positions of the pointers.</summary>
    (int, Vector2)[] UpdatePointers()
    {
        events.HandleAll();
        World.Step();
        return [.. Pointers.Fingers.Select(pointer => (pointer.Id, pointer.Position))];
    }

    [Fact]
    public void Fingers_are_numbered_from_zero_and_have_pixel_positions()
    {
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 90, .25f, .25f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 91, .5f, .5f);
        Assert.Equal([(0, new(100, 150)), (1, new(200, 100))], UpdatePointers());

        SendFinger(SDL_EventType.SDL_EVENT_FINGER_UP, 90, .25f, .25f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 91, .5f, 1);
        Assert.Equal([(1, new(200, 0))], UpdatePointers());

        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 92, 0, 0);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 91, 0, 0);
        Assert.Equal([(0, new(0, 200))], UpdatePointers());
    }

    [Fact]
    public void Mouse_events_from_touches_are_ignored()
    {
        SendMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20, SDL_TOUCH_MOUSEID);
        Assert.Empty(UpdatePointers());

        SendMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 20);
        Assert.Equal([(Pointers.MouseId, new(10, 180))], UpdatePointers());

        SendEvent(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        Assert.Empty(UpdatePointers());
        Assert.False(World.HasFocus);
    }

    [Fact]
    public void Tall_window_shows_the_view_in_its_middle_and_converts_touch_positions()
    {
        OpenWindow(width: 400, height: 800);
        Assert.Equal(new Vector2(400, 300), Screen.Size);
        Assert.Equal(new(Vector2.Zero, new(400, 300)), Screen.SafeArea);

        SendMouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 10, 270);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 90, .5f, .5f);
        SendFinger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 91, .25f, .95f);
        Assert.Equal([(Pointers.MouseId, new(10, 280)), (0, new(200, 150)), (1, new(100, 0))], UpdatePointers());
    }

    static void PressKey(SDL_Scancode key, SDL_Keymod modifier, bool isRepeated) => SendEvent(SDL_EventType.SDL_EVENT_KEY_DOWN, sdlEvent =>
    {
        sdlEvent.key.scancode = key;
        sdlEvent.key.mod = modifier;
        sdlEvent.key.repeat = isRepeated;
        return sdlEvent;
    });

    [Fact]
    public void F11_and_alt_enter_toggle_full_screen_and_the_state_is_saved()
    {
        AssertFullScreenAfter(SDL_Scancode.SDL_SCANCODE_F11, SDL_Keymod.SDL_KMOD_NONE, isFullScreen: true);
        AssertFullScreenAfter(SDL_Scancode.SDL_SCANCODE_RETURN, SDL_Keymod.SDL_KMOD_NONE, isFullScreen: true);
        AssertFullScreenAfter(SDL_Scancode.SDL_SCANCODE_RETURN, SDL_Keymod.SDL_KMOD_LALT, isFullScreen: false);
        AssertFullScreenAfter(SDL_Scancode.SDL_SCANCODE_F11, SDL_Keymod.SDL_KMOD_NONE, isFullScreen: true);

        void AssertFullScreenAfter(SDL_Scancode key, SDL_Keymod modifier, bool isFullScreen)
        {
            PressKey(key, modifier, isRepeated: false);
            events.HandleAll();
            // Repeated events of a held key must be ignored.
            PressKey(key, modifier, isRepeated: true);
            events.HandleAll();
            Assert.Equal(isFullScreen, window.IsFullScreen);
            Assert.Equal(isFullScreen ? 1 : 0, Preferences.GetInt(WindowEvents.FullScreenKey, defaultValue: -1));
        }
    }

    [Fact]
    public void Back_key_is_handled()
    {
        SendEvent(SDL_EventType.SDL_EVENT_KEY_DOWN, sdlEvent =>
        {
            sdlEvent.key.scancode = SDL_Scancode.SDL_SCANCODE_AC_BACK;
            sdlEvent.key.key = SDL_Keycode.SDLK_AC_BACK;
            return sdlEvent;
        });

        UpdatePointers();

        Assert.True(Keyboard.WasPressed(Key.Back));
    }

    [Fact]
    public void Minimised_window_pauses_the_app_and_closing_it_quits()
    {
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
