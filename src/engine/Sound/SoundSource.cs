namespace Toybox;

/// <summary>
/// Plays clips from where its object is. It has one clip that it can start, pause and place in time, and any number of single sounds
/// over it.
/// </summary>
public sealed class SoundSource : Component
{
    List<PlayingSound> others = [];
    PlayingSound? main;
    SoundClip? clip;
    float position;

    internal override bool ReceivesUpdates => false;

    /// <summary>A playing source that is given another clip stops; single sounds over it ring out.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            main?.Stop();
            clip = value;
            main = null;
            position = 0;
        }
    }

    public bool Loops { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Begins whenever its object is switched on.</summary>
    public bool PlaysOnStart { get; set; }

    /// <summary>0 is the same for both ears wherever it is, 1 comes from its place.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Up to here it is as loud as it can be.</summary>
    public float MinDistance { get; set; } = SoundAttenuation.Stage.MinDistance;

    public float MaxDistance { get; set; } = SoundAttenuation.Stage.MaxDistance;

    public RollOff RollOff { get; set; }

    /// <summary>Degrees over which it is spread: at 180 it has a distance but no side.</summary>
    public float Spread { get; set; }

    /// <summary>What turns it up and down together with others; if none is set, the bus for the kind of its clip.</summary>
    public SoundBus? Bus { get; set; }

    /// <summary>Its clip or any single sound can be heard.</summary>
    public bool IsPlaying =>
        main is { IsPaused: false, IsPlaying: true, IsSkipped: false } || others.Exists(static sound => !sound.IsSkipped);

    public bool IsPaused => main is { IsPaused: true };

    /// <summary>Seconds from the beginning of its clip; 0 once it has ended.</summary>
    public float Position
    {
        get => main is null ? position : (float)main.Position;
        set
        {
            if (main is null) position = value;
            else main.Position = value;
        }
    }

    internal SoundAttenuation Attenuation => new(MinDistance, MaxDistance, RollOff, SpatialBlend, Spread);

    /// <summary>Starts its clip from the beginning, or goes on if it was paused. An engine that runs already runs on.</summary>
    public void Play()
    {
        bool runsOn = Loops && main is { Loops: true, IsPlaying: true, Clip.Kind: SoundKind.Effect };
        if (IsPaused) Resume();
        else if (!runsOn) PlayAt(Sound.Now);
    }

    /// <summary>Starts its clip at a time of <see cref="Sound.Now"/>, to the sample.</summary>
    public void PlayAt(double time)
    {
        float from = position;
        main?.Stop();
        main = null;
        position = 0;
        if (clip is null || !IsActiveAndEnabled) return;
        main = Begin(clip, time, Loops, 1);
        if (main is not null && from > 0) main.Position = from;
    }

    /// <summary>
    /// Plays a single sound over whatever else it plays: the next take of its name. Three dogs that bark in the very same moment are heard
    /// as one.
    /// </summary>
    public void PlayOneShot(SoundClip? clip, float volume = 1)
    {
        if (IsActiveAndEnabled) PlayTake(clip is { TakeCount: > 1 } ? Sound.Group(clip.Name).NextTake() : clip, volume);
    }

    /// <summary>The same for whoever has chosen the take.</summary>
    public void PlayTake(SoundClip? clip, float volume = 1)
    {
        if (clip is null || !IsActiveAndEnabled) return;
        if (Begin(clip, Sound.Now, false, volume, Sound.HasJustStarted(clip.Name, volume, Pitch)) is { } sound) others.Add(sound);
    }

    /// <summary>Ends all that it plays.</summary>
    public void Stop()
    {
        main?.Stop();
        foreach (var sound in others) sound.Stop();
        others.Clear();
        main = null;
        position = 0;
    }

    public void Pause()
    {
        if (main is not null) main.IsPaused = true;
    }

    public void Resume()
    {
        if (main is not null) main.IsPaused = false;
    }

    /// <summary>Sounds from its place in the same way as another source; what it plays is its own affair.</summary>
    public void CopySettings(SoundSource from) =>
        (Bus, SpatialBlend, MinDistance, MaxDistance, RollOff, Spread) =
        (from.Bus, from.SpatialBlend, from.MinDistance, from.MaxDistance, from.RollOff, from.Spread);

    internal void RemoveSound(PlayingSound sound)
    {
        others.Remove(sound);
        if (main == sound) main = null;
    }

    // A copy of a playing source is silent.
    protected override void OnCreated() => (others, main) = ([], null);

    protected override void OnEnabled()
    {
        if (PlaysOnStart) Play();
    }

    protected override void OnDisabled() => Stop();

    PlayingSound? Begin(SoundClip clip, double time, bool loops, float volume, bool isDrowned = false)
    {
        var sound = new PlayingSound(clip, Bus ?? Sound.BusOf(clip.Kind), Sound.FrameAt(time), loops)
        {
            Volume = volume, Source = this, IsSuppressed = isDrowned,
        };
        return Sound.Begin(sound) ? sound : null;
    }
}
