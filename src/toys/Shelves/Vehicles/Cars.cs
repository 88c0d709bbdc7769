namespace Toybox.Toys;

// Factory methods for cars.
public partial record Toy
{
    public static Toy Car(Colour? body = null, Colour? roof = null) =>
        GetOrBuild((body, roof), () => new Car("Car", body ?? Palette.Sky, roof ?? Palette.Milk, Palette.Honey).Create());

    public static Toy PoliceCar() => GetOrBuild(Vehicles.PoliceCar.Create);

    public static Toy Taxi() => GetOrBuild(Vehicles.Taxi.Create);

    public static Toy RacingCar(Colour? body = null, Colour? stripe = null) =>
        GetOrBuild((body, stripe), () => new RacingCar(body ?? Palette.Poppy, stripe ?? Palette.Honey).Create());
}
