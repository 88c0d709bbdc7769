namespace Mobbi.RescueAdventure;

/// <summary>
/// Smoke effect of a fire: a short puff of smoke when the flames flare up, and slowly fading steam when water hits them. Dense smoke and
/// steam make a fizzing sound.
/// </summary>
/// <param name="fizzSound">Looping sound of the smoke and steam.</param>
/// <param name="steamRate">Emission rate of steam after a hit by water, in particles per second. A flare-up emits twice as much.</param>
sealed class FireSmoke(ParticleSystem particles, SoundSource fizzSound, float steamRate)
{
    /// <summary>Time that the fire's smoke takes to fade after a tap, in seconds.</summary>
    const float FlareFadeTime = .4f;

    /// <summary>Time that the fire's smoke takes to fade after water hits the fire, in seconds.</summary>
    const float SteamFadeTime = 1;

    /// <summary>Minimum steam at which the fire counts as wet, as a fraction of the steam after a hit by water.</summary>
    const float WetFraction = .4f;

    const float MinAudibleVolume = .1f;

    /// <summary>Density of the smoke, relative to the steam after a hit by water.</summary>
    float density;

    float fadeVelocity;
    bool isSteam;

    /// <summary>Whether water has hit the fire in the last moments.</summary>
    public bool IsWet => isSteam && density > WetFraction;

    /// <summary>Emits a cloud of smoke from flames that blaze up.</summary>
    public void StartFlare()
    {
        density = 2;
        isSteam = false;
    }

    /// <summary>Emits a cloud of steam from flames that water has hit.</summary>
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
