namespace Toybox.Toys;

// Factory methods for tables in the right size for chairs.
public partial record Toy
{
    public static Toy Table(Colour? top = null, Colour? legs = null, float width = 4, float depth = 2.2f) =>
        GetOrBuild((top, legs, width, depth), () =>
            CreateStaticToy("Table", mesh => Tables.DrawTable(mesh, width, depth, top ?? wood, legs ?? Palette.Milk))
                .WithSockets(CreateHoldSocket("Top", Tables.Height)));

    public static Toy RoundTable(Colour? top = null, Colour? foot = null, float radius = 1.5f) => GetOrBuild((top, foot, radius),
        () => CreateStaticToy("Round table", mesh => Tables.DrawRoundTable(mesh, radius, top ?? Palette.Sky, foot ?? Palette.Milk))
        .WithSockets(CreateHoldSocket("Top", Tables.Height)));

    public static Toy Desk(Colour? frame = null, Colour? drawers = null) =>
        GetOrBuild((frame, drawers), () => CreateStaticToy("Desk", mesh => DeskModel.Draw(mesh, frame ?? wood, drawers ?? Palette.Lagoon))
            .WithSockets(CreateHoldSocket("Top", Tables.Height, x: -.6f, z: -.1f)));
}
