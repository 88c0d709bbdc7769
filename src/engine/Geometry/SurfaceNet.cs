namespace Toybox;

/// <summary>The triangles that a shape is covered with while it is in the mould.</summary>
sealed class SurfaceNet
{
    public readonly record struct Triangle(int A, int B, int C, int PaintIndex)
    {
        public bool Has(int point) => A == point || B == point || C == point;
        public Triangle ReplacePoint(int from, int to) => new(A == from ? to : A, B == from ? to : B, C == from ? to : C, PaintIndex);
    }

    readonly float cellSize;
    Vector3[]? normals;
    List<int>[]? trianglesAround;

    public Shape Shape { get; }
    public List<Vector3> Points { get; } = [];
    public List<Triangle> Triangles { get; private set; } = [];

    /// <summary>Of all points. Ask once the net is cut: then they stay where they are.</summary>
    public Vector3[] Normals => normals ??= [.. Points.Select(Shape.NormalAt)];

    public SurfaceNet(Shape shape, Bounds bounds, float? grain = null)
    {
        Shape = shape;
        var (low, high) = bounds;
        var size = high - low;
        this.cellSize = grain ?? Math.Clamp(MathF.Max(size.X, MathF.Max(size.Y, size.Z)) / 24, .06f, .15f);
        var quads = Throw(low, high);
        Tighten(quads);
        Triangles.Capacity = 2 * quads.Count;
        foreach (var (a, b, c, d) in quads)
        {
            // The diagonal that lies closer to the skin keeps the outline round.
            bool ac = MathF.Abs(shape((Points[a] + Points[c]) / 2)) <= MathF.Abs(shape((Points[b] + Points[d]) / 2));
            Triangles.Add(ac ? new(a, b, c, 0) : new(a, b, d, 0));
            Triangles.Add(ac ? new(a, c, d, 0) : new(b, c, d, 0));
        }
    }

    /// <summary>Splits the triangles along the edge of a region, and gives those within a coat.</summary>
    public void Cut(Shape where, int coat)
    {
        var depth = Points.Select(p => where(p)).ToList();
        // Points that almost lie on the edge are pulled on to it: no slivers.
        for (int i = 0; i < depth.Count; i++)
            if (MathF.Abs(depth[i]) < cellSize * .2f)
            {
                Points[i] = ToSurface(Points[i] - where.NormalAt(Points[i]) * depth[i], 2);
                depth[i] = 0;
            }

        var made = new Dictionary<(int, int), int>();
        int Between(int a, int b)
        {
            if (depth[a] * depth[b] >= 0) return -1;
            if (a > b) (a, b) = (b, a);
            if (made.TryGetValue((a, b), out int point)) return point;
            float low = 0, height = 1;
            for (int i = 0; i < 6; i++)
                if (where(Vector3.Lerp(Points[a], Points[b], (low + height) / 2)) < 0 == depth[a] < 0) low = (low + height) / 2;
                else height = (low + height) / 2;
            Points.Add(ToSurface(Vector3.Lerp(Points[a], Points[b], low), 2));
            depth.Add(0);
            return made[(a, b)] = Points.Count - 1;
        }

        var old = Triangles;
        Triangles = new(old.Count * 5 / 4);
        foreach (var t in old)
        {
            var (a, b, c, _) = t;
            int ab = Between(a, b);
            int bc = Between(b, c);
            int ca = Between(c, a);
            // Turn the triangle until its split sides come first; there are two at most.
            while ((ab < 0 && (bc >= 0 || ca >= 0)) || (ab >= 0 && ca >= 0)) (a, b, c, ab, bc, ca) = (b, c, a, bc, ca, ab);
            if (ab < 0) Add(a, b, c);
            else if (bc < 0) { Add(a, ab, c); Add(ab, b, c); }
            else { Add(a, ab, c); Add(ab, bc, c); Add(ab, b, bc); }

            void Add(int a, int b, int c)
            {
                float sum = depth[a] + depth[b] + depth[c];
                bool inside = sum < 0 || (sum == 0 && where((Points[a] + Points[b] + Points[c]) / 3) < 0);
                Triangles.Add(new(a, b, c, inside ? coat : t.PaintIndex));
            }
        }
    }

