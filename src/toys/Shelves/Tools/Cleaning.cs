namespace Toybox.Toys;

// Factory methods for cleaning tools.
public partial record Toy
{
    public static Toy Broom(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Broom", mesh => BroomModel.Draw(mesh, colour ?? Palette.Poppy))
                .WithSockets(CreateGripSocket(height: 1.5f)));

    public static Toy Mop(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Mop", mesh => MopModel.Draw(mesh, colour ?? Palette.Ocean))
                .WithSockets(CreateGripSocket(height: 1.5f)));

    public static Toy MopBucket(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Mop bucket", mesh => MopBucketModel.Draw(mesh, colour ?? Palette.Lagoon))
                .WithSockets(CreateGripSocket(height: 1.6f, z: -.28f)));

    public static Toy Dustpan(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Dustpan", mesh => DustpanModel.Draw(mesh, colour ?? Palette.Lime));

    public static Toy Duster(Colour? feathers = null) =>
        GetOrBuildStatic(feathers, "Duster", mesh => DusterModel.Draw(mesh, feathers ?? Palette.Plum));

    public static Toy SprayBottle(Colour? colour = null, Colour? trigger = null) =>
        GetOrBuildStatic((colour, trigger), "Spray bottle",
            mesh => SprayBottleModel.Draw(mesh, colour ?? Palette.Sky, trigger ?? Palette.Poppy));

    /// <summary>Returns a vacuum cleaner whose hose wriggles while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hoover(Colour? colour = null, Colour? trim = null) =>
        GetOrBuild((colour, trim), () => VacuumCleanerModel.Create(colour ?? Palette.Poppy, trim ?? Palette.Honey));

    /// <summary>Returns a bin with a lid that opens.</summary>
    public static Toy Bin(Colour? colour = null) =>
        GetOrBuild(colour, () => BinModel.Create(colour ?? Palette.Ocean, "Bin", sign: null));

    /// <summary>Returns a recycling bin. For a set, use a different colour for each bin.</summary>
    public static Toy RecyclingBin(Colour? colour = null) =>
        GetOrBuild(colour, () => BinModel.Create(colour ?? Palette.Leaf, "Recycling bin", RecyclingSign.Draw));
}
