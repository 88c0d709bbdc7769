using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>Two-dimensional shape made of polygons (rings). A ring inside another one is a hole.</summary>
sealed class FlatShape(params Vector2[][] rings)
{
    /// <summary>
    /// Minimum area of a polygon ring, in square drawing units. Smaller rings are slivers left over from a cut, and are discarded.
    /// </summary>
    const float MinRingArea = .6f;

    public Vector2[][] Rings => rings;

    /// <summary>Lower left corner of the shape's bounding box.</summary>
    public Vector2 Min { get; } = rings.SelectMany(static ring => ring).Aggregate(new Vector2(float.MaxValue), Vector2.Min);

    /// <summary>Upper right corner of the shape's bounding box.</summary>
    public Vector2 Max { get; } = rings.SelectMany(static ring => ring).Aggregate(new Vector2(float.MinValue), Vector2.Max);

    /// <summary>Centre of the shape's bounding box.</summary>
    public Vector2 Centre => (Min + Max) / 2;

    /// <summary>Copy of the shape, reflected across the y axis.</summary>
    public FlatShape Mirrored => Transformed(static corner => corner with { X = -corner.X });

    /// <summary>Returns the union of two shapes.</summary>
    public static FlatShape operator +(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Union);

    /// <summary>Subtracts the second shape from the first.</summary>
    public static FlatShape operator -(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Difference);

    /// <summary>Returns the intersection of two shapes.</summary>
    public static FlatShape operator &(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Intersect);

    /// <summary>Converts a Skia path to a shape. Curves are approximated by short straight polygons.</summary>
    public static FlatShape FromPath(SKPath path)
    {
        List<List<Vector2>> polygons = [];
        using var iterator = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (var verb = iterator.Next(points); verb != SKPathVerb.Done; verb = iterator.Next(points))
        {
            Vector2[] controlPoints = [.. points.Select(static point => new Vector2(point.X, point.Y))];
            switch (verb)
            {
                case SKPathVerb.Move:
                    polygons.Add([controlPoints[0]]);
                    break;
                case SKPathVerb.Line:
                    polygons[^1].Add(controlPoints[1]);
                    break;
                case SKPathVerb.Quad:
                    polygons[^1].AddRange(GetCurvePoints(controlPoints, [1, 2, 1]));
                    break;
                case SKPathVerb.Conic:
                    polygons[^1].AddRange(GetCurvePoints(controlPoints, [1, 2 * iterator.ConicWeight(), 1]));
                    break;
                case SKPathVerb.Cubic:
                    polygons[^1].AddRange(GetCurvePoints(controlPoints, [1, 3, 3, 1]));
                    break;
            }
        }
        return new([.. polygons.Select(WithoutDuplicates).Where(static ring => MathF.Abs(GetArea(ring)) > MinRingArea)]);
    }

    public FlatShape Moved(float x, float y) => Transformed(corner => corner + new Vector2(x, y));

    public FlatShape Scaled(float factor) => Transformed(corner => corner * factor);

