namespace Toybox.Toys.Motion;

/// <summary>Keeps an object upright while its parent rotates.</summary>
public sealed class StaysUpright : Component
{
    protected override int Order => 100;

    protected override void OnLateUpdate() => Transform.Rotation = Quaternion.Identity;
}
