namespace Toybox;

/// <summary>Triangulates polygons with holes by ear clipping.</summary>
public sealed class Triangulator
{
    /// <summary>
    /// Corner of the outline, with the points before and after it. It is an ear if it is convex and no other point lies inside its
    /// triangle.
    /// </summary>
    readonly record struct Corner(Vector2 Previous, Vector2 Point, Vector2 Next)
    {
        /// <summary>Twice the signed area of the corner's triangle. Positive if the corner is convex.</summary>
        public float DoubleArea => CrossProduct(Previous, Point, Next);

        /// <summary>Squared length of the diagonal that cuts off the corner.</summary>
        public float SquaredCutLength => Vector2.DistanceSquared(Previous, Next);

        public bool Contains(Vector2 p) => p != Previous && p != Point && p != Next
            && CrossProduct(Previous, Point, p) >= 0 && CrossProduct(Point, Next, p) >= 0 && CrossProduct(Next, Previous, p) >= 0;
    }

    readonly Vector2[] points;

    // Point indices of the outline around the remaining area. Connected holes are part of the outline.
    readonly List<int> outline;
    readonly Queue<int[]> unconnectedHoles;

    Triangulator(IReadOnlyList<Vector2[]> rings)
    {
        points = [.. rings.SelectMany(ring => ring)];
        var indices = new List<int[]>();
        int start = 0;
        foreach (var ring in rings)
        {
            indices.Add([.. Enumerable.Range(start, ring.Length)]);
            start += ring.Length;
        }
        outline = [.. indices[0]];
        // From right to left, so that most bridges are short.
        unconnectedHoles = new(indices.Skip(1).OrderByDescending(hole => hole.Max(i => points[i].X)));
    }

    /// <summary>Triangulates a polygon with holes.</summary>
    /// <param name="rings">Outline of the polygon in anticlockwise order, followed by its holes in clockwise order.</param>
    /// <returns>Three indices per triangle. They refer to the points of all rings, in order.</returns>
    public static List<int> Triangulate(IReadOnlyList<Vector2[]> rings)
    {
        var triangulator = new Triangulator(rings);
        triangulator.ConnectHoles();
        return triangulator.ClipEars();
    }

    // Merges each hole into the outline, with a bridge from the hole's rightmost point to the nearest visible corner of the outline.
    void ConnectHoles()
    {
        while (unconnectedHoles.TryPeek(out int[]? hole))
        {
            int holeStart = Enumerable.Range(0, hole.Length).MaxBy(i => points[hole[i]].X);
            int bridgeEnd = FindNearestVisibleCorner(points[hole[holeStart]])
                ?? throw new InvalidOperationException("A hole lies outside its outline.");
            // Inserts the points around the hole, and the way back over the bridge.
            outline.InsertRange(bridgeEnd + 1, [.. hole[holeStart..], .. hole[..(holeStart + 1)], outline[bridgeEnd]]);
            unconnectedHoles.Dequeue();
        }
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

    List<int> ClipEars()
    {
        // Flatter triangles are left out.
        const float MinDoubleArea = 1e-9f;
        var triangles = new List<int>();
        while (outline.Count > 3)
        {
            int ear = FindEar() ?? FindFlattestCorner();
            if (CornerAt(ear).DoubleArea > MinDoubleArea) triangles.AddRange([PointBefore(ear), outline[ear], PointAfter(ear)]);
            outline.RemoveAt(ear);
        }
        triangles.AddRange(outline);
        return triangles;
    }

    // Returns the index of the ear with the shortest diagonal, which avoids long, thin triangles. Null if there is no ear, because of
    // rounding errors.
    int? FindEar()
    {
        int? best = null;
        float shortestCut = float.MaxValue;
        for (int i = 0; i < outline.Count; i++)
        {
            var corner = CornerAt(i);
            float cut = corner.SquaredCutLength;
            if (corner.DoubleArea <= 0 || cut >= shortestCut || ContainsAnyPoint(corner)) continue;
            shortestCut = cut;
            best = i;
        }
        return best;
    }

    bool ContainsAnyPoint(Corner corner)
    {
        foreach (int point in outline)
            if (corner.Contains(points[point])) return true;
        return false;
    }

    int FindFlattestCorner() => Enumerable.Range(0, outline.Count).MinBy(i => MathF.Abs(CornerAt(i).DoubleArea));

    Corner CornerAt(int index) => new(points[PointBefore(index)], points[outline[index]], points[PointAfter(index)]);

    int PointBefore(int index) => outline[(index + outline.Count - 1) % outline.Count];

    int PointAfter(int index) => outline[(index + 1) % outline.Count];

    // Whether the line segments ab and cd intersect. Segments that only touch each other do not.
    static bool DoCross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        const float Tolerance = 1e-7f;
        return CrossProduct(a, b, c) * CrossProduct(a, b, d) < -Tolerance * Tolerance
            && CrossProduct(c, d, a) * CrossProduct(c, d, b) < -Tolerance * Tolerance;
    }

    // Returns twice the signed area of the triangle abc. Positive if its corners are in anticlockwise order.
    static float CrossProduct(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
