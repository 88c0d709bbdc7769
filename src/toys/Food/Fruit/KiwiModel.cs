namespace Toybox.Toys.Food;

/// <summary>3D model of half a kiwi fruit, with the cut side facing the camera.</summary>
static class KiwiModel
{
    /// <summary>Adds half a kiwi fruit to the mesh, with the cut side facing the camera.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, .8f, .25f);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .25f).WithGloss(.1f))
            .AddSphere(new(0, 0, .36f), radii: new(.82f, .8f, .48f), detail: 8);
        using (mesh.PushTransform(0, 0, .1f))
            mesh.SetPaint(Palette.Lime).AddUprightDisc(radius: .76f, thickness: .24f, edgeRadius: .06f, segments: 30);
        using (mesh.PushTransform(0, 0, -.12f))
            mesh.SetPaint(Palette.Milk.Mix(Palette.Lime, .2f))
                .AddUprightDisc(radius: .27f, thickness: .05f, edgeRadius: .02f, segments: 20);
        if (mesh.Level != DetailLevel.Far) DrawSeeds(mesh);
    }

    /// <summary>Adds the ring of kiwi seeds to the mesh. The seeds are elongated towards the rim.</summary>
    static void DrawSeeds(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night;
        foreach (var direction in Angle.Directions(12))
        {
            var outwardLength = new Vector3(MathF.Abs(direction.X), MathF.Abs(direction.Y), 0) * .04f;
            mesh.AddSphere(new(direction * .4f, -.15f), new Vector3(.035f, .035f, .02f) + outwardLength, detail: 2);
        }
    }
}
