namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Spline of cubic Bézier curves through a sequence of nodes, with arc-length look-ups.</summary>
public class BezierSpline
{
    static readonly RgbaColour green = new(0, 1, 0);
    static readonly RgbaColour yellow = new(1, .92156863f, .015686275f);

    public Bezier[] bezierSegments = [];

    /// <summary>
    /// Sampled positions along the whole spline, from start to end. Shared end points of neighbouring curves appear only once.
    /// </summary>
    public Vector3[] Points { get; private set; } = [];

    public float Length { get; private set; }

    public BezierSpline() { }

    public BezierSpline(BezierNode[] nodes, int quality) => SetNodes(nodes, quality);

    public BezierNode[] Nodes { get; private set; } = [];

    /// <summary>Sets the nodes of the spline and resamples it.</summary>
    /// <param name="segmentsPerCurve">Number of segments to sample each curve into.</param>
    public void SetNodes(BezierNode[] nodes, int segmentsPerCurve)
    {
        Nodes = nodes;
        bezierSegments = [.. nodes.Skip(1).Select(static _ => new Bezier())];
        Points = bezierSegments.Length == 0 ? [] : new Vector3[bezierSegments.Length * segmentsPerCurve + 1];
        BuildPath(segmentsPerCurve);
    }

    void BuildPath(int segmentsPerCurve)
    {
        Length = 0;
        for (int i = 0; i < bezierSegments.Length; i++)
        {
            var curve = bezierSegments[i];
            var start = Nodes[i];
            var end = Nodes[i + 1];
            curve.SetPoints(segmentsPerCurve, optimizeTangents: true,
                start.NodePosition, start.TangentRight, end.TangentLeft, end.NodePosition);
            Length += curve.Length;
            // The first sample overwrites the last one of the previous curve, which has the same position.
            curve.Points.CopyTo(Points, i * segmentsPerCurve);
        }
    }

    /// <summary>Resamples the spline after its nodes have moved. Reuses the <see cref="Points"/> array.</summary>
    public void Refresh()
    {
        if (bezierSegments is [var first, ..]) BuildPath(first.Points.Length - 1);
    }

    public Vector3 GetPoint(float distance) => GetRay(distance).Origin;

    /// <summary>
    /// Returns the position and tangent at the given distance from the start of the spline. Returns a zero ray if the spline has fewer than
    /// two nodes.
    /// </summary>
    public Ray GetRay(float distance)
    {
        for (int i = 0; i < bezierSegments.Length - 1; i++)
        {
            var segment = bezierSegments[i];
            if (distance < segment.Length) return segment.GetRay(distance);
            distance -= segment.Length;
        }
        return bezierSegments is [.., var last] ? last.GetRay(distance) : default;
    }

    public void Debug()
    {
        for (int i = 0; i < bezierSegments.Length; i++)
        {
            var colour = RgbaColour.Lerp(green, yellow, i / MathF.Max(bezierSegments.Length - 1, 1));
            bezierSegments[i].Debug(colour, colour, 10);
        }
    }
}
