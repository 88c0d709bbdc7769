namespace Mobbi.NumberTrain;

/// <summary>Provides the off-screen position where the riders and the cat wait.</summary>
static class OffscreenStorage
{
    const float DistanceBehindCamera = 50;

    /// <summary>Returns an off-screen position on the ground, far behind the camera.</summary>
    public static Vector3 GetPosition(Component component) =>
        (Camera.GetCameraOf(component).Transform.Position - new Vector3(0, 0, DistanceBehindCamera)) with { Y = 0 };
}
