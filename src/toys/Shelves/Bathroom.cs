namespace Toybox.Toys;

// Bathroom. Taps run and lids open with the animator parameter "IsOpen", or once with the trigger "Open".
public partial class Toy
{
    /// <summary>Bath with water and foam, or an empty bath if <paramref name="full"/> is false.</summary>
    public static Toy Bath(Colour? colour = null, bool full = true) => Once((nameof(Bath), colour, full), () =>
        Bathrooms.Bath(colour ?? Palette.Milk, full));

    public static Toy Shower(Colour? curtain = null, Colour? tray = null) =>
        Once((nameof(Shower), curtain, tray), () => Bathrooms.Shower(tray ?? Palette.Sky, curtain ?? Palette.Honey));

    public static Toy WashBasin(Colour? colour = null) => Once((nameof(WashBasin), colour), () => Bathrooms.Basin(colour ?? Palette.Milk));

    public static Toy Toilet(Colour? seat = null, Colour? colour = null) => Once((nameof(Toilet), seat, colour), () =>
        Bathrooms.Toilet(colour ?? Palette.Milk, seat ?? Palette.Sky));

    public static Toy Potty(Colour? colour = null) => Once((nameof(Potty), colour), () =>
        StaticToy("Potty", mesh => Bathrooms.Potty(mesh, colour ?? Palette.Lime)).With(Seat(0, .68f)));

    /// <summary>Washing machine whose clothes spin while the animator parameter "IsWorking" is set.</summary>
    public static Toy WashingMachine(Colour? colour = null) => Once((nameof(WashingMachine), colour), () =>
        Bathrooms.WashingMachine(colour ?? Palette.Milk));

    /// <summary>Wall cabinet with a mirror on its door.</summary>
    public static Toy BathroomCabinet(Colour? colour = null) => Once((nameof(BathroomCabinet), colour), () =>
        Bathrooms.Cabinet(colour ?? Palette.Lagoon));

    // Washing and drying

    public static Toy Soap(Colour? colour = null, Colour? dish = null) => Once((nameof(Soap), colour, dish), () =>
        StaticToy("Soap", mesh => Washing.Soap(mesh, colour ?? Palette.Blossom, dish ?? Palette.Lagoon)));

    public static Toy SoapBottle(Colour? colour = null, Colour? pump = null) => Once((nameof(SoapBottle), colour, pump), () =>
        StaticToy("Soap bottle", mesh => Washing.PumpBottle(mesh, colour ?? Palette.Lime, pump ?? Palette.Milk)));

    public static Toy Shampoo(Colour? colour = null) => Once((nameof(Shampoo), colour), () =>
        StaticToy("Shampoo", mesh => Washing.Tube(mesh, colour ?? Palette.Plum, Palette.Milk)));

    public static Toy Foam() => Once(nameof(Foam), () => StaticToy("Foam", Washing.FoamHeap));

    public static Toy Sponge(Colour? colour = null) => Once((nameof(Sponge), colour), () =>
        StaticToy("Sponge", mesh => Washing.Sponge(mesh, colour ?? Palette.Honey)));

    public static Toy RubberDuck(Colour? colour = null) => Once((nameof(RubberDuck), colour), () =>
        StaticToy("Rubber duck", mesh => Washing.RubberDuck(mesh, colour ?? Palette.Honey)));

    public static Toy Towels(Colour? colour = null, Colour? second = null, Colour? third = null) =>
        Once((nameof(Towels), colour, second, third), () =>
            StaticToy("Towels", mesh =>
                Washing.Towels(mesh, colour ?? Palette.Lagoon, second ?? Palette.Carrot, third ?? Palette.Blossom)));

    /// <summary>Towel that hangs over a rail. Its origin is on the rail.</summary>
    public static Toy HungTowel(Colour? colour = null, Colour? other = null) => Once((nameof(HungTowel), colour, other), () =>
        StaticToy("Hung towel", mesh => Washing.HungTowel(mesh, colour ?? Palette.Poppy, other ?? Palette.Milk)));

    public static Toy BathMat(Colour? colour = null, Colour? other = null) => Once((nameof(BathMat), colour, other), () =>
        StaticToy("Bath mat", mesh => Washing.BathMat(mesh, colour ?? Palette.Lagoon, other ?? Palette.Milk)));

    public static Toy Toothbrush(Colour? colour = null) => Once((nameof(Toothbrush), colour), () =>
        StaticToy("Toothbrush", mesh => Washing.Toothbrush(mesh, colour ?? Palette.Poppy)));

    public static Toy Toothpaste(Colour? colour = null) => Once((nameof(Toothpaste), colour), () =>
        StaticToy("Toothpaste", mesh => Washing.Tube(mesh, colour ?? Palette.Lagoon, Palette.Poppy)));

    public static Toy ToothMug(Colour? colour = null) => Once((nameof(ToothMug), colour), () =>
        StaticToy("Tooth mug", mesh => Washing.ToothMug(mesh, colour ?? Palette.Honey)));

    public static Toy Hairdryer(Colour? colour = null) => Once((nameof(Hairdryer), colour), () =>
        StaticToy("Hairdryer", mesh => Washing.Hairdryer(mesh, colour ?? Palette.Blossom)).With(GripSocket(.08f, .4f)));

    public static Toy Comb(Colour? colour = null) => Once((nameof(Comb), colour), () =>
        StaticToy("Comb", mesh => Washing.Comb(mesh, colour ?? Palette.Lime)));

    public static Toy Hairbrush(Colour? colour = null) => Once((nameof(Hairbrush), colour), () =>
        StaticToy("Hairbrush", mesh => Washing.Hairbrush(mesh, colour ?? Palette.Plum)));

    public static Toy ToiletPaper() => Once(nameof(ToiletPaper), () => StaticToy("Toilet paper", Washing.ToiletPaper));

    public static Toy LaundryBasket(Colour? colour = null) => Once((nameof(LaundryBasket), colour), () =>
        StaticToy("Laundry basket", mesh => Washing.LaundryBasket(mesh, colour ?? Palette.Honey)));

    public static Toy BathroomScales(Colour? colour = null) => Once((nameof(BathroomScales), colour), () =>
        StaticToy("Bathroom scales", mesh => Washing.BathroomScales(mesh, colour ?? Palette.Sky))
            .With(new Socket(SocketKind.Stand, new(0, .28f, -.1f), facingViewer)));
}
