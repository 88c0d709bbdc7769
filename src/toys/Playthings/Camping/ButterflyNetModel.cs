namespace Toybox.Toys.Playthings;

/// <summary>Model of a butterfly net.</summary>
static class ButterflyNetModel
{
    /// <summary>Draws a butterfly net.</summary>
    public static void Draw(MeshBuilder mesh, Colour rim, Colour net)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .05f, segments: 8, new(0, .05f, 0), new(0, 1.6f, 0));
        mesh.SetPaint(rim);
        using (mesh.PushTransform(0, 2, 0)) mesh.AddUprightRing(radius: .42f, thickness: .045f, segments: 26);
        using (mesh.PushTransform(new Vector3(0, 2, .02f), pitch: 90))
            mesh.SetPaint(net.Mix(Palette.Milk, .35f).WithGloss(.05f)).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
                new(.4f, 0), new(.38f, .25f), new(.27f, .6f), new(.12f, .85f), new(0, .9f)));
    }
}
