using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class LayoutTests
{
    readonly UiRoot root;

    public LayoutTests()
    {
        World.Start();
        Screen.Resize(1280, 720, new(0, 0, 1280, 720));
        root = new SceneObject("Screen").Add<UiRoot>();
        root.ReferenceSize = new(1600, 1000);
    }

    [Theory]
    // Pixels, dots an inch, units.
    [InlineData(720, 0, 1536)]
    [InlineData(2000, 400, 1536)]
    [InlineData(1000, 400, 1000)]
    [InlineData(1600, 200, 2048)]
    public void Small_screens_show_things_larger(int pixels, float dpi, int units)
    {
        var adjuster = root.Add<CanvasSizeAdjuster>(adjuster => adjuster.canvasScaler = root);
        Assert.Equal(units, adjuster.GetHeight(pixels, dpi));
        World.Step();
        Assert.Equal(new Vector2(1600, 1536), root.ReferenceSize);
    }

    [Fact]
    public void Lists_begin_beyond_the_notch()
    {
        var row = root.Rect.AddChild("List").Add<UiRow>(row => row.Padding = new(10, 20, 30, 40));
        row.Add<SafeAreaScrollPadding>();
        World.Step();
        Assert.Equal(new UiInsets(10, 20, 30, 40), row.Padding);
        Screen.Resize(1280, 720, new(80.6f, 0, 1280, 720));
        World.Step();
        Assert.Equal(new UiInsets(90, 20, 30, 40), row.Padding);
        Screen.Resize(1280, 720, new(0, 12, 1230, 720));
        World.Step();
        Assert.Equal(new UiInsets(10, 32, 80, 40), row.Padding);
        Screen.Resize(1280, 720, new(0, 0, 1280, 720));
    }

    [Theory]
    [InlineData(900, 900)]
    [InlineData(1200, 920)]
    public void A_panel_is_as_high_as_it_must_and_may_be(float content, float height)
    {
        var panel = root.Rect.AddChild("Panel");
        panel.Add<UIMaxSize>(size => (size.canvasScaler, size.contentRect) = (root, panel.AddChild("Content", new(100, content))));
        World.Step();
        Assert.Equal(height, panel.Height);
    }

    [Fact]
    public void Some_things_are_seen_only_where_they_belong()
    {
        SceneObject Make<T>(Action<T>? configure = null) where T : Component, new()
        {
            var sceneObject = root.Rect.AddChild(typeof(T).Name).Object;
            sceneObject.Add<UiLabel>().Text = "<color=#ff0000>red</color>";
            sceneObject.Add(configure);
            return sceneObject;
        }
        // Others may have chosen a language that lasts.
        Languages.Current = "English";
        var empty = new SceneObject("Empty");
        new SceneObject("Asleep", empty.Transform, isActive: false);
        SceneObject row = Make<ScrollViewRowHider>(hider => hider.parentObject = empty);
        SceneObject platform = Make<PlatformHider>();
        SceneObject ios = Make<ShowOnlyOnIos>();
        SceneObject other = Make<ShowOnIosNotCorvel>();
        SceneObject english = Make<ShowOnlyInEnglish>();
        SceneObject coloured = Make<ColorTagRemover>();
        World.Step();
        Assert.Equal([false, true, false, false], new[] { row, platform, ios, other }.Select(sceneObject => sceneObject.IsActive));
        Assert.True(english.Get<UiLabel>()!.IsEnabled);
        Assert.StartsWith("<color", coloured.Get<UiLabel>()!.Text);
        Languages.Current = "German";
        english.IsActive = false;
        english.IsActive = true;
        Assert.False(english.Get<UiLabel>()!.IsEnabled);
    }
}
