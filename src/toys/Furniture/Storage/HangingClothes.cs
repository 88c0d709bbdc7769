namespace Toybox.Toys.Furniture;

/// <summary>Models of clothes on a hanger.</summary>
static class HangingClothes
{
    /// <summary>Draws a dress that hangs down from the origin.</summary>
    public static void DrawDress(MeshBuilder mesh) => DrawGarment(mesh, length: 2.3f, hemHalfWidth: .52f);

    /// <summary>Draws a coat that hangs down from the origin.</summary>
    public static void DrawCoat(MeshBuilder mesh) => DrawGarment(mesh, length: 1.7f, hemHalfWidth: .4f);

    /// <summary>Draws a piece of clothing that hangs down from the origin.</summary>
    static void DrawGarment(MeshBuilder mesh, float length, float hemHalfWidth)
    {
        var outline = mesh.RoundedOutline(radius: .1f,
            new(-hemHalfWidth, -length), new(hemHalfWidth, -length), new(.26f, -.75f), new(.42f, -.36f), new(.1f, -.12f),
            new(-.1f, -.12f), new(-.42f, -.36f), new(-.26f, -.75f));
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .1f);
    }
}
