namespace Toybox;

/// <summary>
/// Shaped text: characters converted to glyphs and measured. Can be laid out at any font size and width without being shaped again. All
/// lengths are fractions of the font size.
/// </summary>
sealed class ShapedText : ISharedOnCopy
{
    /// <summary>Zero-width space: an invisible line break opportunity between words, for languages without spaces such as Thai.</summary>
    public const char ZeroWidthSpace = '\u200B';

    // Spaces that do not allow a line break. In French, they are used before some punctuation marks.
    const char NoBreakSpace = '\u00A0';
    const char NarrowNoBreakSpace = '\u202F';

    /// <summary>Glyph with its advance width and offset.</summary>
    /// <param name="Id">Glyph ID in the font.</param>
    /// <param name="Cluster">Index of the first character that the glyph represents.</param>
    public readonly record struct Glyph(ushort Id, int Cluster, float Advance, Vector2 Offset);

    /// <summary>Run of consecutive characters with the same font and direction. Its glyphs are in order from left to right.</summary>
    /// <param name="Level">Bidirectional embedding level. Odd levels are right-to-left.</param>
    public readonly record struct Run(int Start, int End, byte Level, FontFace Face, int FirstGlyph, int EndGlyph)
    {
        public bool IsRightToLeft => BidiAlgorithm.IsRightToLeft(Level);
    }

    readonly Markup markup;
    readonly char[] characters;
    readonly TextShaper shaper;
    readonly LineBreaker lineBreaker;

    /// <summary>Shapes a string: converts its characters to positioned glyphs.</summary>
    /// <param name="hasTags">Whether the text may contain formatting tags; see <see cref="Markup"/>.</param>
    /// <param name="rightToLeft">Whether the text is right-to-left. Null detects the direction of each paragraph from its first
    /// letter.</param>
    public ShapedText(string text, bool hasTags, bool isBold, bool? rightToLeft)
    {
        markup = new(text, hasTags, isBold);
        characters = [.. markup.Characters.Select(character => ReplaceSpace(character.Value))];
        bool isJapanese = Array.Exists(characters, EastAsianText.IsWide) && Fonts.IsJapanese(characters.Where(EastAsianText.IsWide));
        shaper = new(characters, markup, isJapanese, rightToLeft);
        lineBreaker = new(characters, shaper.Advances);
        Width = BreakLines(float.MaxValue).Max(static line => line.Width);
    }

    /// <summary>Number of characters, without tags.</summary>
    public int Length => characters.Length;

    /// <summary>Number of paragraphs, which are separated by line breaks.</summary>
    public int ParagraphCount => 1 + characters.Count(static c => c == '\n');

    public IReadOnlyList<Run> Runs => shaper.Runs;

    public IReadOnlyList<Glyph> Glyphs => shaper.Glyphs;

    /// <summary>Width of the longest paragraph without wrapping.</summary>
    public float Width { get; }

    /// <summary>Returns the colour of a character from a markup tag, or null if there is none.</summary>
    public RgbaColour? ColourAt(int index) => markup.Characters[index].Colour;

    /// <summary>Converts a character index to the index in the original text, including tags.</summary>
    public int GetSourceIndex(int index)
    {
        if (index < markup.Characters.Count) return markup.Characters[index].SourceIndex;
        return markup.Characters.Count > 0 ? markup.Characters[^1].SourceIndex + 1 : 0;
    }

    /// <summary>Line of text, as a range of characters.</summary>
    /// <param name="VisibleEnd">End of the visible characters, without trailing spaces.</param>
    /// <param name="CutsWord">Whether the line ends within a word, because the word is longer than a line.</param>
    public readonly record struct Line(int Start, int End, int VisibleEnd, float Width, bool CutsWord);

    /// <summary>
    /// Wraps the text into lines. Lines can break at spaces, at <see cref="ZeroWidthSpace"/> and, in texts without it, between Chinese or
    /// Japanese characters.
    /// </summary>
    /// <param name="width">Maximum line width.</param>
    public List<Line> BreakLines(float width) => lineBreaker.BreakLines(width);

    /// <summary>Whether the character at an index belongs to right-to-left text.</summary>
    public bool IsRightToLeftAt(int index) => BidiAlgorithm.IsRightToLeft(shaper.BidiLevels[index]);

    /// <summary>Returns the advance width of the character at an index, as a fraction of the font size.</summary>
    public float AdvanceOf(int index) => shaper.Advances[index];

    public bool IsSpace(int index) => characters[index] == ' ';

    static char ReplaceSpace(char character) => character switch { '\t' => ' ', NarrowNoBreakSpace => NoBreakSpace, _ => character };
}
