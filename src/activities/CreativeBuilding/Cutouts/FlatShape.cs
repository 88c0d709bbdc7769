using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>2D shape made of polygons (rings). A ring inside another one is a hole.</summary>
sealed class FlatShape(params Vector2[][] rings)
{
    readonly (Vector2 Min, Vector2 Max) bounds = Polygon.GetBounds([.. rings.SelectMany(static ring => ring)]);

    public Vector2[][] Rings => rings;

    /// <summary>Lower left corner of the shape's bounding box.</summary>
    public Vector2 Min => bounds.Min;

    /// <summary>Upper right corner of the shape's bounding box.</summary>
    public Vector2 Max => bounds.Max;

    /// <summary>Centre of the shape's bounding box.</summary>
    public Vector2 Centre => (Min + Max) / 2;

    /// <summary>The shape mirrored across the y axis.</summary>
    public FlatShape Mirrored => Transformed(static corner => corner with { X = -corner.X });

    /// <summary>Returns the union of two shapes.</summary>
    public static FlatShape operator +(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Union);

    /// <summary>Returns the difference of two shapes: the first without the area of the second.</summary>
    public static FlatShape operator -(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Difference);

    /// <summary>Returns the intersection of two shapes.</summary>
    public static FlatShape operator &(FlatShape left, FlatShape right) => Combine(left, right, SKPathOp.Intersect);

    public FlatShape Moved(float x, float y) => Transformed(corner => corner + new Vector2(x, y));

    FlatShape Transformed(Func<Vector2, Vector2> transform) => new([.. rings.Select(ring => ring.Select(transform).ToArray())]);

    public FlatShape Scaled(float factor) => Transformed(corner => corner * factor);

    /// <summary>Returns the shape rotated anticlockwise about a point.</summary>
    public FlatShape Rotated(float degrees, float x, float y)
    {
        var rotation = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), new(x, y));
        return Transformed(corner => Vector2.Transform(corner, rotation));
    }

    public bool Contains(Vector2 point) => rings.Count(ring => Polygon.Contains(ring, point)) % 2 == 1;

    public bool Overlaps(FlatShape other)
    {
        bool doBoundsOverlap = Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;
        return doBoundsOverlap && (GetEdgeSamples().Any(other.Contains) || other.GetEdgeSamples().Any(Contains));
    }

    /// <summary>Returns evenly spaced sample points along all edges of the shape.</summary>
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
    /// Splits the shape into its separate parts. In each part, the first ring is the anticlockwise outline, and the others are clockwise
    /// holes.
    /// </summary>
    public IEnumerable<FlatShape> GetIslands()
    {
        var ringsByIsHole = rings.ToLookup(IsHole);
        return ringsByIsHole[false].Select(CreateIsland);

        bool IsHole(Vector2[] ring) => rings.Count(other => other != ring && Polygon.Contains(other, ring[0])) % 2 == 1;

        FlatShape CreateIsland(Vector2[] outline)
        {
            var holes = ringsByIsHole[true].Where(hole => Polygon.Contains(outline, hole[0]));
            return new([Oriented(outline, isClockwise: false), .. holes.Select(static hole => Oriented(hole, isClockwise: true))]);
        }
    }

    static Vector2[] Oriented(Vector2[] ring, bool isClockwise) => Polygon.Area(ring) < 0 == isClockwise ? ring : [.. ring.Reverse()];

    static FlatShape Combine(FlatShape left, FlatShape right, SKPathOp operation)
    {
        using SKPath first = left.ToPath(), second = right.ToPath();
        using var result = first.Op(second, operation)
            ?? throw new InvalidOperationException($"The shapes around {left.Centre} cannot be combined.");
        return result.ToFlatShape();
    }
}
