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

    static readonly (string Name, Colour Colour)[] juices = [("Orange juice", Palette.Carrot), ("Berry juice", Palette.Berry)];

    /// <summary>Has the food moulded on other cores, which takes long. A fault comes to light when the café asks for that dish.</summary>
    public static void Preload()
    {
        foreach (var dish in dishes)
            foreach (int bites in Enumerable.Range(0, Bites)) Task.Run(() => dish.Look(bites));
    }

    /// <summary>They sleep, and are copied.</summary>
    public static List<BaseProp> CreateTemplates(FoodCounter_PSTP counter) =>
    [
        .. dishes.Select(dish => CreateTemplate<Dish>(counter, dish.Name, dish.Look(0), dish.Size, HoldPosition.RightHand, sceneObject =>
        {
            sceneObject.Add<Food>(food => (food.color1, food.color2) = (dish.Crumbs, dish.More)).numBitesRequiredToConsume = Bites;
            sceneObject.Add<BiteStages>(food => food.look = dish.Look);
        })),
        .. juices.Select(juice =>
        CreateTemplate<Juice_TSG>(counter, juice.Name, Toy.Juice(juice.Colour), 1.35f, HoldPosition.LeftHand, sceneObject =>
            sceneObject.Add<Drink>(drink => (drink.color1, drink.color2) = (juice.Colour, Palette.Milk)))),
    ];

    static BaseProp CreateTemplate<T>(FoodCounter_PSTP counter, string name, Toy look, float size, HoldPosition hand,
        Action<SceneObject> fill)
        where T : Dish, new()
    {
        var sceneObject = counter.Object.AddChild(name);
        sceneObject.IsActive = false;
        sceneObject.Add<SphereCollider>(ball => (ball.Centre, ball.Radius) = (new(0, .4f, 0), .7f));
        var seen = look.Instantiate(sceneObject.Transform);
        seen.Transform.LocalScale = new(size);
        seen.Add<StaysUpright>();
        fill(sceneObject);
        return sceneObject.Add<T>(dish =>
        {
            dish.counter = counter;
            dish.holdPosition = hand;
        });
    }
}
