namespace Toybox.Toys.Motion;

/// <summary>Makes a joint lag behind when its toy moves, and swing back like a spring. Used for ponytails, ears and tails.</summary>
/// <param name="tipOffset">Offset from the joint to its tip at rest, in the joint's space.</param>
sealed class SpringBone(Joint joint, Vector3 tipOffset)
{
    const float Stiffness = 160;
    const float Damping = 9;

    /// <summary>Maximum deflection of the swinging joint, in radians.</summary>
    const float MaxAngle = 1;

    // The tip jumps to its rest position if it is farther away than this, for example after the toy was moved to another place.
    const float MaxSquaredLag = 9;

    // Smaller offsets of the tip are not visible.
    const float MinSquaredOffset = 1e-6f;
    const float MinSquaredAxisLength = 1e-8f;

    Vector3 tip;
    Vector3 velocity;
    bool isInitialised;

    /// <summary>Restarts the spring simulation from the rest position. Call this method when the toy becomes visible.</summary>
    public void Reset() => isInitialised = false;

    public void Apply(RiggedModelRenderer renderer, float seconds)
    {
        if (renderer[joint] is not { } jointTransform) return;
        var toWorld = jointTransform.LocalToWorld;
        var restPosition = Vector3.Transform(tipOffset, toWorld);
        if (!isInitialised || Vector3.DistanceSquared(restPosition, tip) > MaxSquaredLag)
        {
            tip = restPosition;
            velocity = Vector3.Zero;
            isInitialised = true;
        }
        velocity += ((restPosition - tip) * Stiffness - velocity * Damping) * seconds;
        tip += velocity * seconds;
        if (Vector3.DistanceSquared(restPosition, tip) < MinSquaredOffset) return;

        Vector3 from = Vector3.Normalize(restPosition - toWorld.Translation);
        Vector3 to = Vector3.Normalize(tip - toWorld.Translation);
        var axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < MinSquaredAxisLength) return;
        float angle = MathF.Min(MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)), MaxAngle);
        axis = jointTransform.Parent!.DirectionFromWorld(Vector3.Normalize(axis));
        jointTransform.LocalRotation = Quaternion.Concatenate(jointTransform.LocalRotation, Quaternion.CreateFromAxisAngle(axis, angle));
    }
}
