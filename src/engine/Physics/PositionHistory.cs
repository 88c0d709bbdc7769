namespace Toybox;

/// <summary>
/// Positions of moving colliders in the last 0.2 seconds, which is about the player's reaction time. Lets a touch hit an object that has
/// just moved away.
/// </summary>
sealed class PositionHistory
{
    const float MaxSeconds = .2f;

    readonly Queue<(ColliderShape Shape, Vector3 Position, double LeftAt)> entries = [];

    /// <summary>Recent positions of moving colliders, oldest first.</summary>
    public IEnumerable<(ColliderShape Shape, Vector3 Position)> Recent
    {
        get
        {
            foreach (var (shape, position, leftAt) in entries)
                if (Time.UnscaledNow - leftAt < MaxSeconds) yield return (shape, position);
        }
    }

    /// <summary>Records the current position of a collider. Called before the collider moves.</summary>
    public void Add(ColliderShape shape) => entries.Enqueue((shape, shape.Position, Time.UnscaledNow));

    public void RemoveOld()
    {
        while (entries.TryPeek(out var oldest) && Time.UnscaledNow - oldest.LeftAt > MaxSeconds) entries.Dequeue();
    }

    public void Clear() => entries.Clear();
}
