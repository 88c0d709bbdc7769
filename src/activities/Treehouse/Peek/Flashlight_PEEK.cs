namespace Mobbi.Treehouse;

/// <summary>Light beam of a torch, which always reaches from the torch to the light spot.</summary>
public sealed class Flashlight_PEEK : Component
{
    public Transform spot = null!;

    /// <summary>Exponential smoothing rate for turning the beam towards the light spot, per second. Higher values are faster.</summary>
    public float speed = 10;

    /// <summary>Length of the beam's model at scale 1, in units. Used to scale the beam to the distance of the light spot.</summary>
    public float divider = 1;

    Vector2 OffsetToSpot => (spot.Position - Transform.Position).AsVector2();

    // The beam points at the light spot as soon as the torch is switched on.
    protected override void OnEnabled() => Transform.Rotation = GetRotationTo(OffsetToSpot);

    protected override void OnUpdate()
    {
        var offset = OffsetToSpot;
        Transform.Rotation = Blend.Lerp(Transform.Rotation, GetRotationTo(offset), Time.Delta * speed);
        Transform.LocalScale = Transform.LocalScale with { X = offset.Length() / divider };
    }

    static Quaternion GetRotationTo(Vector2 offset) => Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X)));
}
