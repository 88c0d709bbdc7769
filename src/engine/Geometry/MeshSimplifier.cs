using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Takes triangles out of a finished mesh where they are missed least. Points move onto their neighbours, so that nothing is torn and no
/// colour runs into another.
/// </summary>
public static class MeshSimplifier
{
    // How much more a seam between two colours weighs than the skin around it.
    const float SeamWeight = 4;

    /// <param name="triangles">Stops when no more than so many are left.</param>
    /// <param name="slack">How far the skin may leave its place; it may stop earlier for that.</param>
    public static Mesh Simplified(this Mesh mesh, int triangles, float slack) =>
        mesh.TriangleCount <= triangles || mesh.TextureCoordinates is not null ? mesh : new Simplification(mesh).Run(triangles, slack);

    sealed class Simplification
    {
        // It grows to megabytes, and each new one of that size would stop the play for a full collection.
        [ThreadStatic] static PriorityQueue<(int From, int To, int Version), float>? threadQueue;

        readonly List<Vertex> vertices;
        readonly List<int> pointOf = [];
        readonly List<Vector3> positions = [];
        readonly Error[] errors;
        readonly List<List<int>> trianglesAround = [];
        readonly int[] corners;
        readonly bool[] removed;
        readonly int body;
        readonly int[] versions;
        readonly HashSet<int> neighbours = [];
        readonly PriorityQueue<(int From, int To, int Version), float> queue = threadQueue ??= new();

        public Simplification(Mesh mesh)
        {
            vertices = [.. mesh.Vertices];
            body = mesh.Body / 3;
            var known = new Dictionary<(int, int, int), int>(vertices.Count);
            foreach (var vertex in vertices)
            {
                var p = vertex.Position * 5000;
                var key = ((int)MathF.Round(p.X), (int)MathF.Round(p.Y), (int)MathF.Round(p.Z));
                if (!known.TryGetValue(key, out int point))
                {
                    known[key] = point = positions.Count;
                    positions.Add(vertex.Position);
                    trianglesAround.Add(new(8));
                }
                pointOf.Add(point);
            }
            (errors, versions) = (new Error[positions.Count], new int[positions.Count]);
            corners = [.. mesh.Indices.Select(index => (int)index)];
            removed = new bool[mesh.TriangleCount];
            for (int i = 0; i < corners.Length; i++) trianglesAround[pointOf[corners[i]]].Add(i / 3);
            ComputeErrors();
        }

        public Mesh Run(int wanted, float slack)
        {
            int left = removed.Length;
            queue.Clear();
            for (int point = 0; point < positions.Count; point++) QueueCollapse(point);
            while (left > wanted && queue.TryDequeue(out var move, out float cost) && cost < slack * slack)
                if (versions[move.From] + versions[move.To] == move.Version
                    && CanCollapse(move.From, move.To)) left -= Move(move.From, move.To);
            return Finish();
        }

        // Every point remembers the planes that meet in it, and the seams that run through it.
        void ComputeErrors()
        {
            var sides = new Dictionary<(int, int), (int Triangle, bool Open)>(corners.Length / 2);
            for (int t = 0; t < removed.Length; t++)
            {
                int a = corners[3 * t];
                int b = corners[3 * t + 1];
                int c = corners[3 * t + 2];
                var offset = Vector3.Cross(positions[pointOf[b]] - positions[pointOf[a]], positions[pointOf[c]] - positions[pointOf[a]]);
                float area = offset.Length();
                if (area < 1e-9f) continue;
                var plane = Error.FromPlane(offset / area, positions[pointOf[a]], area);
                foreach (int corner in Corners(t)) errors[pointOf[corner]] += plane;
                foreach (var (from, to) in stackalloc[] { (a, b), (b, c), (c, a) })
                {
                    var side = (Math.Min(pointOf[from], pointOf[to]), Math.Max(pointOf[from], pointOf[to]));
                    if (!sides.TryGetValue(side, out var other)) sides[side] = (t, true);
                    else sides[side] = (other.Triangle, vertices[corners[3 * other.Triangle]].Paint != vertices[a].Paint);
                }
            }
            foreach (var ((from, to), (triangle, open)) in sides)
            {
                if (!open) continue;
                int a = corners[3 * triangle];
                int b = corners[3 * triangle + 1];
                int c = corners[3 * triangle + 2];
                var front = Vector3.Cross(positions[pointOf[b]] - positions[pointOf[a]], positions[pointOf[c]] - positions[pointOf[a]]);
                var along = positions[to] - positions[from];
                var aside = Vector3.Cross(front, along);
                if (aside.LengthSquared() < 1e-12f) continue;
                var seam = Error.FromPlane(Vector3.Normalize(aside), positions[from], along.LengthSquared() * SeamWeight);
                errors[from] += seam;
                errors[to] += seam;
            }
        }

        void QueueCollapse(int point)
        {
            foreach (int t in trianglesAround[point])
                foreach (int corner in Corners(t))
                {
                    int other = pointOf[corner];
                    if (other == point) continue;
                    QueueCollapse(point, other);
                    QueueCollapse(other, point);
                }
        }

