namespace Quillmark.AppIcons;

public static class TextureScaler
{
    /// <summary>A smaller or larger copy, each pixel mixed from the four nearest ones.</summary>
    public static Texture ScaleTexture(Texture source, int width, int height, FilterMode filter = FilterMode.Trilinear)
    {
        // Counted from the lower left corner.
        float xRatio = 1 / (width / (source.Width - 1f));
        float yRatio = 1 / (height / (source.Height - 1f));
        var pixels = new byte[width * height * 4];
        for (int y = 0, at = 0; y < height; y++)
        {
            float sourceY = (height - 1 - y) * yRatio;
            int row = (int)sourceY;
            for (int x = 0; x < width; x++)
            {
                float sourceX = x * xRatio;
                int column = (int)sourceX;
                Tint lower = Mix(column, row, sourceX - column);
                Tint upper = Mix(column, row + 1, sourceX - column);
                Tint mixed = ColorLerpUnclamped(lower, upper, sourceY - row);
                foreach (float part in (ReadOnlySpan<float>)[mixed.Red, mixed.Green, mixed.Blue, mixed.Alpha])
                    pixels[at++] = (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);
            }
        }
        return Texture.FromPixels(width, height, pixels, isSharp: filter == FilterMode.Point);

        Tint Mix(int column, int row, float progress) => ColorLerpUnclamped(Read(column, row), Read(column + 1, row), progress);

        Tint Read(int column, int row) => source.Read(Math.Min(column, source.Width - 1), Math.Max(source.Height - 1 - row, 0));
    }

    public static Tint ColorLerpUnclamped(Tint a, Tint b, float t) => (Vector4)a + ((Vector4)b - (Vector4)a) * t;
}
