namespace Toybox;

/// <summary>Borders of a nine-slice image.</summary>
/// <param name="Edges">Border widths, in texture pixels.</param>
/// <param name="Scale">Scale of the corners, in units per texture pixel.</param>
readonly record struct UiSlices(UiInsets Edges, float Scale)
{
    /// <summary>Returns the scale of the corners for an area, reduced if they would not fit.</summary>
    public float GetScaleIn(UiArea area)
    {
        const float MinBorder = 1e-3f;
        var borderSize = Edges.Sum * Scale;
        float fit = MathF.Min(area.Width / MathF.Max(borderSize.X, MinBorder), area.Height / MathF.Max(borderSize.Y, MinBorder));
        return Scale * MathF.Min(1, fit);
    }

    /// <summary>Calculates the four grid lines around the slices, from the upper left to the lower right corner.</summary>
    /// <param name="scale">Size of a texture pixel along each axis.</param>
    public void GetLines(Vector2 upperLeft, Vector2 lowerRight, Vector2 scale, Span<Vector2> lines)
    {
        lines[0] = upperLeft;
        lines[1] = upperLeft + new Vector2(Edges.Left, Edges.Top) * scale;
        lines[2] = lowerRight - new Vector2(Edges.Right, Edges.Bottom) * scale;
        lines[3] = lowerRight;
    }
}
