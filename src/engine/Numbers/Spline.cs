namespace Toybox;

/// <summary>Path through a list of points: a smooth Catmull-Rom spline, or straight line segments.</summary>
public sealed class Spline : ISharedOnCopy
{
    const int CurveSubdivisions = 10;

    readonly Vector3[] vertices;
    readonly float[] distances;
    readonly int verticesPerSegment;

    public Spline(IReadOnlyList<Vector3> points, bool isStraight = false)
    {
        if (points.Count == 0) throw new ArgumentException("A path needs a point.", nameof(points));
        verticesPerSegment = isStraight ? 1 : CurveSubdivisions;
        vertices = new Vector3[(points.Count - 1) * verticesPerSegment + 1];
        distances = new float[vertices.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            int segment = i / verticesPerSegment;
            int indexInSegment = i % verticesPerSegment;
            vertices[i] = indexInSegment == 0
                ? points[segment] : Interpolate(points, segment, indexInSegment / (float)verticesPerSegment);
            if (i > 0) distances[i] = distances[i - 1] + Vector3.Distance(vertices[i - 1], vertices[i]);
        }
    }

    public float Length => distances[^1];

    public int PointCount => (vertices.Length - 1) / verticesPerSegment + 1;

    /// <summary>Returns the position at a normalised distance along the path, from 0 (start) to 1 (end).</summary>
    public Vector3 Evaluate(float progress)
    {
        float distance = progress * Length;
        if (distance <= 0) return vertices[0];
        if (distance >= Length) return vertices[^1];
        int next = Array.BinarySearch(distances, distance);
        if (next >= 0) return vertices[next];
        next = ~next;
        float distanceInLine = distance - distances[next - 1];
        float lineLength = distances[next] - distances[next - 1];
        return Vector3.Lerp(vertices[next - 1], vertices[next], distanceInLine / lineLength);
    }

    /// <summary>Returns the normalised distance of a point along the path, from 0 (start) to 1 (end).</summary>
    /// <param name="point">Index of the point.</param>
    public float ProgressAt(int point) => Length == 0 ? 0 : distances[point * verticesPerSegment] / Length;

    // Catmull-Rom spline. The tangent at each point is parallel to the line between its neighbours.
    static Vector3 Interpolate(IReadOnlyList<Vector3> points, int segment, float t)
    {
        Vector3 a = points[Math.Max(segment - 1, 0)];
        Vector3 b = points[segment];
        Vector3 c = points[segment + 1];
        Vector3 d = points[Math.Min(segment + 2, points.Count - 1)];
        return .5f * (2 * b + t * (c - a) + t * t * (2 * a - 5 * b + 4 * c - d) + t * t * t * (3 * b - a - 3 * c + d));
    }
}
