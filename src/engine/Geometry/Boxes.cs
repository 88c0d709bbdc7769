namespace Toybox;

/// <summary>Extension methods that add boxes with rounded edges and corners to a mesh.</summary>
public static class Boxes
{
    /// <summary>Amount by which the normals of flat faces are bent outwards, which gives the faces a soft, pillow-like shading.</summary>
    internal const float NormalTilt = .1f;

    /// <summary>
    /// Adds a box with rounded edges, centred at the builder's position. Its normals are smooth across the edges, so two steps are enough
    /// to make them look round.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    /// <param name="steps">Number of segments per rounded edge.</param>
    public static void AddBox(this MeshBuilder mesh, Vector3 size, float edgeRadius, int steps = 2)
    {
        steps = mesh.GetStepCount(steps, min: 0);
        var halfSize = size / 2;
        if (steps == 0)
        {
            AddSharpBox(mesh, halfSize);
            return;
        }
        edgeRadius = MathF.Min(edgeRadius, MathF.Min(halfSize.X, MathF.Min(halfSize.Y, halfSize.Z)));
        var innerHalfSize = halfSize - new Vector3(edgeRadius);
        var corners = new uint[8][,];
        for (int corner = 0; corner < 8; corner++)
            corners[corner] = AddCorner(mesh, GetCornerSigns(corner), innerHalfSize, edgeRadius, steps);
        for (int axis = 0; axis < 3; axis++)
        {
            AddFaces(mesh, corners, axis, steps);
            AddEdges(mesh, corners, axis, steps);
        }
    }

    /// <summary>Adds a box with rounded edges, whose base is centred on the builder's current position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddStandingBox(this MeshBuilder mesh, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(0, size.Y / 2, 0)) mesh.AddBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a box without rounded edges. Used for distant objects.</summary>
    static void AddSharpBox(MeshBuilder mesh, Vector3 halfSize)
    {
        for (int axis = 0; axis < 3; axis++)
            for (int side = 0; side < 2; side++)
            {
                int uBit = 1 << (axis + 1) % 3;
                int vBit = 1 << (axis + 2) % 3;
                int sideBit = side << axis;
                var normal = Vector3.Zero;
                normal[axis] = side * 2 - 1;
                uint AddVertex(int corner)
                {
                    var signs = GetCornerSigns(corner | sideBit);
                    return mesh.AddVertex(signs * halfSize, normal + signs * NormalTilt);
                }
                mesh.AddQuad(AddVertex(0), AddVertex(uBit), AddVertex(uBit | vBit), AddVertex(vBit));
            }
    }

    /// <summary>Adds the two flat faces that are perpendicular to an axis.</summary>
    static void AddFaces(MeshBuilder mesh, uint[][,] corners, int axis, int steps)
    {
        int uBit = 1 << (axis + 1) % 3;
        int vBit = 1 << (axis + 2) % 3;
        for (int side = 0; side < 2; side++)
        {
            int sideBit = side << axis;
            uint VertexOf(int corner) => corners[corner | sideBit][axis == 0 ? steps : 0, axis == 1 ? steps : 0];
            mesh.AddQuad(VertexOf(0), VertexOf(uBit), VertexOf(uBit | vBit), VertexOf(vBit));
        }
    }

    /// <summary>Adds the four rounded edges that run along an axis.</summary>
    static void AddEdges(MeshBuilder mesh, uint[][,] corners, int axis, int steps)
    {
        int uBit = 1 << (axis + 1) % 3;
        int vBit = 1 << (axis + 2) % 3;
        for (int edge = 0; edge < 4; edge++)
        {
            int corner = (edge & 1) * uBit | (edge >> 1) * vBit;
            uint[,] start = corners[corner];
            uint[,] end = corners[corner | 1 << axis];
            for (int step = 0; step < steps; step++)
            {
                uint a = EdgeVertex(start, axis, step, steps);
                uint b = EdgeVertex(end, axis, step, steps);
                uint c = EdgeVertex(end, axis, step + 1, steps);
                uint d = EdgeVertex(start, axis, step + 1, steps);
                mesh.AddQuad(a, b, c, d);
            }
        }
    }

    /// <summary>Returns the signs of a corner's coordinates. Bits 0 to 2 of its index stand for positive x, y and z.</summary>
    static Vector3 GetCornerSigns(int corner) => new((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);

    /// <summary>
    /// Adds an eighth of a sphere and returns the indices of its vertices. Vertex [i, j] leans i steps towards x, j steps towards y, and
    /// the remaining steps towards z.
    /// </summary>
    static uint[,] AddCorner(MeshBuilder mesh, Vector3 signs, Vector3 innerHalfSize, float edgeRadius, int steps)
    {
        var grid = new uint[steps + 1, steps + 1];
        for (int i = 0; i <= steps; i++)
            for (int j = 0; j <= steps - i; j++)
            {
                var direction = new Vector3(Lean(i, steps), Lean(j, steps), Lean(steps - i - j, steps));
                var normal = signs * Vector3.Normalize(direction);
                grid[i, j] = mesh.AddVertex(signs * innerHalfSize + normal * edgeRadius, normal + signs * NormalTilt);
            }
        for (int i = 0; i < steps; i++)
            for (int j = 0; j < steps - i; j++)
            {
                mesh.AddTriangle(grid[i, j], grid[i + 1, j], grid[i, j + 1]);
                if (i + j < steps - 1) mesh.AddTriangle(grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
            }
        return grid;
    }

    static float Lean(int step, int steps) => MathF.Sin(step * MathF.PI / 2 / steps);

    /// <summary>
    /// Returns a vertex on the border between a rounded corner and the edge along an axis. <paramref name="step"/> counts the vertices
    /// across the rounded edge.
    /// </summary>
    static uint EdgeVertex(uint[,] corner, int axis, int step, int steps) => axis switch
    {
        0 => corner[0, step],
        1 => corner[steps - step, 0],
        _ => corner[step, steps - step],
    };
}