        void QueueCollapse(int from, int to)
        {
            var error = errors[from] + errors[to];
            // Short ways first where the skin is flat.
            float cost = error.Evaluate(positions[to]) + Vector3.DistanceSquared(positions[from], positions[to]) * 1e-5f;
            queue.Enqueue((from, to, versions[from] + versions[to]), cost);
        }

        // No triangle may turn over, and the skin must stay a skin.
        bool CanCollapse(int from, int to)
        {
            int shared = 0;
            neighbours.Clear();
            foreach (int t in trianglesAround[from])
            {
                int pa = pointOf[corners[3 * t]];
                int pb = pointOf[corners[3 * t + 1]];
                int pc = pointOf[corners[3 * t + 2]];
                if (pa == to || pb == to || pc == to)
                {
                    shared++;
                    continue;
                }
                neighbours.Add(pa);
                neighbours.Add(pb);
                neighbours.Add(pc);
                var previous = Vector3.Cross(positions[pb] - positions[pa], positions[pc] - positions[pa]);
                Vector3 na = pa == from ? positions[to] : positions[pa];
                Vector3 nb = pb == from ? positions[to] : positions[pb];
                Vector3 nc = pc == from ? positions[to] : positions[pc];
                var after = Vector3.Cross(nb - na, nc - na);
                if (Vector3.Dot(previous, after) <= .25f * previous.Length() * after.Length()) return false;
            }
            if (shared > 2) return false;
            neighbours.Remove(from);
            int common = 0;
            foreach (int t in trianglesAround[to])
                foreach (int corner in Corners(t))
                    if (pointOf[corner] != to && neighbours.Remove(pointOf[corner])) common++;
            return common <= 2;
        }

        int Move(int from, int to)
        {
            int lost = 0;
            foreach (int t in trianglesAround[from])
            {
                var own = Corners(t);
                if (pointOf[own[0]] == to || pointOf[own[1]] == to || pointOf[own[2]] == to)
                {
                    removed[t] = true;
                    lost++;
                    foreach (int corner in own)
                        if (pointOf[corner] != from) trianglesAround[pointOf[corner]].Remove(t);
                    continue;
                }
                foreach (ref int corner in own)
                    if (pointOf[corner] == from) corner = CornerAt(to, corner);
                trianglesAround[to].Add(t);
            }
            trianglesAround[from].Clear();
            errors[to] += errors[from];
            versions[from]++;
            versions[to]++;
            QueueCollapse(to);
            return lost;
        }

        // Takes over the light of the new place, if one is known for that colour.
        int CornerAt(int point, int old)
        {
            int best = -1;
            float nearest = .3f;
            foreach (int t in trianglesAround[point])
                foreach (int corner in Corners(t))
                    if (pointOf[corner] == point && vertices[corner].Paint == vertices[old].Paint
                        && Vector3.Dot(vertices[corner].Normal, vertices[old].Normal) is var like && like > nearest)
                    {
                        nearest = like;
                        best = corner;
                    }
            if (best >= 0) return best;
            vertices.Add(vertices[old] with { Position = positions[point] });
            pointOf.Add(point);
            return vertices.Count - 1;
        }

        Mesh Finish()
        {
            var kept = new List<Vertex>();
            var numbers = new Dictionary<int, uint>();
            var indices = new List<uint>();
            int bodyEnd = 0;
            for (int t = 0; t < removed.Length; t++)
            {
                if (t == body) bodyEnd = indices.Count;
                if (removed[t]) continue;
                foreach (int corner in Corners(t))
                {
                    ref uint number = ref CollectionsMarshal.GetValueRefOrAddDefault(numbers, corner, out bool known);
                    if (!known)
                    {
                        number = (uint)kept.Count;
                        kept.Add(vertices[corner]);
                    }
                    indices.Add(number);
                }
            }
            return new([.. kept], [.. indices], body == removed.Length ? indices.Count : bodyEnd);
        }

        Span<int> Corners(int t) => corners.AsSpan(3 * t, 3);
    }

    /// <summary>The mean square distance from some planes, as a sum that grows when points meet.</summary>
    readonly record struct Error(float XX, float XY, float XZ, float YY, float YZ, float ZZ, Vector3 Linear, float Still, float Weight)
    {
        public static Error FromPlane(Vector3 n, Vector3 through, float weight)
        {
            float d = -Vector3.Dot(n, through);
            return new(n.X * n.X * weight, n.X * n.Y * weight, n.X * n.Z * weight, n.Y * n.Y * weight, n.Y * n.Z * weight,
                n.Z * n.Z * weight, n * d * weight, d * d * weight, weight);
        }

        public static Error operator +(Error a, Error b) =>
            new(a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.YY + b.YY, a.YZ + b.YZ, a.ZZ + b.ZZ, a.Linear + b.Linear, a.Still + b.Still,
            a.Weight + b.Weight);

        public float Evaluate(Vector3 p) => Weight <= 0 ? 0 : MathF.Max(0, (XX * p.X * p.X + YY * p.Y * p.Y + ZZ * p.Z * p.Z
            + 2 * (XY * p.X * p.Y + XZ * p.X * p.Z + YZ * p.Y * p.Z) + 2 * Vector3.Dot(Linear, p) + Still) / Weight);
    }
}
