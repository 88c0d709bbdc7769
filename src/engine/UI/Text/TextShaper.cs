using Buffer = HarfBuzzSharp.Buffer;
using Run = Toybox.ShapedText.Run;

namespace Toybox;

/// <summary>Shapes text: converts characters to positioned glyphs, in runs with the same font and direction.</summary>
sealed class TextShaper
{
    readonly char[] characters;
    readonly Markup markup;
    readonly bool isJapanese;

    /// <summary>Shapes all paragraphs, which are separated by line breaks.</summary>
    /// <param name="isJapanese">Whether characters shared by Chinese and Japanese have their Japanese form.</param>
    /// <param name="rightToLeft">Whether the text is right-to-left. Null detects the direction of each paragraph from its first
    /// letter.</param>
    public TextShaper(char[] characters, Markup markup, bool isJapanese, bool? rightToLeft)
    {
        this.characters = characters;
        this.markup = markup;
        this.isJapanese = isJapanese;
        Advances = new float[characters.Length];
        BidiLevels = new byte[characters.Length];
        foreach (var (start, end) in Paragraphs.Find(characters))
        {
            var paragraph = characters.AsSpan(start..end);
            BidiAlgorithm.FindLevels(paragraph, rightToLeft ?? BidiAlgorithm.IsRightToLeft(paragraph), BidiLevels.AsSpan(start..end));
            ShapeParagraph(start, end);
        }
    }

    /// <summary>Runs of all paragraphs, in character order.</summary>
    public List<Run> Runs { get; } = [];

    /// <summary>Glyphs of all runs.</summary>
    public List<ShapedText.Glyph> Glyphs { get; } = [];

    /// <summary>Advance width of each character, as a fraction of the font size.</summary>
    public float[] Advances { get; }

    /// <summary>Bidirectional embedding level of each character. Odd levels are right-to-left.</summary>
    public byte[] BidiLevels { get; }

    // Splits a paragraph into runs with the same font and direction, and shapes them.
    void ShapeParagraph(int start, int end)
    {
        using var buffer = new Buffer();
        // Punctuation marks at the beginning use the font of the first letter.
        int firstLetter = Array.FindIndex(characters, start, end - start, char.IsLetter);
        var face = firstLetter < 0 ? null : FindFace(firstLetter, previousFace: null);
        int runStart = start;
        while (runStart < end)
        {
            face = FindFace(runStart, face);
            int runEnd = FindRunEnd(runStart, end, face);
            ShapeRun(runStart, runEnd, face, buffer);
            runStart = runEnd;
        }
    }

    // Returns the index of the first character with another level or font.
    int FindRunEnd(int start, int end, FontFace face)
    {
        int index = start + LengthAt(start);
        while (index < end && BidiLevels[index] == BidiLevels[start] && FindFace(index, face) == face) index += LengthAt(index);
        return index;
    }

    void ShapeRun(int start, int end, FontFace face, Buffer buffer)
    {
        byte level = BidiLevels[start];
        bool isRightToLeft = BidiAlgorithm.IsRightToLeft(level);
        buffer.ClearContents();
        buffer.AddUtf16(characters, start, end - start);
        buffer.Direction = isRightToLeft ? HarfBuzzSharp.Direction.RightToLeft : HarfBuzzSharp.Direction.LeftToRight;
        buffer.GuessSegmentProperties();
        lock (face) face.Shaper.Shape(buffer);
        AddRun(new(start, end, level, face, Glyphs.Count, Glyphs.Count + buffer.Length), buffer);
    }

    void AddRun(Run run, Buffer buffer)
    {
        Runs.Add(run);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            int cluster = (int)infos[i].Cluster;
            // Prevents kerning from making a space narrower, since the words would seem to touch.
            int minAdvance = characters[cluster] == ' ' ? run.Face.Shaper.GetHorizontalGlyphAdvance(infos[i].Codepoint) : 0;
            float advance = Math.Max(positions[i].XAdvance, minAdvance) / (float)FontFace.UnitsPerEm;
            var offset = new Vector2(positions[i].XOffset, positions[i].YOffset) / FontFace.UnitsPerEm;
            Advances[cluster] += advance;
            Glyphs.Add(new((ushort)infos[i].Codepoint, cluster, advance, offset));
        }
    }

    FontFace FindFace(int index, FontFace? previousFace)
    {
        int codePoint = IsPairAt(index) ? char.ConvertToUtf32(characters[index], characters[index + 1]) : characters[index];
        return Fonts.GetFace(new(codePoint, markup.Characters[index].IsBold, isJapanese), previousFace);
    }

    int LengthAt(int index) => IsPairAt(index) ? 2 : 1;

    // Whether a character consists of a surrogate pair.
    bool IsPairAt(int index) => index + 1 < characters.Length && char.IsSurrogatePair(characters[index], characters[index + 1]);
}
