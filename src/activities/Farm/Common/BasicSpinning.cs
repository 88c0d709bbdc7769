namespace Mobbi.Farm;

/// <summary>Continuously rotates an object about its local z axis.</summary>
public sealed class BasicSpinning : Component
{
    public Transform rotatingObject = null!;

    /// <summary>Rotation speed, in degrees per second.</summary>
    public float rotationSpeed;

    protected override void OnUpdate() => rotatingObject.Rotate(z: rotationSpeed * Time.Delta);
}
