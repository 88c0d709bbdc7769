namespace Mobbi.AirplaneAdventures;

/// <summary>Looping scream sound of a visitor, with a fade-in and a fade-out.</summary>
sealed class ScreamLoop(SoundSource screamSource)
{
    /// <summary>Duration of a fade between silence and full volume, in seconds.</summary>
    const float FadeSeconds = .5f;

    /// <summary>Fades the scream towards a target volume from 0 to 1. Called in each frame.</summary>
    public void FadeTowards(float targetScreamVolume)
    {
        if (screamSource.Volume == targetScreamVolume) return;
        if (!screamSource.IsPlaying) screamSource.Play();
        screamSource.Volume = screamSource.Volume.MoveToward(targetScreamVolume, Time.Delta / FadeSeconds);
        if (screamSource.Volume == 0) screamSource.Stop();
    }
}
