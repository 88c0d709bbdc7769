namespace Toybox;

/// <summary>Simplifies a <see cref="SurfaceNet"/> by merging neighbouring points, within given limits.</summary>
sealed class SurfaceNetSimplifier
{
    const int MaxRounds = 12;

    // The rounds end as soon as one of them merges fewer than one point in so many.
    const int MaxPointsPerMerge = 200;

    readonly SurfaceNet net;
    readonly TriangleFans trianglesAround;
    readonly MergeCandidates candidates;
    readonly MergeCheck check;

    // Whether the triangles around each point have changed in this round. Changed points are not merged until the next round.
    readonly bool[] hasChanged;

    // Points that cannot be merged until their surroundings change.
    readonly bool[] isSettled;

    public SurfaceNetSimplifier(SurfaceNet net, SimplificationLimits limits)
    {
        this.net = net;
        trianglesAround = new(net.Points.Count);
        candidates = new(net, trianglesAround, limits);
        check = new(net, trianglesAround, limits);
        hasChanged = new bool[net.Points.Count];
        isSettled = new bool[net.Points.Count];
    }

    public void Run()
    {
        for (int round = 0; round < MaxRounds; round++)
        {
            int mergedCount = MergePoints();
            net.Triangles.RemoveAll(triangle => triangle.IsEmpty);
            if (mergedCount <= net.Points.Count / MaxPointsPerMerge) return;
        }
    }

    // Merges points in a single round. The triangles around a point change at most once per round. Returns the number of merged points.
    int MergePoints()
    {
        trianglesAround.Update(net.Triangles);
        Array.Clear(hasChanged);
        int mergedCount = 0;
        for (int point = 0; point < net.Points.Count; point++)
        {
            if (isSettled[point] || hasChanged[point] || trianglesAround[point].IsEmpty) continue;
            candidates.Update(point);
            if (FindTarget(point) is { } target)
            {
                Merge(point, target);
                mergedCount++;
            }
            else isSettled[point] = !HasAnyCandidateChanged();
        }
        return mergedCount;
    }

    // Returns the nearest candidate with which a point can be merged, or null if there is none.
    int? FindTarget(int point)
    {
        foreach (int candidate in candidates.Points)
        {
            // The fastest test comes first.
            if (!hasChanged[candidate] && check.KeepsShape(point, candidate) && candidates.CountCommonNeighbours(candidate) == 2
                && check.StaysNearSurface(point, candidate)) return candidate;
        }
        return null;
    }

    // Merges a point into one of its neighbours. The triangles that contain both points are removed.
    void Merge(int point, int target)
    {
        foreach (int i in trianglesAround[point])
        {
            var triangle = net.Triangles[i];
            MarkChanged(triangle.A);
            MarkChanged(triangle.B);
            MarkChanged(triangle.C);
            net.Triangles[i] = triangle.Has(target) ? default : triangle.ReplacePoint(point, target);
        }
    }

    void MarkChanged(int point)
    {
        hasChanged[point] = true;
        isSettled[point] = false;
    }

    bool HasAnyCandidateChanged()
    {
        foreach (int candidate in candidates.Points)
            if (hasChanged[candidate]) return true;
        return false;
    }
}
