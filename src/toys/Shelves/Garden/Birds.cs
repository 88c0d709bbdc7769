namespace Toybox.Toys;

// Factory methods for bird houses and garden decoration.
public partial record Toy
{
    public static Toy BirdHouse(Colour? walls = null, Colour? roof = null) => GetOrBuild((walls, roof),
        () => CreateStaticToy("Bird house", mesh => BirdHouseModel.Draw(mesh, walls ?? Palette.Sky, roof ?? Palette.Poppy))
        .WithSockets(CreateHoldSocket("Perch", height: 1.78f, z: -.6f)));

    public static Toy BirdTable(Colour? roof = null) =>
        GetOrBuild(roof, () => CreateStaticToy("Bird table", mesh => BirdTableModel.Draw(mesh, roof ?? Palette.Leaf))
            .WithSockets(CreateHoldSocket("Top", height: 1.7f)));

    public static Toy Nest(Colour? eggs = null) =>
        GetOrBuildStatic(eggs, "Nest", mesh => NestModel.Draw(mesh, eggs ?? Palette.Sky));

    public static Toy Gnome(Colour? coat = null, Colour? hat = null) =>
        GetOrBuildStatic((coat, hat), "Gnome", mesh => GnomeModel.Draw(mesh, coat ?? Palette.Ocean, hat ?? Palette.Poppy));

    /// <summary>Returns a pinwheel that turns in the wind.</summary>
    public static Toy Pinwheel(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () => PinwheelModel.Create(colour ?? Palette.Poppy, secondColour ?? Palette.Honey));
}
