namespace Mobbi;

/// <summary>Pose of a camera rig: the position of the camera, and the pivot at which it looks.</summary>
readonly record struct RigPose(Vector3 Camera, Vector3 Pivot)
{
    /// <summary>Returns this pose with the camera and its pivot moved horizontally, each by its own distance in units.</summary>
    public RigPose Moved(float camera, float pivot) => new(Camera.Add(x: camera), Pivot.Add(x: pivot));

    public static RigPose Lerp(RigPose from, RigPose to, float progress) =>
        new(Blend.Lerp(from.Camera, to.Camera, progress), Blend.Lerp(from.Pivot, to.Pivot, progress));
}
