namespace Mobbi.MarketFair;

/// <summary>Component that rotates a trailer towards the direction of the tractor, with a delay, while the tractor drives.</summary>
public sealed class TrailerRotation_STAT : Component
{
    /// <summary>
    /// Rate at which the trailer turns towards the direction of the tractor, as a fraction of the remaining rotation per second.
    /// </summary>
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
