namespace Mobbi.Treehouse;

/// <summary>A beam that always reaches from its torch to the spot.</summary>
public sealed class Flashlight_PEEK : Component
{
    public Transform spot = null!;

    /// <summary>How fast it turns.</summary>
    public float speed = 10;

    /// <summary>How long it is as it was drawn.</summary>
    public float divider = 1;

    protected override void OnUpdate()
    {
        var offset = (spot.Position - Transform.Position).AsVector2();
        var target = Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X)));
        Transform.Rotation = Blend.Lerp(Transform.Rotation, target, Time.Delta * speed);
        Transform.LocalScale = Transform.LocalScale with { X = offset.Length() / divider };
    }
}
