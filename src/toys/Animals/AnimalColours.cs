namespace Toybox.Toys.Animals;

/// <summary>Natural animal colours shared by several species. White is slightly dimmed to avoid overexposure in sunlight.</summary>
static class AnimalColours
{
    public static readonly Colour Cream = new(0xFBEBD0);
    public static readonly Colour Ink = new(0x35303A);
    public static readonly Colour Snow = new(0xF1EBE1);
    public static readonly Colour Rose = new(0xF2A0AC);
    public static readonly Colour Pink = new(0xE8808E);
    public static readonly Colour Bark = new(0x4A2F24);
    public static readonly Colour Tan = new(0xA85A28);
    public static readonly Colour Grey = new(0x8FA3B8);
}
