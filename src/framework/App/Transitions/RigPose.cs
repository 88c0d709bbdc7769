namespace Mobbi;

/// <summary>Where the camera stands, and what it looks at.</summary>
readonly record struct RigPose(Vector3 Camera, Vector3 Pivot)
{
    public RigPose Moved(float camera, float pivot) => new(Camera.Add(x: camera), Pivot.Add(x: pivot));

    public static RigPose Lerp(RigPose from, RigPose to, float progress) =>
        new(Blend.Lerp(from.Camera, to.Camera, progress), Blend.Lerp(from.Pivot, to.Pivot, progress));
}
