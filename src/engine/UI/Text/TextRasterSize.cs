namespace Toybox;

/// <summary>
/// Font size at which the glyphs of a text are rasterised. If the size on the screen changes only slightly, the previous font size is
/// kept, so that the glyphs need not be rasterised again.
/// </summary>
sealed class TextRasterSize
{
    /// <summary>Number of font sizes per pixel. Font sizes are rounded to quarters of a pixel.</summary>
    public const int StepsPerPixel = 4;

    const int MaxSize = 240 * StepsPerPixel;
    const float MaxDifference = .25f;

    int size;
    float lastPixels;

    /// <summary>Returns the font size for the current frame, in quarters of a pixel.</summary>
    /// <param name="pixels">Current font size on the screen, in pixels.</param>
    public int Choose(float pixels)
    {
        int exact = Math.Clamp((int)MathF.Round(pixels * StepsPerPixel), StepsPerPixel, MaxSize);
        bool isConstant = pixels == lastPixels;
        if (isConstant || size == 0 || MathF.Abs(exact - size) > size * MaxDifference) size = exact;
        lastPixels = pixels;
        return size;
    }
}
