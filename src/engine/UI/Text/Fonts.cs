using SkiaSharp;

namespace Toybox;

/// <summary>
/// The round letters of all texts: Latin with all accents, Greek, Cyrillic, Arabic, Thai, Chinese, Japanese and Korean come with the
/// program, everything else from the system, if it has them. Numbers are the same in all languages.
/// </summary>
static class Fonts
{
    // In two weights, light and heavy, whatever those of the font itself are called.
    static readonly string[] fontFiles =
    [
        "baloo-latin", "baloo-latin-ext", "baloo-vietnamese", "baloo-arabic", "mplus-greek", "mplus-cyrillic", "mitr-thai",
    ];

    static readonly Lock gate = new();
    static readonly Lazy<List<FontFace>> plain = new(() => Load(500));
    static readonly Lazy<List<FontFace>> bold = new(() => Load(800));
    // Large, so they are opened only when one of their signs is written. Thickened, they are as heavy as the others.
    static readonly Lazy<FontFace>[] chinese = [Open("round-chinese", .03f), Open("round-chinese", .065f)];
    static readonly Lazy<FontFace>[] japanese = [Open("zenmaru-japanese"), Open("zenmaru-japanese", .03f)];
    static readonly Lazy<FontFace>[] korean = [Open("round-korean-500", .012f), Open("round-korean-800", .035f)];
    static readonly Dictionary<(int Character, bool Bold, bool Japanese), FontFace> faces = [];

    public static FontFace Main => plain.Value[0];

    /// <summary>Signs that both languages share look Japanese, not Chinese, unless a text says otherwise.</summary>
    public static bool PrefersJapanese { get; set; }

    /// <summary>Whether a text looks Japanese or Chinese: as preferred, or as the only one of both that has all its signs.</summary>
    public static bool IsJapanese(IEnumerable<char> text)
    {
        var (first, second) = PrefersJapanese ? (japanese, chinese) : (chinese, japanese);
        return PrefersJapanese ^ (!HaveAll(first) && HaveAll(second));

        bool HaveAll(Lazy<FontFace>[] eastern)
        {
            lock (gate) return text.All(character => eastern[0].Value.Has(character));
        }
    }

    /// <summary>The face that has a character. Spaces and signs stay with the letters before them, where these have them too.</summary>
    public static FontFace For(int character, bool isBold, bool isJapanese, FontFace? before = null)
    {
        lock (gate)
        {
            var own = (isBold ? bold : plain).Value;
            if (before is not null && character < 0x3000 && !char.IsLetterOrDigit((char)character) && IsOwn(before)
                && (character == ShapedText.ZeroWidthSpace || before.Has(character)))
                return before;
            if (faces.TryGetValue((character, isBold, isJapanese), out var face)) return face;
            return faces[(character, isBold, isJapanese)] = own.Find(one => one.Has(character))
                ?? FindEastAsian(character, isBold, isJapanese)
                ?? FindFace(character, own) ?? own[0];

            bool IsOwn(FontFace face) => own.Contains(face) || Is(chinese, face) || Is(japanese, face) || Is(korean, face);

            bool Is(Lazy<FontFace>[] eastern, FontFace face) =>
                eastern[isBold ? 1 : 0] is { IsValueCreated: true } one && one.Value == face;
        }
    }

    /// <summary>Whether a character has a letter that comes with the program, in Chinese and Japanese one of that language.</summary>
    public static bool HasCharacter(int character)
    {
        lock (gate)
            return plain.Value.Exists(face => face.Has(character))
                || EastAsianFontsFor(character, PrefersJapanese)[0][0].Value.Has(character);
    }

    static FontFace? FindEastAsian(int character, bool isBold, bool isJapanese) =>
        EastAsianFontsFor(character, isJapanese).Select(eastern => eastern[isBold ? 1 : 0].Value).FirstOrDefault(face =>
        face.Has(character));

    static Lazy<FontFace>[][] EastAsianFontsFor(int character, bool isJapanese) =>
        IsKorean(character) ? [korean] : isJapanese ? [japanese, chinese] : [chinese, japanese];

    public static bool IsKorean(int character) => character is >= 0xAC00 and <= 0xD7A3 or >= 0x3130 and <= 0x318F;

    static FontFace? FindFace(int character, List<FontFace> own)
    {
        if (SKFontManager.Default.MatchCharacter(character) is not { } found) return null;
        own.Add(new(found));
        return own[^1];
    }

    static List<FontFace> Load(int weight) => [.. fontFiles.Select(name => Open($"{name}-{weight}").Value)];

    static Lazy<FontFace> Open(string file, float thickened = 0) => new(() => new(WebFont.Open(file), thickened));
}
