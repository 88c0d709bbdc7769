namespace Toybox;

/// <summary>
/// Adjusts the points of a <see cref="SurfaceNet"/>, so that they are evenly spaced and the mesh keeps the volume of the shape.
/// </summary>
static class SurfaceRelaxation
{
    const int Rounds = 3;

    // Fraction of the lost volume that is restored.
    const float VolumeStrength = .6f;

    /// <summary>
    /// Evens out the distances between points by Laplacian smoothing: repeatedly moves each point towards the average of its neighbours,
    /// and then back onto the surface.
    /// </summary>
    public static void Relax(SurfaceNet net, List<DistanceGrid.Quad> quads)
    {
        var points = net.Points;
        var averages = new Vector3[points.Count];
        for (int round = 0; round < Rounds; round++)
        {
            AverageNeighbours(points, quads, averages);
            for (int i = 0; i < points.Count; i++)
                points[i] = net.MoveTowardsSurface(Vector3.Lerp(points[i], averages[i], .5f), out _);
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

    /// <summary>
    /// Returns the points, moved outwards so that the flat triangles enclose about the same volume as the shape. Otherwise, simplified
    /// models would look thinner.
    /// </summary>
    public static Vector3[] CompensateVolume(SurfaceNet net)
    {
        var points = net.Points;
        var depthSums = new float[points.Count];
        var counts = new int[points.Count];
        foreach (var (a, b, c, _) in net.Triangles)
        {
            // Distance between the centre of the triangle and the surface above it.
            float depth = -net.Shape((points[a] + points[b] + points[c]) / 3);
            foreach (int point in (ReadOnlySpan<int>)[a, b, c])
            {
                depthSums[point] += depth;
                counts[point]++;
            }
        }
        var positions = points.ToArray();
        for (int i = 0; i < positions.Length; i++)
            if (counts[i] > 0) positions[i] += net.Normals[i] * MathF.Max(depthSums[i] / counts[i], 0) * VolumeStrength;
        return positions;
    }
}
