using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Points of a trail, from the newest to the oldest.</summary>
sealed class TrailPoints
{
    // The creation times are in a separate list, since the trail is drawn from a span of positions.
    readonly List<Vector3> positions = [];
    readonly List<double> creationTimes = [];

    public int Count => positions.Count;

    public ReadOnlySpan<Vector3> Positions => CollectionsMarshal.AsSpan(positions);

    /// <summary>Inserts a new point at the start of the trail.</summary>
    public void Add(Vector3 position)
    {
        positions.Insert(0, position);
        creationTimes.Insert(0, Time.Now);
    }

    /// <summary>Replaces the newest point.</summary>
    public void ReplaceFirst(Vector3 position)
    {
        positions[0] = position;
        creationTimes[0] = Time.Now;
    }

    /// <summary>Removes all points that are older than the given lifetime, in seconds.</summary>
    public void RemoveExpired(float lifetime)
    {
        int keptCount = Count;
        while (keptCount > 0 && Time.Now - creationTimes[keptCount - 1] >= lifetime) keptCount--;
        positions.RemoveRange(keptCount, Count - keptCount);
        creationTimes.RemoveRange(keptCount, creationTimes.Count - keptCount);
    }

    public void Clear()
    {
        positions.Clear();
        creationTimes.Clear();
    }
}
