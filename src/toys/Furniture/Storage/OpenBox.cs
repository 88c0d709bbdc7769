namespace Toybox.Toys.Furniture;

/// <summary>3D model of an open box without a lid.</summary>
static class OpenBox
{
    /// <summary>Adds an open box without a lid to the mesh.</summary>
    /// <param name="thickness">Thickness of the walls and the bottom, in units.</param>
    public static void Draw(MeshBuilder mesh, float width, float height, float depth, float thickness)
    {
        float edge = thickness * .45f;
        mesh.ForBothSides((width - thickness) / 2, x => mesh.AddStandingBox(x, 0, 0, size: new(thickness, height, depth), edge));
        foreach (float z in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(0, 0, z * (depth - thickness) / 2, size: new(width, height, thickness), edge);
        mesh.AddStandingBox(0, 0, 0, size: new(width - thickness, thickness, depth - thickness), edgeRadius: .02f, steps: 1);
    }
}
