namespace Toybox.Toys;

// Food and drinks in the right size for the hands of figures. Some can be shown with up to three bites taken.
public partial class Toy
{
    // Fruit

    public static Toy Apple(Colour? skin = null, int bites = 0) => Once((nameof(Apple), skin, bites), () =>
        FromModel("Apple", Fruits.Apple(skin ?? Palette.Poppy, bites), .27f));

    public static Toy Pear(Colour? skin = null, int bites = 0) => Once((nameof(Pear), skin, bites), () =>
        FromModel("Pear", Fruits.Pear(skin ?? Palette.Lime, bites), .27f));

    public static Toy Banana(int bites = 0) => Once((nameof(Banana), bites), () => FromModel("Banana", Fruits.Banana(bites), .27f));

    public static Toy Orange() =>
        Once(nameof(Orange), () => FromModel("Orange", Model.Create(mesh => Fruits.Orange(mesh, Palette.Carrot)), .27f));

    public static Toy Lemon(Colour? skin = null) => Once((nameof(Lemon), skin), () =>
        FromModel("Lemon", Model.Create(mesh => Fruits.Lemon(mesh, skin ?? Palette.Honey)), .24f));

    /// <summary>Slice of an orange or lemon.</summary>
    public static Toy FruitSlice(Colour? skin = null) => Once((nameof(FruitSlice), skin), () =>
        FromModel("Fruit slice", Model.Create(mesh => Fruits.Slice(mesh, skin ?? Palette.Carrot)), .25f));

    public static Toy Strawberry(int bites = 0) => Once((nameof(Strawberry), bites), () =>
        FromModel("Strawberry", Fruits.Strawberry(bites), .2f));

    public static Toy Cherries() => Once(nameof(Cherries), () => FromModel("Cherries", Model.Create(Fruits.Cherries), .2f));

    public static Toy Grapes(Colour? colour = null) => Once((nameof(Grapes), colour), () =>
        FromModel("Grapes", Model.Create(mesh => Fruits.Grapes(mesh, colour ?? Palette.Plum)), .28f));

    public static Toy Watermelon() => Once(nameof(Watermelon), () => FromModel("Watermelon", Fruits.Watermelon(), .5f));

    public static Toy WatermelonSlice(int bites = 0) => Once((nameof(WatermelonSlice), bites), () =>
        FromModel("Watermelon slice", Fruits.WatermelonSlice(bites), .28f));

    public static Toy Pineapple() => Once(nameof(Pineapple), () => FromModel("Pineapple", Model.Create(Fruits.Pineapple), .36f));

    public static Toy Kiwi() => Once(nameof(Kiwi), () => FromModel("Kiwi", Model.Create(Fruits.Kiwi), .22f));

    public static Toy Coconut() => Once(nameof(Coconut), () => FromModel("Coconut", Model.Create(Fruits.Coconut), .32f));

    public static Toy Peach(int bites = 0) => Once((nameof(Peach), bites), () =>
        FromModel("Peach", Fruits.Peach(Palette.Carrot.Mix(Palette.Blossom, .5f), bites), .25f));

    public static Toy Plum(int bites = 0) => Once((nameof(Plum), bites), () => FromModel("Plum", Fruits.Peach(Palette.Plum, bites), .22f));

    public static Toy Raspberry(Colour? colour = null) => Once((nameof(Raspberry), colour), () =>
        FromModel("Raspberry", Model.Create(mesh => Fruits.Raspberry(mesh, colour ?? Palette.Berry.Mix(Palette.Poppy, .4f))), .15f));

    public static Toy Blueberry() => Once(nameof(Blueberry), () => FromModel("Blueberry", Model.Create(Fruits.Blueberry), .13f));

    // Vegetables

    public static Toy Carrot(int bites = 0) => Once((nameof(Carrot), bites), () => FromModel("Carrot", Vegetables.Carrot(bites), .28f));

    public static Toy Tomato() => Once(nameof(Tomato), () => FromModel("Tomato", Model.Create(Vegetables.Tomato), .24f));

