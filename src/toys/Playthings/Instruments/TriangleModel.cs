namespace Toybox.Toys.Playthings;

/// <summary>3D model of a triangle (percussion instrument) with its beater.</summary>
static class TriangleModel
{
    /// <summary>Draws a triangle hanging from a cord, with its beater on the right.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Vector3 top = new(0, 1.12f, 0);
        Vector3 left = new(-.62f, .08f, 0);
        Vector3 right = new(.62f, .08f, 0);
        mesh.Paint = Materials.Steel;
        // The triangle has a gap at its lower left corner.
        DrawSide(new(-.12f, .08f, 0), right);
        DrawSide(right, top);
        DrawSide(top, left);
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .02f, segments: 5, top, new(.05f, 1.3f, 0), new(0, 1.42f, 0));
        DrawBeater(mesh);

        void DrawSide(Vector3 start, Vector3 end) => mesh.AddTube(radius: .05f, segments: 8, start, end);
    }

    static void DrawBeater(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Steel).AddTube(radius: .035f, segments: 6, new(.35f, .75f, -.12f), new(.95f, 1, -.15f));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .05f, segments: 7, new(.78f, .93f, -.142f), new(1, 1.02f, -.152f));
    }
}
