namespace Toybox.Toys;

// Factory methods for lunch and dinner dishes.
public partial record Toy
{
    public static Toy Sandwich(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Sandwich", SandwichModel.Create(bites), size: .36f));

    public static Toy Burger(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Burger", BurgerModel.Create(bites), size: .4f));

    public static Toy HotDog(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Hot dog", HotDogModel.Create(bites), size: .36f));

    public static Toy Chips(Colour? carton = null) =>
        GetOrBuildStatic(carton, "Chips", mesh => ChipsModel.Draw(mesh, carton ?? Palette.Poppy), size: .36f);

    public static Toy Taco() =>
        GetOrBuildStatic("Taco", TacoModel.Draw, size: .36f);

    public static Toy ChickenLeg() =>
        GetOrBuildStatic("Chicken leg", MeatModels.DrawChickenLeg, size: .32f);

    public static Toy Sausage() =>
        GetOrBuildStatic("Sausage", MeatModels.DrawSausage, size: .3f);

    public static Toy Soup(Colour? soup = null, Colour? bowl = null) =>
        GetOrBuildStatic((soup, bowl), "Soup",
            mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Honey, soup ?? Palette.Carrot, Bowls.DrawSoupVegetables), size: .52f);

    public static Toy Noodles(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Noodles",
            mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Poppy, Palette.Carrot.Mix(Palette.Straw, .4f), Pasta.DrawNoodles), size: .52f);

    public static Toy Salad(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Salad", mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Milk, Palette.Leaf, Bowls.DrawSalad), size: .56f);

    public static Toy Spaghetti() =>
        GetOrBuildStatic("Spaghetti", Pasta.DrawSpaghetti, size: .65f);

    public static Toy FishDish() =>
        GetOrBuildStatic("Fish dish", FishDishModel.Draw, size: .62f);

    public static Toy Sushi() =>
        GetOrBuildStatic("Sushi", SushiBoard.Draw, size: .42f);
}
