namespace Mobbi.FoodFun;

/// <summary>A slanted grid, filled column by column: each column hangs lower than the one to its left, as far as the room allows.</summary>
/// <param name="AvailableSize">Width and height of the panel.</param>
/// <param name="MaxSkewDistance">The most that a column is shifted.</param>
public sealed record PizzaToppingsCustomLayoutGroup(Vector2 AvailableSize, Vector2 CellSize, Vector2 Spacing, int Rows,
    float MaxSkewDistance)
{
    /// <summary>The middle of a cell, from the middle of the panel. The block is centred as a whole, its slant included.</summary>
    public Vector2 PositionOf(int index, int count)
    {
        int rows = Math.Min(Rows, count);
        int columns = (count + Rows - 1) / Rows;
        Vector2 step = CellSize + Spacing;
        Vector2 needed = new Vector2(columns, rows) * step - Spacing;
        float drop = MathF.Min(MaxSkewDistance, (AvailableSize.Y - needed.Y) / Math.Max(columns - 1, 1));
        needed.Y += drop * (columns - 1);
        var (column, row) = Math.DivRem(index, Rows);
        var fromCorner = new Vector2(column, row) * step + CellSize / 2 + new Vector2(0, drop * column);
        return (fromCorner - needed / 2) * new Vector2(1, -1);
    }
}
