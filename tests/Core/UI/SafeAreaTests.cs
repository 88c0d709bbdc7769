using Quillmark.UI;

namespace Toybox.Core.Tests;

public sealed class SafeAreaTests
{
    public SafeAreaTests() => World.Start();

    [Fact]
    public void Safe_area_setter_keeps_a_rectangle_away_from_notches()
    {
        Screen.Resize(width: 2000, height: 1000, new(new(100, 0), new(1900, 960)));
        var free = new SceneObject(name: "Screen").Add<UiRoot>().Rect.AddChild("Free");
        free.Add<SafeAreaBoundsSetter>(setter => setter.dimension = AffectedDimension.Horizontal);
        Assert.Equal(new Vector2(.05f, .5f), free.AnchorMin);
        Assert.Equal(new Vector2(.95f, .5f), free.AnchorMax);

        Screen.Resize(width: 1280, height: 720, new(new(0, 0), new(1280, 720)));
        World.Step();
        Assert.Equal(new Vector2(0, .5f), free.AnchorMin);
        Assert.Equal(new Vector2(1, .5f), free.AnchorMax);
    }
}
