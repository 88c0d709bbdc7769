namespace Toybox;

/// <summary>
/// Triangle mesh of a <see cref="Shape"/>, from which its models are built. It is created with the surface nets algorithm, and can then be
/// cut along the borders of paint regions and simplified.
/// </summary>
sealed class SurfaceNet
{
    public readonly record struct Triangle(int A, int B, int C, int PaintIndex)
    {
        public bool Has(int point) => A == point || B == point || C == point;
        public Triangle ReplacePoint(int from, int to) => new(A == from ? to : A, B == from ? to : B, C == from ? to : C, PaintIndex);
        public int PointAfter(int point)
        {
            if (A == point) return B;
            return B == point ? C : A;
        }
    }

    readonly float cellSize;
    Vector3[]? normals;
    List<int>[] trianglesAround = [];

    public Shape Shape { get; }
    public List<Vector3> Points { get; } = [];
    public List<Triangle> Triangles { get; private set; } = [];

    /// <summary>Surface normals at all points. They are calculated on first access, after which the points must not move.</summary>
    public Vector3[] Normals => normals ??= [.. Points.Select(Shape.NormalAt)];

    /// <summary>Creates the triangle mesh of a shape.</summary>
    /// <param name="cellSize">Distance between neighbouring points, in units. By default, it depends on the size of the shape.</param>
    public SurfaceNet(Shape shape, Bounds bounds, float? cellSize = null)
    {
        Shape = shape;
        var size = bounds.Max - bounds.Min;
        float longestSide = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        this.cellSize = cellSize ?? Math.Clamp(longestSide / 24, .06f, .15f);
        var quads = CreateQuads(bounds);
        Relax(quads);
        Triangles.Capacity = 2 * quads.Count;
        foreach (var (a, b, c, d) in quads)
        {
            // Splits the quad along the diagonal that is closer to the surface, which keeps the outline round.
            float distanceAC = MathF.Abs(shape((Points[a] + Points[c]) / 2));
            float distanceBD = MathF.Abs(shape((Points[b] + Points[d]) / 2));
            if (distanceAC <= distanceBD)
            {
                Triangles.Add(new(a, b, c, 0));
                Triangles.Add(new(a, c, d, 0));
            }
            else
            {
                Triangles.Add(new(a, b, d, 0));
                Triangles.Add(new(b, c, d, 0));
            }
        }
    }

    /// <summary>Splits the triangles along the border of a region, and assigns a paint to the triangles inside.</summary>
    public void CutPaintRegion(Shape region, int paintIndex)
    {
        var distances = Points.Select(point => region(point)).ToList();
        MovePointsToBorder(region, distances);
        var borderPoints = new Dictionary<(int, int), int>();
        var oldTriangles = Triangles;
        Triangles = new(oldTriangles.Count * 5 / 4);
        foreach (var triangle in oldTriangles)
        {
            var (a, b, c, _) = triangle;
            SplitTriangle(triangle, ab: FindOrAddBorderPoint(a, b), bc: FindOrAddBorderPoint(b, c), ca: FindOrAddBorderPoint(c, a));
        }

        // Adds the parts of a triangle. The last three arguments are the border points on its sides, or -1 for a side without one.
        void SplitTriangle(Triangle triangle, int ab, int bc, int ca)
        {
            var (a, b, c, paint) = triangle;
            // Rotates the order of the corners until the split sides come first. At most two sides are split.
            while (!AreSplitSidesFirst(ab, bc, ca)) (a, b, c, ab, bc, ca) = (b, c, a, bc, ca, ab);
            bool isUnsplit = ab < 0;
            bool hasOneSplitSide = bc < 0;
            if (isUnsplit) AddTriangle(a, b, c, paint);
            else if (hasOneSplitSide)
            {
                AddTriangle(a, ab, c, paint);
                AddTriangle(ab, b, c, paint);
            }
            else
            {
                AddTriangle(a, ab, c, paint);
                AddTriangle(ab, bc, c, paint);
                AddTriangle(ab, b, bc, paint);
            }
        }

        void AddTriangle(int a, int b, int c, int outerPaint)
        {
            float sum = distances[a] + distances[b] + distances[c];
            bool isInside = sum < 0 || (sum == 0 && region((Points[a] + Points[b] + Points[c]) / 3) < 0);
            Triangles.Add(new(a, b, c, isInside ? paintIndex : outerPaint));
        }

        // Returns the point where the border crosses a side of a triangle, or -1 if it does not. Adds the point if necessary.
        int FindOrAddBorderPoint(int a, int b)
        {
            if (distances[a] * distances[b] >= 0) return -1;
            // The neighbouring triangle has the same side in the opposite direction.
            if (a > b) (a, b) = (b, a);
            if (borderPoints.TryGetValue((a, b), out int point)) return point;
            point = Points.Count;
            Points.Add(ToSurface(FindCrossing(region, Points[a], Points[b], distances[a] < 0), isPrecise: true));
            distances.Add(0);
            borderPoints[(a, b)] = point;
            return point;
        }
    }

