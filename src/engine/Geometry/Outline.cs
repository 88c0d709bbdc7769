namespace Toybox;

/// <summary>
/// 2D outline for extrusions and solids of revolution: a polyline in the x-y plane with outward normals. Closed outlines run anticlockwise.
/// </summary>
public sealed class Outline
{
    public readonly record struct Point(Vector2 Position, Vector2 Normal);

    public IReadOnlyList<Point> Points { get; }

    Outline(List<Point> points) => Points = points;

    /// <summary>Creates a closed outline with rounded corners.</summary>
    /// <param name="radius">Radius of the corners. It is reduced if the sides are too short.</param>
    /// <param name="steps">Number of segments per 90 degrees. 0 leaves the corners sharp.</param>
    public static Outline RoundedClosed(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(OutlineCorners.Round(corners, radius, steps, isClosed: true));

    /// <summary>Creates an open outline with rounded corners.</summary>
    /// <param name="radius">Radius of the corners. It is reduced if the sides are too short.</param>
    /// <param name="steps">Number of segments per 90 degrees. 0 leaves the corners sharp.</param>
    public static Outline RoundedOpen(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(OutlineCorners.Round(corners, radius, steps, isClosed: false));

    /// <summary>Creates an open outline with smooth normals, so that it is shaded like a curve without extra points.</summary>
    public static Outline SmoothOpen(params ReadOnlySpan<Vector2> corners) => new(OutlineCorners.Smooth(corners, isClosed: false));

    /// <summary>
    /// Creates a closed outline with smooth normals, so that it is shaded like a curve without extra points, for example for petals.
    /// </summary>
    public static Outline SmoothClosed(params ReadOnlySpan<Vector2> corners) => new(OutlineCorners.Smooth(corners, isClosed: true));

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

    /// <summary>Creates an arc of the right half of an ellipse, as a profile for a <see cref="Lathe"/>.</summary>
    /// <param name="fromDegrees">Start angle: 0 is the bottom of the ellipse, 90 its side, 180 its top.</param>
    /// <param name="toDegrees">End angle, measured in the same way.</param>
    public static Outline Arc(Vector2 radii, int steps, float fromDegrees = 0, float toDegrees = 180)
    {
        var points = new List<Point>();
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(fromDegrees, toDegrees, (float)i / steps)));
            points.Add(new(new(radii.X * sin, -radii.Y * cos), Vector2.Normalize(new(sin / radii.X, -cos / radii.Y))));
        }
        return new(points);
    }

    /// <summary>Returns the outline in reverse order and with inverted normals, for use as a hole.</summary>
    public Outline Reversed() => new(Points.Reverse().Select(point => new Point(point.Position, -point.Normal)).ToList());

    /// <summary>Returns a copy of the outline, translated by an offset.</summary>
    public Outline At(float x, float y) =>
        new([.. Points.Select(point => point with { Position = point.Position + new Vector2(x, y) })]);
}
