namespace Toybox;

/// <summary>
/// Applies poses to an object without joints. Adds only the difference from the last pose, so that game code can move the object at the
/// same time. Values that the clip does not animate remain unchanged.
/// </summary>
struct RootMotion()
{
    Vector3 lastOffset;
    Quaternion lastRotation = Quaternion.Identity;

    // The original scale is stored, since it cannot be restored by division if the clip scales the object to 0.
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
