namespace Toybox;

/// <summary>
/// Finds the free position on a <see cref="WalkGrid"/> nearest to a given one. Searches growing square rings of cells around it, until no
/// further ring can contain a nearer position.
/// </summary>
struct NearestFreeSearch(WalkGrid grid, Vector2 position, float maxDistance)
{
    // Slightly less than half a cell, so that the nearest point of a cell lies inside it.
    const float HalfCell = .49f;

    Vector2? nearest;
    float minSquaredDistance = maxDistance * maxDistance;

    public static Vector2? Find(WalkGrid grid, Vector2 position, float maxDistance)
    {
        var search = new NearestFreeSearch(grid, position, maxDistance);
        search.Run();
        return search.nearest;
    }

    void Run()
    {
        var start = grid.ToCells(position);
        int column = (int)MathF.Floor(start.X);
        int row = (int)MathF.Floor(start.Y);
        int ringsInGrid = grid.Width + grid.Height + GetDistanceOutside(column, grid.Width) + GetDistanceOutside(row, grid.Height);
        int maxRing = (int)MathF.Min(MathF.Ceiling(maxDistance / grid.CellSize), ringsInGrid);
        for (int ring = 0; ring <= maxRing && MayContainNearer(ring); ring++) VisitRing(column, row, ring);
    }

    readonly bool MayContainNearer(int ring)
    {
        float minDistance = Math.Max(ring - 1, 0) * grid.CellSize;
        return minDistance * minDistance <= minSquaredDistance;
    }

    void VisitRing(int centreColumn, int centreRow, int ring)
    {
        for (int row = Math.Max(centreRow - ring, 0); row <= Math.Min(centreRow + ring, grid.Height - 1); row++)
        {
            // In the first and last row, all cells belong to the ring. In the other rows, only the two outer cells do.
            bool isWholeRow = row == centreRow - ring || row == centreRow + ring;
            int step = isWholeRow ? 1 : Math.Max(2 * ring, 1);
            for (int column = centreColumn - ring; column <= centreColumn + ring; column += step) VisitCell(column, row);
        }
    }

    void VisitCell(int column, int row)
    {
        int cell = column + row * grid.Width;
        if (column < 0 || column >= grid.Width || !grid.IsFree(cell)) return;
        Vector2 centre = grid.CentreOf(cell);
        Vector2 halfSize = new(grid.CellSize * HalfCell);
        var point = Vector2.Clamp(position, centre - halfSize, centre + halfSize);
        float squaredDistance = Vector2.DistanceSquared(point, position);
        if (squaredDistance > minSquaredDistance) return;
        minSquaredDistance = squaredDistance;
        nearest = point;
    }

    // Returns the distance between an index and the valid range, in cells. 0 if the index is valid.
    static int GetDistanceOutside(int index, int count) => Math.Max(Math.Max(-index, index - count), 0);
}
