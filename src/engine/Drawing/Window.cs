using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Window of the game, with an OpenGL context. It can also be off-screen (headless), which works without a display.</summary>
public sealed unsafe class Window : IDisposable
{
    const int MinWidth = 200;
    const int MinHeight = 100;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    /// <summary>Opens a window.</summary>
    /// <param name="title">Title of the window. The system's volume mixer shows it too.</param>
    /// <param name="width">Initial width, if the window does not fill the screen.</param>
    /// <param name="height">Initial height, if the window does not fill the screen.</param>
    /// <param name="offscreen">Whether to render off-screen, without a visible window.</param>
    /// <param name="fillsScreen">Whether to open the window in full-screen mode.</param>
    /// <param name="fitsDisplay">Whether to reduce the initial size if the display is smaller.</param>
    public Window(string title, int width, int height, bool offscreen = false, bool fillsScreen = false, bool fitsDisplay = false)
    {
        var native = WindowOpener.Open(title, width, height, offscreen, fillsScreen, fitsDisplay);
        window = native.Window;
        context = native.Context;
        Layout = new(window);
        GL = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_SetWindowMinimumSize(window, MinWidth, MinHeight);
        SDL_GL_SetSwapInterval(1);
        if (OperatingSystem.IsLinux()) ShowIcon();
        // Waits until the desktop has resized the window, so that the first frame already has the final size.
        if (fillsScreen) SDL_SyncWindow(window);
    }

    public GL GL { get; }

    internal WindowLayout Layout { get; }

    /// <summary>Whether the window is in full-screen mode. This affects only one screen if there are several.</summary>
    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>Shows an error dialog, and waits until it is closed. Also works without a window.</summary>
    public static void ShowError(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, window: null);

    /// <summary>Brings the window to the front and gives it the keyboard focus, even if it was minimised.</summary>
    internal void BringToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <inheritdoc cref="WindowLayout.UpdateScreen"/>
    public void UpdateScreen() => Layout.UpdateScreen();

    /// <summary>Presents a finished frame in the window.</summary>
    public void Present(Framebuffer framebuffer)
    {
        GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, framebuffer.Output);
        GL.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        var letterbox = Layout.Letterbox;
        if (letterbox.WindowHeight > Screen.Height) DrawLetterboxBars();
        var filter = framebuffer.Height == Screen.Height ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        GL.BlitFramebuffer(0, 0, framebuffer.Width, framebuffer.Height, 0, letterbox.BarHeight, Screen.Width,
            letterbox.BarHeight + Screen.Height, ClearBufferMask.ColorBufferBit, filter);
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

    // On Windows and macOS, the icon belongs to the program's files instead.
    void ShowIcon()
    {
        var icon = SDL_LoadPNG(Path.Combine(Files.PackagedFolder, "Icon.png"));
        if (icon == null) return;
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    // Fills the whole window. The image then covers everything except the bars.
    void DrawLetterboxBars()
    {
        RgbaColour colour = Palette.Night;
        GL.ClearColor(colour.Red, colour.Green, colour.Blue, 1);
        GL.Clear(ClearBufferMask.ColorBufferBit);
    }
}
