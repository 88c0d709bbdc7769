namespace Toybox.Toys.People;

/// <summary>Shapes of hair and head coverings, relative to the centre of the head.</summary>
static class HairShapes
{
    public static Shape InflateSkull(float thickness) => HeadBuilder.Skull.Inflated(thickness);

    /// <summary>Creates the shape of cropped hair that ends along a line from the forehead over the ears to the nape.</summary>
    public static Shape CreateCrop(float thickness) =>
        InflateSkull(thickness).IntersectedWith(blendDistance: .08f, Sdf.HalfSpace(new(0, -.80f, .60f), height: .08f));

    /// <summary>Creates the shape of hair that covers the ears and ends at the same height all round.</summary>
    public static Shape CreateBonnet(float thickness, float endHeight) =>
        InflateSkull(thickness).UnionWith(blendDistance: .2f, Sdf.Ellipsoid(.92f, .55f, .74f).At(0, -.16f, -.18f).Inflated(thickness * .6f))
        .IntersectedWith(blendDistance: .08f, Sdf.HalfSpace(new(0, -.42f, .90f), height: .40f))
        .IntersectedWith(blendDistance: .08f, Sdf.Above(endHeight));

    /// <summary>Creates the shape of a turban: a dome with two crossed wraps.</summary>
    public static Shape CreateTurban()
    {
        var dome = Sdf.Ellipsoid(.70f, .36f, .62f).At(0, .66f, -.06f);
        var lowerWrap = Sdf.Torus(radius: .70f, tubeRadius: .21f).Scaled(1.12f, 1, 1).Rotated(x: -14, z: 9).At(0, .38f, -.04f);
        var upperWrap = Sdf.Torus(radius: .60f, tubeRadius: .20f).Scaled(1.12f, 1, 1).Rotated(x: -9, z: -11).At(0, .60f, -.06f);
        return Sdf.SmoothUnion(blendDistance: .04f, dome, lowerWrap, upperWrap);
    }

    /// <summary>Creates the shape of curls spread evenly over the head, leaving the face free.</summary>
    /// <param name="scale">Distance of the curls from the centre of the head, relative to the size of the head.</param>
    /// <param name="minHeight">Minimum height of the curls, from -1 (bottom of the head) to 1 (top).</param>
    public static Shape CreateCurls(int count, float radius, float scale, float minHeight)
    {
        var radii = new Vector3(.90f, .80f, .82f) * scale;
        var directions = Sdf.PointsOnSphere(count, minHeight).Where(IsOffFace);
        return Sdf.SphereCluster(radius, blendDistance: .04f, [.. directions.Select(direction => direction * radii)]);
    }

    static bool IsOffFace(Vector3 direction) => direction.Z * .6f - direction.Y * .8f < .05f;
}
