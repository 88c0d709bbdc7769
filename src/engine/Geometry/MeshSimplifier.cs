using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Simplifies finished meshes by edge collapses with quadric error metrics. Points only move onto neighbouring points, so that no gaps
/// appear and the borders between colours are preserved.
/// </summary>
public static class MeshSimplifier
{
    /// <summary>
    /// Weight of colour borders in the simplification error, relative to the rest of the surface. Higher values preserve the borders
    /// better.
    /// </summary>
    const float SeamWeight = 4;

    // Triangles with a smaller normal, whose length is twice the area, are ignored.
    const float MinNormalLength = 1e-9f;

    /// <summary>Edge between two points. The lower index comes first, so that neighbouring triangles have the same edge.</summary>
    readonly record struct Edge(int From, int To);

    /// <summary>One of the triangles at an edge, and whether the edge is a seam: the border of the mesh or of a colour.</summary>
    readonly record struct EdgeInfo(int Triangle, bool IsSeam);

    /// <summary>
    /// Returns a copy of the mesh with fewer triangles. Meshes that are already small enough or have a texture are returned unchanged.
    /// </summary>
    /// <param name="maxTriangles">Target number of triangles.</param>
    /// <param name="maxDeviation">Maximum distance from the original surface, in units. It takes precedence over the target number.</param>
    public static Mesh Simplified(this Mesh mesh, int maxTriangles, float maxDeviation)
    {
        if (mesh.TriangleCount <= maxTriangles || mesh.TextureCoordinates is not null) return mesh;
        return new Simplification(mesh).Run(maxTriangles, maxDeviation);
    }

    /// <summary>
    /// Simplification of a single mesh. A point combines all vertices at the same position. A corner is one of the three vertex indices of
    /// a triangle.
    /// </summary>
    sealed class Simplification
    {
        /// <summary>
        /// Resolution at which vertex positions are compared, in steps per unit. Vertices within the same step share a point.
        /// </summary>
        const float PointsPerUnit = 5000;

        // The queue is reused, since it grows to megabytes: allocating such large objects would cause full garbage collections.
        [ThreadStatic]
        static PriorityQueue<(int From, int To, int Version), float>? threadQueue;

        readonly List<Vertex> vertices;
        readonly List<int> pointOfVertex = [];
        readonly List<Vector3> positions = [];
        readonly Quadric[] quadrics;
        readonly List<List<int>> trianglesAround = [];
        readonly int[] corners;
        readonly bool[] isRemoved;
        readonly int bodyTriangleCount;
        readonly int[] pointVersions;
        readonly HashSet<int> neighbours = [];
        readonly PriorityQueue<(int From, int To, int Version), float> queue = threadQueue ??= new();

        public Simplification(Mesh mesh)
        {
            vertices = [.. mesh.Vertices];
            bodyTriangleCount = mesh.BodyIndexCount / 3;
            MergeVertices();
            quadrics = new Quadric[positions.Count];
            pointVersions = new int[positions.Count];
            corners = [.. mesh.Indices.Select(index => (int)index)];
            isRemoved = new bool[mesh.TriangleCount];
            for (int i = 0; i < corners.Length; i++) trianglesAround[pointOfVertex[corners[i]]].Add(i / 3);
            AddTriangleQuadrics();
            AddSeamQuadrics(FindEdges());
        }

        int TriangleCount => isRemoved.Length;

        public Mesh Run(int maxTriangles, float maxDeviation)
        {
            int remainingTriangles = TriangleCount;
            queue.Clear();
            for (int point = 0; point < positions.Count; point++) QueueCollapses(point);
            float maxError = maxDeviation * maxDeviation;
            while (remainingTriangles > maxTriangles && queue.TryDequeue(out var collapse, out float error) && error < maxError)
            {
                bool isOutdated = GetVersion(collapse.From, collapse.To) != collapse.Version;
                if (isOutdated || !CanCollapse(collapse.From, collapse.To)) continue;
                remainingTriangles -= Collapse(collapse.From, collapse.To);
            }
            return BuildMesh();
        }

        void MergeVertices()
        {
            var points = new Dictionary<(int, int, int), int>(vertices.Count);
            foreach (var vertex in vertices)
            {
                var scaled = vertex.Position * PointsPerUnit;
                var key = ((int)MathF.Round(scaled.X), (int)MathF.Round(scaled.Y), (int)MathF.Round(scaled.Z));
                if (!points.TryGetValue(key, out int point))
                {
                    point = positions.Count;
                    points[key] = point;
                    positions.Add(vertex.Position);
                    trianglesAround.Add(new(8));
                }
                pointOfVertex.Add(point);
            }
        }

        /// <summary>Adds the plane of each triangle to the quadrics of its points.</summary>
        void AddTriangleQuadrics()
        {
            for (int triangle = 0; triangle < TriangleCount; triangle++)
            {
                var normal = CrossProductOf(triangle);
                float area = normal.Length();
                if (area < MinNormalLength) continue;
                var triangleCorners = Corners(triangle);
                var plane = Quadric.FromPlane(normal / area, positions[pointOfVertex[triangleCorners[0]]], area);
                foreach (int corner in triangleCorners) quadrics[pointOfVertex[corner]] += plane;
            }
        }

