namespace Quillmark.CrossPromoUI;

/// <summary>Stretches the cells of a grid layout to fill the row.</summary>
public sealed class GridLayoutResizer : Component
{
    public UiGrid target = null!;

    public float maximumGrowthFactor = 1.2f;

    Vector2? originalCellSize;
    int childCount;
    float lastWidth;

    protected override void OnCreated()
    {
        originalCellSize ??= target.CellSize;
        childCount = target.Transform.Children.Count;
    }

    protected override void OnUpdate()
    {
        if (target.Transform.Children.Count == childCount && target.Rect.Width == lastWidth) return;
        childCount = target.Transform.Children.Count;
        lastWidth = target.Rect.Width;
        var cell = originalCellSize ?? target.CellSize;
        // With a width of 0 or less, the number of cells in a row would be infinite.
        if (cell.X + target.Spacing.X <= 0) return;
        float columnsThatFit = MeasureFittingColumns(cell.X, target.Spacing.X, lastWidth);
        int columnCount = Math.Min(childCount, (int)columnsThatFit);
        float growthFactor = columnCount == 0 ? maximumGrowthFactor : MathF.Min(columnsThatFit / columnCount, maximumGrowthFactor);
        target.CellSize = cell * MathF.Max(growthFactor, 1);
    }

    // Returns the number of grid cells that fit in a row. The fractional part represents the remaining width.
    static float MeasureFittingColumns(float cellWidth, float spacing, float rowWidth)
    {
        float step = cellWidth + spacing;
        int count = 0;
        for (float remainingWidth = rowWidth - cellWidth; remainingWidth > 0; remainingWidth -= step)
        {
            count++;
            if (step > remainingWidth) return count + remainingWidth / step;
        }
        return count;
    }
}
