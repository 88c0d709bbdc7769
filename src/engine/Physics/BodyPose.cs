namespace Toybox;

/// <summary>Position and rotation of a physics body, in world space.</summary>
readonly record struct BodyPose(Vector3 Position, Quaternion Rotation)
{
    public static BodyPose Interpolate(BodyPose from, BodyPose to, float progress) =>
        new(Vector3.Lerp(from.Position, to.Position, progress), Quaternion.Slerp(from.Rotation, to.Rotation, progress));

    /// <summary>Whether the position or the rotation differs from another pose by more than a tolerance.</summary>
    /// <param name="squaredDistance">Tolerance for the position, as a squared distance.</param>
    /// <param name="rotationDifference">Tolerance for the rotation, as the squared length of the quaternions' difference.</param>
    public bool DiffersFrom(BodyPose other, float squaredDistance, float rotationDifference) =>
        Vector3.DistanceSquared(Position, other.Position) > squaredDistance || Difference(Rotation, other.Rotation) > rotationDifference;

    // A quaternion and its negation represent the same rotation.
    static float Difference(Quaternion rotation, Quaternion other) =>
        MathF.Min((rotation - other).LengthSquared(), (rotation + other).LengthSquared());
}