    /// <summary>Takes away points that the triangles can do without.</summary>
    public void Simplify(SimplificationLimits finish)
    {
        var normals = Normals;
        var around = trianglesAround ??= Points.Select(_ => new List<int>(7)).ToArray();
        // Nothing can be done with these until something around them changes.
        var rests = new bool[Points.Count];
        for (int round = 0, gone = int.MaxValue; round < 12 && gone > Points.Count / 200; round++)
        {
            foreach (var ring in around) ring.Clear();
            for (int i = 0; i < Triangles.Count; i++)
            {
                around[Triangles[i].A].Add(i);
                around[Triangles[i].B].Add(i);
                around[Triangles[i].C].Add(i);
            }
            var touched = new bool[Points.Count];
            gone = 0;
            for (int point = 0; point < Points.Count; point++)
            {
                if (rests[point] || touched[point] || around[point].Count == 0) continue;
                int other = FindMergeTarget(point, around, touched, normals, finish, out bool isBlocked);
                rests[point] = other < 0 && !isBlocked;
                if (other < 0) continue;
                foreach (int i in around[point])
                {
                    var (a, b, c, _) = Triangles[i];
                    touched[a] = touched[b] = touched[c] = true;
                    rests[a] = rests[b] = rests[c] = false;
                    Triangles[i] = Triangles[i].Has(other) ? default : Triangles[i].ReplacePoint(point, other);
                }
                gone++;
            }
            Triangles.RemoveAll(t => t.A == t.B);
        }
    }

    /// <summary>
    /// The points, pushed out until the flat triangles between them hold as much as the true shape: a coarse toy must not look
    /// thinner.
    /// </summary>
    public Vector3[] CompensateVolume()
    {
        var sag = new float[Points.Count];
        var count = new int[Points.Count];
        foreach (var (a, b, c, _) in Triangles)
        {
            float depth = -Shape((Points[a] + Points[b] + Points[c]) / 3);
            foreach (int point in (ReadOnlySpan<int>)[a, b, c]) (sag[point], count[point]) = (sag[point] + depth, count[point] + 1);
        }
        return [.. Points.Select((p, i) => count[i] == 0 ? p : p + Normals[i] * MathF.Max(sag[i] / count[i], 0) * .6f)];
    }

    /// <summary>The nearest neighbour that a point can be merged with, or -1.</summary>
    /// <param name="isBlocked">Some neighbours have changed in this round and were not asked.</param>
    int FindMergeTarget(int point, List<int>[] around, bool[] touched, Vector3[] normals, SimplificationLimits finish, out bool isBlocked)
    {
        isBlocked = false;
        var ring = around[point];
        Span<int> others = stackalloc int[ring.Count * 2];
        Span<int> edge = stackalloc int[2];
        Span<float> far = stackalloc float[ring.Count * 2];
        int count = 0, edges = 0;
        foreach (int i in ring)
        {
            var (a, b, c, coat) = Triangles[i];
            foreach (int other in (ReadOnlySpan<int>)[a, b, c])
            {
                if (other == point || others[..count].Contains(other)) continue;
                (others[count], far[count]) = (other, Vector3.DistanceSquared(Points[other], Points[point]));
                count++;
                foreach (int j in ring)
                    if (Triangles[j].PaintIndex != coat && Triangles[j].Has(other) && edges++ < 2) edge[edges - 1] = other;
            }
        }
        // On the edge of a coat, only the next point of the edge will do, and only if the edge is straight there.
        if (edges is not (0 or 2)) return -1;
        if (edges == 2 && Off(Points[point], Points[edge[0]], Points[edge[1]]) > finish.MaxDeviation * 1.5f) return -1;

        far[..count].Sort(others[..count]);
        foreach (int other in others[..count])
        {
            if (edges == 2 && !edge.Contains(other)) continue;
            if (touched[other])
            {
                isBlocked = true;
                continue;
            }
            // What costs least is asked first.
            if (!KeepsShape(point, other, ring, normals, finish)) continue;
            int shared = 0;
            foreach (int third in others[..count])
                foreach (int i in around[other])
                    if (third != other && Triangles[i].Has(third)) { shared++; break; }
            if (shared == 2 && StaysNearSurface(point, other, ring, finish)) return other;
        }
        return -1;
    }

