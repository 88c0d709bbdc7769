namespace Toybox.Engine.Tests;

public sealed class UiLayoutTests
{
    readonly UiRect screen;

    public UiLayoutTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        screen = new SceneObject("Root").Add<UiRoot>().Rect;
    }

    /// <summary>Left, upper, width and height, from the upper left corner of what holds it.</summary>
    static string Place(UiRect item)
    {
        var holder = item.Transform.Parent!.Object.Get<UiRect>()!;
        var position = item.Transform.LocalPosition;
        float left = position.X + item.Area.Min.X - holder.Area.Min.X;
        float top = holder.Area.Max.Y - position.Y - item.Area.Max.Y;
        return FormattableString.Invariant($"{left:0.#} {top:0.#} {item.Width:0.#} {item.Height:0.#}");
    }

    static string[] Places(params UiRect[] items) => [.. items.Select(Place)];

    [Fact]
    public void A_row_places_its_items_and_shares_what_is_left_over()
    {
        var holder = screen.AddChild("Row", new(400, 100));
        var row = holder.Add<UiRow>(row => (row.Padding, row.Spacing, row.Align) = (new(10, 20, 30, 0), 5, Align.Centre));
        UiRect a = holder.AddChild("A", new(50, 40));
        UiRect b = holder.AddChild("B", new(60, 200), anchor: Vector2.One);
        UiRect free = holder.AddChild("Free", new(10));
        free.IgnoresLayout = true;
        holder.UpdateLayout();
        Assert.Equal(["132.5 20 50 40", "187.5 0 60 80"], Places(a, b));

        a.StretchWeight = 1;
        row.FillsCrossAxis = true;
        holder.UpdateLayout();
        Assert.Equal(["10 0 295 80", "310 0 60 80", "195 45 10 10"], Places(a, b, free));

        a.Object.IsActive = false;
        row.Align = Align.UpperLeft;
        World.Step();
        Assert.Equal("10 0 60 80", Place(b));
    }

    [Fact]
    public void A_column_is_as_high_as_its_texts_need()
    {
        var holder = screen.AddChild("Column", new(300, 10), anchor: new(.5f, 1));
        holder.FitsHeight = true;
        holder.Add<UiColumn>(column => (column.Padding, column.Spacing, column.FillsCrossAxis) = (new(10), 8, true));
        var text = holder.AddChild("Text")
            .Add<UiLabel>(label => (label.Text, label.FontSize) = ("one two three four five six seven eight nine ten", 20));
        var picture = holder.AddChild("Picture", new(100, 50));
        World.Step();
        Assert.Equal(2, text.Lines.Count);
        Assert.Equal(["10 10 280 52", "10 70 280 50"], Places(text.Rect, picture));
        Assert.Equal(130, holder.Height);

        // A new text counts within the same call.
        text.Text += "\nand more";
        holder.UpdateLayout();
        Assert.Equal(["10 10 280 78", "10 96 280 50"], Places(text.Rect, picture));
        picture.RequestedHeight = 30;
        holder.UpdateLayout();
        Assert.Equal(136, holder.Height);
    }

    [Fact]
    public void A_grid_fills_rows_from_the_top()
    {
        var holder = screen.AddChild("Grid", new(330, 300));
        var grid = holder.Add<UiGrid>(grid => (grid.CellSize, grid.Spacing, grid.Padding) = (new(100, 40), new(10, 5), new(5)));
        var items = Enumerable.Range(0, 4).Select(i => holder.AddChild($"{i}", new(7))).ToArray();
        World.Step();
        Assert.Equal(["5 5 100 40", "115 5 100 40", "225 5 100 40", "5 50 100 40"], Places(items));
        Assert.Equal(95, grid.PreferredHeightAt(330));
        items[3].Transform.SiblingIndex = 0;
        grid.ColumnCount = 2;
        World.Step();
        Assert.Equal(["115 5 100 40", "5 50 100 40", "115 50 100 40", "5 5 100 40"], Places(items));
    }

    [Fact]
    public void Nothing_is_placed_again_while_nothing_changes()
    {
        var holder = screen.AddChild("Row", new(400, 100));
        holder.Add<UiRow>();
        var item = holder.AddChild("Item", new(50));
        World.Step();
        item.AnchoredPosition += new Vector2(0, 9);
        var moved = item.AnchoredPosition;
        World.Step();
        Assert.Equal(moved, item.AnchoredPosition);
    }
}
