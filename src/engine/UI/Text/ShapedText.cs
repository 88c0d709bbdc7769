using Buffer = HarfBuzzSharp.Buffer;
using HarfBuzzSharp;

namespace Toybox;

/// <summary>
/// A text whose letters have been joined and measured, for any size and width: lines are broken and placed from this without shaping
/// again. All lengths are shares of the letters' size.
/// </summary>
sealed class ShapedText : IShared
{
    /// <summary>
    /// Without width: a line may be broken there, and besides only at spaces. Languages that write no blanks, such as Thai, have it between
    /// their words.
    /// </summary>
    public const char ZeroWidthSpace = '\u200B';

    // Among Chinese and Japanese characters, opening signs never end a line, closing ones and small letters never begin one.
    const string OpeningMarks = "（《「『【〈“‘([";
    const string ClosingMarks = "，。！？、；：）》」』】〉”’…";
    const string NoLineStart = "—～〜·・％ー々ゃゅょっぁぃぅぇぉャュョッァィゥェォ.,!?:;)]%";

    /// <param name="Cluster">The first character that it shows.</param>
    public readonly record struct Glyph(ushort Id, int Cluster, float Advance, Vector2 Offset);

    /// <summary>Letters of one face and one direction, in the order of reading; their glyphs run from left to right.</summary>
    public readonly record struct Run(int Start, int End, byte Level, FontFace Face, int FirstGlyph, int EndGlyph);

    // Blanks at which no line is broken, as French has them before its signs.
    const char NoBreakSpace = '\u00A0';
    const char NarrowNoBreakSpace = '\u202F';

    readonly Markup text;
    readonly char[] characters;
    readonly float[] advances;
    readonly byte[] levels;
    readonly bool hasBreakMarks;
    readonly bool isJapanese;
    readonly List<Run> runs = [];
    readonly List<Glyph> glyphs = [];

    /// <param name="rightToLeft">None lets each paragraph decide by its first letter.</param>
    public ShapedText(string text, bool hasTags, bool isBold, bool? rightToLeft)
    {
        this.text = new(text, hasTags, isBold);
        characters = [.. this.text.Characters.Select(c => c switch { '\t' => ' ', NarrowNoBreakSpace => NoBreakSpace, _ => c })];
        hasBreakMarks = characters.Contains(ZeroWidthSpace);
        isJapanese = Array.Exists(characters, IsWide) && Fonts.IsJapanese(characters.Where(IsWide));
        (advances, levels) = (new float[characters.Length], new byte[characters.Length]);
        for (int start = 0; start <= characters.Length;)
        {
            int end = Array.IndexOf(characters, '\n', start);
            if (end < 0) end = characters.Length;
            var paragraph = characters.AsSpan(start..end);
            BidiAlgorithm.FindLevels(paragraph, rightToLeft ?? BidiAlgorithm.IsRightToLeft(paragraph), levels.AsSpan(start..end));
            Shape(start, end);
            start = end + 1;
        }
        Width = Break(float.MaxValue, out _).Max(line => line.Width);
    }

    public int Length => characters.Length;

    public int Paragraphs => 1 + characters.Count(static c => c == '\n');

    public IReadOnlyList<Run> Runs => runs;

    public IReadOnlyList<Glyph> Glyphs => glyphs;

    /// <summary>Of its longest line, if none is broken.</summary>
    public float Width { get; }

    public Tint? ColourAt(int index) => text.Colours[index];

    /// <summary>Where a character stands in the text with its tags.</summary>
    public int SourceOf(int index) => index < text.Sources.Count ? text.Sources[index] : text.Sources.Count > 0 ? text.Sources[^1] + 1 : 0;

    /// <param name="Visible">Its end without the spaces there, which take no room.</param>
    public readonly record struct Line(int Start, int End, int Visible, float Width);

