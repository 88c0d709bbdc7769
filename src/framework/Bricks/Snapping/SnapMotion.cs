namespace Mobbi;

/// <summary>
/// How whatever a finger carries comes onto its peg: a person onto a seat, a thing into its place, a brick onto a brick. It hurries there,
/// sinks once it is right above, and clicks.
/// </summary>
/// <param name="rush">About so many seconds it takes to get there.</param>
/// <param name="settle">And so many to sink.</param>
/// <param name="clicksWhenDown">Bricks click when they are down; others as soon as they are right above.</param>
public struct SnapMotion(float rush, float settle, bool clicksWhenDown = false)
{
    /// <summary>Square of the distance on the ground at which it is right above its place, and the height at which it is down.⧉2</summary>
    const float AlignedDistanceSquared = .02f;
    const float Down = .005f;

    Vector3 speed;
    float rotationVelocity;
    bool aligned;

    /// <summary>It heads for a peg, and has not clicked there yet.</summary>
    public bool IsUnderWay
    {
        get;
        set
        {
            field = value;
            aligned = false;
        }
    }

    /// <summary>It is right above its peg, but has not clicked yet.</summary>
    public readonly bool IsAligned => aligned;

    /// <summary>Whether it clicks in this step. It does so once.</summary>
    public bool TrySnap(Transform target, Vector3 seat)
    {
        if (!IsUnderWay || !IsAbove(target, seat)) return false;
        if (!aligned)
        {
            aligned = true;
            speed = default;
            rotationVelocity = 0;
        }
        if (clicksWhenDown && MathF.Abs(target.Position.Y - seat.Y) >= Down) return false;
        IsUnderWay = false;
        return true;
    }

    /// <summary>Where it is in the next step, and how it is turned.</summary>
    /// <param name="hover">How far above its seat it comes in.</param>
    public (Vector3 Place, Quaternion Turned) Next(Transform target, Vector3 seat, Quaternion rotation, float hover = 0)
    {
        var position = target.Position;
        var destination = seat.Add(y: hover);
        float seconds = rush;
        if (IsAbove(target, seat))
        {
            position = seat with { Y = position.Y };
            destination = seat;
            seconds = settle;
        }
        return (Smooth.Damp(position, destination, ref speed, seconds),
            GeometryClasses.SmoothDampRotation(target.Rotation, rotation, ref rotationVelocity, seconds));
    }

    static bool IsAbove(Transform target, Vector3 seat) => (target.Position - seat).With(y: 0).LengthSquared() <= AlignedDistanceSquared;
}
