using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Forwards touch input from a window to <see cref="Pointers"/>.</summary>
sealed class TouchEvents(Window window)
{
    readonly TouchIds ids = new();

    /// <summary>Handles touch events, and ignores all other events. Forgets all touches when the window loses the focus.</summary>
    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnScreen(e.tfinger):
                Pointers.Press(ids.Add(e.tfinger), GetPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when ids.Find(e.tfinger) is { } id:
                Pointers.Move(id, GetPosition(e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when ids.Find(e.tfinger) is { } id:
                Pointers.Release(id, GetPosition(e.tfinger));
                ids.Remove(id);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when ids.Find(e.tfinger) is { } id:
                Pointers.Cancel(id);
                ids.Remove(id);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                ids.Clear();
                break;
        }
    }

    // Touchpads are excluded, since they move the mouse instead.
    static bool IsOnScreen(in SDL_TouchFingerEvent finger) => SDL_GetTouchDeviceType(finger.touchID)
        is not (SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE);

    Vector2 GetPosition(in SDL_TouchFingerEvent finger) => window.Layout.FractionsToScreen(finger.x, finger.y);
}
