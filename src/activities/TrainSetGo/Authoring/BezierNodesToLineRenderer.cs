namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Draws straight lines between the nodes of a spline.</summary>
public class BezierNodesToLineRenderer : Component
{
    /// <summary>Line renderer to draw with. Defaults to the one on the same object.</summary>
    public LineRenderer lineRenderer = null!;

    public Transform[] bezierNodes = [];

    protected override void OnCreated()
    {
        lineRenderer ??= this.Require<LineRenderer>();
        if (bezierNodes.Length > 0) UpdateLineRenderer();
    }

    public void UpdateLineRenderer()
    {
        lineRenderer.Count = bezierNodes.Length;
        for (int i = 0; i < bezierNodes.Length; i++) lineRenderer[i] = bezierNodes[i].Position;
    }
}
