namespace Toybox.Toys.Scenery;

/// <summary>3D models of boulders, craters, dunes and the rocks of a waterfall.</summary>
public static class Rocks
{
    /// <summary>Adds a boulder to the mesh. It consists of several blended stones.</summary>
    public static void AddBoulder(this MeshBuilder mesh, Colour colour, int seed = 0, float size = 1)
    {
        var random = new Random(seed);
        float Next(float from, float to) => from + (to - from) * random.NextSingle();
        Vector4 middle = new(0, .5f, 0, 1);
        Vector4 right = new(Next(.7f, 1), .2f, Next(-.3f, .3f), Next(.55f, .75f));
        Vector4 left = new(Next(-1, -.7f), .15f, Next(-.2f, .4f), Next(.5f, .8f));
        Vector4 top = new(Next(-.3f, .3f), Next(.9f, 1.3f), 0, .6f);
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size);
        mesh.Paint = colour.WithGloss(.25f);
        mesh.AddMetaballs([middle, right, left, top], blendDistance: .25f, detail: 9, Garden.GroundCutHeight / size);
    }

    /// <summary>Adds a crater to the mesh: a ring of rock on the ground, around a hollow.</summary>
    public static void AddCrater(this MeshBuilder mesh, Colour ground, float radius = 1.5f)
    {
        var rim = Outline.SmoothOpen(new(radius * 1.35f, 0), new(radius * 1.12f, .14f * radius), new(radius * .98f, .26f * radius),
            new(radius * .84f, .24f * radius), new(radius * .72f, .1f * radius));
        var hollow = Outline.SmoothOpen(new(radius * .73f, .11f * radius), new(radius * .5f, .04f), new(0, .03f));
        mesh.Paint = ground.WithGloss(.2f);
        mesh.AddRevolved(segments: 32, rim);
        mesh.Paint = ground.Mix(Palette.Night, .18f).WithGloss(.15f);
        mesh.AddRevolved(segments: 28, hollow);
    }

    public static void AddDune(this MeshBuilder mesh, float width, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        using var _ = mesh.PushScale(width / 5, width / 6, width / 5.5f);
        Vector4[] humps = [new(.5f, -.2f, 0, 1.5f), new(-.9f, -.4f, 0, 1.2f), new(-2, -.5f, .1f, .8f), new(1.7f, -.5f, -.1f, .9f)];
        mesh.AddMetaballs(humps, blendDistance: .6f, detail: 12, Garden.GroundCutHeight);
    }

    /// <summary>Adds the mossy rocks of a waterfall to the mesh.</summary>
    public static void AddWaterfallRock(this MeshBuilder mesh, Colour rock)
    {
        Vector4[] boulders =
        [
            new(-2, 1.6f, .9f, 1.7f), new(2, 1.5f, .9f, 1.6f), new(0, 1.8f, 1.5f, 1.9f),
            new(-1.4f, 3.3f, 1.2f, 1.1f), new(1.5f, 3.2f, 1.2f, 1),
        ];
        mesh.Paint = rock.WithGloss(.25f);
        mesh.AddMetaballs(boulders, blendDistance: .3f, detail: 12, Garden.GroundCutHeight);
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .4f).WithGloss(.3f);
        (float X, float Y, float Z, float Size)[] mossPatches =
        [
            (-1.5f, 4.05f, 1.2f, 1f),
            (1.6f, 3.9f, 1.2f, .92f),
            (-2.75f, 2.75f, .9f, .9f),
            (2.7f, 2.65f, .9f, .8f),
        ];
        foreach (var (x, y, z, size) in mossPatches) mesh.AddSphere(new(x, y, z), radii: new(size, .42f, size * .85f), detail: 6);
    }
}
