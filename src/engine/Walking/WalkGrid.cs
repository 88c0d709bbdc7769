namespace Toybox;

/// <summary>
/// Path-finding grid on the ground plane. Each cell stores the number of obstacles that cover it, and is free if there are none.
/// </summary>
sealed class WalkGrid : ISharedOnCopy
{
    readonly Vector2 origin;
    readonly float margin;
    readonly byte[] coverCounts;

    /// <summary>Creates a grid that covers a walkable polygon.</summary>
    /// <param name="outline">Corners of the walkable polygon, in world x and z. Cells outside it are never free.</param>
    /// <param name="margin">Minimum distance of free cells from the outline and from obstacles.</param>
    public WalkGrid(ReadOnlySpan<Vector2> outline, float cellSize, float margin)
    {
        CellSize = cellSize;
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

    /// <summary>Cell size, in units.</summary>
    public float CellSize { get; }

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
        var cell = ToCells(position);
        bool isInside = cell.X >= 0 && cell.Y >= 0 && cell.X < Width && cell.Y < Height;
        return isInside ? (int)cell.X + (int)cell.Y * Width : -1;
    }

    /// <summary>Converts a ground position to grid coordinates, in cells from the corner of the grid.</summary>
    public Vector2 ToCells(Vector2 position) => (position - origin) / CellSize;

    public Vector2 CentreOf(int cell) => origin + new Vector2(cell % Width + .5f, cell / Width + .5f) * CellSize;

    /// <summary>Adds or removes an obstacle.</summary>
    /// <param name="change">1 to add it, -1 to remove it.</param>
    public void ChangeCover(ReadOnlySpan<Vector2> outline, int change)
    {
        var (min, max) = Polygon.GetBounds(outline);
        Vector2 firstCell = ToCells(min - new Vector2(margin));
        Vector2 lastCell = ToCells(max + new Vector2(margin));
        for (int y = Math.Max((int)firstCell.Y, 0); y <= MathF.Min(lastCell.Y, Height - 1); y++)
            for (int x = Math.Max((int)firstCell.X, 0); x <= MathF.Min(lastCell.X, Width - 1); x++)
            {
                int cell = x + y * Width;
                if (Polygon.Distance(outline, CentreOf(cell)) <= margin) coverCounts[cell] = (byte)(coverCounts[cell] + change);
            }
    }

    /// <summary>Whether the straight line between two positions crosses only free cells.</summary>
    public bool IsPathClear(Vector2 from, Vector2 to)
    {
        int firstCell = CellAt(from);
        int lastCell = CellAt(to);
        if (firstCell < 0 || lastCell < 0 || !IsFree(firstCell) || !IsFree(lastCell)) return false;
        var line = new GridLine(ToCells(from), (to - from) / CellSize, firstCell, Width);
        while (line.Cell != lastCell && line.TryAdvance())
        {
            // Rounding errors may place the last cell outside the grid.
            bool isOutside = (uint)line.Cell >= coverCounts.Length;
            if (isOutside || !IsFree(line.Cell)) return false;
        }
        return true;
    }

    /// <summary>Returns the nearest free position within a distance, or null if there is none.</summary>
    public Vector2? FindNearestFree(Vector2 position, float maxDistance = float.PositiveInfinity) =>
        IsFree(position) ? position : NearestFreeSearch.Find(this, position, maxDistance);

    /// <summary>
    /// Returns the end position of a movement that slides along obstacles. If the way is blocked, the walker moves along only one axis, or
    /// stops.
    /// </summary>
    public Vector2 Slide(Vector2 from, Vector2 to)
    {
        Vector2 alongX = new(to.X, from.Y);
        Vector2 alongZ = new(from.X, to.Y);
        if (IsFree(alongX)) return alongX;
        return IsFree(alongZ) ? alongZ : from;
    }
}
