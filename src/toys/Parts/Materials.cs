namespace Toybox.Toys.Parts;

/// <summary>Colours and paints for common materials, such as wood and metal.</summary>
static class Materials
{
    public static readonly Colour Pine = Palette.Straw.Mix(Palette.Carrot, .3f);
    public static readonly Paint VarnishedPine = Pine.WithGloss(.4f);

    /// <summary>Colour of birch wood, slightly paler than <see cref="Pine"/>.</summary>
    public static readonly Colour Birch = Palette.Straw.Mix(Palette.Carrot, .25f);
    public static readonly Paint VarnishedBirch = Birch.WithGloss(.4f);

    /// <summary>Colour of beech wood, slightly darker than <see cref="Pine"/>.</summary>
    public static readonly Colour Beech = Palette.Straw.Mix(Palette.Carrot, .35f);

    public static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .24f);

    /// <summary>Paint for bright stainless steel, such as kitchen appliances and cutlery.</summary>
    public static readonly Paint StainlessSteel = Palette.Milk.Mix(Palette.Night, .16f);

    public static readonly Paint Gold = Palette.Honey.Mix(Palette.Carrot, .1f);
    public static readonly Paint Brass = Palette.Honey.Mix(Palette.Carrot, .15f);
    public static readonly Paint BlackPlastic = Palette.Night.Mix(Palette.Cocoa, .2f).WithGloss(.2f);
    public static readonly Colour MintPlastic = Palette.Lagoon.Mix(Palette.Milk, .55f);
    public static readonly Paint Soil = Palette.Cocoa.WithGloss(.08f);
    public static readonly Paint Water = Palette.Sky.Mix(Palette.Milk, .25f);
}