    /// <summary>Returns the shape rotated anticlockwise around a point.</summary>
    public FlatShape Rotated(float degrees, float x, float y)
    {
        var rotation = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), new(x, y));
        return Transformed(corner => Vector2.Transform(corner, rotation));
    }

    public bool Contains(Vector2 point) => rings.Count(ring => IsInsideRing(ring, point)) % 2 == 1;

    public bool Overlaps(FlatShape other)
    {
        bool doBoundsOverlap = Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;
        return doBoundsOverlap && (GetEdgeSamples().Any(other.Contains) || other.GetEdgeSamples().Any(Contains));
    }

    /// <summary>Returns points at regular distances along all edges of the shape.</summary>
    public IEnumerable<Vector2> GetEdgeSamples()
    {
        const float Spacing = 2;
        foreach (var ring in rings)
            for (int i = 0; i < ring.Length; i++)
            {
                Vector2 start = ring[i];
                Vector2 end = ring[(i + 1) % ring.Length];
                float length = Vector2.Distance(start, end);
                for (float distance = 0; distance < length; distance += Spacing) yield return Vector2.Lerp(start, end, distance / length);
            }
    }

    /// <summary>
    /// Returns the separate parts of the shape. In each part, the first ring (polygon) is the outline, which runs anticlockwise. It is
    /// followed by the holes, which run clockwise.
    /// </summary>
    public IEnumerable<FlatShape> GetIslands()
    {
        var ringsByIsHole = rings.ToLookup(ring => rings.Count(other => other != ring && IsInsideRing(other, ring[0])) % 2 == 1);
        var outlines = ringsByIsHole[false];
        var holes = ringsByIsHole[true];
        return outlines.Select(CreateIsland);

        FlatShape CreateIsland(Vector2[] outline)
        {
            var ownHoles = holes.Where(hole => IsInsideRing(outline, hole[0]));
            return new([Oriented(outline, 1), .. ownHoles.Select(static hole => Oriented(hole, -1))]);
        }

        static Vector2[] Oriented(Vector2[] ring, int direction) => GetArea(ring) * direction > 0 ? ring : [.. ring.Reverse()];
    }

    static FlatShape Combine(FlatShape left, FlatShape right, SKPathOp operation)
    {
        using SKPath first = left.ToPath(), second = right.ToPath();
        using var result = first.Op(second, operation)
            ?? throw new InvalidOperationException($"The shapes around {left.Centre} cannot be combined.");
        return FromPath(result);
    }

    /// <summary>Returns points on a rational Bézier curve, without its start.</summary>
    /// <param name="weights">Weight of each control point, multiplied by its binomial coefficient.</param>
    static IEnumerable<Vector2> GetCurvePoints(Vector2[] controlPoints, float[] weights)
    {
        // Number of steps per square root of the curve's length.
        const float StepDensity = 1.7f;
        const int MinSteps = 2, MaxSteps = 14;
        float length = Enumerable.Range(0, weights.Length - 1).Sum(i => Vector2.Distance(controlPoints[i], controlPoints[i + 1]));
        int steps = Math.Clamp((int)(StepDensity * MathF.Sqrt(length)), MinSteps, MaxSteps);
        for (int step = 1; step <= steps; step++) yield return EvaluateCurve(controlPoints, weights, step / (float)steps);
    }

    static Vector2 EvaluateCurve(Vector2[] controlPoints, float[] weights, float t)
    {
        int degree = weights.Length - 1;
        // The third coordinate is the sum of the weights.
        var sum = Vector3.Zero;
        for (int i = 0; i <= degree; i++)
            sum += new Vector3(controlPoints[i], 1) * weights[i] * MathF.Pow(t, i) * MathF.Pow(1 - t, degree - i);
        return sum.AsVector2() / sum.Z;
    }

    // Removes duplicate corners of a polygon, because there is no direction between two corners at the same position.
    static Vector2[] WithoutDuplicates(List<Vector2> corners)
    {
        const float MinDistance = .05f;
        return [.. corners.Where((corner, i) => Vector2.Distance(corner, corners[(i + 1) % corners.Count]) > MinDistance)];
    }

    /// <summary>Returns the area of a polygon by the shoelace formula. The area is negative if the corners run clockwise.</summary>
    static float GetArea(Vector2[] ring)
    {
        return ring.Select(CrossWithNext).Sum() / 2;

        float CrossWithNext(Vector2 corner, int i)
        {
            var next = ring[(i + 1) % ring.Length];
            return corner.X * next.Y - corner.Y * next.X;
        }
    }

    /// <summary>
    /// Returns whether a polygon contains a point, by the even-odd rule: a ray from the point to the right crosses the polygon an odd
    /// number of times.
    /// </summary>
    static bool IsInsideRing(Vector2[] ring, Vector2 point)
    {
        bool isInside = false;
        var start = ring[^1];
        foreach (var end in ring)
        {
            bool isAtHeight = start.Y > point.Y != end.Y > point.Y;
            if (isAtHeight && point.X < start.X + (point.Y - start.Y) / (end.Y - start.Y) * (end.X - start.X)) isInside = !isInside;
            start = end;
        }
        return isInside;
    }

    FlatShape Transformed(Func<Vector2, Vector2> transform) => new([.. rings.Select(ring => ring.Select(transform).ToArray())]);

    SKPath ToPath()
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var ring in rings) builder.AddPoly(ring.Select(static corner => new SKPoint(corner.X, corner.Y)).ToArray(), close: true);
        return builder.Detach();
    }
}
