namespace Mobbi.NumberTrain;

/// <summary>
/// Plays the background music in two layers. When the train is fast, the second layer starts on the beat after a drum fill. When the train
/// is slow, it fades out.
/// </summary>
public sealed class TrainBGMusicController : Component
{
    /// <summary>Minimum train speed for the second music layer to start, as a fraction of the top speed.</summary>
    const float RichLayerMinSpeed = .67f;

    /// <summary>Train speed below which the second music layer fades out, as a fraction of the top speed.</summary>
    const float RichLayerStopSpeed = .33f;

    /// <summary>Time after the start of the music without drum fills, in seconds.</summary>
    const float QuietSeconds = 4;

    const float FadeTime = .3f;

    /// <summary>Delay between the start of the drum fill and the start of the second music layer, in seconds.</summary>
    const float DrumFillSeconds = .33f;

    public Train train = null!;

    public SoundClip ambientClip = null!;

    /// <summary>First music layer, which always plays.</summary>
    public SoundClip musicClipBase = null!;

    /// <summary>Second music layer, which plays only while the train is fast.</summary>
    public SoundClip musicClipRich = null!;

    /// <summary>Drum fill that introduces the second music layer.</summary>
    public SoundClip drumStingClip = null!;

    /// <summary>Tempo of the background music, in beats per minute.</summary>
    public float bpm = 120;

    /// <summary>Lead time of the drum fill before the beat, in seconds.</summary>
    public float drumPickupOffset = .14f;

    SoundSource bgMusicBase = null!;
    SoundSource bgMusicRich = null!;

    // Coroutine that fades the second layer of the music in or out, or null.
    Coroutine? richLayerChange;

    double timeAtStart;

    // Whether the second layer of the music is playing. Initially true, because the train arrives at top speed.
    bool isRichLayerPlaying = true;

    float TimeSinceBeat => (bgMusicBase.Position + drumPickupOffset) % (60 / bpm);

    protected override void OnStarted()
    {
        IsEnabled = BackgroundMusic.IsAllowed;
        if (!IsEnabled) return;
        PlayLoop(ambientClip);
        bgMusicBase = PlayLoop(musicClipBase);
        bgMusicRich = PlayLoop(musicClipRich);
        timeAtStart = Time.Now;
    }

    protected override void OnUpdate()
    {
        float speed = MathF.Abs(train.CurrentSpeed) / train.topSpeed;
        bool isDriving = !train.IsDragged && train.Interactable;
        if (!isRichLayerPlaying && speed > RichLayerMinSpeed && isDriving) ChangeRichLayer(isPlaying: true, StartOnBeat());
        else if (isRichLayerPlaying && speed < RichLayerStopSpeed) ChangeRichLayer(isPlaying: false, FadeOutAndStop());
    }

    SoundSource PlayLoop(SoundClip clip)
    {
        var layer = Object.AddSoundLoop(clip);
        layer.Play();
        return layer;
    }

    void ChangeRichLayer(bool isPlaying, IEnumerator<Wait> steps)
    {
        isRichLayerPlaying = isPlaying;
        Restart(ref richLayerChange, steps);
    }

    IEnumerator<Wait> StartOnBeat()
    {
        yield return Wait.For(WaitForBeat());
        if (Time.Now - timeAtStart > QuietSeconds) bgMusicBase.PlayOneShot(drumStingClip);
        yield return Wait.Seconds(DrumFillSeconds);
        bgMusicRich.Position = bgMusicBase.Position;
        bgMusicRich.Play();
        yield return FadeRichLayer(1);
    }

    IEnumerator<Wait> FadeOutAndStop()
    {
        yield return FadeRichLayer(0);
        bgMusicRich.Stop();
    }

    Coroutine FadeRichLayer(float volume)
    {
        float startVolume = bgMusicRich.Volume;
        return Over(FadeTime, progress => bgMusicRich.Volume = float.Lerp(startVolume, volume, progress));
    }

    // Waits for the next beat, at which the time since the last beat starts again. A beat that has just passed also counts.
    IEnumerator<Wait> WaitForBeat()
    {
        const float BeatTolerance = .1f;
        float previous = BeatTolerance;
        // The sound thread advances the time, so it is read only once per frame.
        for (float time = TimeSinceBeat; time > previous; time = TimeSinceBeat)
        {
            previous = time;
            yield return Wait.NextFrame;
        }
    }
}
