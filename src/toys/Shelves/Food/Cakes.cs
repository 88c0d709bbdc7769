namespace Toybox.Toys;

// Factory methods for cakes, parts of cakes, and biscuits. Most of them can be shown with up to three bites taken out.
public partial record Toy
{
    /// <summary>Returns a cake with the given number of layers and candles.</summary>
    public static Toy Cake(Colour? icing = null, Colour? trim = null, int layers = 2, int candles = 3) =>
        GetOrBuildStatic((icing, trim, layers, candles), "Cake",
            mesh => BirthdayCakeModel.Draw(mesh, layers, FoodColours.SpongeCake, icing ?? Palette.Blossom, trim ?? Palette.Milk, candles));

    /// <summary>Returns a single layer of a cake. Further layers can be placed on top.</summary>
    public static Toy CakeLayer(Colour? sponge = null, float radius = .95f) =>
        GetOrBuild((sponge, radius), () =>
            CreateStaticToy("Cake layer", mesh => CakeLayers.DrawLayer(mesh, radius, sponge ?? FoodColours.SpongeCake))
                .WithSockets(CreateHoldSocket("Top", CakeLayers.LayerHeight)));

    /// <summary>Returns icing for the top of a cake layer, running down its sides.</summary>
    public static Toy CakeIcing(Colour? colour = null, float radius = .95f) =>
        GetOrBuild((colour, radius), () =>
            CreateStaticToy("Cake icing", mesh => CakeLayers.DrawIcing(mesh, radius, colour ?? Palette.Blossom))
                .WithSockets(CreateHoldSocket("Top", CakeLayers.IcingHeight)));

    public static Toy Candle(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Candle", mesh => CandleModel.Draw(mesh, colour ?? Palette.Sky))
                .WithLamp(new(0, .56f, -.09f), radius: .28f));

    public static Toy CakeSlice(Colour? icing = null, int bites = 0) =>
        GetOrBuild((icing, bites), () =>
            FromModel(
                "Cake slice",
                CakeSliceModel.Create(FoodColours.SpongeCake, icing ?? Palette.Blossom, Palette.Milk, bites),
                size: .36f));

    public static Toy Cupcake(Colour? icing = null, Colour? paper = null, int bites = 0) =>
        GetOrBuild((icing, paper, bites), () =>
            FromModel("Cupcake", CupcakeModel.Create(paper ?? Palette.Sky, icing ?? Palette.Blossom, bites), size: .25f));

    public static Toy Muffin(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Muffin", MuffinModel.Create(Palette.Ocean.Mix(Palette.Night, .4f), bites), size: .27f));

    public static Toy Doughnut(Colour? icing = null, int bites = 0) =>
        GetOrBuild((icing, bites), () => FromModel("Doughnut", DoughnutModel.Create(icing ?? Palette.Blossom, bites), size: .32f));

    public static Toy Biscuit(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Biscuit", BiscuitModel.Create(FoodColours.Chocolate, bites), size: .27f));

    /// <summary>Returns a biscuit with icing.</summary>
    public static Toy ShapedBiscuit(BiscuitShape shape = BiscuitShape.Star, Colour? icing = null) =>
        GetOrBuildStatic((shape, icing), "Shaped biscuit",
            mesh => ShapedBiscuitModel.Draw(mesh, icing ?? Palette.Sky, shape), size: .28f);

    public static Toy Gingerbread() =>
        GetOrBuildStatic("Gingerbread", GingerbreadModel.Draw, size: .28f);

    public static Toy Pie(Colour? fruit = null) =>
        GetOrBuildStatic(fruit, "Pie", mesh => PieModel.Draw(mesh, fruit ?? Palette.Poppy), size: .75f);
}
