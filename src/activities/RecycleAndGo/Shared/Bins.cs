namespace Mobbi.RecycleAndGo;

/// <summary>The three colours that everything in this play set is sorted by. They differ in lightness too.</summary>
static class Bins
{
    public static readonly Colour Blue = Palette.Ocean, Green = Palette.Leaf, Yellow = Palette.Honey;
}
