using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>Maze pathfinding by depth-first search. Marks the cells on the path.</summary>
static class MazePathSearch
{
    /// <summary>
    /// Finds a path from the start to the target and marks its cells. Clears the marks of previous searches. Returns false if there is no
    /// path.
    /// </summary>
    public static bool TryMarkPath(MazeCell[,] maze, MazeCell start)
    {
        ClearMarks(maze);
        return TryMarkPath(maze, start.X, start.Y);
    }

    static void ClearMarks(MazeCell[,] maze)
    {
        for (int y = 0; y < maze.GetLength(0); y++)
            for (int x = 0; x < maze.GetLength(1); x++)
            {
                maze[y, x].Visited = false;
                maze[y, x].IsSolution = false;
            }
    }

    static bool TryMarkPath(MazeCell[,] maze, int x, int y)
    {
        ref var cell = ref maze[y, x];
        if (cell.Value == CellType.Wall) return false;
        if (cell.Value == CellType.Target) return true;
        if (cell.Visited) return false;
        cell.Visited = true;
        cell.IsSolution = x > 0 && TryMarkPath(maze, x - 1, y)
            || x + 1 < maze.GetLength(1) && TryMarkPath(maze, x + 1, y)
            || y > 0 && TryMarkPath(maze, x, y - 1)
            || y + 1 < maze.GetLength(0) && TryMarkPath(maze, x, y + 1);
        return cell.IsSolution;
    }
}
