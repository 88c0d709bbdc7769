namespace Toybox;

/// <summary>
/// Extension methods for rotating a transform, and for converting positions and directions between local and world space.
/// </summary>
public static class TransformExtensions
{
    public static void SetPose(this Transform transform, Vector3 position, Quaternion rotation)
    {
        transform.Position = position;
        transform.Rotation = rotation;
    }

    /// <summary>Copies the world position and rotation of another object.</summary>
    public static void CopyPose(this Transform transform, Transform source) => transform.SetPose(source.Position, source.Rotation);

    public static void LookAt(this Transform transform, Vector3 target, Vector3? up = null) =>
        transform.Rotation = Angle.LookRotation(target - transform.Position, up);

    /// <summary>Rotates the object about its local axes, by angles in degrees.</summary>
    public static void Rotate(this Transform transform, float x = 0, float y = 0, float z = 0) =>
        transform.LocalRotation = Quaternion.Concatenate(Angle.Euler(x, y, z), transform.LocalRotation);

    /// <summary>Rotates the object in place about the world axes, by angles in degrees.</summary>
    public static void RotateInWorld(this Transform transform, float x = 0, float y = 0, float z = 0) =>
        transform.Rotation = Quaternion.Concatenate(transform.Rotation, Angle.Euler(x, y, z));

    public static Vector3 PointToWorld(this Transform transform, Vector3 point) => Vector3.Transform(point, transform.LocalToWorld);

    public static Vector3 PointFromWorld(this Transform transform, Vector3 point) => Vector3.Transform(point, transform.WorldToLocal);

    /// <summary>Converts a direction from local to world space. Ignores position and scale.</summary>
    public static Vector3 DirectionToWorld(this Transform transform, Vector3 direction) =>
        Vector3.Transform(direction, transform.Rotation);

    public static Vector3 DirectionFromWorld(this Transform transform, Vector3 direction) =>
        Vector3.Transform(direction, Quaternion.Inverse(transform.Rotation));

    /// <summary>
    /// Converts a position from world space to the parent's local space, as used by <see cref="Transform.LocalPosition"/>.
    /// </summary>
    public static Vector3 WorldToParent(this Transform transform, Vector3 point) =>
        transform.Parent is { } parent ? parent.PointFromWorld(point) : point;
}
