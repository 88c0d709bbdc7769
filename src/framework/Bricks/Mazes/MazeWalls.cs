using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>Detects maze walls by ray casting.</summary>
public static class MazeWalls
{
    /// <summary>Physics layer of the wall colliders.</summary>
    public const int Layer = 20;

    /// <summary>Casts a ray to check that no maze wall is in the way.</summary>
    /// <param name="direction">Direction of the ray. Does not have to be normalised.</param>
    /// <param name="distance">Length of the ray, in world units.</param>
    internal static bool IsPathClear(Vector3 origin, Vector2 direction, float distance)
    {
        if (direction == default) return true;
        var ray = new Ray(origin, new(Vector2.Normalize(direction), 0));
        return Physics.RayCast(ray, distance, 1u << Layer) is not { } hit || !CellType.IsPiece(hit.Object, CellType.Wall);
    }
}
