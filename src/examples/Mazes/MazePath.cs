using Mobbi.Mazes;

namespace Toybox.Examples;

/// <summary>Finds the way through a maze.</summary>
static class MazePath
{
    /// <summary>Returns the cells on the way from a cell to the goal, in this order. Empty if there is no way.</summary>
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
