namespace Mobbi.TrainSetGo.Authoring;

/// <summary>One cubic curve, sampled so that it can be asked by distance. Beyond its ends it goes straight on.</summary>
public class Bezier
{
    // Of the chord: so long are the handles of a straight piece.
    const float EvenHandle = .4f;

    /// <summary>Start, its handle, the handle of the end, and the end.⧉4</summary>
    public Vector3 p0;
    public Vector3 p1;
    public Vector3 p2;
    public Vector3 p3;

    /// <summary>The sharpest bend between two samples.</summary>
    public float gFactor;

    public Vector3[] Points = [];

    float[] distances = [0];
    float[] gFactors = [0];
    Ray[] rays = [];

    public Bezier() { }

    /// <param name="quality">Into how many pieces it is sampled.</param>
    public Bezier(int quality, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) => SetPoints(quality, true, p0, p1, p2, p3);

    public float Length => distances[^1];

    /// <param name="optimizeTangents">The straighter it is, the more its handles are brought to an even length.</param>
    public void SetPoints(int quality, bool optimizeTangents, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        if (optimizeTangents)
        {
            Vector3 start = (p1 - p0).Normalized();
            Vector3 end = (p3 - p2).Normalized();
            Vector3 chord = p3 - p0;
            float straight = MathF.Abs(Vector3.Dot(start, end)) - Vector3.Cross(start, chord.Normalized()).LengthSquared();
            p1 = Blend.Lerp(p1, p0 + EvenHandle * chord.Length() * start, straight);
            p2 = Blend.Lerp(p2, p3 - EvenHandle * chord.Length() * end, straight);
        }
        this.p0 = p0;
        this.p1 = p1;
        this.p2 = p2;
        this.p3 = p3;
        BreakIntoSegments(quality);
    }

    public void BreakIntoSegments(int quality)
    {
        rays = [new(p0, (p1 - p0).Normalized()), .. Enumerable.Range(1, quality).Select(i => EvaluateRay((float)i / quality))];
        Points = Array.ConvertAll(rays, static ray => ray.Origin);
        distances = new float[quality + 1];
        gFactors = new float[quality + 1];
        for (int i = 1; i <= quality; i++)
        {
            distances[i] = distances[i - 1] + Vector3.Distance(Points[i - 1], Points[i]);
            gFactors[i] = Vector3.DistanceSquared(rays[i - 1].Direction, rays[i].Direction);
        }
        gFactor = gFactors.Max();
    }

    public Vector3 Evaluate(float t) => EvaluateRay(t).Origin;

    public Ray EvaluateRay(float t) => Construct(p0, p1, p2, p3, t);

    public Vector3 GetPoint(float distance) => GetRay(distance).Origin;

    /// <summary>Follows the way of the sample before, and turns softly to that of the next.</summary>
    public Ray GetRay(float distance)
    {
        int sample = 0;
        int last = rays.Length - 1;
        while (sample < last && distances[sample + 1] <= distance) sample++;
        var direction = rays[sample].Direction;
        float beyond = distance - distances[sample];
        if (beyond > 0 && sample < last)
            direction = Blend.Slerp(direction, rays[sample + 1].Direction,
                beyond / (distances[sample + 1] - distances[sample])).Normalized();
        return new(rays[sample].PointAt(beyond), direction);
    }

    /// <summary>How sharply it bends there.</summary>
    public float GetGFactor(float distance)
    {
        for (int i = 0; i < distances.Length; i++)
            if (distance < distances[i]) return gFactors[i];
        return 0;
    }

    /// <summary>Halfway between the chord and the way over the handles.</summary>
    public float GetApproximateLength() =>
        (Vector3.Distance(p0, p3) + Vector3.Distance(p0, p1) + Vector3.Distance(p1, p2) + Vector3.Distance(p2, p3)) / 2;

    public void Debug(Tint startColor, Tint endColor, int quality) => DrawGizmos(quality, true, p0, p1, p2, p3, startColor, endColor);

    /// <param name="drawTangents">Makes no difference: the handles are always drawn.</param>
    public static void DrawGizmos(int quality, bool drawTangents, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, Tint startColor,
        Tint endColor)
    {
        DebugLines.Draw(p0, p1, startColor);
        var from = p0;
        for (int i = 1; i < quality; i++)
        {
            float t = i / (quality - 1f);
            var to = Construct(p0, p1, p2, p3, t).Origin;
            DebugLines.Draw(from, to, Tint.Lerp(startColor, endColor, t));
            from = to;
        }
        DebugLines.Draw(p2, p3, endColor);
    }

    static Ray Construct(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        Vector3 a = Vector3.Lerp(p0, p1, t);
        Vector3 b = Vector3.Lerp(p1, p2, t);
        Vector3 c = Vector3.Lerp(p2, p3, t);
        Vector3 d = Vector3.Lerp(a, b, t);
        Vector3 e = Vector3.Lerp(b, c, t);
        return new(Vector3.Lerp(d, e, t), (e - d).Normalized());
    }
}
