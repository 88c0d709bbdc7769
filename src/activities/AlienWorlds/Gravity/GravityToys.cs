namespace Mobbi.SpaceShuttle;

/// <summary>Models of the rocks in the gravity sub-scene, in toy units.</summary>
static class GravityToys
{
    /// <summary>Model of a rock on which the star brick stands.</summary>
    public static readonly Model Rock = ShapeMesher.Build(
        Sdf.SmoothUnion(.3f, Sdf.Ellipsoid(1.9f, 1, 1.4f), Sdf.Sphere(.8f).At(-.9f, -.4f, -.2f), Sdf.Sphere(.7f).At(.9f, -.5f, .1f))
            .Intersect(.15f, Sdf.HalfSpace(Vector3.UnitY, .7f)),
        new Colour(0x8C7AA8).WithGloss(.2f), [], grain: .14f);

    /// <summary>Creates a row of squat, layered rocks for the background of the heavy world.</summary>
    public static Model CreateCrags(int seed, Colour rock, Colour top, float height) => Model.Create(mesh =>
    {
        var random = new Random(seed);
        for (float x = -15; x < 15;)
        {
            float width = 1.6f + 1.8f * random.NextSingle();
            float towerHeight = height * (.55f + .45f * random.NextSingle());
            mesh.Paint = rock.WithGloss(.15f);
            using (mesh.PushTransform(x + width, 0, .6f * random.NextSingle()))
            {
                mesh.AddRevolved(20, .25f, new(0, -.4f), new(width * 1.15f, -.4f), new(width * .94f, towerHeight * .5f),
                    new(width * 1.06f, towerHeight * .56f), new(width * .8f, towerHeight), new(0, towerHeight));
                mesh.Paint = top.WithGloss(.2f);
                mesh.AddRevolved(20, .12f, new(0, towerHeight - .05f), new(width * .86f, towerHeight - .05f),
                    new(width * .84f, towerHeight + .22f), new(0, towerHeight + .24f));
            }
            x += 1.55f * width;
        }
    });
}
