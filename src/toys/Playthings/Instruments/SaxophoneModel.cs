namespace Toybox.Toys.Playthings;

/// <summary>3D model of a saxophone.</summary>
static class SaxophoneModel
{
    /// <summary>Draws an upright saxophone with its bell to the left.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Materials.Brass;
        DrawTube(mesh);
        DrawBell(mesh);
        DrawMouthpiece(mesh.SetPaint(Palette.Night));
        DrawKeys(mesh.SetPaint(Palette.Milk));
    }

    static void DrawTube(MeshBuilder mesh) => mesh.AddTaperedTube(startRadius: .06f, endRadius: .19f, segments: 12,
        new(.5f, 1.72f, 0), new(.28f, 1.75f, 0), new(.16f, 1.5f, 0), new(.16f, .6f, 0), new(.02f, .2f, 0), new(-.32f, .24f, 0),
        new(-.45f, .55f, 0));

    static void DrawBell(MeshBuilder mesh)
    {
        var profile =
            mesh.CreateSmoothProfile(new(.18f, -.1f), new(.2f, .15f), new(.34f, .42f), new(.32f, .44f), new(.16f, .2f), new(0, .1f));
        using (mesh.PushTransform(new Vector3(-.47f, .6f, 0), roll: 9)) mesh.AddRevolved(segments: 24, profile);
    }

    static void DrawMouthpiece(MeshBuilder mesh) =>
        mesh.AddTube(radius: .05f, segments: 8, new(.48f, 1.72f, 0), new(.72f, 1.66f, 0));

    static void DrawKeys(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
            using (mesh.PushTransform(.16f, .65f + i * .19f, -.16f + i * .012f))
                mesh.AddUprightDisc(radius: .06f, thickness: .05f, edgeRadius: .02f, segments: 12);
    }
}
