namespace Toybox.Engine.Tests;

public sealed class UiLayoutTests
{
    readonly UiRect screen;

    public UiLayoutTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        screen = new SceneObject(name: "Root").Add<UiRoot>().Rect;
    }

    /// <summary>
    /// Returns the left edge, top edge, width and height of a rectangle, relative to the upper left corner of its parent.
    /// </summary>
    static string DescribeArea(UiRect item)
    {
        var parent = item.Transform.Parent!.Object.Get<UiRect>()!;
        var position = item.Transform.LocalPosition;
        float left = position.X + item.Area.Min.X - parent.Area.Min.X;
        float top = parent.Area.Max.Y - position.Y - item.Area.Max.Y;
        return FormattableString.Invariant($"{left:0.#} {top:0.#} {item.Width:0.#} {item.Height:0.#}");
    }

    static string[] DescribeAreas(params UiRect[] items) => [.. items.Select(DescribeArea)];

    [Fact]
    public void Row_aligns_its_items_or_stretches_them()
    {
        var parent = screen.AddChild("Row", new(400, 100));
        var row = parent.Add<UiRow>(row =>
        {
            row.Padding = new(10, 20, 30, 0);
            row.Spacing = 5;
            row.Align = Align.Centre;
        });
        UiRect a = parent.AddChild("A", new(50, 40));
        UiRect b = parent.AddChild("B", new(60, 200), anchor: Vector2.One);
        UiRect free = parent.AddChild("Free", new(10));
        free.IgnoresLayout = true;
        parent.UpdateLayout();
        Assert.Equal(["132.5 20 50 40", "187.5 0 60 80"], DescribeAreas(a, b));

        a.StretchWeight = 1;
        row.FillsCrossAxis = true;
        parent.UpdateLayout();
        Assert.Equal(["10 0 295 80", "310 0 60 80", "195 45 10 10"], DescribeAreas(a, b, free));

        a.Object.IsActive = false;
        row.Align = Align.UpperLeft;
        World.Step();
        Assert.Equal("10 0 60 80", DescribeArea(b));
    }

    [Fact]
    public void Column_adapts_its_height_to_its_texts()
    {
        var parent = screen.AddChild("Column", new(300, 10), anchor: new(.5f, 1));
        parent.FitsHeight = true;
        parent.Add<UiColumn>(column =>
        {
            column.Padding = new(10);
            column.Spacing = 8;
            column.FillsCrossAxis = true;
        });
        var text = parent.AddChild("Text").Add<UiLabel>(label =>
            {
                label.Text = "one two three four five six seven eight nine ten";
                label.FontSize = 20;
            });
        var picture = parent.AddChild("Picture", new(100, 50));
        World.Step();
        Assert.Equal(2, text.Lines.Count);
        Assert.Equal(["10 10 280 52", "10 70 280 50"], DescribeAreas(text.Rect, picture));
        Assert.Equal(130, parent.Height);

        // UpdateLayout applies a new text immediately.
        text.Text += "\nand more";
        parent.UpdateLayout();
        Assert.Equal(["10 10 280 78", "10 96 280 50"], DescribeAreas(text.Rect, picture));

        picture.RequestedHeight = 30;
        parent.UpdateLayout();
        Assert.Equal(136, parent.Height);
    }

    [Fact]
    public void Grid_arranges_its_items_in_rows()
    {
        var parent = screen.AddChild("Grid", new(330, 300));
        var grid = parent.Add<UiGrid>(grid =>
        {
            grid.CellSize = new(100, 40);
            grid.Spacing = new(10, 5);
            grid.Padding = new(5);
        });
        var items = Enumerable.Range(0, 4).Select(i => parent.AddChild($"{i}", new(7))).ToArray();

        World.Step();
        Assert.Equal(["5 5 100 40", "115 5 100 40", "225 5 100 40", "5 50 100 40"], DescribeAreas(items));
        Assert.Equal(95, grid.PreferredHeightAt(330));

        items[3].Transform.SiblingIndex = 0;
        grid.ColumnCount = 2;
        World.Step();
        Assert.Equal(["115 5 100 40", "5 50 100 40", "115 50 100 40", "5 5 100 40"], DescribeAreas(items));
    }

    [Fact]
    public void Layout_is_not_repeated_without_a_change()
    {
        var parent = screen.AddChild("Row", new(400, 100));
        parent.Add<UiRow>();
        var item = parent.AddChild("Item", new(50));

        World.Step();
        item.AnchoredPosition += new Vector2(0, 9);
        var moved = item.AnchoredPosition;
        World.Step();

        Assert.Equal(moved, item.AnchoredPosition);
    }
}
