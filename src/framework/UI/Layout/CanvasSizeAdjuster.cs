namespace Mobbi.UI;

/// <summary>
/// Sets the reference height of the canvas by the physical size of the screen, so that UI controls are large enough on small devices.
/// </summary>
public class CanvasSizeAdjuster : Component
{
    // Minimum plausible resolution of a screen, in dots per inch. If the reported value is lower, the physical screen size is unknown.
    const float MinDpi = 10;
    const float MinInches = 1;

    public UiRoot canvasScaler = null!;

    /// <summary>Reference height of the canvas on small screens, in canvas units.</summary>
    public int smallScreenCanvasHeight = 1000;

    /// <summary>Reference height of the canvas on medium screens, in canvas units.</summary>
    public int mediumScreenCanvasHeight = 1536;

    /// <summary>Reference height of the canvas on large screens, in canvas units.</summary>
    public int bigScreenCanvasHeight = 2048;

    /// <summary>Maximum physical height of a small screen, in inches.</summary>
    public float smallScreenMaxHeight = 3;

    /// <summary>Maximum physical height of a medium screen, in inches.</summary>
    public float mediumScreenMaxHeight = 6.5f;

    protected override void OnStarted()
    {
        if (canvasScaler.ReferenceSize is { } size) canvasScaler.ReferenceSize = size with { Y = GetHeight(Screen.Height, Screen.Dpi) };
    }

    internal int GetHeight(float pixels, float dpi)
    {
        float inches = pixels / dpi;
        if (dpi < MinDpi || inches < MinInches) return mediumScreenCanvasHeight;
        if (inches < smallScreenMaxHeight) return smallScreenCanvasHeight;
        return inches < mediumScreenMaxHeight ? mediumScreenCanvasHeight : bigScreenCanvasHeight;
    }
}
