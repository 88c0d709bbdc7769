namespace Toybox;

/// <summary>All sounds of one name, wherever they play.</summary>
public sealed class SoundGroup
{
    /// <summary>Two of the same at once are only louder.</summary>
    internal const double Gap = .05;

    readonly List<PlayingSound> sounds = [];
    readonly SoundTraits traits;
    double lastStart = -1;
    float level = 1;
    int turn;
    string? started, ended;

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
    internal SceneLifetime Stay { get; set; }

    internal PlayingSound? Play(Transform? target, float volume, float pitch, float delay, bool? loops = null)
    {
        double now = Sound.Now;
        if (!traits.Loops && now + delay - lastStart < Gap && sounds is [.., { IsPlaying: true } last] && Covers(last, target)) return last;
        lastStart = now + delay;
        if (sounds.Count == 0) level = Wanted;
        var clip = NextTake();
        var sound = new PlayingSound(clip, Bus, Sound.FrameAt(now + delay), loops ?? traits.Loops, Sound.MateOf(clip))
        {
            Volume = volume, Pitch = pitch, Group = this, At = target, Home = HomeOf(target), Lifetime = SceneLifetime.Now,
            IsOnStage = SoundAttenuation.IsOnStage(target),
        };
        if (!Sound.Begin(sound)) return null;
        sounds.Add(sound);
        return sound;
    }

    /// <summary>Ten taps in a row should not sound like a machine.</summary>
    internal SoundClip NextTake()
    {
        var clip = Sound.Library.Find(Name, turn);
        turn = (turn + 1) % Math.Max(1, traits.Takes);
        if (traits.Takes <= 1 || Sound.IsSilent) return clip;
        clip.Prepare();
        // The next tap should not wait for its take.
        Sound.Library.Find(Name, turn).Prepare();
        return clip;
    }

    internal bool PlaysAt(Transform? target)
    {
        foreach (var sound in sounds)
            if (sound is { IsPlaying: true, IsMissed: false } && (target is null || sound.At == target)) return true;
        return false;
    }

    /// <summary>Something plays that is not about to end, and a new sound at that place would add nothing to it.</summary>
    internal bool IsInTheWayOf(Transform? target)
    {
        foreach (var sound in sounds)
            if (!sound.IsLeaving && Covers(sound, target)) return true;
        return false;
    }

    internal void Stop(Transform? target) => FadeOut(0, target);

    internal void FadeOut(float seconds, Transform? target)
    {
        foreach (var sound in sounds)
            if (target is null || sound.At == target) sound.FadeOut(seconds);
    }

    internal void Forget(PlayingSound sound) => sounds.Remove(sound);

    /// <summary>Players come and go within a fifth of a second.</summary>
    internal void Step() => level += Math.Clamp(Wanted - level, -1f / 12, 1f / 12);

    static bool Covers(PlayingSound sound, Transform? target) =>
        sound.IsInEarshot || SoundAttenuation.Earshot(SoundAttenuation.IsOnStage(target) ? target.Position : null, HomeOf(target)) == 0;

    static Scene? HomeOf(Transform? target) => target?.Object.Scene ?? (Scenes.Running is { IsIsolated: true } ? Scenes.Running : null);

    float Wanted => IsMuted ? 0 : Volume;
}
