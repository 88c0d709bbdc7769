using Mobbi.Mazes;

namespace Toybox.Examples;

/// <summary>Pathfinder for mazes.</summary>
static class MazePath
{
    /// <summary>Returns the cells on the path from a start cell to the goal, in order. Empty if the goal is unreachable.</summary>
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
