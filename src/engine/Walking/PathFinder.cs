using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Looks for the shortest way over the squares of a grid. A long search is spread over several frames, and all walkers of an area share
/// one: then no frame is late, however many want to go somewhere at once.
/// </summary>
sealed class PathFinder(WalkGrid grid) : IShared
{
    const float Slant = 1.41421356f;

    readonly float[] costs = new float[grid.Width * grid.Height];
    readonly int[] origins = new int[grid.Width * grid.Height], rounds = new int[grid.Width * grid.Height];
    readonly PriorityQueue<int, float> open = new();
    readonly List<Vector2> steps = [], corners = [];
    int round, start, goal, nearest, question;
    float nearestGap;
    Walker? asker;
    Vector2 from, to;

    public WalkGrid Grid => grid;

    /// <summary>Finds the way for a walker. False if that takes another frame.</summary>
    /// <param name="budget">How many squares may be looked at; what is left of them is given back.</param>
    public bool Solve(Walker walker, ref int budget)
    {
        if (asker != walker || question != walker.Question)
        {
            budget--;
            asker = null;
            // Who stands where nobody should first steps out of there, and who wants to go to such a place comes as near as he can.
            if (grid.Nearest(walker.Place) is not { } start || grid.Nearest(walker.Goal) is not { } end)
            {
                walker.Follow();
                return true;
            }
            (from, to) = (start, end);
            if (walker.Stretch(grid, end)) return true;
            if (grid.IsClear(from, to))
            {
                walker.Follow(from, to);
                return true;
            }
            Begin();
            (asker, question) = (walker, walker.Question);
        }
        if (!Search(ref budget)) return false;
        asker = null;
        Trace();
        walker.Follow(CollectionsMarshal.AsSpan(corners));
        return true;
    }

    void Begin()
    {
        (start, goal, nearest, nearestGap) = (grid.Cell(from), grid.Cell(to), grid.Cell(from), float.MaxValue);
        round++;
        open.Clear();
        Reach(start, start, 0);
    }

    // True when it is over, be it that there is no way.
    bool Search(ref int budget)
    {
        while (open.TryDequeue(out int cell, out float guess))
        {
            // Reached in a shorter way since.
            if (guess > costs[cell] + Gap(cell) + 1e-3f) continue;
            if (cell == goal) return true;
            if (--budget < 0)
            {
                open.Enqueue(cell, guess);
                return false;
            }
            int width = grid.Width, x = cell % width, y = cell / width;
            bool left = x > 0 && grid.IsFree(cell - 1), right = x < width - 1 && grid.IsFree(cell + 1);
            bool down = y > 0 && grid.IsFree(cell - width), up = y < grid.Height - 1 && grid.IsFree(cell + width);
            float straight = costs[cell] + 1, slanting = costs[cell] + Slant;
            if (left) Reach(cell - 1, cell, straight);
            if (right) Reach(cell + 1, cell, straight);
            if (down) Reach(cell - width, cell, straight);
            if (up) Reach(cell + width, cell, straight);
            // Nobody squeezes between two corners.
            if (left && down && grid.IsFree(cell - width - 1)) Reach(cell - width - 1, cell, slanting);
            if (right && down && grid.IsFree(cell - width + 1)) Reach(cell - width + 1, cell, slanting);
            if (left && up && grid.IsFree(cell + width - 1)) Reach(cell + width - 1, cell, slanting);
            if (right && up && grid.IsFree(cell + width + 1)) Reach(cell + width + 1, cell, slanting);
        }
        return true;
    }

    // Keeps the corners of the way, as if a string had been pulled tight along it. Without a way it ends as near as can be.
    void Trace()
    {
        corners.Clear();
        corners.Add(from);
        bool isFound = rounds[goal] == round;
        steps.Clear();
        steps.Add(isFound ? to : grid.Middle(nearest));
        for (int cell = isFound ? goal : nearest; cell != start; cell = origins[cell]) steps.Add(grid.Middle(cell));
        var here = from;
        for (int i = steps.Count - 1; i > 0; i--)
        {
            if (grid.IsClear(here, steps[i - 1])) continue;
            corners.Add(steps[i]);
            here = steps[i];
        }
        corners.Add(steps[0]);
        for (int round = 0; round < 2; round++)
            for (int i = corners.Count - 2; i > 0; i--) Tighten(i);
    }

    // Cuts the corner as far as what it leads around allows.
    void Tighten(int i)
    {
        if (grid.IsClear(corners[i - 1], corners[i + 1])) corners.RemoveAt(i);
        else corners[i] = Cut(Cut(corners[i], corners[i - 1], corners[i + 1]), corners[i + 1], corners[i - 1]);
    }

    // The furthest point from a corner toward one neighbour that still sees the other.
    Vector2 Cut(Vector2 corner, Vector2 toward, Vector2 seen)
    {
        float cut = 0;
        for (float step = .5f; step > .03f; step /= 2)
            if (grid.IsClear(Vector2.Lerp(corner, toward, cut + step), seen)) cut += step;
        return Vector2.Lerp(corner, toward, cut);
    }

    void Reach(int cell, int from, float cost)
    {
        if (rounds[cell] == round && costs[cell] <= cost) return;
        (rounds[cell], costs[cell], origins[cell]) = (round, cost, from);
        float gap = Gap(cell);
        if (gap < nearestGap) (nearestGap, nearest) = (gap, cell);
        open.Enqueue(cell, cost + gap);
    }

    float Gap(int cell)
    {
        int x = Math.Abs(cell % grid.Width - goal % grid.Width), y = Math.Abs(cell / grid.Width - goal / grid.Width);
        return Math.Max(x, y) + (Slant - 1) * Math.Min(x, y);
    }
}
