using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Something that can be played: a finished sound, or one that is made when it is first needed. Whoever asks for its length waits for it.
/// </summary>
public sealed class SoundClip : IShared
{
    // Making a sound litters much memory. A whole bank at once, on all cores, would stop every frame for the collector.
    static readonly TaskScheduler queueScheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;

    static readonly char[] digits = [.. "0123456789"];
    static int pendingCount;

    readonly Task<object> making;
    int isStarted;
    int isQueued;

    public SoundClip(string name, Audio audio) : this(name, () => audio, audio.Loops) => making.RunSynchronously();

    public SoundClip(string name, Func<Audio> make, bool loops = false, SoundKind kind = SoundKind.Effect)
        : this(name, (Func<object>)make, loops, kind) { }

    public SoundClip(string name, Func<ITune> make, string? band = null) : this(name, (Func<object>)make, true, SoundKind.Music) =>
        SyncGroup = band;

    SoundClip(string name, Func<object> make, bool loops, SoundKind kind) =>
        (Name, BaseName, making, Loops, Kind) = (name, name.TrimEnd(digits), new(() => Create(name, make)), loops, kind);

    /// <summary>Some that were ordered in turn are not made yet.</summary>
    public static bool ArePending => Volatile.Read(ref pendingCount) > 0;

    public string Name { get; }

    /// <summary>Its name without the number at the end: "honk_02" is "honk_01" once more.</summary>
    internal string BaseName { get; }

    /// <summary>A foot, which is heard as often as it comes down.</summary>
    internal bool IsFootstep => BackgroundVolume < 1 && Cooldown == 0;

    public SoundKind Kind { get; }

    /// <summary>Made to be repeated without a gap.</summary>
    public bool Loops { get; }

    /// <summary>Clips of one band stay in step: whichever starts later comes in where the others are.</summary>
    public string? SyncGroup { get; }

    /// <summary>How many versions of it there are, which differ a little and take turns.</summary>
    public int TakeCount { get; init; } = 1;

    /// <summary>How strong it is to the ear: 1 at 0 LUFS, a hundredth at -20, and 0 if nobody has told.</summary>
    public double Power { get; init; }

    /// <summary>
    /// The seconds for which a voice or a hint rests until it is heard again while nobody touches anything; 0 for the sound of a thing.
    /// </summary>
    public float Cooldown { get; init; }

    /// <summary>How loud it is from those whom the child does not play with just now.</summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>It asks the child to play. Many come by a clock of their own, whatever a finger does meanwhile.</summary>
    public bool IsInvitation { get; init; }

    /// <summary>It ends on a chord, in C. Over a tune in another key it is played in that, or it would end like a question.</summary>
    public bool EndsOnChord { get; init; }

    /// <summary>About how many seconds it will last, if that is known before it is made: where nobody listens, it need not be.</summary>
    public float? ExpectedSeconds { get; init; }

    /// <summary>Its length in frames, if it has been made before: then it need not be made again to tell.</summary>
    public int? KnownLength { get; init; }

    public bool IsReady => making.IsCompletedSuccessfully;

    /// <summary>To ask for its length is to wait for nothing.</summary>
    public bool IsLengthKnown => KnownLength is not null || IsReady;

    /// <summary>In frames.</summary>
    public int Length => KnownLength ?? (Content is Audio audio ? audio.Samples.Length : ((ITune)Content).Length);

    public double Seconds => (double)Length / Audio.Rate;

    /// <summary>The players of a tune; none for other sounds.</summary>
    public IReadOnlyList<string> Parts => Content is ITune tune ? tune.Parts : [];

    internal Audio? ReadyAudio => IsReady ? making.Result as Audio : null;

    internal ITune? ReadyTune => IsReady ? making.Result as ITune : null;

    object Content
    {
        get
        {
            if (TryBeginMaking()) making.RunSynchronously();
            return making.GetAwaiter().GetResult();
        }
    }

    /// <summary>Has it made beside the play, if it is not yet.</summary>
    public Task Prepare()
    {
        if (TryBeginMaking()) making.Start(TaskScheduler.Default);
        return making;
    }

    /// <summary>The same for one of many that are not wanted at once. Whoever needs it before its turn makes it then.</summary>
    public Task QueuePreparation()
    {
        if (Interlocked.Exchange(ref isQueued, 1) != 0 || making.IsCompleted) return making;
        Interlocked.Increment(ref pendingCount);
        Task.Factory.StartNew(MakeQueued, default, default, queueScheduler);
        return making;
    }

    /// <summary>The same at once, for whoever cannot go on without it.</summary>
    internal void Finish() => _ = Content;

    public override string ToString() => Name;

    // Whoever waits for it should not fail for a sound.
    static object Create(string name, Func<object> make)
    {
        try { return make(); }
        catch (Exception error)
        {
            Log.Exception(error, $"[SoundClip] {name}");
            return Audio.Silence(.05);
        }
    }

    void MakeQueued()
    {
        BackgroundWork.LowerPriority();
        if (TryBeginMaking()) making.RunSynchronously(TaskScheduler.Default);
        Interlocked.Decrement(ref pendingCount);
    }

    bool TryBeginMaking() => !making.IsCompleted && Interlocked.Exchange(ref isStarted, 1) == 0;
}
