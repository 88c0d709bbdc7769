namespace Toybox;

/// <summary>A* search for the shortest path between two cells of a <see cref="WalkGrid"/>. Can be spread over several frames.</summary>
sealed class GridSearch(WalkGrid grid)
{
    const float DiagonalCost = 1.41421356f;

    // Tolerance for rounding errors when comparing path costs, in cells.
    const float CostTolerance = 1e-3f;

    /// <summary>Best known path to a cell.</summary>
    /// <param name="SearchId">ID of the last search that visited the cell. Paths of earlier searches are outdated.</param>
    /// <param name="Cost">Path length, in cells.</param>
    /// <param name="PreviousCell">Previous cell on the path.</param>
    readonly record struct Visited(int SearchId, float Cost, int PreviousCell);

    readonly Visited[] visitedCells = new Visited[grid.Width * grid.Height];
    readonly PriorityQueue<int, float> openCells = new();
    int searchId;
    int startCell;
    int goalCell;
    int nearestCell;
    float nearestDistance;

    /// <summary>Whether the path reaches the goal. Otherwise, it ends at the reachable cell nearest to the goal.</summary>
    public bool IsGoalReached => visitedCells[goalCell].SearchId == searchId;

    /// <summary>Last cell of the path.</summary>
    public int LastCell => IsGoalReached ? goalCell : nearestCell;

    public void Begin(int start, int goal)
    {
        startCell = start;
        goalCell = goal;
        nearestCell = start;
        nearestDistance = float.MaxValue;
        searchId++;
        openCells.Clear();
        Visit(start, start, 0);
    }

    /// <summary>Continues the search within a budget. Returns true when it has finished, even if the goal is unreachable.</summary>
    public bool TryComplete(SearchBudget budget)
    {
        while (openCells.TryDequeue(out int cell, out float estimate))
        {
            // Skips an outdated entry: a shorter path to the cell has been found since it was queued.
            if (estimate > visitedCells[cell].Cost + DistanceToGoal(cell) + CostTolerance) continue;
            if (cell == goalCell) return true;
            if (!budget.TrySpend())
            {
                openCells.Enqueue(cell, estimate);
                return false;
            }
            VisitNeighbours(cell);
        }
        return true;
    }

    /// <summary>Adds the cell centres along the path to a list, in reverse order. The start cell is excluded.</summary>
    public void AddReversedPath(List<Vector2> steps)
    {
        for (int cell = LastCell; cell != startCell; cell = visitedCells[cell].PreviousCell) steps.Add(grid.CentreOf(cell));
    }

    void VisitNeighbours(int cell)
    {
        int width = grid.Width;
        int x = cell % width;
        int y = cell / width;
        bool isLeftFree = x > 0 && grid.IsFree(cell - 1);
        bool isRightFree = x < width - 1 && grid.IsFree(cell + 1);
        bool isDownFree = y > 0 && grid.IsFree(cell - width);
        bool isUpFree = y < grid.Height - 1 && grid.IsFree(cell + width);
        float straightCost = visitedCells[cell].Cost + 1;
        float diagonalCost = visitedCells[cell].Cost + DiagonalCost;
        if (isLeftFree) Visit(cell - 1, cell, straightCost);
        if (isRightFree) Visit(cell + 1, cell, straightCost);
        if (isDownFree) Visit(cell - width, cell, straightCost);
        if (isUpFree) Visit(cell + width, cell, straightCost);
        // Diagonal steps must not cut the corners of obstacles, so both adjacent cells have to be free.
        if (isLeftFree && isDownFree) VisitDiagonal(cell - width - 1);
        if (isRightFree && isDownFree) VisitDiagonal(cell - width + 1);
        if (isLeftFree && isUpFree) VisitDiagonal(cell + width - 1);
        if (isRightFree && isUpFree) VisitDiagonal(cell + width + 1);

        void VisitDiagonal(int neighbour)
        {
            if (grid.IsFree(neighbour)) Visit(neighbour, cell, diagonalCost);
        }
    }

    void Visit(int cell, int previousCell, float cost)
    {
        ref var visited = ref visitedCells[cell];
        if (visited.SearchId == searchId && visited.Cost <= cost) return;
        visited = new(searchId, cost, previousCell);
        float distance = DistanceToGoal(cell);
        if (distance < nearestDistance)
        {
            nearestDistance = distance;
            nearestCell = cell;
        }
        openCells.Enqueue(cell, cost + distance);
    }

    // A* heuristic: the octile distance to the goal, in cells.
    float DistanceToGoal(int cell)
    {
        int x = Math.Abs(cell % grid.Width - goalCell % grid.Width);
        int y = Math.Abs(cell / grid.Width - goalCell / grid.Width);
        return Math.Max(x, y) + (DiagonalCost - 1) * Math.Min(x, y);
    }
}
