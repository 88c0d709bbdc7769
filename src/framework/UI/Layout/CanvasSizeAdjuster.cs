namespace Mobbi.UI;

/// <summary>Shows things larger on small screens: what is as large as a finger stays so.</summary>
public class CanvasSizeAdjuster : Component
{
    // Smaller values mean that the system does not know how large the screen is.
    const float LeastDpi = 10, LeastInches = 1;

    public UiRoot canvasScaler = null!;

    /// <summary>The height of the canvas in units.</summary>
    public int smallScreenCanvasHeight = 1000, mediumScreenCanvasHeight = 1536, bigScreenCanvasHeight = 2048;

    /// <summary>In inches.</summary>
    public float smallScreenMaxHeight = 3, mediumScreenMaxHeight = 6.5f;

    internal int HeightFor(float pixels, float dpi)
    {
        float inches = pixels / dpi;
        return dpi < LeastDpi || inches < LeastInches ? mediumScreenCanvasHeight
            : inches < smallScreenMaxHeight ? smallScreenCanvasHeight
            : inches < mediumScreenMaxHeight ? mediumScreenCanvasHeight : bigScreenCanvasHeight;
    }

    protected override void OnStarted()
    {
        if (canvasScaler.ReferenceSize is { } size) canvasScaler.ReferenceSize = size with { Y = HeightFor(Screen.Height, Screen.Dpi) };
    }
}
