namespace Mobbi.WinterHoliday;

/// <summary>Animation of a present hopping and shaking in its spot to prompt the player.</summary>
sealed class PresentWiggle(SantaPresent present)
{
    const float Seconds = .67f;
    const float Height = .15f;
    const float Degrees = 15;
    const float Frequency = 20;

    Coroutine? wiggling;
    Vector3 restPosition;
    Quaternion restRotation;

    /// <summary>Stores the pose to which the present returns after the animation. Called when the present is created.</summary>
    public void StoreRestPose()
    {
        restPosition = present.meshTransform.LocalPosition;
        restRotation = present.meshTransform.LocalRotation;
    }

    /// <summary>Plays the wiggle animation from the beginning.</summary>
    public void Play()
    {
        var mesh = present.meshTransform;
        present.Over(ref wiggling, Seconds, progress =>
        {
            float lift = GetLift(progress);
            mesh.LocalPosition = restPosition.Add(y: Height * lift);
            mesh.LocalRotation = Angle.Euler(0, 0, lift * MathF.Sin(Frequency * Seconds * progress) * Degrees) * restRotation;
        }, () => mesh.SetLocalTransform(restPosition, restRotation, mesh.LocalScale));
    }

    static float GetLift(float progress) =>
        progress < .5f ? Easing.Quadratic.Out(2 * progress) : 1 - Easing.Quadratic.In(2 * progress - 1);
}
