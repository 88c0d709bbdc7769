namespace Quillmark.CrossPromoUI;

/// <summary>Enlarges the cells of a grid layout to fill the width of the row, up to a maximum factor.</summary>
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
        if (originalCellSize is { } cell) target.CellSize = cell * GetGrowthFactor(cell.X, width, count);
    }

    // Returns the factor by which the cells can grow, from 1 to the maximum.
    float GetGrowthFactor(float cellWidth, float rowWidth, int cellCount)
    {
        float step = cellWidth + target.Spacing.X;
        bool isStepInvalid = step <= 0;
        if (isStepInvalid) return 1;
        float fittingColumns = MeasureFittingColumns(cellWidth, step, rowWidth);
        int columnCount = Math.Min(cellCount, (int)fittingColumns);
        float growthFactor = columnCount == 0 ? maximumGrowthFactor : MathF.Min(fittingColumns / columnCount, maximumGrowthFactor);
        return MathF.Max(growthFactor, 1);
    }

    // Returns the number of grid cells that fit in a row. The fractional part represents the remaining width. A last cell that leaves no
    // remaining width is not counted.
    static float MeasureFittingColumns(float cellWidth, float step, float rowWidth)
    {
        float remainingWidth = rowWidth - cellWidth;
        int count = 0;
        for (; remainingWidth >= step; remainingWidth -= step) count++;
        return remainingWidth > 0 ? count + 1 + remainingWidth / step : count;
    }
}
