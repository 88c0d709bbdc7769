namespace Mobbi;

/// <summary>
/// Movement with which a dragged object snaps to a peg (<see cref="BaseSnapPeg"/>): it approaches quickly, sinks when it is directly above
/// the peg, and then snaps.
/// </summary>
/// <param name="rush">Smoothing time of the approach, in seconds.</param>
/// <param name="settle">Smoothing time of the sinking, in seconds.</param>
/// <param name="clicksWhenDown">Whether the object only snaps when it has reached the peg, like a brick, instead of when it is directly
/// above.</param>
public struct SnapMotion(float rush, float settle, bool clicksWhenDown = false)
{
    /// <summary>Squared horizontal distance within which an object counts as being above its peg, in square units.</summary>
    const float AlignedDistanceSquared = .02f;

    /// <summary>Height above the peg within which an object counts as having reached it, in units.</summary>
    const float DownTolerance = .005f;

    Vector3 positionVelocity;
    float rotationVelocity;
    State state;

    enum State
    {
        AtRest,
        Approaching,
        AbovePeg,
    }

    /// <summary>Whether the object is moving to a peg and has not snapped yet. The setter restarts or ends the movement.</summary>
    public bool IsMoving
    {
        readonly get => state != State.AtRest;
        set => state = value ? State.Approaching : State.AtRest;
    }

    /// <summary>Whether the object is directly above its peg, but has not snapped yet.</summary>
    public readonly bool IsAbovePeg => state == State.AbovePeg;

    /// <summary>Updates the movement to a peg. Returns true in the step in which the object snaps.</summary>
    public bool TrySnap(Transform item, Vector3 peg)
    {
        if (state == State.AtRest || !IsAbove(item, peg)) return false;
        if (state == State.Approaching) BeginSinking();
        if (clicksWhenDown && MathF.Abs(item.Position.Y - peg.Y) >= DownTolerance) return false;
        state = State.AtRest;
        return true;
    }

    /// <summary>Moves an object smoothly towards a peg, and returns its pose for this frame.</summary>
    /// <param name="hover">Height above the peg from which the object descends, in units.</param>
    public (Vector3 Position, Quaternion Rotation) AdvancePose(Transform item, Vector3 peg, Quaternion targetRotation, float hover = 0)
    {
        var position = item.Position;
        var destination = peg.Add(y: hover);
        float smoothTime = rush;
        if (IsAbove(item, peg))
        {
            position = peg with { Y = position.Y };
            destination = peg;
            smoothTime = settle;
        }
        return (Smooth.Damp(position, destination, ref positionVelocity, smoothTime),
            GeometryClasses.SmoothDampRotation(item.Rotation, targetRotation, ref rotationVelocity, smoothTime));
    }

    void BeginSinking()
    {
        state = State.AbovePeg;
        positionVelocity = default;
        rotationVelocity = 0;
    }

    static bool IsAbove(Transform target, Vector3 peg) => (target.Position - peg).With(y: 0).LengthSquared() <= AlignedDistanceSquared;
}
