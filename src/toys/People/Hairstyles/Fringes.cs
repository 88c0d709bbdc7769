using static Toybox.Toys.People.HairStrands;

namespace Toybox.Toys.People;

/// <summary>Shapes of fringes above the forehead, relative to the centre of the head.</summary>
static class Fringes
{
    /// <summary>Creates the shape of a fringe made of tufts side by side.</summary>
    /// <param name="tipHeight">Height of the tips in the middle of the fringe.</param>
    /// <param name="sideways">Distance by which the tips are swept to one side.</param>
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

    /// <summary>Creates the shape of a long fringe that frames both sides of the face.</summary>
    public static Shape CreateLongFringe() =>
        Sdf.SmoothUnion(blendDistance: .04f,
            CreateStrand(.20f, new(.06f, .70f, .50f), new(.44f, .54f, .58f), new(.76f, .16f, .40f))).Mirrored();

    /// <summary>Creates the shape of a short fringe with a centre parting.</summary>
    public static Shape CreatePartedFringe() =>
        CreateStrand(.15f, new(0, .64f, .58f), new(.40f, .50f, .56f), new(.66f, .26f, .40f)).Mirrored();

    /// <summary>Creates the shapes of the strands on both sides of a side parting.</summary>
    public static Shape[] CreateSideParting()
    {
        var fringe = CreateStrand(thickness: .20f,
            new(-.30f, .62f, .52f), new(.10f, .62f, .64f), new(.50f, .44f, .58f), new(.74f, .14f, .32f));
        var behindFringe = CreateStrand(thickness: .18f, new(-.22f, .70f, .32f), new(.30f, .68f, .40f), new(.72f, .42f, .26f));
        var otherSide = CreateStrand(thickness: .16f, new(-.34f, .68f, .50f), new(-.62f, .44f, .44f), new(-.78f, .14f, .26f));
        return [fringe, behindFringe, otherSide];
    }
}
