namespace Mobbi;

/// <summary>Pose of a camera rig: the positions of the camera and of the pivot that it looks at.</summary>
readonly record struct RigPose(Vector3 CameraPosition, Vector3 PivotPosition)
{
    public float CameraX => CameraPosition.X;

    /// <summary>Returns this pose with the camera and its pivot moved along the x axis, each by its own distance in units.</summary>
    public RigPose Moved(float camera, float pivot) => new(CameraPosition.Add(x: camera), PivotPosition.Add(x: pivot));

    /// <summary>Returns this pose moved along the x axis. The view direction stays the same.</summary>
    public RigPose Moved(float distance) => Moved(distance, distance);

    /// <summary>Returns the progress of a camera on its way from this pose (0) to another one (1).</summary>
    /// <param name="cameraX">Current x coordinate of the camera.</param>
    public float GetProgressTo(RigPose other, float cameraX) =>
        (cameraX - CameraX) / (other.CameraX - CameraX);

    /// <summary>Whether the camera and its pivot are both within the given distance of another pose, in units.</summary>
    public bool IsNear(RigPose other, float distance) =>
        Vector3.DistanceSquared(CameraPosition, other.CameraPosition) <= distance * distance
        && Vector3.DistanceSquared(PivotPosition, other.PivotPosition) <= distance * distance;

    public static RigPose Lerp(RigPose from, RigPose to, float progress) =>
        new(Blend.Lerp(from.CameraPosition, to.CameraPosition, progress), Blend.Lerp(from.PivotPosition, to.PivotPosition, progress));
}
