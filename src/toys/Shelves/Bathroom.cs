namespace Toybox.Toys;

// Taps run and lids open when they are asked to "Open".
public partial class Toy
{
    /// <summary>With water and foam, or dry.</summary>
    public static Toy Bath(Colour? colour = null, bool full = true) => Once((nameof(Bath), colour, full), () =>
        Bathrooms.Bath(colour ?? Palette.Milk, full));

    public static Toy Shower(Colour? curtain = null, Colour? tray = null) =>
        Once((nameof(Shower), curtain, tray), () => Bathrooms.Shower(tray ?? Palette.Sky, curtain ?? Palette.Honey));

    public static Toy WashBasin(Colour? colour = null) => Once((nameof(WashBasin), colour), () => Bathrooms.Basin(colour ?? Palette.Milk));

    public static Toy Toilet(Colour? seat = null, Colour? colour = null) => Once((nameof(Toilet), seat, colour), () =>
        Bathrooms.Toilet(colour ?? Palette.Milk, seat ?? Palette.Sky));

    public static Toy Potty(Colour? colour = null) => Once((nameof(Potty), colour), () =>
        Still("Potty", b => Bathrooms.Potty(b, colour ?? Palette.Lime)).With(Seat(0, .68f)));

    /// <summary>The clothes whirl at "IsWorking".</summary>
    public static Toy WashingMachine(Colour? colour = null) => Once((nameof(WashingMachine), colour), () =>
        Bathrooms.WashingMachine(colour ?? Palette.Milk));

    /// <summary>A mirror for the wall, with room behind it.</summary>
    public static Toy BathroomCabinet(Colour? colour = null) => Once((nameof(BathroomCabinet), colour), () =>
        Bathrooms.Cabinet(colour ?? Palette.Lagoon));

    // To wash and to dry with

    public static Toy Soap(Colour? colour = null, Colour? dish = null) => Once((nameof(Soap), colour, dish), () =>
        Still("Soap", b => Washing.Soap(b, colour ?? Palette.Blossom, dish ?? Palette.Lagoon)));

    public static Toy SoapBottle(Colour? colour = null, Colour? pump = null) =>
        Once((nameof(SoapBottle), colour, pump), () => Still("Soap bottle", b =>
            Washing.PumpBottle(b, colour ?? Palette.Lime, pump ?? Palette.Milk)));

    public static Toy Shampoo(Colour? colour = null) => Once((nameof(Shampoo), colour), () =>
        Still("Shampoo", b => Washing.Tube(b, colour ?? Palette.Plum, Palette.Milk)));

    public static Toy Foam() => Once(nameof(Foam), () => Still("Foam", Washing.FoamHeap));

    public static Toy Sponge(Colour? colour = null) => Once((nameof(Sponge), colour), () =>
        Still("Sponge", b => Washing.Sponge(b, colour ?? Palette.Honey)));

    public static Toy RubberDuck(Colour? colour = null) => Once((nameof(RubberDuck), colour), () =>
        Still("Rubber duck", b => Washing.RubberDuck(b, colour ?? Palette.Honey)));

    public static Toy Towels(Colour? one = null, Colour? two = null, Colour? three = null) => Once((nameof(Towels), one, two, three), () =>
        Still("Towels", b => Washing.Towels(b, one ?? Palette.Lagoon, two ?? Palette.Carrot, three ?? Palette.Blossom)));

    /// <summary>Hangs over its rail, which is at the toy's place.</summary>
    public static Toy HungTowel(Colour? one = null, Colour? other = null) => Once((nameof(HungTowel), one, other), () =>
        Still("Hung towel", b => Washing.HungTowel(b, one ?? Palette.Poppy, other ?? Palette.Milk)));

    public static Toy BathMat(Colour? one = null, Colour? other = null) => Once((nameof(BathMat), one, other), () =>
        Still("Bath mat", b => Washing.BathMat(b, one ?? Palette.Lagoon, other ?? Palette.Milk)));

    public static Toy Toothbrush(Colour? colour = null) => Once((nameof(Toothbrush), colour), () =>
        Still("Toothbrush", b => Washing.Toothbrush(b, colour ?? Palette.Poppy)));

    public static Toy Toothpaste(Colour? colour = null) => Once((nameof(Toothpaste), colour), () =>
        Still("Toothpaste", b => Washing.Tube(b, colour ?? Palette.Lagoon, Palette.Poppy)));

    public static Toy ToothMug(Colour? colour = null) => Once((nameof(ToothMug), colour), () =>
        Still("Tooth mug", b => Washing.ToothMug(b, colour ?? Palette.Honey)));

    public static Toy Hairdryer(Colour? colour = null) => Once((nameof(Hairdryer), colour), () =>
        Still("Hairdryer", b => Washing.Hairdryer(b, colour ?? Palette.Blossom)).With(Grip(.08f, .4f)));

    public static Toy Comb(Colour? colour = null) => Once((nameof(Comb), colour), () =>
        Still("Comb", b => Washing.Comb(b, colour ?? Palette.Lime)));

    public static Toy Hairbrush(Colour? colour = null) => Once((nameof(Hairbrush), colour), () =>
        Still("Hairbrush", b => Washing.Hairbrush(b, colour ?? Palette.Plum)));

    public static Toy ToiletPaper() => Once(nameof(ToiletPaper), () => Still("Toilet paper", Washing.ToiletPaper));

    public static Toy LaundryBasket(Colour? colour = null) => Once((nameof(LaundryBasket), colour), () =>
        Still("Laundry basket", b => Washing.LaundryBasket(b, colour ?? Palette.Honey)));

    public static Toy BathroomScales(Colour? colour = null) => Once((nameof(BathroomScales), colour), () =>
        Still("Bathroom scales", b => Washing.BathroomScales(b, colour ?? Palette.Sky))
            .With(new Socket(SocketKind.Stand, new(0, .28f, -.1f), toViewer)));
}
