namespace Mobbi.RescueAdventure;

/// <summary>Sound of a vehicle's engine, which is only heard while the vehicle is on the screen.</summary>
sealed class EngineSound(SoundSource loop)
{
    const float Volume = .16f;

    /// <summary>Time that the sound takes to fade in or out, in seconds.</summary>
    const float FadeTime = 1.25f;

    bool isHeard;
    Coroutine? fade;

    /// <summary>Starts the sound, which is inaudible at first.</summary>
    public void Start()
    {
        isHeard = false;
        loop.Volume = 0;
        loop.Play();
    }

    /// <summary>Ends the sound immediately.</summary>
    public void Stop() => loop.Stop();

    /// <summary>Fades the sound in or out when the vehicle enters or leaves the screen.</summary>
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
