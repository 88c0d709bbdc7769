namespace Mobbi.RecycleAndGo;

/// <summary>Colours of the three bins, by which the player sorts. They differ in lightness as well as in hue.</summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean;
    public static readonly Colour Green = Palette.Leaf;
    public static readonly Colour Yellow = Palette.Honey;
}
