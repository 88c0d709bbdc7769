namespace Toybox;

/// <summary>Size, resolution and safe area of the screen. Positions are in pixels from the lower left corner.</summary>
public static class Screen
{
    /// <summary>Minimum aspect ratio (width / height) for which scenes are designed. Taller windows are letterboxed.</summary>
    public const float NarrowestAspect = 4f / 3;

    const int DefaultWidth = 1280;
    const int DefaultHeight = 720;
    const float DefaultDpi = 160;

    static readonly UiArea defaultSafeArea = new(Vector2.Zero, new(DefaultWidth, DefaultHeight));

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixel density in dots per inch, or 160 if unknown.</summary>
    public static float Dpi { get; internal set; } = DefaultDpi;

    /// <summary>Safe area of the screen, without notches and rounded corners, in pixels.</summary>
    public static UiArea SafeArea { get; internal set; } = defaultSafeArea;

    /// <summary>Raised before the screen size changes, while all screen positions are still valid.</summary>
    public static event Action? Resizing;

    public static event Action? Resized;

    /// <summary>Raised after each frame shown in the window, with the time since the previous frame, in seconds.</summary>
    public static event Action<float>? FramePresented;

    /// <summary>Sets the screen size, in pixels.</summary>
    /// <param name="safeArea">See <see cref="SafeArea"/>. Null uses the whole screen.</param>
    public static void Resize(int width, int height, UiArea? safeArea = null)
    {
        if ((width, height) == (Width, Height) && safeArea is null) return;
        Resizing?.Invoke();
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        SafeArea = safeArea ?? new(Vector2.Zero, new(width, height));
        Resized?.Invoke();
    }

    /// <summary>
    /// Returns the height of the visible area in a window of the given size, in pixels. Windows that are too tall are letterboxed.
    /// </summary>
    public static int GetVisibleHeight(int width, int height) => Math.Min(height, (int)MathF.Round(width / NarrowestAspect));

    /// <summary>Whether a position in pixels is on the screen.</summary>
    internal static bool Contains(Vector2 position) =>
        position.X >= 0 && position.Y >= 0 && position.X < Width && position.Y < Height;

    internal static void Reset()
    {
        Width = DefaultWidth;
        Height = DefaultHeight;
        Dpi = DefaultDpi;
        SafeArea = defaultSafeArea;
    }

    internal static void RaiseFramePresented(double seconds) => FramePresented?.Invoke((float)seconds);
}
