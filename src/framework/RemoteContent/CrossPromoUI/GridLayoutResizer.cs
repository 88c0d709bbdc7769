namespace Quillmark.CrossPromoUI;

/// <summary>Enlarges the cells of a grid if they do not fill the row.</summary>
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
        // Without this check, any number of cells would fit.
        if (cell.X + target.Spacing.X <= 0) return;
        float fitting = CountFitting(cell.X, target.Spacing.X, lastWidth);
        int inRow = Math.Min(childCount, (int)fitting);
        float factor = inRow == 0 ? maximumGrowthFactor : MathF.Min(fitting / inRow, maximumGrowthFactor);
        target.CellSize = cell * MathF.Max(factor, 1);
    }

    // Returns how many cells fit in a row, including the fraction of a cell for the remaining width.
    static float CountFitting(float cell, float spacing, float rowWidth)
    {
        float step = cell + spacing;
        int count = 0;
        for (float remainingWidth = rowWidth - cell; remainingWidth > 0; remainingWidth -= step)
        {
            count++;
            if (step > remainingWidth) return count + remainingWidth / step;
        }
        return count;
    }
}
