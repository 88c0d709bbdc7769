namespace Toybox.Toys.Scenery;

/// <summary>3D model of the view from a room's window, with hills, the sun and a cloud.</summary>
static class WindowView
{
    /// <summary>Draws the view from a window. The origin is the middle of the window's lower edge.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 1.92f, .75f);
        mesh.Paint = Palette.Sky.WithGlow(.2f).WithGloss(0);
        mesh.AddBox(new(6, 6, .1f), edgeRadius: .02f, steps: 1);
        DrawHill(new(-.6f, -2.2f, -.1f), Palette.Leaf.Mix(Palette.Lime, .4f));
        DrawHill(new(1.9f, -2.6f, -.16f), Palette.Leaf);
        mesh.Paint = Palette.Honey.WithGlow(.4f);
        DrawDisc(new(1.05f, 1, -.1f), radius: .5f, mesh.GetStepCount(22, min: 10));
        DrawCloud();

        void DrawHill(Vector3 centre, Colour colour)
        {
            mesh.Paint = colour.WithGloss(.1f);
            DrawDisc(centre, radius: 1.9f, mesh.GetStepCount(28, min: 12));
        }

        void DrawCloud()
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            foreach (var (x, radius) in new[] { (-1.35f, .3f), (-.95f, .42f), (-.5f, .28f) })
                DrawDisc(new(x, .95f, -.12f), radius, mesh.GetStepCount(18, min: 8));
        }

        void DrawDisc(Vector3 centre, float radius, int segments) =>
            mesh.AddExtruded(centre, Outline.Circle(default, radius, segments), thickness: .1f, edgeRadius: .03f);
    }
}
