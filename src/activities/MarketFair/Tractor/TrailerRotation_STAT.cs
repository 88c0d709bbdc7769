namespace Mobbi.MarketFair;

/// <summary>Makes a trailer turn after the moving tractor, with a delay.</summary>
public sealed class TrailerRotation_STAT : Component
{
    /// <summary>Turning rate of the trailer, as a fraction of the remaining angle per second.</summary>
    const float RotationRate = .5f;

    public Transform lookAtObject = null!;

    Quaternion currentRotation = Quaternion.Identity;

    public bool CanUpdateRotation { get; private set; } = true;

    public void StartRotationUpdate() => CanUpdateRotation = true;

    public void StopRotationUpdate() => CanUpdateRotation = false;

    protected override void OnEnabled() => currentRotation = lookAtObject.Rotation;

    protected override void OnUpdate()
    {
        if (!CanUpdateRotation) return;
        currentRotation = Blend.Lerp(currentRotation, lookAtObject.Rotation, Time.Delta * RotationRate);
        Transform.Rotation = currentRotation;
    }
}
