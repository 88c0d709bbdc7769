namespace Toybox;

/// <summary>Items in equal cells, row by row from the top.</summary>
public sealed class UiGrid : UiLayout
{
    public Vector2 Cell { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>Cells in a row; 0 takes as many as there is room for.</summary>
    public int Columns { get; set; }

    /// <summary>Rows begin at the right.</summary>
    public bool IsRightToLeft { get; set; }

    public override float PreferredWidth
    {
        get
        {
            int columns = Columns > 0 ? Columns : Math.Max(Items.Count, 1);
            return Padding.Sum.X + columns * (Cell.X + Spacing.X) - Spacing.X;
        }
    }

    public override float PreferredHeightAt(float width)
    {
        int columns = ColumnsIn(width - Padding.Sum.X);
        int rows = (Items.Count + columns - 1) / columns;
        return Padding.Sum.Y + MathF.Max(rows * (Cell.Y + Spacing.Y) - Spacing.Y, 0);
    }

    protected override void AddToHash(ref HashCode state)
    {
        state.Add(Cell);
        state.Add(Spacing);
        state.Add(Columns);
        state.Add(IsRightToLeft);
    }

    protected override void PlaceItems(List<UiRect> items, UiArea room)
    {
        if (items.Count == 0) return;
        int columns = ColumnsIn(room.Width);
        int rows = (items.Count + columns - 1) / columns;
        var step = Cell + Spacing;
        var free = room.Size - (step * new Vector2(Math.Min(columns, items.Count), rows) - Spacing);
        var fraction = Align.ToFraction();
        var first = new Vector2(room.Min.X + free.X * fraction.X, room.Max.Y - free.Y * (1 - fraction.Y));
        for (int i = 0; i < items.Count; i++)
        {
            int column = IsRightToLeft ? Math.Min(columns, items.Count) - 1 - i % columns : i % columns;
            var corner = first + new Vector2(column * step.X, -(i / columns) * step.Y);
            items[i].PlaceInSlot(new(corner with { Y = corner.Y - Cell.Y }, corner with { X = corner.X + Cell.X }));
        }
    }

    int ColumnsIn(float width) => Columns > 0 ? Columns : Math.Max((int)((width + Spacing.X + .01f) / (Cell.X + Spacing.X)), 1);
}
