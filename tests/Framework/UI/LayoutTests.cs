using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly UiRoot root;

    public LayoutTests()
    {
        World.Start();
        ResetScreen();
        root = new SceneObject(name: "Screen").Add<UiRoot>();
        root.ReferenceSize = new(1600, 1000);
    }

    public void Dispose() => ResetScreen();

    static void ResetScreen() => Screen.Resize(width: 1280, height: 720, new(new(0, 0), new(1280, 720)));

    [Theory]
    // Each test case consists of the screen height in pixels, the dots per inch, and the expected height in canvas units.
    [InlineData(720, 0, 1536)]
    [InlineData(2000, 400, 1536)]
    [InlineData(1000, 400, 1000)]
    [InlineData(1600, 200, 2048)]
    public void Small_screens_enlarge_the_interface(int pixels, float dpi, int expectedUnits)
    {
        var adjuster = root.Add<CanvasSizeAdjuster>(adjuster => adjuster.canvasScaler = root);
        Assert.Equal(expectedUnits, adjuster.GetHeight(pixels, dpi));
        World.Step();
        Assert.Equal(new Vector2(1600, 1536), root.ReferenceSize);
    }

    [Fact]
    public void List_padding_leaves_out_the_notch()
    {
        var row = root.Rect.AddChild("List").Add<UiRow>(row => row.Padding = new(10, 20, 30, 40));
        row.Add<SafeAreaScrollPadding>();

        World.Step();
        Assert.Equal(new UiInsets(10, 20, 30, 40), row.Padding);

        Screen.Resize(width: 1280, height: 720, new(new(80.6f, 0), new(1280, 720)));
        World.Step();
        Assert.Equal(new UiInsets(90, 20, 30, 40), row.Padding);

        Screen.Resize(width: 1280, height: 720, new(new(0, 12), new(1230, 720)));
        World.Step();
        Assert.Equal(new UiInsets(10, 32, 80, 40), row.Padding);
    }

    [Theory]
    [InlineData(900, 900)]
    [InlineData(1200, 920)]
    public void Panel_grows_with_its_content_up_to_a_maximum(float contentHeight, float expectedHeight)
    {
        var panel = root.Rect.AddChild("Panel");
        panel.Add<UIMaxSize>(size =>
        {
            size.canvasScaler = root;
            size.contentRect = panel.AddChild("Content", new(100, contentHeight));
        });

        World.Step();
        Assert.Equal(expectedHeight, panel.Height);
    }
}
