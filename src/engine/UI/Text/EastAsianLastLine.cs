namespace Toybox;

/// <summary>Prevents very short last lines (widows) in Chinese and Japanese paragraphs, by breaking the previous line earlier.</summary>
/// <param name="advances">Advance width of each character.</param>
sealed class EastAsianLastLine(char[] characters, float[] advances, LineBreakRules rules)
{
    const int MinCharacters = 3;

    // Minimum number of characters if the last line begins with a word.
    const int MinWordCharacters = 2;

    // Length from which no more characters are added to the last line.
    const int MaxCharacters = 8;

    /// <summary>Returns an earlier start for the last line, preferably at a word boundary, or null if the line is long enough.</summary>
    /// <param name="previousStart">Start of the previous line.</param>
    /// <param name="width">Available line width.</param>
    public int? FindBetterStart(int previousStart, int start, int end, float width)
    {
        if (rules.HasBreakMarks || !EastAsianText.IsWide(characters[start])) return null;
        int characterCount = CountWithoutClosingMarks(start, end);
        if (IsFullEnough(start, characterCount)) return null;

        float lineWidth = 0;
        for (int i = start; i < end; i++) lineWidth += advances[i];
        int? startWithinWord = null;
        for (int i = start - 1; i > previousStart + 1 && characterCount < MaxCharacters; i--)
        {
            lineWidth += advances[i];
            if (lineWidth > width) break;
            if (!EastAsianText.IsClosingMark(characters[i])) characterCount++;
            if (characterCount < MinWordCharacters || !rules.CanBreakAt(i)) continue;
            if (BeginsWord(i)) return i;
            if (characterCount >= MinCharacters) startWithinWord ??= i;
        }
        return startWithinWord;
    }

    bool IsFullEnough(int start, int characterCount) =>
        characterCount >= MinCharacters || characterCount >= MinWordCharacters && BeginsWord(start);

    bool BeginsWord(int index) => EastAsianText.BeginsWord(characters[index - 1], characters[index]);

    int CountWithoutClosingMarks(int start, int end)
    {
        int count = 0;
        for (int i = start; i < end; i++)
            if (!EastAsianText.IsClosingMark(characters[i])) count++;
        return count;
    }
}
