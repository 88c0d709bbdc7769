namespace Toybox;

/// <summary>
/// Region of a surface with its own paint: the part inside a shape. The mesh is cut along the border of the region, so that the border is
/// always sharp.
/// </summary>
public readonly record struct PaintRegion(Shape Region, Paint Paint)
{
    /// <summary>Returns an array with one paint region, or an empty array if the colour is null.</summary>
    public static PaintRegion[] Optional(Colour? colour, Shape region, float gloss = .3f) =>
        colour is { } paint ? [new(region, paint.WithGloss(gloss))] : [];
}
