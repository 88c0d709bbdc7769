namespace Mobbi.RescueAdventure;

/// <summary>
/// Smoke effect of a fire: a short puff of smoke when it flares up, and slowly fading steam when water hits it. Dense smoke and steam hiss.
/// </summary>
/// <param name="fizzSound">Looping hiss of the smoke and steam.</param>
/// <param name="steamRate">Emission rate of the steam after a hit by water, in particles per second. A flare-up emits twice as
/// much.</param>
sealed class FireSmoke(ParticleSystem particles, SoundSource fizzSound, float steamRate)
{
    /// <summary>Smoothing time for the smoke to fade after a flare-up, in seconds.</summary>
    const float FlareFadeTime = .4f;

    /// <summary>Smoothing time for the steam to fade after a hit by water, in seconds.</summary>
    const float SteamFadeTime = 1;

    /// <summary>Minimum steam density for the fire to count as wet. The density is 1 right after a hit by water.</summary>
    const float WetFraction = .4f;

    const float MinAudibleVolume = .1f;

    /// <summary>Density of the smoke or steam. It is 1 right after a hit by water, and 2 right after a flare-up.</summary>
    float density;

    float fadeVelocity;
    bool isSteam;

    /// <summary>Whether water has hit the fire very recently.</summary>
    public bool IsWet => isSteam && density > WetFraction;

    /// <summary>Emits a puff of smoke when the fire flares up.</summary>
    public void StartFlare()
    {
        density = 2;
        isSteam = false;
    }

    /// <summary>Emits steam when water hits the fire.</summary>
    public void StartSteam()
    {
        density = 1;
        isSteam = true;
    }

    /// <summary>Fades out the smoke and its sound. Must be called once per frame.</summary>
    public void Fade()
    {
        density = Smooth.Damp(density, 0, ref fadeVelocity, isSteam ? SteamFadeTime : FlareFadeTime);
        particles.Rate = density * steamRate;
        fizzSound.PlayLoopAt(MathF.Min(density, 1), MinAudibleVolume);
    }
}
