namespace Toybox;

/// <summary>
/// Text layout: the lines and glyph positions of a text. Positions are relative to the upper left corner of the text's rectangle, with the
/// y axis pointing up.
/// </summary>
sealed class TextLayout : ISharedOnCopy
{
    /// <summary>Default line spacing, as a fraction of the font size.</summary>
    public const float LineHeight = 1.3f;

    // Tolerance for rounding errors of the available width, as a fraction of the font size.
    const float WidthTolerance = 1e-3f;

    /// <summary>Positioned glyph in a text layout.</summary>
    /// <param name="Id">Glyph ID in the font.</param>
    /// <param name="Colour">Colour from a tag, or null for the default colour of the text.</param>
    /// <param name="Character">Index of the first character that the glyph represents, in the text without tags.</param>
    public readonly record struct Glyph(FontFace Face, ushort Id, Vector2 Position, RgbaColour? Colour, int Character, float Advance,
        bool IsRightToLeft);

    readonly ShapedText text;
    readonly List<ShapedText.Line> brokenLines;

    /// <summary>Lays out text.</summary>
    /// <param name="size">Font size, in the same unit as the rectangle.</param>
    /// <param name="availableSize">Size of the rectangle in which the text is wrapped and aligned.</param>
    /// <param name="lineHeight">Line spacing, as a fraction of the font size.</param>
    public TextLayout(ShapedText text, float size, Vector2 availableSize, Align align, bool wraps, float lineHeight = LineHeight)
    {
        this.text = text;
        FontSize = size;
        brokenLines = BreakLines(text, size, availableSize.X, wraps);
        float lineStep = size * lineHeight;
        Extent = new(brokenLines.Max(line => line.Width) * size, brokenLines.Count * lineStep);
        var alignment = align.ToFraction();
        float top = -(availableSize.Y - Extent.Y) * (1 - alignment.Y);
        // Centres the capital letters vertically in their line.
        float ascent = (lineStep + Fonts.Main.CapHeight * size) / 2;
        for (int i = 0; i < brokenLines.Count; i++)
        {
            float width = brokenLines[i].Width * size;
            float left = (availableSize.X - width) * alignment.X;
            float baseline = top - i * lineStep - ascent;
            Lines.Add(new(text.GetSourceIndex(brokenLines[i].Start), left, baseline, width));
            PlaceGlyphs(brokenLines[i], left, baseline);
        }
    }

    /// <summary>Font size, in the same unit as the glyph positions.</summary>
    public float FontSize { get; }

    /// <summary>Size of the text: the width of its longest line, and the total height of all lines.</summary>
    public Vector2 Extent { get; }

    /// <summary>Font size at which the glyphs were last rasterised.</summary>
    public TextRasterSize RasterSize { get; } = new();

    public List<TextLine> Lines { get; } = [];

    public List<Glyph> Glyphs { get; } = [];

    /// <summary>Wraps a text into lines for the given font size and width.</summary>
    /// <param name="size">Font size, in the same unit as the width.</param>
    public static List<ShapedText.Line> BreakLines(ShapedText text, float size, float availableWidth, bool wraps) =>
        text.BreakLines(wraps ? availableWidth / size + WidthTolerance : float.MaxValue);

    /// <summary>Returns the caret position on the baseline, before the character with the given index or at the end of the text.</summary>
    public Vector2 CaretAt(int character)
    {
        int line = brokenLines.FindLastIndex(brokenLine => brokenLine.Start <= character);
        float baseline = Lines[line].Baseline;
        foreach (var glyph in Glyphs)
        {
            if (glyph.Character == character) return new(glyph.Position.X + (glyph.IsRightToLeft ? glyph.Advance : 0), baseline);
        }
        return new(GetCaretXAtLineEnd(line, character), baseline);
    }

    // Returns the x coordinate of the caret after the last glyph of a line and the spaces between this glyph and the caret.
    float GetCaretXAtLineEnd(int line, int character)
    {
        float trailingSpaceWidth = 0;
        for (int i = character - 1; i >= brokenLines[line].Start && text.IsSpace(i); i--)
            trailingSpaceWidth += text.AdvanceOf(i) * FontSize;
        bool followsRightToLeft = character > 0 && text.IsRightToLeftAt(character - 1);
        var (_, left, _, width) = Lines[line];
        return followsRightToLeft ? left - trailingSpaceWidth : left + width + trailingSpaceWidth;
    }

    void PlaceGlyphs(ShapedText.Line line, float left, float baseline)
    {
        float x = left;
        foreach (var run in VisualOrder.GetRuns(text, line))
        {
            for (int i = run.FirstGlyph; i < run.EndGlyph; i++)
            {
                var glyph = text.Glyphs[i];
                bool isInLine = glyph.Cluster >= line.Start && glyph.Cluster < line.VisibleEnd;
                if (!isInLine) continue;
                var position = new Vector2(x, baseline) + glyph.Offset * FontSize;
                float advance = glyph.Advance * FontSize;
                Glyphs.Add(new(run.Face, glyph.Id, position, text.ColourAt(glyph.Cluster), glyph.Cluster, advance, run.IsRightToLeft));
                x += advance;
            }
        }
    }
}
