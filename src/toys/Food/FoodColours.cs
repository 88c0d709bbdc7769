namespace Toybox.Toys.Food;

/// <summary>Colours that several kinds of food have in common.</summary>
static class FoodColours
{
    public static readonly Colour Crust = Palette.Carrot.Mix(Palette.Cocoa, .38f);

    /// <summary>Golden brown of croissants, pancakes and other soft pastry.</summary>
    public static readonly Colour GoldenCrust = Palette.Carrot.Mix(Palette.Straw, .45f).Mix(Palette.Cocoa, .12f);

    /// <summary>Colour of the soft inside of bread.</summary>
    public static readonly Colour Crumb = Palette.Straw.Mix(Palette.Milk, .5f);
    public static readonly Colour Toast = Palette.Straw.Mix(Palette.Carrot, .38f);
    public static readonly Colour SpongeCake = Palette.Straw.Mix(Palette.Carrot, .3f);
    public static readonly Colour Chocolate = Palette.Cocoa.Mix(Palette.Night, .12f);
    public static readonly Colour Meat = Palette.Cocoa.Mix(Palette.Carrot, .12f);
    public static readonly Colour Cheese = Palette.Honey.Mix(Palette.Carrot, .12f);
    public static readonly Colour Lettuce = Palette.Lime.Mix(Palette.Leaf, .2f);
    public static readonly Colour FruitFlesh = Palette.Milk.Mix(Palette.Honey, .22f);
    public static readonly Colour Stalk = Palette.Cocoa;

    /// <summary>Green of leaves, stems and fresh vegetables.</summary>
    public static readonly Colour Green = Palette.Leaf.Mix(Palette.Lime, .25f);
}
