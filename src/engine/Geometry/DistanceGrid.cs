namespace Toybox;

/// <summary>
/// Grid of distances to the surface of a <see cref="Shape"/>. Extracts the surface with the surface nets algorithm, which creates a point
/// in each cell that the surface crosses, and a quad around each edge that it crosses.
/// </summary>
sealed class DistanceGrid
{
    /// <summary>Quad, as the indices of its four points in neighbouring cells.</summary>
    public readonly record struct Quad(int A, int B, int C, int D);

    // The twelve edges of a cell, each between two corners. Bits 0 to 2 of a corner's number stand for the far side along x, y and z.
    static readonly (int Start, int End)[] cellEdges =
        [(0, 1), (0, 2), (0, 4), (1, 3), (1, 5), (2, 3), (2, 6), (3, 7), (4, 5), (4, 6), (5, 7), (6, 7)];

    readonly Shape shape;
    readonly float cellSize;

    // Offset of the first cell from the origin, in cells.
    readonly (int X, int Y, int Z) firstCell;

    // Size of the grid, in cells.
    readonly (int X, int Y, int Z) size;

    // Index differences between neighbouring cells along the y and z axes. The difference along the x axis is 1.
    readonly int strideY;
    readonly int strideZ;

    // Index differences between the lower corner of a cell and each of its eight corners.
    readonly int[] cornerOffsets;

    // Signed distance from the lower corner of each cell to the surface. Negative inside the shape.
    readonly float[] distances;

    public DistanceGrid(Shape shape, Bounds bounds, float cellSize)
    {
        this.shape = shape;
        this.cellSize = cellSize;
        // The grid is aligned to the origin, so that a symmetrical shape gets a symmetrical mesh.
        firstCell = (GetStart(bounds.Min.X), GetStart(bounds.Min.Y), GetStart(bounds.Min.Z));
        size = (GetEnd(bounds.Max.X) - firstCell.X, GetEnd(bounds.Max.Y) - firstCell.Y, GetEnd(bounds.Max.Z) - firstCell.Z);
        strideY = size.X;
        strideZ = size.X * size.Y;
        cornerOffsets = [0, 1, strideY, 1 + strideY, strideZ, 1 + strideZ, strideY + strideZ, 1 + strideY + strideZ];
        distances = new float[size.X * size.Y * size.Z];
        SampleDistances();

        int GetStart(float position) => (int)MathF.Floor(position / cellSize) - 1;

        int GetEnd(float position) => (int)MathF.Ceiling(position / cellSize) + 2;
    }

    /// <summary>Adds the points of the surface to a list, and returns the quads between them.</summary>
    public List<Quad> CreateQuads(List<Vector3> points) => ConnectPoints(AddPoints(points));

    void SampleDistances()
    {
        // Fraction of the distance to the surface that can be skipped. The distance of a blended shape is only an estimate.
        const float SkipFactor = .7f;
        for (int z = 0; z < size.Z; z++)
            for (int y = 0; y < size.Y; y++)
            {
                var row = distances.AsSpan(IndexOf(0, y, z), size.X);
                for (int x = 0; x < row.Length;)
                {
                    float distance = shape(CornerOf(x, y, z) * cellSize);
                    // Far from the surface, the same value is sufficient for the next cells.
                    int distantCells = (int)(MathF.Abs(distance) / cellSize * SkipFactor) - 1;
                    int filledCells = Math.Clamp(distantCells, 1, row.Length - x);
                    row.Slice(x, filledCells).Fill(distance);
                    x += filledCells;
                }
            }
    }

    // Adds a point for each cell that the surface crosses. Returns the index of the point for each of these cells.
    int[] AddPoints(List<Vector3> points)
    {
        const int MaxDistanceInCells = 4;
        var pointOfCell = new int[distances.Length];
        for (int z = 0; z < size.Z - 1; z++)
            for (int y = 0; y < size.Y - 1; y++)
                for (int x = 0; x < size.X - 1; x++)
                {
                    int cell = IndexOf(x, y, z);
                    if (MathF.Abs(distances[cell]) > cellSize * MaxDistanceInCells) continue;
                    if (FindPointInCell(cell) is not { } position) continue;
                    pointOfCell[cell] = points.Count;
                    points.Add((CornerOf(x, y, z) + position) * cellSize);
                }
        return pointOfCell;
    }

    // Returns the point for a cell: the average position at which the surface crosses the cell's edges, as fractions of the cell size. Null
    // if the surface does not cross the cell.
    Vector3? FindPointInCell(int cell)
    {
        int crossings = 0;
        var sum = Vector3.Zero;
        foreach (var (start, end) in cellEdges)
        {
            float startDistance = distances[cell + cornerOffsets[start]];
            float endDistance = distances[cell + cornerOffsets[end]];
            bool isCrossed = (startDistance < 0) != (endDistance < 0);
            if (!isCrossed) continue;
            sum += Vector3.Lerp(CornerPosition(start), CornerPosition(end), startDistance / (startDistance - endDistance));
            crossings++;
        }
        return crossings == 0 ? null : sum / crossings;

        static Vector3 CornerPosition(int corner) => new(corner & 1, (corner >> 1) & 1, corner >> 2);
    }

    // Returns a quad for each cell edge that the surface crosses. The corners of the quad are the points of the four cells around the edge.
    List<Quad> ConnectPoints(int[] pointOfCell)
    {
        var quads = new List<Quad>();
        for (int z = 1; z < size.Z - 1; z++)
            for (int y = 1; y < size.Y - 1; y++)
                for (int x = 1; x < size.X - 1; x++)
                {
                    int cell = IndexOf(x, y, z);
                    AddQuadAround(cell, 1, strideY, strideZ);
                    AddQuadAround(cell, strideY, strideZ, 1);
                    AddQuadAround(cell, strideZ, 1, strideY);
                }
        return quads;

        // Adds a quad if the surface crosses an edge of a cell. The strides are the index differences along the edge and along the two
        // other axes.
        void AddQuadAround(int cell, int edgeStride, int strideU, int strideV)
        {
            bool startsInside = distances[cell] < 0;
            bool endsInside = distances[cell + edgeStride] < 0;
            if (startsInside == endsInside) return;
            int a = pointOfCell[cell];
            int b = pointOfCell[cell - strideU];
            int c = pointOfCell[cell - strideU - strideV];
            int d = pointOfCell[cell - strideV];
            quads.Add(startsInside ? new(a, d, c, b) : new(a, b, c, d));
        }
    }

    int IndexOf(int x, int y, int z) => x + y * strideY + z * strideZ;

    // Returns the position of a cell's lower corner, in cells from the origin.
    Vector3 CornerOf(int x, int y, int z) => new(firstCell.X + x, firstCell.Y + y, firstCell.Z + z);
}
