using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Processes the events of a window, such as touches, mouse and keyboard input, and changes of its size and focus.</summary>
sealed unsafe class WindowEvents(Window window)
{
    /// <summary>Name of the preference for full-screen mode.</summary>
    internal const string FullScreenKey = "window.fills_screen";

    // Fingers that touch the screen. The index is the pointer ID. Null for unused IDs.
    readonly List<(SDL_TouchID Screen, SDL_FingerID Finger)?> fingers = [];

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
                Pointers.Press(AddFinger(e.tfinger), PositionOf(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when FindFinger(e.tfinger) is >= 0 and var id:
                Pointers.Move(id, PositionOf(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when FindFinger(e.tfinger) is >= 0 and var id:
                Pointers.Release(id, PositionOf(e.tfinger));
                fingers[id] = null;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when FindFinger(e.tfinger) is >= 0 and var id:
                Pointers.Cancel(id);
                fingers[id] = null;
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when TogglesFullScreen(e.key):
                if (e.key.repeat) break;
                bool fillsScreen = !window.IsFullScreen;
                window.IsFullScreen = fillsScreen;
                Preferences.Set(FullScreenKey, fillsScreen ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Keyboard.Press(KeyOf(e.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Keyboard.Release(KeyOf(e.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Keyboard.Type(e.text.GetText() ?? "");
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                World.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                World.SetFocus(false);
                fingers.Clear();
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

    int FindFinger(in SDL_TouchFingerEvent finger) => fingers.IndexOf((finger.touchID, finger.fingerID));

    // Returns the pointer ID of a new touch, which is the lowest unused one from 0. The IDs of the system can be any number.
    int AddFinger(in SDL_TouchFingerEvent finger)
    {
        int id = FindFinger(finger);
        if (id < 0) id = fingers.IndexOf(null);
        if (id < 0)
        {
            id = fingers.Count;
            fingers.Add(null);
        }
        fingers[id] = (finger.touchID, finger.fingerID);
        return id;
    }

    // Whether a key press toggles full-screen mode: F11 or Alt+Enter.
    static bool TogglesFullScreen(in SDL_KeyboardEvent key) => key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    // Letters and digits are identified by their key labels, other keys by their position.
    static Key KeyOf(in SDL_KeyboardEvent key) => (int)key.key switch
    {
        >= 'a' and <= 'z' and var letter => Key.A + (letter - 'a'),
        >= '0' and <= '9' and var digit => Key.D0 + (digit - '0'),
        _ => key.scancode switch
        {
            SDL_Scancode.SDL_SCANCODE_ESCAPE or SDL_Scancode.SDL_SCANCODE_AC_BACK => Key.Back,
            SDL_Scancode.SDL_SCANCODE_RETURN or SDL_Scancode.SDL_SCANCODE_KP_ENTER => Key.Enter,
            SDL_Scancode.SDL_SCANCODE_0 or SDL_Scancode.SDL_SCANCODE_KP_0 => Key.D0,
            >= SDL_Scancode.SDL_SCANCODE_1 and <= SDL_Scancode.SDL_SCANCODE_9 and var row => Key.D1 + (row - SDL_Scancode.SDL_SCANCODE_1),
            >= SDL_Scancode.SDL_SCANCODE_KP_1 and <= SDL_Scancode.SDL_SCANCODE_KP_9 and var pad =>
                Key.D1 + (pad - SDL_Scancode.SDL_SCANCODE_KP_1),
            SDL_Scancode.SDL_SCANCODE_TAB => Key.Tab,
            SDL_Scancode.SDL_SCANCODE_SPACE => Key.Space,
            SDL_Scancode.SDL_SCANCODE_BACKSPACE => Key.Backspace,
            SDL_Scancode.SDL_SCANCODE_DELETE => Key.Delete,
            SDL_Scancode.SDL_SCANCODE_LEFT => Key.Left,
            SDL_Scancode.SDL_SCANCODE_RIGHT => Key.Right,
            SDL_Scancode.SDL_SCANCODE_UP => Key.Up,
            SDL_Scancode.SDL_SCANCODE_DOWN => Key.Down,
            SDL_Scancode.SDL_SCANCODE_HOME => Key.Home,
            SDL_Scancode.SDL_SCANCODE_END => Key.End,
            SDL_Scancode.SDL_SCANCODE_LSHIFT or SDL_Scancode.SDL_SCANCODE_RSHIFT => Key.Shift,
            SDL_Scancode.SDL_SCANCODE_LCTRL or SDL_Scancode.SDL_SCANCODE_RCTRL => Key.Control,
            SDL_Scancode.SDL_SCANCODE_LALT or SDL_Scancode.SDL_SCANCODE_RALT => Key.Alt,
            >= SDL_Scancode.SDL_SCANCODE_F1 and <= SDL_Scancode.SDL_SCANCODE_F12 and var f => Key.F1 + (f - SDL_Scancode.SDL_SCANCODE_F1),
            _ => Key.Other,
        },
    };
}
