namespace Mobbi;

/// <summary>Lets a thing of the sky ride along with the camera, as if it were endlessly far away, at a height of its own.</summary>
sealed class CameraFollower(Transform rider, float height)
{
    readonly Transform? mainCam = Camera.Main?.Transform;
    readonly Vector3 baseCameraOffset = rider.Position - (Camera.Main?.Transform.Position ?? default);

    public void Follow()
    {
        if (mainCam.IsAlive()) rider.Position = (mainCam.Position + baseCameraOffset) with { Y = height };
    }
}
