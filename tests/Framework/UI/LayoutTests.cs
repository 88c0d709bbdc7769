using Mobbi;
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

    SceneObject AddElement<T>(Action<T>? configure = null) where T : Component, new()
    {
        var sceneObject = root.Rect.AddChild(typeof(T).Name).Object;
        sceneObject.Add<UiLabel>().Text = "<color=#ff0000>red</color>";
        sceneObject.Add(configure);
        return sceneObject;
    }

    [Fact]
    public void Elements_of_other_platforms_are_hidden()
    {
        SceneObject platform = AddElement<PlatformHider>();
        SceneObject ios = AddElement<ShowOnlyOnIos>();
        SceneObject iosWithoutCorvel = AddElement<ShowOnIosNotCorvel>();
        SceneObject coloured = AddElement<ColorTagRemover>();
        World.Step();

        Assert.True(platform.IsActive);
        Assert.False(ios.IsActive);
        Assert.False(iosWithoutCorvel.IsActive);
        Assert.StartsWith("<color", coloured.Get<UiLabel>()!.Text);
    }

    [Fact]
    public void Row_without_active_children_is_hidden()
    {
        var empty = new SceneObject(name: "Empty");
        new SceneObject(name: "Asleep", empty.Transform, isActive: false);
        SceneObject row = AddElement<ScrollViewRowHider>(hider => hider.parentObject = empty);
        World.Step();

        Assert.False(row.IsActive);
    }

    [Fact]
    public void English_label_is_hidden_in_other_languages()
    {
        // Another test may have stored a language.
        Languages.CurrentName = "English";
        SceneObject label = AddElement<ShowOnlyInEnglish>();
        World.Step();
        Assert.True(label.Get<UiLabel>()!.IsEnabled);

        Languages.CurrentName = "German";
        label.IsActive = false;
        label.IsActive = true;
        Assert.False(label.Get<UiLabel>()!.IsEnabled);
    }
}
