namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Colours shared by the brick models of several puzzle packs, in addition to the general palette.</summary>
static class PackColours
{
    public static readonly Colour Snow = new(0xF4F4F0);
    public static readonly Colour Frost = new(0xCFE4F6);
    public static readonly Colour Grey = new(0x9AA6BC);
    public static readonly Colour Coal = new(0x343A52);
    public static readonly Colour Cream = new(0xFFE9B8);
    public static readonly Colour Biscuit = new(0xE6AE62);
    public static readonly Colour Toffee = new(0xB4703A);
    public static readonly Colour Ginger = new(0xF59A38);
    public static readonly Colour Scarlet = new(0xEA4538);
    public static readonly Colour Rose = new(0xF56C9C);
    public static readonly Colour Petal = new(0xFFC4D4);
    public static readonly Colour Lilac = new(0xB48CE0);
    public static readonly Colour Azure = new(0x3C96EA);
    public static readonly Colour Mint = new(0x84DEC0);
    public static readonly Colour Green = new(0x4CB84C);
}