    // Whether the first side of a triangle is split if any is, and the third is not. The index of an unsplit side's border point is -1.
    static bool AreSplitSidesFirst(int ab, int bc, int ca) => ca < 0 && (ab >= 0 || bc < 0);

    /// <summary>Moves points near the border of a region onto the border, which avoids long, thin triangles.</summary>
    void MovePointsToBorder(Shape region, List<float> distances)
    {
        // Maximum distance from the border, in cells.
        const float BorderReach = .2f;
        for (int i = 0; i < distances.Count; i++)
        {
            bool isNearBorder = MathF.Abs(distances[i]) < cellSize * BorderReach;
            if (!isNearBorder) continue;
            Points[i] = ToSurface(Points[i] - region.NormalAt(Points[i]) * distances[i], isPrecise: true);
            distances[i] = 0;
        }
    }

    /// <summary>Finds the point where the line segment between two points crosses the border of a region, by bisection.</summary>
    static Vector3 FindCrossing(Shape region, Vector3 from, Vector3 to, bool startsInside)
    {
        const int Steps = 6;
        float low = 0;
        float high = 1;
        for (int i = 0; i < Steps; i++)
        {
            float middle = (low + high) / 2;
            bool isInside = region(Vector3.Lerp(from, to, middle)) < 0;
            if (isInside == startsInside) low = middle;
            else high = middle;
        }
        return Vector3.Lerp(from, to, low);
    }

    /// <summary>Removes points by merging them with their neighbours, as far as the limits allow.</summary>
    public void Simplify(SimplificationLimits limits)
    {
        const int MaxRounds = 12;

        // The rounds end as soon as one of them merges fewer than one point in so many.
        const int MaxPointsPerMerge = 200;
        var normals = Normals;
        if (trianglesAround.Length == 0) trianglesAround = [.. Points.Select(_ => new List<int>(7))];
        // Points that cannot be merged until their surroundings change.
        var isSettled = new bool[Points.Count];
        int mergedCount = int.MaxValue;
        for (int round = 0; round < MaxRounds && mergedCount > Points.Count / MaxPointsPerMerge; round++)
        {
            CollectTrianglesAround();
            var hasChanged = new bool[Points.Count];
            mergedCount = 0;
            for (int point = 0; point < Points.Count; point++)
            {
                if (isSettled[point] || hasChanged[point] || trianglesAround[point].Count == 0) continue;
                int? foundTarget = FindMergeTarget(point, hasChanged, normals, limits, out bool isBlocked);
                isSettled[point] = foundTarget is null && !isBlocked;
                if (foundTarget is not { } target) continue;
                MergePoint(point, target, hasChanged, isSettled);
                mergedCount++;
            }
            Triangles.RemoveAll(triangle => triangle.A == triangle.B);
        }
    }

    /// <summary>Moves a point onto a neighbour, which removes the triangles between them.</summary>
    void MergePoint(int point, int target, bool[] hasChanged, bool[] isSettled)
    {
        foreach (int i in trianglesAround[point])
        {
            var triangle = Triangles[i];
            foreach (int corner in (ReadOnlySpan<int>)[triangle.A, triangle.B, triangle.C])
            {
                hasChanged[corner] = true;
                isSettled[corner] = false;
            }
            Triangles[i] = triangle.Has(target) ? default : triangle.ReplacePoint(point, target);
        }
    }

