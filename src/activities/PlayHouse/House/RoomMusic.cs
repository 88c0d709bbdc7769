namespace Mobbi.PlayHouse;

/// <summary>Background music of a room. Fades out while other music is playing, such as a radio, a guitar or a song.</summary>
sealed class RoomMusic : Component
{
    /// <summary>Fade-in speed of the background music, in volume per second. Full volume is 1.</summary>
    const float FadeIn = .5f;

    /// <summary>Fade-out speed of the background music, in volume per second. Full volume is 1.</summary>
    const float FadeOut = 4;

    public SoundSource source = null!;

    /// <summary>Sound sources of other music. The background music is muted while any of them is playing.</summary>
    public SoundSource[] competingSources = [];

    /// <summary>Additional condition for muting the background music, besides <see cref="competingSources"/>. Null for none.</summary>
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
