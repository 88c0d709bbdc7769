namespace Toybox;

/// <summary>Converts the corners of a polyline to the points of an <see cref="Outline"/>, with rounded corners or smooth normals.</summary>
static class OutlineCorners
{
    /// <summary>
    /// Minimum angle, in radians, by which the outline must turn to form a corner that is rounded. Smaller turns are treated as part of a
    /// curve and shaded smoothly.
    /// </summary>
    const float MinCornerAngle = 28 * MathF.PI / 180;

    /// <summary>Returns the given corners with smooth normals, so that the outline is shaded like a curve.</summary>
    public static List<Outline.Point> Smooth(ReadOnlySpan<Vector2> input, bool isClosed)
    {
        var positions = Orient(input, isClosed);
        var points = new List<Outline.Point>();
        for (int i = 0; i < positions.Length; i++)
        {
            var corner = GetCorner(positions, i);
            var normalBefore = isClosed || i > 0 ? corner.NormalBefore : Vector2.Zero;
            var normalAfter = isClosed || i < positions.Length - 1 ? corner.NormalAfter : Vector2.Zero;
            points.Add(new(corner.Position, Vector2.Normalize(normalBefore + normalAfter)));
        }
        return points;
    }

    /// <summary>Rounds each corner with an arc. The parameters are the same as for <see cref="Outline.RoundedClosed"/>.</summary>
    public static List<Outline.Point> Round(ReadOnlySpan<Vector2> input, float radius, int steps, bool isClosed)
    {
        var positions = Orient(input, isClosed);
        var points = new List<Outline.Point>();
        for (int i = 0; i < positions.Length; i++)
        {
            var corner = GetCorner(positions, i);
            bool isStart = !isClosed && i == 0;
            bool isEnd = !isClosed && i == positions.Length - 1;
            if (isStart) points.Add(new(corner.Position, corner.NormalAfter));
            else if (isEnd) points.Add(new(corner.Position, corner.NormalBefore));
            else if (steps == 0 || MathF.Abs(corner.Angle) < MinCornerAngle)
                points.Add(new(corner.Position, Vector2.Normalize(corner.NormalBefore + corner.NormalAfter)));
            else AddArc(points, corner, radius, steps);
        }
        return points;
    }

    /// <summary>Adds an arc that is tangent to both sides of a corner.</summary>
    /// <param name="maxRadius">Radius of the arc, which is reduced if the sides are too short.</param>
    /// <param name="stepsPerRightAngle">Number of segments per 90 degrees.</param>
    static void AddArc(List<Outline.Point> points, OutlineCorner corner, float maxRadius, int stepsPerRightAngle)
    {
        // Slightly less than half of a side, so that two rounded corners never meet.
        const float MaxSideFraction = .49f;
        float angle = corner.Angle;
        float side = MathF.Sign(angle);
        var startNormal = corner.NormalBefore;

        // Distance between the corner and the start of its arc, for a radius of 1.
        float tangentPerRadius = MathF.Tan(MathF.Abs(angle) / 2);
        float radius = MathF.Min(maxRadius, MaxSideFraction * corner.ShorterSideLength / tangentPerRadius);
        var centre = corner.Position - corner.DirectionBefore * radius * tangentPerRadius - side * radius * startNormal;
        int segments = Math.Max(1, (int)MathF.Ceiling(stepsPerRightAngle * MathF.Abs(angle) / (MathF.PI / 2)));
        for (int i = 0; i <= segments; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * i / segments);
            var normal = new Vector2(startNormal.X * cos - startNormal.Y * sin, startNormal.X * sin + startNormal.Y * cos);
            points.Add(new(centre + side * radius * normal, normal));
        }
    }

    /// <summary>Returns a copy of the corners, in anticlockwise order if the outline is closed.</summary>
    static Vector2[] Orient(ReadOnlySpan<Vector2> input, bool isClosed)
    {
        var positions = input.ToArray();
        if (isClosed && Polygon.Area(positions) < 0) Array.Reverse(positions);
        return positions;
    }

    static OutlineCorner GetCorner(Vector2[] positions, int index)
    {
        int count = positions.Length;
        return new(positions[(index + count - 1) % count], positions[index], positions[(index + 1) % count]);
    }
}
