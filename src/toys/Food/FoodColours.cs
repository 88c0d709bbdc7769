namespace Toybox.Toys.Food;

/// <summary>Colours shared by several food models.</summary>
static class FoodColours
{
    /// <summary>Brown of a crisp bread crust.</summary>
    public static readonly Colour Crust = Palette.Carrot.Mix(Palette.Cocoa, .38f);

    /// <summary>Golden brown of croissants, pancakes and other soft pastry.</summary>
    public static readonly Colour GoldenCrust = Palette.Carrot.Mix(Palette.Straw, .45f).Mix(Palette.Cocoa, .12f);

    /// <summary>Pale yellow of the crumb: the soft inside of bread.</summary>
    public static readonly Colour Crumb = Palette.Straw.Mix(Palette.Milk, .5f);

    /// <summary>Light brown of toasted bread.</summary>
    public static readonly Colour Toast = Palette.Straw.Mix(Palette.Carrot, .38f);

    /// <summary>Yellow of sponge cake.</summary>
    public static readonly Colour SpongeCake = Palette.Straw.Mix(Palette.Carrot, .3f);

    /// <summary>Brown of dark chocolate.</summary>
    public static readonly Colour Chocolate = Palette.Cocoa.Mix(Palette.Night, .12f);

    /// <summary>Brown of fried meat.</summary>
    public static readonly Colour Meat = Palette.Cocoa.Mix(Palette.Carrot, .12f);

    /// <summary>Yellow of hard cheese.</summary>
    public static readonly Colour Cheese = Palette.Honey.Mix(Palette.Carrot, .12f);

    /// <summary>Light green of lettuce.</summary>
    public static readonly Colour Lettuce = Palette.Lime.Mix(Palette.Leaf, .2f);

    /// <summary>Pale yellow of the flesh of apples, pears and bananas.</summary>
    public static readonly Colour FruitFlesh = Palette.Milk.Mix(Palette.Honey, .22f);

    /// <summary>Brown of fruit stalks.</summary>
    public static readonly Colour Stalk = Palette.Cocoa;

    /// <summary>Green of leaves, stems and fresh vegetables.</summary>
    public static readonly Colour Green = Palette.Leaf.Mix(Palette.Lime, .25f);
}
