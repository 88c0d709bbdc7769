namespace Toybox.Toys;

// Factory methods for lorries, vans and buses.
public partial record Toy
{
    /// <summary>Returns a fire engine with a ladder that rotates, rises and extends. At the end of the ladder is a basket.</summary>
    public static Toy FireEngine(Colour? colour = null) =>
        GetOrBuild(colour, () => new FireEngine(colour ?? Palette.Poppy).Create());

    /// <summary>Returns a flatbed lorry with pegs for bricks on its bed.</summary>
    public static Toy Lorry(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => new FlatbedLorry(cab ?? Palette.Ocean, bed ?? Palette.Honey).Create());

    public static Toy RubbishLorry(Colour? body = null, Colour? cab = null) =>
        GetOrBuild((body, cab), () => new RubbishLorry(body ?? Palette.Leaf, cab ?? Palette.Carrot).Create());

    /// <summary>Returns a dump truck with a tipping bed.</summary>
    public static Toy Dumper(Colour? cab = null, Colour? bed = null) =>
        GetOrBuild((cab, bed), () => new Dumper(cab ?? Palette.Honey, bed ?? Palette.Carrot).Create());

    public static Toy Ambulance() => GetOrBuild(Vehicles.Ambulance.Create);

    public static Toy DeliveryVan(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new DeliveryVan(body ?? Palette.Plum, trim ?? Palette.Honey).Create());

    public static Toy IceCreamVan() =>
        GetOrBuild(() => new ShopVan("Ice-cream van", Palette.Sky, Palette.Blossom, ShopSigns.DrawIceCream).Create());

    public static Toy PizzaVan() =>
        GetOrBuild(() => new ShopVan("Pizza van", Palette.Leaf, Palette.Poppy, PizzaSign.DrawPizza).Create());

    public static Toy CakeVan() =>
        GetOrBuild(() => new ShopVan("Cake van", Palette.Blossom, Palette.Plum, CakeSign.DrawCake).Create());

    public static Toy HoneyVan() =>
        GetOrBuild(() => new ShopVan("Honey van", Palette.Honey, Palette.Carrot, ShopSigns.DrawHoneyPot).Create());

    /// <summary>Returns a camper van with a pop-up roof.</summary>
    public static Toy CamperVan(Colour? lower = null, Colour? upper = null) =>
        GetOrBuild((lower, upper), () => new CamperVan(lower ?? Palette.Lagoon, upper ?? Palette.Milk).Create());

    /// <summary>Returns a school bus with seats for a driver and four children.</summary>
    public static Toy SchoolBus(Colour? colour = null) =>
        GetOrBuild(colour, () => new SchoolBus(colour ?? Palette.Honey).Create());

    /// <summary>Returns an open-top double-decker bus with seats on both decks.</summary>
    public static Toy Bus(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => new DoubleDeckerBus(colour ?? Palette.Poppy, trim ?? Palette.Milk).Create());
}
