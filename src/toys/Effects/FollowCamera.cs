namespace Toybox.Toys.Effects;

/// <summary>Camera that follows a target at a constant offset.</summary>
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
