namespace Toybox.Toys;

// Factory methods for bathroom toys. Their taps run and their lids open while the animator parameter "IsOpen" is set, or once with the
// trigger "Open".
public partial record Toy
{
    /// <summary>Returns a bath with water and foam, or an empty bath if <paramref name="isFull"/> is false.</summary>
    public static Toy Bath(Colour? colour = null, bool isFull = true) =>
        GetOrBuild((colour, isFull), () => BathModel.Create(colour ?? Palette.Milk, isFull));

    public static Toy Shower(Colour? curtain = null, Colour? tray = null) =>
        GetOrBuild((curtain, tray), () => ShowerModel.Create(tray ?? Palette.Sky, curtain ?? Palette.Honey));

    public static Toy WashBasin(Colour? colour = null) =>
        GetOrBuild(colour, () => WashBasinModel.Create(colour ?? Palette.Milk));

    public static Toy Toilet(Colour? seat = null, Colour? colour = null) =>
        GetOrBuild((seat, colour), () => ToiletModel.Create(colour ?? Palette.Milk, seat ?? Palette.Sky));

    public static Toy Potty(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Potty", mesh => PottyModel.Draw(mesh, colour ?? Palette.Lime))
                .WithSockets(CreateSeatSocket(height: .68f)));

    /// <summary>Returns a washing machine whose clothes tumble while the animator parameter "IsWorking" is set.</summary>
    public static Toy WashingMachine(Colour? colour = null) =>
        GetOrBuild(colour, () => WashingMachineModel.Create(colour ?? Palette.Milk));

    /// <summary>Returns a wall cabinet with a mirror on its door.</summary>
    public static Toy BathroomCabinet(Colour? colour = null) =>
        GetOrBuild(colour, () => BathroomCabinetModel.Create(colour ?? Palette.Lagoon));

    // Factory methods for soap, towels and other accessories for washing.

    public static Toy Soap(Colour? colour = null, Colour? dish = null) =>
        GetOrBuildStatic((colour, dish), "Soap", mesh => SoapModels.DrawSoap(mesh, colour ?? Palette.Blossom, dish ?? Palette.Lagoon));

    public static Toy SoapBottle(Colour? colour = null, Colour? pump = null) =>
        GetOrBuildStatic((colour, pump), "Soap bottle",
            mesh => PumpBottleModel.Draw(mesh, colour ?? Palette.Lime, pump ?? Palette.Milk));

    public static Toy Shampoo(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shampoo", mesh => TubeModel.Draw(mesh, colour ?? Palette.Plum, Palette.Milk));

    public static Toy Foam() =>
        GetOrBuildStatic("Foam", SoapModels.DrawFoamHeap);

    public static Toy Sponge(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Sponge", mesh => SpongeModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy RubberDuck(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Rubber duck", mesh => RubberDuckModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy Towels(Colour? left = null, Colour? right = null, Colour? top = null) =>
        GetOrBuildStatic((left, right, top), "Towels",
            mesh => TowelModels.DrawTowels(mesh, left ?? Palette.Lagoon, right ?? Palette.Carrot, top ?? Palette.Blossom));

    /// <summary>Returns a towel hanging over a rail. Its origin is on the rail.</summary>
    public static Toy HungTowel(Colour? colour = null, Colour? stripe = null) =>
        GetOrBuildStatic((colour, stripe), "Hung towel",
            mesh => TowelModels.DrawHungTowel(mesh, colour ?? Palette.Poppy, stripe ?? Palette.Milk));

    public static Toy BathMat(Colour? colour = null, Colour? footprints = null) =>
        GetOrBuildStatic((colour, footprints), "Bath mat",
            mesh => BathMatModel.Draw(mesh, colour ?? Palette.Lagoon, footprints ?? Palette.Milk));

    public static Toy Toothbrush(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Toothbrush", mesh => ToothbrushModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Toothpaste(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Toothpaste", mesh => TubeModel.Draw(mesh, colour ?? Palette.Lagoon, Palette.Poppy));

    public static Toy ToothMug(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tooth mug", mesh => ToothbrushModel.DrawMugWithBrushes(mesh, colour ?? Palette.Honey));

    public static Toy Hairdryer(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Hairdryer", mesh => HairdryerModel.Draw(mesh, colour ?? Palette.Blossom))
                .WithSockets(CreateGripSocket(height: .4f, x: .08f)));

    public static Toy Comb(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Comb", mesh => CombAndBrushModels.DrawComb(mesh, colour ?? Palette.Lime));

    public static Toy Hairbrush(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Hairbrush", mesh => CombAndBrushModels.DrawHairbrush(mesh, colour ?? Palette.Plum));

    public static Toy ToiletPaper() =>
        GetOrBuildStatic("Toilet paper", ToiletPaperModel.Draw);

    public static Toy LaundryBasket(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Laundry basket", mesh => LaundryBasketModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy BathroomScales(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Bathroom scales", mesh => BathroomScalesModel.Draw(mesh, colour ?? Palette.Sky))
                .WithSockets(CreateStandSocket(height: .28f, z: -.1f)));
}
