using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Opens native windows with an OpenGL context.</summary>
static unsafe class WindowOpener
{
    readonly record struct Options(string Title, int Width, int Height, bool FitsDisplay, SDL_WindowFlags Flags);

    /// <summary>Opens a window with an OpenGL context.</summary>
    /// <param name="offscreen">Whether to render without a visible window, which also works without a display.</param>
    /// <param name="fillsScreen">Whether the window fills the whole screen.</param>
    /// <param name="fitsDisplay">Whether to reduce the initial size if the display is smaller.</param>
    /// <exception cref="InvalidOperationException">There is no display or no OpenGL.</exception>
    public static NativeWindow Open(string title, int width, int height, bool offscreen, bool fillsScreen, bool fitsDisplay)
    {
        SetHints();
        SDL_SetAppMetadata(title, appversion: null, appidentifier: null);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (fillsScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        var options = new Options(title, width, height, fitsDisplay, flags);
        var window = TryOpen(offscreen ? "offscreen" : null, options, out string error);
        // Some systems can only render to a window, so a hidden one is created.
        if (window is null && offscreen)
            window = TryOpen(driver: null, options with { Flags = flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN }, out error);
        return window ?? throw new InvalidOperationException(
            $"No picture can be drawn. Please install the latest driver for the graphics card. ({error})");
    }

    static void SetHints()
    {
        // Prevents touches from being reported as mouse events as well, and vice versa.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        // A pen only acts as a finger. Otherwise, each tap would also be a mouse click.
        SDL_SetHint(SDL_HINT_PEN_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        // Without this hint, Windows only flashes the taskbar button when the window is raised.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
    }

    /// <summary>Opens a window with an OpenGL context, or returns null if this fails.</summary>
    /// <param name="driver">Name of the video driver, or null for the system's default.</param>
    static NativeWindow? TryOpen(string? driver, Options options, out string error)
    {
        error = "";
        if (driver is null) SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        else SDL_SetHint(SDL_HINT_VIDEO_DRIVER, driver);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            error = SDL_GetError() ?? "";
            return null;
        }
        RequestContextVersion();
        var (width, height) = options.FitsDisplay ? FitDisplay(options.Width, options.Height) : (options.Width, options.Height);
        var window = SDL_CreateWindow(options.Title, width, height, options.Flags);
        var context = window == null ? null : SDL_GL_CreateContext(window);
        if (context != null && SupportsShaders()) return new(window, context);
        error = context == null ? SDL_GetError() ?? "" : "OpenGL 3 is not supported.";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return null;
    }

    // Reduces the size of a window that would not fit on the main display, and keeps its proportions.
    static (int Width, int Height) FitDisplay(int width, int height)
    {
        // Space for the title bar, and for panels that the system does not report.
        const int ReservedHeight = 80;
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable)) return (width, height);
        float scale = MathF.Min(1, MathF.Min((float)usable.w / width, (float)(usable.h - ReservedHeight) / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    // Without a graphics driver, Windows provides OpenGL 1.1 instead of failing.
    static bool SupportsShaders() => GL.GetApi(static name => SDL_GL_GetProcAddress(name)).GetInteger(GetPName.MajorVersion) >= 3;

    // Requests OpenGL 3.3, the oldest version that the shaders support.
    static void RequestContextVersion()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    }
}
