namespace Toybox;

/// <summary>Path of a <see cref="Walker"/>: the ground positions of all corners that it has not reached yet.</summary>
sealed class WalkPath
{
    // Maximum distance that the destination can move without a new path search.
    const float MaxAdjustment = 1.5f;

    readonly List<Vector2> corners = [];
    int nextIndex;

    // Original end of the path, before any adjustment to a moving destination.
    Vector2 originalEnd;

    public bool IsFinished => nextIndex >= corners.Count;

    public Vector2 NextCorner => corners[nextIndex];

    public bool IsNextCornerLast => nextIndex == corners.Count - 1;

    public IEnumerable<Vector2> RemainingCorners => corners.Skip(nextIndex);

    /// <summary>Replaces the path.</summary>
    /// <param name="path">Corners from start to end, or an empty list if there is no path.</param>
    /// <param name="position">Current position of the walker.</param>
    public void Set(ReadOnlySpan<Vector2> path, Vector2 position)
    {
        corners.Clear();
        corners.AddRange(path);
        // The first corner is the current position, unless the walker starts inside an obstacle.
        nextIndex = path.Length > 0 && path[0] == position ? 1 : 0;
        originalEnd = path.Length > 0 ? path[^1] : position;
    }

    public void Clear()
    {
        corners.Clear();
        nextIndex = 0;
    }

    /// <summary>Moves the end of the path to a new destination nearby. Returns false if a new path search is necessary.</summary>
    public bool TryMoveEnd(WalkGrid grid, Vector2 position, Vector2 end)
    {
        if (corners.Count - nextIndex < 2 || Vector2.Distance(originalEnd, end) > MaxAdjustment) return false;
        if (!grid.IsPathClear(position, NextCorner) || !grid.IsPathClear(corners[^2], end)) return false;
        corners[^1] = end;
        return true;
    }

    /// <summary>
    /// Skips corners that are less than a step away, or that the walker can cut because the line to the next corner is clear.
    /// </summary>
    /// <param name="grid">Grid of the walk area, or null if the walker is outside all areas.</param>
    public void SkipReachedCorners(Vector2 position, float stepLength, WalkGrid? grid)
    {
        while (nextIndex < corners.Count - 1)
        {
            bool isReached = Vector2.Distance(position, NextCorner) <= stepLength;
            bool canSkip = isReached || grid?.IsPathClear(position, corners[nextIndex + 1]) == true;
            if (!canSkip) return;
            nextIndex++;
        }
    }

    /// <summary>Returns the remaining path length from a position, in units.</summary>
    public float GetLengthFrom(Vector2 position)
    {
        float length = 0;
        for (int i = nextIndex; i < corners.Count; i++)
        {
            length += Vector2.Distance(position, corners[i]);
            position = corners[i];
        }
        return length;
    }
}
