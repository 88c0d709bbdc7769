namespace Toybox.Toys.Playthings;

/// <summary>Model of a paint box with six colours and a brush.</summary>
static class PaintBoxModel
{
    /// <summary>Draws a paint box with six colours and a brush.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(new(1.6f, .16f, 1.1f), edgeRadius: .06f);
        Colour[] pans = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Leaf, Palette.Ocean, Palette.Plum];
        for (int i = 0; i < 6; i++)
            mesh.SetPaint(pans[i]).AddRevolved(new(-.5f + i % 3 * .5f, .12f, i < 3 ? .27f : -.12f), segments: 20, edgeRadius: .03f,
                new(0, 0), new(.18f, 0), new(.17f, .07f), new(0, .06f));
        using (mesh.PushTransform(new Vector3(-.62f, .23f, -.4f), roll: -90, scale: .95f))
        {
            mesh.SetPaint(Palette.Poppy).AddTube(segments: 9, t => .03f + .02f * MathF.Sin(t * 3), new(0, 0, 0), new(0, .85f, 0));
            mesh.SetPaint(Materials.Steel).AddTube(radius: .04f, segments: 7, new(0, .82f, 0), new(0, .96f, 0));
            mesh.SetPaint(Palette.Cocoa).AddTube(segments: 8, t => .05f * (1 - t * .8f), new(0, .97f, 0), new(0, 1.2f, 0));
        }
    }
}
