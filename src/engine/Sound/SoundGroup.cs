namespace Toybox;

/// <summary>Group of all playing sounds with the same name, which share a volume and a pitch.</summary>
public sealed class SoundGroup
{
    /// <summary>
    /// Minimum time between two starts of the same sound, in seconds. Two almost simultaneous sounds would only be heard as a single louder
    /// one.
    /// </summary>
    internal const double MinInterval = .05;

    readonly List<PlayingSound> sounds = [];
    readonly SoundTraits traits;
    double lastStart = double.NegativeInfinity;
    int nextVariant;

    internal SoundGroup(string name)
    {
        Name = name;
        StartedEventName = name + "_started";
        EndedEventName = name + "_ended";
        traits = Sound.Library.GetTraits(name);
        Bus = traits.Bus is { } busName ? Sound.GetBus(busName) : Sound.GetKindBus(traits.Kind);
        Bus.Kind = traits.Kind;
    }

    public string Name { get; }

    public SoundBus Bus { get; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Whether the group is muted. Its sounds continue silently, so that an instrument is still in time when it returns.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether any sound of the group is playing, even if it is muted.</summary>
    public bool IsPlaying => PlaysAt(target: null);

    public IReadOnlyList<PlayingSound> Sounds => sounds;

    /// <summary>Name of the event that is fired when a sound of the group starts.</summary>
    public string StartedEventName { get; }

    /// <summary>Name of the event that is fired when a sound of the group ends, for whatever reason.</summary>
    public string EndedEventName { get; }

    /// <summary>Current volume of the group, which follows <see cref="Volume"/> and <see cref="IsMuted"/> smoothly.</summary>
    internal float Level { get; private set; } = 1;

    float TargetVolume => IsMuted ? 0 : Volume;

    /// <summary>
    /// Starts a sound of the group. Returns the previous one instead if it has only just started, or null if too many sounds are playing.
    /// </summary>
    internal PlayingSound? Play(Transform? target, float volume, float pitch, float delay, bool? loops = null)
    {
        double start = Sound.Now + delay;
        if (FindRepeated(start, target) is { } repeated) return repeated;
        lastStart = start;
        if (sounds.Count == 0) Level = TargetVolume;
        var clip = TakeNextVariant();
        var sound = new PlayingSound(clip, Bus, Sound.FrameAt(start), loops ?? traits.Loops, Sound.FindInSyncGroup(clip))
        {
            Volume = volume,
            Pitch = pitch,
            Group = this,
            Origin = SoundOrigin.At(target),
        };
        if (!Sound.StartSound(sound)) return null;
        sounds.Add(sound);
        return sound;
    }

    /// <summary>Returns the next variant of the sound in turn, so that repetitions do not sound monotonous.</summary>
    internal SoundClip TakeNextVariant()
    {
        var clip = Sound.Library.Find(Name, nextVariant);
        nextVariant = (nextVariant + 1) % Math.Max(1, traits.VariantCount);
        if (traits.VariantCount <= 1 || Sound.IsSilent) return clip;
        clip.Preload();
        // Prepares the following take, so that the next tap does not have to wait for it.
        Sound.Library.Find(Name, nextVariant).Preload();
        return clip;
    }

    /// <summary>Whether any sound of the group is playing, at the given object or, if that is null, anywhere.</summary>
    internal bool PlaysAt(Transform? target)
    {
        foreach (var sound in sounds)
            if (sound is { IsPlaying: true, IsDismissedByTouch: false } && sound.IsAt(target)) return true;
        return false;
    }

    /// <summary>
    /// Whether a new sound at the given object would be redundant, because one is already playing. Ignores sounds that are fading out.
    /// </summary>
    internal bool BlocksNewSound(Transform? target)
    {
        foreach (var sound in sounds)
            if (!sound.IsEnding && MakesRedundant(sound, target)) return true;
        return false;
    }

    internal void Stop(Transform? target) => FadeOut(0, target);

    internal void FadeOut(float seconds, Transform? target)
    {
        foreach (var sound in sounds)
            if (sound.IsAt(target)) sound.FadeOut(seconds);
    }

    internal void RemoveSound(PlayingSound sound) => sounds.Remove(sound);

    /// <summary>Fades the current volume towards its target. Called once per frame.</summary>
    internal void Step()
    {
        // Number of frames for a change between silence and full volume, which are 0.2 seconds.
        const int FadeFrames = 12;
        const float MaxChange = 1f / FadeFrames;
        Level += Math.Clamp(TargetVolume - Level, -MaxChange, MaxChange);
    }

    // Returns the sound that has just started, if another one at almost the same time would be redundant. Otherwise returns null.
    PlayingSound? FindRepeated(double start, Transform? target)
    {
        bool hasJustStarted = !traits.Loops && start - lastStart < MinInterval;
        if (!hasJustStarted || sounds is not [.., { IsPlaying: true } last]) return null;
        return MakesRedundant(last, target) ? last : null;
    }

    /// <summary>
    /// Whether a playing sound makes a new one at an object redundant: the playing sound is audible, or the new one would not be.
    /// </summary>
    static bool MakesRedundant(PlayingSound sound, Transform? target) => sound.IsAudible || SoundOrigin.At(target).Audibility == 0;
}
