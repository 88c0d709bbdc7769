namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Curves from node to node, asked by the distance along all of them.</summary>
public class BezierSpline
{
    static readonly Tint green = new(0, 1, 0);
    static readonly Tint yellow = new(1, .92156863f, .015686275f);

    public Bezier[] bezierSegments = [];

    /// <summary>The samples of all curves, each joint once.</summary>
    public Vector3[] Points = [];

    public float Length;

    BezierNode[] nodes = [];

    public BezierSpline() { }

    public BezierSpline(BezierNode[] nodes, int quality) => SetNodes(nodes, quality);

    public BezierNode[] Nodes => nodes;

    /// <param name="quality">Into how many pieces each curve is sampled.</param>
    public void SetNodes(BezierNode[] nodes, int quality)
    {
        this.nodes = nodes;
        bezierSegments = [.. nodes.Skip(1).Select(static _ => new Bezier())];
        Points = bezierSegments.Length == 0 ? [] : new Vector3[bezierSegments.Length * quality + 1];
        BuildPath(quality);
    }

    /// <summary>Follows nodes that were moved. <see cref="Points"/> stays the same array.</summary>
    public void Refresh()
    {
        if (bezierSegments is [var first, ..]) BuildPath(first.Points.Length - 1);
    }

    public Vector3 GetPoint(float distance) => SegmentAt(ref distance)?.GetPoint(distance) ?? default;

    public Ray GetRay(float distance) => SegmentAt(ref distance)?.GetRay(distance) ?? default;

    public void Debug()
    {
        for (int i = 0; i < bezierSegments.Length; i++)
        {
            var colour = Tint.Lerp(green, yellow, i / MathF.Max(bezierSegments.Length - 1, 1));
            bezierSegments[i].Debug(colour, colour, 10);
        }
    }

    void BuildPath(int quality)
    {
        Length = 0;
        for (int i = 0; i < bezierSegments.Length; i++)
        {
            var segment = bezierSegments[i];
            var from = nodes[i];
            var to = nodes[i + 1];
            segment.SetPoints(quality, true, from.NodePosition, from.TangentRight, to.TangentLeft, to.NodePosition);
            Length += segment.Length;
            // Its first sample takes the place of the last one before.
            segment.Points.CopyTo(Points, i * quality);
        }
    }

    /// <param name="distance">Along the spline; afterwards along the curve.</param>
    Bezier? SegmentAt(ref float distance)
    {
        for (int i = 0; i < bezierSegments.Length; i++)
        {
            if (distance < bezierSegments[i].Length || i == bezierSegments.Length - 1) return bezierSegments[i];
            distance -= bezierSegments[i].Length;
        }
        return null;
    }
}
