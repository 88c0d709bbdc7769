using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class PanelSizeTests
{
    [Theory]
    [InlineData(900, 900)]
    [InlineData(1200, 920)]
    public void Panel_grows_with_its_content_up_to_a_maximum(float contentHeight, float expectedHeight)
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        var root = new SceneObject(name: "Screen").Add<UiRoot>(static root => root.ReferenceSize = new(1600, 1000));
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
