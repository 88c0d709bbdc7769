using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Sound or tune that can be played. Most clips are generated when they are first needed. Reading the length may have to wait for that.
/// </summary>
public sealed class SoundClip : IShared
{
    // Generating a sound uses much memory. On all cores at once, the garbage collector would interrupt every frame.
    static readonly TaskScheduler queueScheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;

    static readonly char[] digits = [.. "0123456789"];
    static int pendingCount;

    readonly Task<object> contentTask;
    int isStarted;
    int isQueued;

    public SoundClip(string name, Audio audio) : this(name, () => audio, audio.Loops) => contentTask.RunSynchronously();

    public SoundClip(string name, Func<Audio> make, bool loops = false, SoundKind kind = SoundKind.Effect)
        : this(name, (Func<object>)make, loops, kind) { }

    public SoundClip(string name, Func<ITune> make, string? band = null) : this(name, (Func<object>)make, true, SoundKind.Music) =>
        SyncGroup = band;

    SoundClip(string name, Func<object> make, bool loops, SoundKind kind)
    {
        Name = name;
        BaseName = name.TrimEnd(digits);
        contentTask = new(() => Create(name, make));
        Loops = loops;
        Kind = kind;
    }

    /// <summary>Whether any clips are still waiting to be generated after <see cref="QueuePreparation"/>.</summary>
    public static bool ArePending => Volatile.Read(ref pendingCount) > 0;

    public string Name { get; }

    /// <summary>
    /// Name without the number at its end. Clips that differ only in the number, such as "honk_01" and "honk_02", count as the same sound.
    /// </summary>
    internal string BaseName { get; }

    /// <summary>Whether the clip is a footstep. Footsteps are heard every time, but softly in the background.</summary>
    internal bool IsFootstep => BackgroundVolume < 1 && Cooldown == 0;

    public SoundKind Kind { get; }

    /// <summary>Whether the clip repeats without a gap.</summary>
    public bool Loops { get; }

    /// <summary>
    /// Name of a group of clips that play in time with each other: a clip that starts later joins at the position of the others. Null if
    /// the clip is in no group.
    /// </summary>
    public string? SyncGroup { get; }

    /// <summary>Number of takes: versions that differ a little and are played in turn.</summary>
    public int TakeCount { get; init; } = 1;

    /// <summary>Perceived power: 1 at 0 LUFS, 0.01 at -20 LUFS. 0 if it is unknown.</summary>
    public double Power { get; init; }

    /// <summary>Seconds before a voice or hint can be heard again while the player does nothing. 0 for other sounds.</summary>
    public float Cooldown { get; init; }

    /// <summary>Volume factor for characters that the player is not playing with at the moment.</summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>
    /// Whether the clip invites the player to do something. Many such clips are played by a timer, independent of the player's actions.
    /// </summary>
    public bool IsInvitation { get; init; }

    /// <summary>
    /// Whether the clip ends on a chord, in C. It is then transposed to the key of the current tune, because it would sound unfinished
    /// otherwise.
    /// </summary>
    public bool EndsOnChord { get; init; }

    /// <summary>
    /// Approximate length in seconds, or null if it is unknown until the clip is generated. With it, a clip that nobody can hear need not
    /// be generated.
    /// </summary>
    public float? ExpectedSeconds { get; init; }

    /// <summary>Exact length in frames if it is known from an earlier run, otherwise null.</summary>
    public int? KnownLength { get; init; }

    public bool IsReady => contentTask.IsCompletedSuccessfully;

    /// <summary>Whether <see cref="Length"/> can be read without waiting.</summary>
    public bool IsLengthKnown => KnownLength is not null || IsReady;

    /// <summary>Length in frames. If it is unknown, the clip is generated first.</summary>
    public int Length => KnownLength ?? (Content is Audio audio ? audio.Samples.Length : ((ITune)Content).Length);

    public double Seconds => (double)Length / Audio.Rate;

    /// <summary>Names of the parts of a tune. Empty for other sounds.</summary>
    public IReadOnlyList<string> Parts => Content is ITune tune ? tune.Parts : [];

    internal Audio? ReadyAudio => IsReady ? contentTask.Result as Audio : null;

    internal ITune? ReadyTune => IsReady ? contentTask.Result as ITune : null;

    /// <summary>Audio or tune of the clip. Waits until it is generated.</summary>
    object Content
    {
        get
        {
            if (TryStart()) contentTask.RunSynchronously();
            return contentTask.GetAwaiter().GetResult();
        }
    }

    /// <summary>Generates the clip in the background, unless that has already begun.</summary>
    public Task Prepare()
    {
        if (TryStart()) contentTask.Start(TaskScheduler.Default);
        return contentTask;
    }

    /// <summary>
    /// Queues the clip to be generated in the background, after others that were queued before. If it is needed earlier, it is generated at
    /// once.
    /// </summary>
    public Task QueuePreparation()
    {
        if (Interlocked.Exchange(ref isQueued, 1) != 0 || contentTask.IsCompleted) return contentTask;
        Interlocked.Increment(ref pendingCount);
        Task.Factory.StartNew(GenerateQueued, default, default, queueScheduler);
        return contentTask;
    }

    /// <summary>Generates the clip now, or waits until it is ready.</summary>
    internal void Finish() => _ = Content;

    public override string ToString() => Name;

    // Falls back to silence if a sound cannot be generated, so that code which waits for it can continue.
    static object Create(string name, Func<object> make)
    {
        try { return make(); }
        catch (Exception error)
        {
            Log.Exception(error, $"[SoundClip] {name}");
            return Audio.Silence(.05);
        }
    }

    void GenerateQueued()
    {
        BackgroundWork.LowerPriority();
        if (TryStart()) contentTask.RunSynchronously(TaskScheduler.Default);
        Interlocked.Decrement(ref pendingCount);
    }

    /// <summary>Returns true to the first caller, which must then run the task.</summary>
    bool TryStart() => !contentTask.IsCompleted && Interlocked.Exchange(ref isStarted, 1) == 0;
}
