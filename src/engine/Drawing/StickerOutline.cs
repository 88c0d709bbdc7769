using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Adds the white outline of a sticker to a picture.</summary>
static class StickerOutline
{
    /// <summary>Fills everything up to a certain distance from the picture's opaque parts with white, behind the picture.</summary>
    /// <param name="pixels">Premultiplied, row by row.</param>
    /// <param name="width">Width of the picture, in pixels.</param>
    /// <param name="outlineWidth">In pixels.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<uint> pixels, int width, int outlineWidth)
    {
        int height = pixels.Length / width;
        int rowLength = width + 2 * outlineWidth;
        // A transparent border keeps the ends of neighbouring rows apart.
        byte[] alphas = new byte[rowLength * (height + 2 * outlineWidth)];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                alphas[(y + outlineWidth) * rowLength + x + outlineWidth] = (byte)(pixels[y * width + x] >> 24);
        }
        Dilate(alphas, 1, 2 * outlineWidth + 1);
        Dilate(alphas, rowLength, 2 * outlineWidth + 1);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                ref uint pixel = ref pixels[y * width + x];
                // The same value for all four channels is white.
                uint white = (alphas[y * rowLength + x] * (255 - (pixel >> 24)) + 127) / 255;
                pixel += white * 0x01010101;
            }
        }
    }

    // Replaces each value by the maximum of itself and the values that follow at a step, up to a count. Each pass combines maxima of the
    // last pass, so that the number of combined values doubles.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Dilate(Span<byte> values, int step, int count)
    {
        for (int combined = 1; combined < count;)
        {
            int added = Math.Min(combined, count - combined);
            int offset = added * step;
            int i = 0;
            for (; i + offset + Vector<byte>.Count <= values.Length; i += Vector<byte>.Count)
                Vector.Max(new Vector<byte>(values[i..]), new Vector<byte>(values[(i + offset)..])).CopyTo(values[i..]);
            for (; i + offset < values.Length; i++) values[i] = Math.Max(values[i], values[i + offset]);
            combined += added;
        }
    }
}
