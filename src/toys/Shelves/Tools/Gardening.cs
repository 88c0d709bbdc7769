namespace Toybox.Toys;

// Factory methods for gardening tools.
public partial record Toy
{
    public static Toy WateringCan(Colour? colour = null, Colour? rose = null) =>
        GetOrBuild((colour, rose), () =>
            CreateStaticToy("Watering can", mesh => WateringCanModel.Draw(mesh, colour ?? Palette.Lagoon, rose ?? Palette.Honey))
                .WithSockets(CreateGripSocket(height: 1.2f, x: .1f), CreateHoldSocket("Spout", height: 1.1f, x: -1.15f)));

    public static Toy Rake(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Rake", mesh => LongGardenTools.DrawRake(mesh, colour ?? Palette.Poppy))
                .WithSockets(CreateGripSocket(height: 1.5f)));

    public static Toy GardenFork(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Garden fork", mesh => LongGardenTools.DrawFork(mesh, colour ?? Palette.Honey))
                .WithSockets(CreateGripSocket(height: 1.6f)));

    public static Toy Shovel(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Shovel", mesh => LongGardenTools.DrawShovel(mesh, colour ?? Palette.Ocean))
                .WithSockets(CreateGripSocket(height: 1.6f)));

    public static Toy Trowel(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Trowel", mesh => TrowelModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Shears(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shears", mesh => ShearsModel.Draw(mesh, colour ?? Palette.Carrot));

    /// <summary>Returns a wheelbarrow that faces along the z axis.</summary>
    public static Toy Wheelbarrow(Colour? tray = null, Colour? frame = null) =>
        GetOrBuild((tray, frame), () => WheelbarrowModel.Create(tray ?? Palette.Leaf, frame ?? Palette.Honey));

    /// <summary>Returns a garden hose on a reel. Water flows while the animator parameter "IsOpen" is set.</summary>
    public static Toy GardenHose(Colour? colour = null, Colour? reel = null) =>
        GetOrBuild((colour, reel), () => GardenHoseModel.Create(colour ?? Palette.Leaf, reel ?? Palette.Carrot));
}
