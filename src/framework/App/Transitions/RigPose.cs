namespace Mobbi;

/// <summary>Pose of a camera rig: the position of the camera, and the pivot at which it looks.</summary>
readonly record struct RigPose(Vector3 CameraPosition, Vector3 PivotPosition)
{
    /// <summary>Returns this pose with the camera and its pivot moved horizontally, each by its own distance in units.</summary>
    public RigPose Moved(float camera, float pivot) => new(CameraPosition.Add(x: camera), PivotPosition.Add(x: pivot));

    /// <summary>Returns this pose moved horizontally by a distance in units, with the same view direction.</summary>
    public RigPose Moved(float distance) => Moved(distance, distance);

    /// <summary>Returns the progress of a camera on its way to another pose: 0 at this pose, 1 at the other.</summary>
    /// <param name="cameraX">X coordinate of the camera.</param>
    public float GetProgressTo(RigPose other, float cameraX) =>
        (cameraX - CameraPosition.X) / (other.CameraPosition.X - CameraPosition.X);

    public static RigPose Lerp(RigPose from, RigPose to, float progress) =>
        new(Blend.Lerp(from.CameraPosition, to.CameraPosition, progress), Blend.Lerp(from.PivotPosition, to.PivotPosition, progress));
}
