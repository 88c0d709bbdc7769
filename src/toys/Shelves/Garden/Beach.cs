namespace Toybox.Toys;

// Factory methods for beach and water toys.
public partial record Toy
{
    public static Toy RubberRing(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () =>
            CreateStaticToy("Rubber ring", mesh =>
                InflatableModels.DrawRubberRing(mesh, colour ?? Palette.Poppy, stripes ?? Palette.Milk))
                .WithSockets(CreateSeatSocket(height: .3f)));

    public static Toy AirBed(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () =>
            CreateStaticToy("Air bed", mesh => InflatableModels.DrawAirBed(mesh, colour ?? Palette.Lagoon, stripes ?? Palette.Honey))
                .WithSockets(CreateSleepingSocket(new(.35f, .58f, 0))));

    public static Toy Surfboard(Colour? colour = null, Colour? stripe = null) =>
        GetOrBuildStatic((colour, stripe), "Surfboard",
            mesh => SurfboardModel.Draw(mesh, colour ?? Palette.Honey, stripe ?? Palette.Poppy));

    public static Toy DivingMask(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Diving mask", mesh => DivingMaskModel.Draw(mesh, colour ?? Palette.Honey));

    public static Toy Flippers(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Flippers", mesh => FlippersModel.Draw(mesh, colour ?? Palette.Lime));

    public static Toy Anchor(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Anchor", mesh => AnchorModel.Draw(mesh, colour ?? Palette.Night));

    /// <summary>Returns a snail shell, or a long, pointed shell. For a fan-shaped shell, see <see cref="Shell"/>.</summary>
    public static Toy SeaShell(ShellKind kind = ShellKind.Snail, Colour? colour = null) =>
        GetOrBuildStatic((kind, colour), "Sea shell",
            mesh => SeashellModel.Draw(mesh, colour ?? Palette.Carrot.Mix(Palette.Straw, .5f), kind));

    public static Toy FishingRod(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Fishing rod", mesh => FishingRodModel.Draw(mesh, colour ?? Palette.Carrot))
                .WithSockets(CreateGripSocket(height: .3f, x: .55f)));
}
