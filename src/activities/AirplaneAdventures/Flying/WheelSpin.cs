namespace Mobbi.AirplaneAdventures;

/// <summary>Spins a wheel of the plane while the plane is on the ground.</summary>
public sealed class WheelSpin : Component
{
    public Airplane airplane = null!;

    protected override void OnLateUpdate()
    {
        // The direction of rotation never changes, because the whole plane turns around.
        if (!airplane.IsInAir || airplane.IsLanding || airplane.Transform.Position.Y <= Airplane.groundLevel)
            Transform.Rotate(z: -Math.Clamp(airplane.PlaneSpeed, 0, 10));
    }
}
