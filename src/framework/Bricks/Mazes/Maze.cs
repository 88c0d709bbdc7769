namespace Mobbi.Mazes;

/// <summary>A stored maze: codes of <see cref="MobbiMazeGenerator.CellType"/> by row and column.</summary>
public struct Maze()
{
    public static readonly Maze Empty = new();

    public MazeType Type = MazeType.Invalid;

    public int[,] Data = new int[0, 0];
}
