namespace Mobbi.CreativeBuilding.Models;

/// <summary>Flat plate with rounded edges.</summary>
/// <param name="Rings">Polygons of the flat front without its rounded edge, in world units.</param>
/// <param name="FrontZ">Z coordinate of the front.</param>
/// <param name="BackZ">Z coordinate of the back.</param>
/// <param name="Rounding">Radius of the rounded edge.</param>
/// <param name="FrontSteps">Number of facets across the rounded edge of the front.</param>
sealed record RoundedPlate(Vector2[][] Rings, float FrontZ, float BackZ, float Rounding, int FrontSteps)
{
    public void Draw(MeshBuilder mesh)
    {
        var triangles = Triangulator.Triangulate(Rings);
        AddFace(mesh, triangles, FrontZ, new(0, 0, -1));
        AddFace(mesh, triangles, BackZ, new(0, 0, 1));
        foreach (var ring in Rings) DrawEdge(mesh, ring);
    }

    void AddFace(MeshBuilder mesh, List<int> triangles, float z, Vector3 normal)
    {
        uint[] vertices = [.. Rings.SelectMany(static ring => ring).Select(corner => mesh.AddVertex(new(corner, z), normal))];
        for (int i = 0; i < triangles.Count; i += 3)
            mesh.AddTriangle(vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
    }

    /// <summary>
    /// Adds the rounded edge around a polygon to a mesh. The edge extends outwards, because an inward edge would tear the front of a thin
    /// piece.
    /// </summary>
    void DrawEdge(MeshBuilder mesh, Vector2[] ring)
    {
        var corners = GetOutwardNormals(ring).ToArray();
        // The cross-section of the edge. X points outward, and y to the back.
        Vector2[] profile = [.. Angle.DirectionsBetween(-90, 0, FrontSteps), .. Angle.DirectionsBetween(0, 90, steps: 1)];
        uint[]? previousRow = null;
        for (int i = 0; i < profile.Length; i++)
        {
            bool isFront = i <= FrontSteps;
            uint[] row = AddRow(profile[i], isFront ? FrontZ + Rounding : BackZ - Rounding);
            if (previousRow is not null) ConnectRows(previousRow, row);
            previousRow = row;
        }

        uint[] AddRow(Vector2 direction, float centreZ)
        {
            float z = centreZ + direction.Y * Rounding;
            return
            [
                .. corners.Select(corner =>
                {
                    var outward = corner.Normal * direction.X;
                    return mesh.AddVertex(new(corner.Position + outward * Rounding, z), new(outward, direction.Y));
                }),
            ];
        }

        void ConnectRows(uint[] previous, uint[] row)
        {
            for (int i = 0; i < row.Length; i++)
            {
                int next = (i + 1) % row.Length;
                mesh.AddQuad(previous[i], previous[next], row[next], row[i]);
            }
        }
    }

    /// <summary>
    /// Returns the corners of a polygon with their outward normals. Sharp corners are repeated with different normals, so that the edge is
    /// rounded there.
    /// </summary>
    static IEnumerable<(Vector2 Position, Vector2 Normal)> GetOutwardNormals(Vector2[] ring)
    {
        for (int i = 0; i < ring.Length; i++)
        {
            var corner = ring[i];
            Vector2 previousSide = corner - ring[(i + ring.Length - 1) % ring.Length];
            Vector2 nextSide = ring[(i + 1) % ring.Length] - corner;
            foreach (var normal in GetCornerNormals(previousSide, nextSide)) yield return (corner, normal);
        }
    }

    /// <summary>Returns the normals of a polygon corner: one for a smooth corner, several for a sharp one.</summary>
    static IEnumerable<Vector2> GetCornerNormals(Vector2 previousSide, Vector2 nextSide)
    {
        const float MaxTurnPerNormal = 32;
        float normalAngle = AngleOf(previousSide) - 90;
        float turn = Angle.Difference(normalAngle, AngleOf(nextSide) - 90);
        int steps = (int)(MathF.Abs(turn) / MaxTurnPerNormal);
        bool isSmooth = steps == 0;
        if (isSmooth)
        {
            // The normal is closer to that of the longer side, so that long straight sides look flat.
            float fraction = nextSide.Length() / (previousSide.Length() + nextSide.Length());
            return [Angle.Direction(normalAngle + turn * fraction)];
        }
        // Only a convex corner is rounded. The rounded edges at a concave corner overlap.
        bool isConvex = turn > 0;
        int roundingSteps = isConvex ? steps : 1;
        return Angle.DirectionsBetween(normalAngle, normalAngle + turn, roundingSteps);

        static float AngleOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
    }
}
