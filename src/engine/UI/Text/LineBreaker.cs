using Line = Toybox.ShapedText.Line;

namespace Toybox;

/// <summary>
/// Wraps measured text into lines. Chinese and Japanese text has no spaces, so it can be wrapped between almost any two characters, but
/// preferably at the end of a clause or word.
/// </summary>
sealed class LineBreaker
{
    readonly char[] characters;
    readonly float[] advances;
    readonly LineBreakRules rules;
    readonly EastAsianLastLine lastLine;

    /// <summary>Creates a line breaker for a text.</summary>
    /// <param name="advances">Advance width of each character.</param>
    public LineBreaker(char[] characters, float[] advances)
    {
        this.characters = characters;
        this.advances = advances;
        rules = new(characters);
        lastLine = new(characters, advances, rules);
    }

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
            if (next.End == end && lastLine.FindBetterStart(line.Start, next.Start, end, width) is { } betterBreak)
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
            if (i > start && rules.CanBreakAt(i)) lastBreak = i;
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

    // Combining characters have no width, and stay with the previous character.
    int FindCutInWord(int lineStart, int index)
    {
        while (index > lineStart + 1 && advances[index] == 0) index--;
        return index;
    }

    // Returns an earlier line break if a closing mark, such as a comma, is one or two characters before the break.
    int AvoidShortClause(int lineStart, int breakIndex)
    {
        const int MaxClauseCharacters = 2;
        for (int i = breakIndex - 1; i >= breakIndex - MaxClauseCharacters && i > lineStart + 1; i--)
            if (EastAsianText.IsClosingMark(characters[i - 1]) && rules.CanBreakAt(i)) return i;
        return breakIndex;
    }
}
