namespace Mobbi.FoodFun;

/// <summary>
/// Layout of the toppings on the panel: a slanted grid, filled column by column. Each column is lower than the one to its left, as far as
/// the panel allows.
/// </summary>
/// <param name="AvailableSize">Width and height of the panel.</param>
/// <param name="MaxSkewDistance">Maximum vertical offset between neighbouring columns.</param>
public sealed record PizzaToppingsCustomLayoutGroup(Vector2 AvailableSize, Vector2 CellSize, Vector2 Spacing, int Rows,
    float MaxSkewDistance)
{
    /// <summary>Returns the centre of a topping's cell, relative to the centre of the panel. The grid is centred on the panel.</summary>
    public Vector2 GetPosition(int index, int count)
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
