namespace Toybox;

/// <summary>Lookup of the triangles around each point of a <see cref="SurfaceNet"/>.</summary>
sealed class TriangleFans(int pointCount)
{
    // Start index of each point's triangles in the array of all fans. They end where the triangles of the next point start.
    readonly int[] starts = new int[pointCount + 1];
    int[] fans = [];

    /// <summary>Indices of the triangles around a point, as of the last update.</summary>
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
        // Prefix sums: each value is now the end index of a point's fan. Filling the fans from the end turns it into the start index.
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
