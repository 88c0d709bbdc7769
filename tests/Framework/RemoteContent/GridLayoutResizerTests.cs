using Quillmark.CrossPromoUI;

namespace Toybox.Framework.Tests;

public sealed class GridLayoutResizerTests
{
    [Theory]
    [InlineData(2, 5, 40 * 7 / 6f)]
    [InlineData(1, 5, 48)]
    [InlineData(2, -40, 40)]
    public void Cells_grow_to_fill_an_incomplete_row(int items, float spacing, float expectedSize)
    {
        World.Start();
        var rect = new SceneObject(name: "Screen").Add<UiRoot>().Rect.AddChild("Grid", new(100));
        var grid = rect.Add<UiGrid>();
        grid.CellSize = new(40);
        grid.Spacing = new(spacing);
        rect.Add<GridLayoutResizer>(resizer => resizer.target = grid);
        for (int i = 0; i < items; i++) rect.AddChild("Item");
        World.Simulate(.1f);

        Assert.Equal(expectedSize, grid.CellSize.X, .01f);
    }
}
