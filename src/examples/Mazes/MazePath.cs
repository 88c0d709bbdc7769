using Mobbi.Mazes;

namespace Toybox.Examples;

/// <summary>Pathfinder for mazes.</summary>
static class MazePath
{
    /// <summary>Returns the cells of the path from a cell to the goal, in order. Empty if the goal cannot be reached.</summary>
    public static IEnumerable<MazeCell> Find(MazeCell[,] maze, MazeCell start)
    {
        if (!MobbiMazeGenerator.GetSolution(maze, start)) yield break;
        var remaining = maze.SolutionCells();
        var current = start;
        remaining.Remove(current);
        while (remaining.Count > 0)
        {
            current = remaining.MinBy(cell => MazeCell.DistanceSquared(cell, current));
            remaining.Remove(current);
            yield return current;
        }
    }
}
