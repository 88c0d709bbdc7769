namespace Toybox;

/// <summary>
/// Plays sounds by name. All sounds with the same name form a <see cref="SoundGroup"/>, which can be queried and stopped as a whole. A
/// sound that is played at an object follows it. Sounds end with the scene to which they belong.
/// </summary>
public static class Sound
{
    /// <summary>
    /// Voice limit: maximum number of effects and voices that are audible at the same time. Beyond it, the quietest are silenced first, and
    /// of equally loud ones the oldest.
    /// </summary>
    public const int MaxVoices = 12;

    /// <summary>
    /// Maximum total loudness of all effects and voices, in LUFS. If they would exceed it, all of them are turned down equally.
    /// </summary>
    public const double MaxTotalLoudness = -20;

    /// <summary>Maximum pitch multiplier of a sound: two octaves above the original.</summary>
    public const float MaxPitch = Mixer.MaxRate;

    // Replaced when the world is reset.
    static SoundWorld world = new();

    /// <summary>Sound library of the app. It is kept when the game world is reset.</summary>
    public static ISoundLibrary Library { get; set; } = new EmptySoundLibrary();

    /// <summary>Current time on the sound clock, in seconds. The clock continues while the game is paused.</summary>
    public static double Now => world.Output.Now;

    /// <summary>
    /// Whether a headless world keeps running while sounds are being generated, as a game in a window does. False by default, so that runs
    /// are deterministic.
    /// </summary>
    public static bool RunsInRealTime { get; set; }

    /// <summary>Raised when a sound starts. Used by tests.</summary>
    internal static event Action<PlayingSound>? SoundStarted;

    internal static IReadOnlyList<PlayingSound> Playing => world.Playing.All;

    /// <summary>
    /// Whether sounds produce no samples, because there is neither a sound device nor a recording. They still last as long as usual.
    /// </summary>
    internal static bool IsSilent => world.Output.IsSilent;

    /// <summary>
    /// Plays a sound, even if the same sound is already playing. Returns null if the name is empty or too many sounds are playing.
    /// </summary>
    /// <param name="target">Object that emits the sound. The sound follows it. Null plays the sound equally loud on both channels.</param>
    /// <param name="delay">Delay before the sound starts, in seconds.</param>
    public static PlayingSound? Play(string name, Transform? target = null, float volume = 1, float pitch = 1, float delay = 0) =>
        name is null or "" ? null : GetGroup(name).Play(target.AliveOrNull(), volume, pitch, delay);

    /// <summary>
    /// Plays a sound unless the same sound is already playing, in which case it returns null. Sounds that are fading out or out of hearing
    /// range do not count as playing.
    /// </summary>
    public static PlayingSound? PlayIfIdle(string name, Transform? target = null, float volume = 1) =>
        name is null or "" || GetGroup(name).BlocksNewSound(target.AliveOrNull()) ? null : Play(name, target, volume);

    /// <summary>
    /// Restarts a sound: stops all sounds with this name, or only those at the given object, and plays it from the beginning.
    /// </summary>
    public static PlayingSound? Restart(string name, Transform? target = null, float volume = 1)
    {
        Stop(name, target);
        return Play(name, target, volume);
    }

    /// <summary>
    /// Whether an object has made a sound (effect or voice) since a given time. Includes the sounds of its ancestors and descendants, and
    /// of invisible objects such as the scene's controller. Excludes footsteps, and calls to action from invisible objects.
    /// </summary>
    /// <param name="since">Time in seconds, on the <see cref="Now"/> clock.</param>
    public static bool HasStartedSince(Transform target, double since) =>
        SoundAttribution.HasAnyStarted(world.Playing.All, target, FrameAt(since));

    /// <summary>Whether an object is currently speaking.</summary>
    public static bool IsSpeaking(Transform transform) => SpeechRules.IsAnySaid(world.Playing.All, transform);

    /// <summary>Whether a sound with the given name is playing, at the given object or, if that is null, anywhere.</summary>
    public static bool IsPlaying(string name, Transform? target = null) => world.Groups.Find(name)?.PlaysAt(target) == true;

    /// <summary>Stops all sounds with the given name, or only those at the given object.</summary>
    public static void Stop(string name, Transform? target = null) => world.Groups.Find(name)?.Stop(target);

    public static void FadeOut(string name, float seconds, Transform? target = null) => world.Groups.Find(name)?.FadeOut(seconds, target);

    /// <summary>
    /// Stops all looping sounds, or only those at the given object. Music and the sounds of a <see cref="SoundSource"/> continue, and other
    /// sounds play to their end.
    /// </summary>
    public static void StopLoops(Transform? target = null) => world.Playing.StopLoops(target);

    public static void StopAll()
    {
        foreach (var (playlist, _) in world.Playlists.All) playlist.Stop();
        foreach (var (group, _) in world.Groups.All) group.Stop(target: null);
    }

