using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Plays what is asked for by name. All sounds of one name are a group: they are started, asked about and stopped together. Sounds at a
/// transform follow it. A group ends with the scene that it belongs to.
/// </summary>
public static class Sound
{
    /// <summary>More effects and voices at once are a noise: the quietest give way, then the oldest.</summary>
    public const int MaxVoices = 12;

    /// <summary>
    /// Effects and voices together are no louder to the ear, in LUFS: a whole fair may cheer, but like three children. Beyond that all of
    /// them are turned down alike.
    /// </summary>
    public const double MostTogether = -20;

    /// <summary>Two octaves up, whatever is asked for: beyond that a tone hurts small ears.</summary>
    public const float HighestPitch = 4;

    static readonly Dictionary<string, SoundGroup> groups = [];
    static readonly Dictionary<string, SoundBus> buses = [];
    static readonly Dictionary<string, Playlist> playlists = [];
    static readonly SoundBus[] kinds = new SoundBus[4];
    static readonly List<PlayingSound> playing = [];
    static readonly List<ISoundEventListener> listeners = [];
    static readonly float[] piece = new float[2 * (int)(Audio.Rate * Time.Step + .5f)];
    static Mixer mixer = new();
    static SoundDevice? device;
    static Recording? recording;
    static bool isDeviceAsked;
    static float duck, share, calm, air;
    static VoiceLimiter hush = new();

    static Sound() => Reset();

    /// <summary>Who knows the sounds of the app. It outlasts the world.</summary>
    public static ISoundLibrary Library { get; set; } = new EmptySoundLibrary();

    /// <summary>The clock of the sounds, in seconds. It goes on while play stands still.</summary>
    public static double Now => (double)mixer.Now / Audio.Rate;

    /// <summary>
    /// Without a window a step waits to learn how long a sound lasts, so that every run is the same. Set, it goes on as it does with one.
    /// </summary>
    public static bool IsHurried { get; set; }

    /// <summary>For tests that listen: a sound has been asked for.</summary>
    internal static event Action<PlayingSound>? Began;

    internal static IReadOnlyList<PlayingSound> Playing => playing;

    /// <summary>No samples are wanted: time passes, but nothing need be made that nobody hears.</summary>
    internal static bool IsSilent => device is null && recording is null && (World.IsHeadless || isDeviceAsked);

    /// <summary>Always starts a new sound, whatever else the group plays.</summary>
    /// <param name="target">The sound comes from there and follows it; none is the same for both ears.</param>
    /// <param name="delay">Seconds until it starts, to the sample.</param>
    public static PlayingSound? Play(string name, Transform? target = null, float volume = 1, float pitch = 1, float delay = 0) =>
        name is null or "" ? null : Group(name).Play(target.OrNull(), volume, pitch, delay);

    /// <summary>
    /// Starts nothing, and answers with nothing, while the group plays anywhere. One that is fading out may start again, and one that is
    /// too far off to be heard is not in the way of a near one.
    /// </summary>
    public static PlayingSound? PlayIfIdle(string name, Transform? target = null, float volume = 1) =>
        name is null or "" || Group(name).IsInTheWayOf(target.OrNull()) ? null : Play(name, target, volume);

    /// <summary>Stops the group, at the transform if one is given, and plays it from the beginning.</summary>
    public static PlayingSound? Restart(string name, Transform? target = null, float volume = 1)
    {
        Stop(name, target);
        return Play(name, target, volume);
    }

    /// <summary>
    /// Whether an effect or a voice has begun since then that comes from a thing, from what that is a part of, or from nothing that is
    /// seen: the controller of a place speaks for all that is in it. Steps do not count, as whoever walks makes them; nor does an
    /// invitation to play, unless it comes from the thing itself.
    /// </summary>
    /// <param name="since">By the <see cref="Now">clock of the sounds</see>.</param>
    public static bool HasBegun(Transform target, double since)
    {
        foreach (var sound in playing)
            if (sound is { IsDrowned: false, IsInEarshot: true, Clip: { Kind: SoundKind.Effect or SoundKind.Voice, IsStep: false } }
                && sound.Start >= FrameAt(since) && SpeaksFor(target, sound)) return true;
        return false;
    }

    /// <summary>Whether a voice is heard that comes from there.</summary>
    public static bool IsSpeaking(Transform transform)
    {
        foreach (var sound in playing)
            if (IsSaying(transform, sound)) return true;
        return false;
    }

    /// <summary>Whether any sound of the group plays, wherever it is; or only at a transform, if one is given.</summary>
    public static bool IsPlaying(string name, Transform? target = null) => groups.TryGetValue(name, out var group) && group.PlaysAt(target);

