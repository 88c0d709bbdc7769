using System.Text.RegularExpressions;

namespace Toybox.Texts.Tests;

/// <summary>Validates the format of translated texts, for example that no placeholder is missing.</summary>
static partial class Wording
{
    /// <summary>
    /// Returns a description of the first formatting error in a translated text, such as a missing placeholder, a trailing space, or a
    /// character that no font contains. Null if there is none.
    /// </summary>
    /// <param name="english">English text, for comparison.</param>
    public static string? FindFault(string text, string english)
    {
        if (text == "") return "it has no text";
        if (text != text.Trim()) return "it begins or ends with a space";
        string[] placeholders = PlaceholdersIn(text);
        string[] expected = PlaceholdersIn(english);
        if (!placeholders.SequenceEqual(expected))
            return $"it has [{string.Join(' ', placeholders)}], the English text has [{string.Join(' ', expected)}]";
        foreach (var character in text.EnumerateRunes())
        {
            if (character.Value is '\n' or ShapedText.ZeroWidthSpace) continue;
            if (IsCombiningMark(character.Value) || !Fonts.HasCharacter(character.Value))
                return $"no font has U+{character.Value:X4} \"{character}\"";
        }
        return MixedScripts().Match(text) is { Success: true, Value: var letters } ? $"it mixes two alphabets in \"{letters}\"" : null;
    }

    // Returns the placeholders, emphasis tags and line breaks in a text.
    static string[] PlaceholdersIn(string text) =>
        [.. Placeholder().Matches(text).Select(mark => mark.Value.Replace("\n", "\\n")).Order(StringComparer.Ordinal)];

    // Whether a character is a combining accent. Accented letters must be single characters instead.
    static bool IsCombiningMark(int character) => character is >= 0x300 and <= 0x36F;

    [GeneratedRegex(@"\{[^}]*\}|%\w|</?\w[^>]*>|\n")]
    private static partial Regex Placeholder();

    // Matches a Latin letter next to a Greek or Cyrillic letter. Some of these letters look alike and are easily confused.
    [GeneratedRegex(@"[A-Za-z][\u0370-\u04FF]|[\u0370-\u04FF][A-Za-z]")]
    private static partial Regex MixedScripts();
}