    public static Toy Cucumber() => Once(nameof(Cucumber), () => FromModel("Cucumber", Model.Create(Vegetables.Cucumber), .28f));

    public static Toy Potato() => Once(nameof(Potato), () => FromModel("Potato", Model.Create(Vegetables.Potato), .24f));

    public static Toy Onion(Colour? skin = null) => Once((nameof(Onion), skin), () =>
        FromModel("Onion", Model.Create(mesh => Vegetables.Onion(mesh, skin ?? Palette.Carrot.Mix(Palette.Straw, .3f))), .24f));

    public static Toy Pepper(Colour? skin = null) => Once((nameof(Pepper), skin), () =>
        FromModel("Pepper", Model.Create(mesh => Vegetables.Pepper(mesh, skin ?? Palette.Honey)), .26f));

    public static Toy Broccoli() => Once(nameof(Broccoli), () => FromModel("Broccoli", Model.Create(Vegetables.Broccoli), .26f));

    public static Toy Corn() => Once(nameof(Corn), () => FromModel("Corn", Model.Create(Vegetables.Corn), .3f));

    public static Toy Peas() => Once(nameof(Peas), () => FromModel("Peas", Model.Create(Vegetables.Peas), .26f));

    public static Toy Aubergine() => Once(nameof(Aubergine), () => FromModel("Aubergine", Model.Create(Vegetables.Aubergine), .3f));

    public static Toy Radish(Colour? skin = null) => Once((nameof(Radish), skin), () =>
        FromModel("Radish", Model.Create(mesh => Vegetables.Radish(mesh, skin ?? Palette.Berry.Mix(Palette.Poppy, .4f))), .2f));

    public static Toy Lettuce() => Once(nameof(Lettuce), () => FromModel("Lettuce", Model.Create(Vegetables.Lettuce), .36f));

    public static Toy Leek() => Once(nameof(Leek), () => FromModel("Leek", Model.Create(Vegetables.Leek), .3f));

    public static Toy Chilli() => Once(nameof(Chilli), () => FromModel("Chilli", Model.Create(Vegetables.Chilli), .18f));

    // Bread

    public static Toy Bread() => Once(nameof(Bread), () => FromModel("Bread", Model.Create(Breads.Loaf), .42f));

    /// <summary>Slice of toast.</summary>
    /// <param name="spread">Colour of butter, jam or honey. Null for no spread.</param>
    public static Toy Toast(Colour? spread = null, int bites = 0) => Once((nameof(Toast), spread, bites), () =>
        FromModel("Toast", Breads.Toast(spread, bites), .36f));

    public static Toy Baguette(int bites = 0) => Once((nameof(Baguette), bites), () => FromModel("Baguette", Breads.Baguette(bites), .38f));

    public static Toy BreadRoll(int bites = 0) => Once((nameof(BreadRoll), bites), () => FromModel("Bread roll", Breads.Roll(bites), .3f));

    public static Toy Croissant(int bites = 0) =>
        Once((nameof(Croissant), bites), () => FromModel("Croissant", Breads.Croissant(bites), .32f));

    public static Toy Pretzel() => Once(nameof(Pretzel), () => FromModel("Pretzel", Model.Create(Breads.Pretzel), .32f));

    public static Toy Bagel(int bites = 0) => Once((nameof(Bagel), bites), () => FromModel("Bagel", Breads.Bagel(bites), .32f));

    // Breakfast

    public static Toy Egg(Colour? shell = null) => Once((nameof(Egg), shell), () =>
        FromModel("Egg", Model.Create(mesh => Meals.Egg(mesh, shell ?? Palette.Straw.Mix(Palette.Carrot, .25f))), .19f));

    public static Toy BoiledEgg(Colour? cup = null) => Once((nameof(BoiledEgg), cup), () =>
        FromModel("Boiled egg", Model.Create(mesh => Meals.BoiledEgg(mesh, cup ?? Palette.Ocean)), .25f));

    public static Toy FriedEgg() => Once(nameof(FriedEgg), () => FromModel("Fried egg", Model.Create(Meals.FriedEgg), .32f));

