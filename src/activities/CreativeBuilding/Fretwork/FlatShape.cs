using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>A flat shape made of closed rings of corners. A ring within another one is a hole.</summary>
sealed class FlatShape(params Vector2[][] rings)
{
    /// <summary>Rings with less area are splinters of a cut.</summary>
    const float MinRingArea = .6f;

    public Vector2[][] Rings => rings;

    public Vector2 Low { get; } = rings.SelectMany(static ring => ring).Aggregate(new Vector2(float.MaxValue), Vector2.Min);

    public Vector2 High { get; } = rings.SelectMany(static ring => ring).Aggregate(new Vector2(float.MinValue), Vector2.Max);

    public Vector2 Middle => (Low + High) / 2;

    /// <summary>On the other side of the model's middle.</summary>
    public FlatShape Mirrored => Transformed(static corner => corner with { X = -corner.X });

    public static FlatShape operator +(FlatShape form, FlatShape other) => Combine(form, other, SKPathOp.Union);

    public static FlatShape operator -(FlatShape form, FlatShape other) => Combine(form, other, SKPathOp.Difference);

    public static FlatShape operator &(FlatShape form, FlatShape other) => Combine(form, other, SKPathOp.Intersect);

    /// <summary>Curves become short straight lines.</summary>
    public static FlatShape Of(SKPath path)
    {
        List<List<Vector2>> lines = [];
        using var steps = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            Vector2[] at = [.. points.Select(static point => new Vector2(point.X, point.Y))];
            if (verb == SKPathVerb.Move) lines.Add([at[0]]);
            else if (verb == SKPathVerb.Line) lines[^1].Add(at[1]);
            else if (verb == SKPathVerb.Cubic) lines[^1].AddRange(Curve(at, [1, 3, 3, 1]));
            else if (verb != SKPathVerb.Close)
                lines[^1].AddRange(Curve(at, [1, verb == SKPathVerb.Conic ? 2 * steps.ConicWeight() : 2, 1]));
        }
        return new([.. lines.Select(WithoutDuplicates).Where(static ring => MathF.Abs(AreaOf(ring)) > MinRingArea)]);
    }

    public FlatShape Moved(float x, float y) => Transformed(corner => corner + new Vector2(x, y));

    public FlatShape Scaled(float progress) => Transformed(corner => corner * progress);

    /// <summary>Against the clock, about a point.</summary>
    public FlatShape Rotated(float degrees, float x, float y)
    {
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), new(x, y));
        return Transformed(corner => Vector2.Transform(corner, turn));
    }

    public bool Contains(Vector2 point) => rings.Count(ring => Encloses(ring, point)) % 2 == 1;

    public bool Overlaps(FlatShape other) => Low.X < other.High.X && other.Low.X < High.X && Low.Y < other.High.Y && other.Low.Y < High.Y
        && (EdgeSamples().Any(other.Contains) || other.EdgeSamples().Any(Contains));

    /// <summary>Points all along its edge.</summary>
    public IEnumerable<Vector2> EdgeSamples()
    {
        const float Apart = 2;
        foreach (var ring in rings)
            for (int i = 0; i < ring.Length; i++)
            {
                Vector2 from = ring[i];
                Vector2 to = ring[(i + 1) % ring.Length];
                for (float way = 0, length = Vector2.Distance(from, to); way < length; way += Apart)
                    yield return Vector2.Lerp(from, to, way / length);
            }
    }

    /// <summary>Its separate pieces: each has its rim first, against the clock, and then its holes the other way round.</summary>
    public IEnumerable<FlatShape> Islands()
    {
        var isHole = rings.ToLookup(ring => rings.Count(other => other != ring && Encloses(other, ring[0])) % 2 == 1);
        return isHole[false].Select(rim =>
            new FlatShape([Wound(rim, 1), .. isHole[true].Where(hole => Encloses(rim, hole[0])).Select(static hole => Wound(hole, -1))]));

        static Vector2[] Wound(Vector2[] ring, int direction) => AreaOf(ring) * direction > 0 ? ring : [.. ring.Reverse()];
    }

    static FlatShape Combine(FlatShape form, FlatShape other, SKPathOp how)
    {
        using SKPath first = form.ToPath(), second = other.ToPath();
        using var result = first.Op(second, how)
            ?? throw new InvalidOperationException($"The forms about {form.Middle} cannot be combined.");
        return Of(result);
    }

    static IEnumerable<Vector2> Curve(Vector2[] handles, float[] weights)
    {
        int last = weights.Length - 1;
        float length = Enumerable.Range(0, last).Sum(i => Vector2.Distance(handles[i], handles[i + 1]));
        int steps = Math.Clamp((int)(1.7f * MathF.Sqrt(length)), 2, 14);
        for (int step = 1; step <= steps; step++)
        {
            float t = step / (float)steps;
            var sum = Vector3.Zero;
            for (int i = 0; i <= last; i++) sum += new Vector3(handles[i], 1) * weights[i] * MathF.Pow(t, i) * MathF.Pow(1 - t, last - i);
            yield return sum.AsVector2() / sum.Z;
        }
    }

    // Corners that lie on each other have no direction between them.
    static Vector2[] WithoutDuplicates(List<Vector2> line) =>
        [.. line.Where((corner, i) => Vector2.Distance(corner, line[(i + 1) % line.Count]) > .05f)];

    static float AreaOf(Vector2[] ring) =>
        ring.Select((from, i) => from.X * ring[(i + 1) % ring.Length].Y - from.Y * ring[(i + 1) % ring.Length].X).Sum() / 2;

    static bool Encloses(Vector2[] ring, Vector2 point)
    {
        bool isInside = false;
        for (int i = 0, before = ring.Length - 1; i < ring.Length; before = i++)
        {
            Vector2 from = ring[before];
            Vector2 to = ring[i];
            if (from.Y > point.Y != to.Y > point.Y && point.X < from.X + (point.Y - from.Y) / (to.Y - from.Y) * (to.X - from.X))
                isInside = !isInside;
        }
        return isInside;
    }

    FlatShape Transformed(Func<Vector2, Vector2> change) => new([.. rings.Select(ring => ring.Select(change).ToArray())]);

    SKPath ToPath()
    {
        using var pen = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in rings) pen.AddPoly(ring.Select(static corner => new SKPoint(corner.X, corner.Y)).ToArray(), close: true);
        return pen.Detach();
    }
}
