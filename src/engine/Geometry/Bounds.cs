namespace Toybox;

/// <summary>Axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>Empty bounding box, to be extended with <see cref="Including(Vector3)"/>.</summary>
    public static readonly Bounds Empty = new(new(float.MaxValue), new(float.MinValue));

    public bool IsEmpty => Min.X > Max.X;

    public Vector3 Centre => (Min + Max) / 2;

    /// <summary>Radius of the bounding sphere: distance from the centre to a corner.</summary>
    public float Radius => Vector3.Distance(Min, Max) / 2;

    public float SurfaceArea
    {
        get
        {
            var size = Max - Min;
            return 2 * (size.X * size.Y + size.Y * size.Z + size.Z * size.X);
        }
    }

    /// <summary>Returns the bounding box of all points, or the default value if there are none.</summary>
    public static Bounds FromPoints(IEnumerable<Vector3> points)
    {
        var bounds = Empty;
        foreach (var point in points) bounds = bounds.Including(point);
        return bounds.IsEmpty ? default : bounds;
    }

    /// <summary>Returns the smallest bounding box that contains this box and a point.</summary>
    public Bounds Including(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    /// <summary>Returns the smallest bounding box that contains both boxes.</summary>
    public Bounds Including(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Returns a copy of the box that is expanded by a distance on all sides.</summary>
    public Bounds ExpandedBy(float distance) => new(Min - new Vector3(distance), Max + new Vector3(distance));

    /// <summary>Returns the axis-aligned bounding box of the transformed box.</summary>
    public Bounds Transformed(Matrix4x4 matrix)
    {
        Vector3 halfSize = (Max - Min) / 2;
        Vector3 centre = Vector3.Transform(Centre, matrix);
        var newHalfSize = Vector3.Abs(new(matrix.M11, matrix.M12, matrix.M13)) * halfSize.X
            + Vector3.Abs(new(matrix.M21, matrix.M22, matrix.M23)) * halfSize.Y
            + Vector3.Abs(new(matrix.M31, matrix.M32, matrix.M33)) * halfSize.Z;
        return new(centre - newHalfSize, centre + newHalfSize);
    }

    /// <summary>Whether this box completely contains another one.</summary>
    public bool Contains(Bounds other) => Vector3.Min(Min, other.Min) == Min && Vector3.Max(Max, other.Max) == Max;

    public bool Intersects(Bounds other)
    {
        var min = Vector3.Max(Min, other.Min);
        var max = Vector3.Min(Max, other.Max);
        return min.X <= max.X && min.Y <= max.Y && min.Z <= max.Z;
    }

    /// <summary>
    /// Returns the distance at which a ray enters the box, in multiples of the direction's length. Returns 0 if the ray starts inside, or
    /// null if it misses.
    /// </summary>
    internal float? GetRayEntryDistance(Vector3 from, Vector3 direction)
    {
        Vector3 toMin = (Min - from) / direction;
        Vector3 toMax = (Max - from) / direction;
        Vector3 entries = Vector3.Min(toMin, toMax);
        Vector3 exits = Vector3.Max(toMin, toMax);
        float entry = MathF.Max(MathF.Max(entries.X, entries.Y), MathF.Max(entries.Z, 0));
        float exit = MathF.Min(MathF.Min(exits.X, exits.Y), exits.Z);
        return entry <= exit ? entry : null;
    }

    /// <summary>Returns the distance from a point to the box, or 0 if the point is inside.</summary>
    public float DistanceTo(Vector3 point) => Vector3.Distance(point, Vector3.Clamp(point, Min, Max));
}
