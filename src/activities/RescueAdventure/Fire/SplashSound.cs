namespace Mobbi.RescueAdventure;

/// <summary>Looping splash sound of water hitting something. It is loud after each hit, and fades out when the hits stop.</summary>
sealed class SplashSound(SoundSource loop)
{
    /// <summary>Volume right after a hit. The value is above 1 to keep the sound at full volume for a moment before it fades.</summary>
    const float HitVolume = 2;

    /// <summary>Smoothing time of the fade-out, in seconds.</summary>
    const float FadeTime = .2f;

    const float MinAudibleVolume = .1f;

    float volume;
    float fadeVelocity;

    public void HandleHit() => volume = HitVolume;

    /// <summary>Fades out the splash sound after the last hit. Must be called once per frame.</summary>
    public void Fade()
    {
        volume = Smooth.Damp(volume, 0, ref fadeVelocity, FadeTime);
        loop.Volume = MathF.Min(volume, 1);
        if (volume > MinAudibleVolume && !loop.IsPlaying) loop.Play();
        else if (volume < MinAudibleVolume && loop.IsPlaying) loop.Pause();
    }
}
