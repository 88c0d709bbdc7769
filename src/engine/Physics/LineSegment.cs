namespace Toybox;

/// <summary>2D line segment between two points.</summary>
readonly record struct LineSegment(Vector2 From, Vector2 To)
{
    public Vector2 Min => Vector2.Min(From, To);

    public Vector2 Max => Vector2.Max(From, To);

    /// <summary>Returns the nearest point on the segment to a given point.</summary>
    public Vector2 FindNearest(Vector2 point)
    {
        var direction = To - From;
        float squaredLength = direction.LengthSquared();
        if (squaredLength == 0) return From;
        return From + direction * Math.Clamp(Vector2.Dot(point - From, direction) / squaredLength, 0, 1);
    }

    /// <summary>Whether two segments intersect or touch.</summary>
    public bool Intersects(LineSegment other)
    {
        if (IsOutside(other.Min, other.Max)) return false;
        bool reachesBothSides = SideOf(other.From) * SideOf(other.To) <= 0;
        return reachesBothSides && other.SideOf(From) * other.SideOf(To) <= 0;
    }

    /// <summary>Whether the segment's bounding rectangle is completely outside another rectangle.</summary>
    public bool IsOutside(Vector2 min, Vector2 max) => Min.X > max.X || Max.X < min.X || Min.Y > max.Y || Max.Y < min.Y;

    // Returns a positive value if a point is to the left of the line, and a negative one if it is to the right.
    float SideOf(Vector2 point) => (To.X - From.X) * (point.Y - From.Y) - (To.Y - From.Y) * (point.X - From.X);
}
