namespace Toybox.Toys.Scenery;

/// <summary>Rectangle on a <see cref="WallPanel"/>.</summary>
readonly record struct WallArea(Vector2 LowerLeft, Vector2 UpperRight)
{
    public WallArea(float left, float bottom, float right, float top) : this(new(left, bottom), new(right, top)) { }

    /// <summary>Returns the part of the area between two heights. If there is none, the upper edge is below the lower one.</summary>
    public WallArea Clip(float bottom, float top) =>
        new(LowerLeft.X, MathF.Max(LowerLeft.Y, bottom), UpperRight.X, MathF.Min(UpperRight.Y, top));
}