    /// <summary>The triangles around a point would still be plump and face the right way if it moved onto another.</summary>
    bool KeepsShape(int point, int other, List<int> ring, Vector3[] normals, SimplificationLimits finish)
    {
        foreach (int i in ring)
        {
            if (Triangles[i].Has(other)) continue;
            var (ia, ib, ic, _) = Triangles[i].ReplacePoint(point, other);
            Vector3 a = Points[ia];
            Vector3 b = Points[ib];
            Vector3 c = Points[ic];
            Vector3 front = Vector3.Cross(b - a, c - a);
            float area = front.Length();
            float longest = MathF.Max((a - b).LengthSquared(), MathF.Max((b - c).LengthSquared(), (c - a).LengthSquared()));
            // Fronts are wound against their normals, for a view that looks along z.
            if (area < longest * finish.Sliver || Vector3.Dot(front, normals[ia] + normals[ib] + normals[ic]) > -finish.MinFacing
                * area) return false;
            // Where the skin turns quickly, long triangles would smear the light.
            float angle = MathF.Min(Vector3.Dot(normals[ia], normals[ib]),
                MathF.Min(Vector3.Dot(normals[ib], normals[ic]), Vector3.Dot(normals[ic], normals[ia])));
            if (angle < finish.MinBendCosine && longest > .012f) return false;
        }
        return true;
    }

    /// <summary>They would also stay close to the skin.</summary>
    bool StaysNearSurface(int point, int other, List<int> ring, SimplificationLimits finish)
    {
        foreach (int i in ring)
        {
            if (Triangles[i].Has(other)) continue;
            var (ia, ib, ic, _) = Triangles[i].ReplacePoint(point, other);
            Vector3 a = Points[ia];
            Vector3 b = Points[ib];
            Vector3 c = Points[ic];
            Vector3 next = ia == other ? b : ib == other ? c : a;
            if (MathF.Abs(Shape((a + b + c) / 3)) > finish.MaxDeviation
                || MathF.Abs(Shape((Points[other] + next) / 2)) > finish.MaxDeviation) return false;
        }
        return true;
    }

    static float Off(Vector3 p, Vector3 a, Vector3 b)
    {
        float along = Math.Clamp(Vector3.Dot(p - a, b - a) / (b - a).LengthSquared(), 0, 1);
        return Vector3.Distance(p, Vector3.Lerp(a, b, along));
    }

