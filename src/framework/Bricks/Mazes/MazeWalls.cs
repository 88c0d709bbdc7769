using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>Detects the walls of a maze with ray casts.</summary>
public static class MazeWalls
{
    /// <summary>Physics layer of the colliders of all walls.</summary>
    public const int Layer = 20;

    /// <summary>Whether there is no wall on the line between two points.</summary>
    /// <param name="direction">Direction from the origin to the second point. Its length does not matter.</param>
    /// <param name="distance">Distance between the points in world units.</param>
    internal static bool IsPathClear(Vector3 origin, Vector2 direction, float distance)
    {
        if (direction == default) return true;
        var ray = new Ray(origin, new(Vector2.Normalize(direction), 0));
        return Physics.RayCast(ray, distance, 1u << Layer) is not { } hit || !CellType.IsPiece(hit.Object, CellType.Wall);
    }
}
