using SDL;

namespace Toybox;

/// <summary>Maps SDL key codes to keys of the <see cref="Keyboard"/>.</summary>
static class KeyMap
{
    /// <summary>
    /// Returns the key of a keyboard event. Letters and digits follow the keyboard layout, other keys their physical position.
    /// </summary>
    public static Key Translate(in SDL_KeyboardEvent key) => (int)key.key switch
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
