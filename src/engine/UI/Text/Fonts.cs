using SkiaSharp;

namespace Toybox;

/// <summary>
/// The round letters of all texts: Latin with all accents, Arabic and Chinese come with the program, everything else from the system, if it
/// has them.
/// </summary>
static class Fonts
{
    static readonly string[] latin = ["baloo-latin", "baloo-latin-ext", "baloo-vietnamese", "baloo-arabic"];
    static readonly Lock gate = new();
    static readonly Lazy<List<Face>> plain = new(() => Load(500, 0)), bold = new(() => Load(800, .03f));
    static readonly Dictionary<(int Character, bool Bold), Face> known = [];

    public static Face Main => plain.Value[0];

    /// <summary>The face that has a character. Spaces and signs stay with the letters before them, where these have them too.</summary>
    public static Face For(int character, bool isBold, Face? before = null)
    {
        lock (gate)
        {
            var own = (isBold ? bold : plain).Value;
            if (before is not null && character < 0x3000 && !char.IsLetterOrDigit((char)character) && own.Contains(before) && before.Has(character))
                return before;
            if (known.TryGetValue((character, isBold), out var face)) return face;
            return known[(character, isBold)] = own.Find(one => one.Has(character)) ?? Ask(character, own) ?? own[0];
        }
    }

    static Face? Ask(int character, List<Face> own)
    {
        if (SKFontManager.Default.MatchCharacter(character) is not { } found) return null;
        own.Add(new(found));
        return own[^1];
    }

    static List<Face> Load(int weight, float thickened) =>
        [.. latin.Select(name => new Face(Open($"{name}-{weight}.woff"))), new Face(Open("kuaile-chinese.woff"), thickened)];

    static SKTypeface Open(string file) => SKTypeface.FromStream(typeof(Fonts).Assembly.GetManifestResourceStream(file));
}
