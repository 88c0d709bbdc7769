namespace Mobbi.NumberTrain;

/// <summary>
/// Component that plays the background music, which has two layers. When the train is fast, the second layer starts on the beat after a
/// drum fill. When the train is slow, the second layer fades out.
/// </summary>
public sealed class TrainBGMusicController : Component
{
    /// <summary>Minimum speed of the train at which the second layer of the music starts, as a fraction of the top speed.</summary>
    const float RichLayerMinSpeed = .67f;

    /// <summary>Speed of the train below which the second layer of the music fades out, as a fraction of the top speed.</summary>
    const float RichLayerStopSpeed = .33f;

    /// <summary>Time after the start of the music during which no drum fill is played, in seconds.</summary>
    const float QuietSeconds = 4;

    const float FadeTime = .3f;

    /// <summary>Delay between the drum fill and the second layer of the music, in seconds.</summary>
    const float DrumFillSeconds = .33f;

    public Train train = null!;

    public SoundClip ambientClip = null!;

    /// <summary>First layer of the music, which is always played.</summary>
    public SoundClip musicClipBase = null!;

    /// <summary>Second layer of the music, which is only played when the train is fast.</summary>
    public SoundClip musicClipRich = null!;

    /// <summary>Drum fill that introduces the second layer of the music.</summary>
    public SoundClip drumStingClip = null!;

    /// <summary>Tempo of the background music, in beats per minute.</summary>
    public float bpm = 120;

    /// <summary>Time by which the drum fill starts before the beat, in seconds.</summary>
    public float drumPickupOffset = .14f;

    SoundSource? bgMusicBase;
    SoundSource? bgMusicRich;

    // Coroutine that fades the second layer of the music in or out, or null.
    Coroutine? richLayerChange;

    double timeAtStart;

    // Whether the second layer of the music is playing. Initially true, because the train arrives at top speed.
    bool isRichLayerPlaying = true;

    protected override void OnStarted()
    {
        if (!BackgroundMusic.IsAllowed) return;
        AddLayer(ambientClip);
        bgMusicBase = AddLayer(musicClipBase);
        bgMusicRich = AddLayer(musicClipRich);
        timeAtStart = Time.Now;
    }

    protected override void OnUpdate()
    {
        if (bgMusicBase is null) return;
        float speed = MathF.Abs(train.CurrentSpeed) / train.topSpeed;
        bool isDriving = !train.IsDragged && train.Interactable;
        if (!isRichLayerPlaying && speed > RichLayerMinSpeed && isDriving)
            Restart(ref richLayerChange, StartOnBeat(bgMusicBase, bgMusicRich!));
        else if (isRichLayerPlaying && speed < RichLayerStopSpeed) Restart(ref richLayerChange, FadeOutAndStop(bgMusicRich!));
    }

    SoundSource AddLayer(SoundClip clip)
    {
        var layer = Object.AddSoundLoop(clip);
        layer.Play();
        return layer;
    }

    IEnumerator<Wait> StartOnBeat(SoundSource baseLayer, SoundSource richLayer)
    {
        isRichLayerPlaying = true;
        yield return Wait.For(WaitForBeat(baseLayer));
        if (Time.Now - timeAtStart > QuietSeconds) baseLayer.PlayOneShot(drumStingClip);
        yield return Wait.Seconds(DrumFillSeconds);
        richLayer.Position = baseLayer.Position;
        richLayer.Play();
        float startVolume = richLayer.Volume;
        yield return Over(FadeTime, progress => richLayer.Volume = float.Lerp(startVolume, 1, progress));
    }

    // Waits for the next beat, at which the time since the last beat starts again.
    IEnumerator<Wait> WaitForBeat(SoundSource baseLayer)
    {
        const float BeatTolerance = .1f;
        float beatSeconds = 60 / bpm;
        float previousTime = BeatTolerance;
        for (double time = GetTimeSinceBeat(); time > previousTime; time = GetTimeSinceBeat())
        {
            previousTime = (float)time;
            yield return Wait.NextFrame;
        }

        double GetTimeSinceBeat() => (baseLayer.Position + drumPickupOffset) % beatSeconds;
    }

    IEnumerator<Wait> FadeOutAndStop(SoundSource richLayer)
    {
        isRichLayerPlaying = false;
        float startVolume = richLayer.Volume;
        yield return Over(FadeTime, progress => richLayer.Volume = float.Lerp(startVolume, 0, progress));
        richLayer.Stop();
    }
}
