using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>All playing sounds with the same name. They share a volume and a pitch.</summary>
public sealed class SoundGroup
{
    /// <summary>
    /// Minimum time between two starts of the same sound, in seconds. Two sounds that start almost simultaneously would only be heard as a
    /// louder one.
    /// </summary>
    internal const double MinInterval = .05;

    readonly List<PlayingSound> sounds = [];
    readonly SoundTraits traits;
    double lastStart = -1;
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

    /// <summary>Whether the sounds are muted. They continue silently, so that an instrument is still in time when it returns.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether a sound of the group is playing, even if it is muted.</summary>
    public bool IsPlaying => PlaysAt(target: null);

    public IReadOnlyList<PlayingSound> Sounds => sounds;

    /// <summary>Name of the event that is fired when a sound of the group starts.</summary>
    public string StartedEventName { get; }

    /// <summary>Name of the event that is fired when a sound of the group ends, for whatever reason.</summary>
    public string EndedEventName { get; }

    /// <summary>Current volume, which follows <see cref="Volume"/> and <see cref="IsMuted"/> smoothly.</summary>
    internal float Level { get; private set; } = 1;

    float TargetVolume => IsMuted ? 0 : Volume;

    /// <summary>Starts a sound of the group. If one has only just started, returns that sound instead.</summary>
    internal PlayingSound? Play(Transform? target, float volume, float pitch, float delay, bool? loops = null)
    {
        double start = Sound.Now + delay;
        bool hasJustStarted = !traits.Loops && start - lastStart < MinInterval;
        if (hasJustStarted && sounds is [.., { IsPlaying: true } last] && MakesRedundant(last, target)) return last;
        lastStart = start;
        if (sounds.Count == 0) Level = TargetVolume;
        var clip = TakeNextVariant();
        var sound = new PlayingSound(clip, Bus, Sound.FrameAt(start), loops ?? traits.Loops, Sound.FindInSyncGroup(clip))
        {
            Volume = volume,
            Pitch = pitch,
            Group = this,
            FollowTarget = target,
            OwnerScene = OwnerSceneOf(target),
            Lifetime = SceneLifetime.Current,
            IsInWorld = IsInWorld(target),
        };
        if (!Sound.StartSound(sound)) return null;
        sounds.Add(sound);
        return sound;
    }

    /// <summary>Returns the next variant of the sound, so that repeated playback does not sound monotonous.</summary>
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

    /// <summary>Whether a sound of the group is playing, at the given object or, if it is null, anywhere.</summary>
    internal bool PlaysAt(Transform? target)
    {
        foreach (var sound in sounds)
            if (sound is { IsPlaying: true, IsDismissedByTouch: false } && sound.IsAt(target)) return true;
        return false;
    }

    /// <summary>Whether a playing sound makes a new one at the given object redundant. Sounds that are fading out do not count.</summary>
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

    /// <summary>Moves the volume towards its target. A change between silence and full volume takes 0.2 seconds.</summary>
    internal void Step()
    {
        const float MaxChange = 1f / 12;
        Level += Math.Clamp(TargetVolume - Level, -MaxChange, MaxChange);
    }

    /// <summary>
    /// Whether a new sound at an object would be redundant, because the playing sound is audible or the new one would not be.
    /// </summary>
    static bool MakesRedundant(PlayingSound sound, Transform? target)
    {
        if (sound.IsAudible) return true;
        Vector3? position = IsInWorld(target) ? target.Position : null;
        return ViewAudibility.At(position, OwnerSceneOf(target)) == 0;
    }

    /// <summary>
    /// Whether an object has a position in the world. This is false for UI elements, whose position on the screen does not affect their
    /// sounds.
    /// </summary>
    static bool IsInWorld([NotNullWhen(true)] Transform? target) => target is not null && target.Object.Get<UiRect>() is null;

    /// <summary>
    /// Returns the scene that owns a sound, so that the sound stops when the scene is unloaded: the scene of its object, or the isolated
    /// scene whose code is running.
    /// </summary>
    static Scene? OwnerSceneOf(Transform? target) =>
        target?.Object.Scene ?? (SceneScope.Current is { IsIsolated: true } ? SceneScope.Current : null);
}
