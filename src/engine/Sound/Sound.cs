using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Plays sounds by name. All sounds with the same name form a <see cref="SoundGroup"/>, which can be queried and stopped as a whole. Sounds
/// that are played at an object follow it. Sounds end with the scene to which they belong.
/// </summary>
public static class Sound
{
    /// <summary>
    /// Maximum number of effects and voices that are audible at the same time. If there are more, the quietest are silenced first, and of
    /// equally loud ones the oldest.
    /// </summary>
    public const int MaxVoices = 12;

    /// <summary>
    /// Maximum total loudness of all effects and voices, in LUFS. If they are louder, the volume of all of them is reduced by the same
    /// factor.
    /// </summary>
    public const double MaxTotalLoudness = -20;

    /// <summary>Maximum pitch factor of a sound: two octaves above the original.</summary>
    public const float MaxPitch = 4;

    static readonly Dictionary<string, SoundGroup> groups = [];
    static readonly Dictionary<string, SoundBus> buses = [];
    static readonly Dictionary<string, Playlist> playlists = [];
    static readonly SoundBus[] kindBuses = new SoundBus[Enum.GetValues<SoundKind>().Length];
    static readonly List<PlayingSound> playing = [];
    static readonly List<ISoundEventListener> listeners = [];
    static readonly float[] stepBuffer = new float[2 * (int)(Audio.SampleRate * Time.FrameSeconds + .5f)];
    static Mixer mixer = new();
    static SoundDevice? device;
    static Recording? recording;
    static bool isDeviceRequested;
    static VoiceLimiter voiceLimiter = new();
    static MixLevels levels = new(voiceLimiter);

    static Sound() => Reset();

    /// <summary>Sound library of the app. It is kept when the world is reset.</summary>
    public static ISoundLibrary Library { get; set; } = new EmptySoundLibrary();

    /// <summary>Current time of the sound clock, in seconds. The clock continues while the game is paused.</summary>
    public static double Now => (double)mixer.CurrentFrame / Audio.SampleRate;

    /// <summary>
    /// Whether a headless world keeps running while sounds are being generated, as a game in a window does. False by default, so that runs
    /// are deterministic.
    /// </summary>
    public static bool RunsInRealTime { get; set; }

    /// <summary>Raised when a sound starts. Used by tests.</summary>
    internal static event Action<PlayingSound>? SoundStarted;

    internal static IReadOnlyList<PlayingSound> Playing => playing;

    /// <summary>
    /// Whether sound generation is skipped, because there is neither a sound device nor a recording. Sounds still last as long as usual,
    /// but produce no samples.
    /// </summary>
    internal static bool IsSilent => device is null && recording is null && (World.IsHeadless || isDeviceRequested);

    /// <summary>
    /// Starts a new sound, even if other sounds of the group are playing. Returns null if the name is empty or too many sounds are playing.
    /// </summary>
    /// <param name="target">Object from which the sound comes, and which it follows. Null plays it equally loud on both channels.</param>
    /// <param name="delay">Delay before the sound starts, in seconds.</param>
    public static PlayingSound? Play(string name, Transform? target = null, float volume = 1, float pitch = 1, float delay = 0) =>
        name is null or "" ? null : GetGroup(name).Play(target.AliveOrNull(), volume, pitch, delay);

    /// <summary>
    /// Plays a sound, or returns null if a sound with the same name is already playing. Sounds that are fading out or out of hearing range
    /// do not count as playing.
    /// </summary>
    public static PlayingSound? PlayIfIdle(string name, Transform? target = null, float volume = 1) =>
        name is null or "" || GetGroup(name).BlocksNewSound(target.AliveOrNull()) ? null : Play(name, target, volume);

    /// <summary>
    /// Stops all sounds with this name, and plays the sound from the beginning. If an object is given, only stops the sounds at that
    /// object.
    /// </summary>
    public static PlayingSound? Restart(string name, Transform? target = null, float volume = 1)
    {
        Stop(name, target);
        return Play(name, target, volume);
    }

    /// <summary>
    /// Whether an effect or voice of an object has started since a given time. Includes the sounds of its ancestors and descendants, and of
    /// invisible objects such as the scene's controller. Excludes footsteps, and calls to action from invisible objects.
    /// </summary>
    /// <param name="since">Time in seconds, on the <see cref="Now"/> clock.</param>
    public static bool HasStartedSince(Transform target, double since)
    {
        long sinceFrame = FrameAt(since);
        foreach (var sound in playing)
        {
            bool counts = sound is
            {
                IsSilencedByOthers: false, IsAudible: true, Clip: { Kind: SoundKind.Effect or SoundKind.Voice, IsFootstep: false },
            };
            if (counts && sound.Start >= sinceFrame && BelongsTo(target, sound)) return true;
        }
        return false;
    }

