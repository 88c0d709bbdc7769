namespace Toybox.Toys.Scenery;

/// <summary>Mixes the colours of ground tiles, which vary slightly between tiles.</summary>
public static class GroundColours
{
    /// <summary>Returns a grass colour for a ground tile.</summary>
    /// <param name="variation">Position in the range of shades, from 0 to 1, usually random.</param>
    public static Colour MixGrass(float variation) => Palette.Lime.Mix(Palette.Leaf, .08f + variation * .14f);

    /// <summary>Returns a sand colour for a ground tile.</summary>
    /// <param name="variation">Position in the range of shades, from 0 to 1, usually random.</param>
    public static Colour MixSand(float variation) => Palette.Straw.Mix(Palette.Honey, .1f + variation * .12f);

    /// <summary>Returns a snow colour for a ground tile.</summary>
    /// <param name="variation">Position in the range of shades, from 0 to 1, usually random.</param>
    public static Colour MixSnow(float variation) => Palette.Milk.Mix(Palette.Sky, .06f + variation * .1f);

    /// <summary>Returns a sea floor colour for a ground tile.</summary>
    /// <param name="variation">Position in the range of shades, from 0 to 1, usually random.</param>
    public static Colour MixSeaBed(float variation) => Palette.Straw.Mix(Palette.Sky, .35f + variation * .12f);

    /// <summary>Returns a moon dust colour for a ground tile.</summary>
    /// <param name="variation">Position in the range of shades, from 0 to 1, usually random.</param>
    public static Colour MixMoonDust(float variation) => Palette.Milk.Mix(Palette.Night, .26f + variation * .08f);
}
