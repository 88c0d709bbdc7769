namespace Toybox;

/// <summary>A line in the plane with rounded corners, whose points know which way is out. Closed ones run counter-clockwise.</summary>
public sealed class Outline
{
    public readonly record struct Point(Vector2 Position, Vector2 Normal);

    // Below this bend a corner is taken for part of a drawn curve and only smoothed.
    const float CurveBend = 28 * MathF.PI / 180;

    public IReadOnlyList<Point> Points { get; }

    Outline(List<Point> points) => Points = points;

    /// <param name="steps">For a quarter turn; 0 leaves the corners as they are.</param>
    public static Outline Closed(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(RoundCorners(corners, radius, steps, closed: true));

    public static Outline Open(float radius, int steps, params ReadOnlySpan<Vector2> corners) =>
        new(RoundCorners(corners, radius, steps, closed: false));

    /// <summary>An open line without rounded corners whose normals turn evenly: round to the eye at the least cost.</summary>
    public static Outline SmoothOpen(params ReadOnlySpan<Vector2> corners) => new(Smooth(corners, closed: false));

    /// <summary>The same, closed: petals and other drawn curves.</summary>
    public static Outline SmoothClosed(params ReadOnlySpan<Vector2> corners) => new(Smooth(corners, closed: true));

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

    /// <summary>Part of an ellipse from the lowest point (0) to the highest (1), for turning.</summary>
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

    /// <summary>The same line with its inside out: a hole.</summary>
    public Outline Reversed() => new(Points.Reverse().Select(p => new Point(p.Position, -p.Normal)).ToList());

    public Outline At(float x, float y) => new([.. Points.Select(p => p with { Position = p.Position + new Vector2(x, y) })]);

    static List<Point> Smooth(ReadOnlySpan<Vector2> given, bool closed)
    {
        var corners = given.ToArray();
        if (closed && Area(corners) < 0) Array.Reverse(corners);
        var points = new List<Point>();
        int count = corners.Length;
        for (int i = 0; i < count; i++)
        {
            Vector2 position = corners[i];
            Vector2 back = corners[(i + count - 1) % count];
            Vector2 next = corners[(i + 1) % count];
            var arriving = closed || i > 0 ? Out(Vector2.Normalize(position - back)) : Vector2.Zero;
            var leaving = closed || i < count - 1 ? Out(Vector2.Normalize(next - position)) : Vector2.Zero;
            points.Add(new(position, Vector2.Normalize(arriving + leaving)));
        }
        return points;
    }

    static List<Point> RoundCorners(ReadOnlySpan<Vector2> given, float radius, int steps, bool closed)
    {
        var corners = given.ToArray();
        if (closed && Area(corners) < 0) Array.Reverse(corners);
        var points = new List<Point>();
        int count = corners.Length;
        for (int i = 0; i < count; i++)
        {
            var position = corners[i];
            if (!closed && (i == 0 || i == count - 1))
            {
                var along = Vector2.Normalize(i == 0 ? corners[1] - position : position - corners[i - 1]);
                points.Add(new(position, Out(along)));
                continue;
            }
            Vector2 back = corners[(i + count - 1) % count];
            Vector2 next = corners[(i + 1) % count];
            Vector2 arriving = Vector2.Normalize(position - back);
            Vector2 leaving = Vector2.Normalize(next - position);
            float bend = MathF.Atan2(arriving.X * leaving.Y - arriving.Y * leaving.X, Vector2.Dot(arriving, leaving));
            if (steps == 0 || MathF.Abs(bend) < CurveBend)
            {
                points.Add(new(position, Vector2.Normalize(Out(arriving) + Out(leaving))));
                continue;
            }
            float room = .49f * MathF.Min(Vector2.Distance(position, back), Vector2.Distance(position, next));
            float half = MathF.Tan(MathF.Abs(bend) / 2);
            float arc = MathF.Min(radius, room / half);
            float side = MathF.Sign(bend);
            var centre = position - arriving * arc * half - side * arc * Out(arriving);
            int parts = Math.Max(1, (int)MathF.Ceiling(steps * MathF.Abs(bend) / (MathF.PI / 2)));
            for (int k = 0; k <= parts; k++)
            {
                var (sin, cos) = MathF.SinCos(bend * k / parts);
                var start = Out(arriving);
                var normal = new Vector2(start.X * cos - start.Y * sin, start.X * sin + start.Y * cos);
                points.Add(new(centre + side * arc * normal, normal));
            }
        }
        return points;
    }

    static Vector2 Out(Vector2 along) => new(along.Y, -along.X);

    static float Area(Vector2[] corners)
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
