namespace Toybox;

/// <summary>Extension method that extrudes outlines into solids with rounded edges, such as gables, arches, fences and hills.</summary>
public static class Extrusions
{
    /// <summary>Extrudes an outline in the x-y plane along the z axis, centred at the builder's position.</summary>
    /// <param name="thickness">Length along the z axis.</param>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddExtruded(this MeshBuilder mesh, Outline outline, float thickness, float edgeRadius,
        params ReadOnlySpan<Outline> holes)
    {
        int steps = mesh.GetStepCount(2, min: 0);
        edgeRadius = steps == 0 ? 0 : MathF.Min(edgeRadius, thickness / 2);
        var rings = new List<Outline> { outline };
        foreach (var hole in holes) rings.Add(hole.Reversed());
        // The flat front and back are smaller than the outline by the radius of the edges.
        List<Vector2[]> capRings = [.. rings.Select(ring => GetInsetCorners(ring, edgeRadius))];
        var triangles = Triangulator.Triangulate(capRings);
        AddCap(mesh, capRings, triangles, side: -1, thickness);
        AddCap(mesh, capRings, triangles, side: 1, thickness);
        foreach (var ring in rings) AddRoundedEdge(mesh, ring, thickness, edgeRadius, steps);
    }

    static Vector2[] GetInsetCorners(Outline ring, float distance) =>
        [.. ring.Points.Select(point => point.Position - point.Normal * distance)];

    static void AddCap(MeshBuilder mesh, List<Vector2[]> rings, List<int> triangles, float side, float thickness)
    {
        float z = side * thickness / 2;
        var normal = new Vector3(0, 0, side);
        var vertices = new List<uint>();
        foreach (var ring in rings)
            foreach (var point in ring)
                vertices.Add(mesh.AddVertex(new(point, z), normal));
        for (int i = 0; i < triangles.Count; i += 3)
            mesh.AddTriangle(vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
    }

    static void AddRoundedEdge(MeshBuilder mesh, Outline ring, float thickness, float edgeRadius, int steps)
    {
        // Rows of vertices from the back, across the rounded edges and the side, to the front.
        var rows = new List<uint[]>();
        for (int step = steps; step >= 0; step--) rows.Add(AddRow(side: -1, step));
        for (int step = 0; step <= steps; step++) rows.Add(AddRow(side: 1, step));
        for (int row = 1; row < rows.Count; row++) mesh.ConnectRows(rows[row - 1], rows[row], isClosed: true);

        // Adds a row of a rounded edge. Step 0 is next to the flat side, the last step next to the front or back.
        uint[] AddRow(float side, int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 2 / Math.Max(steps, 1));
            float z = side * (thickness / 2 - edgeRadius + edgeRadius * sin);
            return [.. ring.Points.Select(point =>
                mesh.AddVertex(new(point.Position - point.Normal * edgeRadius * (1 - cos), z), new(point.Normal * cos, side * sin)))];
        }
    }
}
