namespace Toybox;

/// <summary>
/// Positions at which moving colliders were in the last 0.2 seconds, which is about the reaction time of the player. This allows a touch to
/// hit an object that has just moved away.
/// </summary>
sealed class PositionHistory
{
    const float MaxSeconds = .2f;

    readonly Queue<(ColliderShape Shape, Vector3 Position, double LeftAt)> entries = [];

    /// <summary>Colliders with their previous positions, oldest first.</summary>
    public IEnumerable<(ColliderShape Shape, Vector3 Position)> Recent
    {
        get
        {
            foreach (var (shape, position, leftAt) in entries)
                if (Time.UnscaledNow - leftAt < MaxSeconds) yield return (shape, position);
        }
    }

    /// <summary>Stores the current position of a collider. Called before the collider moves.</summary>
    public void Add(ColliderShape shape) => entries.Enqueue((shape, shape.Position, Time.UnscaledNow));

    public void RemoveOld()
    {
        while (entries.TryPeek(out var oldest) && Time.UnscaledNow - oldest.LeftAt > MaxSeconds) entries.Dequeue();
    }

    public void Clear() => entries.Clear();
}
