namespace Toybox;

/// <summary>
/// Questions to outlines in the plane: rows of corners whose last one leads back to the first. It does not matter which way round they run,
/// or whether the first corner is repeated at the end.
/// </summary>
public static class Polygon
{
    /// <summary>Points on a lower or left edge count as inside, points on an upper or right edge do not.</summary>
    public static bool Contains(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
        {
            Vector2 a = outline[last], b = outline[i];
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Whether two areas share anything, be it a single point of their edges.</summary>
    /// <param name="otherAt">How far the other outline has been moved: a trial without a copy.</param>
    public static bool Overlap(ReadOnlySpan<Vector2> one, ReadOnlySpan<Vector2> other, Vector2 otherAt = default)
    {
        if (one.Length == 0 || other.Length == 0) return false;
        var (low, high) = Bounds(one);
        var (otherLow, otherHigh) = Bounds(other);
        (otherLow, otherHigh) = (otherLow + otherAt, otherHigh + otherAt);
        if (low.X > otherHigh.X || high.X < otherLow.X || low.Y > otherHigh.Y || high.Y < otherLow.Y) return false;
        for (int i = 0, last = one.Length - 1; i < one.Length; last = i++)
        {
            // Most edges are nowhere near.
            Vector2 a = one[last], b = one[i], from = Vector2.Min(a, b), to = Vector2.Max(a, b);
            if (from.X > otherHigh.X || to.X < otherLow.X || from.Y > otherHigh.Y || to.Y < otherLow.Y) continue;
            for (int k = 0, before = other.Length - 1; k < other.Length; before = k++)
                if (Cross(a, b, other[before] + otherAt, other[k] + otherAt)) return true;
        }
        return Contains(other, one[0] - otherAt) || Contains(one, other[0] + otherAt);
    }

    /// <summary>Whether two lines between points meet; also if one only touches the other.</summary>
    public static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (MathF.Max(a.X, b.X) < MathF.Min(c.X, d.X) || MathF.Max(c.X, d.X) < MathF.Min(a.X, b.X)
            || MathF.Max(a.Y, b.Y) < MathF.Min(c.Y, d.Y) || MathF.Max(c.Y, d.Y) < MathF.Min(a.Y, b.Y)) return false;
        return Side(a, b, c) * Side(a, b, d) <= 0 && Side(c, d, a) * Side(c, d, b) <= 0;
    }

    /// <summary>From a point to the area: 0 inside.</summary>
    public static float Distance(ReadOnlySpan<Vector2> outline, Vector2 point) =>
        Contains(outline, point) ? 0 : Vector2.Distance(point, NearestOnEdge(outline, point));

    public static Vector2 NearestOnEdge(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        var best = point;
        float nearest = float.MaxValue;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
        {
            var there = NearestOnLine(outline[last], outline[i], point);
            float distance = Vector2.DistanceSquared(there, point);
            if (distance < nearest) (nearest, best) = (distance, there);
        }
        return best;
    }

    public static Vector2 NearestOnLine(Vector2 from, Vector2 to, Vector2 point)
    {
        var way = to - from;
        float length = way.LengthSquared();
        return length == 0 ? from : from + way * Math.Clamp(Vector2.Dot(point - from, way) / length, 0, 1);
    }

    /// <summary>The same outline with every edge moved inwards, or outwards if the width is negative.</summary>
    public static Vector2[] Shrink(ReadOnlySpan<Vector2> outline, float by)
    {
        var corners = outline.Length > 1 && outline[0] == outline[^1] ? outline[..^1] : outline;
        var smaller = new Vector2[corners.Length];
        float inwards = Area(corners) > 0 ? by : -by;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 here = corners[i], arriving = Way(corners[(i + corners.Length - 1) % corners.Length], here),
                leaving = Way(here, corners[(i + 1) % corners.Length]), normal = new(-arriving.Y - leaving.Y, arriving.X + leaving.X);
            // Where the edge turns back, its corner would run away to infinity.
            smaller[i] = here + normal * (inwards / MathF.Max(1 + Vector2.Dot(arriving, leaving), .1f));
        }
        return smaller;

        static Vector2 Way(Vector2 from, Vector2 to) => from == to ? default : Vector2.Normalize(to - from);
    }

    /// <summary>Above 0 if the outline runs counter-clockwise, with y up.</summary>
    public static float Area(ReadOnlySpan<Vector2> outline)
    {
        float twice = 0;
        for (int i = 0, last = outline.Length - 1; i < outline.Length; last = i++)
            twice += outline[last].X * outline[i].Y - outline[last].Y * outline[i].X;
        return twice / 2;
    }

    public static (Vector2 Low, Vector2 High) Bounds(ReadOnlySpan<Vector2> outline)
    {
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        foreach (var corner in outline) (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        return (low, high);
    }

    static float Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);
}
