namespace Toybox.Toys.Playthings;

/// <summary>3D model of a wooden sledge for two figures.</summary>
static class SledgeModel
{
    const float RunnerZ = .5f;

    /// <summary>Draws a wooden sledge for two figures, facing along the z axis.</summary>
    public static void Draw(MeshBuilder mesh, Colour cushion)
    {
        using var _ = mesh.PushTransform(0, 0, 0, yaw: -90);
        DrawRunners(mesh);
        DrawSlats(mesh);
        mesh.SetPaint(cushion.WithGloss(.1f)).AddBox(-.3f, .62f, 0, size: new(1.5f, .16f, .85f), edgeRadius: .075f, steps: 3);
        Vector3[] rope =
            [new(1.42f, .6f, -RunnerZ), new(2, .35f, -.2f), new(2.1f, .3f, 0), new(2, .35f, .2f), new(1.42f, .6f, RunnerZ)];
        mesh.SetPaint(Palette.Straw).AddTube(radius: .03f, segments: 6, rope);
    }

    static void DrawRunners(MeshBuilder mesh)
    {
        const float TipX = 1.3f, TipY = .78f;
        mesh.SetPaint(Palette.Poppy);
        mesh.ForBothSides(RunnerZ, z => mesh.AddTube(radius: .08f, segments: 9,
            new(-1.35f, .09f, z), new(.9f, .08f, z), new(1.35f, .2f, z), new(1.5f, .55f, z), new(TipX, TipY, z)));
        mesh.AddTube(radius: .06f, segments: 8, new(TipX, TipY, -RunnerZ), new(TipX, TipY, RunnerZ));
    }

    static void DrawSlats(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.VarnishedPine);
        float[] postPositions = [-1f, 0, .9f];
        foreach (float x in postPositions)
            mesh.ForBothSides(RunnerZ, z => mesh.AddPole(radius: .055f, bottom: .1f, top: .46f, segments: 7, x, z));
        float[] slatPositions = [-.42f, -.14f, .14f, .42f];
        foreach (float z in slatPositions)
            mesh.AddBox(-.05f, .52f, z, size: new(2.5f, .1f, .24f), edgeRadius: .045f);
    }
}
