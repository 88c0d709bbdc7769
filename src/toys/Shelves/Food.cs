namespace Toybox.Toys;

// Food and drinks in the right size for the hands of figures. Some can be shown with up to three bites taken.
public partial class Toy
{
    // Fruit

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

    // Vegetables

    public static Toy Carrot(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Carrot", CarrotModel.Create(bites), size: .28f));

    public static Toy Tomato() =>
        GetOrBuildStatic("Tomato", TomatoModel.Draw, size: .24f);

    public static Toy Cucumber() =>
        GetOrBuildStatic("Cucumber", CucumberModel.Draw, size: .28f);

    public static Toy Potato() =>
        GetOrBuildStatic("Potato", PotatoModel.Draw, size: .24f);

    public static Toy Onion(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Onion", mesh => OnionModel.Draw(mesh, skin ?? Palette.Carrot.Mix(Palette.Straw, .3f)), size: .24f);

    public static Toy Pepper(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Pepper", mesh => PepperModel.Draw(mesh, skin ?? Palette.Honey), size: .26f);

    public static Toy Broccoli() =>
        GetOrBuildStatic("Broccoli", BroccoliModel.Draw, size: .26f);

    public static Toy Corn() =>
        GetOrBuildStatic("Corn", CornModel.Draw, size: .3f);

    public static Toy Peas() =>
        GetOrBuildStatic("Peas", PeaPodModel.Draw, size: .26f);

    public static Toy Aubergine() =>
        GetOrBuildStatic("Aubergine", AubergineModel.Draw, size: .3f);

    public static Toy Radish(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Radish", mesh => RadishModel.Draw(mesh, skin ?? Palette.Berry.Mix(Palette.Poppy, .4f)), size: .2f);

    public static Toy Lettuce() =>
        GetOrBuildStatic("Lettuce", LettuceModel.Draw, size: .36f);

    public static Toy Leek() =>
        GetOrBuildStatic("Leek", LeekModel.Draw, size: .3f);

    public static Toy Chilli() =>
        GetOrBuildStatic("Chilli", ChilliModel.Draw, size: .18f);

    // Bread

    public static Toy Bread() =>
        GetOrBuildStatic("Bread", LoafModel.Draw, size: .42f);

    /// <summary>Returns a slice of toast.</summary>
    /// <param name="spread">Colour of butter, jam or honey. Null for no spread.</param>
    public static Toy Toast(Colour? spread = null, int bites = 0) =>
        GetOrBuild((spread, bites), () => FromModel("Toast", ToastModel.Create(spread, bites), size: .36f));

    public static Toy Baguette(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Baguette", BaguetteModel.Create(bites), size: .38f));

    public static Toy BreadRoll(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bread roll", RollModels.CreateRoll(bites), size: .3f));

    public static Toy Croissant(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Croissant", RollModels.CreateCroissant(bites), size: .32f));

    public static Toy Pretzel() =>
        GetOrBuildStatic("Pretzel", PretzelModel.Draw, size: .32f);

    public static Toy Bagel(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bagel", BagelModel.Create(bites), size: .32f));

    // Breakfast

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
            mesh => PancakesAndWaffles.DrawPancakes(mesh, count, syrup ?? Palette.Carrot.Mix(Palette.Cocoa, .3f)), size: .5f);

    public static Toy Waffle(Colour? syrup = null) =>
        GetOrBuildStatic(syrup, "Waffle", mesh => PancakesAndWaffles.DrawWaffle(mesh, syrup ?? Palette.Berry), size: .42f);

    public static Toy Cereal(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Cereal",
            mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Ocean, Palette.Milk, Bowls.DrawCereal), size: .52f);

    // Lunch and dinner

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

    // Pizza. Six slices cover the dough, which is 1.8 units wide.

    /// <summary>Returns a whole pizza.</summary>
    /// <param name="topping">Topping of the pizza, or null for a mixture of all toppings.</param>
    public static Toy Pizza(Topping? topping = null) =>
        GetOrBuildStatic(topping, "Pizza", mesh => PizzaModel.Draw(mesh, topping), size: .45f);

    /// <summary>Returns pizza dough on which toppings can be placed, optionally with sauce and cheese.</summary>
    public static Toy PizzaDough(bool sauce = false, bool cheese = false) =>
        GetOrBuild((sauce, cheese), () => FromModel("Pizza dough", Model.Create(mesh => PizzaBase.Draw(mesh, sauce, cheese)), size: .45f)
            .WithSockets(CreateHoldSocket("Top", 0, height: .16f)));

    public static Toy PizzaSlice(Colour? salami = null, int bites = 0) => GetOrBuild((salami, bites),
        () => FromModel("Pizza slice", PizzaSliceModel.Create(salami ?? Palette.Poppy.Mix(Palette.Berry, .35f), bites), size: .45f));

    /// <summary>Returns a single piece of a pizza topping.</summary>
    public static Toy PizzaTopping(Topping topping = Topping.Salami) =>
        GetOrBuildStatic(topping, topping.ToString(), mesh => PizzaToppings.Draw(mesh, topping), size: .45f);

    // Cakes

    /// <summary>Returns a cake with the given number of layers and candles.</summary>
    public static Toy Cake(Colour? icing = null, Colour? trim = null, int layers = 2, int candles = 3) =>
        GetOrBuildStatic((icing, trim, layers, candles), "Cake",
            mesh => BirthdayCakeModel.Draw(mesh, layers, FoodColours.SpongeCake, icing ?? Palette.Blossom, trim ?? Palette.Milk, candles));

    /// <summary>Returns a single layer of a cake. Further layers can be placed on top.</summary>
    public static Toy CakeLayer(Colour? sponge = null, float radius = .95f) =>
        GetOrBuild((sponge, radius), () =>
            CreateStaticToy("Cake layer", mesh => CakeLayers.DrawLayer(mesh, radius, sponge ?? FoodColours.SpongeCake))
            .WithSockets(CreateHoldSocket("Top", 0, CakeLayers.LayerHeight)));

    /// <summary>Returns icing for the top of a cake layer. It runs down the sides.</summary>
    public static Toy CakeIcing(Colour? colour = null, float radius = .95f) =>
        GetOrBuild((colour, radius), () =>
            CreateStaticToy("Cake icing", mesh => CakeLayers.DrawIcing(mesh, radius, colour ?? Palette.Blossom))
            .WithSockets(CreateHoldSocket("Top", 0, CakeLayers.IcingHeight)));

    public static Toy Candle(Colour? colour = null) => GetOrBuild(colour,
        () => CreateStaticToy("Candle", mesh => CandleModel.Draw(mesh, colour ?? Palette.Sky)).WithLamps((new(0, .56f, -.09f), .28f)));

    public static Toy CakeSlice(Colour? icing = null, int bites = 0) => GetOrBuild((icing, bites),
        () => FromModel("Cake slice",
            CakeSliceModel.Create(FoodColours.SpongeCake, icing ?? Palette.Blossom, Palette.Milk, bites), size: .36f));

    public static Toy Cupcake(Colour? icing = null, Colour? paper = null, int bites = 0) => GetOrBuild((icing, paper, bites),
        () => FromModel("Cupcake", CupcakeModel.Create(paper ?? Palette.Sky, icing ?? Palette.Blossom, bites), size: .25f));

    public static Toy Muffin(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Muffin", MuffinModel.Create(Palette.Ocean.Mix(Palette.Night, .4f), bites), size: .27f));

    public static Toy Doughnut(Colour? icing = null, int bites = 0) =>
        GetOrBuild((icing, bites), () => FromModel("Doughnut", DoughnutModel.Create(icing ?? Palette.Blossom, bites), size: .32f));

    public static Toy Biscuit(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Biscuit", BiscuitModel.Create(FoodColours.Chocolate, bites), size: .27f));

    /// <summary>Returns a biscuit with icing.</summary>
    /// <param name="shape">0 for a star, 1 for a heart, 2 for a flower.</param>
    public static Toy ShapedBiscuit(int shape = 0, Colour? icing = null) =>
        GetOrBuildStatic((shape, icing), "Shaped biscuit",
            mesh => ShapedBiscuitModel.Draw(mesh, icing ?? Palette.Sky, (BiscuitShape)shape), size: .28f);

    public static Toy Gingerbread() =>
        GetOrBuildStatic("Gingerbread", GingerbreadModel.Draw, size: .28f);

    public static Toy Pie(Colour? fruit = null) =>
        GetOrBuildStatic(fruit, "Pie", mesh => PieModel.Draw(mesh, fruit ?? Palette.Poppy), size: .75f);

    // Ice cream and sweets

    /// <summary>Returns an ice cream cone.</summary>
    /// <param name="scoops">Colours of the scoops, from the bottom up. If empty, the cone has two scoops.</param>
    public static Toy IceCream(params Colour[] scoops) =>
        GetOrBuildStatic(string.Join(' ', scoops), "Ice cream",
            mesh => IceCreamConeModel.Draw(mesh, scoops.Length > 0 ? scoops : [Palette.Blossom, Palette.Milk]));

    /// <summary>Returns an ice cream cone that stands on its tip. Scoops can be placed on top.</summary>
    public static Toy Cone() =>
        GetOrBuild(() => CreateStaticToy("Cone", IceCreamConeModel.DrawCone)
            .WithSockets(CreateHoldSocket("Top", 0, IceCreamConeModel.ScoopY)));

    public static Toy Scoop(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Scoop", mesh => IceCreamConeModel.DrawScoop(mesh, colour ?? Palette.Blossom))
            .WithSockets(CreateHoldSocket("Top", 0, IceCreamConeModel.ScoopSpacing)));

    public static Toy IceLolly(Colour? top = null, Colour? bottom = null, int bites = 0) => GetOrBuild((top, bottom, bites),
        () => FromModel("Ice lolly", IceLollyModel.Create(top ?? Palette.Carrot, bottom ?? Palette.Honey, bites), size: .28f));

    public static Toy Sundae(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Sundae",
            mesh => SundaeModel.Draw(mesh, colour ?? Palette.Honey.Mix(Palette.Milk, .3f), secondColour ?? Palette.Lime), size: .34f);

    public static Toy Lollipop(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Lollipop",
            mesh => LollipopModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey), size: .28f);

    public static Toy Sweet(Colour? paper = null) =>
        GetOrBuildStatic(paper, "Sweet", mesh => SweetModel.Draw(mesh, paper ?? Palette.Plum), size: .2f);

    public static Toy Chocolate(Colour? paper = null, int bites = 0) =>
        GetOrBuild((paper, bites), () => FromModel("Chocolate", ChocolateBarModel.Create(paper ?? Palette.Poppy, bites), size: .27f));

    public static Toy CandyFloss(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Candy floss", mesh => CandyFlossModel.Draw(mesh, colour ?? Palette.Blossom), size: .36f);

    public static Toy Popcorn(Colour? stripes = null) =>
        GetOrBuildStatic(stripes, "Popcorn", mesh => PopcornModel.Draw(mesh, stripes ?? Palette.Poppy), size: .36f);

    // Drinks

    /// <summary>Returns a glass of juice with a straw and a slice of fruit.</summary>
    public static Toy Juice(Colour? drink = null, Colour? slice = null) =>
        GetOrBuild((drink, slice), () =>
            CreateStaticToy(
                "Juice",
                mesh => DrinkModel.Draw(mesh, drink ?? Palette.Carrot, slice ?? Palette.Carrot),
                CollisionShape.Capsule(radius: .3f, height: .8f, new(0, .4f, 0)))
                .WithPieces([new(Glass(), default)]));

    public static Toy Glass() => GetOrBuild(() => new()
    {
        Name = "Glass",
        Model = Model.Create(mesh => CupModels.DrawGlass(mesh)),
        Role = RenderRole.Transparent,
        Opacity = .35f,
    });

    public static Toy JuiceCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Juice carton", mesh => CartonModels.DrawJuiceCarton(mesh, colour ?? Palette.Carrot));

    public static Toy MilkCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Milk carton", mesh => CartonModels.DrawMilkCarton(mesh, colour ?? Palette.Ocean));

    public static Toy MilkBottle(Colour? cap = null) =>
        GetOrBuildStatic(cap, "Milk bottle", mesh => BottleModels.DrawMilkBottle(mesh, cap ?? Palette.Poppy));

    public static Toy WaterBottle(Colour? colour = null, Colour? cap = null) =>
        GetOrBuildStatic((colour, cap), "Water bottle",
            mesh => BottleModels.DrawBottle(mesh, colour ?? Palette.Lagoon, cap ?? Palette.Honey));

    public static Toy Milkshake(Colour? shake = null) =>
        GetOrBuildStatic(shake, "Milkshake", mesh => MilkshakeModel.Draw(mesh, shake ?? Palette.Blossom));

    public static Toy BabyBottle(Colour? ring = null) =>
        GetOrBuildStatic(ring, "Baby bottle", mesh => BabyBottleModel.Draw(mesh, ring ?? Palette.Sky));

    // Picnic

    public static Toy PicnicBasket(Colour? cloth = null) =>
        GetOrBuild(cloth, () => PicnicBasketModel.Create(cloth ?? Palette.Poppy));

    public static Toy PicnicBlanket(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Picnic blanket",
            mesh => PicnicBlanketModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Milk));

    public static Toy LunchBox(Colour? colour = null) =>
        GetOrBuild(colour, () => LunchBoxModel.Create(colour ?? Palette.Lagoon));

    public static Toy Flask(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Flask", mesh => FlaskModel.Draw(mesh, colour ?? Palette.Poppy));

    // For pets

    public static Toy PetFood(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Pet food", mesh => FoodForPets.DrawFoodBowl(mesh, bowl ?? Palette.Poppy, Palette.Carrot));

    public static Toy PetWater(Colour? bowl = null) =>
        GetOrBuildStatic(bowl, "Pet water", mesh => FoodForPets.DrawWaterBowl(mesh, bowl ?? Palette.Ocean));

    public static Toy Bone(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var model = Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, .48f, 0)) FoodForPets.DrawBone(mesh, colour ?? Palette.Milk);
        });
        return FromModel("Bone", model, size: .36f);
    });

    public static Toy BirdFood() =>
        GetOrBuildStatic("Bird food", FoodForPets.DrawSeedBall);
}
