namespace Mobbi.OnTheRoad;

/// <summary>Component that rotates a caravan in the direction of its car, with a delay.</summary>
public sealed class StopForTheNIghtTrailerRotation : Component
{
    public Transform carReference = null!;

    Quaternion currentRotation = Quaternion.Identity;

    /// <summary>Rotates the caravan towards the direction of the car. Called once per frame while the car drives.</summary>
    /// <param name="drag">How quickly the caravan follows the car. Higher values mean less delay.</param>
    public void UpdateRotation(float drag)
    {
        float progress = Math.Clamp(Time.Delta * drag, 0, 1);
        currentRotation = Quaternion.Normalize(Quaternion.Lerp(currentRotation, carReference.Rotation, progress));
        Transform.Rotation = currentRotation;
    }

    protected override void OnEnabled() => currentRotation = carReference.Rotation;
}
