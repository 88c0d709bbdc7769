namespace Toybox;

/// <summary>
/// Copy of a mesh that can be simplified by edge collapses. Vertices at the same position share one point, so that a collapse leaves no
/// gaps. The remaining triangles keep their paint and normals.
/// </summary>
sealed class CollapsibleMesh
{
    /// <summary>Triangle, given by the indices of its three points.</summary>
    public readonly record struct Triangle(int A, int B, int C)
    {
        public bool Has(int point) => A == point || B == point || C == point;

        public Triangle ReplacePoint(int from, int to) => new(A == from ? to : A, B == from ? to : B, C == from ? to : C);
    }

    readonly List<Vertex> vertices;
    readonly MeshPoints points;
    readonly List<int>[] trianglesAround;

    // Vertex indices of all triangles, three per triangle.
    readonly int[] corners;
    readonly bool[] isRemoved;
    readonly int bodyTriangleCount;

    public CollapsibleMesh(Mesh mesh)
    {
        vertices = [.. mesh.Vertices];
        corners = [.. mesh.Indices.Select(index => (int)index)];
        isRemoved = new bool[mesh.TriangleCount];
        bodyTriangleCount = mesh.BodyIndexCount / 3;
        points = new(vertices);
        trianglesAround = [.. points.Positions.Select(static _ => new List<int>(8))];
        for (int i = 0; i < corners.Length; i++) trianglesAround[points[corners[i]]].Add(i / 3);
    }

    /// <summary>Positions of all points, including collapsed ones.</summary>
    public IReadOnlyList<Vector3> Positions => points.Positions;

    /// <summary>Number of triangles, including removed ones.</summary>
    public int TriangleCount => isRemoved.Length;

    public List<int> TrianglesAround(int point) => trianglesAround[point];

    public Triangle this[int triangle]
    {
        get
        {
            var vertices = VerticesOf(triangle);
            return new(points[vertices[0]], points[vertices[1]], points[vertices[2]]);
        }
    }

    public Paint PaintOf(int triangle) => vertices[VerticesOf(triangle)[0]].Paint;

    /// <summary>Returns the unnormalised normal of a triangle. Its length is twice the triangle's area.</summary>
    public Vector3 NormalOf(Triangle triangle)
    {
        var a = Positions[triangle.A];
        return Vector3.Cross(Positions[triangle.B] - a, Positions[triangle.C] - a);
    }

    /// <summary>
    /// Collapses the edge between two points by moving the first point onto the second. Returns the number of removed triangles.
    /// </summary>
    public int Collapse(int from, int to)
    {
        int removedCount = 0;
        foreach (int triangle in trianglesAround[from])
        {
            if (this[triangle].Has(to))
            {
                RemoveTriangle(triangle, from);
                removedCount++;
            }
            else MoveCorner(triangle, from, to);
        }
        trianglesAround[from].Clear();
        return removedCount;
    }

    /// <summary>Creates a mesh from the remaining triangles, without unused vertices.</summary>
    public Mesh ToMesh()
    {
        var compactor = new VertexCompactor(vertices);
        var indices = new List<uint>();
        int bodyIndexCount = 0;
        for (int triangle = 0; triangle < TriangleCount; triangle++)
        {
            if (isRemoved[triangle]) continue;
            foreach (int vertex in VerticesOf(triangle)) indices.Add(compactor.GetOrAddIndex(vertex));
            if (triangle < bodyTriangleCount) bodyIndexCount = indices.Count;
        }
        return new(compactor.UsedVertices, [.. indices], bodyIndexCount);
    }

    // Removes a triangle, but leaves it in the list of the point that is collapsed, over which the caller iterates.
    void RemoveTriangle(int triangle, int from)
    {
        isRemoved[triangle] = true;
        foreach (int vertex in VerticesOf(triangle))
            if (points[vertex] != from) trianglesAround[points[vertex]].Remove(triangle);
    }

    void MoveCorner(int triangle, int from, int to)
    {
        foreach (ref int vertex in VerticesOf(triangle))
            if (points[vertex] == from) vertex = FindOrAddVertex(to, vertices[vertex]);
        trianglesAround[to].Add(triangle);
    }

    // Returns a vertex of a point to replace an old vertex: it has the same paint and the most similar normal. Adds a new vertex if no
    // normal is similar enough.
    int FindOrAddVertex(int point, Vertex old)
    {
        const float MinVertexCosine = .3f;
        int? best = null;
        float bestCosine = MinVertexCosine;
        foreach (int triangle in trianglesAround[point])
            foreach (int candidate in VerticesOf(triangle))
            {
                if (points[candidate] != point || vertices[candidate].Paint != old.Paint) continue;
                float cosine = Vector3.Dot(vertices[candidate].Normal, old.Normal);
                if (cosine > bestCosine)
                {
                    bestCosine = cosine;
                    best = candidate;
                }
            }
        return best ?? AddVertex(point, old with { Position = Positions[point] });
    }

    int AddVertex(int point, Vertex vertex)
    {
        vertices.Add(vertex);
        points.AddVertex(point);
        return vertices.Count - 1;
    }

    // Returns the three vertex indices of a triangle. Changes of the span change the triangle.
    Span<int> VerticesOf(int triangle) => corners.AsSpan(3 * triangle, 3);
}
