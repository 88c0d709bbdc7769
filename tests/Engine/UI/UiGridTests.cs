namespace Toybox.Engine.Tests;

public sealed class UiGridTests
{
    readonly UiRect parent = UiScreen.Open().AddChild("Grid", new(330, 300));
    readonly UiGrid grid;
    readonly UiRect[] items;

    public UiGridTests()
    {
        grid = parent.Add<UiGrid>(static grid =>
        {
            grid.CellSize = new(100, 40);
            grid.Spacing = new(10, 5);
            grid.Padding = new(5);
        });
        items = [.. Enumerable.Range(0, 4).Select(i => parent.AddChild($"{i}", new(7)))];
    }

    [Fact]
    public void Grid_arranges_its_items_in_rows_that_fit_its_width()
    {
        World.Step();
        Assert.Equal(["5 5 100 40", "115 5 100 40", "225 5 100 40", "5 50 100 40"], UiAreas.Describe(items));
        Assert.Equal(95, grid.PreferredHeightAt(parent.Width));
    }

    [Fact]
    public void Grid_can_have_a_fixed_number_of_columns()
    {
        grid.ColumnCount = 2;
        World.Step();
        Assert.Equal(["5 5 100 40", "115 5 100 40", "5 50 100 40", "115 50 100 40"], UiAreas.Describe(items));
    }

    [Fact]
    public void Grid_can_widen_its_cells_until_they_fill_its_width()
    {
        grid.ColumnCount = 2;
        grid.FillsWidth = true;
        World.Step();
        Assert.Equal(["5 5 155 40", "170 5 155 40", "5 50 155 40", "170 50 155 40"], UiAreas.Describe(items));
    }

    [Fact]
    public void Grid_follows_the_order_of_its_children()
    {
        World.Step();
        items[3].Transform.SiblingIndex = 0;
        World.Step();
        Assert.Equal(["115 5 100 40", "225 5 100 40", "5 50 100 40", "5 5 100 40"], UiAreas.Describe(items));
    }
}
