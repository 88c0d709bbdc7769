namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Draws a line straight from node to node.</summary>
public class BezierNodesToLineRenderer : Component
{
    /// <summary>The one beside it, if the scene names none.</summary>
    public LineRenderer lineRenderer = null!;

    public Transform[] bezierNodes = [];

    public void UpdateLineRenderer()
    {
        lineRenderer.Count = bezierNodes.Length;
        for (int i = 0; i < bezierNodes.Length; i++) lineRenderer[i] = bezierNodes[i].Position;
    }

    protected override void OnCreated()
    {
        lineRenderer ??= this.Require<LineRenderer>();
        if (bezierNodes.Length > 0) UpdateLineRenderer();
    }
}
