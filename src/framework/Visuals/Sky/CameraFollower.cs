namespace Mobbi;

/// <summary>
/// Moves an object in the sky along with the camera at a fixed height, so that the object seems to be infinitely far away.
/// </summary>
sealed class CameraFollower(Transform skyObject, float height)
{
    readonly Transform? mainCam = Camera.Main?.Transform;
    readonly Vector3 baseCameraOffset = skyObject.Position - (Camera.Main?.Transform.Position ?? default);

    public void Follow()
    {
        if (mainCam.IsAlive()) skyObject.Position = (mainCam.Position + baseCameraOffset) with { Y = height };
    }
}
