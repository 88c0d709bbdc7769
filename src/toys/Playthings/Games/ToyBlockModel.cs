namespace Toybox.Toys.Playthings;

/// <summary>3D model of a wooden toy block with a letter or digit on each side.</summary>
static class ToyBlockModel
{
    const float Size = .9f;
    const float LetterHeight = .52f;

    /// <summary>Draws a wooden toy block with a letter or digit on each side, and a star on top.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, char letter)
    {
        mesh.SetPaint(Materials.VarnishedBirch).AddStandingBox(new(Size), edgeRadius: .1f, steps: 3);
        mesh.Paint = colour;
        int visibleSides = mesh.Level == DetailLevel.Far ? 1 : 4;
        for (int side = 0; side < visibleSides; side++)
        {
            using var centre = mesh.PushTransform(0, Size / 2, 0, yaw: side * 90);
            using var surface = mesh.PushTransform(0, 0, -Size / 2 - .01f);
            DrawFrame(mesh);
            using (mesh.PushTransform(0, -LetterHeight / 2, 0)) mesh.AddGlyph(letter, LetterHeight, thickness: .09f);
        }
        using (mesh.PushTransform(new Vector3(0, Size + .01f, 0), pitch: 90))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .28f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        var outside = mesh.CreateRoundedRectangle(.1f, left: -.36f, bottom: -.36f, right: .36f, top: .36f);
        var inside = mesh.CreateRoundedRectangle(.08f, left: -.3f, bottom: -.3f, right: .3f, top: .3f);
        mesh.AddExtruded(outside, thickness: .04f, edgeRadius: .015f, inside);
    }
}
