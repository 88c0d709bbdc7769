namespace Toybox.Examples.ToyShop;

/// <summary>Every toy that one call gives, on shelves by theme.</summary>
static class Shop
{
    const float Driving = 118, Standing = -14;

    public static void Open()
    {
        Page("Cars", Driving, 3, () => Toy.Car(), Toy.PoliceCar, Toy.Taxi, () => Toy.RacingCar(), () => Toy.FireEngine(), () => Toy.Lorry(),
            () => Toy.RubbishLorry(), () => Toy.Dumper(), () => Toy.Tractor());
        Page("Flyers", Driving, 2, () => Toy.Submarine(), () => Toy.Helicopter());
    }

    static void Page(string theme, float yaw, int columns, params Func<Toy>[] toys) =>
        Scenes.Register("Examples/ToyShop/" + theme, () => new ShopPage(yaw, columns, toys));
}
