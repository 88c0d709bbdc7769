namespace Toybox;

/// <summary>Smooths paths on a <see cref="WalkGrid"/>: removes unnecessary corners, and pulls the path tight around the others.</summary>
static class PathSmoother
{
    const int SmoothingPasses = 2;

    // Minimum distance by which a corner is moved, as a fraction of the distance to the neighbouring corner.
    const float MinStep = .03f;

    /// <summary>Adds the corners of the smoothed path to a list.</summary>
    /// <param name="steps">All positions of the path after its start, in reverse order.</param>
    public static void AddCorners(WalkGrid grid, Vector2 start, List<Vector2> steps, List<Vector2> corners)
    {
        corners.Add(start);
        for (int i = steps.Count - 1; i > 0; i--)
            if (!grid.IsPathClear(corners[^1], steps[i - 1])) corners.Add(steps[i]);
        corners.Add(steps[0]);
        for (int pass = 0; pass < SmoothingPasses; pass++)
            for (int i = corners.Count - 2; i > 0; i--) Smooth(grid, corners, i);
    }

    // Removes a corner if there is a clear line between its neighbours. Otherwise moves it as close to that line as possible.
    static void Smooth(WalkGrid grid, List<Vector2> corners, int index)
    {
        Vector2 previous = corners[index - 1];
        Vector2 next = corners[index + 1];
        if (grid.IsPathClear(previous, next))
        {
            corners.RemoveAt(index);
            return;
        }
        var corner = MoveTowards(grid, corners[index], previous, next);
        corners[index] = MoveTowards(grid, corner, next, previous);
    }

    // Returns a corner, moved towards one neighbour as far as the line to the other neighbour stays clear.
    static Vector2 MoveTowards(WalkGrid grid, Vector2 corner, Vector2 neighbour, Vector2 otherNeighbour)
    {
        float progress = 0;
        for (float step = .5f; step > MinStep; step /= 2)
            if (grid.IsPathClear(Vector2.Lerp(corner, neighbour, progress + step), otherNeighbour)) progress += step;
        return Vector2.Lerp(corner, neighbour, progress);
    }
}
