namespace Toybox;

/// <summary>
/// Applies root motion: the pose of a clip moves, rotates and scales an object without joints. Only adds the change since the previous
/// pose, so that game code can also move the object.
/// </summary>
struct RootMotion()
{
    Vector3 lastOffset;
    Quaternion lastRotation = Quaternion.Identity;

    // Scale of the object without the animation. It is stored, because it cannot be computed after a clip has scaled the object to 0.
    Vector3 originalScale;
    Vector3 lastScale;
    bool isScaled;

    public void Apply(Pose pose, Transform transform)
    {
        Move(transform, pose.GetOffset(Joint.Root) + pose.GetOffset(Joint.Body));
        Rotate(transform, Quaternion.Concatenate(pose.GetRotation(Joint.Body), pose.GetRotation(Joint.Root)));
        Scale(transform, pose.GetScale(Joint.Root) * pose.GetScale(Joint.Body));
    }

    void Move(Transform transform, Vector3 offset)
    {
        if (offset != lastOffset) transform.LocalPosition += offset - lastOffset;
        lastOffset = offset;
    }

    void Rotate(Transform transform, Quaternion rotation)
    {
        if (rotation != lastRotation)
        {
            var difference = Quaternion.Concatenate(rotation, Quaternion.Inverse(lastRotation));
            transform.LocalRotation = Quaternion.Concatenate(difference, transform.LocalRotation);
        }
        lastRotation = rotation;
    }

    void Scale(Transform transform, Vector3 scale)
    {
        if (!isScaled && scale == Vector3.One) return;
        bool hasGameCodeScaled = transform.LocalScale != lastScale;
        if (!isScaled || hasGameCodeScaled) originalScale = transform.LocalScale;
        isScaled = scale != Vector3.One;
        lastScale = originalScale * scale;
        transform.LocalScale = lastScale;
    }
}
