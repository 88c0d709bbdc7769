using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Snaps a dragged prop to attach points: the prop moves smoothly to a point near the pointer, and is attached when it arrives.
/// </summary>
sealed class PropSnapping(BaseProp prop)
{
    // Squared distance tolerance for the prop's arrival at an attach point, in square units. Only the horizontal distance is checked.
    const float ArrivalDistanceSquared = .02f;

    // Smoothing time for the movement of the prop to an attach point, in seconds.
    const float ApproachSmoothTime = .02f;

    float rotationVelocity;

    // Attach point that was nearest to the pointer in the previous update, even if it did not accept the prop.
    AttachPoint? prevAttachPoint;

    /// <summary>Whether the prop is still moving to an attach point.</summary>
    public bool IsApproaching { get; private set; }

    /// <summary>Starts a drag of the prop from its current attach point, if any.</summary>
    public void BeginDrag()
    {
        prevAttachPoint = prop.AttachPoint;
        IsApproaching = false;
    }

    /// <summary>Moves the prop towards an attach point, and attaches it once it is directly above or below the point.</summary>
    /// <param name="positionVelocity">Current velocity of the prop, in world units per second.</param>
    public void SnapTo(AttachPoint point, ref Vector3 positionVelocity)
    {
        if (prevAttachPoint != point) DetachFromPreviousPoint();
        float squaredDistance = (prop.Transform.Position - point.Transform.Position).With(y: 0).LengthSquared();
        IsApproaching = squaredDistance > ArrivalDistanceSquared;
        if (IsApproaching) Approach(point, ref positionVelocity);
        else if (!prop.IsAttached) ArriveAt(point, ref positionVelocity);
        prevAttachPoint = point;
    }

    /// <summary>Detaches the prop from its attach point, so that it follows the pointer again.</summary>
    /// <param name="refusingPoint">Attach point near the pointer that does not accept the prop, or null.</param>
    public void LeavePoint(AttachPoint? refusingPoint)
    {
        IsApproaching = false;
        DetachFromPreviousPoint();
        prevAttachPoint = refusingPoint;
    }

    void Approach(AttachPoint point, ref Vector3 positionVelocity)
    {
        float smoothTime = point.GetSnapSmoothing(ApproachSmoothTime);
        var target = point.Transform;
        var hoverPosition = target.Position.Add(y: point.snapHeight);
        var position = Smooth.Damp(prop.Transform.Position, hoverPosition, ref positionVelocity, smoothTime);
        var rotation = GeometryClasses.SmoothDampRotation(prop.Transform.Rotation, target.Rotation, ref rotationVelocity, smoothTime);
        prop.SetDragPose(position, rotation);
    }

    void ArriveAt(AttachPoint point, ref Vector3 positionVelocity)
    {
        point.Attach(prop);
        positionVelocity = default;
        rotationVelocity = 0;
    }

    void DetachFromPreviousPoint()
    {
        if (prevAttachPoint.AliveOrNull() is { } point && point.IsOccupiedBy(prop)) point.Detach(prop);
    }
}
