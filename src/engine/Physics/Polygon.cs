namespace Toybox;

/// <summary>Geometry functions for 2D polygons. Their corners can be in clockwise or anticlockwise order.</summary>
public static class Polygon
{
    /// <summary>
    /// Whether a polygon contains a point. Points on a left or lower edge count as inside, points on a right or upper edge as outside.
    /// </summary>
    public static bool Contains(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        bool isInside = false;
        foreach (var (a, b) in new PolygonEdges(outline))
        {
            bool isCrossed = a.Y > point.Y != b.Y > point.Y;
            if (!isCrossed) continue;
            float crossingX = a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y);
            if (point.X < crossingX) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Whether two polygons overlap or touch.</summary>
    /// <param name="otherOffset">Offset added to the corners of the other polygon.</param>
    public static bool Overlap(ReadOnlySpan<Vector2> outline, ReadOnlySpan<Vector2> other, Vector2 otherOffset = default)
    {
        if (outline.Length == 0 || other.Length == 0) return false;
        var (otherMin, otherMax) = GetBounds(other);
        foreach (var edge in new PolygonEdges(outline))
        {
            if (edge.IsOutside(otherMin + otherOffset, otherMax + otherOffset)) continue;
            foreach (var (from, to) in new PolygonEdges(other))
                if (edge.Intersects(new(from + otherOffset, to + otherOffset))) return true;
        }
        // If their edges do not intersect, two polygons only overlap if one contains the other.
        return Contains(other, outline[0] - otherOffset) || Contains(outline, other[0] + otherOffset);
    }

    /// <summary>Returns the distance from a point to a polygon, or 0 if the point is inside.</summary>
    public static float Distance(ReadOnlySpan<Vector2> outline, Vector2 point) =>
        Contains(outline, point) ? 0 : Vector2.Distance(point, NearestOnEdge(outline, point));

    /// <summary>Returns the nearest point on the outline of a polygon to a given point.</summary>
    public static Vector2 NearestOnEdge(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        var nearest = point;
        float minSquaredDistance = float.MaxValue;
        foreach (var edge in new PolygonEdges(outline))
        {
            var candidate = edge.FindNearest(point);
            float squaredDistance = Vector2.DistanceSquared(candidate, point);
            bool isNearer = squaredDistance < minSquaredDistance;
            if (!isNearer) continue;
            minSquaredDistance = squaredDistance;
            nearest = candidate;
        }
        return nearest;
    }

    /// <summary>Insets a polygon: returns it with all edges moved inwards by a distance. A negative distance enlarges it.</summary>
    public static Vector2[] Shrink(ReadOnlySpan<Vector2> outline, float distance)
    {
        // Minimum divisor, which limits the movement of very sharp corners.
        const float MinDivisor = .1f;
        var corners = outline.Length > 1 && outline[0] == outline[^1] ? outline[..^1] : outline;
        var shrunk = new Vector2[corners.Length];
        float inset = Area(corners) > 0 ? distance : -distance;
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var incoming = Direction(corners[(i + corners.Length - 1) % corners.Length], corner);
            var outgoing = Direction(corner, corners[(i + 1) % corners.Length]);
            var normal = new Vector2(-incoming.Y - outgoing.Y, incoming.X + outgoing.X);
            shrunk[i] = corner + normal * (inset / MathF.Max(1 + Vector2.Dot(incoming, outgoing), MinDivisor));
        }
        return shrunk;

        static Vector2 Direction(Vector2 from, Vector2 to) => from == to ? default : Vector2.Normalize(to - from);
    }

    /// <summary>Returns the signed area of a polygon. It is positive if the corners are in anticlockwise order.</summary>
    public static float Area(ReadOnlySpan<Vector2> outline)
    {
        float doubleArea = 0;
        foreach (var (from, to) in new PolygonEdges(outline)) doubleArea += from.X * to.Y - from.Y * to.X;
        return doubleArea / 2;
    }

    public static (Vector2 Min, Vector2 Max) GetBounds(ReadOnlySpan<Vector2> outline)
    {
        Vector2 min = new(float.PositiveInfinity);
        Vector2 max = new(float.NegativeInfinity);
        foreach (var corner in outline)
        {
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }
        return (min, max);
    }
}
