using Buffer = HarfBuzzSharp.Buffer;
using Run = Toybox.ShapedText.Run;

namespace Toybox;

/// <summary>Converts characters to positioned glyphs, in runs with the same font and direction.</summary>
/// <param name="isJapanese">Whether characters that exist in both Chinese and Japanese have their Japanese form.</param>
sealed class TextShaper(char[] characters, Markup markup, bool isJapanese)
{
    /// <summary>Runs of all paragraphs, in the order of their characters.</summary>
    public List<Run> Runs { get; } = [];

    /// <summary>Glyphs of all runs.</summary>
    public List<ShapedText.Glyph> Glyphs { get; } = [];

    /// <summary>Advance width of each character, as a fraction of the font size.</summary>
    public float[] Advances { get; } = new float[characters.Length];

    /// <summary>Bidirectional embedding level of each character. Odd levels are right-to-left.</summary>
    public byte[] BidiLevels { get; } = new byte[characters.Length];

    /// <summary>Shapes all paragraphs, which are separated by line breaks.</summary>
    /// <param name="rightToLeft">Direction of the text. Null uses the direction of the first letter in each paragraph.</param>
    public void ShapeParagraphs(bool? rightToLeft)
    {
        foreach (var (start, end) in Paragraphs.Find(characters))
        {
            var paragraph = characters.AsSpan(start..end);
            BidiAlgorithm.FindLevels(paragraph, rightToLeft ?? BidiAlgorithm.IsRightToLeft(paragraph), BidiLevels.AsSpan(start..end));
            Shape(start, end);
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
            byte level = BidiLevels[runStart];
            int runEnd = FindRunEnd(runStart + length, end, level, face);

            buffer.ClearContents();
            buffer.AddUtf16(characters, runStart, runEnd - runStart);
            bool isRightToLeft = BidiAlgorithm.IsRightToLeft(level);
            buffer.Direction = isRightToLeft ? HarfBuzzSharp.Direction.RightToLeft : HarfBuzzSharp.Direction.LeftToRight;
            buffer.GuessSegmentProperties();
            lock (face) face.Shaper.Shape(buffer);
            AddRun(new(runStart, runEnd, level, face, Glyphs.Count, Glyphs.Count + buffer.Length), buffer);
            runStart = runEnd;
        }
    }

    // Returns the end of a run: the first character with another level or font.
    int FindRunEnd(int index, int end, byte level, FontFace face)
    {
        while (index < end && BidiLevels[index] == level && FaceAt(index, face, out int length) == face) index += length;
        return index;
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

    // Returns the font for the character at an index. The length is 2 for a surrogate pair, otherwise 1.
    FontFace FaceAt(int index, FontFace? preferredFace, out int length)
    {
        bool isPair = index + 1 < characters.Length && char.IsSurrogatePair(characters[index], characters[index + 1]);
        length = isPair ? 2 : 1;
        int codePoint = isPair ? char.ConvertToUtf32(characters[index], characters[index + 1]) : characters[index];
        return Fonts.GetFace(new(codePoint, markup.Characters[index].IsBold, isJapanese), preferredFace);
    }
}
