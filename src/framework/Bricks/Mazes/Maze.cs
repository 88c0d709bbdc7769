namespace Mobbi.Mazes;

/// <summary>Maze stored as an array of <see cref="MobbiMazeGenerator.CellType"/> values, indexed by row and column.</summary>
public struct Maze()
{
    public static readonly Maze Empty = new();

    public MazeType Type = MazeType.Invalid;

    public int[,] Data = new int[0, 0];
}
