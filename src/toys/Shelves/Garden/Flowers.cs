namespace Toybox.Toys;

// Factory methods for flowers and flower pots. For other plants, see Plants.cs.
public partial record Toy
{
    public static Toy Daisy(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Daisy", mesh => DaisyModel.Draw(mesh, petals ?? Palette.Milk));

    public static Toy Rose(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Rose", mesh => RoseModel.Draw(mesh, petals ?? Palette.Poppy));

    public static Toy Daffodil() =>
        GetOrBuildStatic("Daffodil", DaffodilModel.Draw);

    public static Toy Lavender(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Lavender", mesh => LavenderModel.Draw(mesh, petals ?? Palette.Plum));

    public static Toy Bluebell(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Bluebell", mesh => BluebellModel.Draw(mesh, petals ?? Palette.Ocean));

    /// <summary>Returns a seedling.</summary>
    /// <param name="stage">Growth stage, from 0 (seed) to 3 (plant with a bud).</param>
    public static Toy Seedling(int stage = 2, Colour? bud = null) =>
        GetOrBuildStatic((stage, bud), "Seedling", mesh => SeedlingModel.Draw(mesh, stage, bud ?? Palette.Blossom));

    public static Toy SeedPacket(Colour? flower = null) =>
        GetOrBuildStatic(flower, "Seed packet", mesh => SeedPacketModel.Draw(mesh, flower ?? Palette.Poppy));

    public static Toy FlowerPot(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Flower pot", mesh => FlowerPotModel.Draw(mesh, colour ?? Palette.Carrot))
            .WithSockets(CreateHoldSocket("Soil", height: .75f)));
}