    /// <summary>Stops the whole group, or only what plays at a transform.</summary>
    public static void Stop(string name, Transform? target = null)
    {
        if (groups.TryGetValue(name, out var group)) group.Stop(target);
    }

    public static void FadeOut(string name, float seconds, Transform? target = null)
    {
        if (groups.TryGetValue(name, out var group)) group.FadeOut(seconds, target);
    }

    /// <summary>Stops all loops, of one transform if it is given; short sounds ring out.</summary>
    public static void StopLoops(Transform? target = null)
    {
        foreach (var sound in playing)
            if (sound.Loops && sound.Group is { Bus.Kind: not SoundKind.Music } && (target is null || sound.At == target)) sound.Stop();
    }

    public static void StopAll()
    {
        foreach (var list in playlists.Values) list.Stop();
        foreach (var group in groups.Values) group.Stop(null);
    }

    /// <summary>Volume, pitch and mute of a group last as long as its play set.</summary>
    public static SoundGroup Group(string name)
    {
        if (!groups.TryGetValue(name, out var group) || group.Stay.IsOver) groups[name] = group = new(name);
        group.Stay = SceneLifetime.Now;
        return group;
    }

    /// <summary>Turns many names up or down together; the sound data says which belong to it.</summary>
    public static SoundBus Bus(string name)
    {
        if (!buses.TryGetValue(name, out var bus) || bus.Stay.IsOver) buses[name] = bus = new(name, SoundKind.Effect);
        bus.Stay = SceneLifetime.Now;
        return bus;
    }

    public static Playlist Playlist(string name = "Master")
    {
        if (!playlists.TryGetValue(name, out var list) || list.Stay.IsOver)
        {
            list?.Stop();
            playlists[name] = list = new(name);
        }
        list.Stay = SceneLifetime.Now;
        return list;
    }

    /// <summary>One sound of a name, for a <see cref="SoundSource"/>.</summary>
    public static SoundClip Clip(string name) => Library.Find(name, 0);

    /// <summary>All recordings of a folder such as "VO/English"; none if it is not there.</summary>
    public static IReadOnlyList<SoundClip> Folder(string path) => Library.Folder(path);

    /// <summary>Has sounds made before somebody asks for them. Done when all are there.</summary>
    public static Task Prepare(params IEnumerable<string> names) =>
        IsSilent ? Task.CompletedTask : Task.WhenAll(names.Select(name => Library.Find(name, 0).Prepare()));

    /// <summary>Fires a named event: the sound data does what it has planned for it, and listeners hear of it.</summary>
    public static void Fire(string name, Transform? from = null)
    {
        if (name is null or "") return;
        Library.HandleEvent(name, from.OrNull());
        Tell(name, from.OrNull());
    }

    /// <summary>Whether the sound data has anything planned for an event, or ever fires it.</summary>
    public static bool KnowsEvent(string name) => Library.KnowsEvent(name);