    /// <summary>
    /// Breaks it at spaces, at <see cref="ZeroWidthSpace"/> or else between Chinese and Japanese characters, and within a word that is
    /// longer
    /// than a line.
    /// </summary>
    public List<Line> Break(float width, out bool cutsWords)
    {
        cutsWords = false;
        var lines = new List<Line>();
        int start = 0;
        int best = -1;
        float sum = 0;
        for (int i = 0; i < characters.Length; i++)
        {
            if (characters[i] == '\n')
            {
                End(i + 1, i);
                continue;
            }
            if (i > start && CanBreakAt(i)) best = i;
            sum += advances[i];
            if (sum <= width || characters[i] == ' ' || i == start) continue;
            if (best < 0)
            {
                cutsWords = true;
                best = i;
                // Never between a letter and what was joined to it.
                while (best > start + 1 && advances[best] == 0) best--;
            }
            // Nor does a letter or two stay behind after a comma.
            for (int back = 1; back <= 2 && best - back > start + 1; back++)
                if (ClosingMarks.Contains(characters[best - back - 1]) && CanBreakAt(best - back))
                {
                    best -= back;
                    break;
                }
            int again = best;
            Add(best, best);
            i = again - 1;
        }
        End(characters.Length, characters.Length);
        return lines;

        void End(int end, int visible)
        {
            if (FindFuller(visible) is { } fuller)
            {
                start = lines[^1].Start;
                lines.RemoveAt(lines.Count - 1);
                Add(fuller, fuller);
            }
            Add(end, visible);
        }

        // Where text may break within words, its last line would often be a single letter. It takes a few more from the line before, and
        // whole words if they are near.
        int? FindFuller(int visible)
        {
            const int Few = 3, Near = 8;
            if (hasBreakMarks || start == 0 || visible <= start || !IsWide(characters[start]) || characters[start - 1] == '\n') return null;
            int letters = 0;
            for (int i = start; i < visible; i++) letters += ClosingMarks.Contains(characters[i]) ? 0 : 1;
            if (letters >= Few || letters > 1 && BeginsWord(start)) return null;
            int? found = null;
            float length = 0;
            for (int i = start; i < visible; i++) length += advances[i];
            for (int i = start - 1; i > lines[^1].Start + 1 && letters < Near; i--)
            {
                length += advances[i];
                if (length > width) break;
                if (!ClosingMarks.Contains(characters[i])) letters++;
                if (letters < 2 || !CanBreakAt(i)) continue;
                if (BeginsWord(i)) return i;
                if (letters >= Few) found ??= i;
            }
            return found;
        }

        void Add(int end, int visible)
        {
            while (visible > start && characters[visible - 1] == ' ') visible--;
            float length = 0;
            for (int i = start; i < visible; i++) length += advances[i];
            lines.Add(new(start, end, visible, length));
            start = end;
            best = -1;
            sum = 0;
        }
    }

    public byte LevelAt(int index) => levels[index];

    public float AdvanceOf(int index) => advances[index];

    public bool IsSpace(int index) => characters[index] == ' ';

    bool CanBreakAt(int at)
    {
        char before = characters[at - 1];
        char after = characters[at];
        if (after is ' ' or ZeroWidthSpace) return false;
        if (before is ' ' or ZeroWidthSpace || before == '-' && char.IsLetter(after)) return true;
        return !hasBreakMarks && (IsWide(before) || IsWide(after)) && !ClosingMarks.Contains(after) && !NoLineStart.Contains(after)
            && !OpeningMarks.Contains(before);
    }

    // Japanese words mostly begin with another script than the endings before them.
    bool BeginsWord(int at) => ClosingMarks.Contains(characters[at - 1]) || IsHiragana(characters[at - 1]) && !IsHiragana(characters[at]);

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';

    // Korean has blanks between its words.
    static bool IsWide(char c) =>
        !Fonts.IsKorean(c) && c is >= '\u2E80' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF60';

    void Shape(int start, int end)
    {
        using var buffer = new Buffer();
        // Signs at the beginning look like the letters that they belong to.
        int first = Array.FindIndex(characters, start, end - start, char.IsLetter);
        var face = first < 0 ? null : FaceAt(first, null, out _);
        for (int i = start; i < end;)
        {
            var next = FaceAt(i, face, out int length);
            int from = i;
            byte level = levels[i];
            face = next;
            i = i + length;
            while (i < end && levels[i] == level && FaceAt(i, face, out length) == face) i += length;

            buffer.ClearContents();
            buffer.AddUtf16(characters, from, i - from);
            buffer.Direction = level % 2 == 0 ? HarfBuzzSharp.Direction.LeftToRight : HarfBuzzSharp.Direction.RightToLeft;
            buffer.GuessSegmentProperties();
            lock (face) face.Shaper.Shape(buffer);
            Take(new(from, i, level, face, glyphs.Count, glyphs.Count + buffer.Length), buffer);
        }
    }

    void Take(Run run, Buffer buffer)
    {
        runs.Add(run);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            int cluster = (int)infos[i].Cluster;
            // Some fonts pull signs so near to a space that words seem to touch.
            int given = places[i].XAdvance;
            int own = characters[cluster] == ' ' ? run.Face.Shaper.GetHorizontalGlyphAdvance(infos[i].Codepoint) : 0;
            float advance = Math.Max(given, own) / (float)FontFace.Unit;
            advances[cluster] += advance;
            glyphs.Add(new((ushort)infos[i].Codepoint, cluster, advance,
                new Vector2(places[i].XOffset, places[i].YOffset) / FontFace.Unit));
        }
    }

    FontFace FaceAt(int at, FontFace? before, out int length)
    {
        bool isPair = char.IsHighSurrogate(characters[at]) && at + 1 < characters.Length && char.IsLowSurrogate(characters[at + 1]);
        length = isPair ? 2 : 1;
        return Fonts.For(isPair ? char.ConvertToUtf32(characters[at], characters[at + 1]) : characters[at], text.Bold[at], isJapanese,
            before);
    }
}
