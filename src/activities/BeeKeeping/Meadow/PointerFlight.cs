namespace Mobbi.BeeKeeping;

/// <summary>Makes the bee follow a pointer. A free landing point nearby attracts the bee, which then lands there.</summary>
sealed class PointerFlight(BeeKeepingBee_BFLY bee, BeeMovement movement)
{
    // Maximum distance from which a landing point attracts the bee, in units.
    const float LandingRange = 2;

    // Squared horizontal distance from a landing point within which an attracted bee lands, in square units.
    const float AttachDistanceSquared = .02f;

    readonly Plane draggingPlane = DragPlane.CreateThrough(bee.Transform.Position);

    /// <summary>
    /// Landing point that was nearest to the pointer in the last frame, or that the bee has just left. Null if there is none.
    /// </summary>
    public AttachPoint? prevAttachPoint { get; set; }

    /// <summary>Moves the bee towards the pointer, or towards a landing point near it. Called once per frame.</summary>
    public void Follow(PointerEvent pointer)
    {
        var target = draggingPlane.GetPointUnder(pointer, Camera.Main) ?? default;
        var nearestPoint = FindNearestPoint(target);
        if (nearestPoint is not null && CanReach(nearestPoint))
        {
            LeavePreviousPoint(nearestPoint);
            MoveTowardsPoint(nearestPoint);
        }
        else
        {
            bee.DetachFromCurrentPoint();
            bee.MoveToTapPosition(target, follows: true);
        }
        prevAttachPoint = nearestPoint;
    }

    AttachPoint? FindNearestPoint(Vector3 position)
    {
        if (Camera.Main is not { } camera) return null;
        return DistanceUtils.GetNearestAttachPointByScreenDistance(position, bee.attachPoints, camera, checkSnapDistance: true);
    }

    bool CanReach(AttachPoint point) =>
        point.CanAttach(bee) && Vector3.Distance(bee.Transform.Position, point.Transform.Position) < LandingRange;

    void LeavePreviousPoint(AttachPoint nextPoint)
    {
        if (prevAttachPoint.AliveOrNull() is not { } previousPoint || previousPoint == nextPoint) return;
        if (previousPoint.IsOccupiedBy(bee)) previousPoint.Detach(bee);
    }

    // Moves the bee smoothly towards a landing point, and attaches the bee when it arrives.
    void MoveTowardsPoint(AttachPoint point)
    {
        var horizontalOffset = (bee.Transform.Position - point.Transform.Position).With(y: 0);
        if (horizontalOffset.LengthSquared() > AttachDistanceSquared) movement.GlideTo(point);
        else if (!bee.IsAttached) bee.AttachToPoint(point);
    }
}
