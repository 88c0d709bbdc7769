namespace Toybox.Toys.Effects;

/// <summary>Lets a lens go along with somebody, and see him as it does at first.</summary>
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
