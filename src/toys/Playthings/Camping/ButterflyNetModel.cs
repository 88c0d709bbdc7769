namespace Toybox.Toys.Playthings;

/// <summary>3D model of a butterfly net.</summary>
static class ButterflyNetModel
{
    const float HoopHeight = 2;

    /// <summary>Draws a butterfly net standing on its handle.</summary>
    public static void Draw(MeshBuilder mesh, Colour rim, Colour net)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddPole(radius: .05f, bottom: .05f, top: 1.6f, segments: 8);
        using (mesh.PushTransform(0, HoopHeight, 0))
            mesh.SetPaint(rim).AddUprightRing(radius: .42f, thickness: .045f, segments: 26);
        DrawBag(mesh.SetPaint(net.Mix(Palette.Milk, .35f).WithGloss(.05f)));
    }

    static void DrawBag(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(new(.4f, 0), new(.38f, .25f), new(.27f, .6f), new(.12f, .85f), new(0, .9f));
        using (mesh.PushTransform(new Vector3(0, HoopHeight, .02f), pitch: 90)) mesh.AddRevolved(segments: 24, profile);
    }
}
