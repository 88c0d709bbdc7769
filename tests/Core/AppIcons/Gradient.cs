namespace Toybox.Core.Tests;

static class Gradient
{
    /// <summary>Difference between adjacent pixels, in colour values from 0 to 255.</summary>
    public const int Step = 20;

    /// <summary>
    /// Creates a square texture whose red channel increases by <see cref="Step"/> per column, and whose green channel increases by the same
    /// amount per row.
    /// </summary>
    public static Texture Create(int size)
    {
        var pixels = new byte[size * size * 4];
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
            {
                int index = (y * size + x) * 4;
                pixels[index] = (byte)(x * Step);
                pixels[index + 1] = (byte)(y * Step);
                pixels[index + 3] = 255;
            }
        return Texture.FromPixels(size, size, pixels);
    }
}
