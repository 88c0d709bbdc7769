namespace Toybox;

/// <summary>Position and rotation of a physics body, in world space.</summary>
readonly record struct BodyPose(Vector3 Position, Quaternion Rotation)
{
    public static BodyPose Interpolate(BodyPose from, BodyPose to, float progress) =>
        new(Vector3.Lerp(from.Position, to.Position, progress), Quaternion.Slerp(from.Rotation, to.Rotation, progress));

    /// <summary>Whether the pose differs from another one by more than a tolerance, in position or rotation.</summary>
    public bool DiffersFrom(BodyPose other, PoseTolerance tolerance) =>
        Vector3.DistanceSquared(Position, other.Position) > tolerance.SquaredDistance
        || SquaredDifference(Rotation, other.Rotation) > tolerance.SquaredRotation;

    // A quaternion and its negation represent the same rotation.
    static float SquaredDifference(Quaternion rotation, Quaternion other) =>
        MathF.Min((rotation - other).LengthSquared(), (rotation + other).LengthSquared());
}
