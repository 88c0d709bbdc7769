namespace Toybox.Toys.Motion;

/// <summary>Spring bone: a joint that lags behind when the toy moves, and then springs back. For ponytails, ears and tails.</summary>
/// <param name="tipOffset">Offset from the joint to its tip at rest, in the local space of the joint.</param>
sealed class SpringBone(Joint joint, Vector3 tipOffset)
{
    const float Stiffness = 160;
    const float Damping = 9;

    /// <summary>Maximum deflection of the joint, in radians.</summary>
    const float MaxAngle = 1;

    // Square of the maximum distance between the tip and its rest position, in units. Beyond it, the toy was probably teleported, and the
    // tip snaps to its rest position.
    const float MaxSquaredLag = 9;

    // Square of the minimum visible offset of the tip, in units.
    const float MinSquaredOffset = 1e-6f;
    const float MinSquaredAxisLength = 1e-8f;

    /// <summary>World position of the tip in the previous frame, or null to restart from the rest position.</summary>
    Vector3? lastTip;
    Vector3 velocity;

    /// <summary>Restarts the spring simulation from the rest position. Call this when the toy becomes visible.</summary>
    public void Reset() => lastTip = null;

    public void Apply(RiggedModelRenderer renderer, float seconds)
    {
        if (renderer[joint] is not { } jointTransform) return;
        var toWorld = jointTransform.LocalToWorld;
        var restPosition = Vector3.Transform(tipOffset, toWorld);
        var tip = SwingTip(restPosition, seconds);
        if (Vector3.DistanceSquared(restPosition, tip) < MinSquaredOffset) return;
        Rotate(jointTransform, restPosition - toWorld.Translation, tip - toWorld.Translation);
    }

    // Moves the tip towards its rest position like a mass on a spring, and returns its new world position.
    Vector3 SwingTip(Vector3 restPosition, float seconds)
    {
        if (lastTip is not { } tip || Vector3.DistanceSquared(restPosition, tip) > MaxSquaredLag)
        {
            tip = restPosition;
            velocity = Vector3.Zero;
        }
        velocity += ((restPosition - tip) * Stiffness - velocity * Damping) * seconds;
        tip += velocity * seconds;
        lastTip = tip;
        return tip;
    }

    // Rotates the joint by the angle between two directions in world space.
    static void Rotate(Transform joint, Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < MinSquaredAxisLength) return;
        float angle = MathF.Min(MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)), MaxAngle);
        var localAxis = joint.Parent!.DirectionFromWorld(Vector3.Normalize(axis));
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, Quaternion.CreateFromAxisAngle(localAxis, angle));
    }
}
