namespace Toybox;

/// <summary>Extension methods that add boxes with rounded edges and corners to a mesh.</summary>
public static class Boxes
{
    /// <summary>Outward tilt of the normals on flat faces, for a soft, pillow-like shading.</summary>
    internal const float NormalTilt = .1f;

    const int CornerCount = 8;

    /// <summary>
    /// Adds a box with rounded edges, centred at the builder's position. Thanks to smooth normals, two steps are enough to make the edges
    /// look round.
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
        var corners = new BoxCorner[CornerCount];
        for (int i = 0; i < corners.Length; i++) corners[i] = new(mesh, GetCornerSigns(i), innerHalfSize, edgeRadius, steps);
        for (int axis = 0; axis < 3; axis++)
        {
            AddFace(mesh, corners, axis, side: 0);
            AddFace(mesh, corners, axis, side: 1);
            AddEdges(mesh, corners, axis, steps);
        }
    }

    /// <summary>Adds a box with rounded edges, with its base centred at the builder's position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddStandingBox(this MeshBuilder mesh, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(0, size.Y / 2, 0)) mesh.AddBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a box with sharp edges, for distant objects.</summary>
    static void AddSharpBox(MeshBuilder mesh, Vector3 halfSize)
    {
        for (int axis = 0; axis < 3; axis++)
            for (int side = 0; side < 2; side++)
            {
                var normal = Vector3.Zero;
                normal[axis] = side * 2 - 1;
                var (a, b, c, d) = GetFaceCorners(axis, side);
                mesh.AddQuad(AddVertex(a), AddVertex(b), AddVertex(c), AddVertex(d));

                uint AddVertex(int corner)
                {
                    var signs = GetCornerSigns(corner);
                    return mesh.AddVertex(signs * halfSize, normal + signs * NormalTilt);
                }
            }
    }

    /// <summary>Adds a flat face that is perpendicular to an axis.</summary>
    static void AddFace(MeshBuilder mesh, BoxCorner[] corners, int axis, int side)
    {
        var (a, b, c, d) = GetFaceCorners(axis, side);
        mesh.AddQuad(corners[a].FaceVertex(axis), corners[b].FaceVertex(axis), corners[c].FaceVertex(axis), corners[d].FaceVertex(axis));
    }

    /// <summary>Adds the four rounded edges that run along an axis.</summary>
    static void AddEdges(MeshBuilder mesh, BoxCorner[] corners, int axis, int steps)
    {
        var (uBit, vBit) = GetOtherAxisBits(axis);
        int axisBit = 1 << axis;
        foreach (int corner in (ReadOnlySpan<int>)[0, uBit, vBit, uBit | vBit])
        {
            var start = corners[corner];
            var end = corners[corner | axisBit];
            for (int step = 0; step < steps; step++)
            {
                mesh.AddQuad(start.EdgeVertex(axis, step), end.EdgeVertex(axis, step), end.EdgeVertex(axis, step + 1),
                    start.EdgeVertex(axis, step + 1));
            }
        }
    }

    /// <summary>Returns the indices of the corners around a face that is perpendicular to an axis.</summary>
    /// <param name="side">0 for the face at the negative end of the axis, 1 for the face at the positive end.</param>
    static (int A, int B, int C, int D) GetFaceCorners(int axis, int side)
    {
        int first = side << axis;
        var (uBit, vBit) = GetOtherAxisBits(axis);
        return (first, first | uBit, first | uBit | vBit, first | vBit);
    }

    /// <summary>Returns the signs of a corner's coordinates. Bits 0 to 2 of its index stand for positive x, y and z.</summary>
    static Vector3 GetCornerSigns(int corner)
    {
        return new(GetSign(axis: 0), GetSign(axis: 1), GetSign(axis: 2));

        int GetSign(int axis) => (corner & 1 << axis) == 0 ? -1 : 1;
    }

    /// <summary>Returns the bits of a corner's index that stand for the two other axes.</summary>
    static (int U, int V) GetOtherAxisBits(int axis) => (1 << (axis + 1) % 3, 1 << (axis + 2) % 3);
}
