using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Passes the left mouse button and the movements of the mouse to <see cref="Pointers"/>.</summary>
sealed class MouseEvents(Window window)
{
    /// <summary>Handles an event if it comes from the mouse.</summary>
    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsLeftButton(e.button):
                Pointers.Press(Pointers.MouseId, GetPosition(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsLeftButton(e.button):
                Pointers.Release(Pointers.MouseId, GetPosition(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when IsDrag(e.motion):
                Pointers.Move(Pointers.MouseId, GetPosition(e.motion.x, e.motion.y));
                break;
        }
    }

    // Some systems also report touches as mouse events, which are ignored.
    static bool IsLeftButton(in SDL_MouseButtonEvent button) =>
        button.Button == SDLButton.SDL_BUTTON_LEFT && button.which != SDL_TOUCH_MOUSEID;

    static bool IsDrag(in SDL_MouseMotionEvent motion) =>
        motion.which != SDL_TOUCH_MOUSEID && (motion.state & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    Vector2 GetPosition(float x, float y) => window.PixelAt(x * window.PixelDensity, y * window.PixelDensity);
}
