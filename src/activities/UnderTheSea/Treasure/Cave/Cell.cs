namespace Mobbi.UnderTheSea;

/// <summary>A square of the cave's grid, or a step on it. The entrance is (0, 0), and the rows below count down.</summary>
public readonly record struct Cell(int X, int Y)
{
    public static readonly Cell Up = new(0, 1);
    public static readonly Cell Right = new(1, 0);
    public static readonly Cell Down = new(0, -1);
    public static readonly Cell Left = new(-1, 0);

    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public static Cell operator -(Cell a, Cell b) => new(a.X - b.X, a.Y - b.Y);

    /// <summary>The side of a cell through which this step leaves it.</summary>
    public Openings Side => this == Up ? Openings.Up : this == Right ? Openings.Right : this == Down ? Openings.Down : Openings.Left;
}
