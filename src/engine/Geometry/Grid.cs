namespace Toybox;

/// <summary>The world's measures. Play code counts on the first ones; everything that plugs, fits or walks is derived from them.</summary>
public static class Grid
{
    /// <summary>From one peg to the next, in both directions.</summary>
    public const float Pitch = .7925f;

    /// <summary>How much a stack grows by one layer of bricks.</summary>
    public const float Layer = .48f;

    /// <summary>Units that figures walk and run in a second.</summary>
    public const float WalkPace = 2, RunPace = 5;

    /// <summary>Nearer than this, a seat or a peg is reached.</summary>
    public const float Reach = .14f;

    /// <summary>A plate is one layer high, a brick two.</summary>
    public const float Plate = Layer, Brick = 2 * Layer;

    public const float Gap = .02f * Pitch, Edge = .1f, PegRadius = .29f * Pitch, PegHeight = .2f * Pitch;

    /// <summary>
    /// The ground is laid in tiles of five by five pegs, and eight of them lie from the middle of a sub-scene to that of the next.
    /// </summary>
    public const float Tile = 5 * Pitch, Neighbour = 8 * Tile;

    /// <summary>A place counted in pegs and layers.</summary>
    public static Vector3 At(float x, float layers, float z) => new(x * Pitch, layers * Layer, z * Pitch);
}
