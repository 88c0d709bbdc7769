namespace Mobbi;

/// <summary>Makes an object in the sky follow the camera at a fixed height, so that it seems infinitely far away.</summary>
sealed class CameraFollower(Transform skyObject, float height)
{
    readonly Transform? camera = Camera.Main?.Transform;
    readonly Vector3 offsetFromCamera = skyObject.Position - (Camera.Main?.Transform.Position ?? default);

    public void Follow()
    {
        if (camera.IsAlive()) skyObject.Position = (camera.Position + offsetFromCamera) with { Y = height };
    }
}
