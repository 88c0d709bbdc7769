using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Lazily generated content of a sound clip: an <see cref="Audio"/> or an <see cref="ITune"/>. It is generated only once, in the background
/// or on first use.
/// </summary>
sealed class SoundContent
{
    // Limits the number of clips that are generated in parallel. Generating them uses much memory, and with all cores busy, garbage
    // collections would interrupt every frame.
    static readonly TaskScheduler queueScheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;

    static int queuedCount;

    readonly Task<ISoundData> generation;
    Stage stage;

    /// <summary>Creates the content of a sound clip, which is not generated until it is needed.</summary>
    /// <param name="name">Name of the sound clip, for error messages in the log.</param>
    public SoundContent(string name, Func<ISoundData> generate) => generation = new(() => GenerateOrSilence(name, generate));

    /// <summary>Progress of the generation. Each stage is entered at most once, by any thread.</summary>
    enum Stage { Idle, Queued, Started }

    /// <summary>Whether any queued sound clips have not been generated yet.</summary>
    public static bool IsAnyQueued => Volatile.Read(ref queuedCount) > 0;

    public bool IsReady => generation.IsCompletedSuccessfully;

    /// <summary>Generated content, or null if it is not ready yet.</summary>
    public ISoundData? ValueOrNull => IsReady ? generation.Result : null;

    /// <summary>Returns the generated content. Blocks until it is ready.</summary>
    public ISoundData GetValue()
    {
        if (TryStart()) generation.RunSynchronously();
        return generation.GetAwaiter().GetResult();
    }

    /// <summary>Starts generating the content on a background thread, unless this has already begun.</summary>
    public Task Preload()
    {
        if (TryStart()) generation.Start(TaskScheduler.Default);
        return generation;
    }

    /// <summary>Queues the content for generation in the background, with low priority.</summary>
    public Task QueuePreload()
    {
        bool wasIdle = Interlocked.CompareExchange(ref stage, Stage.Queued, Stage.Idle) == Stage.Idle;
        if (!wasIdle) return generation;
        Interlocked.Increment(ref queuedCount);
        Task.Factory.StartNew(GenerateQueued, default, default, queueScheduler);
        return generation;
    }

    void GenerateQueued()
    {
        BackgroundWork.LowerPriority();
        if (TryStart()) generation.RunSynchronously(TaskScheduler.Default);
        Interlocked.Decrement(ref queuedCount);
    }

    /// <summary>Claims the generation: returns true only to the first caller, which must then run the task.</summary>
    bool TryStart() => stage != Stage.Started && Interlocked.Exchange(ref stage, Stage.Started) != Stage.Started;

    // Returns silence if the sound cannot be generated, so that code that waits for it can continue.
    static ISoundData GenerateOrSilence(string name, Func<ISoundData> generate)
    {
        const double SilentSeconds = .05;
        try { return generate(); }
        catch (Exception error)
        {
            Log.Exception(error, $"[SoundClip] {name}");
            return Audio.Silence(SilentSeconds);
        }
    }
}
