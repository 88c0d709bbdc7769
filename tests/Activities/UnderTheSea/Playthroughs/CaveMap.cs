using Toybox.Toys.Diving;

namespace Mobbi.UnderTheSea.Tests;

/// <summary>Map of the treasure hunt's cave, for pathfinding between its cells.</summary>
sealed class CaveMap(CaveGenerator cave)
{
    CaveLayout Layout => cave.Layout!;

    // Pairs of connected cells. Each cell leads to the next one, and the cell with the treasure also leads to the side cave.
    IEnumerable<(Cell, Cell)> Passages =>
        Layout.Cells.Zip(Layout.Cells.Skip(1)).Append((Layout.Cells[Layout.TreasureIndex], Layout.SubCave));

    public Cell GetCell(Vector3 position)
    {
        var cell = (position - cave.GetPosition(default)) / CaveGenerator.segmentScale;
        return cell.Y < CaveLayout.BottomRow - .5f ? Layout.SubCave : new(cell.X.Rounded(), Math.Min(cell.Y.Rounded(), 0));
    }

    /// <summary>Returns the shortest path between two cells, including both of them. Null if there is no path.</summary>
    public List<Cell>? FindPath(Cell start, Cell goal)
    {
        // Breadth-first search.
        Queue<List<Cell>> paths = new([[start]]);
        while (paths.TryDequeue(out var path))
        {
            if (path[^1] == goal) return path;
            foreach (var next in GetNeighbours(path[^1]).Except(path)) paths.Enqueue([.. path, next]);
        }
        return null;
    }

    IEnumerable<Cell> GetNeighbours(Cell cell)
    {
        foreach (var (a, b) in Passages)
        {
            if (a == cell) yield return b;
            else if (b == cell) yield return a;
        }
    }
}
