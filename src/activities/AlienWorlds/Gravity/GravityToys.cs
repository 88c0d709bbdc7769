namespace Mobbi.SpaceShuttle;

/// <summary>3D models of the rocks in the gravity sub-scene.</summary>
static class GravityToys
{
    /// <summary>3D model of the rock below the tappable star brick.</summary>
    public static readonly Model Rock = ShapeMesher.Build(
        Sdf.SmoothUnion(.3f, Sdf.Ellipsoid(1.9f, 1, 1.4f), Sdf.Sphere(.8f).At(-.9f, -.4f, -.2f), Sdf.Sphere(.7f).At(.9f, -.5f, .1f))
            .IntersectedWith(.15f, Sdf.Below(.7f)),
        new Colour(0x8C7AA8).WithGloss(.2f), [], cellSize: .14f);

    /// <summary>Creates a row of squat, layered rocks for the background of the high-gravity world.</summary>
    /// <param name="seed">Seed for the random sizes.</param>
    /// <param name="height">Maximum height of the rocks, in toy units.</param>
    public static Model CreateCrags(int seed, Colour rock, Colour top, float height) => Model.Create(mesh =>
    {
        const float End = 15;
        var random = new Random(seed);
        for (float x = -End; x < End;)
        {
            float radius = 1.6f + 1.8f * random.NextSingle();
            float cragHeight = height * (.55f + .45f * random.NextSingle());
            using (mesh.PushTransform(x + radius, 0, .6f * random.NextSingle())) DrawCrag(mesh, rock, top, radius, cragHeight);
            x += 1.55f * radius;
        }
    });

    static void DrawCrag(MeshBuilder mesh, Colour rock, Colour top, float radius, float height)
    {
        mesh.Paint = rock.WithGloss(.15f);
        mesh.AddRevolved(segments: 20, edgeRadius: .25f, new(0, -.4f), new(radius * 1.15f, -.4f), new(radius * .94f, height * .5f),
            new(radius * 1.06f, height * .56f), new(radius * .8f, height), new(0, height));
        mesh.Paint = top.WithGloss(.2f);
        mesh.AddRevolved(segments: 20, edgeRadius: .12f, new(0, height - .05f), new(radius * .86f, height - .05f),
            new(radius * .84f, height + .22f), new(0, height + .24f));
    }
}
