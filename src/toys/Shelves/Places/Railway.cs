namespace Toybox.Toys;

// Factory methods for parts of a railway. Trains stand at a height of RailwayTracks.TrainHeight above the ground.
public partial record Toy
{
    /// <summary>Returns a straight railway track along the z axis.</summary>
    public static Toy Track(float length = 2 * Grid.TileSize) =>
        GetOrBuild(length, () => CreateBackdropToy("Track", mesh => mesh.AddStraightTrack(length)));

    /// <summary>Returns a curved railway track around the origin.</summary>
    /// <param name="from">Start angle in degrees. 0 is to the right of the origin, and 90 is behind it.</param>
    public static Toy TrackBend(float radius = 9, float from = 0, float to = 90) =>
        GetOrBuild((radius, from, to), () => CreateBackdropToy("Track bend", mesh => mesh.AddCurvedTrack(radius, from, to)));

    public static Toy Platform(float width = 12, float depth = 3.5f, Colour? stone = null) =>
        GetOrBuildStatic((width, depth, stone), "Platform",
            mesh => mesh.AddPlatform(width, depth, stone ?? Palette.Straw.Mix(Palette.Night, .12f)));

    /// <summary>Returns a tunnel entrance with enough headroom for all trains.</summary>
    public static Toy Tunnel(Colour? stone = null) =>
        GetOrBuild(stone, () =>
            CreateStaticToy(
                "Tunnel",
                new TunnelPortal(stone ?? Palette.Milk.Mix(Palette.Night, .25f)).Draw,
                CollisionShape.Box(new(5.7f, 5.9f, 1), new(0, 2.95f, 0))));
}
