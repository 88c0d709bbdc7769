namespace Toybox.Toys.Animals;

/// <summary>Natural colours that many kinds share. White stays below the sun's burn.</summary>
static class AnimalColours
{
    public static readonly Colour Cream = new(0xFBEBD0), Ink = new(0x35303A), Snow = new(0xF1EBE1), Rose = new(0xF2A0AC),
        Bark = new(0x4A2F24), Tan = new(0xA85A28), Grey = new(0x8FA3B8);
}
