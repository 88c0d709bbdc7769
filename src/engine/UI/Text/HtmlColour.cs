using System.Globalization;

namespace Toybox;

/// <summary>Parses HTML-style colours in markup tags.</summary>
public static class HtmlColour
{
    /// <summary>
    /// Parses a hexadecimal colour ("#" with 3, 4, 6 or 8 digits) or a colour name from the app's palette. Returns null for any other text.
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
        if (text is not ['#', .. var digits]) return null;
        if (!uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint hex)) return null;
        return digits.Length switch
        {
            3 => new Colour(RepeatDigits(hex)),
            4 => FromRgba(RepeatDigits(hex)),
            6 => new Colour(hex),
            8 => FromRgba(hex),
            _ => null,
        };
    }

    static RgbaColour FromRgba(uint hex) => ((RgbaColour)new Colour(hex >> 8)).WithAlpha((hex & 0xFF) / 255f);

    // Expands the short form of a colour by repeating each digit.
    static uint RepeatDigits(uint digits)
    {
        uint expanded = 0;
        const int DigitBits = 4;
        for (int shift = 3 * DigitBits; shift >= 0; shift -= DigitBits)
        {
            uint digit = digits >> shift & 0xF;
            expanded = expanded << DigitBits | digit;
            expanded = expanded << DigitBits | digit;
        }
        return expanded;
    }
}
