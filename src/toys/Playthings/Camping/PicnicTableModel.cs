namespace Toybox.Toys.Playthings;

/// <summary>3D model of a picnic table with two benches.</summary>
static class PicnicTableModel
{
    const float PlankSpacing = .37f;

    /// <summary>Draws a picnic table with one bench in front of it and one behind.</summary>
    public static void Draw(MeshBuilder mesh, Colour top)
    {
        mesh.Paint = top.WithGloss(.4f);
        for (int i = -2; i <= 2; i++) DrawPlank(mesh, y: 1.55f, z: i * PlankSpacing, thickness: .16f);
        DrawBench(mesh, z: -1.55f);
        DrawBench(mesh, z: 1.55f);
        mesh.SetPaint(top.Mix(Palette.Cocoa, .3f).WithGloss(.4f)).ForBothSides(1.35f, x => DrawTrestle(mesh, x));
    }

    static void DrawBench(MeshBuilder mesh, float z)
    {
        DrawPlank(mesh, y: .78f, z - PlankSpacing / 2, thickness: .14f);
        DrawPlank(mesh, y: .78f, z + PlankSpacing / 2, thickness: .14f);
    }

    static void DrawPlank(MeshBuilder mesh, float y, float z, float thickness) =>
        mesh.AddBox(0, y, z, size: new(3.9f, thickness, .34f), edgeRadius: .06f);

    static void DrawTrestle(MeshBuilder mesh, float x)
    {
        mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, -1.25f), new(x, 1.45f, -.45f));
        mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, 1.25f), new(x, 1.45f, .45f));
        mesh.AddBox(x, .65f, 0, size: new(.18f, .16f, 3.6f), edgeRadius: .06f);
        mesh.AddBox(x, 1.42f, 0, size: new(.18f, .14f, 1.8f), edgeRadius: .05f);
    }
}
