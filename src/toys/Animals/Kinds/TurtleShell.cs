namespace Toybox.Toys.Animals.Kinds;

/// <summary>Creates the shell of turtles and tortoises, with a pattern of one plate on top and six around it.</summary>
static class TurtleShell
{
    const float Gloss = .4f;

    /// <summary>Creates the shape of a shell: a dome that is cut off flat, with a rim around it.</summary>
    /// <param name="bottom">Y position of the cut.</param>
    public static Shape CreateShape(Shape dome, float bottom, Shape rim) =>
        dome.IntersectedWith(blendDistance: .06f, Sdf.Above(bottom)).UnionWith(blendDistance: .05f, rim);

    /// <summary>Creates a shell from the shape of an animal's back.</summary>
    /// <param name="seams">Colour of the seams between the plates and of the rim.</param>
    /// <param name="plateSize">Distance of a plate's edge from its centre, in peg spacings.</param>
    public static ExtraPart Create(Shape shape, Colour seams, Colour plates, float plateSize)
    {
        PaintRegion platePaint = new(CreatePlates(plateSize), plates.WithGloss(Gloss));
        return new(Joint.Body, shape, seams.WithGloss(Gloss), regions: platePaint);
    }

    // Creates the paint region of the plates, as an approximate signed distance field.
    static Shape CreatePlates(float size) => position =>
    {
        const int PlatesAround = 6;
        const float MinHeight = .12f, TopPlateElevation = 1.02f, RingElevation = .56f;
        const float Outside = .1f;
        float distanceFromAxis = new Vector2(position.X, position.Z).Length();
        float azimuth = MathF.Atan2(position.Z, position.X);
        float elevation = MathF.Atan2(position.Y, distanceFromAxis);
        if (position.Y < MinHeight) return Outside;
        if (elevation > TopPlateElevation) return distanceFromAxis - size * .62f;
        float plateAzimuth = MathF.IEEERemainder(azimuth, MathF.Tau / PlatesAround);
        return new Vector2(plateAzimuth * 1.1f, (elevation - RingElevation) * 1.05f).Length() * .7f - size * .62f;
    };
}