        Dictionary<Edge, EdgeInfo> FindEdges()
        {
            var edges = new Dictionary<Edge, EdgeInfo>(corners.Length / 2);
            for (int triangle = 0; triangle < TriangleCount; triangle++)
            {
                if (CrossProductOf(triangle).Length() < MinNormalLength) continue;
                var paint = vertices[corners[3 * triangle]].Paint;
                int a = pointOfVertex[corners[3 * triangle]];
                int b = pointOfVertex[corners[3 * triangle + 1]];
                int c = pointOfVertex[corners[3 * triangle + 2]];
                foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
                {
                    var edge = new Edge(Math.Min(from, to), Math.Max(from, to));
                    if (!edges.TryGetValue(edge, out var other)) edges[edge] = new(triangle, IsSeam: true);
                    else edges[edge] = other with { IsSeam = vertices[corners[3 * other.Triangle]].Paint != paint };
                }
            }
            return edges;
        }

        /// <summary>Adds a plane through each seam, perpendicular to the surface, so that points on the seam stay on it.</summary>
        void AddSeamQuadrics(Dictionary<Edge, EdgeInfo> edges)
        {
            foreach (var ((from, to), (triangle, isSeam)) in edges)
            {
                if (!isSeam) continue;
                var edge = positions[to] - positions[from];
                var normal = Vector3.Cross(CrossProductOf(triangle), edge);
                if (normal.LengthSquared() < 1e-12f) continue;
                var seam = Quadric.FromPlane(Vector3.Normalize(normal), positions[from], edge.LengthSquared() * SeamWeight);
                quadrics[from] += seam;
                quadrics[to] += seam;
            }
        }

        /// <summary>Returns the normal of a triangle, with a length of twice the triangle's area.</summary>
        Vector3 CrossProductOf(int triangle)
        {
            var a = positions[pointOfVertex[corners[3 * triangle]]];
            var b = positions[pointOfVertex[corners[3 * triangle + 1]]];
            var c = positions[pointOfVertex[corners[3 * triangle + 2]]];
            return Vector3.Cross(b - a, c - a);
        }

        /// <summary>Queues the edge collapses between a point and its neighbours, in both directions.</summary>
        void QueueCollapses(int point)
        {
            foreach (int triangle in trianglesAround[point])
                foreach (int corner in Corners(triangle))
                {
                    int neighbour = pointOfVertex[corner];
                    if (neighbour == point) continue;
                    QueueCollapse(point, neighbour);
                    QueueCollapse(neighbour, point);
                }
        }

        void QueueCollapse(int from, int to)
        {
            var quadric = quadrics[from] + quadrics[to];
            // On flat surfaces, where collapses cause no error, the shortest edges are collapsed first.
            float error = quadric.Evaluate(positions[to]) + Vector3.DistanceSquared(positions[from], positions[to]) * 1e-5f;
            queue.Enqueue((from, to, GetVersion(from, to)), error);
        }

        // Returns a number that increases whenever one of two points changes.
        int GetVersion(int from, int to) => pointVersions[from] + pointVersions[to];

        /// <summary>Whether a point can move onto another without flipping a triangle or folding the surface.</summary>
        bool CanCollapse(int from, int to)
        {
            int sharedTriangles = 0;
            neighbours.Clear();
            foreach (int triangle in trianglesAround[from])
            {
                int a = pointOfVertex[corners[3 * triangle]];
                int b = pointOfVertex[corners[3 * triangle + 1]];
                int c = pointOfVertex[corners[3 * triangle + 2]];
                if (a == to || b == to || c == to)
                {
                    sharedTriangles++;
                    continue;
                }
                neighbours.Add(a);
                neighbours.Add(b);
                neighbours.Add(c);
                if (FlipsTriangle(a, b, c, from, to)) return false;
            }
            if (sharedTriangles > 2) return false;
            neighbours.Remove(from);
            int commonNeighbours = 0;
            foreach (int triangle in trianglesAround[to])
                foreach (int corner in Corners(triangle))
                    if (pointOfVertex[corner] != to && neighbours.Remove(pointOfVertex[corner])) commonNeighbours++;
            return commonNeighbours <= 2;
        }

        /// <summary>Whether a triangle would flip, or fold sharply, if one of its points moved onto another point.</summary>
        bool FlipsTriangle(int a, int b, int c, int from, int to)
        {
            const float MinFlipCosine = .25f;
            var oldNormal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            Vector3 newA = positions[a == from ? to : a];
            Vector3 newB = positions[b == from ? to : b];
            Vector3 newC = positions[c == from ? to : c];
            var newNormal = Vector3.Cross(newB - newA, newC - newA);
            return Vector3.Dot(oldNormal, newNormal) <= MinFlipCosine * oldNormal.Length() * newNormal.Length();
        }

