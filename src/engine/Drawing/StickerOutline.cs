using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Adds a white sticker outline to an image.</summary>
static class StickerOutline
{
    /// <summary>Adds a white outline around the opaque parts of an image.</summary>
    /// <param name="pixels">Pixels with premultiplied alpha, row by row.</param>
    /// <param name="width">Width of the image, in pixels.</param>
    /// <param name="outlineWidth">Width of the outline, in pixels.</param>
    public static void Add(Span<uint> pixels, int width, int outlineWidth)
    {
        int rowLength = width + 2 * outlineWidth;
        int window = 2 * outlineWidth + 1;
        byte[] alphas = CopyPaddedAlphas(pixels, width, outlineWidth);
        Dilate(alphas, step: 1, window);
        Dilate(alphas, step: rowLength, window);
        PaintOutline(pixels, width, alphas, rowLength);
    }

    // Returns the alpha of all pixels, with a transparent margin that separates the ends of neighbouring rows.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static byte[] CopyPaddedAlphas(ReadOnlySpan<uint> pixels, int width, int outlineWidth)
    {
        int height = pixels.Length / width;
        int rowLength = width + 2 * outlineWidth;
        byte[] alphas = new byte[rowLength * (height + 2 * outlineWidth)];
        for (int y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            int firstAlpha = (y + outlineWidth) * rowLength + outlineWidth;
            var rowAlphas = alphas.AsSpan(firstAlpha, width);
            for (int x = 0; x < width; x++) rowAlphas[x] = (byte)(row[x] >> 24);
        }
        return alphas;
    }

    // The windows of the dilation begin at their upper left corner, so each value lies up and left of its pixel by the width of the margin.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void PaintOutline(Span<uint> pixels, int width, ReadOnlySpan<byte> alphas, int rowLength)
    {
        int height = pixels.Length / width;
        for (int y = 0; y < height; y++)
        {
            var row = pixels.Slice(y * width, width);
            var rowAlphas = alphas.Slice(y * rowLength, width);
            for (int x = 0; x < width; x++) row[x] = AddWhiteBehind(row[x], rowAlphas[x]);
        }
    }

    // White with premultiplied alpha has the same value in all four channels.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint AddWhiteBehind(uint pixel, uint whiteAlpha)
    {
        const uint AllChannels = 0x01010101;
        uint white = (whiteAlpha * (255 - (pixel >> 24)) + 127) / 255;
        return pixel + white * AllChannels;
    }

    // Replaces each value with the maximum of a window: the value itself and the following ones at the given step. Each pass combines the
    // maxima of the previous pass, so that the window doubles.
    static void Dilate(Span<byte> values, int step, int targetWindow)
    {
        int window = 1;
        while (window < targetWindow)
        {
            int growth = Math.Min(window, targetWindow - window);
            MaxWithShifted(values, growth * step);
            window += growth;
        }
    }

    // Replaces each value with the maximum of itself and the value at an offset behind it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void MaxWithShifted(Span<byte> values, int offset)
    {
        int i = 0;
        for (; i + offset + Vector<byte>.Count <= values.Length; i += Vector<byte>.Count)
            Vector.Max(new Vector<byte>(values[i..]), new Vector<byte>(values[(i + offset)..])).CopyTo(values[i..]);
        for (; i + offset < values.Length; i++) values[i] = Math.Max(values[i], values[i + offset]);
    }
}
