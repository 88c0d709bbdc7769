namespace Toybox;

/// <summary>
/// Adds nine-slice images to a <see cref="UiBatch"/>. Their corners keep their size, while the edges and the centre are stretched.
/// </summary>
static class SlicedQuads
{
    // Number of slices in each row and column.
    const int SliceCount = 3;

    /// <summary>Adds a nine-slice image.</summary>
    public static void AddSliced(this UiBatch batch, Texture texture, UiArea area, UiSlices slices, RgbaColour tint, UiFilling filling)
    {
        if (filling.IsEmpty || tint.Alpha <= 0) return;
        var textureSize = new Vector2(texture.Width, texture.Height);
        var region = batch.FindRegion(texture, textureSize * slices.Scale);
        Span<Vector2> corners = stackalloc Vector2[SliceCount + 1];
        var cornerScale = new Vector2(1, -1) * slices.GetScaleIn(area);
        slices.GetLines(new(area.Min.X, area.Max.Y), new(area.Max.X, area.Min.Y), cornerScale, corners);
        Span<Vector2> coordinates = stackalloc Vector2[SliceCount + 1];
        var coordinateScale = (region.LowerRight - region.UpperLeft) / textureSize;
        slices.GetLines(region.UpperLeft, region.LowerRight, coordinateScale, coordinates);

        var visibleArea = filling.GetVisiblePart(area);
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
}
