namespace Toybox.Toys.Food;

/// <summary>3D model of an open pea pod.</summary>
static class PeaPodModel
{
    /// <summary>Adds an open pea pod with five peas to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushScale(z: .8f)) DrawPod(mesh);
        mesh.SetPaint(Palette.Lime);
        (float X, float Y, float Radius)[] peas =
            [(-1.12f, .72f, .26f), (-.56f, .69f, .28f), (0, .66f, .34f), (.56f, .69f, .28f), (1.12f, .72f, .26f)];
        foreach (var (x, y, radius) in peas) mesh.AddSphere(new(x, y, -.3f), radius, detail: 5);
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 5, new(1.68f, .76f, .05f), new(2, .95f, .05f));
    }

    /// <summary>Adds an open pea pod to the mesh, with a paler inside.</summary>
    static void DrawPod(MeshBuilder mesh)
    {
        Vector3[] outside = [new(-1.7f, .72f, .1f), new(-.7f, .48f, .1f), new(.7f, .48f, .1f), new(1.7f, .72f, .1f)];
        Vector3[] inside = [new(-1.45f, .74f, -.12f), new(-.7f, .6f, -.2f), new(.7f, .6f, -.2f), new(1.45f, .74f, -.12f)];
        mesh.SetPaint(Palette.Leaf.WithGloss(.6f))
            .AddTube(segments: 14, t => BulgeInMiddle(t, endRadius: .16f, bulge: .38f), outside);
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f).WithGloss(.5f))
            .AddTube(segments: 10, t => BulgeInMiddle(t, endRadius: .08f, bulge: .28f), inside);

        static float BulgeInMiddle(float t, float endRadius, float bulge) => endRadius + bulge * MathF.Sin(t * MathF.PI);
    }
}
