using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi;

/// <summary>Jump of a prop to an attach point, which is reserved for the prop until it lands.</summary>
/// <param name="canBeCaught">Whether the player can catch the prop, which cancels the jump. If false, the prop ignores touches, and
/// follows the attach point wherever it moves.</param>
/// <param name="onComplete">Called when the prop has landed, even if the attach point has moved away.</param>
sealed class AttachPointHop(BaseProp prop, AttachPoint point, bool canBeCaught, Action? onComplete)
{
    // Maximum distance by which the attach point may move while a prop that can be caught jumps to it, in units.
    const float MaxPointMovement = 1;

    readonly Vector3 initialTarget = point.Transform.Position;
    (Vector3 Position, Quaternion Rotation) target;

    bool IsPointInPlace =>
        point.IsAlive() && (!canBeCaught || Vector3.Distance(point.Transform.Position, initialTarget) < MaxPointMovement);

    /// <summary>Starts the prop's jump.</summary>
    /// <param name="height">Height of the jump, in world units.</param>
    /// <param name="duration">Duration in seconds.</param>
    public void Start(float height, float duration)
    {
        if (!canBeCaught) prop.IsTouchable = false;
        prop.Jump(FollowPoint, height, duration).WhenDone(Land).WhenEnded(End);
    }

    (Vector3 Position, Quaternion Rotation) FollowPoint()
    {
        if (IsPointInPlace) target = (point.Transform.Position, point.Transform.Rotation);
        return target;
    }

    void Land()
    {
        if (IsPointInPlace) prop.AttachToPoint(point);
        if (!prop.IsAttached && prop.returnToOrigin) prop.ReturnToOriginalPosition();
        onComplete?.Invoke();
    }

    void End()
    {
        point.CancelReservationFor(prop);
        if (!canBeCaught) prop.IsTouchable = true;
    }
}
