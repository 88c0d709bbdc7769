namespace Toybox;

/// <summary>
/// Computes the error quadrics of a mesh, for its simplification. A quadric measures how far a point strays from the original surface and
/// from the borders between colours.
/// </summary>
static class MeshQuadrics
{
    /// <summary>Edge between two points. The lower index comes first, so that neighbouring triangles share the same edge.</summary>
    readonly record struct Edge(int From, int To)
    {
        public static Edge Between(int a, int b) => new(Math.Min(a, b), Math.Max(a, b));
    }

    /// <summary>One of the triangles at an edge, and whether the edge is a seam: the border of the mesh or of a colour.</summary>
    readonly record struct EdgeInfo(int Triangle, bool IsSeam);

    // Weight of deviations at colour borders, relative to other deviations. Higher values preserve the borders better.
    const float SeamWeight = 4;

    // Triangles with a smaller normal, whose length is twice the area, are ignored.
    const float MinNormalLength = 1e-9f;

    /// <summary>Returns the error quadric of each point.</summary>
    public static Quadric[] Create(CollapsibleMesh mesh)
    {
        var quadrics = new Quadric[mesh.Positions.Count];
        AddTriangles(mesh, quadrics);
        AddSeams(mesh, quadrics);
        return quadrics;
    }

    // Adds the plane of each triangle to the quadrics of its points.
    static void AddTriangles(CollapsibleMesh mesh, Quadric[] quadrics)
    {
        for (int i = 0; i < mesh.TriangleCount; i++)
        {
            var triangle = mesh[i];
            var normal = mesh.NormalOf(triangle);
            float area = normal.Length();
            if (area < MinNormalLength) continue;
            var plane = Quadric.FromPlane(normal / area, mesh.Positions[triangle.A], area);
            quadrics[triangle.A] += plane;
            quadrics[triangle.B] += plane;
            quadrics[triangle.C] += plane;
        }
    }

    // Adds a plane through each seam to the quadrics of its points. It is perpendicular to the surface, so that the points stay on the
    // seam.
    static void AddSeams(CollapsibleMesh mesh, Quadric[] quadrics)
    {
        foreach (var ((from, to), (triangle, isSeam)) in FindEdges(mesh))
        {
            if (!isSeam) continue;
            var edge = mesh.Positions[to] - mesh.Positions[from];
            var normal = Vector3.Cross(mesh.NormalOf(mesh[triangle]), edge);
            if (normal.LengthSquared() < 1e-12f) continue;
            var seam = Quadric.FromPlane(Vector3.Normalize(normal), mesh.Positions[from], edge.LengthSquared() * SeamWeight);
            quadrics[from] += seam;
            quadrics[to] += seam;
        }
    }

    static Dictionary<Edge, EdgeInfo> FindEdges(CollapsibleMesh mesh)
    {
        var edges = new Dictionary<Edge, EdgeInfo>(mesh.TriangleCount * 3 / 2);
        for (int i = 0; i < mesh.TriangleCount; i++)
        {
            var (a, b, c) = mesh[i];
            if (mesh.NormalOf(mesh[i]).Length() < MinNormalLength) continue;
            AddEdge(Edge.Between(a, b), i);
            AddEdge(Edge.Between(b, c), i);
            AddEdge(Edge.Between(c, a), i);
        }
        return edges;

        void AddEdge(Edge edge, int triangle)
        {
            if (!edges.TryGetValue(edge, out var known)) edges[edge] = new(triangle, IsSeam: true);
            else edges[edge] = known with { IsSeam = mesh.PaintOf(known.Triangle) != mesh.PaintOf(triangle) };
        }
    }
}
