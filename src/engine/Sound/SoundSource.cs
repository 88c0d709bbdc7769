namespace Toybox;

/// <summary>
/// Audio source that plays clips at the position of its object. Its main clip can be paused and seeked; any number of one-shot sounds can
/// play on top.
/// </summary>
public sealed class SoundSource : SpatialSource
{
    List<PlayingSound> oneShots = [];
    PlayingSound? mainSound;
    SoundClip? clip;

    // Position at which the main clip will start, in seconds.
    float startPosition;

    internal override bool ReceivesUpdates => false;

    /// <summary>Main clip, which can be paused and seeked. Changing it stops the previous clip, but not the one-shot sounds.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            StopMainClip();
            clip = value;
        }
    }

    public bool Loops { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Whether the main clip plays automatically whenever the object is activated.</summary>
    public bool PlaysOnStart { get; set; }

    /// <summary>Whether the main clip or a one-shot sound is playing.</summary>
    public bool IsPlaying => mainSound is { IsPaused: false, IsPlaying: true, IsDismissedByTouch: false }
        || oneShots.Exists(static sound => !sound.IsDismissedByTouch);

    public bool IsPaused => mainSound is { IsPaused: true };

    /// <summary>Playback position in the main clip, in seconds, or 0 after the clip has ended. Can be set before the clip starts.</summary>
    public float Position
    {
        get => mainSound is null ? startPosition : (float)mainSound.Position;
        set
        {
            if (mainSound is null) startPosition = value;
            else mainSound.Position = value;
        }
    }

    /// <summary>
    /// Plays the main clip from the beginning, or resumes it if it is paused. A looping effect that is already playing, such as an engine,
    /// does not restart.
    /// </summary>
    public void Play()
    {
        if (IsPaused)
        {
            Resume();
            return;
        }
        bool isEffectLoopPlaying = Loops && mainSound is { Loops: true, IsPlaying: true, Clip.Kind: SoundKind.Effect };
        if (!isEffectLoopPlaying) PlayAt(Sound.Now);
    }

    /// <summary>Schedules the main <see cref="Clip"/> to start at an exact time, in seconds on the <see cref="Sound.Now"/> clock.</summary>
    public void PlayAt(double time)
    {
        float firstPosition = startPosition;
        StopMainClip();
        if (clip is null || !IsActiveAndEnabled) return;
        mainSound = Begin(clip, time, Loops, volume: 1);
        if (mainSound is not null && firstPosition > 0) mainSound.Position = firstPosition;
    }

    /// <summary>
    /// Plays a clip once, on top of the other sounds of this source. If the clip has several variants, they take turns. If several sources
    /// play the same clip at the same time, only one of them is heard.
    /// </summary>
    public void PlayOneShot(SoundClip? clip, float volume = 1)
    {
        if (!IsActiveAndEnabled) return;
        if (clip is { VariantCount: > 1 }) clip = Sound.GetGroup(clip.Name).TakeNextVariant();
        PlayExactClip(clip, volume);
    }

    /// <summary>
    /// Plays exactly the given clip once, on top of the other sounds of this source. Unlike <see cref="PlayOneShot"/>, does not switch to
    /// another variant.
    /// </summary>
    public void PlayExactClip(SoundClip? clip, float volume = 1)
    {
        if (clip is null || !IsActiveAndEnabled) return;
        bool isSuppressed = Sound.HasJustStarted(clip.Name, volume, Pitch);
        if (Begin(clip, Sound.Now, loops: false, volume, isSuppressed) is { } sound) oneShots.Add(sound);
    }

    /// <summary>Stops the main clip and all one-shot sounds.</summary>
    public void Stop()
    {
        StopMainClip();
        foreach (var sound in oneShots) sound.Stop();
        oneShots.Clear();
    }

    public void Pause() => mainSound?.IsPaused = true;

    public void Resume() => mainSound?.IsPaused = false;

    internal void RemoveSound(PlayingSound sound)
    {
        oneShots.Remove(sound);
        if (mainSound == sound) mainSound = null;
    }

    protected override void OnCreated()
    {
        // A copy of a playing source is initially silent.
        oneShots = [];
        mainSound = null;
    }

    protected override void OnEnabled()
    {
        if (PlaysOnStart) Play();
    }

    protected override void OnDisabled() => Stop();

    void StopMainClip()
    {
        mainSound?.Stop();
        mainSound = null;
        startPosition = 0;
    }

    PlayingSound? Begin(SoundClip clip, double time, bool loops, float volume, bool isSuppressed = false)
    {
        var sound = new PlayingSound(clip, Bus ?? Sound.GetKindBus(clip.Kind), Sound.FrameAt(time), loops)
        {
            Volume = volume,
            Source = this,
            IsSilencedByOthers = isSuppressed,
        };
        return Sound.StartSound(sound) ? sound : null;
    }
}
