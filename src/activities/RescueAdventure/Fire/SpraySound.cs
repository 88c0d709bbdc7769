namespace Mobbi.RescueAdventure;

/// <summary>Looping sound of a water jet, with fade-in and fade-out.</summary>
sealed class SpraySound(SoundSource loop)
{
    /// <summary>Duration of a full fade-in or fade-out, in seconds.</summary>
    const float FadeTime = .2f;

    float targetVolume;
    Coroutine? fade;

    public void FadeIn() => FadeTo(1);

    public void FadeOut() => FadeTo(0);

    void FadeTo(float volume)
    {
        if (targetVolume == volume) return;
        targetVolume = volume;
        if (volume > 0 && !loop.IsPlaying) loop.Play();
        float startVolume = loop.Volume;
        loop.Over(ref fade, MathF.Abs(volume - startVolume) * FadeTime, progress => loop.Volume = float.Lerp(startVolume, volume, progress),
            onComplete: () =>
            {
                if (volume == 0) loop.Stop();
            });
    }
}
