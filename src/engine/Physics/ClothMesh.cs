namespace Toybox;

/// <summary>
/// Double-sided mesh of a <see cref="Cloth"/>. Each side has its own vertices, because their normals are opposite: first those of the
/// front, then those of the back, both in the order of the grid's points.
/// </summary>
sealed class ClothMesh : ISharedOnCopy
{
    readonly DynamicMesh mesh;

    /// <summary>Builds the vertices and triangles of a cloth in a mesh, replacing its previous contents.</summary>
    public ClothMesh(DynamicMesh mesh, ClothGrid grid)
    {
        this.mesh = mesh;
        mesh.Clear();
        AddSide(grid);
        AddSide(grid);
        AddTriangles(grid);
    }

    /// <summary>Moves the vertices of both sides to the simulated points of the cloth.</summary>
    /// <param name="points">World positions of the grid's points.</param>
    /// <param name="toLocal">Matrix from world space to the local space of the cloth.</param>
    public void Update(IReadOnlyList<Vector3> points, Matrix4x4 toLocal)
    {
        int count = points.Count;
        for (int i = 0; i < count; i++)
        {
            var vertex = Vector3.Transform(points[i], toLocal);
            mesh.Vertices[i] = vertex;
            mesh.Vertices[i + count] = vertex;
        }
        mesh.ApplyChanges();
    }

    void AddSide(ClothGrid grid)
    {
        for (int i = 0; i < grid.PointCount; i++)
        {
            var fraction = grid.FractionAt(i);
            mesh.Vertices.Add(default);
            mesh.TextureCoordinates.Add(new(fraction.X, 1 - fraction.Y));
        }
    }

    void AddTriangles(ClothGrid grid)
    {
        int back = grid.PointCount;
        for (int topLeft = 0; topLeft + grid.Columns < grid.PointCount; topLeft++)
        {
            if (grid.IsInLastColumn(topLeft)) continue;
            int topRight = topLeft + 1;
            int bottomLeft = topLeft + grid.Columns;
            int bottomRight = bottomLeft + 1;
            mesh.Triangles.AddRange([topLeft, topRight, bottomLeft, bottomLeft, topRight, bottomRight]);
            mesh.Triangles.AddRange([back + topLeft, back + bottomLeft, back + topRight]);
            mesh.Triangles.AddRange([back + bottomLeft, back + bottomRight, back + topRight]);
        }
    }
}
