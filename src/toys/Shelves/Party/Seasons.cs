namespace Toybox.Toys;

// Factory methods for seasonal decorations.
public partial record Toy
{
    public static Toy PaintedEgg(Colour? colour = null, Colour? bands = null) =>
        GetOrBuildStatic((colour, bands), "Painted egg",
            mesh => PaintedEggModel.Draw(mesh, colour ?? Palette.Plum, bands ?? Palette.Honey));

    public static Toy PumpkinLantern() =>
        GetOrBuild(() =>
            FromModel("Pumpkin lantern", PumpkinLanternModel.Create())
                .WithLamp(new(0, .6f, -1.3f), radius: 1.1f));

    public static Toy FestiveTree() =>
        GetOrBuild(() =>
            CreateStaticToy("Festive tree", FestiveTreeModel.Draw)
                .WithLamp(new(0, 2.2f, -1.6f), radius: 2));

    /// <summary>Returns a Christmas bauble. It hangs from its origin.</summary>
    public static Toy Bauble(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Bauble", mesh => BaubleModel.Draw(mesh, colour ?? Palette.Poppy));

    /// <summary>Returns a Christmas stocking. It hangs from its origin.</summary>
    public static Toy Stocking(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Stocking", mesh => StockingModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy CandyCane(Colour? stripe = null) =>
        GetOrBuildStatic(stripe, "Candy cane", mesh => CandyCaneModel.Draw(mesh, stripe ?? Palette.Poppy));

    public static Toy SnowGlobe(Colour? foot = null) =>
        GetOrBuild(foot, () =>
        {
            var collider = CollisionShape.Sphere(.65f, new(0, .68f, 0));
            var toy = CreateStaticToy("Snow globe", mesh => SnowGlobeModel.DrawBaseAndContents(mesh, foot ?? Palette.Ocean), collider);
            var globe = CreateTransparentToy(
                "Globe", Model.Create(SnowGlobeModel.DrawGlass), Palette.Sky.Mix(Palette.Milk, .6f), opacity: .28f);
            return toy.WithPieces([new(globe)]);
        });
}