    public static Toy Cheese() => Once(nameof(Cheese), () => FromModel("Cheese", Meals.Cheese(), .36f));

    public static Toy Butter(Colour? dish = null) => Once((nameof(Butter), dish), () =>
        FromModel("Butter", Model.Create(mesh => Meals.Butter(mesh, dish ?? Palette.Sky)), .32f));

    public static Toy Pancakes(int count = 4, Colour? syrup = null) => Once((nameof(Pancakes), count, syrup), () =>
        FromModel("Pancakes", Model.Create(mesh => Meals.Pancakes(mesh, count, syrup ?? Palette.Carrot.Mix(Palette.Cocoa, .3f))), .5f));

    public static Toy Waffle(Colour? syrup = null) => Once((nameof(Waffle), syrup), () =>
        FromModel("Waffle", Model.Create(mesh => Meals.Waffle(mesh, syrup ?? Palette.Berry)), .42f));

    public static Toy Cereal(Colour? bowl = null) => Once((nameof(Cereal), bowl), () =>
        FromModel("Cereal", Model.Create(mesh => Meals.Bowlful(mesh, bowl ?? Palette.Ocean, Palette.Milk, Meals.Cereal)), .52f));

    // Lunch and dinner

    public static Toy Sandwich(int bites = 0) => Once((nameof(Sandwich), bites), () => FromModel("Sandwich", Meals.Sandwich(bites), .36f));

    public static Toy Burger(int bites = 0) => Once((nameof(Burger), bites), () => FromModel("Burger", Meals.Burger(bites), .4f));

    public static Toy HotDog(int bites = 0) => Once((nameof(HotDog), bites), () => FromModel("Hot dog", Meals.HotDog(bites), .36f));

    public static Toy Chips(Colour? carton = null) => Once((nameof(Chips), carton), () =>
        FromModel("Chips", Model.Create(mesh => Meals.Chips(mesh, carton ?? Palette.Poppy)), .36f));

    public static Toy Taco() => Once(nameof(Taco), () => FromModel("Taco", Model.Create(Meals.Taco), .36f));

    public static Toy ChickenLeg() => Once(nameof(ChickenLeg), () => FromModel("Chicken leg", Model.Create(Meals.ChickenLeg), .32f));

    public static Toy Sausage() => Once(nameof(Sausage), () => FromModel("Sausage", Model.Create(Meals.Sausage), .3f));

    public static Toy Soup(Colour? soup = null, Colour? bowl = null) => Once((nameof(Soup), soup, bowl), () =>
        FromModel("Soup", Model.Create(mesh => Meals.Bowlful(mesh, bowl ?? Palette.Honey, soup ?? Palette.Carrot, Meals.SoupGarden)),
            .52f));

    public static Toy Noodles(Colour? bowl = null) => Once((nameof(Noodles), bowl), () =>
        FromModel("Noodles",
            Model.Create(mesh => Meals.Bowlful(mesh, bowl ?? Palette.Poppy, Palette.Carrot.Mix(Palette.Straw, .4f), Meals.Noodles)), .52f));

    public static Toy Salad(Colour? bowl = null) => Once((nameof(Salad), bowl), () =>
        FromModel("Salad", Model.Create(mesh => Meals.Bowlful(mesh, bowl ?? Palette.Milk, Palette.Leaf, Meals.Salad)), .56f));

    public static Toy Spaghetti() => Once(nameof(Spaghetti), () => FromModel("Spaghetti", Model.Create(Meals.Spaghetti), .65f));

    public static Toy FishDish() => Once(nameof(FishDish), () => FromModel("Fish dish", Model.Create(Meals.FishDish), .62f));

    public static Toy Sushi() => Once(nameof(Sushi), () => FromModel("Sushi", Model.Create(Meals.Sushi), .42f));

    // Pizza. Six slices cover the dough, which is 1.8 units wide.

