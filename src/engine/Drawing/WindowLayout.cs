using SDL;
using static SDL.SDL3;

namespace Toybox;

/// <summary>
/// Size and pixel density of a window, and the position of the letterboxed image in it. Converts window positions to screen positions.
/// </summary>
sealed unsafe class WindowLayout(SDL_Window* window)
{
    const float MinPixelDensity = .1f;

    // Resolutions of a display with a scale of 1, in dots per inch.
    const float MobileDpi = 160;
    const float DesktopDpi = 96;

    public Letterbox Letterbox { get; private set; }

    // Physical pixels per window coordinate. Greater than 1 on high-DPI displays.
    float PixelDensity => MathF.Max(SDL_GetWindowPixelDensity(window), MinPixelDensity);

    /// <summary>Updates the size, resolution and safe area of the <see cref="Screen"/> from the window.</summary>
    public void UpdateScreen()
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(window, &width, &height) || width < 1 || height < 1) return;
        UpdateDpi();
        int imageHeight = Screen.GetVisibleHeight(width, height);
        Letterbox = new(height, BarHeight: (height - imageHeight) / 2);
        Screen.Resize(width, imageHeight, GetSafeArea(new(width, imageHeight)));
    }

    /// <summary>Converts window coordinates, as reported by the mouse, to a screen position in pixels.</summary>
    public Vector2 CoordinatesToScreen(float x, float y) => Letterbox.ToScreen(x * PixelDensity, y * PixelDensity);

    /// <summary>Converts normalised window coordinates (0 to 1), as reported by touches, to a screen position in pixels.</summary>
    public Vector2 FractionsToScreen(float x, float y) => Letterbox.ToScreen(x * Screen.Width, y * Letterbox.WindowHeight);

    // The display scale is relative to the standard resolution of the system.
    void UpdateDpi()
    {
        float standardDpi = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS() ? MobileDpi : DesktopDpi;
        float scale = SDL_GetWindowDisplayScale(window);
        if (scale > 0) Screen.Dpi = standardDpi * scale;
    }

    // Converts the safe area of the system, which is measured from the upper left corner of the window.
    UiArea? GetSafeArea(Vector2 imageSize)
    {
        SDL_Rect safe;
        if (!SDL_GetWindowSafeArea(window, &safe)) return null;
        Vector2 upperLeft = new(safe.x, safe.y);
        Vector2 lowerRight = upperLeft + new Vector2(safe.w, safe.h);
        return Letterbox.ToImageArea(upperLeft * PixelDensity, lowerRight * PixelDensity, imageSize);
    }
}
