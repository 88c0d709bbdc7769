namespace Toybox;

/// <summary>Determines where a text may be broken into lines.</summary>
sealed class LineBreakRules(char[] characters)
{
    /// <summary>Whether zero-width spaces in the text mark its line breaks, instead of the rules for Chinese and Japanese.</summary>
    public bool HasBreakMarks { get; } = characters.Contains(ShapedText.ZeroWidthSpace);

    /// <summary>Whether a line may begin with the character at the given index, which must not be 0.</summary>
    public bool CanBreakAt(int index)
    {
        char before = characters[index - 1];
        char after = characters[index];
        if (after is ' ' or ShapedText.ZeroWidthSpace) return false;
        if (before is ' ' or ShapedText.ZeroWidthSpace || before == '-' && char.IsLetter(after)) return true;
        return !HasBreakMarks && EastAsianText.CanBreakBetween(before, after);
    }
}
