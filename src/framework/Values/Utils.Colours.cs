namespace Mobbi;

public static partial class Utils
{
    /// <summary>Parses a hexadecimal colour code, such as "FF8000" for orange.</summary>
    /// <param name="hexString">Six digits for red, green and blue, without a prefix.</param>
    public static RgbaColour ColorFromHex(string hexString)
    {
        string hex = hexString.ToUpperInvariant();
        return new(ParseChannel(hex, 0), ParseChannel(hex, 2), ParseChannel(hex, 4));
    }

    /// <summary>Sets a colour variable from a hexadecimal colour code, such as "FF8000" for orange.</summary>
    /// <param name="hex">Six digits for red, green and blue, without a prefix.</param>
    public static void SetHexColor(ref RgbaColour color, string hex) => color = ColorFromHex(hex);

    /// <summary>Returns the value of an upper-case hexadecimal digit, from 0 to 15. 0 for any other character.</summary>
    public static float HexToFloat(char hexChar) => hexChar switch
    {
        >= '0' and <= '9' => hexChar - '0',
        >= 'A' and <= 'F' => hexChar - 'A' + 10,
        _ => 0,
    };

    static float ParseChannel(string hex, int index) => (16 * HexToFloat(hex[index]) + HexToFloat(hex[index + 1])) / 255;
}
