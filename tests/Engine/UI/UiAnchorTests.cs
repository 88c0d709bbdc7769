namespace Toybox.Engine.Tests;

public sealed class UiAnchorTests
{
    readonly UiRect screen = UiScreen.Open();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(600, 900)]
    public void Rectangle_follows_its_anchors_when_the_screen_size_changes(int width, int height)
    {
        var badge = screen.AddChild("Badge", size: new(100, 50), position: new(-10, -20), anchor: Vector2.One);
        var strip = screen.AddChild("Strip").FillParent(new(10, 20, 30, 40));
        var inner = strip.AddChild("Inner", size: new(60), position: new(5, 0), anchor: new(0, .5f));

        Screen.Resize(width, height);

        VectorAssert.Near(new(width - 10, height - 20), badge.UpperRight());
        VectorAssert.Near(new(100, 50), badge.Size);
        VectorAssert.Near(new(10, 20), strip.LowerLeft());
        VectorAssert.Near(new(width - 40, height - 60), strip.Size);
        VectorAssert.Near(new(15, 20 + strip.Height / 2 - 30), inner.LowerLeft());
    }

    [Fact]
    public void Changing_an_offset_resizes_the_rectangle()
    {
        var strip = screen.AddChild("Strip").FillParent(new(10, 20, 30, 40));

        strip.OffsetMax = strip.OffsetMax with { X = -100 };

        VectorAssert.Near(new(1280 - 110, 720 - 60), strip.Size);
    }

    [Fact]
    public void Changing_the_size_keeps_the_pivot_in_place()
    {
        var badge = screen.AddChild("Badge", size: new(100, 50), position: new(-10, -20), anchor: Vector2.One);

        badge.Size = new(200, 60);

        VectorAssert.Near(new(1270, 700), badge.UpperRight());
        VectorAssert.Near(new(1070, 640), badge.LowerLeft());
    }
}
