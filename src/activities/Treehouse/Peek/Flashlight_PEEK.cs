namespace Mobbi.Treehouse;

/// <summary>Component for the light beam of a torch. The beam always extends from the torch to the light spot.</summary>
public sealed class Flashlight_PEEK : Component
{
    public Transform spot = null!;

    /// <summary>Rate at which the beam turns towards the light spot, per second. Higher values are faster.</summary>
    public float speed = 10;

    /// <summary>Length of the beam's model at scale 1, in units. The length of the beam is divided by it.</summary>
    public float divider = 1;

    protected override void OnUpdate()
    {
        var offset = (spot.Position - Transform.Position).AsVector2();
        var target = Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X)));
        Transform.Rotation = Blend.Lerp(Transform.Rotation, target, Time.Delta * speed);
        Transform.LocalScale = Transform.LocalScale with { X = offset.Length() / divider };
    }
}
