using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Where pictures are shown; or drawn off the screen, which needs no display.</summary>
public sealed unsafe class Window : IDisposable
{
    const int MinWidth = 200;
    const int MinHeight = 100;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    // Pixels: the height of the whole window, and of the bar below the picture.
    int windowHeight;
    int barHeight;

    public GL GL { get; }

    /// <param name="fillsScreen">It has that size once it no longer does.</param>
    public Window(string title, int width, int height, bool offscreen = false, bool fillsScreen = false)
    {
        // Fingers are fingers and the mouse is the mouse: neither shall also say what the other does.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        // Without this hint, Windows only flashes the taskbar button when the window is raised.
        SDL_SetHint(SDL_HINT_FORCE_RAISEWINDOW, "1");
        // The name is shown in the system's volume mixer.
        SDL_SetAppMetadata(title, null, null);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (fillsScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        SDL_Window* opened;
        SDL_GLContextState* drawing;
        string? trouble = Open(offscreen ? "offscreen" : null, title, width, height, flags, &opened, &drawing);
        // Some systems cannot draw without a window. There it is one that nobody sees.
        if (offscreen && trouble is not null)
            trouble = Open(null, title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN, &opened, &drawing);
        if (trouble is not null) throw new InvalidOperationException($"No picture can be drawn: {trouble}");
        window = opened;
        context = drawing;
        GL = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_SetWindowMinimumSize(window, MinWidth, MinHeight);
        SDL_GL_SetSwapInterval(1);
        if (OperatingSystem.IsLinux()) ShowIcon();
        // Desktops take their time; the first picture shall have its size.
        if (fillsScreen) SDL_SyncWindow(window);
    }

    /// <summary>Shows an error message in a dialog and waits until it is closed. No window needs to be open.</summary>
    public static void Complain(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    /// <param name="driver">None for the one that the system likes best.</param>
    /// <returns>Why there is no picture, or null.</returns>
    static string? Open(string? driver, string title, int width, int height, SDL_WindowFlags flags, SDL_Window** window,
        SDL_GLContextState** context)
    {
        if (driver is null) SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        else SDL_SetHint(SDL_HINT_VIDEO_DRIVER, driver);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return SDL_GetError() ?? "";
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        *window = SDL_CreateWindow(title, width, height, flags);
        *context = *window == null ? null : SDL_GL_CreateContext(*window);
        if (*context != null) return null;
        string reason = SDL_GetError() ?? "";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        return reason;
    }

    /// <summary>Pixels for one unit in which the system counts places in windows.</summary>
    internal float PixelDensity => MathF.Max(SDL_GetWindowPixelDensity(window), .1f);

    /// <summary>Nothing else is on the screen where it is. Other screens stay as they are.</summary>
    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>Brings the window to the front and gives it the keyboard focus, also if it was minimised.</summary>
    internal void BringToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    // Windows and macOS take the icon from the program's files.
    void ShowIcon()
    {
        var icon = SDL_LoadPNG(Path.Combine(Files.PackagedFolder, "Icon.png"));
        if (icon == null) return;
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Tells <see cref="Screen"/> what the picture is like now.</summary>
    public void UpdateScreen()
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(window, &width, &height) || width < 1 || height < 1) return;
        // A scale of one stands for the density that the system takes for granted.
        float usualDpi = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS() ? 160 : 96;
        float scale = SDL_GetWindowDisplayScale(window);
        if (scale > 0) Screen.Dpi = usualDpi * scale;
        int shown = Screen.HeightIn(width, height);
        windowHeight = height;
        barHeight = (height - shown) / 2;
        SDL_Rect safe;
        Vector4? area = null;
        if (SDL_GetWindowSafeArea(window, &safe))
            area = Vector4.Clamp(new Vector4(safe.x, -safe.y - safe.h, safe.x + safe.w, -safe.y) * PixelDensity + new Vector4(0, 1, 0, 1)
                * (height - barHeight),
                Vector4.Zero, new(width, shown, width, shown));
        Screen.Resize(width, shown, area);
    }

    /// <summary>The pixel of the picture at a place in the window. A finger on a bar is at the picture's edge.</summary>
    /// <param name="shares">Of the whole window, from the upper left.</param>
    internal Vector2 PixelAt(Vector2 shares) => PixelAt(shares.X * Screen.Width, shares.Y * windowHeight);

    /// <summary>The same for pixels of the window, from the upper left.</summary>
    internal Vector2 PixelAt(float x, float y) =>
        new(x, barHeight > 0 ? Math.Clamp(windowHeight - barHeight - y, 0, Screen.Height - 1) : windowHeight - y);

    /// <summary>Brings a finished picture to the screen.</summary>
    public void Show(Framebuffer picture)
    {
        GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, picture.Resolved);
        GL.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        if (windowHeight > Screen.Height)
        {
            Tint night = Palette.Night;
            GL.ClearColor(night.Red, night.Green, night.Blue, 1);
            GL.Clear(ClearBufferMask.ColorBufferBit);
        }
        GL.BlitFramebuffer(0, 0, picture.Width, picture.Height, 0, barHeight, Screen.Width, barHeight + Screen.Height,
            ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        SDL_GL_SwapWindow(window);
    }

    /// <summary>Lets the system type into the window: on tablets this brings up the keyboard.</summary>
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
