namespace Toybox.Toys.Playthings;

/// <summary>3D models of thick, rounded symbols.</summary>
static class PuffySymbols
{
    /// <summary>Draws a thick, upright star.</summary>
    public static void DrawStar(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(new(0, .6f, 0), Symbols.CreateStar(mesh, radius: .8f), thickness: .36f, edgeRadius: .16f);
    }

    /// <summary>Draws a thick, upright heart.</summary>
    public static void DrawHeart(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(new(0, .6f, 0), Symbols.CreateHeart(mesh, radius: .72f), thickness: .42f, edgeRadius: .2f);
    }
}
