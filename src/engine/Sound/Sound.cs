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
    public const double MaxTotalLoudness = -20;

    /// <summary>Two octaves up, whatever is asked for: beyond that a tone hurts small ears.</summary>
    public const float MaxPitch = 4;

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
    static float duckingGain;
    static float loudnessGain;
    static float secondsWithoutVoice;
    static float ambienceGain;
    static VoiceLimiter voiceLimiter = new();

    static Sound() => Reset();

    /// <summary>Who knows the sounds of the app. It outlasts the world.</summary>
    public static ISoundLibrary Library { get; set; } = new EmptySoundLibrary();

    /// <summary>The clock of the sounds, in seconds. It goes on while play stands still.</summary>
    public static double Now => (double)mixer.CurrentFrame / Audio.Rate;

    /// <summary>
    /// Without a window a step waits to learn how long a sound lasts, so that every run is the same. Set, it goes on as it does with one.
    /// </summary>
    public static bool SkipsWaiting { get; set; }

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
        name is null or "" || Group(name).BlocksNewSound(target.OrNull()) ? null : Play(name, target, volume);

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
    public static bool HasStartedSince(Transform target, double since)
    {
        foreach (var sound in playing)
            if (sound is { IsSuppressed: false, IsAudible: true, Clip: { Kind: SoundKind.Effect or SoundKind.Voice, IsFootstep: false } }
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
            if (sound.Loops && sound.Group is { Bus.Kind: not SoundKind.Music }
                && (target is null || sound.FollowTarget == target)) sound.Stop();
    }

    public static void StopAll()
    {
        foreach (var list in playlists.Values) list.Stop();
        foreach (var group in groups.Values) group.Stop(null);
    }

    /// <summary>Volume, pitch and mute of a group last as long as its play set.</summary>
    public static SoundGroup Group(string name)
    {
        if (!groups.TryGetValue(name, out var group) || group.Lifetime.HasEnded) groups[name] = group = new(name);
        group.Lifetime = SceneLifetime.Current;
        return group;
    }

    /// <summary>Turns many names up or down together; the sound data says which belong to it.</summary>
    public static SoundBus Bus(string name)
    {
        if (!buses.TryGetValue(name, out var bus) || bus.Lifetime.HasEnded) buses[name] = bus = new(name, SoundKind.Effect);
        bus.Lifetime = SceneLifetime.Current;
        return bus;
    }

    public static Playlist Playlist(string name = "Master")
    {
        if (!playlists.TryGetValue(name, out var list) || list.Lifetime.HasEnded)
        {
            list?.Stop();
            playlists[name] = list = new(name);
        }
        list.Lifetime = SceneLifetime.Current;
        return list;
    }

    /// <summary>One sound of a name, for a <see cref="SoundSource"/>.</summary>
    public static SoundClip Clip(string name) => Library.Find(name, 0);

    /// <summary>All recordings of a folder such as "VO/English"; none if it is not there.</summary>
    public static IReadOnlyList<SoundClip> ClipsInFolder(string path) => Library.ClipsInFolder(path);

    /// <summary>Has sounds made before somebody asks for them. Done when all are there.</summary>
    public static Task Prepare(params IEnumerable<string> names) =>
        IsSilent ? Task.CompletedTask : Task.WhenAll(names.Select(name => Library.Find(name, 0).Prepare()));

    /// <summary>Fires a named event: the sound data does what it has planned for it, and listeners hear of it.</summary>
    public static void Fire(string name, Transform? from = null)
    {
        if (name is null or "") return;
        Library.HandleEvent(name, from.OrNull());
        SendEvent(name, from.OrNull());
    }

    /// <summary>Whether the sound data has anything planned for an event, or ever fires it.</summary>
    public static bool HasEvent(string name) => Library.HasEvent(name);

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
    internal static PlayingSound? FindInSyncGroup(SoundClip clip)
    {
        if (clip.SyncGroup is null) return null;
        foreach (var sound in playing)
            if (sound.Clip.SyncGroup == clip.SyncGroup && (!sound.IsLeaving || sound.Clip.Name != clip.Name)) return sound;
        return null;
    }

    /// <summary>Whether a source has just begun a sound that another one like it would only make louder.</summary>
    internal static bool HasJustStarted(string name, float volume, float pitch)
    {
        long since = FrameAt(Now - SoundGroup.MinInterval);
        foreach (var sound in playing)
            if (sound is { IsShort: true, IsPlaying: true, IsSuppressed: false, IsAudible: true, Source: { } source } && sound.Start > since
                && sound.Clip.Name == name && sound.Volume >= volume && source.Pitch == pitch) return true;
        return false;
    }

    internal static bool Begin(PlayingSound sound)
    {
        if (!IsSilent) sound.Clip.Prepare();
        if (sound.FollowTarget is not null) sound.LastPosition = sound.FollowTarget.Position;
        if (sound.Clip.EndsOnChord) sound.Pitch *= PitchOfMusic();
        if (sound is { IsShort: true, IsSuppressed: false, IsAudible: true }) sound.LimiterGain = voiceLimiter.GainFor(sound, Now);
        sound.IsSuppressed |= sound.LimiterGain == 0;
        if (sound is { Emitter: { } speaker, IsSuppressed: false } && IsSpoken(sound)) Interrupt(speaker, sound);
        Began?.Invoke(sound);
        playing.Add(sound);
        UpdateMix();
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
    internal static void NotifyTouch()
    {
        voiceLimiter.NotifyTouch(Now);
        foreach (var sound in playing) sound.IsSkipped |= sound is { IsShort: true, IsSuppressed: true };
    }

    internal static void Step()
    {
        foreach (var sound in playing) Follow(sound);
        foreach (var group in groups.Values) group.Step();
        foreach (var list in playlists.Values)
            if (list.Lifetime.HasEnded) list.Stop();
            else list.Step();
        voiceLimiter.Step(Now);
        UpdateDucking();
        UpdateAmbienceGain();
        UpdateLoudnessLimit();
        UpdateMix();
        if (recording is not null && device is null)
        {
            mixer.Mix(piece, mayWait: true);
            recording.Add(piece);
        }
        else if (device is null) mixer.Skip(piece.Length / 2, mayWait: !World.IsRealTime);
        Collect();
    }

    internal static void Reset()
    {
        // The device goes first: then nobody is left who reads what is cleared.
        device?.Dispose();
        (device, isDeviceAsked, recording, mixer) = (null, false, null, new());
        duckingGain = 1;
        loudnessGain = 1;
        secondsWithoutVoice = 1;
        ambienceGain = 1;
        voiceLimiter = new();
        SkipsWaiting = false;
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
        if (sound.Fade.IsDone(Now)) sound.Stop();
        if (sound.Group is not null
            && (sound.OwnerScene is { IsAwake: false } || sound.FollowTarget is null && sound.Lifetime.HasEnded)) sound.Stop();
        if (sound.FollowTarget is null) return;
        if (sound.FollowTarget.IsAlive()) sound.LastPosition = sound.FollowTarget.Position;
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
            (goesOn ? next : sound).IsSuppressed = true;
        }
    }

    /// <summary>From C to the key of the tune that is heard, up or down, whichever is nearer.</summary>
    static float PitchOfMusic() =>
        playing.FindLast(IsMusic) is { } tune ? MathF.Pow(2, ((Library.KeyOf(tune.Clip.Name) + 6) % 12 - 6) / 12f) : 1;

    static bool IsMusic(PlayingSound sound) => sound is { IsPlaying: true, CurrentGain: > .05f, Bus.Kind: SoundKind.Music };

    static bool SpeaksFor(Transform target, PlayingSound sound)
    {
        var maker = sound.Emitter.OrNull();
        if (maker == target || maker?.IsDescendantOf(target) == true) return true;
        return maker?.Object.Get<Renderer>() is null ? !sound.Clip.IsInvitation : target.IsDescendantOf(maker);
    }

    static bool IsSaying(Transform speaker, PlayingSound sound) =>
        sound is { IsPlaying: true, IsSuppressed: false } && sound.Emitter == speaker && IsSpoken(sound);

    static bool IsSpoken(PlayingSound sound) => sound is { IsShort: true, Bus.Kind: SoundKind.Voice };

    static void UpdateDucking()
    {
        secondsWithoutVoice += Time.Step;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsSuppressed: false, LimiterGain: > .5f, CurrentGain: > .05f }
                && IsSpoken(sound)) secondsWithoutVoice = 0;
        // 4 dB down within a quarter of a second. Up again so slowly that nobody notices, and only once all have been still for a second:
        // else it would breathe with each word.
        const float Low = .63f;
        duckingGain = secondsWithoutVoice < 1
            ? MathF.Max(Low, duckingGain - (1 - Low) * Time.Step / .25f) : MathF.Min(1, duckingGain + (1 - Low) * Time.Step / 4);
    }

    /// <summary>Where there is no music, the air of a place comes forward by 8 dB: else it would be half as loud as others.</summary>
    static void UpdateAmbienceGain()
    {
        bool hasMusic = false;
        foreach (var sound in playing) hasMusic |= IsMusic(sound);
        const float Forward = 2.5f;
        ambienceGain = hasMusic
            ? MathF.Max(1, ambienceGain - (Forward - 1) * Time.Step) : MathF.Min(Forward, ambienceGain + (Forward - 1) * Time.Step / 3);
    }

    static void UpdateLoudnessLimit()
    {
        double together = 0;
        foreach (var sound in playing)
            if (sound is { IsPlaying: true, IsSuppressed: false } && IsLoudnessLimited(sound))
                together += sound.Clip.Power * sound.CurrentGain * sound.CurrentGain;
        double most = Math.Pow(10, MaxTotalLoudness / 10);
        double full = together / (loudnessGain * loudnessGain);
        // Down at once, before the first of them is heard, and up again as gently as music.
        loudnessGain = MathF.Min(full > most ? (float)Math.Sqrt(most / full) : 1, loudnessGain + Time.Step / .6f);
    }

    static bool IsLoudnessLimited(PlayingSound sound) => sound.Bus.Kind is SoundKind.Effect or SoundKind.Voice;

    static void UpdateMix()
    {
        double now = Now;
        foreach (var sound in playing)
        {
            var bus = sound.Bus;
            var source = sound.Source;
            var group = sound.Group;
            float level = sound.Volume * sound.Fade.Level(now) * bus.Level * (source?.Volume ?? group?.Level ?? 1);
            var main = BusOf(bus.Kind);
            float rate = sound.Pitch * bus.Pitch * (source?.Pitch ?? group?.Pitch ?? 1);
            if (main != bus)
            {
                level = level * main.Level;
                rate = rate * main.Pitch;
            }
            if (bus.Kind == SoundKind.Music) level *= duckingGain;
            if (bus.Kind == SoundKind.Ambience) level *= ambienceGain;
            if (IsLoudnessLimited(sound)) level *= loudnessGain;
            level *= sound.Audibility * (sound.Loops && IsLoudnessLimited(sound) ? voiceLimiter.Level : sound.LimiterGain);
            var (left, right) = source?.Attenuation.GainsAt(source.Transform.Position, source.Object.Scene)
                ?? (sound.IsInWorld ? SoundAttenuation.Stage.GainsAt(sound.LastPosition, sound.OwnerScene) : (1, 1));
            if (!sound.IsShort) sound.IsSuppressed = false;
            sound.SetTargets(level * left, level * right, MathF.Min(rate, MaxPitch));
        }
        while (CountAudible(out var quietest) > MaxVoices)
        {
            quietest!.IsSuppressed = true;
            quietest.SetTargets(0, 0, quietest.Rate);
        }
    }

    static int CountAudible(out PlayingSound? quietest)
    {
        int count = 0;
        quietest = null;
        foreach (var sound in playing)
        {
            if (sound.IsSuppressed || !sound.IsPlaying || sound.CurrentGain < .001f) continue;
            if (sound.Bus.Kind is SoundKind.Music or SoundKind.Ambience) continue;
            count++;
            // The list begins with the oldest.
            if (quietest is null || sound.CurrentGain < quietest.CurrentGain) quietest = sound;
        }
        return count;
    }

    /// <summary>Tells of those that have begun or ended since the last step.</summary>
    static void Collect()
    {
        for (int i = 0; i < playing.Count; i++)
        {
            var sound = playing[i];
            if (!sound.HasReportedStart && sound.State != PlayingSound.Stage.Waiting)
            {
                sound.HasReportedStart = true;
                if (sound.Group is { } begun) SendEvent(begun.StartedEvent, sound.FollowTarget.OrNull());
            }
            if (sound.State != PlayingSound.Stage.Ended) continue;
            playing.RemoveAt(i--);
            mixer.Remove(sound);
            sound.Source?.RemoveSound(sound);
            if (sound.Group is not { } group) continue;
            group.RemoveSound(sound);
            SendEvent(group.EndedEvent, sound.FollowTarget.OrNull());
        }
    }

    static void SendEvent(string name, Transform? from)
    {
        for (int i = listeners.Count - 1; i >= 0; i--)
        {
            if (i >= listeners.Count) continue;
            var listener = listeners[i];
            using var scope = Scenes.WithinSceneOf(listener);
            try
            {
                if (listener.ListensTo(name)) listener.OnSoundEvent(name, from);
            }
            catch (Exception error) { Log.Exception(error, listener); }
        }
    }
}
