namespace Mobbi.PlayHouse;

/// <summary>The long sounds of the bedroom, which fade in and out: story, guitar, snoring and the night's music.</summary>
sealed class BedroomAudio : Component
{
    public SoundSource oneShotAudio = null!;
    public SoundSource guitarAudio = null!;
    public SoundSource bgMusicAudio = null!;
    public SoundSource readingAudio = null!;
    public SoundSource snoringAudio = null!;

    readonly Dictionary<SoundSource, Coroutine> fades = [];

    /// <summary>Returns the seconds that the story takes: none if the last one is still heard.</summary>
    public float StartReading(SoundClip clip)
    {
        if (readingAudio.IsPlaying) return 0;
        readingAudio.Volume = 0;
        readingAudio.Clip = clip;
        FadeIn(readingAudio, 3);
        return clip.Duration();
    }

    public void StopReading() => FadeOut(readingAudio, 1);

    public void PlayGuitar(SoundClip clip)
    {
        guitarAudio.Clip = clip;
        FadeIn(guitarAudio, 1);
    }

    public void StopGuitar() => FadeOut(guitarAudio, .25f);

    public void StartSnoring() => FadeIn(snoringAudio, 2);

    public void StopSnoring() => FadeOut(snoringAudio, .5f);

    /// <summary>By day the source has no clip.</summary>
    public void SetBackgroundMusic(bool on)
    {
        if (!on) FadeOut(bgMusicAudio, 1.5f);
        else if (BackgroundMusic.IsAllowed) FadeIn(bgMusicAudio, 2);
    }

    // Two tunes at once would be no lullaby.
    protected override void OnUpdate()
    {
        if (guitarAudio.IsPlaying) bgMusicAudio.Pause();
        else bgMusicAudio.Resume();
    }

    void FadeIn(SoundSource source, float seconds)
    {
        source.Play();
        FadeAudio(source, 1, seconds);
    }

    void FadeOut(SoundSource source, float seconds) => FadeAudio(source, 0, seconds, source.Stop);

    void FadeAudio(SoundSource source, float endVolume, float seconds, Action? onComplete = null)
    {
        float startVolume = source.Volume;
        fades.GetValueOrDefault(source)?.Stop();
        fades[source] = Over(seconds, progress => source.Volume = float.Lerp(startVolume, endVolume, progress), onComplete: onComplete);
    }
}
