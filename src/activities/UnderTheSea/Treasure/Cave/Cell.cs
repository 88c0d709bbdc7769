namespace Mobbi.UnderTheSea;

/// <summary>
/// Column and row of a cell in the cave, or the offset between two cells. The entrance is (0, 0), and the rows below it have negative
/// indices.
/// </summary>
public readonly record struct Cell(int X, int Y)
{
    public static readonly Cell Up = new(0, 1);
    public static readonly Cell Right = new(1, 0);
    public static readonly Cell Down = new(0, -1);
    public static readonly Cell Left = new(-1, 0);

    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public static Cell operator -(Cell a, Cell b) => new(a.X - b.X, a.Y - b.Y);

    /// <summary>Side through which this offset leaves a cell.</summary>
    public Openings Side
    {
        get
        {
            if (this == Up) return Openings.Up;
            if (this == Right) return Openings.Right;
            return this == Down ? Openings.Down : Openings.Left;
        }
    }
}
