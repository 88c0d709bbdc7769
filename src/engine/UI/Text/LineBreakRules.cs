namespace Toybox;

/// <summary>Determines where a text can be broken into lines. Chinese and Japanese can be broken between almost any two characters.</summary>
sealed class LineBreakRules(char[] characters)
{
    /// <summary>Whether marks in the text determine where it can be broken, instead of the general rules for Chinese and Japanese.</summary>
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
