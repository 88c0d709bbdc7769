namespace Mobbi;

/// <summary>
/// Draws a hose as a Bézier curve between an anchor and this object, such as a nozzle. The middle of the hose sags and follows the movement
/// with a delay.
/// </summary>
public class BezierHose : Component
{
    /// <summary>Movement per frame, in units, above which an end of the hose counts as teleported.</summary>
    const float TeleportDistance = 1;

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

    /// <summary>Resets the hose to a straight line between its ends.</summary>
    public virtual void Initialize()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        bezierPoints[0].Position = from;
        bezierPoints[1].Position = (from + to) / 2;
        bezierPoints[2].Position = to;
        Bezier.GenerateLinePoints(bezierPoints, bezierQuality, ref hoseLinePoints);
    }

    /// <summary>Calculates the curve of the hose and applies it to the line renderer.</summary>
    public void UpdateLineRenderer()
    {
        Vector3 from = hoseAnchor.Position;
        Vector3 to = Transform.Position;
        Vector3 endTangent = Transform.Forward * bend;
        BezierPoint start = bezierPoints[0];
        BezierPoint end = bezierPoints[2];
        MoveMiddleIfTeleported(from - start.Position, to - end.Position);
        start.Position = from;
        start.RightTangent = from + hoseAnchor.Forward * (5 * hoseElasticity * bend);

        MoveMiddle(from, to, endTangent);

        end.Position = to;
        end.LeftTangent = to - endTangent;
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
        BezierPoint middle = bezierPoints[1];
        middle.Position = Smooth.Damp(middle.Position, restPosition, ref hoseVelocity, hoseElasticity);
        middle.LeftTangent = middle.Position - tangent;
        middle.RightTangent = middle.Position + tangent;
    }

    // If both ends were teleported, the middle is moved with them. Otherwise, the player would see it move to its new position.
    void MoveMiddleIfTeleported(Vector3 startMovement, Vector3 endMovement)
    {
        bool wasTeleported = MathF.Min(startMovement.Length(), endMovement.Length()) > TeleportDistance;
        if (wasTeleported) bezierPoints[1].Position += (startMovement + endMovement) / 2;
    }
}
