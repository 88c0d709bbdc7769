namespace Toybox;

/// <summary>Outer slices of a nine-slice image.</summary>
/// <param name="Edges">Widths of the slices, in pixels of the texture.</param>
/// <param name="Scale">Scale of the corners, in units per texture pixel.</param>
readonly record struct UiSlices(UiInsets Edges, float Scale)
{
    /// <summary>Returns the scale of the corners in an area, which is reduced if the area is too small for them.</summary>
    public float GetScaleIn(UiArea area)
    {
        const float MinBorder = 1e-3f;
        var borderSize = Edges.Sum * Scale;
        float fit = MathF.Min(area.Width / MathF.Max(borderSize.X, MinBorder), area.Height / MathF.Max(borderSize.Y, MinBorder));
        return Scale * MathF.Min(1, fit);
    }

    /// <summary>Calculates the positions of the four lines between the slices, from the upper left to the lower right corner.</summary>
    /// <param name="scale">Size of a texture pixel along both axes.</param>
    public void GetLines(Vector2 upperLeft, Vector2 lowerRight, Vector2 scale, Span<Vector2> lines)
    {
        lines[0] = upperLeft;
        lines[1] = upperLeft + new Vector2(Edges.Left, Edges.Top) * scale;
        lines[2] = lowerRight - new Vector2(Edges.Right, Edges.Bottom) * scale;
        lines[3] = lowerRight;
    }
}
