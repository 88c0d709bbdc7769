namespace Mobbi.TrainSetGo.Authoring;

/// <summary>Draws a line straight from node to node.</summary>
public class BezierNodesToLineRenderer : Component
{
    public Transform[] bezierNodes = [];

    public void UpdateLineRenderer()
    {
        var lineRenderer = this.The<LineRenderer>();
        lineRenderer.Count = bezierNodes.Length;
        for (int i = 0; i < bezierNodes.Length; i++) lineRenderer[i] = bezierNodes[i].Position;
    }

    protected override void OnStarted() => UpdateLineRenderer();
}
