namespace Toybox.Toys.Food;

/// <summary>Extension method that cuts wedges from round food.</summary>
static class Wedges
{
    /// <summary>
    /// Cuts a wedge out of a round shape, such as a slice from a cake. The tip of the wedge is at the centre of the shape, and points
    /// towards the camera.
    /// </summary>
    /// <param name="halfAngle">Half the angle at the tip, in degrees.</param>
    /// <param name="inset">Distance by which both cut faces are moved inwards, in units.</param>
    /// <param name="rounding">Radius of the rounded edges along the cuts, in units.</param>
    public static Shape CutWedge(this Shape shape, float halfAngle, float inset = 0, float rounding = .05f)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(halfAngle));
        return shape.IntersectedWith(rounding, Sdf.HalfSpace(new(cos, 0, -sin), -inset))
            .IntersectedWith(rounding, Sdf.HalfSpace(new(-cos, 0, -sin), -inset));
    }
}