    /// <summary>Whether a sound is attributed to an object, according to the rules of <see cref="HasStartedSince"/>.</summary>
    static bool BelongsTo(Transform target, PlayingSound sound)
    {
        var emitter = sound.Emitter.AliveOrNull();
        if (emitter == target || emitter?.IsDescendantOf(target) == true) return true;
        // The sounds of an invisible object, such as the controller of a scene, count for all objects.
        bool isInvisible = emitter?.Object.Get<Renderer>() is null;
        if (isInvisible) return !sound.Clip.IsInvitation;
        return target.IsDescendantOf(emitter!);
    }

    /// <summary>Whether an object is currently speaking.</summary>
    public static bool IsSpeaking(Transform transform)
    {
        foreach (var sound in playing)
            if (IsSaying(transform, sound)) return true;
        return false;
    }

    /// <summary>Whether a sound with the given name is playing, at the given object or, if it is null, anywhere.</summary>
    public static bool IsPlaying(string name, Transform? target = null) => groups.TryGetValue(name, out var group) && group.PlaysAt(target);

    /// <summary>Stops all sounds with the given name, or only those at the given object.</summary>
    public static void Stop(string name, Transform? target = null)
    {
        if (groups.TryGetValue(name, out var group)) group.Stop(target);
    }

    public static void FadeOut(string name, float seconds, Transform? target = null)
    {
        if (groups.TryGetValue(name, out var group)) group.FadeOut(seconds, target);
    }

    /// <summary>Stops all loops except music, or only the loops at the given object. Other sounds play to their end.</summary>
    public static void StopLoops(Transform? target = null)
    {
        foreach (var sound in playing)
        {
            bool isLoop = sound.Loops && sound.Group is { Bus.Kind: not SoundKind.Music };
            if (isLoop && (target is null || sound.FollowTarget == target)) sound.Stop();
        }
    }

    public static void StopAll()
    {
        foreach (var list in playlists.Values) list.Stop();
        foreach (var group in groups.Values) group.Stop(target: null);
    }

    /// <summary>
    /// Returns the sound group with the given name. Its volume, pitch and mute settings are reset when the player leaves the play set.
    /// </summary>
    public static SoundGroup GetGroup(string name)
    {
        if (!groups.TryGetValue(name, out var group) || group.Lifetime.HasEnded)
        {
            group = new(name);
            groups[name] = group;
        }
        group.Lifetime = SceneLifetime.Current;
        return group;
    }

    /// <summary>
    /// Returns the sound bus with the given name. A bus controls the volume and pitch of several sound groups, which the sound library
    /// assigns to it.
    /// </summary>
    public static SoundBus GetBus(string name)
    {
        if (!buses.TryGetValue(name, out var bus) || bus.Lifetime.HasEnded)
        {
            bus = new(name, SoundKind.Effect);
            buses[name] = bus;
        }
        bus.Lifetime = SceneLifetime.Current;
        return bus;
    }

    /// <summary>Returns the bus for all sounds of a kind. Its settings are kept when the scene changes.</summary>
    public static SoundBus GetKindBus(SoundKind kind) => kindBuses[(int)kind];

    /// <summary>Returns a playlist for music. Its tunes and settings are reset when the player leaves the play set.</summary>
    public static Playlist GetPlaylist(string name = "Master")
    {
        if (!playlists.TryGetValue(name, out var list) || list.Lifetime.HasEnded)
        {
            list?.Stop();
            list = new(name);
            playlists[name] = list;
        }
        list.Lifetime = SceneLifetime.Current;
        return list;
    }

    /// <summary>Returns the first variant of a sound. Used with a <see cref="SoundSource"/>.</summary>
    public static SoundClip GetClip(string name) => Library.Find(name, 0);

    /// <summary>Returns all recordings in a folder such as "VO/English". The list is empty if there is no such folder.</summary>
    public static IReadOnlyList<SoundClip> GetClipsInFolder(string path) => Library.GetClipsInFolder(path);

    /// <summary>Generates sounds in the background before they are needed. The task is completed when all of them are ready.</summary>
    public static Task Preload(params IEnumerable<string> names) =>
        IsSilent ? Task.CompletedTask : Task.WhenAll(names.Select(name => Library.Find(name, 0).Preload()));

    /// <summary>Fires a named sound event. The sound library performs its actions, and all listeners are called.</summary>
    public static void RaiseEvent(string name, Transform? from = null)
    {
        if (name is null or "") return;
        Library.HandleEvent(name, from.AliveOrNull());
        SendEvent(name, from.AliveOrNull());
    }

