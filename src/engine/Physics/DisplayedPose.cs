namespace Toybox;

/// <summary>
/// Pose in which physics last displayed an object. If the object's transform differs from it, game code has moved the object since then.
/// </summary>
struct DisplayedPose(Transform transform)
{
    int version = -1;
    Vector3 localPosition;
    Quaternion localRotation;

    public BodyPose Pose { get; private set; }

    /// <summary>Whether the transform or any of its ancestors has changed since the last update.</summary>
    public readonly bool HasTransformChanged => transform.Version != version;

    /// <summary>Whether the object has moved relative to its parent since the last update.</summary>
    public readonly bool HasLocalPoseChanged => transform.LocalPosition != localPosition || transform.LocalRotation != localRotation;

    /// <summary>Moves the object to a new pose and stores it as the displayed one.</summary>
    public void Show(BodyPose pose)
    {
        transform.SetPose(pose.Position, pose.Rotation);
        Update();
    }

    /// <summary>Stores the current pose of the object as the displayed one.</summary>
    public void Update()
    {
        // The version only changes with the next movement if the matrix is up to date.
        transform.UpdateMatrix();
        version = transform.Version;
        localPosition = transform.LocalPosition;
        localRotation = transform.LocalRotation;
        Pose = new(transform.Position, transform.Rotation);
    }
}
