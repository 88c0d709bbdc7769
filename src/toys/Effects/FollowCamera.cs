namespace Toybox.Toys.Effects;

/// <summary>Makes a camera follow a target, and keeps the initial offset between them.</summary>
public class FollowCamera : Component
{
    public Transform target = null!;

    Vector3? offset;

    protected override void OnLateUpdate()
    {
        if (!target.IsAlive()) return;
        offset ??= Transform.Position - target.Position;
        Transform.Position = target.Position + offset.Value;
    }
}
