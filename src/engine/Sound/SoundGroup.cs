namespace Toybox;

/// <summary>All sounds of one name, wherever they play.</summary>
public sealed class SoundGroup
{
    /// <summary>Two of the same at once are only louder.</summary>
    internal const double MinInterval = .05;

    readonly List<PlayingSound> sounds = [];
    readonly SoundTraits traits;
    double lastStart = -1;
    float level = 1;
    int nextTake;
    string? started;
    string? ended;

    internal SoundGroup(string name)
    {
        (Name, traits) = (name, Sound.Library.TraitsOf(name));
        Bus = traits.Bus is { } own ? Sound.Bus(own) : Sound.BusOf(traits.Kind);
        Bus.Kind = traits.Kind;
    }

    public string Name { get; }

    public SoundBus Bus { get; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>Muted, it goes on in silence: a player who comes back is in time.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Any of its sounds can be heard, or could be if it were not muted.</summary>
    public bool IsPlaying => PlaysAt(null);

    public IReadOnlyList<PlayingSound> Sounds => sounds;

    /// <summary>Fired when one of its sounds has really begun.</summary>
    public string StartedEvent => started ??= Name + "_started";

    /// <summary>Fired when one of its sounds has ended, whatever ended it.</summary>
    public string EndedEvent => ended ??= Name + "_ended";

    internal float Level => level;

    /// <summary>The next play set finds it as it was at first.</summary>
    internal SceneLifetime Lifetime { get; set; }

    internal PlayingSound? Play(Transform? target, float volume, float pitch, float delay, bool? loops = null)
    {
        double now = Sound.Now;
        if (!traits.Loops && now + delay - lastStart < MinInterval && sounds is [.., { IsPlaying: true } last]
            && MakesRedundant(last, target)) return last;
        lastStart = now + delay;
        if (sounds.Count == 0) level = TargetVolume;
        var clip = NextTake();
        var sound = new PlayingSound(clip, Bus, Sound.FrameAt(now + delay), loops ?? traits.Loops, Sound.FindInSyncGroup(clip))
        {
            Volume = volume, Pitch = pitch, Group = this, FollowTarget = target, OwnerScene = OwnerSceneOf(target),
            Lifetime = SceneLifetime.Current,
            IsInWorld = SoundAttenuation.IsInWorld(target),
        };
        if (!Sound.Begin(sound)) return null;
        sounds.Add(sound);
        return sound;
    }

    /// <summary>Ten taps in a row should not sound like a machine.</summary>
    internal SoundClip NextTake()
    {
        var clip = Sound.Library.Find(Name, nextTake);
        nextTake = (nextTake + 1) % Math.Max(1, traits.TakeCount);
        if (traits.TakeCount <= 1 || Sound.IsSilent) return clip;
        clip.Prepare();
        // The next tap should not wait for its take.
        Sound.Library.Find(Name, nextTake).Prepare();
        return clip;
    }

    internal bool PlaysAt(Transform? target)
    {
        foreach (var sound in sounds)
            if (sound is { IsPlaying: true, IsSkipped: false } && (target is null || sound.FollowTarget == target)) return true;
        return false;
    }

    /// <summary>Something plays that is not about to end, and a new sound at that place would add nothing to it.</summary>
    internal bool BlocksNewSound(Transform? target)
    {
        foreach (var sound in sounds)
            if (!sound.IsLeaving && MakesRedundant(sound, target)) return true;
        return false;
    }

    internal void Stop(Transform? target) => FadeOut(0, target);

    internal void FadeOut(float seconds, Transform? target)
    {
        foreach (var sound in sounds)
            if (target is null || sound.FollowTarget == target) sound.FadeOut(seconds);
    }

    internal void RemoveSound(PlayingSound sound) => sounds.Remove(sound);

    /// <summary>Players come and go within a fifth of a second.</summary>
    internal void Step() => level += Math.Clamp(TargetVolume - level, -1f / 12, 1f / 12);

    static bool MakesRedundant(PlayingSound sound, Transform? target) =>
        sound.IsAudible
        || SoundAttenuation.Audibility(SoundAttenuation.IsInWorld(target) ? target.Position : null, OwnerSceneOf(target)) == 0;

    static Scene? OwnerSceneOf(Transform? target) =>
        target?.Object.Scene ?? (Scenes.Running is { IsIsolated: true } ? Scenes.Running : null);

    float TargetVolume => IsMuted ? 0 : Volume;
}
