namespace Mobbi.NumberTrain;

/// <summary>
/// The music of the journey. Its rich layer comes in on the beat, with a roll of drums, whenever the train is fast, and goes when it is
/// slow.
/// </summary>
public sealed class TrainBGMusicController : Component
{
    /// <summary>Shares of the top speed at which the rich layer comes and goes.⧉2</summary>
    const float Fast = .67f;
    const float Slow = .33f;

    /// <summary>Seconds at the beginning without a roll of drums.</summary>
    const float QuietSeconds = 4;

    const float FadeTime = .3f;

    public Train train = null!;

    public SoundClip ambientClip = null!;
    public SoundClip musicClipBase = null!;
    public SoundClip musicClipRich = null!;
    public SoundClip drumStingClip = null!;

    public float bpm = 120;

    /// <summary>Seconds by which the drums begin before the beat.</summary>
    public float drumPickupOffset = .14f;

    SoundSource? bgMusicBase;
    SoundSource? bgMusicRich;
    Coroutine? richLayer;
    double timeAtStart;

    // It rolls in with the train.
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
        if (!isRichLayerPlaying && speed > Fast && !train.IsDragged && train.Interactable)
            Restart(ref richLayer, PickUp(bgMusicBase, bgMusicRich!));
        else if (isRichLayerPlaying && speed < Slow) Restart(ref richLayer, FadeOutAndStop(bgMusicRich!));
    }

    SoundSource AddLayer(SoundClip clip)
    {
        var layer = Object.WithLoop(clip);
        layer.Play();
        return layer;
    }

    IEnumerator<Wait> PickUp(SoundSource low, SoundSource rich)
    {
        isRichLayerPlaying = true;
        float beat = 60 / bpm;
        float last = .1f;
        while ((low.Position + drumPickupOffset) % beat is var now && now > last)
        {
            last = (float)now;
            yield return Wait.Frame;
        }
        if (Time.Now - timeAtStart > QuietSeconds) low.PlayOneShot(drumStingClip);
        yield return Wait.Seconds(.33f);
        rich.Position = low.Position;
        rich.Play();
        float from = rich.Volume;
        yield return Over(FadeTime, progress => rich.Volume = float.Lerp(from, 1, progress));
    }

    IEnumerator<Wait> FadeOutAndStop(SoundSource rich)
    {
        isRichLayerPlaying = false;
        float from = rich.Volume;
        yield return Over(FadeTime, progress => rich.Volume = float.Lerp(from, 0, progress));
        rich.Stop();
    }
}
