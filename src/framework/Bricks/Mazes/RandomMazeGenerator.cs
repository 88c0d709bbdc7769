using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>
/// Generates random mazes with recursive backtracking: starts with solid walls, carves paths in steps of two cells, and finally adds an
/// entrance and an exit.
/// </summary>
sealed class RandomMazeGenerator(int width, int height)
{
    /// <summary>Minimum width and height of a maze, in cells. Smaller mazes have no row for an entrance.</summary>
    const int MinSize = 7;

    /// <summary>Maximum number of attempts to generate a maze that can be solved. Usually, a few are enough.</summary>
    const int MaxAttempts = 1000;

    // Minimum distance of the entrance and the exit from the upper and the lower edge, in cells.
    const int EdgeMargin = 3;

    // Steps of two neighbouring maze cells: up, right, down and left. The array is shared and reshuffled by all levels of the recursion.
    readonly (int Row, int Column)[] directions = [(-1, 0), (0, 1), (1, 0), (0, -1)];

    /// <summary>Generates a random maze that can be solved.</summary>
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
            var startCell = AddTopAndTail(maze);
            if (GetSolution(maze, startCell)) return maze;
        }
        throw new InvalidOperationException($"No maze of {width} x {height} cells came about.");
    }

    static int RandomOdd(int max) => 2 * GameRandom.Range(0, max / 2) + 1;

    void CreateMaze(MazeCell[,] maze, int row, int column)
    {
        MazeExtensions.Shuffle(directions);
        for (int i = 0; i < directions.Length; i++)
        {
            var step = directions[i];
            int nextRow = row + 2 * step.Row;
            int nextColumn = column + 2 * step.Column;
            if (!IsInside(nextRow, nextColumn)) continue;
            if (maze[nextRow, nextColumn].Value == CellType.Path) continue;
            maze[nextRow, nextColumn].Value = CellType.Path;
            maze[row + step.Row, column + step.Column].Value = CellType.Path;
            CreateMaze(maze, nextRow, nextColumn);
        }
    }

    // Whether a cell is not one of the outermost cells, which remain walls.
    bool IsInside(int row, int column) => row >= 1 && row < height - 1 && column >= 1 && column < width - 1;

    // Adds the entrance and the exit: carves a straight path from each edge to the nearest existing path, and places the player on the left
    // and the target on the right.
    MazeCell AddTopAndTail(MazeCell[,] maze)
    {
        int targetRow = GameRandom.Range(EdgeMargin, height - EdgeMargin);
        for (int x = width - 1; x > 0 && maze[targetRow, x].Value == CellType.Wall; x--)
            maze[targetRow, x].Value = CellType.Path;
        maze[targetRow, width - 1].Value = CellType.Target;

        int playerRow = GameRandom.Range(EdgeMargin, height - EdgeMargin);
        for (int x = 0; x < width && maze[playerRow, x].Value == CellType.Wall; x++)
            maze[playerRow, x].Value = CellType.Path;
        maze[playerRow, 0].Value = CellType.Player;
        return maze[playerRow, 0];
    }
}
