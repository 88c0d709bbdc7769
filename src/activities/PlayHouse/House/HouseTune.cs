namespace Mobbi.PlayHouse;

/// <summary>Background music of a room. It fades out while a radio, a guitar or a song is playing.</summary>
sealed class HouseTune : Component
{
    /// <summary>Increase of the volume per second. The full volume is 1.</summary>
    const float FadeIn = .5f;

    /// <summary>Decrease of the volume per second.</summary>
    const float FadeOut = 4;

    public SoundSource source = null!;

    /// <summary>Sources of other music.</summary>
    public SoundSource[] rivals = [];

    /// <summary>Additional condition for muting the music, or null.</summary>
    public Func<bool>? IsMuted { get; set; }

    public void Play()
    {
        source.Volume = 0;
        if (BackgroundMusic.IsAllowed) source.Play();
    }

    public void Stop() => source.Stop();

    protected override void OnUpdate()
    {
        bool givesWay = IsMuted?.Invoke() == true || Array.Exists(rivals, static rival => rival.IsPlaying);
        source.Volume = Math.Clamp(source.Volume + (givesWay ? -FadeOut : FadeIn) * Time.Delta, 0, 1);
    }
}
