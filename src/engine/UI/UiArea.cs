namespace Toybox;

/// <summary>Axis-aligned rectangle, defined by its lower left and upper right corner.</summary>
public readonly record struct UiArea(Vector2 Min, Vector2 Max)
{
    // Corners of an area, as fractions of its width and height.
    static readonly Vector2[] corners = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];

    public Vector2 Size => Max - Min;

    public Vector2 Centre => (Min + Max) / 2;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    /// <summary>Returns the area, reduced by an inset on each side.</summary>
    public UiArea Inset(UiInsets edges) => new(Min + new Vector2(edges.Left, edges.Bottom), Max - new Vector2(edges.Right, edges.Top));

    /// <summary>Returns the area, expanded by a distance on all sides.</summary>
    public UiArea Expanded(float distance) => new(Min - new Vector2(distance), Max + new Vector2(distance));

    /// <summary>Transforms the area to another space. Only exact if that space is not rotated relative to the area.</summary>
    public UiArea Transformed(in Matrix4x4 matrix)
    {
        Vector2 a = Vector2.Transform(Min, matrix);
        Vector2 b = Vector2.Transform(Max, matrix);
        return new(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    /// <summary>Returns the bounding box of the area in another space, which can be rotated.</summary>
    internal UiArea GetBounds(in Matrix4x4 matrix)
    {
        Vector2 min = new(float.MaxValue);
        Vector2 max = new(float.MinValue);
        foreach (var corner in corners)
        {
            var point = Vector2.Transform(PointAt(corner), matrix);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return new(min, max);
    }

    /// <summary>Returns the intersection of two areas. Its size is 0 if they do not overlap.</summary>
    internal UiArea Intersect(UiArea other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    internal bool IsOutside(UiArea other) =>
        Min.X >= other.Max.X || Min.Y >= other.Max.Y || Max.X <= other.Min.X || Max.Y <= other.Min.Y;

    /// <summary>
    /// Converts normalised coordinates to a point in the area. (0, 0) is the lower left corner, (1, 1) the upper right corner.
    /// </summary>
    public Vector2 PointAt(Vector2 fraction) => Min + Size * fraction;
}
