namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Curves from node to node, asked by the distance along all of them.</summary>
public class BezierSpline
{
    static readonly Tint green = new(0, 1, 0), yellow = new(1, .92156863f, .015686275f);

    public Bezier[] bezierSegments = [];

    int quality;

    public BezierSpline() { }

    public BezierSpline(BezierNode[] nodes, int quality) => SetNodes(nodes, quality);

    public BezierNode[] Nodes { get; private set; } = [];

    /// <summary>The samples of all curves, each joint once.</summary>
    public Vector3[] Points => [.. bezierSegments.SelectMany(static (segment, i) => i == 0 ? segment.Points : segment.Points[1..])];

    public float Length => bezierSegments.Sum(static segment => segment.Length);

    /// <param name="quality">Into how many pieces each curve is sampled.</param>
    public void SetNodes(BezierNode[] nodes, int quality)
    {
        Nodes = nodes;
        this.quality = quality;
        bezierSegments = [.. nodes.Zip(nodes.Skip(1), (from, to) =>
            new Bezier(quality, from.NodePosition, from.TangentRight, to.TangentLeft, to.NodePosition))];
    }

    /// <summary>Follows nodes that were moved.</summary>
    public void Refresh() => SetNodes(Nodes, quality);

    public Vector3 GetPoint(float distance) => GetRay(distance).From;

    public Ray GetRay(float distance)
    {
        foreach (var segment in bezierSegments)
        {
            if (distance < segment.Length || segment == bezierSegments[^1]) return segment.GetRay(distance);
            distance -= segment.Length;
        }
        return default;
    }

    public void Debug()
    {
        foreach (var (i, segment) in bezierSegments.Index())
            segment.DrawGizmos(10, Tint.Lerp(green, yellow, i / MathF.Max(bezierSegments.Length - 1, 1)));
    }
}
