namespace Toybox;

/// <summary>Rounded corner of a box mesh: an eighth of a sphere.</summary>
sealed class BoxCorner
{
    readonly int steps;

    // Indices of the vertices. Vertex [i, j] leans i steps towards x, j steps towards y, and the remaining steps towards z.
    readonly uint[,] vertices;

    /// <summary>Adds the corner to a mesh.</summary>
    /// <param name="signs">Signs of the corner's x, y and z coordinates.</param>
    /// <param name="innerHalfSize">Half the size of the box, without its rounded edges.</param>
    /// <param name="steps">Number of segments per rounded edge.</param>
    public BoxCorner(MeshBuilder mesh, Vector3 signs, Vector3 innerHalfSize, float edgeRadius, int steps)
    {
        this.steps = steps;
        vertices = new uint[steps + 1, steps + 1];
        for (int i = 0; i <= steps; i++)
            for (int j = 0; j <= steps - i; j++)
            {
                var direction = new Vector3(Lean(i), Lean(j), Lean(steps - i - j));
                var normal = signs * Vector3.Normalize(direction);
                vertices[i, j] = mesh.AddVertex(signs * innerHalfSize + normal * edgeRadius, normal + signs * Boxes.NormalTilt);
            }
        AddTriangles(mesh);
    }

    /// <summary>Returns the corner's vertex on the flat face that is perpendicular to an axis.</summary>
    /// <param name="axis">0 for x, 1 for y, 2 for z.</param>
    public uint FaceVertex(int axis) => axis switch
    {
        0 => vertices[steps, 0],
        1 => vertices[0, steps],
        _ => vertices[0, 0],
    };

    /// <summary>Returns a vertex on the seam between the corner and the rounded edge along an axis.</summary>
    /// <param name="axis">0 for x, 1 for y, 2 for z.</param>
    /// <param name="step">Index of the vertex across the rounded edge.</param>
    public uint EdgeVertex(int axis, int step) => axis switch
    {
        0 => vertices[0, step],
        1 => vertices[steps - step, 0],
        _ => vertices[step, steps - step],
    };

    void AddTriangles(MeshBuilder mesh)
    {
        for (int i = 0; i < steps; i++)
            for (int j = 0; j < steps - i; j++)
            {
                mesh.AddTriangle(vertices[i, j], vertices[i + 1, j], vertices[i, j + 1]);
                bool isLastInRow = i + j == steps - 1;
                if (!isLastInRow) mesh.AddTriangle(vertices[i + 1, j], vertices[i + 1, j + 1], vertices[i, j + 1]);
            }
    }

    float Lean(int step) => MathF.Sin(step * MathF.PI / 2 / steps);
}
