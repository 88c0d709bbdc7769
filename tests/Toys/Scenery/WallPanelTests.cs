using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class WallPanelTests
{
    [Fact]
    public void Window_is_a_hole_in_the_wall_within_its_frame()
    {
        var panel = new WallPanel(Pattern.Boards(Palette.Straw))
        {
            LowerPattern = Pattern.Tiles(Palette.Sky),
            Windows = [new(9, Width: 4, Height: 4, SillHeight: 2) { Panes = (1, 1) }, new(-3)],
        };
        var scene = BackdropScene.Open(panel);
        (float X, float Y, bool IsWall)[] points =
            [(9, 2.6f, false), (9, 5, false), (9, 1.1f, true), (9, 6.6f, true), (6.5f, 4, true), (11.5f, 3, true)];
        foreach (var (x, y, isWall) in points) Assert.Equal(isWall, scene.IsCovered(new(new(x, y, -5), Vector3.UnitZ)));
    }
}
