namespace Toybox;

/// <summary>The picture that the player sees. Positions are in pixels from the lower left.</summary>
public static class Screen
{
    /// <summary>Width by height of the narrowest picture. All scenes are designed to fit into it.</summary>
    public const float NarrowestAspect = 4f / 3;

    const int DefaultWidth = 1280;
    const int DefaultHeight = 720;
    const float DefaultDpi = 160;

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels per inch; 160 if unknown.</summary>
    public static float Dpi { get; internal set; } = DefaultDpi;

    /// <summary>Left, lower, right and upper edge of the area without notches and rounded corners, in pixels.</summary>
    public static Vector4 SafeArea { get; internal set; } = new(0, 0, DefaultWidth, DefaultHeight);

    /// <summary>Raised before the size changes, while all positions on the screen are still valid.</summary>
    public static event Action? Resizing;

    public static event Action? Resized;

    /// <summary>Raised after each frame that is shown in the window, with the seconds since the one before.</summary>
    public static event Action<float>? FramePresented;

    /// <summary>Changes the size of the picture.</summary>
    /// <param name="safeArea">See <see cref="SafeArea"/>; null for the whole picture.</param>
    public static void Resize(int width, int height, Vector4? safeArea = null)
    {
        if ((width, height) == (Width, Height) && safeArea is null) return;
        Resizing?.Invoke();
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        SafeArea = safeArea ?? new(0, 0, width, height);
        Resized?.Invoke();
    }

    /// <summary>
    /// Returns the height of the picture in a window of a given size. If the window is too tall, there are bars above and below the
    /// picture.
    /// </summary>
    public static int HeightIn(int width, int height) => Math.Min(height, (int)MathF.Round(width / NarrowestAspect));

    internal static void Reset()
    {
        Width = DefaultWidth;
        Height = DefaultHeight;
        Dpi = DefaultDpi;
        SafeArea = new(0, 0, DefaultWidth, DefaultHeight);
    }

    internal static void RaiseFramePresented(double seconds) => FramePresented?.Invoke((float)seconds);
}
