namespace Mobbi.SummerAdventure;

/// <summary>
/// Cameras of the photographer at the vine. While the vine is empty, both cameras for close-ups show the same view as the one for the wide
/// shot.
/// </summary>
sealed class VineCameras(VineController vine)
{
    readonly (Vector3 Position, Quaternion Rotation) wideShot = GetPose(vine.camera1);
    readonly (Vector3 Position, Quaternion Rotation) leftCloseUp = GetPose(vine.camera2);
    readonly (Vector3 Position, Quaternion Rotation) rightCloseUp = GetPose(vine.camera3);

    public void SetCameraPosition(bool isVineEmpty)
    {
        Place(vine.camera2, isVineEmpty ? wideShot : leftCloseUp);
        Place(vine.camera3, isVineEmpty ? wideShot : rightCloseUp);
    }

    static (Vector3 Position, Quaternion Rotation) GetPose(Transform camera) => (camera.Position, camera.Rotation);

    static void Place(Transform camera, (Vector3 Position, Quaternion Rotation) pose) => camera.SetPose(pose.Position, pose.Rotation);
}
