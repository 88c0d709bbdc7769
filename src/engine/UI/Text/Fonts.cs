using SkiaSharp;

namespace Toybox;

/// <summary>
/// The round letters of all texts: Latin with all accents, Arabic, Chinese and Japanese come with the program, everything else from the
/// system, if it has them.
/// </summary>
static class Fonts
{
    static readonly string[] latin = ["baloo-latin", "baloo-latin-ext", "baloo-vietnamese", "baloo-arabic"];
    static readonly Lock gate = new();
    static readonly Lazy<List<Face>> plain = new(() => Load(500)), bold = new(() => Load(800));
    // Large, so they are opened only when one of their signs is written.
    static readonly Lazy<Face>[] chinese = Eastern("kuaile-chinese"), japanese = Eastern("zenmaru-japanese");
    static readonly Dictionary<(int Character, bool Bold), Face> known = [];

    public static Face Main => plain.Value[0];

    /// <summary>Signs that both languages share look Japanese, not Chinese.</summary>
    public static bool PrefersJapanese
    {
        get;
        set
        {
            lock (gate)
            {
                if (field != value) known.Clear();
                field = value;
            }
        }
    }

    /// <summary>The face that has a character. Spaces and signs stay with the letters before them, where these have them too.</summary>
    public static Face For(int character, bool isBold, Face? before = null)
    {
        lock (gate)
        {
            var own = (isBold ? bold : plain).Value;
            if (before is not null && character < 0x3000 && !char.IsLetterOrDigit((char)character) && IsOwn(before)
                && before.Has(character))
                return before;
            if (known.TryGetValue((character, isBold), out var face)) return face;
            return known[(character, isBold)] = own.Find(one => one.Has(character)) ?? FindInEast(character, isBold) ?? Ask(character, own)
                ?? own[0];

            bool IsOwn(Face face) => own.Contains(face) || Is(chinese, face) || Is(japanese, face);

            bool Is(Lazy<Face>[] eastern, Face face) => eastern[isBold ? 1 : 0] is { IsValueCreated: true } one && one.Value == face;
        }
    }

    static Face? FindInEast(int character, bool isBold)
    {
        var (first, second) = PrefersJapanese ? (japanese, chinese) : (chinese, japanese);
        int weight = isBold ? 1 : 0;
        return first[weight].Value.Has(character) ? first[weight].Value : second[weight].Value.Has(character) ? second[weight].Value : null;
    }

    static Face? Ask(int character, List<Face> own)
    {
        if (SKFontManager.Default.MatchCharacter(character) is not { } found) return null;
        own.Add(new(found));
        return own[^1];
    }

    static List<Face> Load(int weight) => [.. latin.Select(name => new Face(Open($"{name}-{weight}.woff")))];

    // There is one weight of them.
    static Lazy<Face>[] Eastern(string file) => [new(() => new(Open($"{file}.woff"))), new(() => new(Open($"{file}.woff"), .03f))];

    static SKTypeface Open(string file) => SKTypeface.FromStream(typeof(Fonts).Assembly.GetManifestResourceStream(file));
}
