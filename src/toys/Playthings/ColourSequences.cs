namespace Toybox.Toys.Playthings;

/// <summary>Bright colour sequences for sets of similar objects, such as the bars of a xylophone.</summary>
static class ColourSequences
{
    /// <summary>Colours for the eight notes of a scale on an instrument, from the first to the eighth.</summary>
    public static readonly Colour[] Notes =
        [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Lagoon, Palette.Sky, Palette.Ocean, Palette.Plum];

    /// <summary>Colours of party decorations.</summary>
    public static readonly Colour[] Party = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];
}