    public static void AddListener(ISoundEventListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public static void RemoveListener(ISoundEventListener listener) => listeners.Remove(listener);

    /// <summary>Takes down the mix while the steps of a world without a window go on.</summary>
    public static Recording Record() => recording = new();

    internal static void End(Recording ended)
    {
        if (recording == ended) recording = null;
    }

    /// <summary>What all sounds of a kind go through. These stay as they are set.</summary>
    public static SoundBus BusOf(SoundKind kind) => kinds[(int)kind];

    internal static long FrameAt(double seconds) => (long)Math.Round(seconds * Audio.Rate);

    /// <summary>
    /// Somebody of the same band, also if it has been stopped in this very step to make room. What is played again begins anew.
    /// </summary>
    internal static PlayingSound? MateOf(SoundClip clip)
    {
        if (clip.Band is null) return null;
        foreach (var sound in playing)
            if (sound.Clip.Band == clip.Band && (!sound.IsLeaving || sound.Clip.Name != clip.Name)) return sound;
        return null;
    }

    /// <summary>Whether a source has just begun a sound that another one like it would only make louder.</summary>
    internal static bool HasJustBegun(string name, float volume, float pitch)
    {
        long since = FrameAt(Now - SoundGroup.Gap);
        foreach (var sound in playing)
            if (sound is { IsShort: true, IsPlaying: true, IsDrowned: false, IsInEarshot: true, Source: { } source } && sound.Start > since
                && sound.Clip.Name == name && sound.Volume >= volume && source.Pitch == pitch) return true;
        return false;
    }

    internal static bool Begin(PlayingSound sound)
    {
        if (!IsSilent) sound.Clip.Prepare();
        if (sound.At is not null) sound.LastPlace = sound.At.Position;
        if (sound.Clip.EndsOnChord) sound.Pitch *= PitchOfMusic();
        if (sound is { IsShort: true, IsDrowned: false, IsInEarshot: true }) sound.LimiterGain = hush.GainFor(sound, Now);
        sound.IsDrowned |= sound.LimiterGain == 0;
        if (sound is { Maker: { } speaker, IsDrowned: false } && IsSpoken(sound)) Interrupt(speaker, sound);
        Began?.Invoke(sound);
        playing.Add(sound);
        Aim();
        if (mixer.Add(sound)) return true;
        playing.Remove(sound);
        return false;
    }

    /// <summary>Finds the speakers. A world without a window needs none.</summary>
    internal static void Open()
    {
        isDeviceAsked = true;
        device = SoundDevice.Open(mixer);
        Library.WarmUp();
    }

    internal static void Pause(bool isPaused) => device?.Pause(isPaused);

    /// <summary>A finger comes down or goes up: whatever it asks for is heard at once and in full.</summary>
    internal static void Touch()
    {
        hush.Touch(Now);
        foreach (var sound in playing) sound.IsMissed |= sound is { IsShort: true, IsDrowned: true };
    }

    internal static void Step()
    {
        foreach (var sound in playing) Follow(sound);
        foreach (var group in groups.Values) group.Step();
        foreach (var list in playlists.Values)
            if (list.Stay.IsOver) list.Stop();
            else list.Step();
        hush.Step(Now);
        StepDuck();
        StepAir();
        StepShare();
        Aim();
        if (recording is not null && device is null)
        {
            mixer.Mix(piece, mayWait: true);
            recording.Add(piece);
        }
        else if (device is null) mixer.Skip(piece.Length / 2, mayWait: !World.KeepsPace);
        Collect();
    }

    internal static void Reset()
    {
        // The device goes first: then nobody is left who reads what is cleared.
        device?.Dispose();
        (device, isDeviceAsked, recording, mixer) = (null, false, null, new());
        (duck, share, calm, air) = (1, 1, 1, 1);
        hush = new();
        IsHurried = false;
        groups.Clear();
        buses.Clear();
        playlists.Clear();
        playing.Clear();
        listeners.Clear();
        foreach (var kind in Enum.GetValues<SoundKind>()) kinds[(int)kind] = new(kind.ToString(), kind);
    }

    static void Follow(PlayingSound sound)
    {
        sound.Open();
        if (sound.Fade.IsOver(Now)) sound.Stop();
        if (sound.Group is not null && (sound.Home is { IsAwake: false } || sound.At is null && sound.Lifetime.IsOver)) sound.Stop();
        if (sound.At is null) return;
        if (sound.At.IsAlive()) sound.LastPlace = sound.At.Position;
        // A short sound rings out where its object was; nobody else would end a loop.
        else if (sound.Loops) sound.Stop();
    }

    /// <summary>
    /// Nobody says two things at once: the first gives way and keeps its time, unless the next is only an aside. Whoever is asked for the
    /// same once more goes on with it: a cheer that begins anew each time is a stutter.
    /// </summary>
    static void Interrupt(Transform speaker, PlayingSound next)
    {
        foreach (var sound in playing)
        {
            if (!IsSaying(speaker, sound)) continue;
            bool isSame = sound.Clip.Name == next.Clip.Name && !sound.IsLeaving;
            bool goesOn = isSame ? sound.LimiterGain >= next.LimiterGain : sound.LimiterGain > next.LimiterGain;
            (goesOn ? next : sound).IsDrowned = true;
        }
    }

    /// <summary>From C to the key of the tune that is heard, up or down, whichever is nearer.</summary>
    static float PitchOfMusic() =>
        playing.FindLast(IsMusic) is { } tune ? MathF.Pow(2, ((Library.KeyOf(tune.Clip.Name) + 6) % 12 - 6) / 12f) : 1;

    static bool IsMusic(PlayingSound sound) => sound is { IsPlaying: true, Loudness: > .05f, Bus.Kind: SoundKind.Music };

    static bool SpeaksFor(Transform target, PlayingSound sound)
    {
        var maker = sound.Maker.OrNull();
        if (maker == target || maker?.IsDescendantOf(target) == true) return true;
        return maker?.Object.Get<Renderer>() is null ? !sound.Clip.Invites : target.IsDescendantOf(maker);
    }

    static bool IsSaying(Transform speaker, PlayingSound sound) =>
        sound is { IsPlaying: true, IsDrowned: false } && sound.Maker == speaker && IsSpoken(sound);

    static bool IsSpoken(PlayingSound sound) => sound is { IsShort: true, Bus.Kind: SoundKind.Voice };

    static void StepDuck()
    {
        calm += Time.Step;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsDrowned: false, LimiterGain: > .5f, Loudness: > .05f } && IsSpoken(sound)) calm = 0;
        // 4 dB down within a quarter of a second. Up again so slowly that nobody notices, and only once all have been still for a second:
        // else it would breathe with each word.
        const float Low = .63f;
        duck = calm < 1 ? MathF.Max(Low, duck - (1 - Low) * Time.Step / .25f) : MathF.Min(1, duck + (1 - Low) * Time.Step / 4);
    }

    /// <summary>Where there is no music, the air of a place comes forward by 8 dB: else it would be half as loud as others.</summary>
    static void StepAir()
    {
        bool hasMusic = false;
        foreach (var sound in playing) hasMusic |= IsMusic(sound);
        const float Forward = 2.5f;
        air = hasMusic ? MathF.Max(1, air - (Forward - 1) * Time.Step) : MathF.Min(Forward, air + (Forward - 1) * Time.Step / 3);
    }

    static void StepShare()
    {
        double together = 0;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsDrowned: false } && HasShare(sound))
                together += sound.Clip.Power * sound.Loudness * sound.Loudness;
        double most = Math.Pow(10, MostTogether / 10), full = together / (share * share);
        // Down at once, before the first of them is heard, and up again as gently as music.
        share = MathF.Min(full > most ? (float)Math.Sqrt(most / full) : 1, share + Time.Step / .6f);
    }

    static bool HasShare(PlayingSound sound) => sound.Bus.Kind is SoundKind.Effect or SoundKind.Voice;

    static void Aim()
    {
        double now = Now;
        foreach (var sound in playing)
        {
            var (bus, source, group) = (sound.Bus, sound.Source, sound.Group);
            float level = sound.Volume * sound.Fade.Level(now) * bus.Level * (source?.Volume ?? group?.Level ?? 1);
            var main = BusOf(bus.Kind);
            float rate = sound.Pitch * bus.Pitch * (source?.Pitch ?? group?.Pitch ?? 1);
            if (main != bus) (level, rate) = (level * main.Level, rate * main.Pitch);
            if (bus.Kind == SoundKind.Music) level *= duck;
            if (bus.Kind == SoundKind.Ambience) level *= air;
            if (HasShare(sound)) level *= share;
            level *= sound.Earshot * (sound.Loops && HasShare(sound) ? hush.Level : sound.LimiterGain);
            var (left, right) = source?.Reach.Of(source.Transform.Position, source.Object.Scene)
                ?? (sound.IsOnStage ? SoundAttenuation.Stage.Of(sound.LastPlace, sound.Home) : (1, 1));
            if (!sound.IsShort) sound.IsDrowned = false;
            sound.Aim(level * left, level * right, MathF.Min(rate, HighestPitch));
        }
        while (CountHeard(out var quietest) > MaxVoices)
        {
            quietest!.IsDrowned = true;
            quietest.Aim(0, 0, quietest.Rate);
        }
    }

    static int CountHeard(out PlayingSound? quietest)
    {
        int count = 0;
        quietest = null;
        foreach (var sound in playing)
        {
            if (sound.IsDrowned || !sound.IsPlaying || sound.Loudness < .001f) continue;
            if (sound.Bus.Kind is SoundKind.Music or SoundKind.Ambience) continue;
            count++;
            // The list begins with the oldest.
            if (quietest is null || sound.Loudness < quietest.Loudness) quietest = sound;
        }
        return count;
    }

    /// <summary>Tells of those that have begun or ended since the last step.</summary>
    static void Collect()
    {
        for (int i = 0; i < playing.Count; i++)
        {
            var sound = playing[i];
            if (!sound.IsToldOf && sound.Reached != PlayingSound.Stage.Waiting)
            {
                sound.IsToldOf = true;
                if (sound.Group is { } begun) Tell(begun.StartedEvent, sound.At.OrNull());
            }
            if (sound.Reached != PlayingSound.Stage.Over) continue;
            playing.RemoveAt(i--);
            mixer.Remove(sound);
            sound.Source?.Forget(sound);
            if (sound.Group is not { } group) continue;
            group.Forget(sound);
            Tell(group.EndedEvent, sound.At.OrNull());
        }
    }

    static void Tell(string name, Transform? from)
    {
        for (int i = listeners.Count - 1; i >= 0; i--)
        {
            if (i >= listeners.Count) continue;
            var listener = listeners[i];
            using var scope = Scenes.WithinThatOf(listener);
            try
            {
                if (listener.Hears(name)) listener.OnSoundEvent(name, from);
            }
            catch (Exception error) { Log.Exception(error, listener); }
        }
    }
}
