using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Finds paths for <see cref="Walker"/>s on a grid. Long searches are spread over several frames.</summary>
sealed class PathFinder(WalkGrid grid) : ISharedOnCopy
{
    readonly GridSearch search = new(grid);
    readonly List<Vector2> steps = [];
    readonly List<Vector2> corners = [];
    Vector2 start;
    Vector2 goal;

    // Request whose search continues in the next frame.
    (Walker Walker, int RequestId)? current;

    public WalkGrid Grid => grid;

    /// <summary>
    /// Finds the path that a walker has requested, and assigns it. Returns false if the search continues in the next frame.
    /// </summary>
    public bool TryFindPath(Walker walker, SearchBudget budget)
    {
        bool isNewRequest = current != (walker, walker.Request.Id);
        if (isNewRequest)
        {
            current = null;
            budget.TrySpend();
            if (TrySetPathWithoutSearch(walker)) return true;
            search.Begin(grid.CellAt(start), grid.CellAt(goal));
            current = (walker, walker.Request.Id);
        }
        if (!search.TryComplete(budget)) return false;
        current = null;
        BuildPath();
        walker.SetPath(CollectionsMarshal.AsSpan(corners));
        return true;
    }

    // Assigns a path if no search is necessary: the way is clear, the current path can be adjusted, or there is no free position at all.
    bool TrySetPathWithoutSearch(Walker walker)
    {
        if (!TryFindEnds(walker))
        {
            walker.SetPath();
            return true;
        }
        if (walker.TryAdjustPath(grid, goal)) return true;
        if (!grid.IsPathClear(start, goal)) return false;
        walker.SetPath(start, goal);
        return true;
    }

    // Finds the start and goal of the search. If one of them is inside an obstacle, the nearest free position is used instead.
    bool TryFindEnds(Walker walker)
    {
        if (grid.FindNearestFree(walker.GroundPosition) is not { } freeStart) return false;
        if (grid.FindNearestFree(walker.GroundDestination) is not { } freeGoal) return false;
        start = freeStart;
        goal = freeGoal;
        return true;
    }

    // Converts the result of the search from cells to a smoothed list of corners.
    void BuildPath()
    {
        steps.Clear();
        steps.Add(search.IsGoalReached ? goal : grid.CentreOf(search.LastCell));
        search.AddReversedPath(steps);
        corners.Clear();
        PathSmoother.AddCorners(grid, start, steps, corners);
    }
}
