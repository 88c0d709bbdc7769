namespace Mobbi;

/// <summary>
/// Flexible hose between an anchor and this object, such as a nozzle, drawn as a Bézier curve. Its middle lags behind the movement of the
/// ends.
/// </summary>
public class BezierHose : Component
{
    /// <summary>Movement of both ends per frame above which the hose counts as teleported, in units.</summary>
    const float TeleportDistance = 1;

    // Multiplier for the length of the tangent with which the hose leaves its anchor.
    const float AnchorStiffness = 5;

    public Transform hoseAnchor = null!;

    /// <summary>Number of curve segments in each half of the hose.</summary>
    public int bezierQuality = 15;

    /// <summary>Thickness of the hose, in units.</summary>
    public float width = .12f;

    /// <summary>Curvature multiplier. Use a value below 1 for a short hose.</summary>
    public float bend = 1;

    /// <summary>Curvature of the hose. Also the smoothing time with which its middle follows the ends, in seconds.</summary>
    public float hoseElasticity = .5f;

    /// <summary>Offset of the hose's middle, which leads the hose around an obstacle between its ends.</summary>
    public Vector3 detour;

    readonly BezierPoint[] bezierPoints = [new(), new(), new()];
    Vector3[]? hoseLinePoints;
    LineRenderer lineRenderer = null!;
    Vector3 hoseVelocity;

    BezierPoint Start => bezierPoints[0];

    BezierPoint Middle => bezierPoints[1];

    BezierPoint End => bezierPoints[2];

    Vector3 EndTangent => Transform.Forward * bend;

    protected override void OnCreated()
    {
        lineRenderer = this.Require<LineRenderer>();
        lineRenderer.Count = bezierQuality * (bezierPoints.Length - 1) + 1;
        lineRenderer.Width = width;
        lineRenderer.AttachEnds(hoseAnchor, Transform);
        Initialize();
    }

    /// <summary>Resets the hose to a straight line between its ends.</summary>
    public virtual void Initialize()
    {
        Start.Position = hoseAnchor.Position;
        End.Position = Transform.Position;
        Middle.Position = (Start.Position + End.Position) / 2;
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
    }

    protected override void OnLateUpdate() => UpdateLineRenderer();

    /// <summary>Recalculates the curve of the hose, and updates the line renderer.</summary>
    public void UpdateLineRenderer()
    {
        MoveEnds();
        MoveMiddle();
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
        lineRenderer.SetPoints(hoseLinePoints);
    }

    void MoveEnds()
    {
        var startMovement = hoseAnchor.Position - Start.Position;
        var endMovement = Transform.Position - End.Position;
        bool wereTeleported = MathF.Min(startMovement.Length(), endMovement.Length()) > TeleportDistance;
        // The player would otherwise see the middle move to its new position.
        if (wereTeleported) Middle.Position += (startMovement + endMovement) / 2;

        Start.Position = hoseAnchor.Position;
        Start.RightTangent = Start.Position + hoseAnchor.Forward * (AnchorStiffness * hoseElasticity * bend);
        End.Position = Transform.Position;
        End.LeftTangent = End.Position - EndTangent;
    }

    // Moves the middle of the hose by one frame towards its rest position, which depends on both ends.
    void MoveMiddle()
    {
        var chord = End.Position - EndTangent - Start.Position;
        var sag = new Vector3(0, 2 * hoseElasticity * bend, 0);
        var restPosition = Start.Position + chord / 2 + sag + detour;
        var tangent = (chord - Vector3.UnitZ * bend) * (.5f * hoseElasticity * bend);
        Middle.Position = Smooth.Damp(Middle.Position, restPosition, ref hoseVelocity, hoseElasticity);
        Middle.LeftTangent = Middle.Position - tangent;
        Middle.RightTangent = Middle.Position + tangent;
    }
}
