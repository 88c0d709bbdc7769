using Buffer = HarfBuzzSharp.Buffer;
using HarfBuzzSharp;

namespace Toybox;

/// <summary>
/// Shaped text: the characters have been converted to glyphs and measured. It can be laid out in lines of any size and width without
/// shaping it again. All lengths are fractions of the font size.
/// </summary>
sealed class ShapedText : ISharedOnCopy
{
    /// <summary>
    /// Zero-width space, which allows a line break. Used between words in languages that are written without spaces, such as Thai.
    /// </summary>
    public const char ZeroWidthSpace = '\u200B';

    // Spaces that do not allow a line break. In French, they are used before some punctuation marks.
    const char NoBreakSpace = '\u00A0';
    const char NarrowNoBreakSpace = '\u202F';

    // Line breaking rules for Chinese and Japanese: no line ends with an opening mark, and no line begins with a closing mark.
    const string OpeningMarks = "（《「『【〈“‘([";
    const string ClosingMarks = "，。！？、；：）》」』】〉”’…";
    const string NoLineStart = "—～〜·・％ー々ゃゅょっぁぃぅぇぉャュョッァィゥェォ.,!?:;)]%";

    /// <summary>Glyph with its position.</summary>
    /// <param name="Id">ID of the glyph in the font.</param>
    /// <param name="Cluster">Index of the first character that the glyph represents.</param>
    public readonly record struct Glyph(ushort Id, int Cluster, float Advance, Vector2 Offset);

    /// <summary>Consecutive characters with the same font and direction. Their glyphs are in order from left to right.</summary>
    /// <param name="Level">Embedding level. Odd levels run from right to left.</param>
    public readonly record struct Run(int Start, int End, byte Level, FontFace Face, int FirstGlyph, int EndGlyph);

    readonly Markup markup;
    readonly char[] characters;
    readonly float[] advances;
    readonly byte[] bidiLevels;
    readonly bool hasBreakMarks;
    readonly bool isJapanese;
    readonly List<Run> runs = [];
    readonly List<Glyph> glyphs = [];

    /// <summary>Shapes a string, converting its characters to positioned glyphs.</summary>
    /// <param name="hasTags">Whether the text may contain formatting tags; see <see cref="Markup"/>.</param>
    /// <param name="rightToLeft">Whether the text is right-to-left. Null uses the direction of the first letter in each paragraph.</param>
    public ShapedText(string text, bool hasTags, bool isBold, bool? rightToLeft)
    {
        markup = new(text, hasTags, isBold);
        characters = [.. markup.Characters.Select(character => ReplaceSpace(character.Value))];
        hasBreakMarks = characters.Contains(ZeroWidthSpace);
        isJapanese = Array.Exists(characters, IsWide) && Fonts.IsJapanese(characters.Where(IsWide));
        advances = new float[characters.Length];
        bidiLevels = new byte[characters.Length];
        ShapeParagraphs(rightToLeft);
        Width = BreakLines(float.MaxValue, out _).Max(line => line.Width);
    }

    /// <summary>Number of characters, without tags.</summary>
    public int Length => characters.Length;

    /// <summary>Number of paragraphs, which are separated by line breaks.</summary>
    public int ParagraphCount => 1 + characters.Count(static c => c == '\n');

    public IReadOnlyList<Run> Runs => runs;

    public IReadOnlyList<Glyph> Glyphs => glyphs;

    /// <summary>Width of the longest paragraph without wrapping.</summary>
    public float Width { get; }

    /// <summary>Returns the colour that a markup tag gives to a character, or null if there is none.</summary>
    public RgbaColour? ColourAt(int index) => markup.Characters[index].Colour;

    /// <summary>Converts the index of a character to its index in the text with tags.</summary>
    public int GetSourceIndex(int index)
    {
        if (index < markup.Characters.Count) return markup.Characters[index].SourceIndex;
        return markup.Characters.Count > 0 ? markup.Characters[^1].SourceIndex + 1 : 0;
    }

    /// <summary>Range of characters in a line.</summary>
    /// <param name="VisibleEnd">End of the visible characters, without trailing spaces.</param>
    public readonly record struct Line(int Start, int End, int VisibleEnd, float Width);

