using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class WallPanelTests
{
    const float WindowX = 9;
    const float WindowBottom = 2;
    const float WindowTop = 6;

    [Theory]
    [InlineData(WindowX, WindowBottom + .6f)]
    [InlineData(WindowX, WindowTop - 1)]
    public void Window_is_a_hole_in_the_wall(float x, float y) => Assert.False(IsWall(x, y));

    [Theory]
    [InlineData(WindowX, WindowBottom - .9f)]
    [InlineData(WindowX, WindowTop + .6f)]
    [InlineData(WindowX - 2.5f, 4)]
    [InlineData(WindowX + 2.5f, 3)]
    public void Wall_continues_on_all_sides_of_a_window(float x, float y) => Assert.True(IsWall(x, y));

    static bool IsWall(float x, float y)
    {
        var panel = new WallPanel(Pattern.Boards(Palette.Straw))
        {
            LowerPattern = Pattern.Tiles(Palette.Sky),
            Windows = [new(WindowX, Width: 4, WindowTop - WindowBottom, WindowBottom) { Panes = (1, 1) }, new(-3)],
        };
        return BackdropScene.Open(panel).IsCovered(new(new(x, y, -5), Vector3.UnitZ));
    }
}
