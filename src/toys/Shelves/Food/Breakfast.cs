namespace Toybox.Toys;

// Factory methods for breakfast food.
public partial record Toy
{
    public static Toy Egg(Colour? shell = null) =>
        GetOrBuildStatic(shell, "Egg", mesh => EggModels.DrawRawEgg(mesh, shell ?? Palette.Straw.Mix(Palette.Carrot, .25f)), size: .19f);

    public static Toy BoiledEgg(Colour? cup = null) =>
        GetOrBuildStatic(cup, "Boiled egg", mesh => EggModels.DrawBoiledEgg(mesh, cup ?? Palette.Ocean), size: .25f);

    public static Toy FriedEgg() =>
        GetOrBuildStatic("Fried egg", EggModels.DrawFriedEgg, size: .32f);

    public static Toy Cheese() =>
        GetOrBuild(() => FromModel("Cheese", CheeseModel.Create(), size: .36f));

    public static Toy Butter(Colour? dish = null) =>
        GetOrBuildStatic(dish, "Butter", mesh => ButterModel.Draw(mesh, dish ?? Palette.Sky), size: .32f);

    public static Toy Pancakes(int count = 4, Colour? syrup = null) =>
        GetOrBuildStatic((count, syrup), "Pancakes",
            mesh => PancakesModel.Draw(mesh, count, syrup ?? Palette.Carrot.Mix(Palette.Cocoa, .3f)), size: .5f);

    public static Toy Waffle(Colour? syrup = null) =>
        GetOrBuildStatic(syrup, "Waffle", mesh => WaffleModel.Draw(mesh, syrup ?? Palette.Berry), size: .42f);

    public static Toy Cereal(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Cereal",
            mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Ocean, Palette.Milk, Bowls.DrawCereal), size: .52f);
}
