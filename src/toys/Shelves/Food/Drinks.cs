namespace Toybox.Toys;

// Factory methods for drinks in glasses, cartons and bottles.
public partial record Toy
{
    /// <summary>Returns a glass of juice with a straw and a slice of fruit.</summary>
    public static Toy Juice(Colour? drink = null, Colour? slice = null) =>
        GetOrBuild((drink, slice), () =>
            CreateStaticToy(
                "Juice",
                mesh => DrinkModel.Draw(mesh, drink ?? Palette.Carrot, slice ?? Palette.Carrot),
                CollisionShape.Capsule(radius: .3f, height: .8f, new(0, .4f, 0)))
                .WithPieces([new(Glass(), default)]));

    public static Toy Glass() => GetOrBuild(() => new()
    {
        Name = "Glass",
        Model = Model.Create(mesh => CupModels.DrawGlass(mesh)),
        Role = RenderRole.Transparent,
        Opacity = .35f,
    });

    public static Toy JuiceCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Juice carton", mesh => CartonModels.DrawJuiceCarton(mesh, colour ?? Palette.Carrot));

    public static Toy MilkCarton(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Milk carton", mesh => CartonModels.DrawMilkCarton(mesh, colour ?? Palette.Ocean));

    public static Toy MilkBottle(Colour? cap = null) =>
        GetOrBuildStatic(cap, "Milk bottle", mesh => BottleModels.DrawMilkBottle(mesh, cap ?? Palette.Poppy));

    public static Toy WaterBottle(Colour? colour = null, Colour? cap = null) =>
        GetOrBuildStatic((colour, cap), "Water bottle",
            mesh => BottleModels.DrawBottle(mesh, colour ?? Palette.Lagoon, cap ?? Palette.Honey));

    public static Toy Milkshake(Colour? shake = null) =>
        GetOrBuildStatic(shake, "Milkshake", mesh => MilkshakeModel.Draw(mesh, shake ?? Palette.Blossom));

    public static Toy BabyBottle(Colour? ring = null) =>
        GetOrBuildStatic(ring, "Baby bottle", mesh => BabyBottleModel.Draw(mesh, ring ?? Palette.Sky));
}