    /// <summary>Whole pizza.</summary>
    /// <param name="topping">Topping of the pizza, or null for a mixture of all toppings.</param>
    public static Toy Pizza(Topping? topping = null) => Once((nameof(Pizza), topping), () =>
        FromModel("Pizza", Model.Create(mesh => Pizzas.Whole(mesh, topping)), .45f));

    /// <summary>Pizza dough, optionally with sauce and cheese, on which toppings can be placed.</summary>
    public static Toy PizzaDough(bool sauce = false, bool cheese = false) => Once((nameof(PizzaDough), sauce, cheese), () =>
        FromModel("Pizza dough", Model.Create(mesh => Pizzas.Base(mesh, sauce, cheese)), .45f).With(HoldSocket("Top", 0, .16f)));

    public static Toy PizzaSlice(Colour? salami = null, int bites = 0) => Once((nameof(PizzaSlice), salami, bites), () =>
        FromModel("Pizza slice", Pizzas.Slice(salami ?? Palette.Poppy.Mix(Palette.Berry, .35f), bites), .45f));

    /// <summary>Single piece of a pizza topping.</summary>
    public static Toy PizzaTopping(Topping topping = Topping.Salami) => Once((nameof(PizzaTopping), topping), () =>
        FromModel(topping.ToString(), Model.Create(mesh => Pizzas.AddTopping(mesh, topping)), .45f));

    // Cakes

    /// <summary>Cake with a number of layers and candles.</summary>
    public static Toy Cake(Colour? icing = null, Colour? trim = null, int layers = 2, int candles = 3) =>
        Once((nameof(Cake), icing, trim, layers, candles), () =>
            StaticToy("Cake", mesh => Cakes.Cake(mesh, layers, Cakes.Sponge, icing ?? Palette.Blossom, trim ?? Palette.Milk, candles)));

    /// <summary>Single layer of a cake. Further layers can be placed on top.</summary>
    public static Toy CakeLayer(Colour? sponge = null, float radius = .95f) => Once((nameof(CakeLayer), sponge, radius), () =>
        StaticToy("Cake layer", mesh => Cakes.Layer(mesh, radius, sponge ?? Cakes.Sponge)).With(HoldSocket("Top", 0, Cakes.LayerHeight)));

    /// <summary>Icing for the top of a cake layer. It runs down the sides.</summary>
    public static Toy CakeIcing(Colour? colour = null, float radius = .95f) => Once((nameof(CakeIcing), colour, radius), () =>
        StaticToy("Cake icing", mesh => Cakes.Icing(mesh, radius, colour ?? Palette.Blossom))
            .With(HoldSocket("Top", 0, Cakes.IcingHeight)));

    public static Toy Candle(Colour? colour = null) => Once((nameof(Candle), colour), () =>
        StaticToy("Candle", mesh => Cakes.Candle(mesh, colour ?? Palette.Sky)).WithLamps((new(0, .56f, -.09f), .28f)));

    public static Toy CakeSlice(Colour? icing = null, int bites = 0) => Once((nameof(CakeSlice), icing, bites), () =>
        FromModel("Cake slice", Cakes.Slice(Cakes.Sponge, icing ?? Palette.Blossom, Palette.Milk, bites), .36f));

    public static Toy Cupcake(Colour? icing = null, Colour? paper = null, int bites = 0) =>
        Once((nameof(Cupcake), icing, paper, bites), () =>
            FromModel("Cupcake", Cakes.Cupcake(paper ?? Palette.Sky, icing ?? Palette.Blossom, bites), .25f));

    public static Toy Muffin(int bites = 0) => Once((nameof(Muffin), bites), () =>
        FromModel("Muffin", Cakes.Muffin(Palette.Ocean.Mix(Palette.Night, .4f), bites), .27f));

    public static Toy Doughnut(Colour? icing = null, int bites = 0) => Once((nameof(Doughnut), icing, bites), () =>
        FromModel("Doughnut", Cakes.Doughnut(icing ?? Palette.Blossom, bites), .32f));

    public static Toy Biscuit(int bites = 0) => Once((nameof(Biscuit), bites), () =>
        FromModel("Biscuit", Cakes.Biscuit(Cakes.Chocolate, bites), .27f));

