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
        int count = target.Transform.Children.Count;
        float width = target.Rect.Width;
        if (count == childCount && width == lastWidth) return;
        childCount = count;
        lastWidth = width;
        if (originalCellSize is { } cell) target.CellSize = cell * GetGrowthFactor(cell.X);
    }

    // Returns the factor by which the cells can grow, from 1 to the maximum.
    float GetGrowthFactor(float cellWidth)
    {
        bool isRowEndless = cellWidth + target.Spacing.X <= 0;
        if (isRowEndless) return 1;
        float columnsThatFit = MeasureFittingColumns(cellWidth, target.Spacing.X, lastWidth);
        int columnCount = Math.Min(childCount, (int)columnsThatFit);
        float growthFactor = columnCount == 0 ? maximumGrowthFactor : MathF.Min(columnsThatFit / columnCount, maximumGrowthFactor);
        return MathF.Max(growthFactor, 1);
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
