namespace Toybox;

/// <summary>
/// Extracts the surface of a <see cref="Shape"/> as quads, with the surface nets algorithm: one point in each grid cell that the surface
/// crosses, and one quad around each grid edge that it crosses.
/// </summary>
sealed class DistanceGrid
{
    /// <summary>Quad, given by the indices of its four points, which lie in neighbouring cells.</summary>
    public readonly record struct Quad(int A, int B, int C, int D);

    // The twelve edges of a cell, each between two corners. Bits 0 to 2 of a corner's number stand for the far side along x, y and z.
    static readonly (int Start, int End)[] cellEdges =
        [(0, 1), (0, 2), (0, 4), (1, 3), (1, 5), (2, 3), (2, 6), (3, 7), (4, 5), (4, 6), (5, 7), (6, 7)];

    readonly DistanceSamples samples;
    readonly float[] distances;

    // Size of the grid, in cells.
    readonly (int X, int Y, int Z) size;

    // Index differences between the lower corner of a cell and each of its eight corners.
    readonly int[] cornerOffsets;

    public DistanceGrid(Shape shape, Bounds bounds, float cellSize)
    {
        samples = new(shape, bounds, cellSize);
        distances = samples.Distances;
        size = samples.Size;
        int y = samples.StrideY;
        int z = samples.StrideZ;
        cornerOffsets = [0, 1, y, 1 + y, z, 1 + z, y + z, 1 + y + z];
    }

    /// <summary>Adds the points of the surface to a list, and returns the quads between them.</summary>
    public List<Quad> CreateQuads(List<Vector3> points) => ConnectPoints(AddPoints(points));

    // Adds a point for each cell that the surface crosses. Returns the index of the point for each of these cells.
    int[] AddPoints(List<Vector3> points)
    {
        const int MaxDistanceInCells = 4;
        float maxDistance = samples.CellSize * MaxDistanceInCells;
        var pointOfCell = new int[distances.Length];
        for (int z = 0; z < size.Z - 1; z++)
            for (int y = 0; y < size.Y - 1; y++)
                for (int x = 0; x < size.X - 1; x++)
                {
                    int cell = samples.IndexOf(x, y, z);
                    if (MathF.Abs(distances[cell]) > maxDistance) continue;
                    if (FindPointInCell(cell) is not { } position) continue;
                    pointOfCell[cell] = points.Count;
                    points.Add((samples.CornerOf(x, y, z) + position) * samples.CellSize);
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
        int strideY = samples.StrideY;
        int strideZ = samples.StrideZ;
        var quads = new List<Quad>();
        for (int z = 1; z < size.Z - 1; z++)
            for (int y = 1; y < size.Y - 1; y++)
                for (int x = 1; x < size.X - 1; x++)
                {
                    int cell = samples.IndexOf(x, y, z);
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
}
