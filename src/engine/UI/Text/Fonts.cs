using SkiaSharp;

namespace Toybox;

/// <summary>
/// Fonts for all texts. The engine contains rounded fonts for Latin, Greek, Cyrillic, Arabic, Thai, Chinese, Japanese and Korean. Other
/// scripts use the fonts of the operating system.
/// </summary>
static class Fonts
{
    // Each font exists in two weights, regular and bold.
    static readonly string[] fontFiles =
    [
        "baloo-latin", "baloo-latin-ext", "baloo-vietnamese", "baloo-arabic", "mplus-greek", "mplus-cyrillic", "mitr-thai",
    ];

    static readonly Lock gate = new();
    static readonly Lazy<List<FontFace>> regularFaces = new(() => LoadFaces(weight: 500, isBold: false));
    static readonly Lazy<List<FontFace>> boldFaces = new(() => LoadFaces(weight: 800, isBold: true));

    // An additional stroke makes these fonts as bold as the others.
    static readonly FontFamily chinese = new("round-chinese", "round-chinese", regularStroke: .03f, boldStroke: .065f);
    static readonly FontFamily japanese = new("zenmaru-japanese", "zenmaru-japanese", regularStroke: 0, boldStroke: .03f);
    static readonly FontFamily korean = new("round-korean-500", "round-korean-800", regularStroke: .012f, boldStroke: .035f);

    static readonly Dictionary<StyledCharacter, FontFace> faces = [];

    /// <summary>Regular Latin font, whose metrics are used for the layout of all texts.</summary>
    public static FontFace Main => regularFaces.Value[0];

    /// <summary>Whether characters that exist in both Chinese and Japanese have their Japanese form by default.</summary>
    public static bool PrefersJapanese { get; set; }

    /// <summary>
    /// Whether a text should be drawn in the Japanese font instead of the Chinese one. The preferred language decides, unless only the
    /// other font contains all characters.
    /// </summary>
    public static bool IsJapanese(IEnumerable<char> text)
    {
        var (preferred, other) = PrefersJapanese ? (japanese, chinese) : (chinese, japanese);
        bool onlyOtherFits = !HasAllCharacters(preferred) && HasAllCharacters(other);
        return (onlyOtherFits ? other : preferred) == japanese;

        bool HasAllCharacters(FontFamily family)
        {
            lock (gate) return text.All(character => family.GetFace(isBold: false).HasGlyph(character));
        }
    }

    /// <summary>Returns the font face for a character. Thread-safe.</summary>
    /// <param name="previousFace">Face of the previous character. Spaces and punctuation marks use the same face if it contains
    /// them.</param>
    public static FontFace GetFace(StyledCharacter character, FontFace? previousFace = null)
    {
        lock (gate)
        {
            if (previousFace is not null && CanContinueWith(previousFace, character)) return previousFace;
            if (faces.TryGetValue(character, out var cachedFace)) return cachedFace;
            var face = FindFace(character);
            faces[character] = face;
            return face;
        }
    }

    /// <summary>
    /// Whether the fonts of the engine contain a character. Chinese and Japanese characters are checked in the font of the preferred
    /// language.
    /// </summary>
    public static bool HasCharacter(int character)
    {
        lock (gate)
            return regularFaces.Value.Exists(face => face.HasGlyph(character))
                || EastAsianFontsFor(character, PrefersJapanese)[0].GetFace(isBold: false).HasGlyph(character);
    }

    /// <summary>Whether a Unicode code point is a Korean (Hangul) character.</summary>
    public static bool IsKorean(int character) => character is >= 0xAC00 and <= 0xD7A3 or >= 0x3130 and <= 0x318F;

    static FontFace FindFace(StyledCharacter character)
    {
        var mainFaces = (character.IsBold ? boldFaces : regularFaces).Value;
        return mainFaces.Find(candidate => candidate.HasGlyph(character.CodePoint))
            ?? FindEastAsian(character)
            ?? AddSystemFace(character, mainFaces)
            ?? mainFaces[0];
    }

    // Whether a space or punctuation mark can use the face of the previous character.
    static bool CanContinueWith(FontFace previousFace, StyledCharacter character)
    {
        const int FirstEastAsianPunctuation = 0x3000;
        int codePoint = character.CodePoint;
        bool isPunctuation = codePoint < FirstEastAsianPunctuation && !char.IsLetterOrDigit((char)codePoint);
        if (!isPunctuation || previousFace.IsBold != character.IsBold) return false;
        return codePoint == ShapedText.ZeroWidthSpace || previousFace.HasGlyph(codePoint);
    }

    static FontFace? FindEastAsian(StyledCharacter character) => EastAsianFontsFor(character.CodePoint, character.IsJapanese)
        .Select(family => family.GetFace(character.IsBold)).FirstOrDefault(face => face.HasGlyph(character.CodePoint));

    static FontFamily[] EastAsianFontsFor(int codePoint, bool isJapanese)
    {
        if (IsKorean(codePoint)) return [korean];
        return isJapanese ? [japanese, chinese] : [chinese, japanese];
    }

    // Loads a font of the operating system that contains the character, and adds it to the list. Returns null if there is none.
    static FontFace? AddSystemFace(StyledCharacter character, List<FontFace> faces)
    {
        if (SKFontManager.Default.MatchCharacter(character.CodePoint) is not { } typeface) return null;
        var face = new FontFace(typeface, character.IsBold);
        faces.Add(face);
        return face;
    }

    static List<FontFace> LoadFaces(int weight, bool isBold) =>
        [.. fontFiles.Select(name => new FontFace(EmbeddedFont.Load($"{name}-{weight}"), isBold))];
}
