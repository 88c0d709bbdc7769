namespace Toybox;

/// <summary>
/// Signed distance field of a <see cref="Shape"/>, sampled on a regular grid. Each cubic cell has a sample at its lower corner. The grid
/// extends a little beyond the shape.
/// </summary>
sealed class DistanceSamples
{
    readonly Shape shape;

    // Offset of the first cell from the origin, in cells.
    readonly (int X, int Y, int Z) firstCell;

    public DistanceSamples(Shape shape, Bounds bounds, float cellSize)
    {
        this.shape = shape;
        CellSize = cellSize;
        // The grid is aligned to the origin, so that a symmetrical shape gets a symmetrical mesh.
        firstCell = (GetStart(bounds.Min.X), GetStart(bounds.Min.Y), GetStart(bounds.Min.Z));
        Size = (GetEnd(bounds.Max.X) - firstCell.X, GetEnd(bounds.Max.Y) - firstCell.Y, GetEnd(bounds.Max.Z) - firstCell.Z);
        StrideY = Size.X;
        StrideZ = Size.X * Size.Y;
        Distances = new float[Size.X * Size.Y * Size.Z];
        for (int z = 0; z < Size.Z; z++)
            for (int y = 0; y < Size.Y; y++)
                SampleRow(y, z);

        int GetStart(float position) => (int)MathF.Floor(position / cellSize) - 1;

        int GetEnd(float position) => (int)MathF.Ceiling(position / cellSize) + 2;
    }

    public float CellSize { get; }

    /// <summary>Size of the grid, in cells.</summary>
    public (int X, int Y, int Z) Size { get; }

    /// <summary>Index offset between neighbouring cells along the y axis. Along the x axis, it is 1.</summary>
    public int StrideY { get; }

    /// <summary>Index offset between neighbouring cells along the z axis.</summary>
    public int StrideZ { get; }

    /// <summary>Signed distance from the lower corner of each cell to the surface. Negative inside the shape.</summary>
    public float[] Distances { get; }

    public int IndexOf(int x, int y, int z) => x + y * StrideY + z * StrideZ;

    /// <summary>Returns the position of a cell's lower corner, in cells from the origin.</summary>
    public Vector3 CornerOf(int x, int y, int z) => new(firstCell.X + x, firstCell.Y + y, firstCell.Z + z);

    void SampleRow(int y, int z)
    {
        // Fraction of the distance to the surface that can be skipped. The distance of a blended shape is only an estimate.
        const float SkipFactor = .7f;
        var row = Distances.AsSpan(IndexOf(0, y, z), Size.X);
        for (int x = 0; x < row.Length;)
        {
            float distance = shape(CornerOf(x, y, z) * CellSize);
            // Far from the surface, the same value is sufficient for the next cells.
            int distantCells = (int)(MathF.Abs(distance) / CellSize * SkipFactor) - 1;
            int filledCells = Math.Clamp(distantCells, 1, row.Length - x);
            row.Slice(x, filledCells).Fill(distance);
            x += filledCells;
        }
    }
}
