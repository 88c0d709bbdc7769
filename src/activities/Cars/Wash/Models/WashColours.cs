namespace Mobbi.Cars;

/// <summary>Colour palette of the car wash.</summary>
static class WashColours
{
    public static readonly Colour Aqua = new(0x8EDDD8);
    public static readonly Colour Pink = new(0xF7A8BC);
    public static readonly Colour Cream = new(0xFCEEDD);
    public static readonly Colour Lagoon = Aqua.Mix(Palette.Lagoon, .45f);
}
