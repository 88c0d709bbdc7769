namespace Toybox;

/// <summary>A box along the axes that holds a thing.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;

    /// <summary>From the middle to a corner.</summary>
    public float Radius => Vector3.Distance(Min, Max) / 2;

    public static Bounds FromPoints(IEnumerable<Vector3> points)
    {
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (var point in points)
        {
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        return low.X > high.X ? default : new(low, high);
    }

    /// <summary>The box around this one after it has been turned and moved.</summary>
    public Bounds Transformed(Matrix4x4 place)
    {
        Vector3 half = (Max - Min) / 2;
        Vector3 centre = Vector3.Transform(Centre, place);
        var reach = Vector3.Abs(new(place.M11, place.M12, place.M13)) * half.X + Vector3.Abs(new(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new(place.M31, place.M32, place.M33)) * half.Z;
        return new(centre - reach, centre + reach);
    }

    public bool Intersects(Bounds other) => Vector3.Min(Max, other.Max) is var high && Vector3.Max(Min, other.Min) is var low
        && low.X <= high.X && low.Y <= high.Y && low.Z <= high.Z;

    /// <summary>How many times a way leads from a point to the box, 0 from inside; none if it leads past.</summary>
    internal float? Intersect(Vector3 from, Vector3 direction)
    {
        Vector3 one = (Min - from) / direction;
        Vector3 other = (Max - from) / direction;
        Vector3 enters = Vector3.Min(one, other);
        Vector3 leaves = Vector3.Max(one, other);
        float nearest = MathF.Max(MathF.Max(enters.X, enters.Y), MathF.Max(enters.Z, 0));
        return nearest <= MathF.Min(MathF.Min(leaves.X, leaves.Y), leaves.Z) ? nearest : null;
    }

    public float Distance(Vector3 point) => Vector3.Distance(point, Vector3.Clamp(point, Min, Max));
}
