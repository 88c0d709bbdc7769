namespace Toybox;

/// <summary>Converts between 3D world positions and 2D positions on the ground plane (world x and z).</summary>
static class Ground
{
    /// <summary>Projects a world position onto the ground plane. Returns its x and z coordinates.</summary>
    public static Vector2 ToGround(this Vector3 position) => new(position.X, position.Z);

    /// <summary>Returns the 3D world position of a ground position at a given height.</summary>
    public static Vector3 ToWorld(this Vector2 position, float height = 0) => new(position.X, height, position.Y);
}
