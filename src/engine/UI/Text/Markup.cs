using System.Globalization;

namespace Toybox;

/// <summary>
/// Takes <c>&lt;b&gt;</c> and <c>&lt;color=#rrggbb&gt;</c> with their closing tags out of a text. Whatever else stands in angle brackets is
/// text.
/// </summary>
sealed class Markup
{
    readonly List<Tint> colours = [];
    int boldness;

    public List<char> Characters { get; } = [];

    /// <summary>For each character where it stands in the text with tags.</summary>
    public List<int> Sources { get; } = [];

    public List<bool> Bold { get; } = [];

    /// <summary>None is the colour of the whole text.</summary>
    public List<Tint?> Colours { get; } = [];

    public Markup(string text, bool hasTags, bool isBold)
    {
        boldness = isBold ? 1 : 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && text.IndexOf('>', i) is > 0 and var end && Take(text.AsSpan(i + 1, end - i - 1)))
            {
                i = end;
                continue;
            }
            if (text[i] == '\r') continue;
            Characters.Add(text[i]);
            Sources.Add(i);
            Bold.Add(boldness > 0);
            Colours.Add(colours.Count > 0 ? colours[^1] : null);
        }
    }

    bool Take(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b":
                boldness++;
                return true;

            case "/b":
                boldness = Math.Max(boldness - 1, 0);
                return true;

            case "/color":
                if (colours.Count > 0) colours.RemoveAt(colours.Count - 1);
                return true;
        }
        if (!tag.StartsWith("color=") || ColourOf(tag[6..].Trim('"')) is not { } colour) return false;
        colours.Add(colour);
        return true;
    }

    static Tint? ColourOf(ReadOnlySpan<char> name)
    {
        if (name.Length is 4 or 5 or 7 or 9 && name[0] == '#'
            && uint.TryParse(name[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint hex))
        {
            if (name.Length < 6) hex = Doubled(hex);
            return name.Length is 4 or 7 ? new Colour(hex) : ((Tint)new Colour(hex >> 8)).Faded((hex & 255) / 255f);
        }
        return name switch
        {
            "white" => Tint.White,
            "black" => Tint.Black,
            "red" => Palette.Poppy,
            "orange" => Palette.Carrot,
            "yellow" => Palette.Honey,
            "green" => Palette.Leaf,
            "blue" => Palette.Ocean,
            "purple" => Palette.Plum,
            _ => null,
        };
    }

    // In the short form one digit stands for two alike.
    static uint Doubled(uint digits)
    {
        uint all = 0;
        for (int shift = 12; shift >= 0; shift -= 4) all = all << 8 | (digits >> shift & 15) * 17;
        return all;
    }
}
