namespace Mobbi;

/// <summary>Samples cubic Bézier curves as polylines.</summary>
public static class Bezier
{
    /// <summary>Samples a Bézier curve that passes through all given points.</summary>
    /// <param name="quality">Number of vertices per segment.</param>
    /// <param name="linePoints">Receives the vertices of the polyline. An existing array is reused if it has the right length.</param>
    public static void GenerateLinePoints(BezierPoint[] bezierPoints, int quality,
        [System.Diagnostics.CodeAnalysis.NotNull] ref Vector3[]? linePoints)
    {
        int segments = bezierPoints.Length - 1;
        int pointCount = quality * segments + 1;
        if (linePoints?.Length != pointCount) linePoints = new Vector3[pointCount];
        for (int segment = 0; segment < segments; segment++)
            for (int step = 0; step < quality; step++)
            {
                float t = step / (float)quality;
                linePoints[quality * segment + step] = Interpolate(bezierPoints[segment], bezierPoints[segment + 1], t);
            }
        linePoints[^1] = bezierPoints[^1].Position;
    }

    // Evaluates a cubic Bézier curve with De Casteljau's algorithm.
    static Vector3 Interpolate(BezierPoint from, BezierPoint to, float t)
    {
        if (t == 0) return from.Position;
        var start = Vector3.Lerp(from.Position, from.RightTangent, t);
        var centre = Vector3.Lerp(from.RightTangent, to.LeftTangent, t);
        var end = Vector3.Lerp(to.LeftTangent, to.Position, t);
        return Vector3.Lerp(Vector3.Lerp(start, centre, t), Vector3.Lerp(centre, end, t), t);
    }
}
