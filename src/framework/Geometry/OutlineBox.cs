namespace Mobbi;

/// <summary>Axis-aligned bounding box of a 2D outline. Allocation-free alternative to <see cref="GeometryClasses.MyBounds"/>.</summary>
readonly record struct OutlineBox(Vector2 Min, Vector2 Max)
{
    /// <summary>Converts a <see cref="GeometryClasses.MyBounds"/> bounding box.</summary>
    public OutlineBox(GeometryClasses.MyBounds bounds) : this(bounds.min, bounds.max) { }

    /// <summary>Returns the bounding box of a line segment.</summary>
    public static OutlineBox Between(Vector2 start, Vector2 end) => new(Vector2.Min(start, end), Vector2.Max(start, end));

    /// <summary>
    /// Returns the bounding box of an outline. For an empty outline, the minimum is positive infinity and the maximum negative infinity.
    /// </summary>
    public static OutlineBox Around(IReadOnlyList<Vector2> outline)
    {
        Vector2 min = new(float.PositiveInfinity);
        Vector2 max = new(float.NegativeInfinity);
        for (int i = 0; i < outline.Count; i++)
        {
            min = Vector2.Min(min, outline[i]);
            max = Vector2.Max(max, outline[i]);
        }
        return new(min, max);
    }

    /// <summary>Whether this bounding box contains another one. Their edges may touch.</summary>
    public bool Contains(OutlineBox other) =>
        other.Max.Y <= Max.Y && other.Min.Y >= Min.Y && other.Max.X <= Max.X && other.Min.X >= Min.X;

    /// <summary>Whether two bounding boxes overlap or touch.</summary>
    public bool Touches(OutlineBox other)
    {
        bool isApart = Min.X > other.Max.X || Max.X < other.Min.X || Min.Y > other.Max.Y || Max.Y < other.Min.Y;
        return !isApart;
    }
}
