namespace Mobbi.FoodFun;

/// <summary>A slanted grid, filled column by column: each column hangs lower than the one to its left, as far as the room allows.</summary>
/// <param name="Room">Width and height of the panel.</param>
/// <param name="MaxSkewDistance">The most that a column is shifted.</param>
public sealed record PizzaToppingsCustomLayoutGroup(Vector2 Room, Vector2 CellSize, Vector2 Spacing, int Rows, float MaxSkewDistance)
{
    public enum Axis { Horizontal, Vertical }

    /// <summary>Horizontal shifts each row to the right of the one above it instead.</summary>
    public Axis SkewAxis { get; init; } = Axis.Vertical;

    /// <summary>Columns climb instead of hanging lower.</summary>
    public bool InvertY { get; init; }

    /// <summary>The middle of a cell, from the middle of the panel. The block is centred as a whole, its slant included.</summary>
    public Vector2 PlaceOf(int index, int count)
    {
        int rows = Math.Min(Rows, count), columns = (count + Rows - 1) / Rows;
        Vector2 step = CellSize + Spacing, needed = new Vector2(columns, rows) * step - Spacing;
        Vector2 shifts = new(rows - 1, columns - 1), along = SkewAxis == Axis.Vertical ? Vector2.UnitY : Vector2.UnitX;
        var skew = along * Vector2.Min(new(MaxSkewDistance), (Room - needed) / Vector2.Max(shifts, Vector2.One));
        needed += skew * shifts;
        var (column, row) = Math.DivRem(index, Rows);
        var fromCorner = new Vector2(column, row) * step + CellSize / 2 + skew * new Vector2(row, InvertY ? -column : column);
        return (fromCorner - needed / 2) * new Vector2(1, -1);
    }
}
