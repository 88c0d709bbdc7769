namespace Quillmark.CrossPromoUI;

/// <summary>Lets the cells of a grid grow where a row is not full.</summary>
public sealed class GridLayoutResizer : Component
{
    public UiGrid target = null!;

    public float maximumGrowthFactor = 1.2f;

    Vector2? originalCellSize;
    int childCount;
    float lastWidth;

    protected override void OnCreated()
    {
        originalCellSize ??= target.Cell;
        childCount = target.Transform.Children.Count;
    }

    protected override void OnUpdate()
    {
        if (target.Transform.Children.Count == childCount && target.Rect.Width == lastWidth) return;
        childCount = target.Transform.Children.Count;
        lastWidth = target.Rect.Width;
        var cell = originalCellSize ?? target.Cell;
        // Any number of such cells would fit.
        if (cell.X + target.Spacing.X <= 0) return;
        float fitting = CountFitting(cell.X, target.Spacing.X, lastWidth);
        int inRow = Math.Min(childCount, (int)fitting);
        float factor = inRow == 0 ? maximumGrowthFactor : MathF.Min(fitting / inRow, maximumGrowthFactor);
        target.Cell = cell * MathF.Max(factor, 1);
    }

    // Whole cells, and the share of one that the rest of the row makes.
    static float CountFitting(float cell, float spacing, float room)
    {
        float step = cell + spacing;
        int count = 0;
        for (float rest = room - cell; rest > 0; rest -= step)
        {
            count++;
            if (step > rest) return count + rest / step;
        }
        return count;
    }
}
