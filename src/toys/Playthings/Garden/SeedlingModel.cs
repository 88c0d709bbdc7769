namespace Toybox.Toys.Playthings;

/// <summary>3D model of a seedling on a heap of soil.</summary>
static class SeedlingModel
{
    const int StageWithBud = 3;

    /// <summary>Adds a seedling to the mesh.</summary>
    /// <param name="stage">Growth stage, from 0 (a seed on the soil) to 3 (a plant with a bud).</param>
    public static void Draw(MeshBuilder mesh, int stage, Colour bud)
    {
        mesh.SetPaint(Materials.Soil).AddSphere(new(0, .01f, 0), radii: new(.36f, .13f, .36f), detail: 6);
        if (stage < 1) DrawSeed(mesh);
        else DrawPlant(mesh, stage, bud);
    }

    static void DrawSeed(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Straw).AddSphere(new(.05f, .14f, -.05f), radii: new(.06f, .045f, .05f), detail: 3);

    static void DrawPlant(MeshBuilder mesh, int stage, Colour bud)
    {
        float height = .12f + stage * .24f;
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f))
            .AddTube(radius: .04f, segments: 7, new(0, .08f, 0), new(.03f, height * .6f, 0), new(0, height, 0));
        for (int i = 0; i < stage; i++) DrawPairOfLeaves(mesh, i, height - i * .22f);
        if (stage < StageWithBud) return;
        var budProfile = mesh.CreateSmoothProfile(new(0, 0), new(.1f, .04f), new(.12f, .14f), new(.05f, .28f), new(0, .3f));
        mesh.SetPaint(bud).AddRevolved(new(0, height - .02f, 0), segments: 16, budProfile);
    }

    /// <summary>Adds a pair of leaves to the mesh, one on each side of the stem. Lower pairs are larger and less steep.</summary>
    /// <param name="index">Index of the pair, from 0 at the top.</param>
    static void DrawPairOfLeaves(MeshBuilder mesh, int index, float height)
    {
        float growth = index * .03f;
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(0, height, 0), roll: side * (34 - index * 6), yaw: index * 70))
                mesh.AddSphere(new(side * (.16f + growth), 0, 0), radii: new(.18f + growth, .04f, .1f), detail: 4);
    }
}
