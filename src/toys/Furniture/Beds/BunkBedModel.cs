namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bunk bed with a ladder.</summary>
static class BunkBedModel
{
    const float Length = 6.6f;
    const float Depth = 3;
    const float PostHeight = 5.6f;

    /// <summary>Adds a bunk bed with a ladder to the mesh, lying along the x axis.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour lowerQuilt, Colour upperQuilt)
    {
        mesh.Paint = wood;
        DrawPosts(mesh, z: -Depth / 2);
        DrawPosts(mesh, z: Depth / 2);
        DrawBunk(mesh, y: .6f, wood, lowerQuilt);
        DrawBunk(mesh, y: 3.5f, wood, upperQuilt);
        mesh.SetPaint(wood).AddBox(.9f, 4.95f, -Depth / 2, size: new(4.4f, .3f, .2f), edgeRadius: .09f);
        DrawLadder(mesh);
    }

    static void DrawPosts(MeshBuilder mesh, float z) => mesh.ForBothSides(Length / 2, x =>
    {
        mesh.AddStandingBox(x, 0, z, size: new(.42f, PostHeight, .42f), edgeRadius: .14f);
        mesh.AddSphere(new(x, PostHeight + .1f, z), radius: .27f, detail: 5);
    });

    static void DrawBunk(MeshBuilder mesh, float y, Colour wood, Colour quilt)
    {
        mesh.SetPaint(wood).AddStandingBox(0, y, 0, size: new(Length, .45f, Depth), edgeRadius: .1f);
        mesh.ForBothSides(Length / 2, x => mesh.AddBox(x, y + 1.15f, 0, size: new(.24f, .5f, Depth), edgeRadius: .1f));
        mesh.AddMattress(height: y + .4f, new(Length - .4f, .4f, Depth - .1f), edgeRadius: .17f);
        mesh.AddPillow(new(-2.35f, y + 1, .05f), new(1.3f, .42f, 2.2f), roll: -12, edgeRadius: .2f, steps: 4);
        mesh.AddQuilt(quilt, x: .85f, height: y + .3f, new(4.4f, .88f, Depth + .2f), edgeRadius: .3f, steps: 4);
        mesh.AddQuilt(Palette.Milk, x: -1.15f, height: y + .32f, new(.65f, .9f, Depth + .25f), edgeRadius: .28f, steps: 3);
    }

    static void DrawLadder(MeshBuilder mesh)
    {
        const float Left = -2.6f, Right = -1.5f;
        const float RungSpacing = .64f, LeanPerRung = .07f;
        foreach (float x in stackalloc[] { Left, Right })
            mesh.AddTube(radius: .11f, segments: 9, new(x, .11f, -Depth / 2 - .75f), new(x, 5.1f, -Depth / 2 - .2f));
        mesh.Paint = Palette.Milk;
        for (int rung = 0; rung < 7; rung++)
        {
            float y = .7f + rung * RungSpacing;
            float z = -Depth / 2 - .69f + rung * LeanPerRung;
            mesh.AddCrossbar(radius: .09f, left: Left, right: Right, segments: 8, y, z);
        }
    }
}