    /// <summary>
    /// Returns the points, moved outwards so that the flat triangles enclose about the same volume as the shape. Otherwise, simplified
    /// models would look thinner.
    /// </summary>
    public Vector3[] CompensateVolume()
    {
        const float Strength = .6f;
        var depthSums = new float[Points.Count];
        var counts = new int[Points.Count];
        foreach (var (a, b, c, _) in Triangles)
        {
            // Distance between the centre of the triangle and the surface above it.
            float depth = -Shape((Points[a] + Points[b] + Points[c]) / 3);
            foreach (int point in (ReadOnlySpan<int>)[a, b, c])
            {
                depthSums[point] += depth;
                counts[point]++;
            }
        }
        var positions = Points.ToArray();
        for (int i = 0; i < positions.Length; i++)
            if (counts[i] > 0) positions[i] += Normals[i] * MathF.Max(depthSums[i] / counts[i], 0) * Strength;
        return positions;
    }

    void CollectTrianglesAround()
    {
        foreach (var triangles in trianglesAround) triangles.Clear();
        for (int i = 0; i < Triangles.Count; i++)
        {
            trianglesAround[Triangles[i].A].Add(i);
            trianglesAround[Triangles[i].B].Add(i);
            trianglesAround[Triangles[i].C].Add(i);
        }
    }

    /// <summary>Returns the nearest neighbour with which a point can be merged, or null if there is none.</summary>
    /// <param name="isBlocked">Whether a neighbour was skipped because it has already changed in this round.</param>
    int? FindMergeTarget(int point, bool[] hasChanged, Vector3[] normals, SimplificationLimits limits, out bool isBlocked)
    {
        isBlocked = false;
        var surroundingTriangles = trianglesAround[point];
        Span<int> neighbourBuffer = stackalloc int[surroundingTriangles.Count * 2];
        Span<int> borderNeighbours = stackalloc int[2];
        int neighbourCount = CollectNeighbours(point, surroundingTriangles, neighbourBuffer, borderNeighbours, out int borderCount);
        var neighbours = neighbourBuffer[..neighbourCount];

        // A point on the border between two paints can only move along a straight part of that border.
        bool isOnBorder = borderCount == 2;
        if (borderCount is not (0 or 2)) return null;
        if (isOnBorder && !IsBorderStraight(point, borderNeighbours, limits)) return null;

        foreach (int neighbour in neighbours)
        {
            if (isOnBorder && !borderNeighbours.Contains(neighbour)) continue;
            if (hasChanged[neighbour])
            {
                isBlocked = true;
                continue;
            }
            // The fastest test comes first.
            if (KeepsShape(point, neighbour, surroundingTriangles, normals, limits)
                && CountCommonNeighbours(neighbours, neighbour) == 2
                && StaysNearSurface(point, neighbour, surroundingTriangles, limits)) return neighbour;
        }
        return null;
    }

    // Whether a point lies almost on the line between its two neighbours on a border.
    bool IsBorderStraight(int point, ReadOnlySpan<int> borderNeighbours, SimplificationLimits limits)
    {
        const float BorderTolerance = 1.5f;
        float deviation = DistanceToSegment(Points[point], Points[borderNeighbours[0]], Points[borderNeighbours[1]]);
        return deviation <= limits.MaxDeviation * BorderTolerance;
    }

    /// <summary>Collects the neighbours of a point, sorted by distance. Returns their number.</summary>
    /// <param name="borderNeighbours">First two neighbours on the same border between two paints.</param>
    /// <param name="borderCount">Number of all neighbours on such a border.</param>
    int CollectNeighbours(int point, List<int> surroundingTriangles, Span<int> neighbours, Span<int> borderNeighbours, out int borderCount)
    {
        Span<float> squaredDistances = stackalloc float[neighbours.Length];
        int count = 0;
        borderCount = 0;
        foreach (int i in surroundingTriangles)
        {
            var (a, b, c, paintIndex) = Triangles[i];
            foreach (int neighbour in (ReadOnlySpan<int>)[a, b, c])
            {
                if (neighbour == point || neighbours[..count].Contains(neighbour)) continue;
                neighbours[count] = neighbour;
                squaredDistances[count] = Vector3.DistanceSquared(Points[neighbour], Points[point]);
                count++;
                AddIfOnPaintBorder(neighbour, paintIndex, surroundingTriangles, borderNeighbours, ref borderCount);
            }
        }
        squaredDistances[..count].Sort(neighbours[..count]);
        return count;
    }

