namespace Mobbi.PlayHouse;

/// <summary>The background music of a room. It gives way to a radio, a guitar or a song.</summary>
sealed class HouseTune : Component
{
    /// <summary>Of the full volume, each second.⧉2</summary>
    const float FadeIn = .5f;
    const float FadeOut = 4;

    public SoundSource source = null!;
    public SoundSource[] rivals = [];

    /// <summary>Something else than music asks for quiet.</summary>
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
