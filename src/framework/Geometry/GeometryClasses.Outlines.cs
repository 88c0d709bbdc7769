namespace Mobbi;

/// <summary>An outline is a row of points in the plane.</summary>
public static partial class GeometryClasses
{
    // Nearer than this, squared, two points are the same.
    const float SamePointTolerance = 1e-10f;

    /// <summary>Without any point, the least bound is endlessly high and the greatest endlessly low, so that it touches nothing.</summary>
    public static MyBounds GetOutlineBounds(IReadOnlyList<Vector2> outline) => new(BoundsOf(outline).Min, BoundsOf(outline).Max);

    /// <summary>Edges may touch.</summary>
    public static bool IsBoundAInsideBoundB(MyBounds boundA, MyBounds boundB) => IsWithin(boundA.min, boundA.max, boundB.min, boundB.max);

    /// <inheritdoc cref="IsBoundAInsideBoundB"/>
    public static bool DoBoundsIntersect(MyBounds boundA, MyBounds boundB) => !AreApart(boundA.min, boundA.max, boundB.min, boundB.max);

    /// <summary>Whether closed outlines overlap, or one lies within the other.</summary>
    public static bool DoOutlinesCollide(IReadOnlyList<Vector2> outlineA, IReadOnlyList<Vector2> outlineB)
    {
        // Bricks ask this of hundreds of others in each frame: nothing may be left behind.
        var (minA, maxA) = BoundsOf(outlineA);
        var (minB, maxB) = BoundsOf(outlineB);
        return !AreApart(minA, maxA, minB, maxB) && (DoOutlinesIntersect(outlineA, outlineB)
            || IsWithin(minA, maxA, minB, maxB) && IsPointInsideOutline(outlineA[0], outlineB)
            || IsWithin(minB, maxB, minA, maxA) && IsPointInsideOutline(outlineB[0], outlineA));
    }

    /// <summary>Whether their lines cross. A line leads back from its last point to its first only if that one is repeated.</summary>
    public static bool DoOutlinesIntersect(IReadOnlyList<Vector2> outlineA, IReadOnlyList<Vector2> outlineB)
    {
        for (int a = 1; a < outlineA.Count; a++)
            for (int b = 1; b < outlineB.Count; b++)
                if (DoSegmentsIntersect(outlineA[a - 1], outlineA[a], outlineB[b - 1], outlineB[b])) return true;
        return false;
    }

    /// <summary>Segments that go on from each other do not cross, nor do those that lie on one line.</summary>
    public static bool DoSegmentsIntersect(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2) =>
        !AreApart(Vector2.Min(a1, a2), Vector2.Max(a1, a2), Vector2.Min(b1, b2), Vector2.Max(b1, b2))
        && LineCrossesLineSegment(a1, a2, b1, b2) && LineCrossesLineSegment(b1, b2, a1, a2);

    /// <summary>Whether the endless line through the first two points parts the other two, or touches one of them.</summary>
    public static bool LineCrossesLineSegment(Vector2 a1, Vector2 a2, Vector2 b1, Vector2 b2)
    {
        if (Vector2.DistanceSquared(a2, b1) < SamePointTolerance) return false;
        float side1 = Cross(a2 - a1, b1 - a1);
        float side2 = Cross(a2 - a1, b2 - a1);
        return (side1 != 0 || side2 != 0) && side1 * side2 <= 0;
    }

    /// <summary>The outline closes by itself. Its lower edges belong to it, its upper ones do not.</summary>
    public static bool IsPointInsideOutline(Vector2 p, IReadOnlyList<Vector2> verts)
    {
        if (verts.Count < 3) return false;
        bool isInside = false;
        for (int i = 0; i < verts.Count; i++)
        {
            Vector2 from = verts[i];
            Vector2 to = verts[(i + 1) % verts.Count];
            if (p.Y >= MathF.Max(from.Y, to.Y) || p.Y < MathF.Min(from.Y, to.Y)) continue;
            // Only edges to the right of the point count.
            if (Cross(from - p, to - p) < 0 ? from.Y > to.Y : from.Y < to.Y) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Seen with y up. The outline closes by itself.</summary>
    public static bool IsOrderClockWise(IReadOnlyList<Vector2> verts)
    {
        float sum = 0;
        for (int i = 0; i < verts.Count; i++)
        {
            Vector2 from = verts[i];
            Vector2 to = verts[(i + 1) % verts.Count];
            sum += (to.X - from.X) * (from.Y + to.Y);
        }
        return sum > 0;
    }

    /// <summary>Shows the outline while <see cref="DebugLines"/> are shown: from one colour at its start to another at its end.</summary>
    public static void DebugLine(IReadOnlyList<Vector2> verts, Tint startColor, Tint endColor)
    {
        for (int i = 0; i + 1 < verts.Count; i++)
            DebugLines.Draw(new(verts[i], 0), new(verts[i + 1], 0), Tint.Lerp(startColor, endColor, i / (verts.Count - 1f)));
    }

    static (Vector2 Min, Vector2 Max) BoundsOf(IReadOnlyList<Vector2> outline)
    {
        Vector2 min = new(float.PositiveInfinity);
        Vector2 max = new(float.NegativeInfinity);
        for (int i = 0; i < outline.Count; i++)
        {
            min = Vector2.Min(min, outline[i]);
            max = Vector2.Max(max, outline[i]);
        }
        return (min, max);
    }

    static bool IsWithin(Vector2 minA, Vector2 maxA, Vector2 minB, Vector2 maxB) =>
        maxA.Y <= maxB.Y && minA.Y >= minB.Y && maxA.X <= maxB.X && minA.X >= minB.X;

    static bool AreApart(Vector2 minA, Vector2 maxA, Vector2 minB, Vector2 maxB) =>
        minA.X > maxB.X || maxA.X < minB.X || minA.Y > maxB.Y || maxA.Y < minB.Y;

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
