namespace Toybox;

/// <summary>Converts the corners of a polyline to the points of an <see cref="Outline"/>, with rounded corners or smooth normals.</summary>
static class OutlineCorners
{
    /// <summary>
    /// Minimum angle, in radians, at which two edges form a corner that is rounded. Smaller angles are treated as part of a curve and
    /// shaded smoothly.
    /// </summary>
    const float MinCornerAngle = 28 * MathF.PI / 180;

    /// <summary>Returns the given corners with smooth normals, so that the outline is shaded like a curve.</summary>
    public static List<Outline.Point> Smooth(ReadOnlySpan<Vector2> input, bool isClosed)
    {
        var corners = Orient(input, isClosed);
        var points = new List<Outline.Point>();
        int count = corners.Length;
        for (int i = 0; i < count; i++)
        {
            Vector2 position = corners[i];
            Vector2 previous = corners[(i + count - 1) % count];
            Vector2 next = corners[(i + 1) % count];
            var normalBefore = isClosed || i > 0 ? OutwardNormal(Vector2.Normalize(position - previous)) : Vector2.Zero;
            var normalAfter = isClosed || i < count - 1 ? OutwardNormal(Vector2.Normalize(next - position)) : Vector2.Zero;
            points.Add(new(position, Vector2.Normalize(normalBefore + normalAfter)));
        }
        return points;
    }

    /// <summary>Replaces each corner with an arc. Parameters as for <see cref="Outline.RoundedClosed"/>.</summary>
    public static List<Outline.Point> Round(ReadOnlySpan<Vector2> input, float radius, int steps, bool isClosed)
    {
        var corners = Orient(input, isClosed);
        var points = new List<Outline.Point>();
        int count = corners.Length;
        for (int i = 0; i < count; i++)
        {
            bool isEnd = !isClosed && (i == 0 || i == count - 1);
            if (isEnd)
            {
                var direction = i == 0 ? corners[1] - corners[i] : corners[i] - corners[i - 1];
                points.Add(new(corners[i], OutwardNormal(Vector2.Normalize(direction))));
            }
            else AddRoundedCorner(points, corners[(i + count - 1) % count], corners[i], corners[(i + 1) % count], radius, steps);
        }
        return points;
    }

    static void AddRoundedCorner(List<Outline.Point> points, Vector2 previous, Vector2 corner, Vector2 next, float radius, int steps)
    {
        // Slightly less than half of a side, so that two rounded corners never meet.
        const float MaxSideFraction = .49f;
        Vector2 directionBefore = Vector2.Normalize(corner - previous);
        Vector2 directionAfter = Vector2.Normalize(next - corner);
        float angle = MathF.Atan2(directionBefore.X * directionAfter.Y - directionBefore.Y * directionAfter.X,
            Vector2.Dot(directionBefore, directionAfter));
        var startNormal = OutwardNormal(directionBefore);
        if (steps == 0 || MathF.Abs(angle) < MinCornerAngle)
        {
            points.Add(new(corner, Vector2.Normalize(startNormal + OutwardNormal(directionAfter))));
            return;
        }

        // Distance between the corner and the start of its arc, for a radius of 1.
        float tangentPerRadius = MathF.Tan(MathF.Abs(angle) / 2);
        float maxTangentLength = MaxSideFraction * MathF.Min(Vector2.Distance(corner, previous), Vector2.Distance(corner, next));
        radius = MathF.Min(radius, maxTangentLength / tangentPerRadius);
        float side = MathF.Sign(angle);
        var centre = corner - directionBefore * radius * tangentPerRadius - side * radius * startNormal;
        int segments = Math.Max(1, (int)MathF.Ceiling(steps * MathF.Abs(angle) / (MathF.PI / 2)));
        for (int k = 0; k <= segments; k++)
        {
            var (sin, cos) = MathF.SinCos(angle * k / segments);
            var normal = new Vector2(startNormal.X * cos - startNormal.Y * sin, startNormal.X * sin + startNormal.Y * cos);
            points.Add(new(centre + side * radius * normal, normal));
        }
    }

    /// <summary>Returns a copy of the corners. If the outline is closed, they are in anticlockwise order.</summary>
    static Vector2[] Orient(ReadOnlySpan<Vector2> input, bool isClosed)
    {
        var corners = input.ToArray();
        if (isClosed && Polygon.Area(corners) < 0) Array.Reverse(corners);
        return corners;
    }

    static Vector2 OutwardNormal(Vector2 direction) => new(direction.Y, -direction.X);
}
