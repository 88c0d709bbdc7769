namespace Toybox.Toys;

// Factory methods for skates, sledges and hoops.
public partial record Toy
{
    public static Toy RollerSkate(Colour? boot = null, Colour? wheels = null) =>
        GetOrBuild((boot, wheels), () => Skates.CreateRollerSkate(boot ?? Palette.Blossom, wheels ?? Palette.Honey));

    public static Toy IceSkate(Colour? boot = null) =>
        GetOrBuildStatic(boot, "Ice skate", mesh => Skates.DrawIceSkate(mesh, boot ?? Palette.Sky));

    /// <summary>Returns a sledge that faces the positive z axis.</summary>
    public static Toy Sledge(Colour? cushion = null) =>
        GetOrBuild(cushion, () =>
            CreateStaticToy("Sledge", mesh => SledgeModel.Draw(mesh, cushion ?? Palette.Ocean))
                .WithSockets(
                    new Socket(SocketKind.Seat, new(0, .7f, .25f)),
                    new Socket(SocketKind.Seat, new(0, .7f, -.85f), CustomName: "Back seat")));

    public static Toy Frisbee(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Frisbee",
            mesh => FrisbeeModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Honey));

    public static Toy HulaHoop(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Hula hoop",
            mesh => HulaHoopModel.Draw(mesh, colour ?? Palette.Blossom, secondColour ?? Palette.Honey));

    public static Toy SkippingRope(Colour? grips = null) =>
        GetOrBuildStatic(grips, "Skipping rope", mesh => SkippingRopeModel.Draw(mesh, grips ?? Palette.Poppy));
}
