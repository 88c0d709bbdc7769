namespace Mobbi.WorldAnimals;

/// <summary>Sound loop of the drinking lion cub, which fades in and out.</summary>
sealed class DrinkingSound(LionCub cub)
{
    const float FadeTime = .5f;

    Coroutine? fading;

    SoundSource Loop => cub.drinkWaterLoopAudioSource;

    public void Start()
    {
        Loop.Play();
        FadeTo(1);
    }

    public void Stop() => FadeTo(0, onComplete: Loop.Stop);

    void FadeTo(float targetVolume, Action? onComplete = null)
    {
        float startVolume = Loop.Volume;
        cub.Over(ref fading, FadeTime, progress => Loop.Volume = Blend.Lerp(startVolume, targetVolume, progress), onComplete);
    }
}
