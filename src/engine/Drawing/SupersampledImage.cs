using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Downsamples supersampled images, for anti-aliasing.</summary>
static class SupersampledImage
{
    /// <summary>
    /// Downsamples an image by averaging square blocks of pixels. Also flips it vertically, because OpenGL stores the bottom row first.
    /// </summary>
    /// <param name="scale">Supersampling factor: width of the source divided by width of the target.</param>
    /// <param name="width">Width of the target, in pixels.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Downsample(ReadOnlySpan<uint> source, int scale, Span<uint> target, int width)
    {
        int height = target.Length / width;
        int sourceWidth = width * scale;
        int last = scale - 1;
        for (int y = 0; y < height; y++)
        {
            var lowerRow = source[((height - 1 - y) * scale * sourceWidth)..];
            var upperRow = lowerRow[(last * sourceWidth)..];
            for (int x = 0; x < width; x++)
            {
                int left = x * scale;
                target[y * width + x] = Mipmaps.Average(lowerRow[left], lowerRow[left + last], upperRow[left], upperRow[left + last]);
            }
        }
    }
}
