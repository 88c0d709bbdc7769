namespace Mobbi;

/// <summary>
/// Extension methods that position an object by its grip: a child, such as a handle or a snap hole, that is aligned with a target.
/// </summary>
public static class GripExtensions
{
    /// <summary>Returns the offset of a grip from the object's pivot, in the object's local space.</summary>
    public static Vector3 GetGripOffset(this Transform item, Transform grip) => item.DirectionFromWorld(grip.Position - item.Position);

    /// <summary>Returns the pose in world space that an object must have for its grip to be at the given position and rotation.</summary>
    /// <param name="grip">Direct child of the object.</param>
    public static (Vector3 Position, Quaternion Rotation) GetPoseWithGripAt(this Transform item, Transform grip, Vector3 position,
        Quaternion rotation)
    {
        var itemRotation = rotation * Quaternion.Inverse(grip.LocalRotation);
        return (position - Vector3.Transform(item.GetGripOffset(grip), itemRotation), itemRotation);
    }
}