        /// <summary>Moves a point onto another one. Returns the number of triangles that this removes.</summary>
        int Collapse(int from, int to)
        {
            int removedCount = 0;
            foreach (int triangle in trianglesAround[from])
            {
                if (HasPoint(triangle, to))
                {
                    RemoveTriangle(triangle, from);
                    removedCount++;
                }
                else MoveCorners(triangle, from, to);
            }
            trianglesAround[from].Clear();
            quadrics[to] += quadrics[from];
            pointVersions[from]++;
            pointVersions[to]++;
            QueueCollapses(to);
            return removedCount;
        }

        bool HasPoint(int triangle, int point)
        {
            var ownCorners = Corners(triangle);
            return pointOfVertex[ownCorners[0]] == point || pointOfVertex[ownCorners[1]] == point || pointOfVertex[ownCorners[2]] == point;
        }

        // Removes a triangle, but leaves it in the list of the point that is collapsed, over which the caller iterates.
        void RemoveTriangle(int triangle, int from)
        {
            isRemoved[triangle] = true;
            foreach (int corner in Corners(triangle))
                if (pointOfVertex[corner] != from) trianglesAround[pointOfVertex[corner]].Remove(triangle);
        }

        void MoveCorners(int triangle, int from, int to)
        {
            foreach (ref int corner in Corners(triangle))
                if (pointOfVertex[corner] == from) corner = FindOrAddVertex(to, corner);
            trianglesAround[to].Add(triangle);
        }

        /// <summary>
        /// Returns a vertex at a point that has the same paint and a similar normal as an old vertex. Adds a vertex if there is none.
        /// </summary>
        int FindOrAddVertex(int point, int oldVertex)
        {
            const float MinVertexCosine = .3f;
            int best = -1;
            float bestCosine = MinVertexCosine;
            foreach (int triangle in trianglesAround[point])
                foreach (int corner in Corners(triangle))
                {
                    if (pointOfVertex[corner] != point || vertices[corner].Paint != vertices[oldVertex].Paint) continue;
                    float cosine = Vector3.Dot(vertices[corner].Normal, vertices[oldVertex].Normal);
                    if (cosine > bestCosine)
                    {
                        bestCosine = cosine;
                        best = corner;
                    }
                }
            if (best >= 0) return best;
            vertices.Add(vertices[oldVertex] with { Position = positions[point] });
            pointOfVertex.Add(point);
            return vertices.Count - 1;
        }

        /// <summary>Creates a mesh from the remaining triangles, without unused vertices.</summary>
        Mesh BuildMesh()
        {
            var usedVertices = new List<Vertex>();
            var newIndices = new Dictionary<int, uint>();
            var indices = new List<uint>();
            int bodyLength = 0;
            for (int triangle = 0; triangle < TriangleCount; triangle++)
            {
                if (triangle == bodyTriangleCount) bodyLength = indices.Count;
                if (isRemoved[triangle]) continue;
                foreach (int corner in Corners(triangle))
                {
                    ref uint index = ref CollectionsMarshal.GetValueRefOrAddDefault(newIndices, corner, out bool isKnown);
                    if (!isKnown)
                    {
                        index = (uint)usedVertices.Count;
                        usedVertices.Add(vertices[corner]);
                    }
                    indices.Add(index);
                }
            }
            if (bodyTriangleCount == TriangleCount) bodyLength = indices.Count;
            return new([.. usedVertices], [.. indices], bodyLength);
        }

        /// <summary>Returns the vertex indices of a triangle, which can be changed in place.</summary>
        Span<int> Corners(int triangle) => corners.AsSpan(3 * triangle, 3);
    }

    /// <summary>Mean squared distance to a set of weighted planes, as a quadratic form. The sum of two quadrics covers both sets.</summary>
    readonly record struct Quadric(float XX, float XY, float XZ, float YY, float YZ, float ZZ, Vector3 Linear, float Constant, float Weight)
    {
        public static Quadric FromPlane(Vector3 normal, Vector3 point, float weight)
        {
            float d = -Vector3.Dot(normal, point);
            return new(
                normal.X * normal.X * weight, normal.X * normal.Y * weight, normal.X * normal.Z * weight,
                normal.Y * normal.Y * weight, normal.Y * normal.Z * weight, normal.Z * normal.Z * weight,
                normal * d * weight, d * d * weight, weight);
        }

        public static Quadric operator +(Quadric a, Quadric b) => new(
            a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.YY + b.YY, a.YZ + b.YZ, a.ZZ + b.ZZ,
            a.Linear + b.Linear, a.Constant + b.Constant, a.Weight + b.Weight);

        public float Evaluate(Vector3 p)
        {
            if (Weight <= 0) return 0;
            float sum = XX * p.X * p.X + YY * p.Y * p.Y + ZZ * p.Z * p.Z
                + 2 * (XY * p.X * p.Y + XZ * p.X * p.Z + YZ * p.Y * p.Z) + 2 * Vector3.Dot(Linear, p) + Constant;
            return MathF.Max(0, sum / Weight);
        }
    }
}
