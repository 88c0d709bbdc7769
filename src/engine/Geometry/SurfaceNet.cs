namespace Toybox;

/// <summary>
/// Triangle mesh of a <see cref="Shape"/>, from which its models are built. It is created with the surface nets algorithm, then cut along
/// the borders of paint regions and simplified.
/// </summary>
sealed class SurfaceNet
{
    /// <summary>
    /// Triangle of the net, given by the indices of its three points and of its paint. The default value is an empty triangle.
    /// </summary>
    public readonly record struct Triangle(int A, int B, int C, int PaintIndex)
    {
        public bool IsEmpty => A == B;

        public bool Has(int point) => A == point || B == point || C == point;

        public Triangle ReplacePoint(int from, int to) => new(A == from ? to : A, B == from ? to : B, C == from ? to : C, PaintIndex);

        public int PointAfter(int point)
        {
            if (A == point) return B;
            return B == point ? C : A;
        }
    }

    Vector3[]? normals;

    /// <summary>Creates the triangle mesh of a shape.</summary>
    /// <param name="cellSize">Cell size of the sampling grid, in units. By default, it depends on the size of the shape.</param>
    public SurfaceNet(Shape shape, Bounds bounds, float? cellSize = null)
    {
        Shape = shape;
        CellSize = cellSize ?? DefaultCellSize(bounds.Max - bounds.Min);
        var quads = new DistanceGrid(shape, bounds, CellSize).CreateQuads(Points);
        SurfaceRelaxation.Relax(this, quads);
        Triangles = new(2 * quads.Count);
        foreach (var quad in quads) AddTriangles(quad);
    }

    public Shape Shape { get; }

    public float CellSize { get; }

    public List<Vector3> Points { get; } = [];

    public List<Triangle> Triangles { get; private set; }

    /// <summary>Surface normals at all points. They are computed on first access, and the points must not move afterwards.</summary>
    public Vector3[] Normals => normals ??= [.. Points.Select(Shape.NormalAt)];

    /// <summary>Splits the triangles along the border of a region, and assigns a paint to those inside.</summary>
    public void CutPaintRegion(Shape region, int paintIndex) => Triangles = new PaintRegionCutter(this, region, paintIndex).Cut();

    /// <summary>Projects a nearby point onto the surface of the shape.</summary>
    public Vector3 ToSurface(Vector3 point)
    {
        point = MoveTowardsSurface(point, out var normal);
        // The normal hardly changes so close to the surface, so the second step reuses it.
        return point - normal * LimitToCell(Shape(point));
    }

    /// <summary>Moves a point along the surface normal, by its approximate distance from the surface of the shape.</summary>
    public Vector3 MoveTowardsSurface(Vector3 point, out Vector3 normal)
    {
        normal = Shape.NormalAt(point, out float distance);
        return point - normal * LimitToCell(distance);
    }

    float LimitToCell(float distance) => Math.Clamp(distance, -CellSize, CellSize);

    static float DefaultCellSize(Vector3 size)
    {
        const int CellsPerLongestSide = 24;
        const float MinCellSize = .06f;
        const float MaxCellSize = .15f;
        float longestSide = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        return Math.Clamp(longestSide / CellsPerLongestSide, MinCellSize, MaxCellSize);
    }

    // Adds a quad as two triangles. It is split along the diagonal that is closer to the surface, so that the outline stays round.
    void AddTriangles(DistanceGrid.Quad quad)
    {
        var (a, b, c, d) = quad;
        float distanceAC = MathF.Abs(Shape((Points[a] + Points[c]) / 2));
        float distanceBD = MathF.Abs(Shape((Points[b] + Points[d]) / 2));
        if (distanceAC <= distanceBD)
        {
            AddTriangle(a, b, c);
            AddTriangle(a, c, d);
        }
        else
        {
            AddTriangle(a, b, d);
            AddTriangle(b, c, d);
        }
    }

    void AddTriangle(int a, int b, int c) => Triangles.Add(new(a, b, c, PaintIndex: 0));
}
