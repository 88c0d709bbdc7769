namespace Mobbi.OnTheRoad;

/// <summary>Turns a caravan to follow its car, with a delay.</summary>
public sealed class StopForTheNIghtTrailerRotation : Component
{
    public Transform carReference = null!;

    Quaternion currentRotation = Quaternion.Identity;

    /// <summary>Turns the caravan towards the direction of the car. Called once per frame while the car drives.</summary>
    /// <param name="drag">Rate at which the caravan follows the car, as a fraction of the remaining angle per second. Higher values mean
    /// less delay.</param>
    public void UpdateRotation(float drag)
    {
        float progress = Math.Clamp(Time.Delta * drag, 0, 1);
        currentRotation = Quaternion.Normalize(Quaternion.Lerp(currentRotation, carReference.Rotation, progress));
        Transform.Rotation = currentRotation;
    }

    protected override void OnEnabled() => currentRotation = carReference.Rotation;
}
