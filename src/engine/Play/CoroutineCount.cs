namespace Toybox;

/// <summary>Tracks the number of running coroutines while a scene is played, to detect coroutine leaks.</summary>
sealed class CoroutineCount
{
    // Length of the time window in seconds.
    const int Minute = 60;

    // Number of additional coroutines that do not count as a leak, since minigames and neighbouring scenes start their own.
    const int LeakThreshold = 30;

    readonly Queue<(double Time, int Count)> lastMinute = [];

    /// <summary>Total time covered by the samples, in seconds.</summary>
    public double Seconds { get; private set; }

    /// <summary>
    /// Lowest number of running coroutines in the second minute and in the latest minute. A growing number indicates a leak. Null during
    /// the first two minutes.
    /// </summary>
    public (int Early, int Late)? MinCounts { get; private set; }

    /// <summary>Whether the number of running coroutines has more than doubled since the second minute.</summary>
    public bool IsLeaking => MinCounts is var (early, late) && late > 2 * early + LeakThreshold;

    /// <summary>Records a sample of the current number of coroutines.</summary>
    /// <param name="elapsedSeconds">Seconds since the previous sample.</param>
    public void AddSample(int runningCount, double elapsedSeconds)
    {
        Seconds += elapsedSeconds;
        lastMinute.Enqueue((Seconds, runningCount));
        while (lastMinute.Peek().Time < Seconds - Minute) lastMinute.Dequeue();
        if (Seconds < 2 * Minute) return;
        int minCount = lastMinute.Min(sample => sample.Count);
        MinCounts = (MinCounts?.Early ?? minCount, minCount);
    }
}
