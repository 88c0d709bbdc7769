using SkiaSharp;

namespace Toybox;

/// <summary>
/// Fonts for all text. The built-in rounded fonts cover Latin, Greek, Cyrillic, Arabic, Thai, Chinese, Japanese and Korean. Other scripts
/// use system fonts.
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

    static readonly Dictionary<StyledCharacter, FontFace> facesByCharacter = [];

    /// <summary>Regular Latin font. Its metrics determine the layout of all text.</summary>
    public static FontFace Main => regularFaces.Value[0];

    /// <summary>Whether characters shared by Chinese and Japanese have their Japanese form by default.</summary>
    public static bool PrefersJapanese { get; set; }

    /// <inheritdoc cref="EastAsianFonts.IsJapanese"/>
    public static bool IsJapanese(IEnumerable<char> text)
    {
        lock (gate) return EastAsianFonts.IsJapanese(text, PrefersJapanese);
    }

    /// <summary>Returns the font face for a character. Thread-safe.</summary>
    /// <param name="previousFace">Font face of the previous character. Spaces and punctuation marks keep it if it contains them.</param>
    public static FontFace GetFace(StyledCharacter character, FontFace? previousFace = null)
    {
        lock (gate)
        {
            if (previousFace is not null && CanContinueWith(previousFace, character)) return previousFace;
            if (facesByCharacter.TryGetValue(character, out var cachedFace)) return cachedFace;
            var face = FindFace(character);
            facesByCharacter[character] = face;
            return face;
        }
    }

    /// <summary>
    /// Whether the built-in fonts contain a character. Chinese and Japanese characters are looked up in the font of the preferred language.
    /// </summary>
    public static bool HasCharacter(int character)
    {
        lock (gate)
            return regularFaces.Value.Exists(face => face.HasGlyph(character))
                || EastAsianFonts.HasCharacter(character, PrefersJapanese);
    }

    static FontFace FindFace(StyledCharacter character)
    {
        var mainFaces = (character.IsBold ? boldFaces : regularFaces).Value;
        return mainFaces.Find(candidate => candidate.HasGlyph(character.CodePoint))
            ?? EastAsianFonts.FindFace(character)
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

    // Loads a font of the operating system that contains the character, and adds it to the list. Returns null if there is none.
    static FontFace? AddSystemFace(StyledCharacter character, List<FontFace> mainFaces)
    {
        if (SKFontManager.Default.MatchCharacter(character.CodePoint) is not { } typeface) return null;
        var face = new FontFace(typeface, character.IsBold);
        mainFaces.Add(face);
        return face;
    }

    static List<FontFace> LoadFaces(int weight, bool isBold) =>
        [.. fontFiles.Select(name => new FontFace(EmbeddedFont.Load($"{name}-{weight}"), isBold))];
}
