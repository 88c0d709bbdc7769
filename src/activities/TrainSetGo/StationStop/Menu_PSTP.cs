using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>What the café sells: larger than life, for small fingers. Juice goes down by itself, food takes a tap for each bite.</summary>
static class Menu_PSTP
{
    const int Bites = 3;

    static readonly (string Name, Func<int, Toy> Look, float Size, Colour Crumbs, Colour More)[] dishes =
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
            foreach (int bites in Enumerable.Range(0, Bites)) Task.Run(() => dish.Look(bites));
    }

    /// <summary>They sleep, and are copied.</summary>
    public static List<BaseProp> Templates(FoodCounter_PSTP counter)
    {
        return [.. dishes.Select(dish => Food(dish.Name, dish.Look, dish.Size, dish.Crumbs, dish.More)),
            Juice("Orange juice", Palette.Carrot), Juice("Berry juice", Palette.Berry)];

        BaseProp Food(string name, Func<int, Toy> look, float size, Colour crumbs, Colour more)
        {
            var dish = Template<Dish>(name, look(0), size, HoldPosition.RightHand);
            dish.With<Food>(food => (food.color1, food.color2) = (crumbs, more)).numBitesRequiredToConsume = Bites;
            dish.With<Nibbled>(it => it.look = look);
            return dish;
        }

        BaseProp Juice(string name, Colour colour)
        {
            var dish = Template<Juice_TSG>(name, Toy.Juice(colour), 1.35f, HoldPosition.LeftHand);
            dish.With<Drink>(drink => (drink.color1, drink.color2) = (colour, Palette.Milk));
            return dish;
        }

        T Template<T>(string name, Toy look, float size, HoldPosition hand) where T : Dish, new()
        {
            var thing = counter.Object.Child(name);
            thing.IsActive = false;
            thing.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, .4f, 0), .7f));
            var seen = look.Make(thing.Transform);
            seen.Transform.LocalScale = new(size);
            seen.With<StaysUpright>();
            return thing.With<T>(dish =>
            {
                dish.counter = counter;
                dish.holdPosition = hand;
                dish.returnToOrigin = false;
                // It is carried in front of everybody.
                dish.draggingPlane = new(0, 0, -5);
            });
        }
    }
}
