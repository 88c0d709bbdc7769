namespace Mobbi;

/// <summary>Pose of a camera rig: the position of the camera, and the pivot at which it looks.</summary>
readonly record struct RigPose(Vector3 CameraPosition, Vector3 PivotPosition)
{
    /// <summary>Returns this pose with the camera and its pivot moved horizontally, each by its own distance in units.</summary>
    public RigPose Moved(float camera, float pivot) => new(CameraPosition.Add(x: camera), PivotPosition.Add(x: pivot));

    public static RigPose Lerp(RigPose from, RigPose to, float progress) =>
        new(Blend.Lerp(from.CameraPosition, to.CameraPosition, progress), Blend.Lerp(from.PivotPosition, to.PivotPosition, progress));
}
