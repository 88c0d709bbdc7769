using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Simplifies a <see cref="SurfaceNet"/> by merging neighbouring points, within given limits.</summary>
sealed class SurfaceNetSimplifier(SurfaceNet net, SimplificationLimits limits)
{
    readonly TriangleFans trianglesAround = new(net.Points.Count);

    // Whether the triangles around each point have changed in this round. Changed points are not merged until the next round.
    readonly bool[] hasChanged = new bool[net.Points.Count];

    // Points that cannot be merged until their surroundings change.
    readonly bool[] isSettled = new bool[net.Points.Count];

    // Neighbours of the current point, sorted by distance. The candidates are the neighbours with which it can be merged without moving a
    // border between paints.
    readonly List<int> neighbours = [];
    readonly List<float> squaredDistances = [];
    readonly List<int> borderNeighbours = [];
    readonly List<int> candidates = [];

    public void Run()
    {
        const int MaxRounds = 12;

        // The rounds end as soon as one of them merges fewer than one point in so many.
        const int MaxPointsPerMerge = 200;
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
            CollectNeighbours(point);
            CollectCandidates(point);
            if (FindTarget(point) is { } target)
            {
                Merge(point, target);
                mergedCount++;
            }
            else isSettled[point] = !HasAnyCandidateChanged();
        }
        return mergedCount;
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

    void CollectNeighbours(int point)
    {
        neighbours.Clear();
        squaredDistances.Clear();
        borderNeighbours.Clear();
        foreach (int i in trianglesAround[point])
        {
            var (a, b, c, paintIndex) = net.Triangles[i];
            AddNeighbour(a, paintIndex);
            AddNeighbour(b, paintIndex);
            AddNeighbour(c, paintIndex);
        }
        CollectionsMarshal.AsSpan(squaredDistances).Sort(CollectionsMarshal.AsSpan(neighbours));

        void AddNeighbour(int neighbour, int paintIndex)
        {
            if (neighbour == point || neighbours.Contains(neighbour)) return;
            neighbours.Add(neighbour);
            squaredDistances.Add(Vector3.DistanceSquared(net.Points[neighbour], net.Points[point]));
            // The side between the two points is a border if its triangles have different paints.
            foreach (int i in trianglesAround[point])
                if (net.Triangles[i].PaintIndex != paintIndex && net.Triangles[i].Has(neighbour)) borderNeighbours.Add(neighbour);
        }
    }

    // Collects the neighbours with which a point can be merged. A point on the border between two paints can only move along the border,
    // and only if the border is straight. A point where more than two paints meet or a border ends cannot move.
    void CollectCandidates(int point)
    {
        candidates.Clear();
        if (borderNeighbours.Count == 0) candidates.AddRange(neighbours);
        if (borderNeighbours.Count != 2 || !IsBorderStraight(point)) return;
        foreach (int neighbour in neighbours)
            if (borderNeighbours.Contains(neighbour)) candidates.Add(neighbour);
    }

    // Whether a point lies almost on the line between its two neighbours on a border.
    bool IsBorderStraight(int point)
    {
        const float BorderTolerance = 1.5f;
        Vector3 from = net.Points[borderNeighbours[0]];
        Vector3 to = net.Points[borderNeighbours[1]];
        float t = Math.Clamp(Vector3.Dot(net.Points[point] - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector3.Distance(net.Points[point], Vector3.Lerp(from, to, t)) <= limits.MaxDeviation * BorderTolerance;
    }

    // Returns the nearest candidate with which a point can be merged without a visible change of the shape, or null if there is none.
    int? FindTarget(int point)
    {
        foreach (int candidate in candidates)
        {
            // The fastest test comes first.
            if (!hasChanged[candidate] && KeepsShape(point, candidate) && CountCommonNeighbours(candidate) == 2
                && StaysNearSurface(point, candidate)) return candidate;
        }
        return null;
    }

    bool HasAnyCandidateChanged()
    {
        foreach (int candidate in candidates)
            if (hasChanged[candidate]) return true;
        return false;
    }

    // Returns the number of common neighbours of the current point and another point.
    int CountCommonNeighbours(int other)
    {
        int count = 0;
        foreach (int neighbour in neighbours)
            if (neighbour != other && AreNeighbours(neighbour, other)) count++;
        return count;
    }

    bool AreNeighbours(int point, int other)
    {
        foreach (int i in trianglesAround[other])
            if (net.Triangles[i].Has(point)) return true;
        return false;
    }

    // Whether the triangles around a point would still be well shaped and face outwards if the point were merged into another point.
    bool KeepsShape(int point, int target)
    {
        foreach (int i in trianglesAround[point])
            if (!net.Triangles[i].Has(target) && !IsWellShaped(net.Triangles[i].ReplacePoint(point, target))) return false;
        return true;
    }

    bool IsWellShaped(SurfaceNet.Triangle triangle)
    {
        const float LongSideSquared = .012f;
        Vector3 a = net.Points[triangle.A];
        Vector3 b = net.Points[triangle.B];
        Vector3 c = net.Points[triangle.C];
        Vector3 normalA = net.Normals[triangle.A];
        Vector3 normalB = net.Normals[triangle.B];
        Vector3 normalC = net.Normals[triangle.C];
        Vector3 crossProduct = Vector3.Cross(b - a, c - a);
        float doubleArea = crossProduct.Length();
        float longestSquared = MathF.Max((a - b).LengthSquared(), MathF.Max((b - c).LengthSquared(), (c - a).LengthSquared()));
        if (doubleArea < longestSquared * limits.MinAreaRatio) return false;
        // The cross product points into the shape, because triangles are wound for a view along the z axis.
        if (Vector3.Dot(crossProduct, normalA + normalB + normalC) > -limits.MinFacing * doubleArea) return false;
        // A long triangle across a strong curvature would smear the shading.
        float bendCosine = MathF.Min(Vector3.Dot(normalA, normalB),
            MathF.Min(Vector3.Dot(normalB, normalC), Vector3.Dot(normalC, normalA)));
        return bendCosine >= limits.MinBendCosine || longestSquared <= LongSideSquared;
    }

    // Whether the triangles around a point would stay close to the surface of the shape if the point were merged into another point.
    bool StaysNearSurface(int point, int target)
    {
        foreach (int i in trianglesAround[point])
        {
            if (net.Triangles[i].Has(target)) continue;
            var triangle = net.Triangles[i].ReplacePoint(point, target);
            Vector3 centre = (net.Points[triangle.A] + net.Points[triangle.B] + net.Points[triangle.C]) / 3;
            Vector3 newSideCentre = (net.Points[target] + net.Points[triangle.PointAfter(target)]) / 2;
            if (!IsNearSurface(centre) || !IsNearSurface(newSideCentre)) return false;
        }
        return true;
    }

    bool IsNearSurface(Vector3 position) => MathF.Abs(net.Shape(position)) <= limits.MaxDeviation;
}
