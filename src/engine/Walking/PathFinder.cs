using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Finds shortest paths on a <see cref="WalkGrid"/> with the A* algorithm. Long searches are spread over several frames.</summary>
sealed class PathFinder(WalkGrid grid) : ISharedOnCopy
{
    const float DiagonalCost = 1.41421356f;

    // Tolerance for rounding errors when comparing path costs, in cells.
    const float CostTolerance = 1e-3f;

    readonly float[] costs = new float[grid.Width * grid.Height];
    readonly int[] previousCells = new int[grid.Width * grid.Height];
    readonly int[] searchIds = new int[grid.Width * grid.Height];
    readonly PriorityQueue<int, float> openCells = new();
    readonly List<Vector2> steps = [];
    readonly List<Vector2> corners = [];
    int searchId;
    int startCell;
    int goalCell;
    int nearestCell;
    int requestId;
    float nearestDistance;
    Walker? currentWalker;
    Vector2 start;
    Vector2 goal;

    public WalkGrid Grid => grid;

    /// <summary>
    /// Searches the path that a walker has requested, and assigns it. Returns false if the search continues in the next frame.
    /// </summary>
    /// <param name="budget">Remaining number of cells that may be visited in this frame.</param>
    public bool TryFindPath(Walker walker, ref int budget)
    {
        bool isNewRequest = currentWalker != walker || requestId != walker.RequestId;
        if (isNewRequest)
        {
            budget--;
            currentWalker = null;
            if (TrySetPathWithoutSearch(walker)) return true;
            BeginSearch();
            currentWalker = walker;
            requestId = walker.RequestId;
        }
        if (!Search(ref budget)) return false;
        currentWalker = null;
        BuildPath();
        walker.SetPath(CollectionsMarshal.AsSpan(corners));
        return true;
    }

    // Assigns a path if no search is necessary: the way is clear, the current path can be adjusted, or there is no free position at all.
    bool TrySetPathWithoutSearch(Walker walker)
    {
        // If the start or goal is inside an obstacle, the nearest free position is used instead.
        if (grid.FindNearestFree(walker.GroundPosition) is not { } freeStart
            || grid.FindNearestFree(walker.GroundDestination) is not { } freeGoal)
        {
            walker.SetPath();
            return true;
        }
        start = freeStart;
        goal = freeGoal;
        if (walker.TryAdjustPath(grid, goal)) return true;
        if (!grid.IsPathClear(start, goal)) return false;
        walker.SetPath(start, goal);
        return true;
    }

    void BeginSearch()
    {
        startCell = grid.CellAt(start);
        goalCell = grid.CellAt(goal);
        nearestCell = startCell;
        nearestDistance = float.MaxValue;
        searchId++;
        openCells.Clear();
        Visit(startCell, startCell, 0);
    }

    // Continues the search. Returns whether it is complete, even if the goal cannot be reached.
    bool Search(ref int budget)
    {
        while (openCells.TryDequeue(out int cell, out float estimate))
        {
            // Skips an outdated entry: a shorter path to the cell has been found since it was queued.
            if (estimate > costs[cell] + DistanceToGoal(cell) + CostTolerance) continue;
            if (cell == goalCell) return true;
            budget--;
            if (budget < 0)
            {
                openCells.Enqueue(cell, estimate);
                return false;
            }
            VisitNeighbours(cell);
        }
        return true;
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
        float straightCost = costs[cell] + 1;
        float diagonalCost = costs[cell] + DiagonalCost;
        if (isLeftFree) Visit(cell - 1, cell, straightCost);
        if (isRightFree) Visit(cell + 1, cell, straightCost);
        if (isDownFree) Visit(cell - width, cell, straightCost);
        if (isUpFree) Visit(cell + width, cell, straightCost);
        // Diagonal steps must not cut the corners of obstacles, so both adjacent cells have to be free.
        if (isLeftFree && isDownFree && grid.IsFree(cell - width - 1)) Visit(cell - width - 1, cell, diagonalCost);
        if (isRightFree && isDownFree && grid.IsFree(cell - width + 1)) Visit(cell - width + 1, cell, diagonalCost);
        if (isLeftFree && isUpFree && grid.IsFree(cell + width - 1)) Visit(cell + width - 1, cell, diagonalCost);
        if (isRightFree && isUpFree && grid.IsFree(cell + width + 1)) Visit(cell + width + 1, cell, diagonalCost);
    }

    // Converts the path from cells to a smoothed list of corners. If the goal cannot be reached, the path ends at the nearest cell that
    // can.
    void BuildPath()
    {
        const int SmoothingPasses = 2;
        bool isGoalReached = searchIds[goalCell] == searchId;
        int lastCell = isGoalReached ? goalCell : nearestCell;
        steps.Clear();
        steps.Add(isGoalReached ? goal : grid.CentreOf(lastCell));
        for (int cell = lastCell; cell != startCell; cell = previousCells[cell]) steps.Add(grid.CentreOf(cell));
        corners.Clear();
        corners.Add(start);
        for (int i = steps.Count - 1; i > 0; i--)
            if (!grid.IsPathClear(corners[^1], steps[i - 1])) corners.Add(steps[i]);
        corners.Add(steps[0]);
        for (int pass = 0; pass < SmoothingPasses; pass++)
            for (int i = corners.Count - 2; i > 0; i--) Smooth(i);
    }

    // Removes a corner if there is a clear line between its neighbours. Otherwise moves it as close to that line as possible.
    void Smooth(int i)
    {
        Vector2 previous = corners[i - 1];
        Vector2 next = corners[i + 1];
        if (grid.IsPathClear(previous, next)) corners.RemoveAt(i);
        else corners[i] = Shorten(Shorten(corners[i], previous, next), next, previous);
    }

    // Returns a corner, moved towards one neighbour as far as the line to the other neighbour stays clear.
    Vector2 Shorten(Vector2 corner, Vector2 neighbour, Vector2 otherNeighbour)
    {
        const float MinStep = .03f;
        float progress = 0;
        for (float step = .5f; step > MinStep; step /= 2)
            if (grid.IsPathClear(Vector2.Lerp(corner, neighbour, progress + step), otherNeighbour)) progress += step;
        return Vector2.Lerp(corner, neighbour, progress);
    }

    void Visit(int cell, int previousCell, float cost)
    {
        if (searchIds[cell] == searchId && costs[cell] <= cost) return;
        searchIds[cell] = searchId;
        costs[cell] = cost;
        previousCells[cell] = previousCell;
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
