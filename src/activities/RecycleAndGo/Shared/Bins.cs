namespace Mobbi.RecycleAndGo;

/// <summary>The three colours by which everything is sorted. They differ in lightness as well as in hue.</summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean;
    public static readonly Colour Green = Palette.Leaf;
    public static readonly Colour Yellow = Palette.Honey;
}
