namespace Quillmark.JigsawPuzzle;

/// <summary>Cell of a jigsaw puzzle, or offset between two cells. X increases to the right and Y upwards.</summary>
public readonly record struct GridPoint(int X, int Y)
{
    public static readonly GridPoint Up = new(0, 1);
    public static readonly GridPoint Down = new(0, -1);
    public static readonly GridPoint Left = new(-1, 0);
    public static readonly GridPoint Right = new(1, 0);

    public static GridPoint operator +(GridPoint point, GridPoint other) => new(point.X + other.X, point.Y + other.Y);

    public static GridPoint operator -(GridPoint point, GridPoint other) => new(point.X - other.X, point.Y - other.Y);

    public static GridPoint operator -(GridPoint offset) => new(-offset.X, -offset.Y);

    public Vector2 AsVector() => new(X, Y);

    /// <summary>Returns all cells of a grid of this size, row by row from the bottom.</summary>
    public IEnumerable<GridPoint> Cells()
    {
        for (int y = 0; y < Y; y++)
            for (int x = 0; x < X; x++) yield return new(x, y);
    }
}
