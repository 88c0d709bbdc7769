namespace Toybox.Toys.Scenery;

/// <summary>3D models of snow-covered firs and bare trees.</summary>
public static class WinterTrees
{
    // Boughs of the bare tree, each from the trunk or a thicker bough to its tip.
    static readonly Vector3[][] boughs =
    [
        [new(0, 1.9f, 0), new(.8f, 2.7f, 0), new(1.35f, 3.6f, -.1f)],
        [new(0, 2.3f, 0), new(-.8f, 2.9f, .1f), new(-1.45f, 3.9f, 0)],
        [new(.7f, 2.6f, 0), new(1.4f, 2.75f, .1f), new(1.85f, 3.1f, .1f)],
        [new(-.85f, 3, 0), new(-1.5f, 3, -.1f), new(-1.95f, 3.25f, -.1f)],
        [new(0, 3.1f, 0), new(.45f, 3.7f, .2f), new(.6f, 4.5f, .2f)],
    ];

    /// <summary>Adds a snow-covered fir to the mesh.</summary>
    public static void AddSnowFir(this MeshBuilder mesh, Colour needles, int rings = 4)
    {
        DrawFirTrunk(mesh);
        var stack = TreeRing.CreateStack(rings, bottomRadius: 1.5f, bottomThickness: .95f);
        for (int i = 0; i < rings; i++)
        {
            mesh.Paint = needles.Mix(Palette.Milk, .04f * i).WithGloss(.5f);
            stack[i].Draw(mesh);
            DrawSnowOnRing(mesh, stack[i]);
        }
        mesh.Paint = SnowAndIce.SnowPaint;
        mesh.AddSphere(new(0, stack[^1].NextBottom + .1f, 0), radius: .3f, detail: 5);
    }

    /// <summary>Adds a bare (leafless) tree to the mesh.</summary>
    /// <param name="snow">Whether snow lies on the branches.</param>
    public static void AddBareTree(this MeshBuilder mesh, Colour bark, bool snow)
    {
        mesh.Paint = bark.WithGloss(.4f);
        mesh.AddTube(segments: 11, t => .42f - .22f * t, new(0, -.05f, 0), new(.08f, 1.4f, 0), new(-.05f, 2.8f, 0), new(.1f, 4.1f, 0));
        foreach (var bough in boughs) mesh.AddTube(segments: 8, t => .19f - .1f * t, bough);
        if (snow) DrawSnowOnBareTree(mesh);
    }

    static void DrawFirTrunk(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.5f);
        mesh.AddRevolved(segments: 14, edgeRadius: .1f, new(.4f, 0), new(.3f, .45f), new(.25f, 1.2f), new(0, 1.2f));
    }

    // Draws the snow on a ring of needles. It hangs over the edge of the ring.
    static void DrawSnowOnRing(MeshBuilder mesh, TreeRing ring)
    {
        var (bottom, radius, thickness) = ring;
        mesh.Paint = SnowAndIce.SnowPaint;
        mesh.AddRevolved(new(0, bottom + thickness * .5f, 0), segments: 24, edgeRadius: .16f,
            new(radius * .7f, 0), new(radius * .9f, -.05f), new(radius * .62f, thickness * .56f), new(0, thickness * .58f));
    }

    // Draws snow at the middle and at the tip of each bough, and on top of the trunk.
    static void DrawSnowOnBareTree(MeshBuilder mesh)
    {
        mesh.Paint = SnowAndIce.SnowPaint;
        foreach (var bough in boughs)
            foreach (var point in bough[1..])
                mesh.AddSphere(point + new Vector3(0, .1f, 0), radii: new(.26f, .14f, .2f), detail: 4);
        mesh.AddSphere(new(.1f, 4.15f, 0), radii: new(.24f, .16f, .22f), detail: 4);
    }
}
