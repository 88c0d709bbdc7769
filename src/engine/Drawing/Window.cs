using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Window in which the game is shown. It can also be created hidden (headless), which works without a display.</summary>
public sealed unsafe class Window : IDisposable
{
    const int MinWidth = 200;
    const int MinHeight = 100;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    // Height of the whole window in pixels, including any bars above and below the image.
    int windowHeight;
    int barHeight;

    /// <summary>Opens a window.</summary>
    /// <param name="title">Title of the window. The system's volume mixer shows it too.</param>
    /// <param name="width">Initial width, if the window does not fill the screen.</param>
    /// <param name="height">Initial height, if the window does not fill the screen.</param>
    /// <param name="offscreen">Whether to render without a visible window.</param>
    /// <param name="fillsScreen">Whether the window fills the whole screen.</param>
    public Window(string title, int width, int height, bool offscreen = false, bool fillsScreen = false)
    {
        SetHints();
        SDL_SetAppMetadata(title, appversion: null, appidentifier: null);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (fillsScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        SDL_Window* newWindow;
        SDL_GLContextState* newContext;
        bool isOpen = TryOpen(offscreen ? "offscreen" : null, title, width, height, flags, &newWindow, &newContext, out string error);
        // Some systems can only render to a window, so a hidden one is created.
        if (!isOpen && offscreen)
        {
            isOpen =
                TryOpen(driver: null, title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN, &newWindow, &newContext, out error);
        }
        if (!isOpen) throw new InvalidOperationException($"No picture can be drawn: {error}");
        window = newWindow;
        context = newContext;
        GL = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_SetWindowMinimumSize(window, MinWidth, MinHeight);
        SDL_GL_SetSwapInterval(1);
        if (OperatingSystem.IsLinux()) ShowIcon();
        // Waits until the desktop has resized the window, so that the first frame already has the final size.
        if (fillsScreen) SDL_SyncWindow(window);
    }

    public GL GL { get; }

    /// <summary>Physical pixels per window coordinate. Greater than 1 on high-DPI displays.</summary>
    internal float PixelDensity => MathF.Max(SDL_GetWindowPixelDensity(window), .1f);

    /// <summary>Whether the window fills its screen. If there are several screens, the others are not affected.</summary>
    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window, value);
    }

    static void SetHints()
    {
        // Prevents touches from being reported as mouse events as well, and vice versa.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        // Without this hint, Windows only flashes the taskbar button when the window is raised.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
    }

    /// <summary>Shows an error message in a dialog, and waits until it is closed. Also works without a window.</summary>
    public static void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, window: null);

    /// <summary>Creates a window and its OpenGL context. Returns false if this fails.</summary>
    /// <param name="driver">Name of the video driver, or null for the system's default.</param>
    static bool TryOpen(string? driver, string title, int width, int height, SDL_WindowFlags flags, SDL_Window** window,
        SDL_GLContextState** context, out string error)
    {
        error = "";
        if (driver is null) SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        else SDL_SetHint(SDL_HINT_VIDEO_DRIVER, driver);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            error = SDL_GetError() ?? "";
            return false;
        }
        RequestContextVersion();
        *window = SDL_CreateWindow(title, width, height, flags);
        *context = *window == null ? null : SDL_GL_CreateContext(*window);
        if (*context != null) return true;
        error = SDL_GetError() ?? "";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return false;
    }

    // Requests OpenGL 3.3, the oldest version that the shaders support.
    static void RequestContextVersion()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <summary>Brings the window to the front and gives it the keyboard focus, even if it was minimised.</summary>
    internal void BringToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    // On Windows and macOS, the icon belongs to the program's files instead.
    void ShowIcon()
    {
        var icon = SDL_LoadPNG(Path.Combine(Files.PackagedFolder, "Icon.png"));
        if (icon == null) return;
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Updates the size, resolution and safe area of <see cref="Screen"/>.</summary>
    public void UpdateScreen()
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(window, &width, &height) || width < 1 || height < 1) return;
        // The display scale is relative to the standard resolution of the system.
        const float MobileDpi = 160;
        const float DesktopDpi = 96;
        float standardDpi = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS() ? MobileDpi : DesktopDpi;
        float scale = SDL_GetWindowDisplayScale(window);
        if (scale > 0) Screen.Dpi = standardDpi * scale;
        int pictureHeight = Screen.GetVisibleHeight(width, height);
        windowHeight = height;
        barHeight = (height - pictureHeight) / 2;
        Screen.Resize(width, pictureHeight, SafeAreaIn(width, pictureHeight));
    }

    // Converts the safe area of the system, which is measured from the upper left corner of the window.
    UiArea? SafeAreaIn(int pictureWidth, int pictureHeight)
    {
        SDL_Rect safe;
        if (!SDL_GetWindowSafeArea(window, &safe)) return null;
        var pictureSize = new Vector2(pictureWidth, pictureHeight);
        return new(ToPicture(safe.x, safe.y + safe.h), ToPicture(safe.x + safe.w, safe.y));

        Vector2 ToPicture(int x, int y)
        {
            var position = new Vector2(x, -y) * PixelDensity + new Vector2(0, windowHeight - barHeight);
            return Vector2.Clamp(position, Vector2.Zero, pictureSize);
        }
    }

    /// <summary>
    /// Converts a window position to a screen position in pixels. A position on a letterbox bar is clamped to the nearest edge of the
    /// image.
    /// </summary>
    /// <param name="position">Position as fractions from the upper left corner of the window.</param>
    internal Vector2 PixelAt(Vector2 position) => PixelAt(position.X * Screen.Width, position.Y * windowHeight);

    /// <summary>
    /// Converts a window position, in pixels from the upper left corner, to a screen position. Positions on the letterbox bars are clamped
    /// to the nearest edge of the image.
    /// </summary>
    internal Vector2 PixelAt(float x, float y) =>
        new(x, barHeight > 0 ? Math.Clamp(windowHeight - barHeight - y, 0, Screen.Height - 1) : windowHeight - y);

    /// <summary>Shows a finished frame in the window.</summary>
    public void Present(Framebuffer framebuffer)
    {
        GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer.Output);
        GL.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        if (windowHeight > Screen.Height)
        {
            RgbaColour barColour = Palette.Night;
            GL.ClearColor(barColour.Red, barColour.Green, barColour.Blue, 1);
            GL.Clear(ClearBufferMask.ColorBufferBit);
        }
        GL.BlitFramebuffer(0, 0, framebuffer.Width, framebuffer.Height, 0, barHeight, Screen.Width, barHeight + Screen.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        SDL_GL_SwapWindow(window);
    }

    /// <summary>Enables or disables text input. On tablets, this shows or hides the on-screen keyboard.</summary>
    internal void SetTextInput(bool isOn)
    {
        if (SDL_TextInputActive(window) == isOn) return;
        if (isOn) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
