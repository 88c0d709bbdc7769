namespace Mobbi.PlayHouse;

/// <summary>Plays the bedroom's long sounds with fades: the story, the guitar, the snoring and the night music.</summary>
sealed class BedroomAudio : Component
{
    public SoundSource oneShotAudio = null!;
    public SoundSource guitarAudio = null!;
    public SoundSource bgMusicAudio = null!;
    public SoundSource readingAudio = null!;
    public SoundSource snoringAudio = null!;

    readonly Dictionary<SoundSource, Coroutine> fades = [];

    /// <summary>Plays the recording of the story. Returns its duration in seconds, or 0 if the story is already playing.</summary>
    public float StartReading(SoundClip clip)
    {
        if (readingAudio.IsPlaying) return 0;
        readingAudio.Volume = 0;
        readingAudio.Clip = clip;
        FadeIn(readingAudio, seconds: 3);
        return clip.Duration();
    }

    public void StopReading() => FadeOut(readingAudio, seconds: 1);

    public void PlayGuitar(SoundClip clip)
    {
        guitarAudio.Clip = clip;
        FadeIn(guitarAudio, seconds: 1);
    }

    public void StopGuitar() => FadeOut(guitarAudio, seconds: .25f);

    public void StartSnoring() => FadeIn(snoringAudio, seconds: 2);

    public void StopSnoring() => FadeOut(snoringAudio, seconds: .5f);

    /// <summary>Fades the night music in or out. Has no effect by day.</summary>
    public void SetBackgroundMusic(bool on)
    {
        if (!on) FadeOut(bgMusicAudio, seconds: 1.5f);
        else if (BackgroundMusic.IsAllowed) FadeIn(bgMusicAudio, seconds: 2);
    }

    // Pauses the night music while the guitar is playing. Called once per frame.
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

    void FadeAudio(SoundSource source, float endVolume, float seconds, Action? onComplete = null)
    {
        float startVolume = source.Volume;
        fades.GetValueOrDefault(source)?.Stop();
        fades[source] = Over(seconds, progress => source.Volume = float.Lerp(startVolume, endVolume, progress), onComplete: onComplete);
    }

    void FadeOut(SoundSource source, float seconds) => FadeAudio(source, 0, seconds, source.Stop);
}
