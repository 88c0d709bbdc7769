namespace Mobbi.AirplaneAdventures;

/// <summary>Turns while the plane rolls.</summary>
public sealed class WheelSpin : Component
{
    public Airplane airplane = null!;

    protected override void OnLateUpdate()
    {
        // The plane is turned round as a whole, so ahead is always the same way for its wheels.
        if (!airplane.IsInAir || airplane.IsLanding || airplane.Transform.Position.Y <= Airplane.groundlevel)
            Transform.Rotate(z: -Math.Clamp(airplane.PlaneSpeed, 0, 10));
    }
}
