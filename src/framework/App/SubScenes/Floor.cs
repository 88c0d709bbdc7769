namespace Mobbi;

/// <summary>
/// What people and things stand on. A finger that is drawn across it has missed one of them: the page stays, and the ground shows that it
/// has felt something.
/// </summary>
public abstract class Floor : Component
{
    /// <summary>The ground that a finger points at, and where; none if something stands before it.</summary>
    public static (Floor Floor, Vector3 Spot)? FindAt(Vector2 position)
    {
        var hits = Pointers.HitsAt(position);
        for (int i = 0; i < hits.Count; i++)
            if (hits[i].Object.Get<Floor>() is { } floor) return (floor, hits[i].Point);
            else if (hits[i].Shape is Collider { IsTrigger: false } && hits[i].Object.GetBelow<Renderer>() is not null) return null;
        return null;
    }

    /// <summary>A finger goes over it.</summary>
    public abstract void Brush(Vector3 position);
}
