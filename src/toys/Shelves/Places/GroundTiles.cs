namespace Toybox.Toys;

// Factory methods for ground tiles of five by five pegs.
public partial record Toy
{
    public static Toy Ground(Colour? colour = null, bool hasPegs = false) => GetOrBuild((colour, hasPegs), () => new()
    {
        Name = "Ground",
        Role = RenderRole.Backdrop,
        Model = Model.Create(mesh => mesh.AddTile(hasPegs ? .6f : .45f, hasPegs)),
        Colour = colour ?? GroundColours.MixGrass(.5f),
        Sockets = hasPegs ? [.. Pegs.CreateGrid(width: 5, depth: 5, default)] : [],
    });

    public static Toy Road(TileShape shape = TileShape.Straight) =>
        GetOrBuild(shape, () => CreateBackdropToy("Road", mesh => RoadTiles.DrawRoad(mesh, shape)));

    public static Toy River(TileShape shape = TileShape.Straight, Colour? water = null) => GetOrBuild((shape, water),
        () => CreateBackdropToy("River", mesh => RoadTiles.DrawRiver(mesh, shape, water ?? Palette.Sky.Mix(Palette.Ocean, .35f))));

    public static Toy Path(TileShape shape = TileShape.Straight, Colour? sand = null) =>
        GetOrBuild((shape, sand), () => CreateBackdropToy("Path", mesh => GardenPathTiles.Draw(mesh, shape, sand ?? Palette.Straw)));
}
