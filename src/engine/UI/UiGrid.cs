namespace Toybox;

/// <summary>Grid layout: arranges its children in cells of equal size, row by row from the top.</summary>
public sealed class UiGrid : UiLayout
{
    /// <summary>Cell size, in canvas units.</summary>
    public Vector2 CellSize { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>Number of columns, or 0 for as many as fit.</summary>
    public int ColumnCount { get; set; }

    /// <summary>Whether the cells are widened until the columns fill the width of the grid.</summary>
    public bool FillsWidth { get; set; }

    /// <summary>Whether rows are filled from right to left.</summary>
    public bool IsRightToLeft { get; set; }

    public override float PreferredWidth
    {
        get
        {
            int columns = ColumnCount > 0 ? ColumnCount : Math.Max(CollectItems().Count, 1);
            return Padding.Sum.X + columns * (CellSize.X + Spacing.X) - Spacing.X;
        }
    }

    public override float PreferredHeightAt(float width)
    {
        int columns = ColumnsIn(width - Padding.Sum.X);
        int rows = CountRows(CollectItems().Count, columns);
        return Padding.Sum.Y + MathF.Max(rows * (CellSize.Y + Spacing.Y) - Spacing.Y, 0);
    }

    protected override void AddToHash(ref HashCode state)
    {
        state.Add(CellSize);
        state.Add(Spacing);
        state.Add(ColumnCount);
        state.Add(FillsWidth);
        state.Add(IsRightToLeft);
    }

    protected override void PlaceItems(List<UiRect> items, UiArea area)
    {
        if (items.Count == 0) return;
        int columns = ColumnsIn(area.Width);
        int usedColumns = Math.Min(columns, items.Count);
        int rows = CountRows(items.Count, columns);
        var cellSize = CellSize;
        if (FillsWidth) cellSize.X = (area.Width + Spacing.X) / columns - Spacing.X;
        var step = cellSize + Spacing;
        var freeSize = area.Size - (step * new Vector2(usedColumns, rows) - Spacing);
        var fraction = Align.ToFraction();
        var upperLeft = new Vector2(area.Min.X + freeSize.X * fraction.X, area.Max.Y - freeSize.Y * (1 - fraction.Y));
        for (int i = 0; i < items.Count; i++)
        {
            int column = i % columns;
            if (IsRightToLeft) column = usedColumns - 1 - column;
            int row = i / columns;
            var corner = upperLeft + new Vector2(column * step.X, -row * step.Y);
            items[i].PlaceInSlot(new(corner with { Y = corner.Y - cellSize.Y }, corner with { X = corner.X + cellSize.X }));
        }
    }

    static int CountRows(int itemCount, int columns) => (itemCount + columns - 1) / columns;

    int ColumnsIn(float width)
    {
        if (ColumnCount > 0) return ColumnCount;
        const float Tolerance = .01f;
        return Math.Max((int)((width + Spacing.X + Tolerance) / (CellSize.X + Spacing.X)), 1);
    }
}