    /// <summary>
    /// Breaks the text into lines. Breaks are possible at spaces, at <see cref="ZeroWidthSpace"/> and, in texts without it, between Chinese
    /// or Japanese characters.
    /// </summary>
    /// <param name="width">Maximum width of a line.</param>
    /// <param name="cutsWords">Whether a word was split because it is longer than a line.</param>
    public List<Line> BreakLines(float width, out bool cutsWords)
    {
        cutsWords = false;
        var lines = new List<Line>();
        int start = 0;
        while (true)
        {
            int end = FindLineEnd(start, width, ref cutsWords);
            bool isLast = end == characters.Length;
            bool endsParagraph = isLast || characters[end] == '\n';
            if (endsParagraph && lines.Count > 0 && FindFullerLastLine(lines[^1].Start, start, end, width) is { } betterBreak)
            {
                lines[^1] = CreateLine(lines[^1].Start, betterBreak, betterBreak);
                start = betterBreak;
            }
            // A line break character belongs to the line that it ends.
            int nextStart = endsParagraph && !isLast ? end + 1 : end;
            lines.Add(CreateLine(start, nextStart, end));
            if (isLast) return lines;
            start = nextStart;
        }
    }

    // Returns the end of the paragraph or, if it does not fit in the width, the index at which the line is wrapped.
    int FindLineEnd(int start, float width, ref bool cutsWords)
    {
        int breakIndex = -1;
        float lineWidth = 0;
        for (int i = start; i < characters.Length; i++)
        {
            if (characters[i] == '\n') return i;
            if (i > start && CanBreakAt(i)) breakIndex = i;
            lineWidth += advances[i];
            if (lineWidth <= width || characters[i] == ' ' || i == start) continue;
            if (breakIndex >= 0) return AvoidShortClause(start, breakIndex);
            cutsWords = true;
            return AvoidShortClause(start, FindCutInWord(start, i));
        }
        return characters.Length;
    }

    // Returns an earlier break for the previous line if only a few characters would remain for the last line, as often happens in Chinese
    // and Japanese. Prefers the beginning of a word. Returns null if the break need not change.
    int? FindFullerLastLine(int previousStart, int start, int visibleEnd, float width)
    {
        const int MinCharacters = 3;
        const int MaxCharacters = 8;
        bool isWrapped = start > 0 && characters[start - 1] != '\n';
        bool isWide = !hasBreakMarks && visibleEnd > start && IsWide(characters[start]);
        if (!isWrapped || !isWide) return null;
        int characterCount = 0;
        for (int i = start; i < visibleEnd; i++)
            if (!ClosingMarks.Contains(characters[i])) characterCount++;
        bool isFullEnough = characterCount >= MinCharacters || characterCount > 1 && BeginsWord(start);
        if (isFullEnough) return null;

        float lastLineWidth = WidthOf(start, visibleEnd);
        int? breakWithinWord = null;
        for (int i = start - 1; i > previousStart + 1 && characterCount < MaxCharacters; i--)
        {
            lastLineWidth += advances[i];
            if (lastLineWidth > width) break;
            if (!ClosingMarks.Contains(characters[i])) characterCount++;
            if (characterCount < 2 || !CanBreakAt(i)) continue;
            if (BeginsWord(i)) return i;
            if (characterCount >= MinCharacters) breakWithinWord ??= i;
        }
        return breakWithinWord;
    }

    Line CreateLine(int start, int end, int visibleEnd)
    {
        while (visibleEnd > start && characters[visibleEnd - 1] == ' ') visibleEnd--;
        return new(start, end, visibleEnd, WidthOf(start, visibleEnd));
    }

    float WidthOf(int start, int end)
    {
        float width = 0;
        for (int i = start; i < end; i++) width += advances[i];
        return width;
    }

    /// <summary>Bidirectional embedding level of the character at an index. Odd levels are right-to-left.</summary>
    public byte LevelAt(int index) => bidiLevels[index];

    /// <summary>Advance width of the character at an index, as a fraction of the font size.</summary>
    public float AdvanceOf(int index) => advances[index];

    public bool IsSpace(int index) => characters[index] == ' ';

    // Combining characters have no width, and stay with the previous character.
    int FindCutInWord(int lineStart, int index)
    {
        while (index > lineStart + 1 && advances[index] == 0) index--;
        return index;
    }

    // Returns an earlier line break if a closing mark, such as a comma, is one or two characters before the break.
    int AvoidShortClause(int lineStart, int breakIndex)
    {
        const int MaxCharacters = 2;
        for (int i = breakIndex - 1; i >= breakIndex - MaxCharacters && i > lineStart + 1; i--)
        {
            if (ClosingMarks.Contains(characters[i - 1]) && CanBreakAt(i)) return i;
        }
        return breakIndex;
    }

