namespace Toybox.Toys.Playthings;

/// <summary>3D model of a paint box.</summary>
static class PaintBoxModel
{
    static readonly Colour[] paints =
        [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Ocean, Palette.Plum];

    /// <summary>Draws an open paint box with two rows of paints, and a brush in front of them.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const int PaintsPerRow = 3;
        mesh.SetPaint(Palette.Milk).AddStandingBox(new(1.6f, .16f, 1.1f), edgeRadius: .06f);
        for (int i = 0; i < paints.Length; i++)
        {
            var (row, column) = Math.DivRem(i, PaintsPerRow);
            DrawPan(mesh.SetPaint(paints[i]), x: -.5f + column * .5f, z: row == 0 ? .27f : -.12f);
        }
        using (mesh.PushTransform(new Vector3(-.62f, .23f, -.4f), roll: -90, scale: .95f)) DrawBrush(mesh);
    }

    static void DrawPan(MeshBuilder mesh, float x, float z) => mesh.AddRevolved(new(x, .12f, z), segments: 20, edgeRadius: .03f,
        new(0, 0), new(.18f, 0), new(.17f, .07f), new(0, .06f));

    static void DrawBrush(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddTube(segments: 9, t => .03f + .02f * MathF.Sin(t * 3), default, new(0, .85f, 0));
        mesh.SetPaint(Materials.Steel).AddPole(radius: .04f, bottom: .82f, top: .96f, segments: 7);
        mesh.SetPaint(Palette.Cocoa).AddTube(segments: 8, t => .05f * (1 - t * .8f), new(0, .97f, 0), new(0, 1.2f, 0));
    }
}
