namespace Toybox.Toys.Motion;

/// <summary>Stays upright on something that turns.</summary>
public sealed class StaysUpright : Component
{
    protected override int Order => 100;

    protected override void OnLateUpdate() => Transform.Rotation = Quaternion.Identity;
}
