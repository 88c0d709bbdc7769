namespace Toybox;

/// <summary>Polyline in the x-y plane with rounded corners and outward normals. Closed outlines are in anticlockwise order.</summary>
public sealed class Outline
{
    public readonly record struct Point(Vector2 Position, Vector2 Normal);

    /// <summary>
    /// Minimum angle, in radians, at which two edges form a corner that is rounded. Smaller angles are treated as part of a curve and
    /// shaded smoothly.
    /// </summary>
    const float MinCornerAngle = 28 * MathF.PI / 180;

    public IReadOnlyList<Point> Points { get; }

    Outline(List<Point> points) => Points = points;

    /// <summary>Creates a closed outline with rounded corners.</summary>
    /// <param name="radius">Radius of the corners. It is reduced if the sides are too short.</param>
    /// <param name="steps">Number of segments per 90 degrees. 0 leaves the corners sharp.</param>
    public static Outline RoundedClosed(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(RoundCorners(corners, radius, steps, isClosed: true));

    /// <summary>Creates an open line with rounded corners.</summary>
    /// <param name="radius">Radius of the corners. It is reduced if the sides are too short.</param>
    /// <param name="steps">Number of segments per 90 degrees. 0 leaves the corners sharp.</param>
    public static Outline RoundedOpen(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(RoundCorners(corners, radius, steps, isClosed: false));

    /// <summary>Creates an open polyline with smooth normals, so that it is shaded like a curve without extra vertices.</summary>
    public static Outline SmoothOpen(params ReadOnlySpan<Vector2> corners) => new(Smooth(corners, isClosed: false));

    /// <summary>Creates a closed outline with smooth normals. It looks round without additional points, for example for petals.</summary>
    public static Outline SmoothClosed(params ReadOnlySpan<Vector2> corners) => new(Smooth(corners, isClosed: true));

    public static Outline Circle(Vector2 centre, float radius, int segments)
    {
        var points = new List<Point>();
        for (int i = 0; i < segments; i++)
        {
            var direction = Angle.Direction(i * 360f / segments);
            points.Add(new(centre + radius * direction, direction));
        }
        return new(points);
    }

    /// <summary>Creates a part of the right half of an ellipse, for use as a profile with <see cref="Lathe"/>.</summary>
    /// <param name="from">Start height, from 0 (bottom of the ellipse) to 1 (top).</param>
    /// <param name="to">End height, from 0 (bottom of the ellipse) to 1 (top).</param>
    public static Outline Arc(Vector2 radii, int steps, float from = 0, float to = 1)
    {
        var points = new List<Point>();
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.PI);
            points.Add(new(new(radii.X * sin, -radii.Y * cos), Vector2.Normalize(new(sin / radii.X, -cos / radii.Y))));
        }
        return new(points);
    }

    /// <summary>Returns the outline in reverse order and with inverted normals, so that it forms a hole.</summary>
    public Outline Reversed() => new(Points.Reverse().Select(point => new Point(point.Position, -point.Normal)).ToList());

    /// <summary>Returns a copy of the outline, translated by an offset.</summary>
    public Outline At(float x, float y) =>
        new([.. Points.Select(point => point with { Position = point.Position + new Vector2(x, y) })]);

    static List<Point> Smooth(ReadOnlySpan<Vector2> input, bool isClosed)
    {
        var corners = Orient(input, isClosed);
        var points = new List<Point>();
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

    static List<Point> RoundCorners(ReadOnlySpan<Vector2> input, float radius, int steps, bool isClosed)
    {
        var corners = Orient(input, isClosed);
        var points = new List<Point>();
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

    static void AddRoundedCorner(List<Point> points, Vector2 previous, Vector2 corner, Vector2 next, float radius, int steps)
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
        if (isClosed && SignedArea(corners) < 0) Array.Reverse(corners);
        return corners;
    }

    static Vector2 OutwardNormal(Vector2 direction) => new(direction.Y, -direction.X);

    /// <summary>Returns twice the signed area of a polygon, which is negative if the corners are in clockwise order.</summary>
    static float SignedArea(Vector2[] corners)
    {
        float sum = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 a = corners[i];
            Vector2 b = corners[(i + 1) % corners.Length];
            sum += a.X * b.Y - a.Y * b.X;
        }
        return sum;
    }
}
