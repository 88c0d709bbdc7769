namespace Toybox;

/// <summary>
/// Standard dimensions of bricks, pegs and the ground, and standard speeds of characters. All lengths are in world units.
/// </summary>
public static class Grid
{
    /// <summary>Distance between the centres of neighbouring pegs, along the x and z axes.</summary>
    public const float PegSpacing = .7925f;

    /// <summary>Height of one brick layer. A plate is one layer high, a brick two.</summary>
    public const float LayerHeight = .48f;

    /// <summary>Walking speed of characters, in units per second.</summary>
    public const float WalkSpeed = 2;

    /// <summary>Running speed of characters, in units per second.</summary>
    public const float RunSpeed = 5;

    /// <summary>
    /// Snap tolerance: distance within which an object counts as being in position, for example on a peg or on the ground, in units.
    /// </summary>
    public const float SnapDistance = .14f;

    /// <summary>Height of a plate, which is one brick layer.</summary>
    public const float PlateHeight = LayerHeight;

    /// <summary>Height of a brick, which is two brick layers.</summary>
    public const float BrickHeight = 2 * LayerHeight;

    /// <summary>Gap between two neighbouring bricks.</summary>
    public const float Gap = .02f * PegSpacing;

    /// <summary>Radius of the rounded edges of a brick.</summary>
    public const float EdgeRadius = .1f;

    public const float PegRadius = .29f * PegSpacing;
    public const float PegHeight = .2f * PegSpacing;

    /// <summary>Side length of a ground tile, which has five by five pegs.</summary>
    public const float TileSize = 5 * PegSpacing;

    /// <summary>Distance between the centres of two neighbouring sub-scenes: eight ground tiles.</summary>
    public const float SubSceneSpacing = 8 * TileSize;

    /// <summary>Converts a position in pegs (x and z) and brick layers (y) to world units.</summary>
    public static Vector3 GetPosition(float x, float layers, float z) => new(x * PegSpacing, layers * LayerHeight, z * PegSpacing);
}
