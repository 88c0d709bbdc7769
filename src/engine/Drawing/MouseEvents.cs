using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Forwards presses of the left mouse button, and movement while it is held, from the window to <see cref="Pointers"/>.</summary>
sealed class MouseEvents(Window window)
{
    /// <summary>Handles a mouse event. Ignores all other events.</summary>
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

    // Whether an event comes from the left mouse button. False for touches, which some systems also report as mouse events.
    static bool IsLeftButton(in SDL_MouseButtonEvent button) =>
        button.Button == SDLButton.SDL_BUTTON_LEFT && button.which != SDL_TOUCH_MOUSEID;

    static bool IsDrag(in SDL_MouseMotionEvent motion) =>
        motion.which != SDL_TOUCH_MOUSEID && (motion.state & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    Vector2 GetPosition(float x, float y) => window.Layout.CoordinatesToScreen(x, y);
}
