namespace Toybox.Toys.Playthings;

/// <summary>3D model of a rugby ball.</summary>
static class RugbyBallModel
{
    /// <summary>Adds a rugby ball to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour skin)
    {
        using (mesh.PushTransform(new Vector3(-.58f, .36f, 0), roll: -90))
        {
            mesh.SetPaint(skin.WithGloss(.4f)).AddRevolved(segments: 28, Outline.SmoothOpen(
                [.. Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(16, min: 8))
                    .Select(direction => new Vector2(MathF.Pow(MathF.Max(direction.X, 0), 1.15f) * .36f, .58f + direction.Y * .58f))]));
            mesh.SetPaint(Palette.Milk.WithGloss(.4f));
            float[] stripeHeights = [.2f, .88f];
            foreach (float y in stripeHeights)
                mesh.AddBand(new(0, y, 0), innerRadius: .2f, outerRadius: .262f, height: .07f, edgeRadius: .01f, segments: 28);
        }
        using (mesh.PushTransform(0, .715f, -.02f)) DrawLacing(mesh.SetPaint(Palette.Milk));
    }

    static void DrawLacing(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++) mesh.AddBox(i * .09f, 0, 0, size: new(.03f, .03f, .16f), edgeRadius: .012f, steps: 1);
        mesh.AddBox(0, .007f, 0, size: new(.46f, .025f, .03f), edgeRadius: .01f, steps: 1);
    }
}
