namespace Mobbi.SpaceExplorers;

/// <summary>Something so far away that it goes along with the viewer.</summary>
public sealed class FollowsCameraX : Component
{
    protected override void OnLateUpdate() =>
        Transform.Position = Transform.Position with { X = Camera.For(this).Transform.Position.X };
}
