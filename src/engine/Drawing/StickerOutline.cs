using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>The white edge of a sticker.</summary>
static class StickerOutline
{
    /// <summary>Puts white behind all that is there, so many pixels wider on each side.</summary>
    /// <param name="picture">Premultiplied, row by row.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<uint> picture, int width, int wide)
    {
        int height = picture.Length / width;
        int row = width + 2 * wide;
        // Clear ground all around keeps the two ends of neighbouring rows apart.
        byte[] alphas = new byte[row * (height + 2 * wide)];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) alphas[(y + wide) * row + x + wide] = (byte)(picture[y * width + x] >> 24);
        Dilate(alphas, 1, 2 * wide + 1);
        Dilate(alphas, row, 2 * wide + 1);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                ref uint pixel = ref picture[y * width + x];
                pixel += (alphas[y * row + x] * (255 - (pixel >> 24)) + 127) / 255 * 0x01010101;
            }
    }

    // Each byte becomes the largest of so many that follow at this step. What is known of two neighbours tells about twice the distance.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Dilate(Span<byte> values, int step, int count)
    {
        for (int known = 1; known < count;)
        {
            int further = Math.Min(known, count - known);
            int away = further * step;
            int i = 0;
            for (; i + away + Vector<byte>.Count <= values.Length; i += Vector<byte>.Count)
                Vector.Max(new Vector<byte>(values[i..]), new Vector<byte>(values[(i + away)..])).CopyTo(values[i..]);
            for (; i + away < values.Length; i++) values[i] = Math.Max(values[i], values[i + away]);
            known += further;
        }
    }
}
