using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Content of a sound clip: an <see cref="Audio"/> or an <see cref="ITune"/>. It is generated once, either in the background or when it is
/// first needed.
/// </summary>
sealed class SoundContent
{
    // Limits the number of clips that are generated in parallel. Generating them uses much memory, and with all cores busy, garbage
    // collections would interrupt every frame.
    static readonly TaskScheduler queueScheduler =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;

    static int queuedCount;

    readonly Task<object> generation;
    int startedFlag;
    int queuedFlag;

    /// <param name="name">Name of the sound clip in the log.</param>
    public SoundContent(string name, Func<object> generate) => generation = new(() => GenerateOrSilence(name, generate));

    /// <summary>Whether any content is still in the queue of <see cref="QueueGeneration"/>.</summary>
    public static bool IsAnyQueued => Volatile.Read(ref queuedCount) > 0;

    public bool IsReady => generation.IsCompletedSuccessfully;

    /// <summary>Content if it is ready, otherwise null.</summary>
    public object? ValueOrNull => IsReady ? generation.Result : null;

    /// <summary>Generates the content now, or waits until another thread has finished it.</summary>
    public object GetValue()
    {
        if (TryStart()) generation.RunSynchronously();
        return generation.GetAwaiter().GetResult();
    }

    /// <summary>Generates the content in the background. Has no effect if this has already begun.</summary>
    public Task StartGeneration()
    {
        if (TryStart()) generation.Start(TaskScheduler.Default);
        return generation;
    }

    /// <summary>Queues the content for generation in the background. If it is needed earlier, it is generated immediately.</summary>
    public Task QueueGeneration()
    {
        if (Interlocked.Exchange(ref queuedFlag, 1) != 0 || generation.IsCompleted) return generation;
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

    /// <summary>Returns true only to the first caller, which must then run the task.</summary>
    bool TryStart() => !generation.IsCompleted && Interlocked.Exchange(ref startedFlag, 1) == 0;

    // Returns silence if the sound cannot be generated, so that code that waits for it can continue.
    static object GenerateOrSilence(string name, Func<object> generate)
    {
        try { return generate(); }
        catch (Exception error)
        {
            Log.Exception(error, $"[SoundClip] {name}");
            return Audio.Silence(.05);
        }
    }
}
