namespace Quillmark.JigsawPuzzle;

/// <summary>A cell of a puzzle, or a way between cells: columns to the right, rows upward.</summary>
public readonly record struct GridPoint(int X, int Y)
{
    public static readonly GridPoint Up = new(0, 1);
    public static readonly GridPoint Down = new(0, -1);
    public static readonly GridPoint Left = new(-1, 0);
    public static readonly GridPoint Right = new(1, 0);

    public static GridPoint operator +(GridPoint point, GridPoint other) => new(point.X + other.X, point.Y + other.Y);

    public static GridPoint operator -(GridPoint point, GridPoint other) => new(point.X - other.X, point.Y - other.Y);

    public static GridPoint operator -(GridPoint way) => new(-way.X, -way.Y);

    public Vector2 AsVector() => new(X, Y);

    /// <summary>All cells of a board of this size, row by row from the bottom.</summary>
    public IEnumerable<GridPoint> Cells()
    {
        for (int y = 0; y < Y; y++)
            for (int x = 0; x < X; x++) yield return new(x, y);
    }
}
