namespace Mobbi.Farm;

/// <summary>Keeps something turning about its own z axis.</summary>
public sealed class BasicSpinning : Component
{
    public Transform rotatingObject = null!;

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed;

    protected override void OnUpdate() => rotatingObject.Rotate(z: rotationSpeed * Time.Delta);
}
