using System.Globalization;

namespace Toybox;

/// <summary>Colours as texts write them.</summary>
public static class HtmlColour
{
    /// <summary>
    /// "#" and 3, 4, 6 or 8 hexadecimal digits, or a common name, which gives our own shade of it; none for anything else.
    /// </summary>
    public static Tint? Read(ReadOnlySpan<char> name)
    {
        if (name.Length is 4 or 5 or 7 or 9 && name[0] == '#'
            && uint.TryParse(name[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint hex))
        {
            if (name.Length < 6) hex = RepeatDigits(hex);
            return name.Length is 4 or 7 ? new Colour(hex) : ((Tint)new Colour(hex >> 8)).WithAlpha((hex & 255) / 255f);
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
    static uint RepeatDigits(uint digits)
    {
        uint all = 0;
        for (int shift = 12; shift >= 0; shift -= 4) all = all << 8 | (digits >> shift & 15) * 17;
        return all;
    }
}
