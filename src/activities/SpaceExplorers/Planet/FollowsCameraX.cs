namespace Mobbi.SpaceExplorers;

/// <summary>Moves a background object horizontally with the camera, so that it appears infinitely far away.</summary>
public sealed class FollowsCameraX : Component
{
    protected override void OnLateUpdate() =>
        Transform.Position = Transform.Position with { X = Camera.GetCameraOf(this).Transform.Position.X };
}
