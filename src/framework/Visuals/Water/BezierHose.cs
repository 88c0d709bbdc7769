namespace Mobbi;

/// <summary>
/// Draws a hose as a Bézier curve between an anchor and this object, such as a nozzle. The middle of the hose sags and follows the movement
/// with a delay.
/// </summary>
public class BezierHose : Component
{
    /// <summary>Movement per frame, in units, above which an end of the hose counts as teleported.</summary>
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

    /// <summary>Resets the hose to a straight line between its ends.</summary>
    public virtual void Initialize()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        Start.Position = from;
        Middle.Position = (from + to) / 2;
        End.Position = to;
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
    }

    /// <summary>Calculates the curve of the hose and applies it to the line renderer.</summary>
    public void UpdateLineRenderer()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        Vector3 endTangent = Transform.Forward * bend;
        MoveMiddleIfTeleported(from - Start.Position, to - End.Position);
        Start.Position = from;
        Start.RightTangent = from + hoseAnchor.Forward * (AnchorStiffness * hoseElasticity * bend);

        MoveMiddle(from, to, endTangent);

        End.Position = to;
        End.LeftTangent = to - endTangent;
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

    // Moves the middle of the hose by one frame towards its rest position, which depends on both ends.
    void MoveMiddle(Vector3 from, Vector3 to, Vector3 endTangent)
    {
        var restPosition = (from + to - endTangent) / 2 + new Vector3(0, 2 * hoseElasticity * bend, 0);
        var chord = to - endTangent - from;
        var tangent = (chord - Vector3.UnitZ * bend) * (.5f * hoseElasticity * bend);
        Middle.Position = Smooth.Damp(Middle.Position, restPosition, ref hoseVelocity, hoseElasticity);
        Middle.LeftTangent = Middle.Position - tangent;
        Middle.RightTangent = Middle.Position + tangent;
    }

    // If both ends were teleported, the middle is moved with them. Otherwise, the player would see it move to its new position.
    void MoveMiddleIfTeleported(Vector3 startMovement, Vector3 endMovement)
    {
        bool wasTeleported = MathF.Min(startMovement.Length(), endMovement.Length()) > TeleportDistance;
        if (wasTeleported) Middle.Position += (startMovement + endMovement) / 2;
    }
}
