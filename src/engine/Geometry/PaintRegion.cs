namespace Toybox;

/// <summary>A second colour on a part, wherever a shape touches it. The edge is cut into the mesh, so it is always sharp.</summary>
public readonly record struct PaintRegion(Shape Region, Paint Paint)
{
    /// <summary>One coat, or none if there is no colour.</summary>
    public static PaintRegion[] Optional(Colour? colour, Shape where, float shine = .3f) =>
        colour is { } c ? [new(where, c.Shine(shine))] : [];
}