    /// <summary>The box that holds the skin of a shape, found by looking closer only where it can be.</summary>
    public static Bounds BoundsOf(Shape shape)
    {
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        void Look(Vector3 centre, float half)
        {
            // What lies within the box that is known by now tells nothing new.
            if (Vector3.Min(centre - new Vector3(half), low) == low && Vector3.Max(centre + new Vector3(half), high) == high) return;
            if (MathF.Abs(shape(centre)) > half * (half > .07f ? 2.2f : 1.2f)) return;
            if (half > .07f)
            {
                half /= 2;
                for (int i = 0; i < 8; i++)
                    Look(centre + new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1) * half, half);
                return;
            }
            low = Vector3.Min(low, centre - new Vector3(half));
            high = Vector3.Max(high, centre + new Vector3(half));
        }
        Look(Vector3.Zero, 8);
        return low.X > high.X ? default : new(low, high);
    }

    /// <summary>Makes a point in every cell that the skin runs through, and a square around every side that it crosses.</summary>
    List<(int A, int B, int C, int D)> Throw(Vector3 low, Vector3 high)
    {
        // Cells are counted from the middle, so that a symmetrical shape gets a symmetrical net.
        int x0 = (int)MathF.Floor(low.X / cellSize) - 1;
        int y0 = (int)MathF.Floor(low.Y / cellSize) - 1;
        int z0 = (int)MathF.Floor(low.Z / cellSize) - 1;
        int nx = (int)MathF.Ceiling(high.X / cellSize) + 2 - x0;
        int ny = (int)MathF.Ceiling(high.Y / cellSize) + 2 - y0;
        int nz = (int)MathF.Ceiling(high.Z / cellSize) + 2 - z0;
        int dy = nx;
        int dz = nx * ny;
        var field = new float[nx * ny * nz];
        for (int z = 0, i = 0; z < nz; z++)
            for (int y = 0; y < ny; y++)
                for (int x = 0; x < nx; x++, i++)
                {
                    // Far from the skin its distance is known well enough to leap.
                    float d = field[i] = Shape(new Vector3(x0 + x, y0 + y, z0 + z) * cellSize);
                    for (int leap = (int)(MathF.Abs(d) / cellSize * .7f) - 2; leap > 0 && x + 1 < nx; leap--, x++) field[++i] = d;
                }

        var quads = new List<(int, int, int, int)>();
        var knots = new int[field.Length];
        ReadOnlySpan<int> corner = [0, 1, dy, 1 + dy, dz, 1 + dz, dy + dz, 1 + dy + dz];
        for (int z = 0; z < nz - 1; z++)
            for (int y = 0; y < ny - 1; y++)
                for (int x = 0; x < nx - 1; x++)
                {
                    int i = x + y * dy + z * dz;
                    int crossings = 0;
                    if (MathF.Abs(field[i]) > cellSize * 4) continue;
                    var sum = Vector3.Zero;
                    for (int a = 0; a < 8; a++)
                        for (int bit = 1; bit < 8; bit <<= 1)
                        {
                            float from = field[i + corner[a]];
                            float to = field[i + corner[a | bit]];
                            if (from < 0 == to < 0) continue;
                            sum += Vector3.Lerp(Corner(a), Corner(a | bit), from / (from - to));
                            crossings++;
                        }
                    if (crossings == 0) continue;
                    knots[i] = Points.Count;
                    Points.Add((new Vector3(x0 + x, y0 + y, z0 + z) + sum / crossings) * cellSize);
                }
        for (int z = 1; z < nz - 1; z++)
            for (int y = 1; y < ny - 1; y++)
                for (int x = 1; x < nx - 1; x++)
                {
                    int i = x + y * dy + z * dz;
                    Join(i, 1, dy, dz);
                    Join(i, dy, dz, 1);
                    Join(i, dz, 1, dy);
                }
        return quads;

        static Vector3 Corner(int i) => new(i & 1, (i >> 1) & 1, i >> 2);

        void Join(int i, int along, int u, int v)
        {
            bool inside = field[i] < 0;
            if (inside == field[i + along] < 0) return;
            int a = knots[i];
            int b = knots[i - u];
            int c = knots[i - u - v];
            int d = knots[i - v];
            quads.Add(inside ? (a, d, c, b) : (a, b, c, d));
        }
    }

    void Tighten(List<(int A, int B, int C, int D)> quads)
    {
        const int Rounds = 3;
        var sum = new Vector3[Points.Count];
        var count = new int[Points.Count];
        for (int round = 0; round <= Rounds; round++)
        {
            Array.Clear(sum);
            Array.Clear(count);
            foreach (var (a, b, c, d) in quads)
            {
                sum[a] += Points[b] + Points[d]; count[a] += 2;
                sum[b] += Points[a] + Points[c]; count[b] += 2;
                sum[c] += Points[b] + Points[d]; count[c] += 2;
                sum[d] += Points[a] + Points[c]; count[d] += 2;
            }
            for (int i = 0; i < Points.Count; i++)
                Points[i] = round < Rounds ? ToSurface(Vector3.Lerp(Points[i], sum[i] / count[i], .5f), 1) : ToSurface(Points[i], 2);
        }
    }

    Vector3 ToSurface(Vector3 p, int steps)
    {
        for (int i = 0; ; i++)
        {
            var offset = Shape.NormalAt(p, out float distance);
            p -= offset * Math.Clamp(distance, -cellSize, cellSize);
            // So close by, the skin is flat: the last step goes the same way.
            if (i + 2 >= steps) return steps == 1 ? p : p - offset * Math.Clamp(Shape(p), -cellSize, cellSize);
        }
    }
}
