namespace Toybox.Toys.Playthings;

/// <summary>3D model of an unrolled treasure map.</summary>
static class TreasureMapModel
{
    /// <summary>Adds an unrolled treasure map to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawPaper(mesh);
        mesh.DrawAt(new(0, .1f, 0), mesh =>
        {
            DrawLakeAndTrees(mesh);
            DrawRoute(mesh);
        });
    }

    static void DrawPaper(MeshBuilder mesh)
    {
        var paper = Palette.Straw.WithGloss(.1f);
        mesh.SetPaint(paper).AddStandingBox(0, .02f, 0, size: new(1.9f, .07f, 1.3f), edgeRadius: .03f);
        mesh.ForBothSides(1, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .1f, -.67f), pitch: 90))
                mesh.AddCylinder(radius: .1f, height: 1.34f, edgeRadius: .03f, segments: 16);
        });
    }

    static void DrawLakeAndTrees(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky.Mix(Palette.Straw, .25f).WithGloss(.1f))
            .AddSphere(new(-.45f, -.02f, -.3f), radii: new(.42f, .03f, .25f), detail: 5);
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Straw, .2f).WithGloss(.1f));
        foreach (var (x, z) in new[] { (-.55f, .28f), (-.38f, .36f), (.2f, .38f) })
            mesh.AddSphere(new(x, -.01f, z), radii: new(.1f, .07f, .12f), detail: 3);
    }

    static void DrawRoute(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa);
        foreach (var (x, z) in new[] { (-.65f, .05f), (-.42f, .08f), (-.2f, .02f), (0f, -.1f), (.2f, -.18f), (.4f, -.12f) })
            using (mesh.PushTransform(new Vector3(x, 0, z), yaw: x * 40))
                mesh.AddBox(new(.12f, .025f, .045f), edgeRadius: .01f, steps: 1);
        mesh.SetPaint(Palette.Poppy);
        float[] strokeAngles = [45f, -45f];
        foreach (float yaw in strokeAngles)
            using (mesh.PushTransform(new Vector3(.62f, .01f, .05f), yaw: yaw))
                mesh.AddBox(new(.36f, .04f, .08f), edgeRadius: .015f, steps: 1);
    }
}
