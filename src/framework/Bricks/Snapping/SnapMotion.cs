namespace Mobbi;

/// <summary>
/// Animates a dragged object that snaps onto a peg (<see cref="BaseSnapPeg"/>): it first moves above the peg, then drops onto it.
/// </summary>
/// <param name="approachTime">Smoothing time for moving towards the peg, in seconds.</param>
/// <param name="sinkTime">Smoothing time for dropping onto the peg, in seconds.</param>
/// <param name="snapsWhenDown">Whether the object snaps only once it is down on the peg, as bricks do. If false, it snaps as soon as it is
/// directly above the peg.</param>
public struct SnapMotion(float approachTime, float sinkTime, bool snapsWhenDown = false)
{
    /// <summary>Maximum squared horizontal distance from the peg for an object to count as directly above it, in square units.</summary>
    const float AlignedDistanceSquared = .02f;

    /// <summary>Maximum height above the peg for an object to count as down on it, in units.</summary>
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

    /// <summary>Whether the object is on its way to a peg and has not snapped on yet.</summary>
    public readonly bool IsMoving => phase != Phase.AtRest;

    /// <summary>Whether the object is dropping onto the peg from directly above and has not snapped on yet.</summary>
    public readonly bool IsAbovePeg => phase == Phase.Sinking;

    /// <summary>Starts moving the object to a new peg.</summary>
    public void Begin() => phase = Phase.Approaching;

    /// <summary>Stops the motion without snapping the object onto the peg.</summary>
    public void Cancel() => phase = Phase.AtRest;

    /// <summary>Advances the snap motion. Returns true once, when the object snaps onto the peg.</summary>
    public bool TrySnap(Transform item, Vector3 pegPosition)
    {
        if (!IsMoving || !IsAbove(item, pegPosition)) return false;
        if (phase == Phase.Approaching) BeginSinking();
        bool canSnap = !snapsWhenDown || IsDown(item, pegPosition);
        if (canSnap) phase = Phase.AtRest;
        return canSnap;
    }

    /// <summary>Returns the next pose of an object moving smoothly to a peg. The caller must apply it in every frame.</summary>
    /// <param name="hoverHeight">Height above the peg from which the object drops, in units.</param>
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
