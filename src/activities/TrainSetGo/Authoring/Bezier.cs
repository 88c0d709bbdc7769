namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Cubic Bézier curve with arc-length look-ups. Continues in a straight line beyond both ends.</summary>
public class Bezier
{
    // Length of the handles of a straight curve, as a fraction of the distance between its ends.
    const float StraightHandleLength = .4f;

    /// <summary>Start point of the curve.</summary>
    public Vector3 p0;

    /// <summary>Control point (handle) at the start of the curve.</summary>
    public Vector3 p1;

    /// <summary>Control point (handle) at the end of the curve.</summary>
    public Vector3 p2;

    /// <summary>End point of the curve.</summary>
    public Vector3 p3;

    /// <summary>Sharpest bend of the curve: the largest squared distance between the unit tangents of two neighbouring samples.</summary>
    public float gFactor;

    /// <summary>Sampled positions along the curve, from start to end.</summary>
    public Vector3[] Points = [];

    float[] distances = [0];
    float[] gFactors = [0];
    Ray[] rays = [];

    public Bezier() { }

    /// <summary>Creates a curve from its control points, evens out its handle lengths and samples it.</summary>
    /// <param name="quality">Number of segments to sample the curve into.</param>
    public Bezier(int quality, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        SetPoints(quality, optimizeTangents: true, p0, p1, p2, p3);

    public float Length => distances[^1];

    /// <summary>Sets the control points and resamples the curve.</summary>
    /// <param name="segmentCount">Number of segments to sample the curve into.</param>
    /// <param name="optimizeTangents">Whether to even out the handle lengths. The straighter the curve, the stronger the
    /// adjustment.</param>
    public void SetPoints(int segmentCount, bool optimizeTangents, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        if (optimizeTangents) EvenOutHandles(p0, ref p1, ref p2, p3);
        this.p0 = p0;
        this.p1 = p1;
        this.p2 = p2;
        this.p3 = p3;
        BreakIntoSegments(segmentCount);
    }

    // Moves both handles towards the length that a straight curve would have. The straighter the curve, the farther they move.
    static void EvenOutHandles(Vector3 p0, ref Vector3 p1, ref Vector3 p2, Vector3 p3)
    {
        Vector3 startDirection = (p1 - p0).Normalized();
        Vector3 endDirection = (p3 - p2).Normalized();
        Vector3 chord = p3 - p0;
        float alignmentOfEnds = MathF.Abs(Vector3.Dot(startDirection, endDirection));
        float deviationFromChord = Vector3.Cross(startDirection, chord.Normalized()).LengthSquared();
        float straightness = alignmentOfEnds - deviationFromChord;
        p1 = Blend.Lerp(p1, p0 + StraightHandleLength * chord.Length() * startDirection, straightness);
        p2 = Blend.Lerp(p2, p3 - StraightHandleLength * chord.Length() * endDirection, straightness);
    }

    /// <summary>Resamples the curve into the given number of segments.</summary>
    public void BreakIntoSegments(int segmentCount)
    {
        rays = [new(p0, (p1 - p0).Normalized()), .. Enumerable.Range(1, segmentCount).Select(i => EvaluateRay((float)i / segmentCount))];
        Points = Array.ConvertAll(rays, static ray => ray.Origin);
        distances = new float[segmentCount + 1];
        gFactors = new float[segmentCount + 1];
        for (int i = 1; i <= segmentCount; i++)
        {
            distances[i] = distances[i - 1] + Vector3.Distance(Points[i - 1], Points[i]);
            gFactors[i] = Vector3.DistanceSquared(rays[i - 1].Direction, rays[i].Direction);
        }
        gFactor = gFactors.Max();
    }

    public Vector3 Evaluate(float t) => EvaluateRay(t).Origin;

    public Ray EvaluateRay(float t) => Interpolate(p0, p1, p2, p3, t);

    // Evaluates the position and direction of a Bézier curve at t with De Casteljau's algorithm.
    static Ray Interpolate(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        Vector3 a = Vector3.Lerp(p0, p1, t);
        Vector3 b = Vector3.Lerp(p1, p2, t);
        Vector3 c = Vector3.Lerp(p2, p3, t);
        Vector3 d = Vector3.Lerp(a, b, t);
        Vector3 e = Vector3.Lerp(b, c, t);
        return new(Vector3.Lerp(d, e, t), (e - d).Normalized());
    }

    public Vector3 GetPoint(float distance) => GetRay(distance).Origin;

    /// <summary>Returns the position and tangent at the given distance from the start of the curve.</summary>
    public Ray GetRay(float distance)
    {
        int segment = 0;
        int lastRay = rays.Length - 1;
        while (segment < lastRay && distances[segment + 1] <= distance) segment++;
        var direction = rays[segment].Direction;
        float offset = distance - distances[segment];
        bool isWithinSegment = offset > 0 && segment < lastRay;
        if (isWithinSegment)
        {
            float t = offset / (distances[segment + 1] - distances[segment]);
            direction = Blend.Slerp(direction, rays[segment + 1].Direction, t).Normalized();
        }
        return new(rays[segment].PointAt(offset), direction);
    }

    /// <summary>
    /// Returns how sharply the curve bends at the given distance from its start: the squared distance between the unit tangents of two
    /// neighbouring samples. Returns 0 beyond the end.
    /// </summary>
    public float GetGFactor(float distance)
    {
        for (int i = 0; i < distances.Length; i++)
            if (distance < distances[i]) return gFactors[i];
        return 0;
    }

    /// <summary>Returns a quick estimate of the curve's length, without sampling: the mean of its chord and its control polygon.</summary>
    public float GetApproximateLength() =>
        (Vector3.Distance(p0, p3) + Vector3.Distance(p0, p1) + Vector3.Distance(p1, p2) + Vector3.Distance(p2, p3)) / 2;

    public void Debug(RgbaColour startColor, RgbaColour endColor, int pointCount) =>
        DrawGizmos(pointCount, drawTangents: true, p0, p1, p2, p3, startColor, endColor);

    /// <summary>Draws a Bézier curve and its handles as debug lines.</summary>
    /// <param name="pointCount">Number of points on the drawn curve.</param>
    /// <param name="drawTangents">Ignored. The handles are always drawn.</param>
    public static void DrawGizmos(int pointCount, bool drawTangents, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, RgbaColour startColor,
        RgbaColour endColor)
    {
        DebugLines.Draw(p0, p1, startColor);
        var previous = p0;
        for (int i = 1; i < pointCount; i++)
        {
            float t = i / (pointCount - 1f);
            var position = Interpolate(p0, p1, p2, p3, t).Origin;
            DebugLines.Draw(previous, position, RgbaColour.Lerp(startColor, endColor, t));
            previous = position;
        }
        DebugLines.Draw(p2, p3, endColor);
    }
}
