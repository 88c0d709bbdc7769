namespace Toybox;

/// <summary>
/// Chooses the font size for rasterising the glyphs of a text. Ignores slight changes of the display size, so that the glyphs need not be
/// rasterised again.
/// </summary>
sealed class TextRasterSize
{
    /// <summary>Number of font size steps per pixel. Font sizes are rounded to quarters of a pixel.</summary>
    public const int StepsPerPixel = 4;

    const int MaxSize = 240 * StepsPerPixel;
    const float MaxDifference = .25f;

    int size;
    float lastPixels;

    /// <summary>Returns the font size for rasterising in the current frame, in quarters of a pixel.</summary>
    /// <param name="pixels">Displayed font size, in pixels.</param>
    public int Choose(float pixels)
    {
        int exact = Math.Clamp((int)MathF.Round(pixels * StepsPerPixel), StepsPerPixel, MaxSize);
        bool isConstant = pixels == lastPixels;
        if (isConstant || size == 0 || MathF.Abs(exact - size) > size * MaxDifference) size = exact;
        lastPixels = pixels;
        return size;
    }
}
