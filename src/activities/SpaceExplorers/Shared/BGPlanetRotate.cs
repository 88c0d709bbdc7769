namespace Mobbi.SpaceExplorers;

/// <summary>Rotates a background planet about the z-axis.</summary>
public sealed class BGPlanetRotate : Component
{
    /// <summary>Rotation speed of the planet, in degrees per second.</summary>
    public float speed = 5;

    protected override void OnUpdate() => Transform.Rotate(z: speed * Time.Delta);
}
