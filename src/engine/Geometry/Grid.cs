namespace Toybox;

/// <summary>The world's measures. Play code counts on the first ones; everything that plugs, fits or walks is derived from them.</summary>
public static class Grid
{
    /// <summary>From one peg to the next, in both directions.</summary>
    public const float PegSpacing = .7925f;

    /// <summary>How much a stack grows by one layer of bricks.</summary>
    public const float Layer = .48f;

    /// <summary>Units that figures walk and run in a second.⧉2</summary>
    public const float WalkSpeed = 2;
    public const float RunSpeed = 5;

    /// <summary>Nearer than this, a seat or a peg is reached.</summary>
    public const float SnapDistance = .14f;

    /// <summary>A plate is one layer high, a brick two.⧉2</summary>
    public const float PlateHeight = Layer;
    public const float Brick = 2 * Layer;

    public const float Gap = .02f * PegSpacing;
    public const float EdgeRadius = .1f;
    public const float PegRadius = .29f * PegSpacing;
    public const float PegHeight = .2f * PegSpacing;

    /// <summary>
    /// The ground is laid in tiles of five by five pegs, and eight of them lie from the middle of a sub-scene to that of the next.
    /// ⧉2</summary>
    public const float TileSize = 5 * PegSpacing;
    public const float SubSceneSpacing = 8 * TileSize;

    /// <summary>A place counted in pegs and layers.</summary>
    public static Vector3 At(float x, float layers, float z) => new(x * PegSpacing, layers * Layer, z * PegSpacing);
}
