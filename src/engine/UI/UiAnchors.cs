namespace Toybox;

/// <summary>Attachment of a rectangle to its parent.</summary>
/// <param name="Min">Anchor of the lower left corner, as fractions of the parent's size.</param>
/// <param name="Max">Anchor of the upper right corner, as fractions of the parent's size.</param>
/// <param name="Pivot">Centre of rotation and scaling, as fractions of the rectangle's own size.</param>
readonly record struct UiAnchors(Vector2 Min, Vector2 Max, Vector2 Pivot)
{
    /// <summary>Attaches a point of the rectangle to the same point of the parent.</summary>
    public static UiAnchors At(Vector2 point) => new(point, point, point);

    /// <summary>Returns the point of the parent's area from which the position of the pivot is measured.</summary>
    public Vector2 GetOrigin(UiArea parent) => parent.PointAt(Min + (Max - Min) * Pivot);

    /// <summary>Returns the distance between both anchors in the parent's area. It is 0 for a rectangle with a fixed size.</summary>
    public Vector2 GetDistance(UiArea parent) => parent.Size * (Max - Min);
}
