namespace Mobbi.RescueAdventure;

/// <summary>Looping engine sound of a vehicle. Audible only while the vehicle is on-screen.</summary>
sealed class EngineSound(SoundSource loop)
{
    const float Volume = .16f;

    /// <summary>Fade duration of the engine sound, in seconds.</summary>
    const float FadeTime = 1.25f;

    bool isHeard;
    Coroutine? fade;

    /// <summary>Starts the engine sound at zero volume.</summary>
    public void Start()
    {
        isHeard = false;
        loop.Volume = 0;
        loop.Play();
    }

    /// <summary>Stops the engine sound immediately, without a fade.</summary>
    public void Stop() => loop.Stop();

    /// <summary>Fades the engine sound in or out when the vehicle enters or leaves the screen. Must be called once per frame.</summary>
    public void Update(bool isOnScreen)
    {
        if (isOnScreen != isHeard) Fade(isOnScreen);
    }

    // A method of its own, because the closure would otherwise be allocated in every frame.
    void Fade(bool isOnScreen)
    {
        isHeard = isOnScreen;
        float startVolume = loop.Volume;
        float targetVolume = isHeard ? Volume : 0;
        loop.Over(ref fade, FadeTime, progress => loop.Volume = float.Lerp(startVolume, targetVolume, progress));
    }
}
