namespace Toybox.Toys.Tools;

/// <summary>3D model of a coil of rope.</summary>
static class RopeModel
{
    /// <summary>Draws a coil of rope with its loose end on the ground.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.15f);
        for (int i = 0; i < 4; i++) DrawWinding(mesh, i);
        DrawLooseEnd(mesh);
        mesh.Paint = colour.Mix(Palette.Cocoa, .35f).WithGloss(.15f);
        mesh.AddTube(radius: .1f, segments: 8, new(1.08f, .1f, -.48f), new(1.2f, .1f, -.42f));
    }

    static void DrawWinding(MeshBuilder mesh, int index)
    {
        bool isShifted = index % 2 == 1;
        float y = .09f + index * .15f;
        using (mesh.PushTransform(isShifted ? .04f : 0, y, 0)) mesh.AddFlatRing(isShifted ? .52f : .55f, thickness: .09f, segments: 24);
    }

    static void DrawLooseEnd(MeshBuilder mesh) => mesh.AddTube(radius: .09f, segments: 9,
        new(.45f, .54f, -.3f), new(.62f, .3f, -.55f), new(.85f, .09f, -.6f), new(1.15f, .09f, -.45f));
}
