namespace Toybox.Toys.Furniture;

/// <summary>3D model of a rolling pin lying along the x axis.</summary>
static class RollingPinModel
{
    /// <summary>Adds a rolling pin to the mesh, lying along the x axis.</summary>
    /// <param name="grips">Colour of the handles.</param>
    public static void Draw(MeshBuilder mesh, Colour grips)
    {
        using var _ = mesh.PushTransform(new Vector3(-1, .2f, 0), roll: -90);
        mesh.SetPaint(Materials.Beech.WithGloss(.45f))
            .AddRevolved(segments: 24, edgeRadius: .07f, new(0, .35f), new(.2f, .35f), new(.2f, 1.65f), new(0, 1.65f));
        Vector2[] grip = [new(0, 0), new(.09f, .02f), new(.12f, .1f), new(.08f, .28f), new(.06f, .36f)];
        var oppositeGrip = grip.Reverse().Select(static point => point with { Y = 2 - point.Y });
        mesh.SetPaint(grips).AddRevolved(segments: 16, Outline.SmoothOpen(grip));
        mesh.AddRevolved(segments: 16, Outline.SmoothOpen([.. oppositeGrip]));
    }
}
