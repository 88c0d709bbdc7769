namespace Mobbi.OnTheRoad;

/// <summary>A trailer hangs on its car, and takes a moment to turn after it.</summary>
public sealed class StopForTheNIghtTrailerRotation : Component
{
    public Transform carReference = null!;

    Quaternion currentRotation = Quaternion.Identity;

    public void UpdateRotation(float drag)
    {
        currentRotation = Quaternion.Normalize(Quaternion.Lerp(currentRotation, carReference.Rotation,
            Math.Clamp(Time.Delta * drag, 0, 1)));
        Transform.Rotation = currentRotation;
    }

    protected override void OnEnabled() => currentRotation = carReference.Rotation;
}
