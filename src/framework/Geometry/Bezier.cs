namespace Mobbi;

public static class Bezier
{
    /// <summary>Draws a soft line through points. Each is one of the vertices.</summary>
    /// <param name="quality">Vertices from one point to the next.</param>
    /// <param name="refLinePoints">Replaced only if it has not the right length, so that a line can be drawn anew in each frame.</param>
    public static void GenerateLinePoints(BezierPoint[] bezierPoints, int quality,
        [System.Diagnostics.CodeAnalysis.NotNull] ref Vector3[]? refLinePoints)
    {
        int segments = bezierPoints.Length - 1;
        if (refLinePoints?.Length != quality * segments + 1) refLinePoints = new Vector3[quality * segments + 1];
        for (int i = 0; i < segments; i++)
            for (int j = 0; j < quality; j++)
                refLinePoints[quality * i + j] = Interpolate(bezierPoints[i], bezierPoints[i + 1], j / (float)quality);
        refLinePoints[^1] = bezierPoints[^1].Position;
    }

    static Vector3 Interpolate(BezierPoint from, BezierPoint to, float t)
    {
        if (t == 0) return from.Position;
        var centre = Vector3.Lerp(from.RightTangent, to.LeftTangent, t);
        return Vector3.Lerp(Vector3.Lerp(Vector3.Lerp(from.Position, from.RightTangent, t), centre, t),
            Vector3.Lerp(centre, Vector3.Lerp(to.LeftTangent, to.Position, t), t), t);
    }
}