    /// <summary>Biscuit with icing.</summary>
    /// <param name="shape">0 for a star, 1 for a heart, 2 for a flower.</param>
    public static Toy ShapedBiscuit(int shape = 0, Colour? icing = null) => Once((nameof(ShapedBiscuit), shape, icing), () =>
        FromModel("Shaped biscuit", Model.Create(mesh => Cakes.ShapedBiscuit(mesh, icing ?? Palette.Sky, shape)), .28f));

    public static Toy Gingerbread() => Once(nameof(Gingerbread), () => FromModel("Gingerbread", Model.Create(Cakes.Gingerbread), .28f));

    public static Toy Pie(Colour? fruit = null) => Once((nameof(Pie), fruit), () =>
        FromModel("Pie", Model.Create(mesh => Cakes.Pie(mesh, fruit ?? Palette.Poppy)), .75f));

    // Ice cream and sweets

    /// <summary>Ice cream cone.</summary>
    /// <param name="scoops">Colours of the scoops, from the bottom up. If empty, the cone has two scoops.</param>
    public static Toy IceCream(params Colour[] scoops) => Once((nameof(IceCream), string.Join(' ', scoops)), () =>
        StaticToy("Ice cream", mesh => Ices.Tower(mesh, scoops.Length > 0 ? scoops : [Palette.Blossom, Palette.Milk])));

    /// <summary>Ice cream cone that stands on its tip. Scoops can be placed on top.</summary>
    public static Toy Cone() => Once(nameof(Cone), () => StaticToy("Cone", Ices.Cone).With(HoldSocket("Top", 0, Ices.ConeHeight - .04f)));

    public static Toy Scoop(Colour? colour = null) => Once((nameof(Scoop), colour), () =>
        StaticToy("Scoop", mesh => Ices.Scoop(mesh, colour ?? Palette.Blossom)).With(HoldSocket("Top", 0, Ices.ScoopRadius * 1.42f)));

    public static Toy IceLolly(Colour? top = null, Colour? bottom = null, int bites = 0) =>
        Once((nameof(IceLolly), top, bottom, bites), () =>
            FromModel("Ice lolly", Ices.Lolly(top ?? Palette.Carrot, bottom ?? Palette.Honey, bites), .28f));

    public static Toy Sundae(Colour? colour = null, Colour? second = null) => Once((nameof(Sundae), colour, second), () =>
        FromModel("Sundae", Model.Create(mesh => Ices.Sundae(mesh, colour ?? Palette.Honey.Mix(Palette.Milk, .3f), second ?? Palette.Lime)),
            .34f));

    public static Toy Lollipop(Colour? colour = null, Colour? second = null) => Once((nameof(Lollipop), colour, second), () =>
        FromModel("Lollipop", Model.Create(mesh => Ices.Lollipop(mesh, colour ?? Palette.Poppy, second ?? Palette.Honey)), .28f));

    public static Toy Sweet(Colour? paper = null) => Once((nameof(Sweet), paper), () =>
        FromModel("Sweet", Model.Create(mesh => Ices.Sweet(mesh, paper ?? Palette.Plum)), .2f));

    public static Toy Chocolate(Colour? paper = null, int bites = 0) => Once((nameof(Chocolate), paper, bites), () =>
        FromModel("Chocolate", Ices.ChocolateBar(paper ?? Palette.Poppy, bites), .27f));

    public static Toy CandyFloss(Colour? colour = null) => Once((nameof(CandyFloss), colour), () =>
        FromModel("Candy floss", Model.Create(mesh => Ices.CandyFloss(mesh, colour ?? Palette.Blossom)), .36f));

    public static Toy Popcorn(Colour? stripes = null) => Once((nameof(Popcorn), stripes), () =>
        FromModel("Popcorn", Model.Create(mesh => Ices.Popcorn(mesh, stripes ?? Palette.Poppy)), .36f));

    // Drinks

