namespace Mobbi;

/// <summary>
/// Moves an object in the sky along with the camera at a fixed height, so that the object seems to be infinitely far away.
/// </summary>
sealed class CameraFollower(Transform rider, float height)
{
    readonly Transform? mainCam = Camera.Main?.Transform;
    readonly Vector3 baseCameraOffset = rider.Position - (Camera.Main?.Transform.Position ?? default);

    public void Follow()
    {
        if (mainCam.IsAlive()) rider.Position = (mainCam.Position + baseCameraOffset) with { Y = height };
    }
}
