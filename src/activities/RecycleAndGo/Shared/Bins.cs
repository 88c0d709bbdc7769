namespace Mobbi.RecycleAndGo;

/// <summary>
/// Colours of the three recycling bins and their bags. They differ in lightness as well as in hue, so that colour-blind players can tell
/// them apart.
/// </summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean;
    public static readonly Colour Green = Palette.Leaf;
    public static readonly Colour Yellow = Palette.Honey;
}
