namespace Toybox;

/// <summary>Shapes sawn from a board, with all edges rounded: gables, arches, fences, hills.</summary>
public static class Extrusions
{
    /// <summary>The outline lies in the x-y plane, the board's thickness runs along z, around the builder's place.</summary>
    public static void Extrude(this MeshBuilder mesh, Outline outline, float thickness, float edge, params ReadOnlySpan<Outline> holes)
    {
        int steps = mesh.Steps(2, 0);
        edge = steps == 0 ? 0 : MathF.Min(edge, thickness / 2);
        var rings = new List<Outline> { outline };
        foreach (var hole in holes) rings.Add(hole.Reversed());
        var cut = Triangulator.Triangulate(rings.Select(r => r.Points.Select(p => p.Position - p.Normal * edge).ToArray()).ToList());

        foreach (float face in stackalloc[] { -1f, 1f })
        {
            var cap = new List<uint>();
            foreach (var ring in rings)
                foreach (var point in ring.Points)
                    cap.Add(mesh.Add(new(point.Position - point.Normal * edge, face * thickness / 2), new(0, 0, face)));
            for (int i = 0; i < cut.Count; i += 3) mesh.AddTriangle(cap[cut[i]], cap[cut[i + 1]], cap[cut[i + 2]]);
        }
        foreach (var ring in rings) AddRoundedEdge(mesh, ring, thickness, edge, steps);
    }

    static void AddRoundedEdge(MeshBuilder mesh, Outline ring, float thickness, float edge, int steps)
    {
        // From the back cap over the rim to the front cap.
        var rows = new List<uint[]>();
        foreach (float face in stackalloc[] { -1f, 1f })
            for (int k = 0; k <= steps; k++)
            {
                var (sin, cos) = MathF.SinCos((face < 0 ? steps - k : k) * MathF.PI / 2 / Math.Max(steps, 1));
                rows.Add(ring.Points.Select(p => mesh.Add(
                    new(p.Position - p.Normal * edge * (1 - cos), face * (thickness / 2 - edge + edge * sin)),
                    new(p.Normal * cos, face * sin))).ToArray());
            }
        for (int row = 1; row < rows.Count; row++)
            for (int i = 0; i < ring.Points.Count; i++)
            {
                int next = (i + 1) % ring.Points.Count;
                mesh.AddQuad(rows[row - 1][i], rows[row - 1][next], rows[row][next], rows[row][i]);
            }
    }
}
