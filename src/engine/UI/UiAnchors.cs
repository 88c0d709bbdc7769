namespace Toybox;

/// <summary>Anchors of a UI element, which determine how it moves and stretches with its parent.</summary>
/// <param name="Min">Anchor of the lower left corner, as fractions of the parent's size.</param>
/// <param name="Max">Anchor of the upper right corner, as fractions of the parent's size.</param>
/// <param name="Pivot">Centre of rotation and scaling, as fractions of the element's own size.</param>
readonly record struct UiAnchors(Vector2 Min, Vector2 Max, Vector2 Pivot)
{
    /// <summary>
    /// Creates anchors that attach a point of the element to the same point of its parent, for example (0, 1) for the upper left corner.
    /// </summary>
    public static UiAnchors At(Vector2 point) => new(point, point, point);

    /// <summary>Returns the anchor point in the parent's area, from which the position of the pivot is measured.</summary>
    public Vector2 GetOrigin(UiArea parent) => parent.PointAt(Min + (Max - Min) * Pivot);

    /// <summary>Returns the distance between the anchors in the parent's area, or 0 for an element with a fixed size.</summary>
    public Vector2 GetDistance(UiArea parent) => parent.Size * (Max - Min);
}
