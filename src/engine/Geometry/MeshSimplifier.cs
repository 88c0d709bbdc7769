namespace Toybox;

/// <summary>Extension method for mesh simplification. See <see cref="EdgeCollapser"/> for the algorithm.</summary>
public static class MeshSimplifier
{
    /// <summary>
    /// Returns a simplified copy of the mesh with fewer triangles. Meshes that are already small enough or have texture coordinates are
    /// returned unchanged.
    /// </summary>
    /// <param name="maxTriangles">Target number of triangles.</param>
    /// <param name="maxDeviation">Maximum distance from the original surface, in units. It takes precedence over the target number.</param>
    public static Mesh Simplified(this Mesh mesh, int maxTriangles, float maxDeviation)
    {
        if (mesh.TriangleCount <= maxTriangles || mesh.TextureCoordinates is not null) return mesh;
        return new EdgeCollapser(new(mesh)).Run(maxTriangles, maxDeviation);
    }
}
