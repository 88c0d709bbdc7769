using System.Text.RegularExpressions;

namespace Toybox.Texts.Tests;

/// <summary>What can be wrong with a text wherever it stands.</summary>
static partial class Wording
{
    /// <returns>What is wrong with it, or nothing.</returns>
    public static string? Complain(string text, string english)
    {
        if (text == "") return "it has no text";
        if (text != text.Trim()) return "it begins or ends with a blank";
        string[] own = PlaceholdersIn(text);
        string[] wanted = PlaceholdersIn(english);
        if (!own.SequenceEqual(wanted)) return $"it has [{string.Join(' ', own)}], the English has [{string.Join(' ', wanted)}]";
        foreach (var letter in text.EnumerateRunes())
            if (letter.Value is not ('\n' or ShapedText.ZeroWidthSpace)
                && (IsCombiningMark(letter.Value) || !Fonts.HasCharacter(letter.Value)))
                return $"no font has U+{letter.Value:X4} \"{letter}\"";
        return MixedScripts().Match(text) is { Success: true, Value: var both } ? $"two alphabets meet in \"{both}\"" : null;
    }

    // Placeholders, emphasis and line breaks.
    static string[] PlaceholdersIn(string text) =>
        [.. Placeholder().Matches(text).Select(mark => mark.Value.Replace("\n", "\\n")).Order(StringComparer.Ordinal)];

    // An accent that should be one character with its letter.
    static bool IsCombiningMark(int character) => character is >= 0x300 and <= 0x36F;

    [GeneratedRegex(@"\{[^}]*\}|%\w|</?\w[^>]*>|\n")]
    private static partial Regex Placeholder();

    // Letters that look alike are easily mistaken.
    [GeneratedRegex(@"[A-Za-z][\u0370-\u04FF]|[\u0370-\u04FF][A-Za-z]")]
    private static partial Regex MixedScripts();
}
