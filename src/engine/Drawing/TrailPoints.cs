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

    /// <summary>Adds a new first point.</summary>
    public void Add(Vector3 position)
    {
        positions.Insert(0, position);
        creationTimes.Insert(0, Time.Now);
    }

    /// <summary>Replaces the first point with a new one.</summary>
    public void ReplaceFirst(Vector3 position)
    {
        positions[0] = position;
        creationTimes[0] = Time.Now;
    }

    /// <summary>Removes all points that have existed for the given time, in seconds.</summary>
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
