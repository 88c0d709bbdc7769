namespace Toybox;

/// <summary>Relaxes the points of a <see cref="SurfaceNet"/>, so that they are evenly spaced.</summary>
static class SurfaceRelaxation
{
    const int Rounds = 3;

    // Fraction of the distance to the average of its neighbours by which a point moves in each round.
    const float Strength = .5f;

    /// <summary>
    /// Applies Laplacian smoothing: repeatedly moves each point towards the average of its neighbours, and then back onto the surface.
    /// </summary>
    public static void Relax(SurfaceNet net, List<DistanceGrid.Quad> quads)
    {
        var points = net.Points;
        var averages = new Vector3[points.Count];
        for (int round = 0; round < Rounds; round++)
        {
            AverageNeighbours(points, quads, averages);
            for (int i = 0; i < points.Count; i++)
                points[i] = net.MoveTowardsSurface(Vector3.Lerp(points[i], averages[i], Strength), out _);
        }
        for (int i = 0; i < points.Count; i++) points[i] = net.ToSurface(points[i]);
    }

    // Calculates the average position of the neighbours of each point.
    static void AverageNeighbours(List<Vector3> points, List<DistanceGrid.Quad> quads, Vector3[] averages)
    {
        var counts = new int[averages.Length];
        Array.Clear(averages);
        foreach (var (a, b, c, d) in quads)
        {
            averages[a] += points[b] + points[d];
            averages[b] += points[a] + points[c];
            averages[c] += points[b] + points[d];
            averages[d] += points[a] + points[c];
            foreach (int point in (ReadOnlySpan<int>)[a, b, c, d]) counts[point] += 2;
        }
        for (int i = 0; i < averages.Length; i++) averages[i] /= counts[i];
    }
}
