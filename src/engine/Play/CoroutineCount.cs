namespace Toybox;

/// <summary>How many routines run while one place is played, to tell whether they pile up.</summary>
sealed class CoroutineCount
{
    // How many more than at first are still no pile: neighbours and games within the place bring their own.
    const int Minute = 60;
    const int LeakThreshold = 30;

    readonly Queue<(double Time, int Count)> lastMinute = [];

    public double Seconds { get; private set; }

    /// <summary>The fewest that ran at once in the second minute, and in the last; none before two minutes have passed.</summary>
    public (int Early, int Late)? MinCounts { get; private set; }

    public bool IsLeaking => MinCounts is var (early, late) && late > 2 * early + LeakThreshold;

    /// <param name="passed">Seconds since they were last counted.</param>
    public void AddSample(int running, double passed)
    {
        Seconds += passed;
        lastMinute.Enqueue((Seconds, running));
        while (lastMinute.Peek().Time < Seconds - Minute) lastMinute.Dequeue();
        if (Seconds < 2 * Minute) return;
        int fewest = lastMinute.Min(look => look.Count);
        MinCounts = (MinCounts?.Early ?? fewest, fewest);
    }
}