    /// <summary>Whether the sound library handles or fires an event with the given name.</summary>
    public static bool HasEvent(string name) => Library.HasEvent(name);

    public static void AddListener(ISoundEventListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public static void RemoveListener(ISoundEventListener listener) => listeners.Remove(listener);

    /// <summary>Starts recording the mix. Only works in a world without a sound device.</summary>
    public static Recording StartRecording() => recording = new();

    internal static void StopRecording(Recording ended)
    {
        if (recording == ended) recording = null;
    }

    internal static long FrameAt(double seconds) => (long)Math.Round(seconds * Audio.SampleRate);

    /// <summary>
    /// Returns a playing sound of the clip's sync group, or null. Includes sounds that were stopped in this step, except if they play the
    /// same clip, which then starts from the beginning.
    /// </summary>
    internal static PlayingSound? FindInSyncGroup(SoundClip clip)
    {
        if (clip.SyncGroup is null) return null;
        foreach (var sound in playing)
            if (sound.Clip.SyncGroup == clip.SyncGroup && (!sound.IsEnding || sound.Clip.Name != clip.Name)) return sound;
        return null;
    }

    /// <summary>
    /// Whether a source has just started the same sound, at the same pitch and at least as loud. A second one would only increase the
    /// volume.
    /// </summary>
    internal static bool HasJustStarted(string name, float volume, float pitch)
    {
        long since = FrameAt(Now - SoundGroup.MinInterval);
        foreach (var sound in playing)
        {
            if (!IsSubjectToLimit(sound) || sound is not { IsPlaying: true, Source: { } source }) continue;
            bool isSame = sound.Clip.Name == name && source.Pitch == pitch;
            if (sound.Start > since && isSame && sound.Volume >= volume) return true;
        }
        return false;
    }

    /// <summary>Starts a sound. Returns false if too many sounds are playing.</summary>
    internal static bool StartSound(PlayingSound sound)
    {
        Prepare(sound);
        LimitRepetition(sound);
        if (sound is { Emitter: { } speaker, IsSilencedByOthers: false, IsSpoken: true }) ResolveInterruption(speaker, sound);
        SoundStarted?.Invoke(sound);
        playing.Add(sound);
        levels.Apply(playing);
        if (mixer.Add(sound)) return true;
        playing.Remove(sound);
        return false;
    }

    static void Prepare(PlayingSound sound)
    {
        if (!IsSilent) sound.Clip.Preload();
        if (sound.FollowTarget is not null) sound.LastPosition = sound.FollowTarget.Position;
        if (sound.Clip.MatchesMusicKey) sound.Pitch *= PitchOfMusic();
    }

    /// <summary>
    /// Returns the pitch factor that transposes a sound from C to the key of the current tune, by the smaller interval up or down. Returns
    /// 1 if there is no music.
    /// </summary>
    static float PitchOfMusic()
    {
        if (playing.FindLast(static sound => sound.IsAudibleMusic) is not { } tune) return 1;
        int semitones = (Library.GetMusicKey(tune.Clip.Name) + 6) % 12 - 6;
        return MathF.Pow(2, semitones / 12f);
    }

    static void LimitRepetition(PlayingSound sound)
    {
        if (IsSubjectToLimit(sound)) sound.LimiterGain = voiceLimiter.TakeGain(sound, Now);
        if (sound.LimiterGain == 0) sound.IsSilencedByOthers = true;
    }

    // Whether repetitions of a sound are limited. Only audible effects and voices count.
    static bool IsSubjectToLimit(PlayingSound sound) => sound is { IsShort: true, IsSilencedByOthers: false, IsAudible: true };

    /// <summary>
    /// Prevents a character from saying two phrases at the same time. A new phrase silences the old one, unless it is only a quiet remark.
    /// If both are the same, the old one continues, because a cheer that restarts repeatedly would stutter.
    /// </summary>
    static void ResolveInterruption(Transform speaker, PlayingSound next)
    {
        foreach (var sound in playing)
        {
            if (!IsSaying(speaker, sound)) continue;
            bool isSamePhrase = sound.Clip.Name == next.Clip.Name && !sound.IsEnding;
            bool continues = isSamePhrase ? sound.LimiterGain >= next.LimiterGain : sound.LimiterGain > next.LimiterGain;
            if (continues) next.IsSilencedByOthers = true;
            else sound.IsSilencedByOthers = true;
        }
    }

    static bool IsSaying(Transform speaker, PlayingSound sound) =>
        sound is { IsPlaying: true, IsSilencedByOthers: false, IsSpoken: true } && sound.Emitter == speaker;

    /// <summary>Opens the sound device. Has no effect in a headless world.</summary>
    internal static void OpenDevice()
    {
        isDeviceRequested = true;
        device = SoundDevice.Open(mixer);
        Library.WarmUp();
    }

    internal static void SetPaused(bool isPaused) => device?.Pause(isPaused);

    internal static void Reset()
    {
        // The device is disposed first, because the audio thread reads the data that is cleared here.
        device?.Dispose();
        device = null;
        isDeviceRequested = false;
        recording = null;
        mixer = new();
        voiceLimiter = new();
        levels = new(voiceLimiter);
        RunsInRealTime = false;
        groups.Clear();
        buses.Clear();
        playlists.Clear();
        playing.Clear();
        listeners.Clear();
        foreach (var kind in Enum.GetValues<SoundKind>()) kindBuses[(int)kind] = new(kind.ToString(), kind);
    }

    /// <summary>
    /// Called when a finger touches or leaves the screen. The sounds that respond to the touch are played at full volume, and suppressed
    /// sounds no longer prevent them from starting.
    /// </summary>
    internal static void NotifyTouch()
    {
        voiceLimiter.NotifyTouch(Now);
        foreach (var sound in playing)
            if (sound is { IsShort: true, IsSilencedByOthers: true }) sound.IsDismissedByTouch = true;
    }

    internal static void Step()
    {
        foreach (var sound in playing) UpdateState(sound);
        foreach (var group in groups.Values) group.Step();
        foreach (var playlist in playlists.Values)
        {
            if (playlist.Lifetime.HasEnded) playlist.Stop();
            else playlist.Step();
        }
        voiceLimiter.Step(Now);
        levels.Step(playing);
        levels.Apply(playing);
        if (device is null) MixWithoutDevice();
        ReportStartsAndEnds();
    }

    /// <summary>Stops a sound that has faded out or whose scene has ended. Otherwise, updates its position.</summary>
    static void UpdateState(PlayingSound sound)
    {
        sound.OpenTune();
        if (sound.Fade.IsDone(Now)) sound.Stop();
        if (sound.Group is not null)
        {
            bool hasSceneEnded = sound.OwnerScene is { IsAwake: false } || sound.FollowTarget is null && sound.Lifetime.HasEnded;
            if (hasSceneEnded) sound.Stop();
        }
        if (sound.FollowTarget is null) return;
        if (sound.FollowTarget.IsAlive()) sound.LastPosition = sound.FollowTarget.Position;
        // After its object has been destroyed, a short sound plays to its end at the last position. A loop would never end, so it is
        // stopped.
        else if (sound.Loops) sound.Stop();
    }

    static void MixWithoutDevice()
    {
        if (recording is null)
        {
            mixer.Skip(stepBuffer.Length / 2, canBlock: !World.IsRealTime);
            return;
        }
        mixer.Mix(stepBuffer, canBlock: true);
        recording.Add(stepBuffer);
    }

    /// <summary>Fires the events of all sounds that have started or ended since the last step. Removes the ended sounds.</summary>
    static void ReportStartsAndEnds()
    {
        for (int i = 0; i < playing.Count; i++)
        {
            var sound = playing[i];
            ReportStart(sound);
            if (sound.CurrentStage != PlayingSound.Stage.Ended) continue;
            playing.RemoveAt(i);
            i--;
            mixer.Remove(sound);
            ReportEnd(sound);
        }
    }

    static void ReportStart(PlayingSound sound)
    {
        if (sound.HasReportedStart || sound.CurrentStage == PlayingSound.Stage.Waiting) return;
        sound.HasReportedStart = true;
        if (sound.Group is { } group) SendEvent(group.StartedEventName, sound.FollowTarget.AliveOrNull());
    }

    static void ReportEnd(PlayingSound sound)
    {
        sound.Source?.RemoveSound(sound);
        if (sound.Group is not { } group) return;
        group.RemoveSound(sound);
        SendEvent(group.EndedEventName, sound.FollowTarget.AliveOrNull());
    }

    static void SendEvent(string name, Transform? from)
    {
        for (int i = listeners.Count - 1; i >= 0; i--)
        {
            // The last listener may have removed others from the list.
            if (i >= listeners.Count) continue;
            var listener = listeners[i];
            using var scope = SceneScope.Of(listener);
            try
            {
                if (listener.ListensTo(name)) listener.OnSoundEvent(name, from);
            }
            catch (Exception error) { Log.Exception(error, listener); }
        }
    }

}
