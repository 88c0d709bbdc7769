using System.Globalization;

namespace Toybox;

/// <summary>Parses colours in text tags.</summary>
public static class HtmlColour
{
    /// <summary>
    /// Parses a colour: "#" with 3, 4, 6 or 8 hexadecimal digits, or a colour name from the app's palette. Returns null for any other text.
    /// </summary>
    public static RgbaColour? Parse(ReadOnlySpan<char> text) => ParseHex(text) ?? text switch
    {
        "white" => RgbaColour.White,
        "black" => RgbaColour.Black,
        "red" => Palette.Poppy,
        "orange" => Palette.Carrot,
        "yellow" => Palette.Honey,
        "green" => Palette.Leaf,
        "blue" => Palette.Ocean,
        "purple" => Palette.Plum,
        _ => null,
    };

    static RgbaColour? ParseHex(ReadOnlySpan<char> text)
    {
        bool isHex = text.Length is 4 or 5 or 7 or 9 && text[0] == '#';
        if (!isHex || !uint.TryParse(text[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint hex)) return null;
        bool isShort = text.Length < 6;
        if (isShort) hex = RepeatDigits(hex);
        bool hasAlpha = text.Length is 5 or 9;
        return hasAlpha ? ((RgbaColour)new Colour(hex >> 8)).WithAlpha((hex & 255) / 255f) : new Colour(hex);
    }

    // Expands the short form of a colour by repeating each digit.
    static uint RepeatDigits(uint digits)
    {
        uint expanded = 0;
        for (int shift = 12; shift >= 0; shift -= 4)
        {
            uint digit = digits >> shift & 15;
            expanded = expanded << 8 | digit * 17;
        }
        return expanded;
    }
}
