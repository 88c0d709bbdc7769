using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the canvas size, which makes the user interface larger on small screens.</summary>
public sealed class CanvasSizeTests
{
    readonly UiRoot root;
    readonly CanvasSizeAdjuster adjuster;

    public CanvasSizeTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        root = new SceneObject(name: "Screen").Add<UiRoot>(static root => root.ReferenceSize = new(1600, 1000));
        adjuster = root.Add<CanvasSizeAdjuster>(adjuster => adjuster.canvasScaler = root);
    }

    [Theory]
    // Each test case consists of the screen height in pixels, the dots per inch, and the expected height in canvas units.
    [InlineData(720, 0, 1536)]
    [InlineData(2000, 400, 1536)]
    [InlineData(1000, 400, 1000)]
    [InlineData(1600, 200, 2048)]
    public void Canvas_height_depends_on_the_size_of_the_screen(int pixels, float dpi, int expectedUnits) =>
        Assert.Equal(expectedUnits, adjuster.GetHeight(pixels, dpi));

    [Fact]
    public void Canvas_is_adjusted_to_the_screen_at_the_start()
    {
        World.Step();

        Assert.Equal(new Vector2(1600, 1536), root.ReferenceSize);
    }
}
