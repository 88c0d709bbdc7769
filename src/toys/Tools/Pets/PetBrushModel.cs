namespace Toybox.Toys.Tools;

/// <summary>3D model of a brush for grooming pets.</summary>
static class PetBrushModel
{
    /// <summary>Adds a brush for grooming pets to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSphere(new(0, .42f, 0), radii: new(.42f, .13f, .27f), detail: 7);
        mesh.AddTube(radius: .05f, segments: 8, new(-.3f, .46f, 0), new(-.2f, .72f, 0), new(.2f, .72f, 0), new(.3f, .46f, 0));

        mesh.Paint = Palette.Milk;
        for (int column = 0; column < 6; column++)
            for (int row = 0; row < 3; row++)
            {
                Vector3 root = new((column - 2.5f) * .115f, .36f, (row - 1) * .14f);
                Vector3 tip = new((column - 2.5f) * .125f, .03f, (row - 1) * .16f);
                mesh.AddTube(radius: .028f, segments: 5, root, tip);
            }
    }
}
