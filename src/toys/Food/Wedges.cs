namespace Toybox.Toys.Food;

/// <summary>Extension method that cuts slices from round food.</summary>
static class Wedges
{
    /// <summary>
    /// Returns a wedge of a round shape, such as a slice of cake. The tip of the wedge is at the centre of the shape, and its rim at the
    /// back.
    /// </summary>
    /// <param name="halfAngle">Half the angle at the tip of the wedge, in degrees.</param>
    /// <param name="inset">Distance by which the cut faces are moved inward.</param>
    /// <param name="rounding">Radius of the edges along the cut.</param>
    public static Shape CutWedge(this Shape shape, float halfAngle, float inset = 0, float rounding = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(halfAngle));
        return shape.IntersectedWith(rounding, Sdf.HalfSpace(new(cos, 0, -sin), -inset))
            .IntersectedWith(rounding, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }
}
