using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Finds the neighbours into which a point of a <see cref="SurfaceNet"/> can be merged without moving a border between two paints.
/// </summary>
sealed class MergeCandidates(SurfaceNet net, TriangleFans trianglesAround, SimplificationLimits limits)
{
    // Maximum distance of a point from a straight border, as a multiple of SimplificationLimits.MaxDeviation.
    const float BorderTolerance = 1.5f;

    // All neighbours of the current point, sorted by distance.
    readonly List<int> neighbours = [];
    readonly List<float> squaredDistances = [];
    readonly List<int> borderNeighbours = [];

    /// <summary>Neighbours into which the current point can be merged, nearest first.</summary>
    public List<int> Points { get; } = [];

    /// <summary>Selects the current point, and finds its candidates for merging.</summary>
    public void Update(int point)
    {
        CollectNeighbours(point);
        Points.Clear();
        bool isInsidePaint = borderNeighbours.Count == 0;
        bool isOnBorder = borderNeighbours.Count == 2;
        // A point on a border can only move along it, and only if the border is straight. A point where more than two paints meet or a
        // border ends cannot move.
        if (isInsidePaint) Points.AddRange(neighbours);
        else if (isOnBorder && IsBorderStraight(point)) AddBorderNeighbours();
    }

    /// <summary>Returns the number of neighbours that the current point shares with another point.</summary>
    public int CountCommonNeighbours(int other)
    {
        int count = 0;
        foreach (int neighbour in neighbours)
            if (neighbour != other && AreNeighbours(neighbour, other)) count++;
        return count;
    }

    void AddBorderNeighbours()
    {
        foreach (int neighbour in neighbours)
            if (borderNeighbours.Contains(neighbour)) Points.Add(neighbour);
    }

    void CollectNeighbours(int point)
    {
        neighbours.Clear();
        squaredDistances.Clear();
        borderNeighbours.Clear();
        foreach (int i in trianglesAround[point])
        {
            var (a, b, c, paintIndex) = net.Triangles[i];
            AddNeighbour(point, a, paintIndex);
            AddNeighbour(point, b, paintIndex);
            AddNeighbour(point, c, paintIndex);
        }
        CollectionsMarshal.AsSpan(squaredDistances).Sort(CollectionsMarshal.AsSpan(neighbours));
    }

    void AddNeighbour(int point, int neighbour, int paintIndex)
    {
        if (neighbour == point || neighbours.Contains(neighbour)) return;
        neighbours.Add(neighbour);
        squaredDistances.Add(Vector3.DistanceSquared(net.Points[neighbour], net.Points[point]));
        // The side between the two points is a border if its triangles have different paints.
        foreach (int i in trianglesAround[point])
            if (net.Triangles[i].PaintIndex != paintIndex && net.Triangles[i].Has(neighbour)) borderNeighbours.Add(neighbour);
    }

    // Whether a point lies almost on the line between its two neighbours on a border.
    bool IsBorderStraight(int point)
    {
        Vector3 from = net.Points[borderNeighbours[0]];
        Vector3 to = net.Points[borderNeighbours[1]];
        float t = Math.Clamp(Vector3.Dot(net.Points[point] - from, to - from) / (to - from).LengthSquared(), 0, 1);
        return Vector3.Distance(net.Points[point], Vector3.Lerp(from, to, t)) <= limits.MaxDeviation * BorderTolerance;
    }

    bool AreNeighbours(int point, int other)
    {
        foreach (int i in trianglesAround[other])
            if (net.Triangles[i].Has(point)) return true;
        return false;
    }
}
