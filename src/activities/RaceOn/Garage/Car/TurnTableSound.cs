namespace Mobbi.RacingCars;

/// <summary>Turntable sound. Its volume and pitch rise with the rotation speed, smoothed to even out irregular drags.</summary>
sealed class TurnTableSound
{
    /// <summary>Rotation per frame at which the sound reaches full volume, in hundredths of a degree.</summary>
    const float MaxVolumeStep = 360;

    /// <summary>Minimum rotation per frame for the turntable to make a sound, in hundredths of a degree.</summary>
    const float MinAudibleStep = 15;

    /// <summary>Volume below which the sound stops, from 0 to 1.</summary>
    const float MinVolume = .05f;

    /// <summary>Volume at the minimum audible speed, from 0 to 1. Rises by <see cref="VolumeRange"/> up to full speed.</summary>
    const float MinMovingVolume = .5f;

    const float VolumeRange = .5f;

    /// <summary>Pitch multiplier at rest. Rises by <see cref="PitchRange"/> up to full speed.</summary>
    const float MinPitch = .55f;

    const float PitchRange = .45f;
    const float SmoothTime = .1f;

    float accumulatedDegrees;
    float smoothVolume;
    float volumeChangeVelocity;
    float smoothPitch;
    float pitchChangeVelocity;

    /// <summary>Registers a rotation of the turntable in the current frame.</summary>
    /// <param name="degrees">Rotation angle. The sign is ignored.</param>
    public void AddRotation(float degrees) => accumulatedDegrees += MathF.Abs(degrees);

    /// <summary>Updates the volume and pitch from the rotation since the last call. Call this every frame.</summary>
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
