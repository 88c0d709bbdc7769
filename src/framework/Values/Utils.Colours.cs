namespace Mobbi;

public static partial class Utils
{
    /// <param name="hexString">Six digits for red, green and blue, without a sign before them.</param>
    public static Tint ColorFromHex(string hexString)
    {
        string hex = hexString.ToUpperInvariant();
        return new(Channel(hex, 0), Channel(hex, 2), Channel(hex, 4));
    }

    /// <inheritdoc cref="ColorFromHex"/>
    public static void SetHexColor(ref Tint c, string hex) => c = ColorFromHex(hex);

    /// <summary>0 to 15 for an upper-case digit, 0 for anything else.</summary>
    public static float HexToFloat(char hexChar) => hexChar switch
    {
        >= '0' and <= '9' => hexChar - '0',
        >= 'A' and <= 'F' => hexChar - 'A' + 10,
        _ => 0,
    };

    static float Channel(string hex, int at) => (16 * HexToFloat(hex[at]) + HexToFloat(hex[at + 1])) / 255;
}
