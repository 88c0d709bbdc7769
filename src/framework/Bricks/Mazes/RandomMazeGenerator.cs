using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>
/// Generates random mazes by recursive backtracking: carves paths into solid walls in steps of two cells, then adds an entrance and an
/// exit.
/// </summary>
sealed class RandomMazeGenerator(int width, int height)
{
    /// <summary>Minimum width and height of a maze, in cells. A smaller maze has no row for an entrance.</summary>
    const int MinSize = 7;

    /// <summary>Maximum number of attempts to generate a solvable maze. A few are usually enough.</summary>
    const int MaxAttempts = 1000;

    // Minimum distance of the entrance and the exit from the upper and the lower edge, in cells.
    const int EdgeMargin = 3;

    // Steps to the neighbouring maze cells: up, right, down and left. All levels of the recursion share and reshuffle the array, so a cell
    // may try a direction twice and skip another one. This leaves some thicker walls.
    readonly (int Row, int Column)[] sharedDirections = [(-1, 0), (0, 1), (1, 0), (0, -1)];

    /// <summary>Generates a random solvable maze.</summary>
    /// <exception cref="InvalidOperationException">The width or height is too small.</exception>
    public MazeCell[,] Generate()
    {
        if (width < MinSize || height < MinSize)
            throw new InvalidOperationException($"A maze needs {MinSize} cells in each direction, not {width} x {height}.");
        for (int attempts = 0; attempts < MaxAttempts; attempts++)
        {
            var maze = MazeCells.Create(width, height, static (_, _) => CellType.Wall);
            CarvePaths(maze, RandomOdd(height), RandomOdd(width));
            CarvePathFromEdge(maze, edgeColumn: width - 1, step: -1, CellType.Target);
            var start = CarvePathFromEdge(maze, edgeColumn: 0, step: 1, CellType.Player);
            if (MazePathSearch.TryMarkPath(maze, start)) return maze;
        }
        throw new InvalidOperationException($"Could not generate a solvable maze of {width} x {height} cells in {MaxAttempts} attempts.");
    }

    static int RandomOdd(int max) => 2 * GameRandom.Range(0, max / 2) + 1;

    // Recursive backtracker: carves paths from a cell in random directions, until no more cells can be reached. Each step is two cells
    // long, so that walls remain between the paths.
    void CarvePaths(MazeCell[,] maze, int row, int column)
    {
        maze[row, column].Value = CellType.Path;
        MazeExtensions.Shuffle(sharedDirections);
        foreach (var (rowStep, columnStep) in sharedDirections)
        {
            int nextRow = row + 2 * rowStep;
            int nextColumn = column + 2 * columnStep;
            if (!IsInside(nextRow, nextColumn) || maze[nextRow, nextColumn].Value == CellType.Path) continue;
            // The wall between the two cells.
            maze[row + rowStep, column + columnStep].Value = CellType.Path;
            CarvePaths(maze, nextRow, nextColumn);
        }
    }

    // Whether a cell is not one of the outermost cells, which remain walls.
    bool IsInside(int row, int column) => row >= 1 && row < height - 1 && column >= 1 && column < width - 1;

    // Carves a straight path from a random cell at the left or right edge to the nearest existing path. Returns the cell at the edge, which
    // becomes the entrance or the exit of the maze.
    MazeCell CarvePathFromEdge(MazeCell[,] maze, int edgeColumn, int step, int edgeValue)
    {
        int row = GameRandom.Range(EdgeMargin, height - EdgeMargin);
        for (int column = edgeColumn + step; IsInside(row, column) && maze[row, column].Value == CellType.Wall; column += step)
            maze[row, column].Value = CellType.Path;
        maze[row, edgeColumn].Value = edgeValue;
        return maze[row, edgeColumn];
    }
}
