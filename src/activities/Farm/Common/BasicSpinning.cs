namespace Mobbi.Farm;

/// <summary>Rotates an object around its own z axis.</summary>
public sealed class BasicSpinning : Component
{
    public Transform rotatingObject = null!;

    /// <summary>Degrees per second.</summary>
    public float rotationSpeed;

    protected override void OnUpdate() => rotatingObject.Rotate(z: rotationSpeed * Time.Delta);
}
