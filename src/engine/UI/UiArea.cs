namespace Toybox;

/// <summary>Axis-aligned rectangle, defined by its lower left and upper right corner.</summary>
public readonly record struct UiArea(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public Vector2 Centre => (Min + Max) / 2;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    /// <summary>Returns the area reduced by an inset on each side.</summary>
    public UiArea Inset(UiInsets edges) => new(Min + new Vector2(edges.Left, edges.Bottom), Max - new Vector2(edges.Right, edges.Top));

    /// <summary>Returns the area enlarged by a distance on all sides.</summary>
    public UiArea Expanded(float distance) => new(Min - new Vector2(distance), Max + new Vector2(distance));

    /// <summary>Returns the bounds of the area in another space. Only exact if that space is not rotated relative to the area.</summary>
    public UiArea Transformed(in Matrix4x4 matrix)
    {
        Vector2 a = Vector2.Transform(Min, matrix);
        Vector2 b = Vector2.Transform(Max, matrix);
        return new(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    /// <summary>
    /// Returns the point at the given fractions of the width and height. (0, 0) is the lower left corner, (1, 1) the upper right corner.
    /// </summary>
    public Vector2 PointAt(Vector2 fraction) => Min + Size * fraction;
}
