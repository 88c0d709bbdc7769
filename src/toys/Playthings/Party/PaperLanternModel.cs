namespace Toybox.Toys.Playthings;

/// <summary>3D model of a paper lantern.</summary>
static class PaperLanternModel
{
    /// <summary>Adds a paper lantern to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .02f, segments: 5, default, new(0, -.5f, 0));
        mesh.Paint = colour.WithGlow(.6f, coloured: true).WithGloss(.2f);
        for (int i = 0; i < 7; i++)
        {
            float radius = .55f * MathF.Sqrt(1 - MathF.Pow((i - 3) / 4.2f, 2));
            mesh.AddRevolved(new(0, -1.4f + i * .15f, 0), segments: 26,
                Outline.SmoothOpen(new(radius * .8f, 0), new(radius + .03f, .07f), new(radius * .8f, .15f)));
        }
        mesh.Paint = Palette.Honey;
        float[] ringHeights = [-1.45f, -.4f];
        foreach (float y in ringHeights)
            mesh.AddCylinder(new(0, y, 0), radius: .26f, height: .08f, edgeRadius: .02f, segments: 20);
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .022f, segments: 4, new(i * .05f, -1.45f, 0), new(i * .08f, -1.85f, 0));
    }
}
