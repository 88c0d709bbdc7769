namespace Toybox.Toys.Animals.Kinds;

/// <summary>Builds turtle and tortoise shells, patterned with one plate on top and a ring of six around it.</summary>
static class TurtleShell
{
    const float Gloss = .4f;

    /// <summary>Creates a shell shape: a dome with a flat underside and a rim.</summary>
    /// <param name="bottom">Height of the flat underside (y position).</param>
    public static Shape CreateShape(Shape dome, float bottom, Shape rim) =>
        dome.IntersectedWith(blendDistance: .06f, Sdf.Above(bottom)).UnionWith(blendDistance: .05f, rim);

    /// <summary>Creates a shell with painted plates.</summary>
    /// <param name="seams">Colour of the rim and of the seams between the plates.</param>
    /// <param name="plateSize">Distance from a plate's centre to its edge, in peg spacings.</param>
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
