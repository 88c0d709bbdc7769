namespace Mobbi.Mazes;

/// <summary>Stored maze: <see cref="MobbiMazeGenerator.CellType"/> values by row and column.</summary>
public struct Maze()
{
    public static readonly Maze Empty = new();

    public MazeType Type = MazeType.Invalid;

    public int[,] Data = new int[0, 0];
}