    bool CanBreakAt(int index)
    {
        char preferredFace = characters[index - 1];
        char after = characters[index];
        if (after is ' ' or ZeroWidthSpace) return false;
        if (preferredFace is ' ' or ZeroWidthSpace || preferredFace == '-' && char.IsLetter(after)) return true;
        bool isWithinWideText = !hasBreakMarks && (IsWide(preferredFace) || IsWide(after));
        return isWithinWideText && !ClosingMarks.Contains(after) && !NoLineStart.Contains(after) && !OpeningMarks.Contains(preferredFace);
    }

    // Whether a word begins at a character. Japanese words rarely begin with Hiragana, in which their endings are written.
    bool BeginsWord(int index) =>
        ClosingMarks.Contains(characters[index - 1]) || IsHiragana(characters[index - 1]) && !IsHiragana(characters[index]);

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';

    // Whether a character is Chinese or Japanese. Korean is excluded, since it has spaces between words.
    static bool IsWide(char c) =>
        !Fonts.IsKorean(c) && c is >= '\u2E80' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF60';

    static char ReplaceSpace(char character) => character switch { '\t' => ' ', NarrowNoBreakSpace => NoBreakSpace, _ => character };

    void ShapeParagraphs(bool? rightToLeft)
    {
        int start = 0;
        while (start <= characters.Length)
        {
            int end = Array.IndexOf(characters, '\n', start);
            if (end < 0) end = characters.Length;
            var paragraph = characters.AsSpan(start..end);
            BidiAlgorithm.FindLevels(paragraph, rightToLeft ?? BidiAlgorithm.IsRightToLeft(paragraph), bidiLevels.AsSpan(start..end));
            Shape(start, end);
            start = end + 1;
        }
    }

    // Splits a paragraph into runs with the same font and direction, and shapes them.
    void Shape(int start, int end)
    {
        using var buffer = new Buffer();
        // Punctuation marks at the beginning use the font of the first letter.
        int firstLetter = Array.FindIndex(characters, start, end - start, char.IsLetter);
        var face = firstLetter < 0 ? null : FaceAt(firstLetter, preferredFace: null, out _);
        int runStart = start;
        while (runStart < end)
        {
            face = FaceAt(runStart, face, out int length);
            byte level = bidiLevels[runStart];
            int runEnd = FindRunEnd(runStart + length, end, level, face);

            buffer.ClearContents();
            buffer.AddUtf16(characters, runStart, runEnd - runStart);
            buffer.Direction = level % 2 == 0 ? HarfBuzzSharp.Direction.LeftToRight : HarfBuzzSharp.Direction.RightToLeft;
            buffer.GuessSegmentProperties();
            lock (face) face.Shaper.Shape(buffer);
            AddRun(new(runStart, runEnd, level, face, glyphs.Count, glyphs.Count + buffer.Length), buffer);
            runStart = runEnd;
        }
    }

    // Returns the end of a run: the first character with another level or font.
    int FindRunEnd(int index, int end, byte level, FontFace face)
    {
        while (index < end && bidiLevels[index] == level && FaceAt(index, face, out int length) == face) index += length;
        return index;
    }

    void AddRun(Run run, Buffer buffer)
    {
        runs.Add(run);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            int cluster = (int)infos[i].Cluster;
            // Prevents kerning from making a space narrower, since the words would seem to touch.
            int minAdvance = characters[cluster] == ' ' ? run.Face.Shaper.GetHorizontalGlyphAdvance(infos[i].Codepoint) : 0;
            float advance = Math.Max(positions[i].XAdvance, minAdvance) / (float)FontFace.UnitsPerEm;
            var offset = new Vector2(positions[i].XOffset, positions[i].YOffset) / FontFace.UnitsPerEm;
            advances[cluster] += advance;
            glyphs.Add(new((ushort)infos[i].Codepoint, cluster, advance, offset));
        }
    }

    // Returns the font for the character at an index. The length is 2 for a surrogate pair, otherwise 1.
    FontFace FaceAt(int index, FontFace? preferredFace, out int length)
    {
        bool isPair = index + 1 < characters.Length && char.IsSurrogatePair(characters[index], characters[index + 1]);
        length = isPair ? 2 : 1;
        int codePoint = isPair ? char.ConvertToUtf32(characters[index], characters[index + 1]) : characters[index];
        return Fonts.GetFace(codePoint, markup.Characters[index].IsBold, isJapanese, preferredFace);
    }
}
