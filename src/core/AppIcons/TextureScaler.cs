namespace Quillmark.AppIcons;

public static class TextureScaler
{
    /// <summary>
    /// Returns a copy of a texture, scaled with bilinear interpolation. <paramref name="filter"/> only affects how the copy itself is
    /// drawn.
    /// </summary>
    public static Texture ScaleTexture(Texture source, int width, int height, FilterMode filter = FilterMode.Trilinear)
    {
        // The formulas below count the source rows from the bottom, but textures store them from the top.
        float xRatio = 1 / (width / (source.Width - 1f));
        float yRatio = 1 / (height / (source.Height - 1f));
        var pixels = new byte[width * height * 4];
        int offset = 0;
        for (int y = 0; y < height; y++)
        {
            float sourceY = (height - 1 - y) * yRatio;
            int row = (int)sourceY;
            for (int x = 0; x < width; x++)
            {
                float sourceX = x * xRatio;
                int column = (int)sourceX;
                RgbaColour lower = MixColumns(column, row, sourceX - column);
                RgbaColour upper = MixColumns(column, row + 1, sourceX - column);
                WritePixel(ColorLerpUnclamped(lower, upper, sourceY - row));
            }
        }
        return Texture.FromPixels(width, height, pixels, isPointFiltered: filter == FilterMode.Point);

        void WritePixel(RgbaColour colour)
        {
            foreach (float channel in (ReadOnlySpan<float>)[colour.Red, colour.Green, colour.Blue, colour.Alpha])
            {
                pixels[offset] = (byte)(Math.Clamp(channel, 0, 1) * 255 + .5f);
                offset++;
            }
        }

        RgbaColour MixColumns(int column, int row, float fraction) =>
            ColorLerpUnclamped(Read(column, row), Read(column + 1, row), fraction);

        RgbaColour Read(int column, int row) => source.GetPixel(Math.Min(column, source.Width - 1), Math.Max(source.Height - 1 - row, 0));
    }

    /// <summary>Linearly interpolates between two colours. Extrapolates if t is outside the range from 0 to 1.</summary>
    public static RgbaColour ColorLerpUnclamped(RgbaColour a, RgbaColour b, float t) => (Vector4)a + ((Vector4)b - (Vector4)a) * t;
}