    /// <summary>Glass of juice with a straw and a slice of fruit.</summary>
    public static Toy Juice(Colour? drink = null, Colour? slice = null) => Once((nameof(Juice), drink, slice), () =>
        StaticToy("Juice", mesh => Drinks.Filling(mesh, drink ?? Palette.Carrot, slice ?? Palette.Carrot),
            CollisionShape.Capsule(.3f, .8f, new(0, .4f, 0))).WithPieces([new(Glass(), default)]));

    public static Toy Glass() => Once(nameof(Glass), () =>
        new() { Name = "Glass", Model = Model.Create(mesh => Crockery.Glass(mesh)), Role = RenderRole.Transparent, Opacity = .35f });

    public static Toy JuiceCarton(Colour? colour = null) => Once((nameof(JuiceCarton), colour), () =>
        StaticToy("Juice carton", mesh =>
            Drinks.Carton(mesh, colour ?? Palette.Carrot, p => p.In(colour ?? Palette.Carrot)
                .AddSphere(default, new Vector3(.13f, .13f, .03f), 5), gable: false)));

    public static Toy MilkCarton(Colour? colour = null) => Once((nameof(MilkCarton), colour), () =>
        StaticToy("Milk carton", mesh =>
            Drinks.Carton(mesh, colour ?? Palette.Ocean, p => p.In(colour ?? Palette.Ocean).Extrude(Symbols.Drop(p, .09f), .04f, .015f),
                gable: true)));

    public static Toy MilkBottle(Colour? cap = null) => Once((nameof(MilkBottle), cap), () =>
        StaticToy("Milk bottle", mesh => Drinks.MilkBottle(mesh, cap ?? Palette.Poppy)));

    public static Toy WaterBottle(Colour? colour = null, Colour? cap = null) => Once((nameof(WaterBottle), colour, cap), () =>
        StaticToy("Water bottle", mesh => Drinks.Bottle(mesh, colour ?? Palette.Lagoon, cap ?? Palette.Honey)));

    public static Toy Milkshake(Colour? shake = null) => Once((nameof(Milkshake), shake), () =>
        StaticToy("Milkshake", mesh => Drinks.Milkshake(mesh, shake ?? Palette.Blossom)));

    public static Toy BabyBottle(Colour? ring = null) => Once((nameof(BabyBottle), ring), () =>
        StaticToy("Baby bottle", mesh => Drinks.BabyBottle(mesh, ring ?? Palette.Sky)));

    // Picnic

    public static Toy PicnicBasket(Colour? cloth = null) => Once((nameof(PicnicBasket), cloth), () =>
        Picnics.Basket(cloth ?? Palette.Poppy));

    public static Toy PicnicBlanket(Colour? colour = null, Colour? other = null) => Once((nameof(PicnicBlanket), colour, other), () =>
        StaticToy("Picnic blanket", mesh => Picnics.Blanket(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)));

    public static Toy LunchBox(Colour? colour = null) => Once((nameof(LunchBox), colour), () => Picnics.LunchBox(colour ?? Palette.Lagoon));

    public static Toy Flask(Colour? colour = null) => Once((nameof(Flask), colour), () =>
        StaticToy("Flask", mesh => Picnics.Flask(mesh, colour ?? Palette.Poppy)));

    // For pets

    public static Toy PetFood(Colour? bowl = null) => Once((nameof(PetFood), bowl), () =>
        StaticToy("Pet food", mesh => Picnics.PetBowl(mesh, bowl ?? Palette.Poppy, Palette.Carrot)));

    public static Toy PetWater(Colour? bowl = null) => Once((nameof(PetWater), bowl), () =>
        StaticToy("Pet water", mesh => Picnics.PetBowl(mesh, bowl ?? Palette.Ocean, Palette.Sky)));

    public static Toy Bone(Colour? colour = null) => Once((nameof(Bone), colour), () =>
        FromModel("Bone", Model.Create(mesh => { using (mesh.At(0, .48f, 0)) Picnics.Bone(mesh, colour ?? Palette.Milk); }), .36f));

    public static Toy BirdFood() => Once(nameof(BirdFood), () => StaticToy("Bird food", Picnics.SeedBall));
}