    // Adds a neighbour once for each surrounding triangle that contains it and has a different paint from the given one.
    void AddIfOnPaintBorder(int neighbour, int paintIndex, List<int> surroundingTriangles, Span<int> borderNeighbours, ref int borderCount)
    {
        foreach (int i in surroundingTriangles)
        {
            if (Triangles[i].PaintIndex == paintIndex || !Triangles[i].Has(neighbour)) continue;
            if (borderCount < borderNeighbours.Length) borderNeighbours[borderCount] = neighbour;
            borderCount++;
        }
    }

    /// <summary>Returns the number of neighbours that a point shares with another point.</summary>
    int CountCommonNeighbours(ReadOnlySpan<int> neighbours, int other)
    {
        int count = 0;
        foreach (int neighbour in neighbours)
        {
            if (neighbour == other) continue;
            foreach (int i in trianglesAround[other])
            {
                if (!Triangles[i].Has(neighbour)) continue;
                count++;
                break;
            }
        }
        return count;
    }

    /// <summary>
    /// Whether the triangles around a point would still have a good shape and orientation if the point moved onto another one.
    /// </summary>
    bool KeepsShape(int point, int target, List<int> surroundingTriangles, Vector3[] normals, SimplificationLimits limits)
    {
        const float LongSideSquared = .012f;
        foreach (int i in surroundingTriangles)
        {
            if (Triangles[i].Has(target)) continue;
            var (ia, ib, ic, _) = Triangles[i].ReplacePoint(point, target);
            Vector3 a = Points[ia];
            Vector3 b = Points[ib];
            Vector3 c = Points[ic];
            Vector3 crossProduct = Vector3.Cross(b - a, c - a);
            float doubleArea = crossProduct.Length();
            float longestSquared = MathF.Max((a - b).LengthSquared(), MathF.Max((b - c).LengthSquared(), (c - a).LengthSquared()));
            if (doubleArea < longestSquared * limits.MinAreaRatio) return false;
            // The cross product points into the shape, because triangles are wound for a view along the z axis.
            if (Vector3.Dot(crossProduct, normals[ia] + normals[ib] + normals[ic]) > -limits.MinFacing * doubleArea) return false;
            // A long triangle across a strong curvature would smear the shading.
            float bendCosine = MathF.Min(Vector3.Dot(normals[ia], normals[ib]),
                MathF.Min(Vector3.Dot(normals[ib], normals[ic]), Vector3.Dot(normals[ic], normals[ia])));
            if (bendCosine < limits.MinBendCosine && longestSquared > LongSideSquared) return false;
        }
        return true;
    }

    /// <summary>
    /// Whether the triangles around a point would stay close to the surface if the point were collapsed into another one.
    /// </summary>
    bool StaysNearSurface(int point, int target, List<int> surroundingTriangles, SimplificationLimits limits)
    {
        foreach (int i in surroundingTriangles)
        {
            if (Triangles[i].Has(target)) continue;
            var triangle = Triangles[i].ReplacePoint(point, target);
            Vector3 a = Points[triangle.A];
            Vector3 b = Points[triangle.B];
            Vector3 c = Points[triangle.C];
            if (MathF.Abs(Shape((a + b + c) / 3)) > limits.MaxDeviation) return false;
            Vector3 next = Points[triangle.PointAfter(target)];
            if (MathF.Abs(Shape((Points[target] + next) / 2)) > limits.MaxDeviation) return false;
        }
        return true;
    }

