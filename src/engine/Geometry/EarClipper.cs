namespace Toybox;

/// <summary>Triangulates a simple polygon without holes by ear clipping: repeatedly cuts off a convex corner.</summary>
/// <param name="outline">Point indices of the polygon in anticlockwise order. Corners are removed from the list as they are cut
/// off.</param>
sealed class EarClipper(Vector2[] points, List<int> outline)
{
    // Flatter triangles are left out.
    const float MinDoubleArea = 1e-9f;

    /// <summary>
    /// Corner of the outline, with the points before and after it. It is an ear if it is convex and no other point lies inside its
    /// triangle.
    /// </summary>
    readonly record struct Corner(Vector2 Previous, Vector2 Point, Vector2 Next)
    {
        /// <summary>Twice the signed area of the corner's triangle. Positive if the corner is convex.</summary>
        public float DoubleArea => Triangulator.GetDoubleArea(Previous, Point, Next);

        /// <summary>Squared length of the diagonal that cuts off the corner.</summary>
        public float SquaredCutLength => Vector2.DistanceSquared(Previous, Next);

        /// <summary>Whether the corner's triangle contains a point. The vertices of the triangle do not count.</summary>
        public bool Contains(Vector2 p)
        {
            bool isVertex = p == Previous || p == Point || p == Next;
            return !isVertex && IsOnInnerSide(Previous, Point, p) && IsOnInnerSide(Point, Next, p) && IsOnInnerSide(Next, Previous, p);
        }

        static bool IsOnInnerSide(Vector2 from, Vector2 to, Vector2 p) => Triangulator.GetDoubleArea(from, to, p) >= 0;
    }

    /// <summary>Triangulates the polygon. Returns three point indices per triangle.</summary>
    public List<int> Clip()
    {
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
}
