namespace Mobbi.NumberTrain;

/// <summary>Determines where the riders and the cat wait while they are off the screen.</summary>
static class OffscreenStorage
{
    const float DistanceBehindCamera = 50;

    /// <summary>Returns a position on the ground far behind the camera, which the player cannot see.</summary>
    public static Vector3 GetPosition(Component component) =>
        (Camera.GetCameraOf(component).Transform.Position - new Vector3(0, 0, DistanceBehindCamera)) with { Y = 0 };
}
