using SkiaSharp;

namespace Toybox.Framework.Tests;

/// <summary>Crop of an image, with the full height and half the width.</summary>
/// <param name="Left">Left edge of the crop, in pixels.</param>
readonly record struct HalfImage(SKBitmap Bitmap, int Left)
{
    // Sampling interval between compared rows, in pixels.
    const int RowStep = 16;

    /// <summary>Crops an image to its middle half.</summary>
    public static HalfImage Middle(SKBitmap bitmap) => new(bitmap, bitmap.Width / 4);

    /// <summary>Returns the mean absolute difference between the green channels of two crops, from 0 to 255.</summary>
    public double DifferenceFrom(HalfImage other)
    {
        var differences = new List<int>();
        for (int x = 0; x < Bitmap.Width / 2; x++)
            for (int y = 0; y < Bitmap.Height; y += RowStep) differences.Add(Math.Abs(GreenAt(x, y) - other.GreenAt(x, y)));
        return differences.Average();
    }

    int GreenAt(int x, int y) => Bitmap.GetPixel(Left + x, y).Green;
}
