namespace Toybox.Toys.Playthings;

/// <summary>3D model of a trumpet.</summary>
static class TrumpetModel
{
    const float TubeY = .62f;
    const float MouthpieceX = 1.1f;

    /// <summary>Draws a trumpet that points to the left, with its valves on top.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, -.11f, 0);
        mesh.Paint = Materials.Brass;
        DrawBell(mesh);
        DrawTubes(mesh);
        for (int i = 0; i < 3; i++) DrawValve(mesh, x: .08f + i * .18f, ColourSequences.Notes[i * 2]);
        DrawMouthpiece(mesh.SetPaint(Materials.Steel));
    }

    static void DrawBell(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(
            new(.06f, -.3f), new(.07f, .1f), new(.12f, .4f), new(.24f, .62f), new(.46f, .76f), new(.44f, .8f), new(.2f, .66f),
            new(.05f, .45f));
        using (mesh.PushTransform(new Vector3(-.35f, TubeY, 0), roll: 90)) mesh.AddRevolved(segments: 28, profile);
    }

    static void DrawTubes(MeshBuilder mesh)
    {
        const float Radius = .055f, LoopBottom = .24f;
        Vector3[] loop =
        [
            new(-.1f, TubeY, 0), new(-.25f, .55f, 0), new(-.25f, .32f, 0), new(-.1f, LoopBottom, 0),
            new(.55f, LoopBottom, 0), new(.7f, .32f, 0), new(.7f, .55f, 0), new(.6f, TubeY, 0),
        ];
        mesh.AddTube(Radius, segments: 8, new(MouthpieceX, TubeY, 0), new(-.2f, TubeY, 0));
        mesh.AddTube(Radius, segments: 8, loop);
    }

    static void DrawValve(MeshBuilder mesh, float x, Colour buttonColour)
    {
        Vector2[] button = [new(0, 0), new(.03f, 0), new(.03f, .08f), new(.08f, .1f), new(.08f, .15f), new(0, .16f)];
        mesh.SetPaint(Materials.Brass).AddCylinder(new(x, .12f, 0), radius: .075f, height: .62f, edgeRadius: .03f, segments: 14);
        mesh.SetPaint(buttonColour).AddRevolved(new(x, .74f, 0), segments: 14, edgeRadius: .03f, button);
    }

    static void DrawMouthpiece(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.06f, 0), new(.12f, .14f), new(.08f, .14f), new(0, .06f)];
        using (mesh.PushTransform(new Vector3(MouthpieceX, TubeY, 0), roll: -90)) mesh.AddRevolved(segments: 16, edgeRadius: .02f, profile);
    }
}
