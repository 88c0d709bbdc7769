namespace Toybox;

/// <summary>
/// Path-finding grid on the ground plane. Each cell stores the number of obstacles that cover it. The cell is free if this number is 0.
/// </summary>
sealed class WalkGrid : ISharedOnCopy
{
    readonly Vector2 origin;
    readonly float cellSize;
    readonly float margin;
    readonly byte[] coverCounts;

    /// <summary>Creates a grid that covers a walkable polygon.</summary>
    /// <param name="outline">Corners of the walkable polygon in world x and z. Cells outside it are never free.</param>
    /// <param name="margin">Minimum distance of free cells from the outline and from obstacles.</param>
    public WalkGrid(ReadOnlySpan<Vector2> outline, float cellSize, float margin)
    {
        this.cellSize = cellSize;
        this.margin = margin;
        var (min, max) = Polygon.GetBounds(outline);
        origin = min;
        Width = Math.Max(1, (int)MathF.Ceiling((max.X - min.X) / cellSize));
        Height = Math.Max(1, (int)MathF.Ceiling((max.Y - min.Y) / cellSize));
        coverCounts = new byte[Width * Height];
        for (int i = 0; i < coverCounts.Length; i++)
        {
            var centre = CentreOf(i);
            bool isNearEdge = Vector2.Distance(centre, Polygon.NearestOnEdge(outline, centre)) < margin;
            if (isNearEdge || !Polygon.Contains(outline, centre)) coverCounts[i] = 1;
        }
    }

    public int Width { get; }

    public int Height { get; }

    public bool IsFree(int cell) => coverCounts[cell] == 0;

    public bool IsFree(Vector2 position)
    {
        int cell = CellAt(position);
        return cell >= 0 && IsFree(cell);
    }

    /// <summary>Returns the index of the cell at a position, or -1 outside the grid.</summary>
    public int CellAt(Vector2 position)
    {
        float x = (position.X - origin.X) / cellSize;
        float y = (position.Y - origin.Y) / cellSize;
        return x >= 0 && y >= 0 && x < Width && y < Height ? (int)x + (int)y * Width : -1;
    }

    public Vector2 CentreOf(int cell) => origin + new Vector2(cell % Width + .5f, cell / Width + .5f) * cellSize;

    /// <summary>Adds or removes an obstacle.</summary>
    /// <param name="change">1 to add it, -1 to remove it.</param>
    public void ChangeCover(ReadOnlySpan<Vector2> outline, int change)
    {
        var (min, max) = Polygon.GetBounds(outline);
        Vector2 firstCell = (min - new Vector2(margin) - origin) / cellSize;
        Vector2 lastCell = (max + new Vector2(margin) - origin) / cellSize;
        for (int y = Math.Max((int)firstCell.Y, 0); y <= MathF.Min(lastCell.Y, Height - 1); y++)
            for (int x = Math.Max((int)firstCell.X, 0); x <= MathF.Min(lastCell.X, Width - 1); x++)
            {
                int cell = x + y * Width;
                if (Polygon.Distance(outline, CentreOf(cell)) <= margin) coverCounts[cell] = (byte)(coverCounts[cell] + change);
            }
    }

    /// <summary>Whether the line between two positions crosses only free cells.</summary>
    public bool IsPathClear(Vector2 from, Vector2 to)
    {
        int cell = CellAt(from);
        int lastCell = CellAt(to);
        if (cell < 0 || lastCell < 0 || !IsFree(cell) || !IsFree(lastCell)) return false;
        var movement = (to - from) / cellSize;
        var start = (from - origin) / cellSize;
        int stepX = movement.X > 0 ? 1 : -1;
        int stepY = movement.Y > 0 ? Width : -Width;
        // Positions on the line, as fractions, at which it enters the next column or row, and the intervals between these crossings.
        float nextX = FirstCrossing(start.X, movement.X);
        float nextY = FirstCrossing(start.Y, movement.Y);
        float intervalX = MathF.Abs(1 / movement.X);
        float intervalY = MathF.Abs(1 / movement.Y);
        while (cell != lastCell && MathF.Min(nextX, nextY) <= 1)
        {
            if (nextX < nextY)
            {
                cell += stepX;
                nextX += intervalX;
            }
            else
            {
                cell += stepY;
                nextY += intervalY;
            }
            // Rounding errors may place the last cell outside the grid.
            if ((uint)cell >= coverCounts.Length || !IsFree(cell)) return false;
        }
        return true;

        static float FirstCrossing(float start, float movement)
        {
            if (movement == 0) return float.PositiveInfinity;
            float distance = movement > 0 ? MathF.Floor(start) + 1 - start : start - MathF.Floor(start);
            return distance * MathF.Abs(1 / movement);
        }
    }

    /// <summary>Returns the nearest free position, or null if there is none within a distance.</summary>
    public Vector2? FindNearestFree(Vector2 position, float maxDistance = float.PositiveInfinity)
    {
        if (IsFree(position)) return position;
        Vector2? nearest = null;
        float minSquaredDistance = maxDistance * maxDistance;
        var start = (position - origin) / cellSize;
        int x = (int)MathF.Floor(start.X);
        int y = (int)MathF.Floor(start.Y);
        int maxRing = (int)MathF.Min(MathF.Ceiling(maxDistance / cellSize), Width + Height + Outside(x, Width) + Outside(y, Height));
        // Searches square rings of cells around the position, until no further ring can contain a nearer point.
        for (int ring = 0; ring <= maxRing && MayContainNearer(ring); ring++)
            for (int row = Math.Max(y - ring, 0); row <= Math.Min(y + ring, Height - 1); row++)
            {
                int step = row == y - ring || row == y + ring ? 1 : Math.Max(2 * ring, 1);
                for (int column = x - ring; column <= x + ring; column += step) TryCell(column, row);
            }
        return nearest;

        bool MayContainNearer(int ring) => (ring - 1) * cellSize * (ring - 1) * cellSize <= minSquaredDistance;

        static int Outside(int index, int count) => Math.Max(Math.Max(-index, index - count), 0);

        void TryCell(int column, int row)
        {
            int cell = column + row * Width;
            if (column < 0 || column >= Width || !IsFree(cell)) return;
            // Slightly less than half a cell, so that the nearest point lies inside the cell.
            Vector2 centre = CentreOf(cell);
            Vector2 halfSize = new(cellSize * .49f);
            var point = Vector2.Clamp(position, centre - halfSize, centre + halfSize);
            float squaredDistance = Vector2.DistanceSquared(point, position);
            if (squaredDistance <= minSquaredDistance)
            {
                minSquaredDistance = squaredDistance;
                nearest = point;
            }
        }
    }
}
