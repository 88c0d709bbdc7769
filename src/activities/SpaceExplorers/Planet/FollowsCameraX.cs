namespace Mobbi.SpaceExplorers;

/// <summary>Component that moves a distant object horizontally with the camera, so that it seems infinitely far away.</summary>
public sealed class FollowsCameraX : Component
{
    protected override void OnLateUpdate() =>
        Transform.Position = Transform.Position with { X = Camera.GetCameraOf(this).Transform.Position.X };
}
