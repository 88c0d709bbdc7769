namespace Toybox.Toys;

// Food and drinks in the right size for the hands of figures. Some can be shown with up to three bites taken.
public partial class Toy
{
    // Fruit

    public static Toy Apple(Colour? skin = null, int bites = 0) =>
        GetOrBuild((skin, bites), () => FromModel("Apple", Fruits.CreateApple(skin ?? Palette.Poppy, bites), size: .27f));

    public static Toy Pear(Colour? skin = null, int bites = 0) =>
        GetOrBuild((skin, bites), () => FromModel("Pear", Fruits.CreatePear(skin ?? Palette.Lime, bites), size: .27f));

    public static Toy Banana(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Banana", Fruits.CreateBanana(bites), size: .27f));

    public static Toy Orange() =>
        GetOrBuild(() => FromModel("Orange", Model.Create(mesh => Fruits.DrawOrange(mesh, Palette.Carrot)), size: .27f));

    public static Toy Lemon(Colour? skin = null) =>
        GetOrBuild(skin, () => FromModel("Lemon", Model.Create(mesh => Fruits.DrawLemon(mesh, skin ?? Palette.Honey)), size: .24f));

    /// <summary>Returns a slice of an orange or lemon.</summary>
    public static Toy FruitSlice(Colour? skin = null) =>
        GetOrBuild(skin, () => FromModel("Fruit slice", Model.Create(mesh => Fruits.DrawSlice(mesh, skin ?? Palette.Carrot)), size: .25f));

    public static Toy Strawberry(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Strawberry", Fruits.CreateStrawberry(bites), size: .2f));

    public static Toy Cherries() =>
        GetOrBuild(() => FromModel("Cherries", Model.Create(Fruits.DrawCherries), size: .2f));

    public static Toy Grapes(Colour? colour = null) =>
        GetOrBuild(colour, () => FromModel("Grapes", Model.Create(mesh => Fruits.DrawGrapes(mesh, colour ?? Palette.Plum)), size: .28f));

    public static Toy Watermelon() =>
        GetOrBuild(() => FromModel("Watermelon", Fruits.CreateWatermelon(), size: .5f));

    public static Toy WatermelonSlice(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Watermelon slice", Fruits.CreateWatermelonSlice(bites), size: .28f));

    public static Toy Pineapple() =>
        GetOrBuild(() => FromModel("Pineapple", Model.Create(Fruits.DrawPineapple), size: .36f));

    public static Toy Kiwi() =>
        GetOrBuild(() => FromModel("Kiwi", Model.Create(Fruits.DrawKiwi), size: .22f));

    public static Toy Coconut() =>
        GetOrBuild(() => FromModel("Coconut", Model.Create(Fruits.DrawCoconut), size: .32f));

    public static Toy Peach(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Peach", Fruits.CreatePeach(Palette.Carrot.Mix(Palette.Blossom, .5f), bites), size: .25f));

    public static Toy Plum(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Plum", Fruits.CreatePeach(Palette.Plum, bites), size: .22f));

    public static Toy Raspberry(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            FromModel(
                "Raspberry",
                Model.Create(mesh => Fruits.DrawRaspberry(mesh, colour ?? Palette.Berry.Mix(Palette.Poppy, .4f))),
                size: .15f));

    public static Toy Blueberry() =>
        GetOrBuild(() => FromModel("Blueberry", Model.Create(Fruits.DrawBlueberry), size: .13f));

    // Vegetables

    public static Toy Carrot(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Carrot", Vegetables.CreateCarrot(bites), size: .28f));

    public static Toy Tomato() =>
        GetOrBuild(() => FromModel("Tomato", Model.Create(Vegetables.DrawTomato), size: .24f));

    public static Toy Cucumber() =>
        GetOrBuild(() => FromModel("Cucumber", Model.Create(Vegetables.DrawCucumber), size: .28f));

    public static Toy Potato() =>
        GetOrBuild(() => FromModel("Potato", Model.Create(Vegetables.DrawPotato), size: .24f));

    public static Toy Onion(Colour? skin = null) => GetOrBuild(skin, () => FromModel("Onion",
        Model.Create(mesh => Vegetables.DrawOnion(mesh, skin ?? Palette.Carrot.Mix(Palette.Straw, .3f))), size: .24f));

    public static Toy Pepper(Colour? skin = null) =>
        GetOrBuild(skin, () => FromModel("Pepper", Model.Create(mesh => Vegetables.DrawPepper(mesh, skin ?? Palette.Honey)), size: .26f));

    public static Toy Broccoli() =>
        GetOrBuild(() => FromModel("Broccoli", Model.Create(Vegetables.DrawBroccoli), size: .26f));

    public static Toy Corn() =>
        GetOrBuild(() => FromModel("Corn", Model.Create(Vegetables.DrawCorn), size: .3f));

    public static Toy Peas() =>
        GetOrBuild(() => FromModel("Peas", Model.Create(Vegetables.DrawPeas), size: .26f));

    public static Toy Aubergine() =>
        GetOrBuild(() => FromModel("Aubergine", Model.Create(Vegetables.DrawAubergine), size: .3f));

    public static Toy Radish(Colour? skin = null) => GetOrBuild(skin, () => FromModel("Radish",
        Model.Create(mesh => Vegetables.DrawRadish(mesh, skin ?? Palette.Berry.Mix(Palette.Poppy, .4f))), size: .2f));

    public static Toy Lettuce() =>
        GetOrBuild(() => FromModel("Lettuce", Model.Create(Vegetables.DrawLettuce), size: .36f));

    public static Toy Leek() =>
        GetOrBuild(() => FromModel("Leek", Model.Create(Vegetables.DrawLeek), size: .3f));

    public static Toy Chilli() =>
        GetOrBuild(() => FromModel("Chilli", Model.Create(Vegetables.DrawChilli), size: .18f));

    // Bread

    public static Toy Bread() =>
        GetOrBuild(() => FromModel("Bread", Model.Create(Breads.DrawLoaf), size: .42f));

    /// <summary>Returns a slice of toast.</summary>
    /// <param name="spread">Colour of butter, jam or honey. Null for no spread.</param>
    public static Toy Toast(Colour? spread = null, int bites = 0) =>
        GetOrBuild((spread, bites), () => FromModel("Toast", Breads.CreateToast(spread, bites), size: .36f));

    public static Toy Baguette(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Baguette", Breads.CreateBaguette(bites), size: .38f));

    public static Toy BreadRoll(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bread roll", Breads.CreateRoll(bites), size: .3f));

    public static Toy Croissant(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Croissant", Breads.CreateCroissant(bites), size: .32f));

    public static Toy Pretzel() =>
        GetOrBuild(() => FromModel("Pretzel", Model.Create(Breads.DrawPretzel), size: .32f));

    public static Toy Bagel(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bagel", Breads.CreateBagel(bites), size: .32f));

    // Breakfast

    public static Toy Egg(Colour? shell = null) =>
        GetOrBuild(shell, () =>
            FromModel("Egg", Model.Create(mesh => Meals.DrawEgg(mesh, shell ?? Palette.Straw.Mix(Palette.Carrot, .25f))), size: .19f));

    public static Toy BoiledEgg(Colour? cup = null) =>
        GetOrBuild(cup, () => FromModel("Boiled egg", Model.Create(mesh => Meals.DrawBoiledEgg(mesh, cup ?? Palette.Ocean)), size: .25f));

    public static Toy FriedEgg() =>
        GetOrBuild(() => FromModel("Fried egg", Model.Create(Meals.DrawFriedEgg), size: .32f));

    public static Toy Cheese() =>
        GetOrBuild(() => FromModel("Cheese", Meals.CreateCheese(), size: .36f));

    public static Toy Butter(Colour? dish = null) =>
        GetOrBuild(dish, () => FromModel("Butter", Model.Create(mesh => Meals.DrawButter(mesh, dish ?? Palette.Sky)), size: .32f));

    public static Toy Pancakes(int count = 4, Colour? syrup = null) =>
        GetOrBuild((count, syrup), () =>
            FromModel(
                "Pancakes",
                Model.Create(mesh => PancakesAndWaffles.DrawPancakes(mesh, count, syrup ?? Palette.Carrot.Mix(Palette.Cocoa, .3f))),
                size: .5f));

    public static Toy Waffle(Colour? syrup = null) => GetOrBuild(syrup,
        () => FromModel("Waffle", Model.Create(mesh => PancakesAndWaffles.DrawWaffle(mesh, syrup ?? Palette.Berry)), size: .42f));

    public static Toy Cereal(Colour? bowl = null) =>
        GetOrBuild(bowl, () =>
            FromModel(
                "Cereal",
                Model.Create(mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Ocean, Palette.Milk, Bowls.DrawCereal)),
                size: .52f));

    // Lunch and dinner

    public static Toy Sandwich(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Sandwich", Sandwiches.CreateSandwich(bites), size: .36f));

    public static Toy Burger(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Burger", Sandwiches.CreateBurger(bites), size: .4f));

    public static Toy HotDog(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Hot dog", Sandwiches.CreateHotDog(bites), size: .36f));

    public static Toy Chips(Colour? carton = null) =>
        GetOrBuild(carton, () => FromModel("Chips", Model.Create(mesh => Meals.DrawChips(mesh, carton ?? Palette.Poppy)), size: .36f));

    public static Toy Taco() =>
        GetOrBuild(() => FromModel("Taco", Model.Create(Sandwiches.DrawTaco), size: .36f));

    public static Toy ChickenLeg() =>
        GetOrBuild(() => FromModel("Chicken leg", Model.Create(Meals.DrawChickenLeg), size: .32f));

    public static Toy Sausage() =>
        GetOrBuild(() => FromModel("Sausage", Model.Create(Meals.DrawSausage), size: .3f));

    public static Toy Soup(Colour? soup = null, Colour? bowl = null) =>
        GetOrBuild((soup, bowl), () =>
            FromModel(
                "Soup",
                Model.Create(mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Honey, soup ?? Palette.Carrot, Bowls.DrawSoupVegetables)),
                size: .52f));

    public static Toy Noodles(Colour? bowl = null) =>
        GetOrBuild(bowl, () =>
            FromModel(
                "Noodles",
                Model.Create(mesh =>
                    Bowls.DrawBowlful(mesh, bowl ?? Palette.Poppy, Palette.Carrot.Mix(Palette.Straw, .4f), Pasta.DrawNoodles)),
                size: .52f));

    public static Toy Salad(Colour? bowl = null) => GetOrBuild(bowl, () => FromModel("Salad",
        Model.Create(mesh => Bowls.DrawBowlful(mesh, bowl ?? Palette.Milk, Palette.Leaf, Bowls.DrawSalad)), size: .56f));

    public static Toy Spaghetti() =>
        GetOrBuild(() => FromModel("Spaghetti", Model.Create(Pasta.DrawSpaghetti), size: .65f));

    public static Toy FishDish() =>
        GetOrBuild(() => FromModel("Fish dish", Model.Create(Meals.DrawFishDish), size: .62f));

    public static Toy Sushi() =>
        GetOrBuild(() => FromModel("Sushi", Model.Create(SushiBoard.Draw), size: .42f));

    // Pizza. Six slices cover the dough, which is 1.8 units wide.

    /// <summary>Returns a whole pizza.</summary>
    /// <param name="topping">Topping of the pizza, or null for a mixture of all toppings.</param>
    public static Toy Pizza(Topping? topping = null) =>
        GetOrBuild(topping, () => FromModel("Pizza", Model.Create(mesh => Pizzas.DrawPizza(mesh, topping)), size: .45f));

    /// <summary>Returns pizza dough on which toppings can be placed, optionally with sauce and cheese.</summary>
    public static Toy PizzaDough(bool sauce = false, bool cheese = false) =>
        GetOrBuild((sauce, cheese), () => FromModel("Pizza dough", Model.Create(mesh => Pizzas.DrawBase(mesh, sauce, cheese)), size: .45f)
            .WithSockets(CreateHoldSocket("Top", 0, height: .16f)));

    public static Toy PizzaSlice(Colour? salami = null, int bites = 0) => GetOrBuild((salami, bites),
        () => FromModel("Pizza slice", Pizzas.CreateSlice(salami ?? Palette.Poppy.Mix(Palette.Berry, .35f), bites), size: .45f));

    /// <summary>Returns a single piece of a pizza topping.</summary>
    public static Toy PizzaTopping(Topping topping = Topping.Salami) =>
        GetOrBuild(topping, () => FromModel(topping.ToString(), Model.Create(mesh => Pizzas.DrawTopping(mesh, topping)), size: .45f));

    // Cakes

    /// <summary>Returns a cake with the given number of layers and candles.</summary>
    public static Toy Cake(Colour? icing = null, Colour? trim = null, int layers = 2, int candles = 3) =>
        GetOrBuildStatic((icing, trim, layers, candles), "Cake",
            mesh => Cakes.DrawCake(mesh, layers, Cakes.Sponge, icing ?? Palette.Blossom, trim ?? Palette.Milk, candles));

    /// <summary>Returns a single layer of a cake. Further layers can be placed on top.</summary>
    public static Toy CakeLayer(Colour? sponge = null, float radius = .95f) =>
        GetOrBuild((sponge, radius), () => CreateStaticToy("Cake layer", mesh => Cakes.DrawLayer(mesh, radius, sponge ?? Cakes.Sponge))
            .WithSockets(CreateHoldSocket("Top", 0, Cakes.LayerHeight)));

    /// <summary>Returns icing for the top of a cake layer. It runs down the sides.</summary>
    public static Toy CakeIcing(Colour? colour = null, float radius = .95f) =>
        GetOrBuild((colour, radius), () => CreateStaticToy("Cake icing", mesh => Cakes.DrawIcing(mesh, radius, colour ?? Palette.Blossom))
            .WithSockets(CreateHoldSocket("Top", 0, Cakes.IcingHeight)));

    public static Toy Candle(Colour? colour = null) => GetOrBuild(colour,
        () => CreateStaticToy("Candle", mesh => Cakes.DrawCandle(mesh, colour ?? Palette.Sky)).WithLamps((new(0, .56f, -.09f), .28f)));

    public static Toy CakeSlice(Colour? icing = null, int bites = 0) => GetOrBuild((icing, bites),
        () => FromModel("Cake slice", Cakes.CreateSlice(Cakes.Sponge, icing ?? Palette.Blossom, Palette.Milk, bites), size: .36f));

    public static Toy Cupcake(Colour? icing = null, Colour? paper = null, int bites = 0) => GetOrBuild((icing, paper, bites),
        () => FromModel("Cupcake", Cakes.CreateCupcake(paper ?? Palette.Sky, icing ?? Palette.Blossom, bites), size: .25f));

    public static Toy Muffin(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Muffin", Cakes.CreateMuffin(Palette.Ocean.Mix(Palette.Night, .4f), bites), size: .27f));

    public static Toy Doughnut(Colour? icing = null, int bites = 0) =>
        GetOrBuild((icing, bites), () => FromModel("Doughnut", Cakes.CreateDoughnut(icing ?? Palette.Blossom, bites), size: .32f));

    public static Toy Biscuit(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Biscuit", Cakes.CreateBiscuit(Cakes.Chocolate, bites), size: .27f));

    /// <summary>Returns a biscuit with icing.</summary>
    /// <param name="shape">0 for a star, 1 for a heart, 2 for a flower.</param>
    public static Toy ShapedBiscuit(int shape = 0, Colour? icing = null) =>
        GetOrBuild((shape, icing), () => FromModel("Shaped biscuit",
            Model.Create(mesh => Cakes.DrawShapedBiscuit(mesh, icing ?? Palette.Sky, (BiscuitShape)shape)), size: .28f));

    public static Toy Gingerbread() =>
        GetOrBuild(() => FromModel("Gingerbread", Model.Create(Cakes.DrawGingerbread), size: .28f));

    public static Toy Pie(Colour? fruit = null) =>
        GetOrBuild(fruit, () => FromModel("Pie", Model.Create(mesh => Cakes.DrawPie(mesh, fruit ?? Palette.Poppy)), size: .75f));

    // Ice cream and sweets

    /// <summary>Returns an ice cream cone.</summary>
    /// <param name="scoops">Colours of the scoops, from the bottom up. If empty, the cone has two scoops.</param>
    public static Toy IceCream(params Colour[] scoops) =>
        GetOrBuildStatic(string.Join(' ', scoops), "Ice cream",
            mesh => IceCreams.DrawScoops(mesh, scoops.Length > 0 ? scoops : [Palette.Blossom, Palette.Milk]));

    /// <summary>Returns an ice cream cone that stands on its tip. Scoops can be placed on top.</summary>
    public static Toy Cone() =>
        GetOrBuild(() => CreateStaticToy("Cone", IceCreams.DrawCone).WithSockets(CreateHoldSocket("Top", 0, IceCreams.ScoopY)));

    public static Toy Scoop(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Scoop", mesh => IceCreams.DrawScoop(mesh, colour ?? Palette.Blossom))
            .WithSockets(CreateHoldSocket("Top", 0, IceCreams.ScoopSpacing)));

    public static Toy IceLolly(Colour? top = null, Colour? bottom = null, int bites = 0) => GetOrBuild((top, bottom, bites),
        () => FromModel("Ice lolly", IceCreams.CreateLolly(top ?? Palette.Carrot, bottom ?? Palette.Honey, bites), size: .28f));

    public static Toy Sundae(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => FromModel("Sundae", Model.Create(mesh =>
            IceCreams.DrawSundae(mesh, colour ?? Palette.Honey.Mix(Palette.Milk, .3f), secondColour ?? Palette.Lime)), size: .34f));

    public static Toy Lollipop(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => FromModel("Lollipop", Model.Create(mesh =>
            Sweets.DrawLollipop(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey)), size: .28f));

    public static Toy Sweet(Colour? paper = null) =>
        GetOrBuild(paper, () => FromModel("Sweet", Model.Create(mesh => Sweets.DrawSweet(mesh, paper ?? Palette.Plum)), size: .2f));

    public static Toy Chocolate(Colour? paper = null, int bites = 0) =>
        GetOrBuild((paper, bites), () => FromModel("Chocolate", Sweets.CreateChocolateBar(paper ?? Palette.Poppy, bites), size: .27f));

    public static Toy CandyFloss(Colour? colour = null) => GetOrBuild(colour,
        () => FromModel("Candy floss", Model.Create(mesh => Sweets.DrawCandyFloss(mesh, colour ?? Palette.Blossom)), size: .36f));

    public static Toy Popcorn(Colour? stripes = null) => GetOrBuild(stripes,
        () => FromModel("Popcorn", Model.Create(mesh => Sweets.DrawPopcorn(mesh, stripes ?? Palette.Poppy)), size: .36f));

    // Drinks

    /// <summary>Returns a glass of juice with a straw and a slice of fruit.</summary>
    public static Toy Juice(Colour? drink = null, Colour? slice = null) =>
        GetOrBuild((drink, slice), () =>
            CreateStaticToy(
                "Juice",
                mesh => Drinks.DrawDrink(mesh, drink ?? Palette.Carrot, slice ?? Palette.Carrot),
                CollisionShape.Capsule(radius: .3f, height: .8f, new(0, .4f, 0)))
                .WithPieces([new(Glass(), default)]));

    public static Toy Glass() => GetOrBuild(() => new()
    {
        Name = "Glass",
        Model = Model.Create(mesh => Crockery.DrawGlass(mesh)),
        Role = RenderRole.Transparent,
        Opacity = .35f,
    });

    public static Toy JuiceCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Juice carton", mesh => Drinks.DrawJuiceCarton(mesh, colour ?? Palette.Carrot));

    public static Toy MilkCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Milk carton", mesh => Drinks.DrawMilkCarton(mesh, colour ?? Palette.Ocean));

    public static Toy MilkBottle(Colour? cap = null) =>
        GetOrBuildStatic(cap, "Milk bottle", mesh => Drinks.DrawMilkBottle(mesh, cap ?? Palette.Poppy));

    public static Toy WaterBottle(Colour? colour = null, Colour? cap = null) =>
        GetOrBuildStatic((colour, cap), "Water bottle", mesh => Drinks.DrawBottle(mesh, colour ?? Palette.Lagoon, cap ?? Palette.Honey));

    public static Toy Milkshake(Colour? shake = null) =>
        GetOrBuildStatic(shake, "Milkshake", mesh => Drinks.DrawMilkshake(mesh, shake ?? Palette.Blossom));

    public static Toy BabyBottle(Colour? ring = null) =>
        GetOrBuildStatic(ring, "Baby bottle", mesh => Drinks.DrawBabyBottle(mesh, ring ?? Palette.Sky));

    // Picnic

    public static Toy PicnicBasket(Colour? cloth = null) =>
        GetOrBuild(cloth, () => Picnics.CreateBasket(cloth ?? Palette.Poppy));

    public static Toy PicnicBlanket(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Picnic blanket",
            mesh => Picnics.DrawBlanket(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Milk));

    public static Toy LunchBox(Colour? colour = null) =>
        GetOrBuild(colour, () => Picnics.CreateLunchBox(colour ?? Palette.Lagoon));

    public static Toy Flask(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Flask", mesh => Picnics.DrawFlask(mesh, colour ?? Palette.Poppy));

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
        GetOrBuild(() => CreateStaticToy("Bird food", FoodForPets.DrawSeedBall));
}
