namespace Toybox.Toys.Playthings;

/// <summary>Model of a picnic table with two benches.</summary>
static class PicnicTableModel
{
    /// <summary>Draws a picnic table with two benches.</summary>
    public static void Draw(MeshBuilder mesh, Colour top)
    {
        const float PlankSpacing = .37f;
        mesh.SetPaint(top.WithGloss(.4f));
        DrawTableTop();
        DrawBenches();
        mesh.SetPaint(top.Mix(Palette.Cocoa, .3f).WithGloss(.4f)).ForBothSides(1.35f, DrawTrestle);

        void DrawTableTop()
        {
            for (int i = -2; i <= 2; i++) mesh.AddBox(0, 1.55f, i * PlankSpacing, new(3.9f, .16f, .34f), edgeRadius: .06f);
        }

        void DrawBenches()
        {
            foreach (float z in stackalloc[] { -1.55f, 1.55f })
                foreach (float plank in stackalloc[] { -.5f, .5f })
                    mesh.AddBox(0, .78f, z + plank * PlankSpacing, new(3.9f, .14f, .34f), edgeRadius: .06f);
        }

        void DrawTrestle(float x)
        {
            mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, -1.25f), new(x, 1.45f, -.45f));
            mesh.AddTube(radius: .1f, segments: 8, new(x, .1f, 1.25f), new(x, 1.45f, .45f));
            mesh.AddBox(x, .65f, 0, new(.18f, .16f, 3.6f), edgeRadius: .06f);
            mesh.AddBox(x, 1.42f, 0, new(.18f, .14f, 1.8f), edgeRadius: .05f);
        }
    }
}
