namespace Toybox.Toys.Playthings;

/// <summary>3D model of a recorder (woodwind instrument).</summary>
static class RecorderModel
{
    /// <summary>Draws an upright recorder with its finger holes towards the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var tube = mesh.CreateSmoothProfile(
            new(.06f, 0), new(.13f, .02f), new(.11f, .2f), new(.1f, .35f), new(.09f, 1), new(.11f, 1.1f), new(.115f, 1.3f),
            new(.05f, 1.55f), new(0, 1.56f));
        mesh.SetPaint(colour).AddRevolved(segments: 18, tube);
        DrawRings(mesh.SetPaint(Palette.Milk));
        DrawHoles(mesh.SetPaint(Palette.Night));
    }

    static void DrawRings(MeshBuilder mesh)
    {
        Vector2[] ring = [new(.06f, 0), new(.125f, 0), new(.125f, .07f), new(.06f, .07f)];
        mesh.AddRevolved(new(0, .32f, 0), segments: 18, edgeRadius: .015f, ring);
        mesh.AddRevolved(new(0, 1.08f, 0), segments: 18, edgeRadius: .015f, ring);
    }

    static void DrawHoles(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++) mesh.AddDot(new(0, .45f + i * .12f, -.092f), outward: -Vector3.UnitZ, radius: .032f);
        mesh.AddBox(0, 1.24f, -.1f, size: new(.08f, .07f, .05f), edgeRadius: .02f, steps: 1);
    }
}
