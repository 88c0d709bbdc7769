namespace Toybox;

/// <summary>Index of the triangles around each point of a <see cref="SurfaceNet"/>.</summary>
sealed class TriangleFans(int pointCount)
{
    // Position of each point's first triangle in the list of all fans. Its last triangle comes before the first one of the next point.
    readonly int[] starts = new int[pointCount + 1];
    int[] fans = [];

    /// <summary>Returns the indices of the triangles around a point at the time of the last update.</summary>
    public ReadOnlySpan<int> this[int point] => fans.AsSpan(starts[point]..starts[point + 1]);

    public void Update(List<SurfaceNet.Triangle> triangles)
    {
        if (fans.Length < 3 * triangles.Count) fans = new int[3 * triangles.Count];
        Array.Clear(starts);
        foreach (var (a, b, c, _) in triangles)
        {
            starts[a]++;
            starts[b]++;
            starts[c]++;
        }
        // From here on, each start is the end of the fan. It moves to the beginning while the fan is filled from its end.
        for (int point = 1; point < starts.Length; point++) starts[point] += starts[point - 1];
        for (int i = triangles.Count - 1; i >= 0; i--)
        {
            var (a, b, c, _) = triangles[i];
            AddInFront(a, i);
            AddInFront(b, i);
            AddInFront(c, i);
        }
    }

    void AddInFront(int point, int triangle)
    {
        starts[point]--;
        fans[starts[point]] = triangle;
    }
}
