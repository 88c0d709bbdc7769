namespace Toybox;

/// <summary>Text style of a label: font size, alignment and wrapping.</summary>
/// <param name="FontSize">Font size, in canvas units.</param>
/// <param name="MinFontSize">Minimum font size if <see cref="ShrinksToFit"/> is true, in canvas units.</param>
/// <param name="LineHeight">Line spacing, as a fraction of the font size.</param>
/// <param name="Wraps">Whether long lines are wrapped at the width of the rectangle.</param>
/// <param name="ShrinksToFit">Whether the font size is reduced until the text fits into the rectangle.</param>
readonly record struct TextStyle(float FontSize, float MinFontSize, float LineHeight, Align Align, bool Wraps, bool ShrinksToFit)
{
    /// <summary>Default style of a label.</summary>
    public static readonly TextStyle Default =
        new(FontSize: 32, MinFontSize: 10, TextLayout.LineHeight, Align.Centre, Wraps: true, ShrinksToFit: false);

    /// <summary>Lays out a text in a rectangle.</summary>
    public TextLayout Layout(ShapedText text, Vector2 availableSize)
    {
        float fittedSize = FontSize;
        if (ShrinksToFit) fittedSize = new FontSizeSearch(text, availableSize, Wraps, LineHeight).FindLargest(MinFontSize, FontSize);
        return new(text, fittedSize, availableSize, Align, Wraps, LineHeight);
    }

    /// <summary>Returns the height of a text in a rectangle of the given width.</summary>
    public float MeasureHeight(ShapedText text, float width)
    {
        const float WidthTolerance = 1e-3f;
        int lines = Wraps ? text.BreakLines(width / FontSize + WidthTolerance).Count : text.ParagraphCount;
        return MathF.Ceiling(lines * FontSize * LineHeight);
    }
}
