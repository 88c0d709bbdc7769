namespace Toybox.Toys.Playthings;

/// <summary>Model of a bird table with seeds.</summary>
static class BirdTableModel
{
    /// <summary>Draws a bird table with seeds.</summary>
    public static void Draw(MeshBuilder mesh, Colour roof)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .08f, segments: 8, new(0, .08f, 0), new(0, 1.6f, 0));
        mesh.ForBothSides(.45f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, .06f, x), new(0, .6f, 0)));
        mesh.ForBothSides(.45f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, .06f, -x), new(0, .6f, 0)));
        using (mesh.PushTransform(0, 1.58f, 0)) OpenBox.Draw(mesh, width: 1.5f, height: .2f, depth: 1.1f, thickness: .1f);
        foreach (float z in stackalloc[] { -.42f, .42f })
            mesh.SetPaint(Materials.VarnishedPine)
                .ForBothSides(.6f, x => mesh.AddTube(radius: .045f, segments: 6, new(x, 1.65f, z), new(x, 2.35f, z)));
        DrawRoof(mesh, roof);
        DrawSeeds(mesh);
    }

    static void DrawRoof(MeshBuilder mesh, Colour roof)
    {
        mesh.SetPaint(roof);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(side * .42f, 2.55f, 0), roll: side * -30))
                mesh.AddBox(new(1.05f, .11f, 1.35f), edgeRadius: .045f);
    }

    static void DrawSeeds(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        var random = new Random(3);
        for (int i = 0; i < 14; i++)
            mesh.AddSphere(new(random.NextSingle() * 1.1f - .55f, 1.73f, random.NextSingle() * .7f - .35f), radius: .05f, detail: 2);
    }
}
