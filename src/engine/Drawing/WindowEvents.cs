using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Processes the events of a window, such as touches, mouse and keyboard input, and changes of its size and focus.</summary>
sealed unsafe class WindowEvents(Window window)
{
    /// <summary>Name of the preference for full-screen mode.</summary>
    internal const string FullScreenKey = "window.fills_screen";

    readonly TouchIds touches = new();

    /// <summary>Processes all events since the last call.</summary>
    public void HandleAll()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Handle(e);
    }

    void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsLeftMouseButton(e.button):
                Pointers.Press(Pointers.MouseId, PositionOf(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsLeftMouseButton(e.button):
                Pointers.Release(Pointers.MouseId, PositionOf(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID
                && (e.motion.state & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0:
                Pointers.Move(Pointers.MouseId, PositionOf(e.motion.x, e.motion.y));
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnScreen(e.tfinger):
                Pointers.Press(touches.Add(e.tfinger), PositionOf(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when touches.Find(e.tfinger) is >= 0 and var id:
                Pointers.Move(id, PositionOf(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when touches.Find(e.tfinger) is >= 0 and var id:
                Pointers.Release(id, PositionOf(e.tfinger));
                touches.Remove(id);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when touches.Find(e.tfinger) is >= 0 and var id:
                Pointers.Cancel(id);
                touches.Remove(id);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when TogglesFullScreen(e.key):
                if (e.key.repeat) break;
                bool fillsScreen = !window.IsFullScreen;
                window.IsFullScreen = fillsScreen;
                Preferences.Set(FullScreenKey, fillsScreen ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Keyboard.Press(KeyMap.Translate(e.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Keyboard.Release(KeyMap.Translate(e.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Keyboard.Type(e.text.GetText() ?? "");
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                World.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                World.SetFocus(false);
                touches.Clear();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN
                or SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND:
                World.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN
                or SDL_EventType.SDL_EVENT_WILL_ENTER_FOREGROUND:
                World.SetPaused(false);
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                window.UpdateScreen();
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                World.Quit();
                break;
        }
    }

    static bool IsLeftMouseButton(in SDL_MouseButtonEvent button) =>
        button.Button == SDLButton.SDL_BUTTON_LEFT && button.which != SDL_TOUCH_MOUSEID;

    // Touchpads are excluded, since they move the mouse instead.
    static bool IsOnScreen(in SDL_TouchFingerEvent finger) => SDL_GetTouchDeviceType(finger.touchID)
        is not (SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE);

    Vector2 PositionOf(float x, float y) => window.PixelAt(x * window.PixelDensity, y * window.PixelDensity);

    // Converts the touch position, which is reported in fractions of the window size.
    Vector2 PositionOf(in SDL_TouchFingerEvent finger) => window.PixelAt(new(finger.x, finger.y));

    // Whether a key press toggles full-screen mode: F11 or Alt+Enter.
    static bool TogglesFullScreen(in SDL_KeyboardEvent key) => key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
}
