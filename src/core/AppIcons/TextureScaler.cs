namespace Quillmark.AppIcons;

public static class TextureScaler
{
    const int BytesPerPixel = 4;

    /// <summary>Returns a copy of a texture, resized with bilinear interpolation.</summary>
    /// <param name="filter">Filter mode for drawing the copy. Has no effect on the resizing.</param>
    public static Texture ScaleTexture(Texture source, int width, int height, FilterMode filter = FilterMode.Trilinear)
    {
        // The equivalent (source.Width - 1f) / width is rounded differently, which would change single pixels.
        float xStep = 1 / (width / (source.Width - 1f));
        float yStep = 1 / (height / (source.Height - 1f));
        var pixels = new byte[width * height * BytesPerPixel];
        for (int y = 0; y < height; y++)
        {
            int row = height - 1 - y;
            for (int x = 0; x < width; x++)
            {
                var colour = SampleBilinear(source, x * xStep, y * yStep);
                WritePixel(pixels.AsSpan((row * width + x) * BytesPerPixel), colour);
            }
        }
        return Texture.FromPixels(width, height, pixels, isPointFiltered: filter == FilterMode.Point);
    }

    /// <summary>Samples the colour of a texture at a fractional pixel position, with bilinear interpolation.</summary>
    /// <param name="x">Distance from the left edge, in pixels.</param>
    /// <param name="y">Distance from the bottom edge, in pixels.</param>
    static RgbaColour SampleBilinear(Texture texture, float x, float y)
    {
        int left = (int)x;
        int bottom = (int)y;
        var lower = ColorLerpUnclamped(GetPixel(left, bottom), GetPixel(left + 1, bottom), x - left);
        var upper = ColorLerpUnclamped(GetPixel(left, bottom + 1), GetPixel(left + 1, bottom + 1), x - left);
        return ColorLerpUnclamped(lower, upper, y - bottom);

        // Textures store their rows from the top.
        RgbaColour GetPixel(int column, int rowFromBottom) =>
            texture.GetPixel(Math.Min(column, texture.Width - 1), Math.Max(texture.Height - 1 - rowFromBottom, 0));
    }

    static void WritePixel(Span<byte> target, RgbaColour colour)
    {
        target[0] = ToByte(colour.Red);
        target[1] = ToByte(colour.Green);
        target[2] = ToByte(colour.Blue);
        target[3] = ToByte(colour.Alpha);

        static byte ToByte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + .5f);
    }

    /// <summary>Linearly interpolates between two colours without clamping t, so values outside 0 to 1 extrapolate.</summary>
    public static RgbaColour ColorLerpUnclamped(RgbaColour a, RgbaColour b, float t) => (Vector4)a + ((Vector4)b - (Vector4)a) * t;
}
