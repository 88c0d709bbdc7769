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

    public static List<BaseProp> Templates(this StationGround ground) =>
    [
        .. dishes.Select(dish => ground.Food(dish.Name, dish.Bitten, dish.Size, dish.Crumbs, dish.More)),
        ground.Juice("Orange juice", Palette.Carrot),
        ground.Juice("Berry juice", Palette.Berry),
    ];

    static BaseProp Food(this StationGround ground, string name, Func<int, Toy> bitten, float size, Colour crumbs, Colour more)
    {
        var item = ground.Template<BaseProp>(name, HoldPosition.RightHand);
        item.With<Bitten>(look =>
        {
            look.food = item.With<Food>(food => (food.color1, food.color2, food.numBitesRequiredToConsume) = (crumbs, more, Bites));
            look.looks = [.. Enumerable.Range(0, Bites).Select(bites => ground.Show(item, bitten(bites), size))];
            foreach (var later in look.looks[1..]) later.IsActive = false;
        });
        return item;
    }

    static BaseProp Juice(this StationGround ground, string name, Colour colour)
    {
        var item = ground.Template<Juice_TSG>(name, HoldPosition.LeftHand);
        item.With<Drink>(drink => (drink.color1, drink.color2) = (colour, Palette.Milk));
        ground.Show(item, Toy.Juice(colour), 1.35f);
        return item;
    }

    static T Template<T>(this StationGround ground, string name, HoldPosition hand) where T : BaseProp, new()
    {
        var thing = ground.Object.Child(name);
        thing.IsActive = false;
        thing.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, .4f, 0), .7f));
        // It is carried in front of everybody.
        return thing.With<T>(item => (item.holdPosition, item.returnToOrigin, item.draggingPlane) = (hand, false, new(0, 0, -5)));
    }

    static SceneObject Show(this StationGround ground, BaseProp item, Toy toy, float size)
    {
        var look = ground.Add(toy, scale: size, name: "Look");
        look.Transform.Hang(item.Transform, keepWorld: false);
        look.With<StaysUpright>();
        return look;
    }
}
