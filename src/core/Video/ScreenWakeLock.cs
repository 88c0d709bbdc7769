using SDL;

namespace Quillmark.VideoPlayer;

/// <summary>Keeps the screen on while a video is playing.</summary>
static class ScreenWakeLock
{
    static ScreenWakeLock() => World.Ended += () => IsHeld = false;

    public static bool IsHeld
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (World.IsHeadless) return;
            if (value) SDL3.SDL_DisableScreenSaver();
            else SDL3.SDL_EnableScreenSaver();
        }
    }
}
