namespace Mobbi.VyxWater;

/// <summary>
/// Mesh of water in a side view. Consists of an upper part that moves together with the surface, and a lower part that reaches down to the
/// bottom.
/// </summary>
sealed class WaterMesh
{
    readonly int segmentCount;
    readonly float halfEdgeHeight;

    /// <summary>Creates the mesh of a calm water surface.</summary>
    /// <param name="segmentCount">Number of segments of the surface.</param>
    /// <param name="segmentWidth">Width of a segment, in units.</param>
    /// <param name="height">Height of the water, in units.</param>
    /// <param name="edgeHeight">Height of the upper part of the mesh, in units.</param>
    /// <param name="extraWidth">Additional width of the first and the last segment, in units.</param>
    public WaterMesh(int segmentCount, float segmentWidth, float height, float edgeHeight, float extraWidth)
    {
        this.segmentCount = segmentCount;
        halfEdgeHeight = edgeHeight / 2;
        float width = segmentCount * segmentWidth;
        AddRow(y: halfEdgeHeight, textureY: 1);
        AddRow(y: -halfEdgeHeight, textureY: 1 - edgeHeight / height);
        AddRow(y: halfEdgeHeight - height, textureY: 0);
        for (int column = 0; column < segmentCount; column++) AddSegment(column);
        Mesh.ApplyChanges();

        void AddRow(float y, float textureY)
        {
            for (int column = 0; column <= segmentCount; column++)
            {
                float x = column * segmentWidth - width / 2;
                if (column == 0) x -= extraWidth;
                else if (column == segmentCount) x += extraWidth;
                Mesh.Vertices.Add(new(x, y, 0));
                Mesh.TextureCoordinates.Add(new(width / height * column / segmentCount, textureY));
            }
        }
    }

    public DynamicMesh Mesh { get; } = new();

    int RowLength => segmentCount + 1;

    /// <summary>Sets the height of one point of the water surface. Takes effect when the changes of the mesh are applied.</summary>
    public void SetHeight(int column, float height)
    {
        var vertices = Mesh.Vertices;
        int lowerEdge = column + RowLength;
        vertices[column] = vertices[column].With(y: height + halfEdgeHeight);
        vertices[lowerEdge] = vertices[lowerEdge].With(y: height - halfEdgeHeight);
    }

    // Adds a quad between the first and the second row of vertices, and one between the second and the third.
    void AddSegment(int column)
    {
        int upper = column;
        int middle = upper + RowLength;
        int lower = middle + RowLength;
        Mesh.Triangles.AddRange([upper, upper + 1, middle, upper + 1, middle + 1, middle]);
        Mesh.Triangles.AddRange([middle, middle + 1, lower, middle + 1, lower + 1, lower]);
    }
}
