namespace Toybox;

/// <summary>
/// Merges the holes of a polygon into its outline, so that it can be triangulated. A bridge edge connects the rightmost point of each hole
/// to the nearest visible corner of the outline.
/// </summary>
sealed class HoleConnector(Vector2[] points, List<int[]> rings)
{
    // Distance below which two lines touch but do not intersect.
    const float Tolerance = 1e-7f;

    readonly List<int> outline = [.. rings[0]];

    // From right to left, so that most bridges are short.
    readonly Queue<int[]> unconnectedHoles = new(rings.Skip(1).OrderByDescending(hole => hole.Max(i => points[i].X)));

    /// <summary>Returns the point indices of the merged outline, which runs along each bridge edge twice: to the hole and back.</summary>
    public List<int> Connect()
    {
        while (unconnectedHoles.TryPeek(out int[]? hole))
        {
            int[] ring = StartAtRightmostPoint(hole);
            // The hole itself also blocks the view.
            int bridgeEnd = FindNearestVisibleCorner(points[ring[0]])
                ?? throw new InvalidOperationException("A hole lies outside its outline.");
            outline.InsertRange(bridgeEnd + 1, [.. ring, ring[0], outline[bridgeEnd]]);
            unconnectedHoles.Dequeue();
        }
        return outline;
    }

    int[] StartAtRightmostPoint(int[] hole)
    {
        int start = Enumerable.Range(0, hole.Length).MaxBy(i => points[hole[i]].X);
        return [.. hole[start..], .. hole[..start]];
    }

    int? FindNearestVisibleCorner(Vector2 from)
    {
        int? nearest = null;
        float minSquaredDistance = float.MaxValue;
        for (int i = 0; i < outline.Count; i++)
        {
            var corner = points[outline[i]];
            float squaredDistance = Vector2.DistanceSquared(corner, from);
            if (squaredDistance >= minSquaredDistance || !IsVisible(from, corner)) continue;
            minSquaredDistance = squaredDistance;
            nearest = i;
        }
        return nearest;
    }

    // Whether the line between two points is not blocked by the outline or by an unconnected hole.
    bool IsVisible(Vector2 from, Vector2 to)
    {
        if (CrossesRing(from, to, outline)) return false;
        foreach (int[] hole in unconnectedHoles)
            if (CrossesRing(from, to, hole)) return false;
        return true;
    }

    bool CrossesRing(Vector2 from, Vector2 to, IReadOnlyList<int> ring)
    {
        for (int i = 0; i < ring.Count; i++)
            if (DoCross(from, to, points[ring[i]], points[ring[(i + 1) % ring.Count]])) return true;
        return false;
    }

    // Whether the line segments ab and cd intersect. Segments that only touch each other do not.
    static bool DoCross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        Triangulator.GetDoubleArea(a, b, c) * Triangulator.GetDoubleArea(a, b, d) < -Tolerance * Tolerance
        && Triangulator.GetDoubleArea(c, d, a) * Triangulator.GetDoubleArea(c, d, b) < -Tolerance * Tolerance;
}
