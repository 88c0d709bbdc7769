namespace Toybox;

/// <summary>Path through a list of points, as a smooth curve or as straight lines.</summary>
public sealed class Spline : ISharedOnCopy
{
    const int LinesPerSegment = 10;

    readonly Vector3[] line;
    readonly float[] distances;
    readonly int step;

    public Spline(IReadOnlyList<Vector3> points, bool isStraight = false)
    {
        if (points.Count == 0) throw new ArgumentException("A path needs a point.", nameof(points));
        step = isStraight ? 1 : LinesPerSegment;
        line = new Vector3[(points.Count - 1) * step + 1];
        distances = new float[line.Length];
        for (int i = 0; i < line.Length; i++)
        {
            int from = i / step;
            line[i] = i % step == 0 ? points[from] : Curve(points, from, i % step / (float)step);
            if (i > 0) distances[i] = distances[i - 1] + Vector3.Distance(line[i - 1], line[i]);
        }
    }

    public float Length => distances[^1];

    public int PointCount => (line.Length - 1) / step + 1;

    /// <summary>Returns the position at a fraction of the path length, from 0 to 1.</summary>
    public Vector3 Evaluate(float progress)
    {
        float distance = progress * Length;
        if (distance <= 0) return line[0];
        if (distance >= Length) return line[^1];
        int next = Array.BinarySearch(distances, distance);
        if (next >= 0) return line[next];
        next = ~next;
        float distanceInLine = distance - distances[next - 1];
        float lineLength = distances[next] - distances[next - 1];
        return Vector3.Lerp(line[next - 1], line[next], distanceInLine / lineLength);
    }

    /// <summary>Returns the fraction of the path length at which a point lies, from 0 to 1.</summary>
    /// <param name="point">Index of the point.</param>
    public float ProgressAt(int point) => Length == 0 ? 0 : distances[point * step] / Length;

    // Catmull-Rom spline. The tangent at each point is parallel to the line between its neighbours.
    static Vector3 Curve(IReadOnlyList<Vector3> points, int from, float t)
    {
        Vector3 a = points[Math.Max(from - 1, 0)];
        Vector3 b = points[from];
        Vector3 c = points[from + 1];
        Vector3 d = points[Math.Min(from + 2, points.Count - 1)];
        return .5f * (2 * b + t * (c - a) + t * t * (2 * a - 5 * b + 4 * c - d) + t * t * t * (3 * b - a - 3 * c + d));
    }
}
