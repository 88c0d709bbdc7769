namespace Toybox;

/// <summary>Extrudes outlines to solid shapes with rounded edges, such as gables, arches, fences and hills.</summary>
public static class Extrusions
{
    /// <summary>Extrudes an outline in the x-y plane along the z axis, centred at the builder's position.</summary>
    /// <param name="thickness">Length along the z axis.</param>
    /// <param name="edge">Radius of the rounded edges.</param>
    public static void AddExtruded(this MeshBuilder mesh, Outline outline, float thickness, float edge, params ReadOnlySpan<Outline> holes)
    {
        int steps = mesh.GetStepCount(2, min: 0);
        edge = steps == 0 ? 0 : MathF.Min(edge, thickness / 2);
        var rings = new List<Outline> { outline };
        foreach (var hole in holes) rings.Add(hole.Reversed());
        // The flat front and back are smaller than the outline by the radius of the edges.
        var capRings = rings.Select(ring => ring.Points.Select(point => point.Position - point.Normal * edge).ToArray()).ToList();
        var triangles = Triangulator.Triangulate(capRings);

        foreach (float side in stackalloc[] { -1f, 1f })
        {
            var cap = new List<uint>();
            foreach (var ring in rings)
                foreach (var point in ring.Points)
                    cap.Add(mesh.AddVertex(new(point.Position - point.Normal * edge, side * thickness / 2), new(0, 0, side)));
            for (int i = 0; i < triangles.Count; i += 3) mesh.AddTriangle(cap[triangles[i]], cap[triangles[i + 1]], cap[triangles[i + 2]]);
        }
        foreach (var ring in rings) AddRoundedEdge(mesh, ring, thickness, edge, steps);
    }

    static void AddRoundedEdge(MeshBuilder mesh, Outline ring, float thickness, float edge, int steps)
    {
        // Rows of vertices from the back, across the rounded edges and the side, to the front.
        var rows = new List<uint[]>();
        foreach (float side in stackalloc[] { -1f, 1f })
            for (int k = 0; k <= steps; k++)
            {
                int step = side < 0 ? steps - k : k;
                var (sin, cos) = MathF.SinCos(step * MathF.PI / 2 / Math.Max(steps, 1));
                rows.Add(ring.Points.Select(p => mesh.AddVertex(
                    new(p.Position - p.Normal * edge * (1 - cos), side * (thickness / 2 - edge + edge * sin)),
                    new(p.Normal * cos, side * sin))).ToArray());
            }
        for (int row = 1; row < rows.Count; row++)
            for (int i = 0; i < ring.Points.Count; i++)
            {
                int next = (i + 1) % ring.Points.Count;
                mesh.AddQuad(rows[row - 1][i], rows[row - 1][next], rows[row][next], rows[row][i]);
            }
    }
}
