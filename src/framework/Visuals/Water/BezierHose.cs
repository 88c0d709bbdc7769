namespace Mobbi;

/// <summary>A hose from where it is fixed to the nozzle that somebody carries. Its middle sags, and follows a little late.</summary>
public class BezierHose : Component
{
    /// <summary>Units in a frame by which nothing is carried.</summary>
    const float TeleportDistance = 1;

    public Transform hoseAnchor = null!;

    /// <summary>Points of the line from the anchor to the middle, and on to the end.</summary>
    public int bezierQuality = 15;

    public float width = .12f;

    /// <summary>How large its bends are: below 1 for one that is only a few units long.</summary>
    public float bend = 1;

    /// <summary>How far it swings out, and the seconds that it takes to follow.</summary>
    public float hoseElasticity = .5f;

    readonly BezierPoint[] bezierPoints = [new(), new(), new()];
    Vector3[]? hoseLinePoints;
    LineRenderer lineRenderer = null!;
    Vector3 hoseVelocity;

    /// <summary>Lays it straight.</summary>
    public virtual void Initialize()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        bezierPoints[0].Position = from;
        bezierPoints[1].Position = (from + to) / 2;
        bezierPoints[2].Position = to;
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
    }

    public void UpdateLineRenderer()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        Vector3 grip = Transform.Forward * bend;
        BezierPoint start = bezierPoints[0];
        BezierPoint belly = bezierPoints[1];
        BezierPoint end = bezierPoints[2];
        // Whatever it belongs to has been put elsewhere as a whole, and it would be seen all the way there.
        Vector3 startStep = from - start.Position;
        Vector3 endStep = to - end.Position;
        if (MathF.Min(startStep.Length(), endStep.Length()) > TeleportDistance) belly.Position += (startStep + endStep) / 2;
        start.Position = from;
        start.RightTangent = from + hoseAnchor.Forward * (5 * hoseElasticity * bend);

        var rest = (from + to - grip) / 2 + new Vector3(0, 2 * hoseElasticity * bend, 0);
        var along = (to - grip - from - Vector3.UnitZ * bend) * (.5f * hoseElasticity * bend);
        belly.Position = Smooth.Damp(belly.Position, rest, ref hoseVelocity, hoseElasticity);
        belly.LeftTangent = belly.Position - along;
        belly.RightTangent = belly.Position + along;

        end.Position = to;
        end.LeftTangent = to - grip;
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
        lineRenderer.SetPoints(hoseLinePoints);
    }

    protected override void OnCreated()
    {
        lineRenderer = this.Require<LineRenderer>();
        lineRenderer.Count = bezierQuality * (bezierPoints.Length - 1) + 1;
        lineRenderer.Width = width;
        lineRenderer.AttachEnds(hoseAnchor, Transform);
        Initialize();
    }

    protected override void OnLateUpdate() => UpdateLineRenderer();
}
