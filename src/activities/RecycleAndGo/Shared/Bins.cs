namespace Mobbi.RecycleAndGo;

/// <summary>The three colours that everything in this play set is sorted by. They differ in lightness too.</summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean;
    public static readonly Colour Green = Palette.Leaf;
    public static readonly Colour Yellow = Palette.Honey;
}
