namespace Toybox.Engine.Tests;

/// <summary>Test helper that lays out text without displaying it.</summary>
static class TestText
{
    /// <summary>Height of the area within which the text is aligned.</summary>
    public const float AvailableHeight = 400;

    public static TextLayout CreateLayout(
        string text, float width = 10000, float size = 20, Align align = Align.UpperLeft, bool? rightToLeft = null) =>
        new(new(text, hasTags: true, isBold: false, rightToLeft), size, new(width, AvailableHeight), align, wraps: true);

    /// <summary>Returns the characters of a text in their visual order, from left to right.</summary>
    public static string VisualOrder(string text, bool? rightToLeft = null)
    {
        var glyphs = CreateLayout(text, rightToLeft: rightToLeft).Glyphs.OrderBy(static glyph => glyph.Position.X);
        return string.Concat(glyphs.Select(glyph => text[glyph.Character]));
    }

    /// <summary>Wraps a text at the given width, and returns its lines.</summary>
    public static IEnumerable<string> SplitLines(string text, float width)
    {
        var lineStarts = CreateLayout(text, width).Lines.Select(static line => line.First).ToList();
        var lineEnds = lineStarts.Skip(1).Append(text.Length);
        return lineStarts.Zip(lineEnds, (start, end) => text[start..end]);
    }
}
