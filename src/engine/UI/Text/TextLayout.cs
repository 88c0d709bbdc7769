namespace Toybox;

/// <summary>A text in lines, every letter in its place. Places count from the upper left corner of the room, upwards.</summary>
sealed class TextLayout : IShared
{
    /// <summary>From one line to the next, as a share of the letters' size.</summary>
    public const float LineHeight = 1.3f;

    /// <param name="Colour">None is the colour of the whole text.</param>
    /// <param name="Character">The first one that it shows, without tags.</param>
    public readonly record struct Letter(FontFace Face, ushort Id, Vector2 Position, Tint? Colour, int Character, float Advance,
        bool IsRightToLeft);

    // How letters were drawn last: in quarters of a pixel.
    int rasterSize;
    float lastNeeded;

    readonly ShapedText text;
    readonly List<(int Start, int End, float Left, float Right)> spans = [];

    public TextLayout(ShapedText text, float size, Vector2 room, Align align, bool wraps, float lineHeight = LineHeight)
    {
        this.text = text;
        Size = size;
        var broken = text.Break(wraps ? room.X / size + 1e-3f : float.MaxValue, out _);
        float step = size * lineHeight;
        float height = broken.Count * step;
        var fraction = align.ToFraction();
        float top = -(room.Y - height) * (1 - fraction.Y);
        Extent = new(broken.Max(line => line.Width) * size, height);
        for (int i = 0; i < broken.Count; i++)
        {
            var line = broken[i];
            // Capitals stand in the middle of their line.
            float baseline = top - i * step - (step + Fonts.Main.CapHeight * size) / 2;
            float left = (room.X - line.Width * size) * fraction.X;
            Lines.Add(new(text.SourceOf(line.Start), left, baseline, line.Width * size));
            spans.Add((line.Start, line.End, left, left + line.Width * size));
            PlaceLine(line, left, baseline);
        }
    }

    public float Size { get; }

    public Vector2 Extent { get; }

    public List<TextLine> Lines { get; } = [];

    public List<Letter> Letters { get; } = [];

    /// <summary>The largest whole size between two at which a text has room without cutting words.</summary>
    public static float FindSize(ShapedText text, Vector2 room, bool wraps, float min, float max, float lineHeight = LineHeight)
    {
        int low = (int)min;
        int height = (int)max;
        while (low < height)
        {
            int size = (low + height + 1) / 2;
            var lines = text.Break(wraps ? room.X / size + 1e-3f : float.MaxValue, out bool cutsWords);
            bool fits = !cutsWords && lines.Count * size * lineHeight <= room.Y + .01f && (wraps || text.Width * size <= room.X + .01f);
            if (fits) low = size;
            else height = size - 1;
        }
        return low;
    }

    /// <summary>
    /// The size to draw its letters in, in quarters of a pixel: exact once the text rests. While it grows or shrinks on the screen, one
    /// size serves for a while.
    /// </summary>
    public int RasterSize(float pixels)
    {
        const int Largest = 4 * 240;
        int exact = Math.Clamp((int)MathF.Round(pixels * 4), 4, Largest);
        if (pixels == lastNeeded || rasterSize == 0 || MathF.Abs(exact - rasterSize) > rasterSize * .25f) rasterSize = exact;
        lastNeeded = pixels;
        return rasterSize;
    }

    /// <summary>Where a character begins, without tags; the end of the text is a place too.</summary>
    public Vector2 CaretAt(int character)
    {
        int line = spans.FindLastIndex(span => span.Start <= character);
        foreach (var letter in Letters)
            if (letter.Character == character) return new(letter.Position.X + (letter.IsRightToLeft ? letter.Advance : 0),
                Lines[line].Baseline);
        bool runsLeft = character > 0 && character <= text.Length && text.LevelAt(Math.Min(character, text.Length) - 1) % 2 == 1;
        float spaces = 0;
        for (int i = character - 1; i >= spans[line].Start && text.IsSpace(i); i--) spaces += text.AdvanceOf(i) * Size;
        return new(runsLeft ? spans[line].Left - spaces : spans[line].Right + spaces, Lines[line].Baseline);
    }

    void PlaceLine(ShapedText.Line line, float left, float baseline)
    {
        var parts = new List<ShapedText.Run>();
        foreach (var run in text.Runs)
            if (run.Start < line.Visible && run.End > line.Start) parts.Add(run);
        Reorder(parts);
        float pen = left;
        foreach (var run in parts)
            for (int i = run.FirstGlyph; i < run.EndGlyph; i++)
            {
                var glyph = text.Glyphs[i];
                if (glyph.Cluster < line.Start || glyph.Cluster >= line.Visible) continue;
                Letters.Add(new(run.Face, glyph.Id, new Vector2(pen, baseline) + glyph.Offset * Size, text.ColourAt(glyph.Cluster),
                    glyph.Cluster,
                    glyph.Advance * Size, run.Level % 2 == 1));
                pen += glyph.Advance * Size;
            }
    }

    // From the highest level down, whatever is at least so deep turns round.
    static void Reorder(List<ShapedText.Run> parts)
    {
        for (int level = parts.Count > 0 ? parts.Max(part => part.Level) : 0; level > 0; level--)
            for (int i = 0; i < parts.Count; i++)
            {
                int end = i;
                while (end < parts.Count && parts[end].Level >= level) end++;
                if (end > i) parts.Reverse(i, end - i);
                i = end;
            }
    }
}
