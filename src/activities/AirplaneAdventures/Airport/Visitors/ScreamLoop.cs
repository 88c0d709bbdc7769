namespace Mobbi.AirplaneAdventures;

/// <summary>Looping scream of an airport visitor, which fades in and out.</summary>
sealed class ScreamLoop(SoundSource screamSource)
{
    /// <summary>Fade duration between silence and full volume, in seconds.</summary>
    const float FadeSeconds = .5f;

    /// <summary>Fades the scream towards a target volume from 0 to 1. Call once per frame.</summary>
    public void FadeTowards(float targetScreamVolume)
    {
        if (screamSource.Volume == targetScreamVolume) return;
        if (!screamSource.IsPlaying) screamSource.Play();
        screamSource.Volume = screamSource.Volume.MoveToward(targetScreamVolume, Time.Delta / FadeSeconds);
        if (screamSource.Volume == 0) screamSource.Stop();
    }
}
