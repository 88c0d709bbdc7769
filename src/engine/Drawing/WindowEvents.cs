using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Processes window events, such as touch, mouse and keyboard input, resizing and focus changes.</summary>
sealed unsafe class WindowEvents(Window window)
{
    readonly MouseEvents mouse = new(window);
    readonly TouchEvents touches = new(window);
    readonly KeyEvents keys = new(window);

    /// <summary>Processes all pending events.</summary>
    public void HandleAll()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            mouse.Handle(e);
            touches.Handle(e);
            keys.Handle(e);
            HandleWindowChange(e.Type);
        }
    }

    void HandleWindowChange(SDL_EventType type)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                World.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                World.SetFocus(false);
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
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                Sound.ExpectDevice();
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_TERMINATING or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                World.Quit();
                break;
        }
    }
}
