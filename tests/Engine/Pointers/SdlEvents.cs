using SDL;

namespace Toybox.Engine.Tests;

/// <summary>Creates SDL events for touches, mouse and keyboard input. Positions of touches are fractions of the window size.</summary>
static class SdlEvents
{
    public static SDL_Event Finger(SDL_EventType type, ulong finger, float x, float y)
    {
        var sdlEvent = new SDL_Event { type = (uint)type };
        sdlEvent.tfinger.touchID = (SDL_TouchID)7;
        sdlEvent.tfinger.fingerID = (SDL_FingerID)finger;
        sdlEvent.tfinger.x = x;
        sdlEvent.tfinger.y = y;
        return sdlEvent;
    }

    public static SDL_Event MouseButton(float x, float y, SDL_MouseID mouse = default)
    {
        var sdlEvent = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN };
        sdlEvent.button.button = 1;
        sdlEvent.button.which = mouse;
        sdlEvent.button.x = x;
        sdlEvent.button.y = y;
        return sdlEvent;
    }

    public static SDL_Event KeyDown(SDL_Scancode key, SDL_Keymod modifier = SDL_Keymod.SDL_KMOD_NONE, bool isRepeated = false)
    {
        var sdlEvent = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_KEY_DOWN };
        sdlEvent.key.scancode = key;
        sdlEvent.key.key = SDL3.SDL_GetKeyFromScancode(key, modifier, key_event: true);
        sdlEvent.key.mod = modifier;
        sdlEvent.key.repeat = isRepeated;
        return sdlEvent;
    }
}
