namespace Toybox;

/// <summary>
/// Adds nine-slice images to a <see cref="UiBatch"/>. Their corners keep their size, while the sides and the centre are stretched.
/// </summary>
static class SlicedQuads
{
    // Number of slices in each row and column.
    const int SliceCount = 3;

    /// <summary>Adds a nine-slice image.</summary>
    /// <param name="edges">Widths of the outer slices, in pixels of the texture.</param>
    /// <param name="scale">Scale of the corners, in units per texture pixel.</param>
    /// <param name="fillAmount">Visible fraction of the image, from 0 to 1.</param>
    /// <param name="fillOrigin">Side from which the image is filled.</param>
    public static void AddSliced(this UiBatch batch, Texture texture, UiArea area, UiInsets edges, float scale, RgbaColour tint,
        float fillAmount = 1, UiFill fillOrigin = UiFill.Left)
    {
        if (fillAmount <= 0 || tint.Alpha <= 0) return;
        var textureSize = new Vector2(texture.Width, texture.Height);
        var region = batch.FindRegion(texture, textureSize * scale);
        Span<Vector2> corners = stackalloc Vector2[SliceCount + 1];
        Span<Vector2> coordinates = stackalloc Vector2[SliceCount + 1];
        var cornerScale = new Vector2(1, -1) * FitScale(edges, scale, area);
        Slice(new(area.Min.X, area.Max.Y), new(area.Max.X, area.Min.Y), edges, cornerScale, corners);
        var coordinateScale = (region.LowerRight - region.UpperLeft) / textureSize;
        Slice(region.UpperLeft, region.LowerRight, edges, coordinateScale, coordinates);
        var visibleArea = ImageQuads.GetFilledPart(area, fillAmount, fillOrigin);
        for (int row = 0; row < SliceCount; row++)
        {
            for (int column = 0; column < SliceCount; column++)
            {
                var slice = new UiArea(new(corners[column].X, corners[row + 1].Y), new(corners[column + 1].X, corners[row].Y));
                var part = region with
                {
                    UpperLeft = new(coordinates[column].X, coordinates[row].Y),
                    LowerRight = new(coordinates[column + 1].X, coordinates[row + 1].Y),
                };
                batch.AddCropped(part, slice, visibleArea, tint);
            }
        }
    }

    // Returns the scale of the corners, which is reduced if the area is too small for them.
    static float FitScale(UiInsets edges, float scale, UiArea area)
    {
        var borderSize = edges.Sum * scale;
        float fit = MathF.Min(area.Width / MathF.Max(borderSize.X, 1e-3f), area.Height / MathF.Max(borderSize.Y, 1e-3f));
        return scale * MathF.Min(1, fit);
    }

    // Calculates the positions of the lines between the slices, from the upper left to the lower right corner.
    static void Slice(Vector2 upperLeft, Vector2 lowerRight, UiInsets edges, Vector2 scale, Span<Vector2> lines)
    {
        lines[0] = upperLeft;
        lines[1] = upperLeft + new Vector2(edges.Left, edges.Top) * scale;
        lines[2] = lowerRight - new Vector2(edges.Right, edges.Bottom) * scale;
        lines[3] = lowerRight;
    }
}
