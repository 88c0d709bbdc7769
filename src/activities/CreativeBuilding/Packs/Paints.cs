namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Colours that the models of several packs are made in, beside those of the palette.</summary>
static class Paints
{
    public static readonly Colour
        Snow = new(0xF4F4F0),
        Frost = new(0xCFE4F6),
        Grey = new(0x9AA6BC),
        Coal = new(0x343A52),
        Cream = new(0xFFE9B8),
        Biscuit = new(0xE6AE62),
        Toffee = new(0xB4703A),
        Ginger = new(0xF59A38),
        Scarlet = new(0xEA4538),
        Rose = new(0xF56C9C),
        Petal = new(0xFFC4D4),
        Lilac = new(0xB48CE0),
        Azure = new(0x3C96EA),
        Mint = new(0x84DEC0),
        Green = new(0x4CB84C);
}
