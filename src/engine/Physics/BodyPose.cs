namespace Toybox;

/// <summary>Position and rotation of a physics body's object in world space.</summary>
readonly record struct BodyPose(Vector3 Position, Quaternion Rotation)
{
    public static BodyPose Interpolate(BodyPose from, BodyPose to, float progress) =>
        new(Vector3.Lerp(from.Position, to.Position, progress), Quaternion.Slerp(from.Rotation, to.Rotation, progress));

    /// <summary>Whether the pose differs from another by more than a tolerance for rounding errors.</summary>
    public bool DiffersFrom(BodyPose other, float squaredDistance, float rotationDifference) =>
        Vector3.DistanceSquared(Position, other.Position) > squaredDistance || Difference(Rotation, other.Rotation) > rotationDifference;

    // A quaternion and its negation represent the same rotation.
    static float Difference(Quaternion rotation, Quaternion other) =>
        MathF.Min((rotation - other).LengthSquared(), (rotation + other).LengthSquared());
}
