namespace Toybox.Engine.Tests;

public sealed class UiGridTests
{
    [Fact]
    public void Grid_arranges_its_items_in_rows()
    {
        var parent = UiScreen.Open().AddChild("Grid", new(330, 300));
        var grid = parent.Add<UiGrid>(grid =>
        {
            grid.CellSize = new(100, 40);
            grid.Spacing = new(10, 5);
            grid.Padding = new(5);
        });
        var items = Enumerable.Range(0, 4).Select(i => parent.AddChild($"{i}", new(7))).ToArray();

        World.Step();
        Assert.Equal(["5 5 100 40", "115 5 100 40", "225 5 100 40", "5 50 100 40"], UiAreas.Describe(items));
        Assert.Equal(95, grid.PreferredHeightAt(330));

        items[3].Transform.SiblingIndex = 0;
        grid.ColumnCount = 2;
        World.Step();
        Assert.Equal(["115 5 100 40", "5 50 100 40", "115 50 100 40", "5 5 100 40"], UiAreas.Describe(items));
    }
}
