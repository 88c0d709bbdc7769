namespace Toybox.Toys.Scenery;

/// <summary>Rectangular area of a <see cref="WallPanel"/>, in units.</summary>
readonly record struct WallArea(Vector2 LowerLeft, Vector2 UpperRight)
{
    public WallArea(float left, float bottom, float right, float top) : this(new(left, bottom), new(right, top)) { }

    /// <summary>
    /// Returns the part of the area between two heights. If there is no overlap, the result is inverted: its upper edge is below its lower
    /// edge.
    /// </summary>
    public WallArea Clip(float bottom, float top) =>
        new(LowerLeft.X, MathF.Max(LowerLeft.Y, bottom), UpperRight.X, MathF.Min(UpperRight.Y, top));
}
