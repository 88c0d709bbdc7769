namespace Toybox;

/// <summary>Fonts for Chinese, Japanese and Korean. Not thread-safe; <see cref="Fonts"/> synchronises all calls.</summary>
static class EastAsianFonts
{
    // An additional stroke makes these fonts as bold as the others.
    static readonly FontFamily chinese = new("round-chinese", "round-chinese", regularStroke: .03f, boldStroke: .065f);
    static readonly FontFamily japanese = new("zenmaru-japanese", "zenmaru-japanese", regularStroke: 0, boldStroke: .03f);
    static readonly FontFamily korean = new("round-korean-500", "round-korean-800", regularStroke: .012f, boldStroke: .035f);

    /// <summary>
    /// Whether to display a text in the Japanese font instead of the Chinese one. The preferred language decides, unless only the other
    /// font contains all characters.
    /// </summary>
    public static bool IsJapanese(IEnumerable<char> text, bool prefersJapanese)
    {
        var (preferred, other) = prefersJapanese ? (japanese, chinese) : (chinese, japanese);
        bool onlyOtherFits = !HasAllCharacters(preferred) && HasAllCharacters(other);
        return (onlyOtherFits ? other : preferred) == japanese;

        bool HasAllCharacters(FontFamily family) => text.All(character => family.GetFace(isBold: false).HasGlyph(character));
    }

    /// <summary>Returns the first suitable font face that contains a character, or null.</summary>
    public static FontFace? FindFace(StyledCharacter character) => GetFamilies(character.CodePoint, character.IsJapanese)
        .Select(family => family.GetFace(character.IsBold)).FirstOrDefault(face => face.HasGlyph(character.CodePoint));

    /// <summary>Whether the preferred font for a character contains it. Fallback fonts are ignored.</summary>
    public static bool HasCharacter(int codePoint, bool isJapanese) =>
        GetFamilies(codePoint, isJapanese)[0].GetFace(isBold: false).HasGlyph(codePoint);

    // Returns the fonts in which to search for a character, best first.
    static FontFamily[] GetFamilies(int codePoint, bool isJapanese)
    {
        if (EastAsianText.IsKorean(codePoint)) return [korean];
        return isJapanese ? [japanese, chinese] : [chinese, japanese];
    }
}
