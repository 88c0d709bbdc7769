namespace Toybox;

/// <summary>
/// Simplifies a mesh by edge collapses, starting with the smallest quadric error. Points only move onto neighbouring points, so that no
/// gaps appear and the borders between colours are preserved.
/// </summary>
sealed class EdgeCollapser
{
    /// <summary>
    /// Queued edge collapse, which moves the first point onto the second. It is outdated if the version of the points has changed since
    /// then.
    /// </summary>
    readonly record struct EdgeCollapse(int From, int To, int Version);

    // On flat surfaces, where collapses cause no error, the shortest edges are collapsed first.
    const float LengthWeight = 1e-5f;

    // The queue is reused, since it grows to megabytes: allocating such large objects would cause full garbage collections.
    [ThreadStatic]
    static PriorityQueue<EdgeCollapse, float>? threadQueue;

    readonly CollapsibleMesh mesh;
    readonly CollapseCheck check;
    readonly Quadric[] quadrics;
    readonly int[] pointVersions;
    readonly PriorityQueue<EdgeCollapse, float> queue = threadQueue ??= new();

    public EdgeCollapser(CollapsibleMesh mesh)
    {
        this.mesh = mesh;
        check = new(mesh);
        quadrics = MeshQuadrics.Create(mesh);
        pointVersions = new int[quadrics.Length];
    }

    /// <inheritdoc cref="MeshSimplifier.Simplified"/>
    public Mesh Run(int maxTriangles, float maxDeviation)
    {
        int remainingTriangles = mesh.TriangleCount;
        float maxError = maxDeviation * maxDeviation;
        queue.Clear();
        for (int point = 0; point < quadrics.Length; point++) QueueCollapses(point);
        while (remainingTriangles > maxTriangles && queue.TryDequeue(out var collapse, out float error) && error < maxError)
        {
            var (from, to, version) = collapse;
            bool isOutdated = GetVersion(from, to) != version;
            if (isOutdated || !check.CanCollapse(from, to)) continue;
            remainingTriangles -= mesh.Collapse(from, to);
            quadrics[to] += quadrics[from];
            pointVersions[from]++;
            pointVersions[to]++;
            QueueCollapses(to);
        }
        return mesh.ToMesh();
    }

    // Queues all edge collapses between a point and its neighbours, in both directions.
    void QueueCollapses(int point)
    {
        foreach (int i in mesh.TrianglesAround(point))
        {
            var (a, b, c) = mesh[i];
            QueueBothWays(point, a);
            QueueBothWays(point, b);
            QueueBothWays(point, c);
        }
    }

    void QueueBothWays(int point, int neighbour)
    {
        if (neighbour == point) return;
        QueueCollapse(point, neighbour);
        QueueCollapse(neighbour, point);
    }

    void QueueCollapse(int from, int to)
    {
        var quadric = quadrics[from] + quadrics[to];
        float squaredLength = Vector3.DistanceSquared(mesh.Positions[from], mesh.Positions[to]);
        queue.Enqueue(new(from, to, GetVersion(from, to)), quadric.Evaluate(mesh.Positions[to]) + squaredLength * LengthWeight);
    }

    // Returns a number that increases whenever one of two points changes.
    int GetVersion(int from, int to) => pointVersions[from] + pointVersions[to];
}
