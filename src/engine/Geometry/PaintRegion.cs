namespace Toybox;

/// <summary>
/// Region of a surface with another paint: everything inside a shape. Its border is cut into the mesh, so it is always sharp.
/// </summary>
public readonly record struct PaintRegion(Shape Region, Paint Paint)
{
    /// <summary>Returns an array with one region, or an empty array if there is no colour.</summary>
    public static PaintRegion[] Optional(Colour? colour, Shape region, float shine = .3f) =>
        colour is { } paint ? [new(region, paint.Shine(shine))] : [];
}
