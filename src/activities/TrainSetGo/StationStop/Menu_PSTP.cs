using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>What the café sells: larger than life, for small fingers. Juice goes down by itself, food takes a tap for each bite.</summary>
static class Menu_PSTP
{
    const int Bites = 3;

    static readonly (string Name, Func<int, Toy> Bitten, float Size, Colour Crumbs, Colour More)[] dishes =
    [
        ("Burger", Toy.Burger, 1.45f, Palette.Carrot, Palette.Cocoa),
        ("Cupcake", static bites => Toy.Cupcake(bites: bites), 1.9f, Palette.Blossom, Palette.Straw),
        ("Melon", Toy.WatermelonSlice, 1.6f, Palette.Poppy, Palette.Leaf),
        ("Apple", static bites => Toy.Apple(bites: bites), 1.7f, Palette.Poppy, Palette.Milk),
    ];

    /// <summary>Has the food moulded on other cores, which takes long. A fault comes to light when the café asks for that dish.</summary>
    public static void Prepare()
    {
        foreach (var dish in dishes)
            foreach (int bites in Enumerable.Range(0, Bites)) Task.Run(() => dish.Bitten(bites));
    }

    public static List<BaseProp> Templates(FoodCounter_PSTP counter)
    {
        return [.. dishes.Select(Food), Juice("Orange juice", Palette.Carrot), Juice("Berry juice", Palette.Berry)];

        BaseProp Food((string Name, Func<int, Toy> Bitten, float Size, Colour Crumbs, Colour More) dish)
        {
            var item = Template<Dish>(dish.Name, HoldPosition.RightHand);
            var food = item.With<Food>(food => (food.color1, food.color2) = (dish.Crumbs, dish.More));
            food.numBitesRequiredToConsume = Bites;
            item.With<Bitten>(look =>
            {
                look.food = food;
                look.looks = [.. Enumerable.Range(0, Bites).Select(bites => Show(item, dish.Bitten(bites), dish.Size))];
                foreach (var later in look.looks[1..]) later.IsActive = false;
            });
            return item;
        }

        BaseProp Juice(string name, Colour colour)
        {
            var item = Template<Juice_TSG>(name, HoldPosition.LeftHand);
            item.With<Drink>(drink => (drink.color1, drink.color2) = (colour, Palette.Milk));
            Show(item, Toy.Juice(colour), 1.35f);
            return item;
        }

        T Template<T>(string name, HoldPosition hand) where T : Dish, new()
        {
            var thing = counter.Object.Child(name);
            thing.IsActive = false;
            thing.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, .4f, 0), .7f));
            return thing.With<T>(item =>
            {
                item.counter = counter;
                item.holdPosition = hand;
                item.returnToOrigin = false;
                // It is carried in front of everybody.
                item.draggingPlane = new(0, 0, -5);
            });
        }

        static SceneObject Show(Dish item, Toy toy, float size)
        {
            var look = toy.Make(item.Transform);
            look.Transform.LocalScale = new(size);
            look.With<StaysUpright>();
            return look;
        }
    }
}
