namespace Toybox;

/// <summary>
/// Simplifies finished meshes by edge collapses with quadric error metrics. Points only move onto neighbouring points, so that no gaps
/// appear and the borders between colours are preserved.
/// </summary>
public static class MeshSimplifier
{
    /// <summary>
    /// Returns a copy of the mesh with fewer triangles. Meshes that are already small enough or have a texture are returned unchanged.
    /// </summary>
    /// <param name="maxTriangles">Target number of triangles.</param>
    /// <param name="maxDeviation">Maximum distance from the original surface, in units. It takes precedence over the target number.</param>
    public static Mesh Simplified(this Mesh mesh, int maxTriangles, float maxDeviation)
    {
        if (mesh.TriangleCount <= maxTriangles || mesh.TextureCoordinates is not null) return mesh;
        return new Simplification(new(mesh)).Run(maxTriangles, maxDeviation);
    }

    /// <summary>Edge between two points. The lower index comes first, so that neighbouring triangles have the same edge.</summary>
    readonly record struct Edge(int From, int To)
    {
        public static Edge Between(int a, int b) => new(Math.Min(a, b), Math.Max(a, b));
    }

    /// <summary>One of the triangles at an edge, and whether the edge is a seam: the border of the mesh or of a colour.</summary>
    readonly record struct EdgeInfo(int Triangle, bool IsSeam);

    /// <summary>
    /// Possible collapse of an edge, which moves one of its points onto the other. It is outdated if the version of the points has changed
    /// since it was queued.
    /// </summary>
    readonly record struct EdgeCollapse(int From, int To, int Version);

    /// <summary>Simplifies a single mesh.</summary>
    sealed class Simplification
    {
        // Weight of deviations at colour borders, relative to other deviations. Higher values preserve the borders better.
        const float SeamWeight = 4;

        // Triangles with a smaller normal, whose length is twice the area, are ignored.
        const float MinNormalLength = 1e-9f;

        // The queue is reused, since it grows to megabytes: allocating such large objects would cause full garbage collections.
        [ThreadStatic]
        static PriorityQueue<EdgeCollapse, float>? threadQueue;

        readonly CollapsibleMesh mesh;
        readonly Quadric[] quadrics;
        readonly int[] pointVersions;
        readonly PriorityQueue<EdgeCollapse, float> queue = threadQueue ??= new();

        public Simplification(CollapsibleMesh mesh)
        {
            this.mesh = mesh;
            quadrics = new Quadric[mesh.Positions.Count];
            pointVersions = new int[mesh.Positions.Count];
            AddTriangleQuadrics();
            AddSeamQuadrics(FindEdges());
        }

        public Mesh Run(int maxTriangles, float maxDeviation)
        {
            int remainingTriangles = mesh.TriangleCount;
            float maxError = maxDeviation * maxDeviation;
            queue.Clear();
            for (int point = 0; point < quadrics.Length; point++) QueueCollapses(point);
            while (remainingTriangles > maxTriangles && queue.TryDequeue(out var collapse, out float error) && error < maxError)
            {
                var (from, to, version) = collapse;
                bool isOutdated = GetVersion(from, to) != version;
                if (isOutdated || !mesh.CanCollapse(from, to)) continue;
                remainingTriangles -= mesh.Collapse(from, to);
                quadrics[to] += quadrics[from];
                pointVersions[from]++;
                pointVersions[to]++;
                QueueCollapses(to);
            }
            return mesh.ToMesh();
        }

        // Adds the plane of each triangle to the error quadrics of its points.
        void AddTriangleQuadrics()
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

        Dictionary<Edge, EdgeInfo> FindEdges()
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

        // Adds a plane through each seam to the error quadrics of its points. It is perpendicular to the surface, so that the points stay
        // on the seam.
        void AddSeamQuadrics(Dictionary<Edge, EdgeInfo> edges)
        {
            foreach (var ((from, to), (triangle, isSeam)) in edges)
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

        // Queues all edge collapses between a point and its neighbours, in both directions.
        void QueueCollapses(int point)
        {
            foreach (int i in mesh.TrianglesAround(point))
            {
                var (a, b, c) = mesh[i];
                QueueBothWays(a);
                QueueBothWays(b);
                QueueBothWays(c);
            }

            void QueueBothWays(int neighbour)
            {
                if (neighbour == point) return;
                QueueCollapse(point, neighbour);
                QueueCollapse(neighbour, point);
            }
        }

        void QueueCollapse(int from, int to)
        {
            // On flat surfaces, where collapses cause no error, the shortest edges are collapsed first.
            const float LengthWeight = 1e-5f;
            var quadric = quadrics[from] + quadrics[to];
            float squaredLength = Vector3.DistanceSquared(mesh.Positions[from], mesh.Positions[to]);
            queue.Enqueue(new(from, to, GetVersion(from, to)), quadric.Evaluate(mesh.Positions[to]) + squaredLength * LengthWeight);
        }

        // Returns a number that increases whenever one of two points changes.
        int GetVersion(int from, int to) => pointVersions[from] + pointVersions[to];
    }
}
