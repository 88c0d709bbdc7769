namespace Toybox;

/// <summary>Finds the largest font size at which a text fits into a rectangle.</summary>
/// <param name="AvailableSize">Size of the rectangle.</param>
/// <param name="LineHeight">Line spacing, as a fraction of the font size.</param>
readonly record struct FontSizeSearch(ShapedText Text, Vector2 AvailableSize, bool Wraps, float LineHeight)
{
    /// <summary>
    /// Returns the largest integer font size in a range at which the text fits without splitting words. Returns the minimum if none fits.
    /// </summary>
    public float FindLargest(float min, float max)
    {
        int low = (int)min;
        int high = (int)max;
        while (low < high)
        {
            int size = (low + high + 1) / 2;
            if (Fits(size)) low = size;
            else high = size - 1;
        }
        return low;
    }

    bool Fits(int size)
    {
        const float Tolerance = .01f;
        var lines = TextLayout.BreakLines(Text, size, AvailableSize.X, Wraps);
        bool cutsWords = lines.Exists(static line => line.CutsWord);
        bool fitsHeight = lines.Count * size * LineHeight <= AvailableSize.Y + Tolerance;
        bool fitsWidth = Wraps || Text.Width * size <= AvailableSize.X + Tolerance;
        return !cutsWords && fitsHeight && fitsWidth;
    }
}
