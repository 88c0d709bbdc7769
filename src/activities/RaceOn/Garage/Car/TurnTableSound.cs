namespace Mobbi.RacingCars;

/// <summary>
/// Sound of a turntable, whose volume and pitch rise with the speed. Both are smoothed, because the player does not drag evenly.
/// </summary>
sealed class TurnTableSound
{
    /// <summary>Rotation per frame at which the sound reaches full volume, in hundredths of a degree.</summary>
    const float MaxVolumeStep = 360;

    /// <summary>Minimum rotation per frame that makes a sound, in hundredths of a degree.</summary>
    const float MinAudibleStep = 15;

    /// <summary>Volume below which the sound stops, from 0 to 1.</summary>
    const float MinVolume = .05f;

    /// <summary>
    /// Volume at the minimum audible speed, from 0 to 1. At full speed, the volume is higher by <see cref="VolumeRange"/>.
    /// </summary>
    const float MinMovingVolume = .5f;

    const float VolumeRange = .5f;

    /// <summary>
    /// Pitch at rest, as a multiple of the original pitch. At full speed, the pitch is higher by <see cref="PitchRange"/>.
    /// </summary>
    const float MinPitch = .55f;

    const float PitchRange = .45f;
    const float SmoothTime = .1f;

    float accumulatedDegrees;
    float smoothVolume;
    float volumeChangeVelocity;
    float smoothPitch;
    float pitchChangeVelocity;

    /// <summary>Adds a rotation of the turntable in the current frame.</summary>
    /// <param name="degrees">Angle of the rotation. Its sign has no effect.</param>
    public void AddRotation(float degrees) => accumulatedDegrees += MathF.Abs(degrees);

    /// <summary>Adjusts the sound to the rotations since the last call. Called in each frame.</summary>
    public void Update(SoundSource source)
    {
        float step = MathF.Min(accumulatedDegrees * 100, MaxVolumeStep);
        float relativeSpeed = step / MaxVolumeStep;
        accumulatedDegrees = 0;
        float targetVolume = step < MinAudibleStep ? 0 : MinMovingVolume + VolumeRange * relativeSpeed;
        float targetPitch = MinPitch + PitchRange * relativeSpeed;
        smoothVolume = Smooth.Damp(smoothVolume, targetVolume, ref volumeChangeVelocity, SmoothTime);
        source.Volume = smoothVolume;
        smoothPitch = Smooth.Damp(smoothPitch, targetPitch, ref pitchChangeVelocity, SmoothTime);
        source.Pitch = smoothPitch;
        if (smoothVolume < MinVolume) source.Stop();
        else if (!source.IsPlaying) source.Play();
    }
}
