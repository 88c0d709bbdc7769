namespace Toybox;

/// <summary>Boxes with round edges and corners.</summary>
public static class Boxes
{
    // Normals lean outwards a little, also on the flat faces: light rolls over them as over a cushion.
    const float NormalTilt = .1f;

    /// <summary>A box around the builder's place. The normals run smoothly over the edges, so that two steps already look round.</summary>
    public static void AddBox(this MeshBuilder mesh, Vector3 size, float edge, int steps = 2)
    {
        steps = mesh.Steps(steps, 0);
        var half = size / 2;
        if (steps == 0)
        {
            AddPlainBox(mesh, half);
            return;
        }
        edge = MathF.Min(edge, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var inner = half - new Vector3(edge);
        var corners = new uint[8][,];
        for (int corner = 0; corner < 8; corner++) corners[corner] = AddCorner(mesh, CornerSigns(corner), inner, edge, steps);

        for (int axis = 0; axis < 3; axis++)
        {
            int u = 1 << (axis + 1) % 3;
            int w = 1 << (axis + 2) % 3;
            int along = 1 << axis;
            for (int side = 0; side < 2; side++)
            {
                uint Tip(int corner) => corners[corner | side * along][axis == 0 ? steps : 0, axis == 1 ? steps : 0];
                mesh.AddQuad(Tip(0), Tip(u), Tip(u | w), Tip(w));
            }
            for (int q = 0; q < 4; q++)
            {
                int first = (q & 1) * u | (q >> 1) * w;
                uint[,] near = corners[first];
                uint[,] far = corners[first | along];
                for (int k = 0; k < steps; k++)
                    mesh.AddQuad(EdgeVertex(near, axis, k, steps), EdgeVertex(far, axis, k, steps), EdgeVertex(far, axis, k + 1, steps),
                        EdgeVertex(near, axis, k + 1, steps));
            }
        }
    }

    /// <summary>A box that stands on the builder's place.</summary>
    public static void AddBlock(this MeshBuilder mesh, Vector3 size, float edge, int steps = 2)
    {
        using (mesh.At(0, size.Y / 2, 0)) mesh.AddBox(size, edge, steps);
    }

    /// <summary>Only the top of a box, at the builder's height: for tiles that lie side by side.</summary>
    public static void AddBoxTop(this MeshBuilder mesh, float width, float depth, float edge)
    {
        int steps = mesh.Steps(2);
        uint[]? above = null;
        for (int k = 0; k <= steps; k++)
        {
            var direction = Angle.Direction(90 - 90f * k / steps);
            float x = width / 2 - edge + edge * direction.X;
            float z = depth / 2 - edge + edge * direction.X;
            float lean = MathF.Max(direction.X, NormalTilt);
            uint AddCorner(int sideways, int ahead) =>
                mesh.Add(new(sideways * x, edge * (direction.Y - 1), ahead * z), new(sideways * lean, direction.Y, ahead * lean));
            uint[] ring = [AddCorner(-1, -1), AddCorner(1, -1), AddCorner(1, 1), AddCorner(-1, 1)];
            if (above is null) mesh.AddQuad(ring[0], ring[1], ring[2], ring[3]);
            else
                for (int i = 0; i < 4; i++) mesh.AddQuad(above[i], above[(i + 1) % 4], ring[(i + 1) % 4], ring[i]);
            above = ring;
        }
    }

    // Far away nobody sees an edge.
    static void AddPlainBox(MeshBuilder mesh, Vector3 half)
    {
        for (int axis = 0; axis < 3; axis++)
            for (int side = 0; side < 2; side++)
            {
                int u = 1 << (axis + 1) % 3;
                int w = 1 << (axis + 2) % 3;
                int along = side << axis;
                var face = Vector3.Zero;
                face[axis] = side * 2 - 1;
                uint Tip(int corner) => mesh.Add(CornerSigns(corner | along) * half, face + CornerSigns(corner | along) * NormalTilt);
                mesh.AddQuad(Tip(0), Tip(u), Tip(u | w), Tip(w));
            }
    }

    static Vector3 CornerSigns(int corner) => new((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);

    // An eighth of a ball; entry [i, j] leans i steps to x, j to y and the rest to z.
    static uint[,] AddCorner(MeshBuilder mesh, Vector3 signs, Vector3 inner, float edge, int steps)
    {
        var grid = new uint[steps + 1, steps + 1];
        for (int i = 0; i <= steps; i++)
            for (int j = 0; j <= steps - i; j++)
            {
                var normal =
                    signs * Vector3.Normalize(new(NormalComponent(i, steps), NormalComponent(j, steps),
                    NormalComponent(steps - i - j, steps)));
                grid[i, j] = mesh.Add(signs * inner + normal * edge, normal + signs * NormalTilt);
            }
        for (int i = 0; i < steps; i++)
            for (int j = 0; j < steps - i; j++)
            {
                mesh.AddTriangle(grid[i, j], grid[i + 1, j], grid[i, j + 1]);
                if (i + j < steps - 1) mesh.AddTriangle(grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
            }
        return grid;
    }

    static float NormalComponent(int part, int steps) => MathF.Sin(part * MathF.PI / 2 / steps);

    // The row of a corner from which the edge along an axis starts.
    static uint EdgeVertex(uint[,] corner, int axis, int k, int steps) => axis switch
    {
        0 => corner[0, k],
        1 => corner[steps - k, 0],
        _ => corner[k, steps - k],
    };
}
