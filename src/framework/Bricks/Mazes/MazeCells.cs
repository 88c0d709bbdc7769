namespace Mobbi.Mazes;

/// <summary>Creates the cell array of a maze, indexed by row and column.</summary>
static class MazeCells
{
    /// <summary>Creates the cell array of a maze, indexed by row and column.</summary>
    /// <param name="valueAt">Returns the cell type at a given column and row.</param>
    public static MazeCell[,] Create(int width, int height, Func<int, int, int> valueAt)
    {
        var maze = new MazeCell[height, width];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) maze[y, x] = new() { X = x, Y = y, Value = valueAt(x, y) };
        return maze;
    }
}
