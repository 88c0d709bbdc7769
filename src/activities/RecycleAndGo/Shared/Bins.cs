namespace Mobbi.RecycleAndGo;

/// <summary>Colours of the three recycling bins and of the bags that belong in them. They differ in lightness as well as in hue.</summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean;
    public static readonly Colour Green = Palette.Leaf;
    public static readonly Colour Yellow = Palette.Honey;
}
