namespace Mobbi;

/// <summary>
/// Animation of a dragged object that snaps to a peg (<see cref="BaseSnapPeg"/>): the object moves above the peg, and then drops onto it.
/// </summary>
/// <param name="approachTime">Smoothing time of the movement towards the peg, in seconds.</param>
/// <param name="sinkTime">Smoothing time of the drop onto the peg, in seconds.</param>
/// <param name="snapsWhenDown">If true, the object snaps when it has dropped onto the peg, as bricks do. If false, it snaps as soon as it
/// is directly above the peg.</param>
public struct SnapMotion(float approachTime, float sinkTime, bool snapsWhenDown = false)
{
    /// <summary>Squared tolerance for the horizontal distance between an object and the peg below it, in square units.</summary>
    const float AlignedDistanceSquared = .02f;

    /// <summary>Height tolerance for the arrival of an object at the peg, in units.</summary>
    const float DownTolerance = .005f;

    Phase phase;
    Vector3 positionVelocity;
    float rotationVelocity;

    enum Phase
    {
        AtRest,
        Approaching,
        Sinking,
    }

    /// <summary>Whether the object is moving to a peg and has not snapped yet.</summary>
    public readonly bool IsMoving => phase != Phase.AtRest;

    /// <summary>Whether the object is directly above its peg, but has not snapped yet.</summary>
    public readonly bool IsAbovePeg => phase == Phase.Sinking;

    /// <summary>Starts the approach to a new peg.</summary>
    public void Begin() => phase = Phase.Approaching;

    /// <summary>Ends the movement without snapping.</summary>
    public void Cancel() => phase = Phase.AtRest;

    /// <summary>Updates the movement to a peg. Returns true in the step in which the object snaps.</summary>
    public bool TrySnap(Transform item, Vector3 pegPosition)
    {
        if (!IsMoving || !IsAbove(item, pegPosition)) return false;
        if (phase == Phase.Approaching) BeginSinking();
        bool canSnap = !snapsWhenDown || IsDown(item, pegPosition);
        if (canSnap) phase = Phase.AtRest;
        return canSnap;
    }

    /// <summary>Returns the next pose of an object that moves smoothly to a peg. The caller must apply the pose in each frame.</summary>
    /// <param name="hoverHeight">Height above the peg from which the object descends, in units.</param>
    public (Vector3 Position, Quaternion Rotation) AdvancePose(Transform item, Vector3 pegPosition, Quaternion targetRotation,
        float hoverHeight = 0)
    {
        bool sinks = IsAbove(item, pegPosition);
        float smoothTime = sinks ? sinkTime : approachTime;
        var start = sinks ? pegPosition with { Y = item.Position.Y } : item.Position;
        var destination = sinks ? pegPosition : pegPosition.Add(y: hoverHeight);
        return (Smooth.Damp(start, destination, ref positionVelocity, smoothTime),
            GeometryClasses.SmoothDampRotation(item.Rotation, targetRotation, ref rotationVelocity, smoothTime));
    }

    void BeginSinking()
    {
        phase = Phase.Sinking;
        positionVelocity = default;
        rotationVelocity = 0;
    }

    static bool IsDown(Transform item, Vector3 pegPosition) => MathF.Abs(item.Position.Y - pegPosition.Y) < DownTolerance;

    static bool IsAbove(Transform item, Vector3 pegPosition) =>
        (item.Position - pegPosition).With(y: 0).LengthSquared() <= AlignedDistanceSquared;
}
