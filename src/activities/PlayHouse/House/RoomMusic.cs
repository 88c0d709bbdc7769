namespace Mobbi.PlayHouse;

/// <summary>Component for the background music of a room, which fades out while a radio, a guitar or a song is playing.</summary>
sealed class RoomMusic : Component
{
    /// <summary>Fade-in speed of the background music, in volume per second. Full volume is 1.</summary>
    const float FadeIn = .5f;

    /// <summary>Fade-out speed of the background music, in volume per second. Full volume is 1.</summary>
    const float FadeOut = 4;

    public SoundSource source = null!;

    /// <summary>Sound sources of other music. While any of them is playing, the background music is muted.</summary>
    public SoundSource[] competingSources = [];

    /// <summary>
    /// Additional condition, besides <see cref="competingSources"/>, under which the background music is muted. Null for none.
    /// </summary>
    public Func<bool>? IsMuted { get; set; }

    public void Play()
    {
        source.Volume = 0;
        if (BackgroundMusic.IsAllowed) source.Play();
    }

    public void Stop() => source.Stop();

    protected override void OnUpdate()
    {
        bool shouldMute = IsMuted?.Invoke() == true || Array.Exists(competingSources, static other => other.IsPlaying);
        source.Volume = Math.Clamp(source.Volume + (shouldMute ? -FadeOut : FadeIn) * Time.Delta, 0, 1);
    }
}
