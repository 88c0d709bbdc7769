using Line = Toybox.ShapedText.Line;

namespace Toybox;

/// <summary>
/// Breaks measured text into lines. Chinese and Japanese text has no spaces, so it can be wrapped between almost any two characters, but
/// preferably at the end of a clause or word.
/// </summary>
/// <param name="advances">Width of each character.</param>
sealed class LineBreaker(char[] characters, float[] advances)
{
    // Minimum number of characters in the last line of a Chinese or Japanese paragraph.
    const int MinLastLineCharacters = 3;

    readonly bool hasBreakMarks = characters.Contains(ShapedText.ZeroWidthSpace);

    /// <inheritdoc cref="ShapedText.BreakLines"/>
    public List<Line> BreakLines(float width)
    {
        var lines = new List<Line>();
        foreach (var (start, end) in Paragraphs.Find(characters)) AddParagraph(lines, start, end, width);
        return lines;
    }

    void AddParagraph(List<Line> lines, int start, int end, float width)
    {
        var line = BreakLine(start, end, width);
        while (line.End < end)
        {
            var next = BreakLine(line.End, end, width);
            if (next.End == end && FindFullerLastLine(line.Start, next.Start, end, width) is { } betterBreak)
            {
                line = CreateLine(line.Start, betterBreak, line.CutsWord);
                next = CreateLine(betterBreak, end);
            }
            lines.Add(line);
            line = next;
        }
        // A line break character belongs to the line that it ends.
        lines.Add(line with { End = Math.Min(end + 1, characters.Length) });
    }

    // Returns the first line of a text, which ends with the paragraph or where the width is exceeded.
    Line BreakLine(int start, int paragraphEnd, float width)
    {
        int? lastBreak = null;
        float lineWidth = 0;
        for (int i = start; i < paragraphEnd; i++)
        {
            if (i > start && CanBreakAt(i)) lastBreak = i;
            lineWidth += advances[i];
            bool fits = lineWidth <= width || characters[i] == ' ' || i == start;
            if (fits) continue;
            int end = AvoidShortClause(start, lastBreak ?? FindCutInWord(start, i));
            return CreateLine(start, end, cutsWord: lastBreak is null);
        }
        return CreateLine(start, paragraphEnd);
    }

    Line CreateLine(int start, int end, bool cutsWord = false)
    {
        int visibleEnd = end;
        while (visibleEnd > start && characters[visibleEnd - 1] == ' ') visibleEnd--;
        return new(start, end, visibleEnd, WidthOf(start, visibleEnd), cutsWord);
    }

    float WidthOf(int start, int end)
    {
        float width = 0;
        for (int i = start; i < end; i++) width += advances[i];
        return width;
    }

    bool CanBreakAt(int index)
    {
        char before = characters[index - 1];
        char after = characters[index];
        if (after is ' ' or ShapedText.ZeroWidthSpace) return false;
        if (before is ' ' or ShapedText.ZeroWidthSpace || before == '-' && char.IsLetter(after)) return true;
        return !hasBreakMarks && EastAsianText.CanBreakBetween(before, after);
    }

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
            if (EastAsianText.IsClosingMark(characters[i - 1]) && CanBreakAt(i)) return i;
        return breakIndex;
    }

    // Returns an earlier break for the previous line if only a few characters would remain for the last line, as often happens in Chinese
    // and Japanese. Prefers the beginning of a word. Returns null if the break need not change.
    int? FindFullerLastLine(int previousStart, int start, int end, float width)
    {
        const int MaxCharacters = 8;
        if (hasBreakMarks || !EastAsianText.IsWide(characters[start])) return null;
        int characterCount = CountWithoutClosingMarks(start, end);
        if (IsFullEnough(start, characterCount)) return null;

        float lineWidth = WidthOf(start, end);
        int? breakWithinWord = null;
        for (int i = start - 1; i > previousStart + 1 && characterCount < MaxCharacters; i--)
        {
            lineWidth += advances[i];
            if (lineWidth > width) break;
            if (!EastAsianText.IsClosingMark(characters[i])) characterCount++;
            if (characterCount < 2 || !CanBreakAt(i)) continue;
            if (BeginsWord(i)) return i;
            if (characterCount >= MinLastLineCharacters) breakWithinWord ??= i;
        }
        return breakWithinWord;
    }

    // Whether the last line is long enough. A whole word of two characters suffices.
    bool IsFullEnough(int start, int characterCount) =>
        characterCount >= MinLastLineCharacters || characterCount > 1 && BeginsWord(start);

    bool BeginsWord(int index) => EastAsianText.BeginsWord(characters[index - 1], characters[index]);

    int CountWithoutClosingMarks(int start, int end)
    {
        int count = 0;
        for (int i = start; i < end; i++)
            if (!EastAsianText.IsClosingMark(characters[i])) count++;
        return count;
    }
}
