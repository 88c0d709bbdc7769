namespace Mobbi;

/// <summary>
/// Base class for the ground of a sub-scene, which reacts to touches. A swipe that starts on the ground does not change the sub-scene,
/// because the player has probably just missed an object.
/// </summary>
public abstract class Floor : Component
{
    /// <summary>
    /// Finds the floor at a screen position. Returns the floor and the touched point in world space, or null if there is no floor or an
    /// object covers it.
    /// </summary>
    public static (Floor Floor, Vector3 Spot)? FindAt(Vector2 position)
    {
        var hits = Pointers.FindHits(position);
        for (int i = 0; i < hits.Count; i++)
        {
            var hit = hits[i];
            if (hit.Object.Get<Floor>() is { } floor) return (floor, hit.Point);
            bool isObstacle = hit.Shape is Collider { IsTrigger: false } && hit.Object.GetInChildren<Renderer>() is not null;
            if (isObstacle) return null;
        }
        return null;
    }

    /// <summary>Reacts to a touch. Called every frame while a pointer is dragged across the floor.</summary>
    /// <param name="position">The touched point, in world space.</param>
    public abstract void Brush(Vector3 position);
}
