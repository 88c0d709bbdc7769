namespace Toybox;

/// <summary>Determines where a text can be broken into lines.</summary>
sealed class LineBreakRules(char[] characters)
{
    /// <summary>Whether marks in the text determine its line breaks, instead of the rules for Chinese and Japanese.</summary>
    public bool HasBreakMarks { get; } = characters.Contains(ShapedText.ZeroWidthSpace);

    /// <summary>Whether a line can begin with the character at an index, which must not be the first one.</summary>
    public bool CanBreakAt(int index)
    {
        char before = characters[index - 1];
        char after = characters[index];
        if (after is ' ' or ShapedText.ZeroWidthSpace) return false;
        if (before is ' ' or ShapedText.ZeroWidthSpace || before == '-' && char.IsLetter(after)) return true;
        return !HasBreakMarks && EastAsianText.CanBreakBetween(before, after);
    }
}
