namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of food and drink models.</summary>
static class FoodShelves
{
    public static void Register()
    {
        ShelfPage.Register("Fruit", columns: 6, () =>
        [
            Toy.Apple(), Toy.Apple(Palette.Lime, bites: 1), Toy.Apple(bites: 3), Toy.Pear(), Toy.Banana(), Toy.Banana(bites: 1),
            Toy.Orange(), Toy.Lemon(), Toy.FruitSlice(), Toy.Strawberry(), Toy.Strawberry(bites: 1), Toy.Cherries(),
            Toy.Grapes(), Toy.Watermelon(), Toy.WatermelonSlice(), Toy.WatermelonSlice(bites: 2), Toy.Pineapple(), Toy.Kiwi(),
            Toy.Coconut(), Toy.Peach(), Toy.Peach(bites: 1), Toy.Plum(), Toy.Raspberry(), Toy.Blueberry(),
        ]);
        ShelfPage.Register("Vegetables and bread", columns: 6, () =>
        [
            Toy.Carrot(), Toy.Carrot(bites: 2), Toy.Tomato(), Toy.Cucumber(), Toy.Potato(), Toy.Onion(),
            Toy.Pepper(), Toy.Broccoli(), Toy.Corn(), Toy.Peas(), Toy.Aubergine(), Toy.Radish(),
            Toy.Lettuce(), Toy.Leek(), Toy.Chilli(), Toy.Bread(), Toy.Toast(), Toy.Toast(Palette.Poppy, bites: 2),
            Toy.Baguette(), Toy.BreadRoll(), Toy.BreadRoll(bites: 1), Toy.Croissant(), Toy.Pretzel(), Toy.Bagel(),
        ]);
        ShelfPage.Register("Meals", columns: 6, () =>
        [
            Toy.Egg(), Toy.BoiledEgg(), Toy.FriedEgg(), Toy.Cheese(), Toy.Butter(), Toy.Pancakes(),
            Toy.Waffle(), Toy.Cereal(), Toy.Sandwich(), Toy.Sandwich(bites: 2), Toy.Burger(), Toy.Burger(bites: 1),
            Toy.HotDog(), Toy.HotDog(bites: 2), Toy.Chips(), Toy.Taco(), Toy.ChickenLeg(), Toy.Sausage(),
            Toy.Soup(), Toy.Noodles(), Toy.Salad(), Toy.Spaghetti(), Toy.FishDish(), Toy.Sushi(),
        ]);
        ShelfPage.Register("Pizza and cake", columns: 6, () =>
        [
            Toy.Pizza(), Toy.Pizza(Topping.Mushroom), Toy.PizzaDough(), Toy.PizzaDough(sauce: true), Toy.PizzaSlice(),
            Toy.PizzaSlice(bites: 1),
            Toy.Cake(), Toy.Cake(Palette.Cocoa, Palette.Honey, layers: 3, candles: 1), Toy.CakeLayer(), Toy.CakeIcing(), Toy.Candle(),
            Toy.CakeSlice(),
            Toy.CakeSlice(bites: 2), Toy.Cupcake(), Toy.Cupcake(Palette.Honey, Palette.Poppy, bites: 1), Toy.Muffin(), Toy.Doughnut(),
            Toy.Doughnut(Palette.Sky, bites: 2),
            Toy.Biscuit(), Toy.Biscuit(bites: 1), Toy.ShapedBiscuit(), Toy.ShapedBiscuit(BiscuitShape.Heart, Palette.Blossom),
            Toy.Gingerbread(),
            Toy.Pie(),
        ]);
        ShelfPage.Register("Toppings", columns: 4,
            static () => [.. Enum.GetValues<Topping>().Select(static topping => Toy.PizzaTopping(topping))]);
        ShelfPage.Register("Sweets and drinks", columns: 7, () =>
        [
            Toy.IceCream(), Toy.IceCream(Palette.Lime, Palette.Honey, Palette.Poppy), Toy.Cone(), Toy.Scoop(), Toy.IceLolly(),
            Toy.IceLolly(Palette.Berry, Palette.Lime, bites: 2), Toy.Sundae(),
            Toy.Lollipop(), Toy.Sweet(), Toy.Chocolate(), Toy.Chocolate(bites: 2), Toy.CandyFloss(), Toy.Popcorn(), Toy.Juice(),
            Toy.Juice(Palette.Lime, Palette.Honey), Toy.JuiceCarton(), Toy.MilkCarton(), Toy.MilkBottle(), Toy.WaterBottle(),
            Toy.Milkshake(), Toy.BabyBottle(),
            Toy.PicnicBasket(), Toy.PicnicBlanket(), Toy.LunchBox(), Toy.Flask(), Toy.PetFood(), Toy.Bone(), Toy.BirdFood(),
        ]);
    }
}
