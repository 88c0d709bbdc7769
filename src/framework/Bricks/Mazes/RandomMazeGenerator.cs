using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>
/// Makes new mazes of one size: ways are carved into solid wall, two cells at a time, and then an entrance and an exit are broken through
/// to them.
/// </summary>
sealed class RandomMazeGenerator(int width, int height)
{
    /// <summary>In smaller ones there is no row for an entrance.</summary>
    const int MinSize = 7;

    /// <summary>Hardly ever are more than a few needed.</summary>
    const int MaxAttempts = 1000;

    // Up, right, down and left. There is one order for all steps: those further in change it for those that wait.
    readonly int[] directions = [1, 2, 3, 4];

    /// <exception cref="InvalidOperationException">The size is too small.</exception>
    public MazeCell[,] Generate()
    {
        if (width < MinSize || height < MinSize)
            throw new InvalidOperationException($"A maze needs {MinSize} cells in each direction, not {width} x {height}.");
        for (int attempts = 0; attempts < MaxAttempts; attempts++)
        {
            var maze = CreateCells(width, height, static (_, _) => CellType.Wall);
            int row = RandomOdd(height);
            int column = RandomOdd(width);
            maze[row, column].Value = CellType.Path;
            CreateMaze(maze, row, column);
            if (GetSolution(maze, AddTopAndTail(maze))) return maze;
        }
        throw new InvalidOperationException($"No maze of {width} x {height} cells came about.");
    }

    static int RandomOdd(int top) => 2 * Chance.Range(0, top / 2) + 1;

    void CreateMaze(MazeCell[,] maze, int row, int column)
    {
        MazeExtensions.Shuffle(directions);
        for (int i = 0; i < directions.Length; i++)
        {
            var (down, right) = directions[i] switch { 1 => (-1, 0), 2 => (0, 1), 3 => (1, 0), _ => (0, -1) };
            int farRow = row + 2 * down;
            int farColumn = column + 2 * right;
            // The outermost cells stay walls.
            if (farRow < 1 || farRow >= height - 1 || farColumn < 1 || farColumn >= width - 1) continue;
            if (maze[farRow, farColumn].Value == CellType.Path) continue;
            maze[farRow, farColumn].Value = CellType.Path;
            maze[row + down, column + right].Value = CellType.Path;
            CreateMaze(maze, farRow, farColumn);
        }
    }

    // Straight ways from both edges to the first one that has been carved: the target ends the right one, the player begins the left one.
    MazeCell AddTopAndTail(MazeCell[,] maze)
    {
        int row = Chance.Range(3, height - 3);
        for (int x = width - 1; x > 0 && maze[row, x].Value == CellType.Wall; x--)
            maze[row, x].Value = CellType.Path;
        maze[row, width - 1].Value = CellType.Target;
        row = Chance.Range(3, height - 3);
        for (int x = 0; x < width && maze[row, x].Value == CellType.Wall; x++)
            maze[row, x].Value = CellType.Path;
        maze[row, 0].Value = CellType.Player;
        return maze[row, 0];
    }
}