    static float DistanceToSegment(Vector3 point, Vector3 from, Vector3 to)
    {
        float t = Math.Clamp(Vector3.Dot(point - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector3.Distance(point, Vector3.Lerp(from, to, t));
    }

    /// <summary>Computes the bounding box of a shape by recursively subdividing the space that may contain its surface.</summary>
    public static Bounds FindBounds(Shape shape)
    {
        const float LargestHalfSize = 8;
        const float SmallestHalfSize = .07f;

        // Distance from a cube's centre within which its surface is searched, in half sizes. The corners are at 1.73. The distances of some
        // shapes are too long, so large cubes have a margin. The smallest cubes leave out the corners, since the box need not be exact.
        const float DivisibleReach = 2.2f;
        const float SmallestReach = 1.2f;
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        Search(Vector3.Zero, LargestHalfSize);
        return min.X > max.X ? default : new(min, max);

        // Extends the bounding box by the part of the surface inside a cube.
        void Search(Vector3 centre, float halfSize)
        {
            var cubeMin = centre - new Vector3(halfSize);
            var cubeMax = centre + new Vector3(halfSize);
            bool isKnown = Vector3.Min(cubeMin, min) == min && Vector3.Max(cubeMax, max) == max;
            if (isKnown) return;
            bool isDivisible = halfSize > SmallestHalfSize;
            if (MathF.Abs(shape(centre)) > halfSize * (isDivisible ? DivisibleReach : SmallestReach)) return;
            if (isDivisible)
            {
                float childHalfSize = halfSize / 2;
                for (int i = 0; i < 8; i++) Search(centre + GetOctantDirection(i) * childHalfSize, childHalfSize);
                return;
            }
            min = Vector3.Min(min, cubeMin);
            max = Vector3.Max(max, cubeMax);
        }

        // Bits 0 to 2 of the index stand for positive x, y and z.
        static Vector3 GetOctantDirection(int i) => new((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1);
    }

    /// <summary>Adds a point to each grid cell that the surface crosses, and connects neighbouring points with quads.</summary>
    List<(int A, int B, int C, int D)> CreateQuads(Bounds bounds)
    {
        // The grid is aligned to the origin, so that a symmetrical shape gets a symmetrical mesh.
        var first = (X: FirstCell(bounds.Min.X), Y: FirstCell(bounds.Min.Y), Z: FirstCell(bounds.Min.Z));
        var end = (X: EndCell(bounds.Max.X), Y: EndCell(bounds.Max.Y), Z: EndCell(bounds.Max.Z));
        var count = (X: end.X - first.X, Y: end.Y - first.Y, Z: end.Z - first.Z);
        float[] distances = SampleDistances(first, count);
        int[] pointOfCell = AddPoints(distances, first, count);
        return ConnectPoints(distances, pointOfCell, count);

        int FirstCell(float position) => (int)MathF.Floor(position / cellSize) - 1;

        int EndCell(float position) => (int)MathF.Ceiling(position / cellSize) + 2;
    }

    /// <summary>Samples the distance field at the lower corner of each grid cell.</summary>
    float[] SampleDistances((int X, int Y, int Z) first, (int X, int Y, int Z) count)
    {
        var distances = new float[count.X * count.Y * count.Z];
        for (int z = 0; z < count.Z; z++)
            for (int y = 0; y < count.Y; y++)
            {
                var row = distances.AsSpan((z * count.Y + y) * count.X, count.X);
                for (int x = 0; x < row.Length;)
                {
                    float distance = Shape(new Vector3(first.X + x, first.Y + y, first.Z + z) * cellSize);
                    // Far from the surface, the same value is sufficient for the next cells.
                    int cells = Math.Clamp((int)(MathF.Abs(distance) / cellSize * .7f) - 1, 1, row.Length - x);
                    row.Slice(x, cells).Fill(distance);
                    x += cells;
                }
            }
        return distances;
    }

    /// <summary>Adds a point to each cell that the surface crosses. Returns the index of the point for each cell.</summary>
    int[] AddPoints(float[] distances, (int X, int Y, int Z) first, (int X, int Y, int Z) count)
    {
        int strideY = count.X;
        int strideZ = count.X * count.Y;
        var pointOfCell = new int[distances.Length];
        // Bits 0 to 2 of a corner's number stand for the far side along x, y and z.
        ReadOnlySpan<int> cornerOffsets = [0, 1, strideY, 1 + strideY, strideZ, 1 + strideZ, strideY + strideZ, 1 + strideY + strideZ];
        for (int z = 0; z < count.Z - 1; z++)
            for (int y = 0; y < count.Y - 1; y++)
                for (int x = 0; x < count.X - 1; x++)
                {
                    int cell = x + y * strideY + z * strideZ;
                    if (MathF.Abs(distances[cell]) > cellSize * 4) continue;
                    if (FindPointInCell(distances, cell, cornerOffsets) is not { } position) continue;
                    pointOfCell[cell] = Points.Count;
                    Points.Add((new Vector3(first.X + x, first.Y + y, first.Z + z) + position) * cellSize);
                }
        return pointOfCell;
    }

    /// <summary>
    /// Returns the average of the positions at which the surface crosses the edges of a cell, as fractions of the cell size. Returns null
    /// if the surface does not cross the cell.
    /// </summary>
    static Vector3? FindPointInCell(float[] distances, int cell, ReadOnlySpan<int> cornerOffsets)
    {
        int crossings = 0;
        var sum = Vector3.Zero;
        for (int corner = 0; corner < 8; corner++)
            for (int axisBit = 1; axisBit < 8; axisBit <<= 1)
            {
                bool isFarEnd = (corner & axisBit) != 0;
                if (isFarEnd) continue;
                float from = distances[cell + cornerOffsets[corner]];
                float to = distances[cell + cornerOffsets[corner | axisBit]];
                if ((from < 0) == (to < 0)) continue;
                sum += Vector3.Lerp(CornerPosition(corner), CornerPosition(corner | axisBit), from / (from - to));
                crossings++;
            }
        return crossings == 0 ? null : sum / crossings;

        static Vector3 CornerPosition(int corner) => new(corner & 1, (corner >> 1) & 1, corner >> 2);
    }

    /// <summary>
    /// Returns a quad for each cell edge that the surface crosses. It connects the points of the four cells around the edge.
    /// </summary>
    static List<(int A, int B, int C, int D)> ConnectPoints(float[] distances, int[] pointOfCell, (int X, int Y, int Z) count)
    {
        int strideY = count.X;
        int strideZ = count.X * count.Y;
        var quads = new List<(int, int, int, int)>();
        for (int z = 1; z < count.Z - 1; z++)
            for (int y = 1; y < count.Y - 1; y++)
                for (int x = 1; x < count.X - 1; x++)
                {
                    int cell = x + y * strideY + z * strideZ;
                    AddQuadAround(cell, 1, strideY, strideZ);
                    AddQuadAround(cell, strideY, strideZ, 1);
                    AddQuadAround(cell, strideZ, 1, strideY);
                }
        return quads;

        void AddQuadAround(int cell, int edgeStride, int strideU, int strideV)
        {
            bool startsInside = distances[cell] < 0;
            bool endsInside = distances[cell + edgeStride] < 0;
            if (startsInside == endsInside) return;
            int a = pointOfCell[cell];
            int b = pointOfCell[cell - strideU];
            int c = pointOfCell[cell - strideU - strideV];
            int d = pointOfCell[cell - strideV];
            quads.Add(startsInside ? (a, d, c, b) : (a, b, c, d));
        }
    }

    /// <summary>
    /// Distributes the points evenly: moves each point towards the average of its neighbours, and then back onto the surface.
    /// </summary>
    void Relax(List<(int A, int B, int C, int D)> quads)
    {
        const int Rounds = 3;
        var sums = new Vector3[Points.Count];
        var counts = new int[Points.Count];
        for (int round = 0; round < Rounds; round++)
        {
            Array.Clear(sums);
            Array.Clear(counts);
            foreach (var (a, b, c, d) in quads)
            {
                sums[a] += Points[b] + Points[d];
                sums[b] += Points[a] + Points[c];
                sums[c] += Points[b] + Points[d];
                sums[d] += Points[a] + Points[c];
                foreach (int point in (ReadOnlySpan<int>)[a, b, c, d]) counts[point] += 2;
            }
            for (int i = 0; i < Points.Count; i++)
                Points[i] = ToSurface(Vector3.Lerp(Points[i], sums[i] / counts[i], .5f), isPrecise: false);
        }
        for (int i = 0; i < Points.Count; i++) Points[i] = ToSurface(Points[i], isPrecise: true);
    }

    /// <summary>Projects a point near the surface onto it, in one step, or in two steps for a precise result.</summary>
    Vector3 ToSurface(Vector3 point, bool isPrecise)
    {
        var normal = Shape.NormalAt(point, out float distance);
        point -= normal * Math.Clamp(distance, -cellSize, cellSize);
        if (!isPrecise) return point;
        // The normal hardly changes so close to the surface, so the second step reuses it.
        return point - normal * Math.Clamp(Shape(point), -cellSize, cellSize);
    }
}
