using SDL;

namespace Toybox;

/// <summary>
/// Forwards key presses and typed text from the window to the <see cref="Keyboard"/>. Toggles full-screen mode itself, on F11 or Alt+Enter.
/// </summary>
sealed class KeyEvents(Window window)
{
    /// <summary>Preference key for full-screen mode.</summary>
    public const string FullScreenPreference = "window.fills_screen";

    /// <summary>Handles a keyboard event. Ignores all other events.</summary>
    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_KEY_DOWN when TogglesFullScreen(e.key):
                if (!e.key.repeat) ToggleFullScreen();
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
        }
    }

    // Whether a key press toggles full-screen mode: F11 or Alt+Enter.
    static bool TogglesFullScreen(in SDL_KeyboardEvent key) => key.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    void ToggleFullScreen()
    {
        bool fillsScreen = !window.IsFullScreen;
        window.IsFullScreen = fillsScreen;
        Preferences.Set(FullScreenPreference, fillsScreen ? 1 : 0);
    }
}
