using static Toybox.Engine.Tests.TestColours;

namespace Toybox.Engine.Tests;

/// <summary>
/// Test screen of 320 x 180 pixels with coloured buttons. Button positions are in pixels, relative to the centre of the screen.
/// </summary>
sealed class SmallTestScreen : IDisposable
{
    static readonly (int X, int Y) centre = (160, 90);

    readonly Camera camera;
    string touchedColour = "";

    public SmallTestScreen()
    {
        camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Background = Black;
        Canvas = new SceneObject(name: "Canvas").Add<UiRoot>(root => root.Camera = camera).Rect;
    }

    public OffscreenGraphics Graphics { get; } = new();

    public UiRect Canvas { get; }

    public void Dispose() => Graphics.Dispose();

    /// <summary>Adds a coloured, square button, 60 pixels wide.</summary>
    public UiRect AddPatch(RgbaColour colour, Vector2 position, UiRect? parent = null)
    {
        var patch = (parent ?? Canvas).AddChild("Patch", new(60), position);
        patch.Add<UiImage>().Colour = colour;
        patch.Add<UiButton>().Clicked += () => touchedColour = $"{colour}";
        return patch;
    }

    /// <summary>Asserts that a pixel has the colour of a button, and that a tap at this position clicks the button.</summary>
    public void AssertShownAndTouchableAt(RgbaColour colour, int x, int y)
    {
        AssertNear(colour, ReadPixel(x, y));
        touchedColour = $"{Black}";
        Finger.TapPixel(centre.X + x, centre.Y + y);
        Assert.Equal($"{colour}", touchedColour);
    }

    public RgbaColour ReadPixel(int x, int y)
    {
        World.Step();
        using var bitmap = Graphics.Capture(camera, Quality.Medium);
        var colour = bitmap.GetPixel(centre.X + x, centre.Y - y);
        return new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
    }
}
