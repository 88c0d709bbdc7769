namespace Toybox.Toys.Food;

/// <summary>3D model of a corn cob.</summary>
static class CornModel
{
    /// <summary>Adds a corn cob to the mesh, with its husk half peeled off.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        var cob = Outline.SmoothOpen(new(0, .3f), new(.52f, .34f), new(.6f, .8f), new(.52f, 1.8f), new(.3f, 2.4f), new(0, 2.55f));
        mesh.SetPaint(Palette.Honey.WithGloss(.7f)).AddRevolved(segments: 22, cob);
        if (mesh.Level != DetailLevel.Far) DrawKernels(mesh);
        DrawHusk(mesh);
        mesh.SetPaint(Palette.Lime).AddTaperedCylinder(bottomRadius: .25f, topRadius: .35f, height: .35f, edgeRadius: .08f, segments: 14);
    }

    static void DrawKernels(MeshBuilder mesh)
    {
        for (int row = 0; row < 10; row++)
        {
            float y = .75f + row * .18f;
            float heightInTaperedPart = MathF.Max(y - 1.2f, 0);
            float radius = .6f - heightInTaperedPart * .25f;
            bool isShifted = row % 2 == 1;
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, isShifted ? .12f : 0);
            foreach (var direction in Angle.Directions(11, startAngle: isShifted ? 16 : 0))
                mesh.AddSphere(direction.AtRadius(radius, y), radii: new(.14f, .1f, .14f), detail: 2);
        }
    }

    static void DrawHusk(MeshBuilder mesh) => mesh.DrawAround(4, i =>
    {
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, i % 2 == 0 ? .2f : .45f).WithGloss(.4f);
        using (mesh.PushScale(z: 2.6f))
            mesh.AddTube(segments: 8, t => .08f + .14f * MathF.Sin(.4f + t * 2.5f),
                new(.1f, .1f, 0), new(.62f, .45f, 0), new(.82f, 1, 0), new(1.15f, 1.5f, 0));
    }, startAngle: 45);
}
