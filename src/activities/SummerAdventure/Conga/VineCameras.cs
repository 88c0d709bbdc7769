namespace Mobbi.SummerAdventure;

/// <summary>
/// Photographer's cameras at the vine: one for wide shots and two for close-ups. All three take wide shots while the vine is empty.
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
