namespace Toybox;

/// <summary>Size and properties of the visible screen area. Positions are in pixels from the lower left corner.</summary>
public static class Screen
{
    /// <summary>Minimum aspect ratio (width / height). All scenes are designed to fit into it.</summary>
    public const float NarrowestAspect = 4f / 3;

    const int DefaultWidth = 1280;
    const int DefaultHeight = 720;
    const float DefaultDpi = 160;

    static readonly UiArea defaultSafeArea = new(Vector2.Zero, new(DefaultWidth, DefaultHeight));

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Resolution in dots per inch, or 160 if unknown.</summary>
    public static float Dpi { get; internal set; } = DefaultDpi;

    /// <summary>Safe area without notches and rounded corners, in pixels.</summary>
    public static UiArea SafeArea { get; internal set; } = defaultSafeArea;

    /// <summary>Raised before the screen size changes, while all screen positions are still valid.</summary>
    public static event Action? Resizing;

    public static event Action? Resized;

    /// <summary>Raised after each frame that is shown in the window, with the time since the previous frame in seconds.</summary>
    public static event Action<float>? FramePresented;

    /// <summary>Changes the screen size.</summary>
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

    /// <summary>Returns the height of the visible area in a window of a given size. Windows that are too tall are letterboxed.</summary>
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
