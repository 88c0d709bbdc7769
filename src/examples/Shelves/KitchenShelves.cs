namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of kitchen appliances and crockery.</summary>
static class KitchenShelves
{
    public static void Register()
    {
        ShelfPage.Register("Kitchen", columns: 6, () =>
        [
            Toy.Cooker(), Toy.Fridge(), Toy.Sink(), Toy.KitchenCupboard(), Toy.WallCupboard(), Toy.Microwave(),
            Toy.Toaster(), Toy.Mixer(), Toy.Kettle(), Toy.KitchenScales(), Toy.Pot(), Toy.Pan(),
            Toy.WoodenSpoon(), Toy.Spatula(), Toy.Whisk(), Toy.RollingPin(), Toy.ChoppingBoard(), Toy.Colander(),
        ]);
        ShelfPage.Register("On the table", columns: 6, () =>
        [
            Toy.Plate(), Toy.Bowl(), Toy.MixingBowl(), Toy.Mug(), Toy.Teacup(), Toy.Teapot(),
            Toy.Jug(), Toy.Spoon(), Toy.Fork(), Toy.Knife(), Toy.Tray(), Toy.CakeStand(),
            Toy.BakingTray(), Toy.OvenGlove(), Toy.Jar(), Toy.Jar(Palette.Honey, Palette.Poppy),
        ]);
    }
}
