namespace Toybox.Toys;

// Factory methods for fruit, in the right size for the hands of figures. Some can be shown with up to three bites taken out.
public partial record Toy
{
    public static Toy Apple(Colour? skin = null, int bites = 0) =>
        GetOrBuild((skin, bites), () => FromModel("Apple", AppleModel.Create(skin ?? Palette.Poppy, bites), size: .27f));

    public static Toy Pear(Colour? skin = null, int bites = 0) =>
        GetOrBuild((skin, bites), () => FromModel("Pear", PearModel.Create(skin ?? Palette.Lime, bites), size: .27f));

    public static Toy Banana(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Banana", BananaModel.Create(bites), size: .27f));

    public static Toy Orange() =>
        GetOrBuildStatic("Orange", mesh => CitrusFruits.DrawOrange(mesh, Palette.Carrot), size: .27f);

    public static Toy Lemon(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Lemon", mesh => CitrusFruits.DrawLemon(mesh, skin ?? Palette.Honey), size: .24f);

    /// <summary>Returns a slice of an orange or lemon.</summary>
    public static Toy FruitSlice(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Fruit slice", mesh => CitrusFruits.DrawSlice(mesh, skin ?? Palette.Carrot), size: .25f);

    public static Toy Strawberry(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Strawberry", StrawberryModel.Create(bites), size: .2f));

    public static Toy Cherries() =>
        GetOrBuildStatic("Cherries", CherriesModel.Draw, size: .2f);

    public static Toy Grapes(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Grapes", mesh => GrapesModel.Draw(mesh, colour ?? Palette.Plum), size: .28f);

    public static Toy Watermelon() =>
        GetOrBuild(() => FromModel("Watermelon", WatermelonModel.Create(), size: .5f));

    public static Toy WatermelonSlice(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Watermelon slice", WatermelonSliceModel.Create(bites), size: .28f));

    public static Toy Pineapple() =>
        GetOrBuildStatic("Pineapple", PineappleModel.Draw, size: .36f);

    public static Toy Kiwi() =>
        GetOrBuildStatic("Kiwi", KiwiModel.Draw, size: .22f);

    public static Toy Coconut() =>
        GetOrBuildStatic("Coconut", CoconutModel.Draw, size: .32f);

    public static Toy Peach(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Peach", PeachModel.Create(Palette.Carrot.Mix(Palette.Blossom, .5f), bites), size: .25f));

    public static Toy Plum(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Plum", PeachModel.Create(Palette.Plum, bites), size: .22f));

    public static Toy Raspberry(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Raspberry",
            mesh => BerryModels.DrawRaspberry(mesh, colour ?? Palette.Berry.Mix(Palette.Poppy, .4f)), size: .15f);

    public static Toy Blueberry() =>
        GetOrBuildStatic("Blueberry", BerryModels.DrawBlueberry, size: .13f);
}
