using static Toybox.Toys.People.HairStrands;

namespace Toybox.Toys.People;

/// <summary>Basic shapes that several hairstyles share, relative to the centre of the head.</summary>
static class HairShapes
{
    public static Shape InflateSkull(float thickness) => FigureBuilder.Skull.Inflated(thickness);

    /// <summary>Creates the shape of hair that ends at a line from the forehead over the ears to the nape.</summary>
    public static Shape CreateCrop(float thickness) =>
        InflateSkull(thickness).IntersectedWith(blendDistance: .08f, Sdf.HalfSpace(new(0, -.80f, .60f), height: .08f));

    /// <summary>Creates the shape of hair that covers the ears and ends at the same height all around.</summary>
    public static Shape CreateBonnet(float thickness, float endHeight) =>
        InflateSkull(thickness).UnionWith(blendDistance: .2f, Sdf.Ellipsoid(.92f, .55f, .74f).At(0, -.16f, -.18f).Inflated(thickness * .6f))
        .IntersectedWith(blendDistance: .08f, Sdf.HalfSpace(new(0, -.42f, .90f), height: .40f))
        .IntersectedWith(blendDistance: .08f, Sdf.Above(endHeight));

    /// <summary>Creates the shape of a fringe that consists of tufts side by side.</summary>
    /// <param name="tipHeight">Height of the tips of the middle tufts.</param>
    /// <param name="sideways">Distance by which the tips are combed to one side.</param>
    public static Shape CreateFringe(int tufts, float tipHeight, float sideways)
    {
        return Sdf.SmoothUnion(blendDistance: .03f, [.. Enumerable.Range(0, tufts).Select(CreateTuft)]);

        Shape CreateTuft(int i)
        {
            float x = 1.16f * ((i + .5f) / tufts - .5f);
            Vector3 root = new(x * .72f, .56f, .46f);
            Vector3 tip = new(x * 1.1f + sideways, tipHeight + .10f * x * x, .80f - .42f * x * x);
            return Sdf.Capsule(root, tip, .74f / tufts, .46f / tufts);
        }
    }

    /// <summary>Creates the shape of a long fringe that falls to both sides of the face.</summary>
    public static Shape CreateLongFringe() =>
        Sdf.SmoothUnion(blendDistance: .04f,
            CreateStrand(.20f, new(.06f, .70f, .50f), new(.44f, .54f, .58f), new(.76f, .16f, .40f))).Mirrored();

    /// <summary>Creates the shape of a short fringe that is parted in the middle.</summary>
    public static Shape CreatePartedFringe() =>
        CreateStrand(.15f, new(0, .64f, .58f), new(.40f, .50f, .56f), new(.66f, .26f, .40f)).Mirrored();

    /// <summary>Creates the shape of a turban: a dome and two wraps that cross each other.</summary>
    public static Shape CreateTurban()
    {
        var dome = Sdf.Ellipsoid(.70f, .36f, .62f).At(0, .66f, -.06f);
        var lowerWrap = Sdf.Torus(radius: .70f, tubeRadius: .21f).Scaled(1.12f, 1, 1).Rotated(x: -14, z: 9).At(0, .38f, -.04f);
        var upperWrap = Sdf.Torus(radius: .60f, tubeRadius: .20f).Scaled(1.12f, 1, 1).Rotated(x: -9, z: -11).At(0, .60f, -.06f);
        return Sdf.SmoothUnion(blendDistance: .04f, dome, lowerWrap, upperWrap);
    }

    /// <summary>Creates the shape of curls that are evenly spread over an ellipsoid.</summary>
    /// <param name="minHeight">Minimum height of the curls, from -1 for the bottom to 1 for the top of the ellipsoid.</param>
    /// <param name="onHead">Whether the ellipsoid is the head. If so, the face stays free of curls.</param>
    public static Shape CreateCurls(int count, float radius, float scale, float minHeight, bool onHead = true)
    {
        var radii = (onHead ? new Vector3(.90f, .80f, .82f) : Vector3.One) * scale;
        var directions = Sdf.PointsOnSphere(count, minHeight).Where(p => !onHead || p.Z * .6f - p.Y * .8f < .05f);
        return Sdf.SphereCluster(radius, blendDistance: .04f, [.. directions.Select(p => p * radii)]);
    }
}
