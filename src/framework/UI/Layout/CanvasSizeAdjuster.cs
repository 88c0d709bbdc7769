namespace Mobbi.UI;

/// <summary>
/// Sets the reference height of the canvas according to the physical screen size, so that controls are large enough on small screens.
/// </summary>
public class CanvasSizeAdjuster : Component
{
    // With smaller values, the physical screen size is considered unknown.
    const float MinDpi = 10;
    const float MinInches = 1;

    public UiRoot canvasScaler = null!;

    /// <summary>Reference height of the canvas on small, medium and big screens, in canvas units.⧉3</summary>
    public int smallScreenCanvasHeight = 1000;
    public int mediumScreenCanvasHeight = 1536;
    public int bigScreenCanvasHeight = 2048;

    /// <summary>Maximum physical height of a small and of a medium screen, in inches.⧉2</summary>
    public float smallScreenMaxHeight = 3;
    public float mediumScreenMaxHeight = 6.5f;

    internal int HeightFor(float pixels, float dpi)
    {
        float inches = pixels / dpi;
        if (dpi < MinDpi || inches < MinInches) return mediumScreenCanvasHeight;
        if (inches < smallScreenMaxHeight) return smallScreenCanvasHeight;
        return inches < mediumScreenMaxHeight ? mediumScreenCanvasHeight : bigScreenCanvasHeight;
    }

    protected override void OnStarted()
    {
        if (canvasScaler.ReferenceSize is { } size) canvasScaler.ReferenceSize = size with { Y = HeightFor(Screen.Height, Screen.Dpi) };
    }
}
