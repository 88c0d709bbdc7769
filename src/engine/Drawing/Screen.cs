namespace Toybox;

/// <summary>The picture that the player sees, in pixels from the lower left.</summary>
public static class Screen
{
    /// <summary>Width by height of the narrowest picture: all scenes are made to fit it.</summary>
    public const float NarrowestAspect = 4f / 3;

    public static int Width { get; private set; } = 1280;

    public static int Height { get; private set; } = 720;

    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels an inch; 160 where nobody knows.</summary>
    public static float Dpi { get; internal set; } = 160;

    /// <summary>Left, lower, right and upper edge of what no notch or round corner hides, in pixels.</summary>
    public static Vector4 SafeArea { get; internal set; } = new(0, 0, 1280, 720);

    /// <summary>Raised before the picture changes, while everything in it still is where the player sees it.</summary>
    public static event Action? Resizing;

    public static event Action? Resized;

    /// <summary>Raised after each picture in the window, with the seconds since the one before: how fast the machine really is.</summary>
    public static event Action<float>? FramePresented;

    public static void Resize(int width, int height, Vector4? safeArea = null)
    {
        if ((width, height) == (Width, Height) && safeArea is null) return;
        Resizing?.Invoke();
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        SafeArea = safeArea ?? new(0, 0, width, height);
        Resized?.Invoke();
    }

    /// <summary>How high the picture is in a window of that size. A taller window has bars above and below it.</summary>
    public static int HeightIn(int width, int height) => Math.Min(height, (int)MathF.Round(width / NarrowestAspect));

    internal static void Reset() => (Width, Height, Dpi, SafeArea) = (1280, 720, 160, new(0, 0, 1280, 720));

    internal static void RaiseFramePresented(double seconds) => FramePresented?.Invoke((float)seconds);
}
