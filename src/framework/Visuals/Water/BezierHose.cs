namespace Mobbi;

/// <summary>
/// Draws a hose as a Bézier curve between an anchor and this object, such as a nozzle. The middle of the hose sags and follows the movement
/// with a delay.
/// </summary>
public class BezierHose : Component
{
    /// <summary>Movement threshold above which an end of the hose is considered teleported, in units per frame.</summary>
    const float TeleportDistance = 1;

    // Multiplier for the length of the tangent with which the hose leaves its anchor.
    const float AnchorStiffness = 5;

    public Transform hoseAnchor = null!;

    /// <summary>Number of vertices of the curve in each half of the hose.</summary>
    public int bezierQuality = 15;

    /// <summary>Width of the hose in units.</summary>
    public float width = .12f;

    /// <summary>Multiplier for the curvature of the hose. Use less than 1 for a short hose.</summary>
    public float bend = 1;

    /// <summary>Curvature of the hose. Also the smoothing time of its middle, in seconds.</summary>
    public float hoseElasticity = .5f;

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

    /// <summary>Calculates the curve of the hose and applies it to the line renderer.</summary>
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
        var restPosition = Start.Position + chord / 2 + sag;
        var tangent = (chord - Vector3.UnitZ * bend) * (.5f * hoseElasticity * bend);
        Middle.Position = Smooth.Damp(Middle.Position, restPosition, ref hoseVelocity, hoseElasticity);
        Middle.LeftTangent = Middle.Position - tangent;
        Middle.RightTangent = Middle.Position + tangent;
    }
}