    /// <summary>
    /// Returns the sound group with the given name. Its volume, pitch and mute settings are reset when the player leaves the play set.
    /// </summary>
    public static SoundGroup GetGroup(string name) => world.Groups.Get(name);

    /// <summary>
    /// Returns the sound bus with the given name. It controls the volume and pitch of several sound groups, which the sound library assigns
    /// to it.
    /// </summary>
    public static SoundBus GetBus(string name) => world.Buses.Get(name);

    /// <summary>Returns the bus for all sounds of a kind, such as music or voices. Its settings are kept when the scene changes.</summary>
    public static SoundBus GetKindBus(SoundKind kind) => world.KindBuses[(int)kind];

    /// <summary>Returns a music playlist by name. Its tunes and settings are reset when the player leaves the play set.</summary>
    public static Playlist GetPlaylist(string name = "Master") => world.Playlists.Get(name);

    /// <summary>Returns the first variant of a sound as a clip, for example to play it with a <see cref="SoundSource"/>.</summary>
    public static SoundClip GetClip(string name) => Library.Find(name, 0);

    /// <summary>Returns all recordings in a folder such as "VO/English". The list is empty if there is no such folder.</summary>
    public static IReadOnlyList<SoundClip> GetClipsInFolder(string path) => Library.GetClipsInFolder(path);

    /// <summary>Preloads sounds: generates them in the background before they are needed. The task completes when all are ready.</summary>
    public static Task Preload(params IEnumerable<string> names) =>
        IsSilent ? Task.CompletedTask : Task.WhenAll(names.Select(name => Library.Find(name, 0).Preload()));

    /// <summary>Fires a named sound event: performs its actions in the sound library, and calls all listeners.</summary>
    /// <param name="from">Object where the event is fired, or null if the event has no position.</param>
    public static void RaiseEvent(string name, Transform? from = null)
    {
        if (name is null or "") return;
        Library.HandleEvent(name, from.AliveOrNull());
        world.Listeners.Send(name, from.AliveOrNull());
    }

    /// <summary>Whether the sound library defines a sound event with the given name.</summary>
    public static bool HasEvent(string name) => Library.HasEvent(name);

    public static void AddListener(ISoundEventListener listener) => world.Listeners.Add(listener);

    public static void RemoveListener(ISoundEventListener listener) => world.Listeners.Remove(listener);

    /// <summary>Starts recording the mixed sound output. Only works in a world without a sound device.</summary>
    public static Recording StartRecording() => world.Output.StartRecording();

    internal static void StopRecording(Recording ended) => world.Output.StopRecording(ended);

    internal static long FrameAt(double seconds) => (long)Math.Round(seconds * Synth.Audio.SampleRate);

    /// <inheritdoc cref="PlayingSounds.FindInSyncGroup"/>
    internal static PlayingSound? FindInSyncGroup(SoundClip clip) => world.Playing.FindInSyncGroup(clip);

    /// <inheritdoc cref="PlayingSounds.HasJustStarted"/>
    internal static bool HasJustStarted(string name, float volume, float pitch) => world.Playing.HasJustStarted(name, volume, pitch);

    /// <summary>Starts a sound. Returns false if too many sounds are playing.</summary>
    internal static bool StartSound(PlayingSound sound) => world.Playing.Start(sound, SoundStarted);

    /// <summary>Opens the sound device, and prepares the sounds that are needed first. Only called if there is a window.</summary>
    internal static void OpenDevice()
    {
        world.Output.OpenDevice();
        Library.WarmUp();
    }

    /// <summary>
    /// Opens the sound device soon if there is none yet. Called when the player connects one, and also for each device that the system
    /// finds whenever a lost device is opened again.
    /// </summary>
    internal static void ExpectDevice()
    {
        if (IsSilent) world.Output.ResetPatience();
    }

    internal static void SetPaused(bool isPaused) => world.Output.Pause(isPaused);

    internal static void Reset()
    {
        // Closes the sound device first, because the audio thread reads the sounds.
        world.Dispose();
        world = new();
        RunsInRealTime = false;
    }

    /// <summary>
    /// Gives priority to sounds that respond to a touch: they play at full volume, and suppressed sounds no longer prevent them from
    /// starting. Called when a finger touches or leaves the screen.
    /// </summary>
    internal static void NotifyTouch() => world.Playing.NotifyTouch();

    internal static void Step()
    {
        if (world.Output.CloseIfLost()) ReopenDevice();
        world.Step();
    }

    static void ReopenDevice()
    {
        world.Output.OpenDevice();
        if (IsSilent) return;
        // Without a device, the sounds that are playing have not been generated.
        foreach (var sound in Playing) sound.Clip.Preload();
    }
}
