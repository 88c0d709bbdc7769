namespace Toybox.Toys.Food;

/// <summary>3D model of a potato.</summary>
static class PotatoModel
{
    /// <summary>Adds a potato to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .22f).WithGloss(.2f))
            .AddMetaballs([new(-.5f, .66f, 0, .68f), new(.45f, .72f, .05f, .74f), new(0, .62f, -.15f, .6f)],
                blendDistance: .4f, detail: 10);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f);
        Vector3[] eyes = [new(-.5f, .9f, -.62f), new(.45f, .6f, -.71f), new(.1f, 1.15f, -.45f), new(.85f, 1.1f, -.4f)];
        foreach (var eye in eyes) mesh.AddSphere(eye, radii: new(.09f, .05f, .05f), detail: 2);
    }
}
