namespace Toybox.Toys.Furniture;

/// <summary>3D models of hanging clothes, without their hangers.</summary>
static class HangingClothes
{
    /// <summary>Adds a dress to the mesh, hanging down from the origin.</summary>
    public static void DrawDress(MeshBuilder mesh) => DrawGarment(mesh, length: 2.3f, hemHalfWidth: .52f);

    /// <summary>Adds a coat to the mesh, hanging down from the origin.</summary>
    public static void DrawCoat(MeshBuilder mesh) => DrawGarment(mesh, length: 1.7f, hemHalfWidth: .4f);

    /// <summary>Adds a garment to the mesh, hanging down from the origin.</summary>
    static void DrawGarment(MeshBuilder mesh, float length, float hemHalfWidth)
    {
        Vector2 hem = new(hemHalfWidth, -length), waist = new(.26f, -.75f), shoulder = new(.42f, -.36f), collar = new(.1f, -.12f);
        var outline = mesh.CreateSymmetricOutline(radius: .1f, hem, waist, shoulder, collar);
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .1f);
    }
}
