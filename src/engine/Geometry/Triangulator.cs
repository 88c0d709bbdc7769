namespace Toybox;

/// <summary>Triangulates polygons with holes by ear clipping.</summary>
public static class Triangulator
{
    /// <summary>Triangulates a polygon with holes.</summary>
    /// <param name="rings">Outline of the polygon in anticlockwise order, followed by its holes in clockwise order.</param>
    /// <returns>Three indices per triangle. They refer to the points of all rings, in order.</returns>
    public static List<int> Triangulate(IReadOnlyList<Vector2[]> rings)
    {
        var points = rings.SelectMany(ring => ring).ToArray();
        var loop = Enumerable.Range(0, rings[0].Length).ToList();
        int start = rings[0].Length;
        var holes = new List<int[]>();
        foreach (var ring in rings.Skip(1))
        {
            holes.Add(Enumerable.Range(start, ring.Length).ToArray());
            start += ring.Length;
        }
        // From right to left, so that most bridges are short.
        holes = [.. holes.OrderByDescending(hole => hole.Max(i => points[i].X))];
        for (int i = 0; i < holes.Count; i++) ConnectHole(loop, holes[i], holes[i..], points);
        return ClipEars(loop, points);
    }

    /// <summary>Connects a hole to the outline with a bridge to the nearest visible point.</summary>
    /// <param name="unconnectedHoles">This hole and all that are connected later. The bridge must not cross them.</param>
    static void ConnectHole(List<int> loop, int[] hole, List<int[]> unconnectedHoles, Vector2[] points)
    {
        int holeStart = Enumerable.Range(0, hole.Length).MaxBy(i => points[hole[i]].X);
        var holePoint = points[hole[holeStart]];
        int bridgeEnd = FindNearestVisibleCorner(loop, unconnectedHoles, points, holePoint)
            ?? throw new InvalidOperationException("A hole lies outside its outline.");
        var bridge = new List<int>();
        for (int k = 0; k <= hole.Length; k++) bridge.Add(hole[(holeStart + k) % hole.Length]);
        bridge.Add(loop[bridgeEnd]);
        loop.InsertRange(bridgeEnd + 1, bridge);
    }

    static int? FindNearestVisibleCorner(List<int> loop, List<int[]> holes, Vector2[] points, Vector2 from)
    {
        int? nearest = null;
        float shortestDistanceSquared = float.MaxValue;
        for (int i = 0; i < loop.Count; i++)
        {
            float distanceSquared = Vector2.DistanceSquared(points[loop[i]], from);
            if (distanceSquared >= shortestDistanceSquared || !IsVisible(loop, holes, points, from, i)) continue;
            shortestDistanceSquared = distanceSquared;
            nearest = i;
        }
        return nearest;
    }

    /// <summary>Whether the line to a point of the outline crosses no side of the outline or of a hole.</summary>
    static bool IsVisible(List<int> loop, List<int[]> holes, Vector2[] points, Vector2 from, int target)
    {
        var to = points[loop[target]];
        if (CrossesRing(loop)) return false;
        foreach (int[] hole in holes)
            if (CrossesRing(hole)) return false;
        return true;

        bool CrossesRing(IReadOnlyList<int> ring)
        {
            for (int i = 0; i < ring.Count; i++)
                if (DoCross(from, to, points[ring[i]], points[ring[(i + 1) % ring.Count]])) return true;
            return false;
        }
    }

    /// <summary>Whether the line segments ab and cd cross. Segments that only touch do not count.</summary>
    static bool DoCross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        const float Tolerance = 1e-7f;
        return CrossProduct(a, b, c) * CrossProduct(a, b, d) < -Tolerance * Tolerance
            && CrossProduct(c, d, a) * CrossProduct(c, d, b) < -Tolerance * Tolerance;
    }

    /// <summary>Returns twice the signed area of a triangle, which is positive if the corners are in anticlockwise order.</summary>
    static float CrossProduct(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    static List<int> ClipEars(List<int> loop, Vector2[] points)
    {
        // Flatter triangles are left out.
        const float MinCrossProduct = 1e-9f;
        var triangles = new List<int>();
        while (loop.Count > 3)
        {
            int ear = FindEar(loop, points);
            int a = loop[(ear + loop.Count - 1) % loop.Count];
            int b = loop[ear];
            int c = loop[(ear + 1) % loop.Count];
            if (CrossProduct(points[a], points[b], points[c]) > MinCrossProduct) triangles.AddRange([a, b, c]);
            loop.RemoveAt(ear);
        }
        triangles.AddRange(loop);
        return triangles;
    }

    // Returns the ear with the shortest cut, which avoids long, thin triangles. If rounding errors leave no ear, returns the flattest
    // corner.
    static int FindEar(List<int> loop, Vector2[] points)
    {
        int best = -1;
        float shortestCut = float.MaxValue;
        for (int i = 0; i < loop.Count; i++)
        {
            var (a, b, c) = GetCorner(loop, points, i);
            float cut = Vector2.DistanceSquared(a, c);
            if (CrossProduct(a, b, c) <= 0 || cut >= shortestCut || ContainsAny(loop, points, a, b, c)) continue;
            shortestCut = cut;
            best = i;
        }
        return best < 0 ? FindFlattestCorner(loop, points) : best;
    }

    static int FindFlattestCorner(List<int> loop, Vector2[] points)
    {
        int flattest = 0;
        float smallestArea = float.MaxValue;
        for (int i = 0; i < loop.Count; i++)
        {
            var (a, b, c) = GetCorner(loop, points, i);
            float area = MathF.Abs(CrossProduct(a, b, c));
            if (area >= smallestArea) continue;
            smallestArea = area;
            flattest = i;
        }
        return flattest;
    }

    // Returns a point of the loop with its two neighbours.
    static (Vector2 Previous, Vector2 Corner, Vector2 Next) GetCorner(List<int> loop, Vector2[] points, int index) =>
        (points[loop[(index + loop.Count - 1) % loop.Count]], points[loop[index]], points[loop[(index + 1) % loop.Count]]);

    /// <summary>Whether any point of the loop lies in the triangle abc.</summary>
    static bool ContainsAny(List<int> loop, Vector2[] points, Vector2 a, Vector2 b, Vector2 c)
    {
        foreach (int point in loop)
            if (IsInside(points[point], a, b, c)) return true;
        return false;
    }

    static bool IsInside(Vector2 p, Vector2 a, Vector2 b, Vector2 c) =>
        p != a && p != b && p != c && CrossProduct(a, b, p) >= 0 && CrossProduct(b, c, p) >= 0 && CrossProduct(c, a, p) >= 0;
}
